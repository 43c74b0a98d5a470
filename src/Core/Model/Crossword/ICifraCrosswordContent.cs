namespace Quorvel.Pelliwick.Domain.Interface.Crossword;

using Quorvel.DataMapper.Interface;

/// <summary>A clue as it was delivered, before play.</summary>
public interface ICifraCrosswordContent : ICifra
{
    ICifraCrosswordTransform CifraTransform { get; }
    bool NeedsRating { get; }
}

/// <summary>A crossword as it was delivered, before play.</summary>
public interface IPuzzleCrosswordContent : IIdentity
{
    IReadOnlyList<ICifraCrosswordContent> Cifras { get; }
    int Year { get; }
    int Month { get; }
    int Day { get; }

    /// <summary>Its place among the crosswords of its day.</summary>
    int Fase { get; }

    int Width { get; }
    int Height { get; }
    CrosswordTamanho Tamanho { get; }
    Guid Language { get; }
    int Versao { get; }
    string Track { get; }
}
