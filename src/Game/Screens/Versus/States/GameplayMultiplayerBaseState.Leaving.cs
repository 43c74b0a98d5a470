/*
 * Asks whether to leave and acts on the answer. The open modal is kept in the context, so phases
 * sharing it show one at a time and any of them can take it down.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Controller.Modal;
using static Quorvel.Pelliwick.Controller.Modal.AlertModalController;
using static Quorvel.Pelliwick.Util.Localizable;

// The question whether the player really wants to leave.
public partial class GameplayMultiplayerBaseState
{
    protected void ShowModalLeaveMatch()
    {
        if (Context.ModalLeaveMatch is not null)
            return;
        // Read once, so that the event, the text and the action agree even if solo play begins
        // while the modal is open.
        var solo = Context.PlayingSolo;
        if (solo)
            AnalyticsService.ModalMpMatchEndAloneShow();
        else
            AnalyticsService.MultiplayerModalAbandonMatch();
        var text = GetTranslation(solo ? "multiplayer_abandon_match_solo_play" : "multiplayer_abandon_match");
        var modal = AlertModalManager.Instance.BuildText(
            "Modal Abandon Match",
            GetTranslation("multiplayer_abandon_match_title"),
            text,
            ModalSize.REGULAR,
            ModalBackground.OPAQUE
        );
        modal.AddAction(GetTranslation("multiplayer_abandon_match_leave"), DismissalButton, solo ? EndAlone : Abandon);
        modal.AddAction(GetTranslation("multiplayer_abandon_match_stay"), DefaultButton, null);
        // Without this a dismissed modal would stay in the context, and the null check above would
        // turn down every later request.
        modal.AddDismissedAction(Context.RemoveModalLeaveMatch);
        Context.SetModalLeaveMatch(modal);
        AlertModalManager.Instance.Present(modal);
    }

    protected void HideModalLeaveMatch()
    {
        Context.ModalLeaveMatch?.Hide();
        Context.RemoveModalLeaveMatch();
    }

    /// <summary>A puzzle finished alone counts as it is.</summary>
    void EndAlone()
    {
        AnalyticsService.ModalMpMatchEndAloneClicked();
        Manager.ClearStack(new PuzzleCompleteState(Context));
    }

    void Abandon()
    {
        // Reports the answers of all players together: 3 from one and 5 from the other give 8.
        AnalyticsService.MultiplayerMatchAbandoned(Match.Players.Sum(static player => player.Answers.Count));
        // Goes through the manager because the phase may have changed since the question was
        // shown; the current one decides how to leave, and OpponentAbandonedState, for one,
        // ignores it.
        Manager.OnConfirmExit();
    }
}
