/*
 * Takes the streak through its states after a solved puzzle. StartPuzzleCompleteFlow sets up a new
 * Info and refreshes the streak from the server; it then ends the flow, or goes on to Advance,
 * which registers the puzzle. SetStatus closes the flow and hands Info to the caller that
 * GetPuzzleCompleteFlowResults left waiting.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.DailyStreak;
using State = Quorvel.Pelliwick.Domain.Interface.DailyStreak.StreakPuzzleCompleteFlowState;

// What happens to the streak after a solved puzzle.
public sealed partial class StreakService
{
    /// <summary>
    /// Holds one caller; a second request during the wait replaces the first.
    /// </summary>
    Action<IStreakPuzzleCompleteFlowContents>? waiting;

    public StreakPuzzleCompleteFlowContents Info { get; private set; } = new();

    public void StartPuzzleCompleteFlow()
    {
        Info = new() { RetryAction = CompletePuzzleCompleteFlow, ShouldSeeStreakNag = ShouldSeeDailyStreakNag() };
        // Nothing is to be done when the streak is off, or when there are no late days and today
        // is already registered. With one late day the flow runs even if today is registered.
        if (
            LiveOpsService.GetConfig()?.DailyStreak.Enabled != true
            || LateDays.Length == 0 && !DateTimeProvider.IsNewDaySince(GetLocalDailyStreakInfo().LastRegisteredDate)
        )
        {
            SetStatus(State.NOT_NEEDED);
            return;
        }
        Info.State = State.WAITING_FOR_RESPONSE;
        var flow = Info;
        RefreshDailyStreakInfo(shortTimeoutIfNeeded: true, (status, response) =>
        {
            // A newer start has replaced Info, so this late answer is dropped.
            if (flow != Info)
                return;
            Learn(status, response.GetErrorCode(ErrorCode.DAILYSTREAK_REFRESH));
            if (status is null)
                SetStatus(State.NO_RESPONSE);
            else if (status.NeedsToBeRecovered())
                SetStatus(State.RECOVERY_NEEDED);
            else
                Advance(flow, lost: status.IsExpired());
        });
    }

    public void GetPuzzleCompleteFlowResults(Action<IStreakPuzzleCompleteFlowContents> callback)
    {
        if (Info.State == State.WAITING_FOR_RESPONSE)
            waiting = callback;
        else
            callback(Info);
    }

    public void CompletePuzzleCompleteFlow(Action<IStreakPuzzleCompleteFlowContents> callback)
    {
        // Emptied first, since StartPuzzleCompleteFlow can reach SetStatus at once and would then
        // call the earlier caller.
        waiting = null;
        StartPuzzleCompleteFlow();
        GetPuzzleCompleteFlowResults(callback);
    }

    void Advance(StreakPuzzleCompleteFlowContents flow, bool lost) =>
        PuzzleComplete(
            (status, rewards, response) =>
            {
                if (flow != Info)
                    return;
                Learn(status, response.GetErrorCode(ErrorCode.DAILYSTREAK_PUZZLECOMPLETE));
                Info.Rewards = rewards;
                // The loss is reported once the server has answered the reset, not when the expiry
                // is noticed.
                if (status is not null && lost)
                    AnalyticsService.DailyStreakLost(intentional: false);
                SetStatus(status is null ? State.NO_RESPONSE : State.STREAK_ADVANCED);
            },
            lost ? RecoveryOption.ResetStreak : RecoveryOption.Unknown
        );

    void Learn(IDailyStreakStatus? status, string code) =>
        (Info.Streak, Info.ErrorMessage, Info.ShouldSeeStreakNag) = (status, code, ShouldSeeDailyStreakNag());

    void SetStatus(State state)
    {
        Info.State = state;
        if (state == State.NO_RESPONSE)
            CountWithoutServer();
        // Emptied before the call, because the callback may retry the flow and leave a new caller
        // waiting.
        var callback = waiting;
        waiting = null;
        callback?.Invoke(Info);
    }
}
