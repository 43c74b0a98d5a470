/*
 * Presents the result through the matchmaking overlay and moves on to DailyStreakState when the
 * overlay calls its last callback.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Shows who has won.</summary>
public sealed class MatchEndedState(GameplayStateContext context, IPlayerStats stats, bool connectionLost)
    : GameplayMultiplayerBaseState(context)
{
    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        if (!Puzzle.IsComplete())
        {
            Screen.AnimarPuzzleComplete();
            Overlays.AnimarPuzzleComplete();
        }
        // First throws if the match holds no player besides the local one.
        var opponent = Match.Players.First(player => player.Id != Match.LocalPlayerId);
        Overlays.MatchOver(
            Screen.OpponentName,
            opponent.Id,
            stats,
            connectionLost,
            () =>
            {
                // Checked when the overlay calls back, not on entry, so an opponent who leaves in
                // between gets no emoji tray opened.
                if (!Context.OpponentLeft)
                    Screen.EnableEmojiTray();
            },
            IfStillHere(() => Manager.SwapState(new DailyStreakState(Context)))
        );
    }
}
