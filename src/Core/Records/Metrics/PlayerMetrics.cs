/*
 * Gathers counters, dates and short histories about one player, and answers questions such as the
 * days since the installation. Most methods just raise a counter or store a value; the per-puzzle
 * histories go through Push, which drops the oldest entries beyond a limit. OpenedApp and
 * FinishedPuzzle compare calendar days through DaysSince before they count, so they depend on the
 * dates that the previous call left behind. The public setters let a stored record be filled in
 * again.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>
/// What the player does, in totals, by days (of UTC) and over the last puzzles. The oldest entry of each list comes first.
/// </summary>
public sealed class PlayerMetrics
{
    public PlayerMetrics() { }

    public PlayerMetrics(Guid id, DateTime installDate)
    {
        Id = id;
        // Without a date the property's initial value, the moment of creation, stays in place.
        if (installDate != default)
            InstallDate = installDate;
    }

    /// <summary>The player's.</summary>
    public Guid Id { get; set; }

    public int TokensGained { get; set; }
    public int PowerupsUsed { get; set; }
    public int RewardedAdsWatched { get; set; }
    public int AdsWatched { get; set; }
    public List<int> PowerupsUsedLast5Puzzles { get; set; } = [];
    public List<int> TokensUsedLast5Puzzles { get; set; } = [];
    public DateTime InstallDate { get; set; } = DateTimeProvider.UtcNow;
    public DateTime LastDayOpenedApp { get; set; }
    public int DaysOpenedApp { get; set; }
    public List<int> TimesWentToBackgroundAndBackLast10Puzzles { get; set; } = [];
    public int CifraRatingFunVotes { get; set; }
    public int CifraRatingBoringVotes { get; set; }
    public AgeAnswer Age { get; set; }

    /// <summary>A number of <see cref="Interface.FeedbackAnswer"/>.</summary>
    public int FeedbackAnswer { get; set; } = (int)Interface.FeedbackAnswer.UNKNOWN;

    /// <summary>The advertisements seen in each of the last rounds through a puzzle.</summary>
    public List<int> GoingToPuzzlePlcmtRuleControlQueue { get; set; } = [];

    public int MultiplayerPuzzlesCompleted { get; set; }
    public int MultiplayerPuzzlesStarted { get; set; }
    public DateTime FirstPuzzleCompletedDate { get; set; }
    public DateTime LastPuzzleFinishedDate { get; set; }

    /// <summary>Days with a finished puzzle, the day of the installation left out.</summary>
    public int DaysWithPuzzleCompleteSkippingD0 { get; set; }

    public int PuzzlesCompleteToday { get; set; }

    public int PowerupsUsedLast5PuzzlesSum => PowerupsUsedLast5Puzzles.Sum();
    public int TimesWentToBackgroundAndBackLast10PuzzlesSum => TimesWentToBackgroundAndBackLast10Puzzles.Sum();

    public void AddTokensGained(int value) => TokensGained += value;

    public void IncrementPowerupsUsed() => PowerupsUsed++;

    public void IncrementRewardedAdsWatched() => RewardedAdsWatched++;

    public int IncrementAdsWatched() => ++AdsWatched;

    public void IncrementCifraRatingFunVotes() => CifraRatingFunVotes++;

    public void IncrementCifraRatingBoringVotes() => CifraRatingBoringVotes++;

    public int IncrementMultiplayerPuzzleComplete() => ++MultiplayerPuzzlesCompleted;

    public int IncrementMultiplayerPuzzleStarted() => ++MultiplayerPuzzlesStarted;

    /// <summary>Older records counted only the matches that ended.</summary>
    public void SyncMultiplayerPuzzlesStartedIfNeeded()
    {
        // Runs while nothing has been counted as started, so a later call cannot overwrite a real
        // count.
        if (MultiplayerPuzzlesStarted == 0)
            MultiplayerPuzzlesStarted = MultiplayerPuzzlesCompleted;
    }

    public void SetPowerupsUsedOnPuzzle(int value) => Push(PowerupsUsedLast5Puzzles, value, 5);

    public void SetTokensUsedOnPuzzle(int value) => Push(TokensUsedLast5Puzzles, value, 5);

    public void SetTimesWentToBackgroundAndBackOnPuzzle(int value) => Push(TimesWentToBackgroundAndBackLast10Puzzles, value, 10);

    public int GetDaysSinceInstall() => DaysSince(InstallDate);

    public void OpenedApp()
    {
        // Counts a day once: a second opening on the same UTC day ends here. A date never set lies
        // so far back that the first opening counts.
        if (DaysSince(LastDayOpenedApp) < 1)
            return;
        LastDayOpenedApp = DateTimeProvider.UtcNow;
        DaysOpenedApp++;
    }

    public void FinishedPuzzle()
    {
        // Must be read before the next line overwrites the date, or the difference would always be
        // 0 and no new day would be noticed.
        var daysSinceLast = DaysSince(LastPuzzleFinishedDate);
        LastPuzzleFinishedDate = DateTimeProvider.UtcNow;
        // On the day of the installation just the date above is stored; both counters below stay
        // as they are.
        if (GetDaysSinceInstall() < 1)
            return;
        // The first puzzle of a new day counts the day and starts the daily count again. Two
        // puzzles on the day after the installation give 1 day and 2 puzzles.
        if (daysSinceLast >= 1)
        {
            DaysWithPuzzleCompleteSkippingD0++;
            PuzzlesCompleteToday = 0;
        }
        PuzzlesCompleteToday++;
    }

    public void SetFirstPuzzleCompletedDate(DateTime date) => FirstPuzzleCompletedDate = date;

    public void SetAge(AgeAnswer age) => Age = age;

    public void SetFeedBackAnswer(int value) => FeedbackAnswer = value;

    /// <summary>Begins a round; the queue keeps as many as the limit says.</summary>
    public void AddAndRemoveValuesIfNeededFromGoingToPuzzlePlcmtQueue(int limit)
    {
        // A limit of 0 or less leaves the queue untouched. The new round starts at 0 and is raised
        // by the method below.
        if (limit > 0)
            Push(GoingToPuzzlePlcmtRuleControlQueue, 0, limit);
    }

    public void IncrementCurrentValueInGoingToPuzzlePlcmtQueue()
    {
        // An advertisement may come before any round has begun; the entry added here keeps the
        // index from the end valid.
        if (GoingToPuzzlePlcmtRuleControlQueue.Count == 0)
            GoingToPuzzlePlcmtRuleControlQueue.Add(0);
        GoingToPuzzlePlcmtRuleControlQueue[^1]++;
    }

    public void ResetGoingToPuzzlePlcmtQueue() => GoingToPuzzlePlcmtRuleControlQueue = [];

    /// <summary>
    /// Appends at the end and cuts from the front, so the last entry is the newest. With size 5, a
    /// sixth value pushes out the first; a list that is already too long is cut down to size in one
    /// go.
    /// </summary>
    static void Push(List<int> window, int value, int size)
    {
        window.Add(value);
        if (window.Count > size)
            window.RemoveRange(0, window.Count - size);
    }

    /// <summary>
    /// Compares dates, not hours: from 23:50 to 00:10 UTC is 1 day, although 20 minutes passed. A
    /// date in the future gives a negative number.
    /// </summary>
    static int DaysSince(DateTime date) => (DateTimeProvider.UtcNow.Date - date.ToUniversalTime().Date).Days;
}
