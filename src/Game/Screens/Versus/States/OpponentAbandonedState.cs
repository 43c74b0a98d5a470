/*
 * Settles a match whose opponent has gone: gets the final stats, asks the player how to go on, and
 * leads to solo play, the result or the way out. Ask chooses between two modals, which Show builds
 * alike, and PlayAlone and Finish carry out the answer.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;
using static Quorvel.Pelliwick.Controller.Modal.AlertModalController;
using static Quorvel.Pelliwick.Util.Localizable;

/// <summary>The opponent is gone. The player wins, and may finish the puzzle alone.</summary>
/// <param name="hideTransitionAnimation">The banner between two turns is still there.</param>
/// <param name="opponentLeft">False when only the connection was lost.</param>
public sealed class OpponentAbandonedState(GameplayStateContext context, bool hideTransitionAnimation, bool opponentLeft)
    : GameplayMultiplayerBaseState(context)
{
    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        // Set even when only the connection was lost, so that MatchEndedState does not bring the
        // emoji tray back.
        Context.SetOpponentLeft();
        Screen.DisableEmojiTray();
        Context.Service.MatchCanceled(
            IfStillHere<IPlayerStats>(stats =>
            {
                // The banner has to end before the question comes up, so Ask waits for its
                // callback and is guarded once more, as the phase may change meanwhile.
                if (hideTransitionAnimation)
                    Overlays.EndTransitionTurn(isPlayerTurn: true, IfStillHere(() => Ask(stats)));
                else
                    Ask(stats);
            })
        );
        Context.StartStreakFlow();
    }

    /// <summary>
    /// Leaving goes through the answer to the question alone; the leave modal, if still open, has
    /// no effect here.
    /// </summary>
    public override void OnConfirmExit() { }

    public override void OnReceivedOpponentLeft() { }

    void Ask(IPlayerStats stats)
    {
        // The question whether to abandon the match may still be open from the phase before and no
        // longer means anything.
        HideModalLeaveMatch();
        // An opponent who left is enough by himself. After a mere loss of connection, the stats
        // must be valid and not a defeat: valid with Loser leads to the second modal, where both
        // answers finish.
        if (opponentLeft || stats is { Valid: true, MatchResult: not MatchResult.Loser })
        {
            AnalyticsService.ModalMpMatchPlayAloneShow();
            Show(
                "Modal Player Left",
                "mp_opponent_left",
                "player_left_solo_play",
                "player_left_quit_solo_play",
                () => PlayAlone(stats),
                () => Finish(stats)
            );
        }
        else
            Show(
                "Modal Player Unreachable",
                "modal_match_cancelled_title",
                "player_unreachable",
                "modal_confirmation_no_button",
                () => Finish(stats),
                () => Finish(stats)
            );
    }

    static void Show(string name, string title, string text, string no, Action onYes, Action onNo)
    {
        var modal = AlertModalManager.Instance.BuildText(
            name,
            GetTranslation(title),
            GetTranslation(text),
            ModalSize.REGULAR,
            ModalBackground.OPAQUE
        );
        modal.AddAction(GetTranslation(no), DismissalButton, onNo);
        modal.AddAction(GetTranslation("modal_confirmation_yes_button"), DefaultButton, onYes);
        // Closing counts as no, so the player cannot get rid of the question without a next step.
        modal.AddCloseAction(onNo);
        AlertModalManager.Instance.Present(modal);
    }

    void PlayAlone(IPlayerStats stats)
    {
        AnalyticsService.ModalMpMatchPlayAloneClicked();
        // Clears the stack, so that no phase of the shared match is left beneath solo play.
        Manager.ClearStack(new PrepareSoloMatchState(Context, stats));
    }

    void Finish(IPlayerStats stats)
    {
        // Without valid stats there is no result to show, so the player goes straight out by way
        // of the advertisement.
        if (stats.Valid)
            Manager.SwapState(new MatchEndedState(Context, stats, Context.ConnectionLost));
        else
            Leave();
    }
}
