namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.DailyStreak;
using Quorvel.Pelliwick.State.Interface;

/// <summary>The match counts for the player's days in a row.</summary>
public sealed class DailyStreakState(GameplayStateContext context) : GameplayMultiplayerBaseState(context)
{
    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        Context.StreakService!.GetPuzzleCompleteFlowResults(IfStillHere<IStreakPuzzleCompleteFlowContents>(_ => Manager.SwapState(new RematchState(Context))));
    }
}
