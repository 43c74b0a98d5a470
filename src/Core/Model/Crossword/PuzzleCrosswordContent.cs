namespace Quorvel.Pelliwick.Domain.Crossword;

using Quorvel.DataMapper.Interface;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

public sealed class PuzzleCrosswordContent : IPuzzleCrosswordContent, IRoot
{
    public PuzzleCrosswordContent() { }

    /// <summary>
    /// Stores the values as given, without the checks on size, crossing and bounds that
    /// PuzzleCrossword's constructor makes. The list is not copied, so later changes to it show in
    /// Cifras.
    /// </summary>
    public PuzzleCrosswordContent(
        Guid id,
        int year,
        int month,
        int day,
        int fase,
        int width,
        int height,
        CrosswordTamanho tamanho,
        List<ICifraCrosswordContent> cifras,
        Guid language,
        int versao,
        string track
    )
    {
        (Id, Language, Versao, Track) = (id, language, versao, track);
        (Year, Month, Day, Fase) = (year, month, day, fase);
        (Width, Height, Tamanho, Cifras) = (width, height, tamanho, cifras);
    }

    public Guid Id { get; private set; }
    public int Year { get; private set; } = -1;
    public int Month { get; private set; } = -1;
    public int Day { get; private set; } = -1;
    public int Fase { get; private set; } = -1;
    public int Width { get; private set; } = -1;
    public int Height { get; private set; } = -1;
    public CrosswordTamanho Tamanho { get; private set; }
    public IReadOnlyList<ICifraCrosswordContent> Cifras { get; private set; } = [];
    public Guid Language { get; private set; }
    public int Versao { get; private set; } = -1;
    public string Track { get; private set; } = "";
}
