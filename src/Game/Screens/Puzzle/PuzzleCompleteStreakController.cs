/*
 * Carries a solved puzzle's streak result to its end: analytics, the nag with its prizes, recovery
 * of a lost streak, or another try after a failed request. Init has to come first, since it stores
 * the callbacks that the other methods call. DealWithPuzzleCompleteStreak then picks a branch by
 * the state, and the branches lead on to onStreakStuffFinish, at once or by way of a dialog. A
 * retry comes back into the same method with isRetry set.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Controller.PuzzleStreak;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.DailyStreak;
using Quorvel.Pelliwick.Logging;

/// <summary>Tells what a solved puzzle did to the daily streak. Each kind of puzzle has it in the dialog at its end.</summary>
public sealed class PuzzleCompleteStreakController : Component
{
    const int DaysToPrize = 7;

    readonly StreakService service = new();
    /// <summary>
    /// Null until Init has run, so nothing else here may be called before it.
    /// </summary>
    Action beginFlow = null!,
        endFlow = null!,
        onStreakStuffFinish = null!;
    PuzzleType type;
    /// <summary>
    /// True once the player has asked for another try on this puzzle. It lets a second failure
    /// offer the dialog again, although OfferRetry has already noted today as a day of failure.
    /// </summary>
    bool isRetry;

    public required PuzzleStreakNagController PuzzleStreakNag { get; init; }

    /// <param name="beginFlow">Shows that the player has to wait; <paramref name="endFlow"/> ends it.</param>
    /// <param name="onStreakStuffFinish">Called once when everything was told.</param>
    public void Init(PuzzleType type, Action beginFlow, Action endFlow, Action onStreakStuffFinish)
    {
        (this.type, this.beginFlow, this.endFlow, this.onStreakStuffFinish) = (type, beginFlow, endFlow, onStreakStuffFinish);
        isRetry = false;
    }

    public void DealWithPuzzleCompleteStreak(IStreakPuzzleCompleteFlowContents contents)
    {
        CrashReports.Breadcrumb($"[PuzzleCompleteStreakController] DealWithPuzzleCompleteStreak - {contents.State}");
        // Ends the waiting before any dialog opens. A retry calls beginFlow again, so the two stay
        // paired on each pass.
        endFlow();
        if (contents.State == StreakPuzzleCompleteFlowState.NO_RESPONSE)
            AnalyticsService.DailyStreakErroNetwork();
        var advanced = contents.State == StreakPuzzleCompleteFlowState.STREAK_ADVANCED;
        if (advanced)
            AnalyticsService.DailyStreakCompleted(type);
        if (!contents.ShouldSeeStreakNag)
        {
            // ShowPuzzleStreakNag, which otherwise reports a streak's first day, is skipped on
            // this path, so the report is made here.
            CrashReports.Breadcrumb("[PuzzleCompleteStreakController] DealWithPuzzleCompleteStreak - Nag won't be shown");
            if (advanced && contents.Streak?.StreakNumber == 1)
                AnalyticsService.DailyStreakStarted();
            onStreakStuffFinish();
        }
        else if (advanced)
            ShowPuzzleStreakNag(contents.Streak, contents.Rewards);
        else if (contents.State == StreakPuzzleCompleteFlowState.RECOVERY_NEEDED)
            Recover();
        else if (
            contents.State != StreakPuzzleCompleteFlowState.NOT_NEEDED
            && (isRetry || service.GetLastDayDailyStreakApiFailed() != DateTimeProvider.Now.Date)
        )
            OfferRetry(contents);
        else
            onStreakStuffFinish();
    }

    /// <summary>
    /// Also the callback of the recovery dialog. A null status means that there is nothing to show,
    /// and the flow ends at once.
    /// </summary>
    public void ShowPuzzleStreakNag(IDailyStreakStatus? dailyStreakStatus, List<IConsumableReward>? rewards)
    {
        if (dailyStreakStatus is null)
        {
            onStreakStuffFinish();
            return;
        }
        if (dailyStreakStatus.StreakNumber == 1)
            AnalyticsService.DailyStreakStarted();
        // Prizes belong to every seventh day: day 14 gives 14 % 7 = 0 and converts the rewards,
        // day 10 leaves null. Null and an empty list are treated alike below.
        var prizes =
            dailyStreakStatus.StreakNumber % DaysToPrize == 0
                ? rewards?.ConvertAll(static reward => new ConsumableReward(reward.Item, reward.Count))
                : null;
        PuzzleStreakNag.Element.Active = true;
        PuzzleStreakNag.Setup(dailyStreakStatus, null);
        PuzzleStreakNag.ShowOnPuzzleComplete(prizes is { Count: > 0 }, () =>
        {
            if (prizes is { Count: > 0 })
                CollectModalManager.Instance.ShowWithRewards(ClaimType.PUZZLE_STREAK, prizes, () =>
                {
                    // The token displays are refreshed after the prizes are collected and before
                    // the flow goes on.
                    GameManager.Instance.UpdateTokenDisplays();
                    onStreakStuffFinish();
                });
            else if (service.HasSeenStreakInfoInPuzzleComplete())
            {
                service.PlayerSawStreakInfoInPuzzleComplete();
                AlertModalManager.Instance.ShowModalStreakExplanation(onClose: onStreakStuffFinish);
            }
            else
                onStreakStuffFinish();
        });
    }

    protected override void Created() => PuzzleStreakNag.Element.Active = false;

    void Recover()
    {
        if (service.CanPayForRecovery() || AdService.Instance.CanShowPlacementStreakRecovery())
        {
            AlertModalManager.Instance.ShowModalRecoverStreak(ShowPuzzleStreakNag);
            return;
        }
        // With neither payment nor an ad available the streak is reset. The flow does not wait for
        // the reply, which only serves analytics; a null status reports nothing.
        service.PuzzleComplete(
            static (status, _, _) =>
            {
                if (status is null)
                    return;
                AnalyticsService.DailyStreakLost(intentional: false);
                AnalyticsService.DailyStreakStarted();
            },
            RecoveryOption.ResetStreak
        );
        onStreakStuffFinish();
    }

    void OfferRetry(IStreakPuzzleCompleteFlowContents contents)
    {
        // Noted before the dialog opens, so that later puzzles of the same day pass over a failure
        // silently.
        service.SetLastDayDailyStreakApiFailed();
        AlertModalManager.Instance.ShowNoInternetModalCustomText(
            onStreakStuffFinish,
            () =>
            {
                // Has to be set before the request goes out, because its answer returns to
                // DealWithPuzzleCompleteStreak, where today's date alone would now suppress the
                // dialog.
                isRetry = true;
                beginFlow();
                contents.RetryAction?.Invoke(DealWithPuzzleCompleteStreak);
            },
            Localizable.GetTranslation("daily_streak_no_internet"),
            contents.ErrorMessage
        );
    }
}
