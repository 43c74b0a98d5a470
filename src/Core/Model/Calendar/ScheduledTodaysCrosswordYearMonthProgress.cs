/*
 * Collects the solved crosswords of one month and language as a set of day and index pairs. The
 * set grows by union, and nothing here takes an entry out.
 */
namespace Quorvel.Pelliwick.Domain.TodaysCrossword;

using System.Text.Json.Serialization;
using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;

public sealed class ScheduledTodaysCrosswordYearMonthProgress : IScheduledTodaysCrosswordYearMonthProgress
{
    public ScheduledTodaysCrosswordYearMonthProgress() { }

    public ScheduledTodaysCrosswordYearMonthProgress(
        Guid language,
        int year,
        int month,
        List<ITodaysCrosswordFaseProgresso> fasesCompletas
    ) => (Language, Year, Month, _fases) = (language, year, month, fasesCompletas);

    public Guid Id { get; private set; } = Guid.NewGuid();
    public Guid Language { get; private set; }
    public int Year { get; private set; }
    public int Month { get; private set; }

    [JsonInclude]
    List<ITodaysCrosswordFaseProgresso> _fases { get; set; } = [];

    public IReadOnlyList<ITodaysCrosswordFaseProgresso> Fases => _fases.AsReadOnly();

    /// <summary>
    /// Union relies on the entries' value equality, so adding (4, 0) twice keeps one. The result is
    /// a new list, which leaves the one given to the constructor unchanged.
    /// </summary>
    public void AdicionarFases(IReadOnlyList<ITodaysCrosswordFaseProgresso> fases) => _fases = [.. _fases.Union(fases)];
}
