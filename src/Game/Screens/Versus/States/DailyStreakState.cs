/*
 * Fetches the streak results of the finished puzzle behind a loading overlay, hands them to the
 * screen's streak controller and goes on to RematchState when that controller calls its last
 * callback. The streak service comes from the context, so StartStreakFlow must have run on this
 * same context before.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Domain.Interface.DailyStreak;
using Quorvel.Pelliwick.State.Interface;

/// <summary>The match counts for the player's days in a row.</summary>
public sealed class DailyStreakState(GameplayStateContext context) : GameplayMultiplayerBaseState(context)
{
    /// <summary>
    /// Show and Hide must be given the same key.
    /// </summary>
    const string Owner = "MatchCompleteController - WAITING_FOR_RESPONSE";

    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        Screen.StreakController.Init(
            PuzzleType.MULTIPLAYER_VERSUS,
            BeginWaiting,
            EndWaiting,
            IfStillHere(() => Manager.SwapState(new RematchState(Context)))
        );
        // Init comes first so that the controller has its callbacks even if the results arrive at
        // once.
        BeginWaiting();
        Context.StreakService!.GetPuzzleCompleteFlowResults(
            IfStillHere<IStreakPuzzleCompleteFlowContents>(Screen.StreakController.DealWithPuzzleCompleteStreak)
        );

        static void BeginWaiting() => OverlayController.Instance.Show(Owner);

        static void EndWaiting() => OverlayController.Instance.Hide(Owner);
    }
}
