/*
 * Plain carriers for the crossword calendar, with open setters and no checks.
 * PuzzleCrosswordHelper turns several of them into domain objects, and its conversions decide
 * which lists have to be present. A missing list stays null rather than becoming empty.
 */
namespace Quorvel.Pelliwick.Service.Model.TodaysCrossword;

using Quorvel.Service.Model.Interface;

public sealed class TodaysCrosswordFase : IModel
{
    public Guid PuzzleId { get; set; }
    public int Year { get; set; }
    public int Month { get; set; }
    public int Day { get; set; }
    /// <summary>
    /// Becomes IndiceDaFase in the domain object.
    /// </summary>
    public int Fase { get; set; }
    public int Tamanho { get; set; }
    /// <summary>
    /// Cast straight to CrosswordStatus, so the numbers must match that enum: 3 is Completo.
    /// </summary>
    public int Status { get; set; }
    public int Versao { get; set; }
}

public sealed class TodaysCrosswordFaseProgresso : IModel
{
    public int Day { get; set; }
    public int Fase { get; set; }
}

public sealed class TodaysCrosswordDailyPuzzles : IModel
{
    public int Year { get; set; }
    public int Month { get; set; }
    public List<TodaysCrosswordFase>? TodaysPuzzles { get; set; }
    public List<TodaysCrosswordFaseProgresso>? CrosswordProgressos { get; set; }
    /// <summary>
    /// A span and not a moment: the domain record adds it to the clock when it is constructed, so a
    /// late conversion moves the expiry back by the delay.
    /// </summary>
    public TimeSpan TimeUntilExpiration { get; set; }
}

public sealed class TodayCrosswordYearMonth : IModel
{
    public List<TodaysCrosswordFase>? CrosswordFases { get; set; }
    public List<TodaysCrosswordFaseProgresso>? CrosswordProgressos { get; set; }
}

public sealed class TodayCrosswordYearMonthResumo : IModel
{
    public Guid Language { get; set; }
    public int Year { get; set; }
    public int Month { get; set; }
    public int QuantidadeDeFases { get; set; }
}

public sealed class TodayCrosswordYearMonthResumoList : IModel
{
    public List<TodayCrosswordYearMonthResumo>? TodayCrosswordYearMonth { get; set; }
}

public sealed class TodaysCrosswordYearMonthProgresso : IModel
{
    public int Year { get; set; }
    public int Month { get; set; }
    public List<TodaysCrosswordFaseProgresso>? CrosswordProgressos { get; set; }
}

/// <summary>A crossword of a past day, bought.</summary>
public sealed class TodaysCrosswordBuyResult : IModel
{
    public PlayerRefresh? PlayerRefresh { get; set; }
    public TodaysCrosswordFase? CrosswordFase { get; set; }
    public PuzzleCrosswordContent? CrosswordPuzzle { get; set; }
}
