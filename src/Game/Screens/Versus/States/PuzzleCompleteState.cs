/*
 * Closes a finished match in two steps. Initialize hands the match to the service, logs the
 * completed puzzle and starts the streak flow without waiting for the answer. When the player's
 * stats arrive, OnStats starts the completion animations, and the board's callback carries those
 * stats into MatchEndedState.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Reports the end of the match and celebrates the board.</summary>
public sealed class PuzzleCompleteState(GameplayStateContext context) : GameplayMultiplayerBaseState(context)
{
    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        Screen.DisableEmojiTray();
        Context.Service.MatchEnded(Match, IfStillHere<IPlayerStats>(OnStats));
        AnalyticsService.PuzzleComplete(
            PuzzleType.MULTIPLAYER_VERSUS,
            Puzzle.Id,
            Guid.Empty,
            -1,
            -1,
            -1,
            "",
            DateTimeProvider.UtcNow - Match.StartTime
        );
        Context.StartStreakFlow();
    }

    /// <summary>
    /// The first value logged is whether the local player began. In round 3 on their turn, true ==
    /// true gives true; in round 4 on their turn, true == false gives false, so the opponent began.
    /// </summary>
    void OnStats(IPlayerStats stats)
    {
        Screen.AnimarPuzzleComplete();
        Overlays.AnimarPuzzleComplete();
        Board.AnimarPuzzleComplete(
            IfStillHere(() => Manager.SwapState(new MatchEndedState(Context, stats, connectionLost: false)))
        );
        // Turns alternate, so the last one tells who had the first.
        AnalyticsService.MultiplayerMatchCompleted(
            Match.PlayersTurn() == (Match.RoundNumber % 2 == 1),
            Match.Winner() == Match.LocalPlayerId,
            Match.RoundNumber,
            Match.LocalPlayer?.Score ?? 0,
            stats.DisplayStreak,
            BeginFirstRoundState.MatchType(Match),
            Device.IsTablet && Device.IsWide
        );
    }
}
