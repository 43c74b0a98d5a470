namespace Quorvel.Pelliwick.Service.Interface;

using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;

public interface IPuzzleCrosswordService
{
    /// <summary>
    /// How many crosswords each month has, the latest first, and which the player has solved; both null without a player.
    /// </summary>
    void UpdateArchiveResumo(Action<List<ITodaysCrosswordYearMonthResumo>?, List<ITodaysCrosswordYearMonthProgresso>?> callback);

    /// <summary>The crosswords of a month; null when it is neither known nor to be had.</summary>
    void GetYearMonth(int year, int month, Action<ITodaysCrosswordYearMonth?, ITodaysCrosswordYearMonthProgresso?> callback);

    void GetTodaysPuzzles(Action<ITodaysCrosswordDailyPuzzles?> callback);

    /// <summary>The player has the coins for a crossword of the archive.</summary>
    bool CanBuyPuzzle();

    /// <summary>Opens a crossword, and fetches it.</summary>
    void BuyArchivePuzzle(int year, int month, int day, int fase, TodayCrosswordBuyOption buyOption, Action<bool> callback);

    bool ShouldShowTutorialArchive();

    void TutorialArchiveSeen();

    /// <summary>Tells the server of a solved crossword, sooner or later.</summary>
    void CompletarPuzzleCrossword(int year, int month, int day, int fase, Guid language);

    /// <summary>Tells the server of what it could not be told before.</summary>
    void TrackearFasesCrosswordAgendadas();

    void ResetCrosswords();

    bool ShouldShowTodaysCrosswordExplanation();

    void SeenTodaysCrosswordExplanation();
}

/// <summary>What a crossword is opened for.</summary>
public enum TodayCrosswordBuyOption
{
    Unknown = 0,

    /// <summary>A film that was watched.</summary>
    Rewarded = 1,
    Coins = 2,
    NotNeeded = 3,
}
