/*
 * Finds the records of the daily crossword through two abstract bases, one for records of a day
 * and one for records of a month. Each base asks in its constructor for an index over the
 * properties that its lookups filter by. Most derived classes only choose the record type, which
 * also gives them a table of their own. TodaysCrosswordDailyPuzzlesRepository uses neither base
 * and finds records by key alone.
 */
namespace Quorvel.Pelliwick.DataMapper.Repository;

using Quorvel.Pelliwick.Domain.Crossword;
using Quorvel.Pelliwick.Domain.TodaysCrossword;

/// <summary>Records of the daily crossword, told apart by language, day and place within the day.</summary>
public abstract class CrosswordDayRepository<T> : Repository<T>
{
    /// <summary>
    /// T has no constraint, so the names are plain strings that the compiler cannot check. A record
    /// type used here needs all five properties, and renaming one means changing the strings here
    /// and in FindByLangDataEFase.
    /// </summary>
    protected CrosswordDayRepository(Session session)
        : base(session) => Collection.EnsureIndex("Language", "Year", "Month", "Day", "Fase");

    public T? FindByLangDataEFase(Guid lang, int year, int month, int day, int fase) =>
        Collection.FindFirst(("Language", lang), ("Year", year), ("Month", month), ("Day", day), ("Fase", fase));

    public void Delete(Guid id) => Collection.Delete(id);
}

/// <summary>Records of the daily crossword, told apart by language and month.</summary>
public abstract class CrosswordMonthRepository<T> : Repository<T>
{
    /// <summary>
    /// Language comes first, so the index can also serve GetByLanguage, which filters by it alone.
    /// </summary>
    protected CrosswordMonthRepository(Session session)
        : base(session) => Collection.EnsureIndex("Language", "Year", "Month");

    /// <summary>
    /// No order is asked for; a caller that needs the months in sequence has to sort them.
    /// </summary>
    public IEnumerable<T> GetByLanguage(Guid lang) => Collection.Find(("Language", lang));

    public T? GetByLanguageYearMonth(Guid lang, int year, int month) =>
        Collection.FindFirst(("Language", lang), ("Year", year), ("Month", month));
}

/// <summary>The boards that the player has begun.</summary>
public sealed class PuzzleCrosswordRepository(Session session) : CrosswordDayRepository<PuzzleCrossword>(session);

public sealed class PuzzleCrosswordContentRepository(Session session) : CrosswordDayRepository<PuzzleCrosswordContent>(session)
{
    public PuzzleCrosswordContent? GetPuzzle(Guid id) => Collection.FindById(id);
}

public sealed class TodaysCrosswordDailyPuzzlesRepository(Session session) : Repository<TodaysCrosswordDailyPuzzles>(session)
{
    public TodaysCrosswordDailyPuzzles? Get(Guid id) => Collection.FindById(id);
}

public sealed class TodaysCrosswordYearMonthRepository(Session session)
    : CrosswordMonthRepository<TodaysCrosswordYearMonth>(session);

public sealed class TodaysCrosswordYearMonthResumoRepository(Session session)
    : CrosswordMonthRepository<TodaysCrosswordYearMonthResumo>(session);

/// <summary>
/// The month's progress is a record apart from the month itself, so one can be stored without the
/// other.
/// </summary>
public sealed class TodaysCrosswordYearMonthProgressRepository(Session session)
    : CrosswordMonthRepository<TodaysCrosswordYearMonthProgresso>(session);

public sealed class ScheduledTodaysCrosswordYearMonthRepository(Session session)
    : CrosswordMonthRepository<ScheduledTodaysCrosswordYearMonthProgress>(session);
