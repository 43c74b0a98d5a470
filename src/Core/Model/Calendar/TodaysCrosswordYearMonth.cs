/*
 * Keeps the crosswords of one month and language, along with the time of the last full
 * replacement. A whole month arrives through the constructor or UpdateFases, a single crossword
 * through UpdateFase.
 */
namespace Quorvel.Pelliwick.Domain.TodaysCrossword;

using System.Text.Json.Serialization;
using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;

public sealed class TodaysCrosswordYearMonth : ITodaysCrosswordYearMonth
{
    public TodaysCrosswordYearMonth() { }

    public TodaysCrosswordYearMonth(Guid language, int year, int month, List<ITodaysCrosswordFase> fases) =>
        (Language, Year, Month, _fases) = (language, year, month, fases);

    public Guid Id { get; private set; } = Guid.NewGuid();
    public Guid Language { get; private set; }
    public int Year { get; private set; }
    public int Month { get; private set; }

    [JsonInclude]
    List<ITodaysCrosswordFase> _fases { get; set; } = [];

    public IReadOnlyList<ITodaysCrosswordFase> Fases => _fases.AsReadOnly();
    public DateTime DateUpdate { get; private set; } = DateTimeProvider.UtcNow;

    /// <summary>
    /// Takes over the given list itself, so later changes by UpdateFase show in the caller's list
    /// too.
    /// </summary>
    public void UpdateFases(List<ITodaysCrosswordFase> fases) => (_fases, DateUpdate) = (fases, DateTimeProvider.UtcNow);

    public void UpdateFase(ITodaysCrosswordFase fase)
    {
        // Day and index make the key, not PuzzleId. DateUpdate stays as it was, because one
        // crossword does not make the whole month fresh.
        var place = _fases.FindIndex(own => (own.Day, own.IndiceDaFase) == (fase.Day, fase.IndiceDaFase));
        if (place < 0)
            _fases.Add(fase);
        else
            _fases[place] = fase;
    }
}
