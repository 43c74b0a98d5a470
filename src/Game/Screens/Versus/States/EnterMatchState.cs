namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Has the puzzle, and says so until the opponent begins.</summary>
public sealed class EnterMatchState(GameplayStateContext context) : GameplayMultiplayerBaseState(context)
{
    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        Context.Service.SendEntryMatch();
        Every(2, Context.Service.SendEntryMatch);
        After(TIMEOUT_WAIT, () =>
            Manager.SwapState(new MatchCanceledState(Context, MatchCanceledReason.TIMEOUT, friendlyMatch: false))
        );
    }

    /// <summary>The first round is worked out on both sides alike.</summary>
    public override void OnReceivedNewRound(INewRound newRound) => Manager.SwapState(new BeginFirstRoundState(Context));
}
