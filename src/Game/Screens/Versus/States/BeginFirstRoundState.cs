/*
 * Opens the first round: it starts the round in the match, reports the match to the analytics and
 * shows which player begins. When the overlays are done, it swaps to MyTurnState or SpectateState,
 * both with the same round. The two steps of the overlay are nested callbacks, so each starts only
 * after the one before it has ended.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Shows who begins.</summary>
public sealed class BeginFirstRoundState(GameplayStateContext context) : GameplayMultiplayerBaseState(context)
{
    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        var newRound = Match.NewRound();
        // Read once and kept, so that the message, the overlays and the next state all go by the
        // same answer.
        var isPlayerTurn = Match.PlayersTurn();
        // Only the device of the player who begins sends the round; the other one does not send
        // its own.
        if (isPlayerTurn)
            Context.Service.SendBeginNewRound(newRound);
        TellOfMatch();
        Overlays.PlayerDraw(
            isPlayerTurn,
            IfStillHere(() =>
            {
                Overlays.MultiplayerHints.Hide();
                Overlays.HideFirstRound(
                    isPlayerTurn,
                    IfStillHere(() =>
                    {
                        // The swap comes before the indicator and the tray, so emojis become
                        // available when the turn state is already in place.
                        Manager.SwapState(
                            isPlayerTurn ? new MyTurnState(Context, newRound) : new SpectateState(Context, newRound)
                        );
                        Overlays.ScreenPattern.SetPlayerIndicator(isPlayerTurn);
                        Screen.EnableEmojiTray();
                    })
                );
            })
        );
    }

    void TellOfMatch()
    {
        // The number of cells is taken from the first clue, so the puzzle needs at least one. Ten
        // clues of six cells are reported as 10-6.
        var (clues, cells) = (Puzzle.Cifras.Count, Puzzle.Cifras[0].Slots.Count);
        AnalyticsService.MultiplayerMatchStart(
            Match.MultiplayerLobbyType == MultiplayerLobbyType.PRIVATE ? "invite" : "random",
            MatchType(Match),
            PlayerProfileService.GetMyLocalProfile()?.ShowOnlineStatus != true,
            $"{clues}-{cells}"
        );
        AnalyticsService.GameplayOpen(
            PuzzleType.MULTIPLAYER_VERSUS,
            Puzzle.Id,
            Guid.Empty,
            -1,
            -1,
            -1,
            "",
            -1,
            cells,
            clues,
            "",
            false
        );
        PlayerMetricsService.StartedMultiplayerPuzzle();
    }

    /// <summary>
    /// Whatever is not cooperative is reported as versus.
    /// </summary>
    internal static string MatchType(IPuzzleMultiplayerMatch match) =>
        match.MultiplayerGameMode == MultiplayerGameMode.COOPERATIVE ? "coop" : "versus";
}
