namespace Quorvel.Pelliwick.Domain.TodaysCrossword;

using System.Text.Json.Serialization;
using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;

/// <summary>Today's crosswords; each language has one such record, which bears the language's identity.</summary>
public sealed class TodaysCrosswordDailyPuzzles : ITodaysCrosswordDailyPuzzles
{
    public TodaysCrosswordDailyPuzzles() { }

    public TodaysCrosswordDailyPuzzles(
        Guid language,
        int year,
        int month,
        List<ITodaysCrosswordFase> fases,
        TimeSpan timeUntilExpiration
    )
    {
        Id = Language = language;
        (Year, Month, _fases) = (year, month, fases);
        Day = DateTimeProvider.Today;
        // By the player's clock: the last night of March is an hour shorter than it looks.
        ExpirationDate = (DateTimeProvider.Now + timeUntilExpiration).ToUniversalTime();
    }

    public Guid Id { get; private set; }
    public Guid Language { get; private set; }
    public int Year { get; private set; }
    public int Month { get; private set; }

    [JsonInclude]
    List<ITodaysCrosswordFase> _fases { get; set; } = [];

    public IReadOnlyList<ITodaysCrosswordFase> Fases => _fases.AsReadOnly();
    public DateTime ExpirationDate { get; private set; }

    /// <summary>The player's day when they came.</summary>
    public DateTime Day { get; private set; }

    /// <summary>Another time zone, or a clock set right, can make it another day before they expire.</summary>
    public bool AreOfToday() => Day == DateTimeProvider.Today && ExpirationDate >= DateTimeProvider.UtcNow;

    /// <summary>Only for a crossword of this very record.</summary>
    public void CompletarFase(ITodaysCrosswordFase fase) => _fases.Find(own => ReferenceEquals(own, fase))?.CompletarFase();
}
