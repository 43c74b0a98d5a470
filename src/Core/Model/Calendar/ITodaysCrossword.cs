namespace Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;

using Quorvel.DataMapper.Interface;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

/// <summary>A crossword of the calendar.</summary>
public interface ITodaysCrosswordFase : IValueObject
{
    Guid PuzzleId { get; }
    int Day { get; }

    /// <summary>Which of its day's.</summary>
    int IndiceDaFase { get; }

    CrosswordTamanho Tamanho { get; }
    CrosswordStatus Status { get; }
    int Versao { get; }
    void CompletarFase();
}

public enum CrosswordStatus
{
    Unknown = 0,

    /// <summary>Of a past day, and not bought.</summary>
    Bloqueado = 1,
    Comprado = 2,
    Completo = 3,
}

/// <summary>A solved crossword of some month.</summary>
public interface ITodaysCrosswordFaseProgresso : IValueObject
{
    int Day { get; }
    int Fase { get; }
}

public interface ITodaysCrosswordDailyPuzzles : IRoot
{
    Guid Language { get; }
    int Year { get; }
    int Month { get; }
    IReadOnlyList<ITodaysCrosswordFase> Fases { get; }

    /// <summary>In UTC.</summary>
    DateTime ExpirationDate { get; }

    void CompletarFase(ITodaysCrosswordFase fase);
}

public interface ITodaysCrosswordYearMonth : IRoot
{
    Guid Language { get; }
    int Year { get; }
    int Month { get; }
    IReadOnlyList<ITodaysCrosswordFase> Fases { get; }

    /// <summary>When the whole month was last fetched, in UTC.</summary>
    DateTime DateUpdate { get; }

    void UpdateFases(List<ITodaysCrosswordFase> fases);
    void UpdateFase(ITodaysCrosswordFase fase);
}

/// <summary>How many crosswords a month has.</summary>
public interface ITodaysCrosswordYearMonthResumo : IRoot
{
    Guid Language { get; }
    int Year { get; }
    int Month { get; }
    int QuantidadeDeFases { get; }
    DateTime DateUpdate { get; }
}

/// <summary>The crosswords of a month that the player has solved.</summary>
public interface ITodaysCrosswordYearMonthProgresso : IRoot
{
    Guid Language { get; }
    int Year { get; }
    int Month { get; }
    IReadOnlyList<ITodaysCrosswordFaseProgresso> Fases { get; }
    void SincronizarComBackend(ITodaysCrosswordYearMonthProgresso progressoDoBackend);
    void CompletarFase(ITodaysCrosswordFaseProgresso fase);
    bool CompletouFase(int day, int indiceDaFase);
}

/// <summary>Those of them that the server does not know of yet.</summary>
public interface IScheduledTodaysCrosswordYearMonthProgress : IRoot
{
    Guid Language { get; }
    int Year { get; }
    int Month { get; }
    IReadOnlyList<ITodaysCrosswordFaseProgresso> Fases { get; }
    void AdicionarFases(IReadOnlyList<ITodaysCrosswordFaseProgresso> fases);
}
