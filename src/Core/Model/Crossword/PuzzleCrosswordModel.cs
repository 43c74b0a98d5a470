namespace Quorvel.Pelliwick.Service.Model;

using Quorvel.Service.Model.Interface;

/// <summary>A crossword as it travels.</summary>
public sealed class PuzzleCrossword : IModel
{
    public PuzzleCrosswordContent? CrosswordPuzzle { get; set; }
}

public sealed class PuzzleCrosswordContent : IModel
{
    public Guid Id { get; set; }
    public Guid Language { get; set; }
    public int Year { get; set; }
    public int Month { get; set; }
    public int Day { get; set; }
    public int Fase { get; set; }
    public PuzzleCrosswordDimensoes? Dimensao { get; set; }
    public string? Track { get; set; }
    public List<CifraCrossword>? Cifras { get; set; }
    public int Versao { get; set; }
}

public sealed class PuzzleCrosswordDimensoes : IModel
{
    public int Width { get; set; }
    public int Height { get; set; }
    /// <summary>
    /// A plain number, cast to CrosswordTamanho on conversion.
    /// </summary>
    public int Tamanho { get; set; }
}

public sealed class CifraCrossword : IModel
{
    public Guid Id { get; set; }
    public string? Dica { get; set; }
    public string? Resposta { get; set; }
    public string? RespostaNormalizada { get; set; }
    /// <summary>
    /// Required on conversion, unlike the three texts above, which may be null.
    /// </summary>
    public CifraTransform? Position { get; set; }
    public bool NeedsRating { get; set; }
}

public sealed class CifraTransform : IModel
{
    public int X { get; set; }
    public int Y { get; set; }
    /// <summary>
    /// Must match the numbering of CifraDirection, to which it is cast.
    /// </summary>
    public int Direction { get; set; }
}
