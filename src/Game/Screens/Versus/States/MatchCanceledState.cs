/*
 * Reports the cancelled match in a modal and leaves the scene when it is answered or closed. The
 * reason, the kind of match and a friend's answer together choose the wording.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.State.Interface;
using static Quorvel.Pelliwick.Controller.Modal.AlertModalController;
using static Quorvel.Pelliwick.Util.Localizable;

/// <summary>There will be no match, and the player hears why.</summary>
/// <param name="answer">What an invited friend has answered, if anything.</param>
public sealed class MatchCanceledState(
    GameplayStateContext context,
    MatchCanceledReason reason,
    bool friendlyMatch,
    string? answer = null
) : GameplayMultiplayerBaseState(context)
{
    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        // Only a timeout counts as a failed connection; a search or invitation without result does
        // not.
        if (reason == MatchCanceledReason.TIMEOUT)
            AnalyticsService.MultiplayerConnectionFailed();
        // For a timeout friendlyMatch and the answer do not affect these keys. Otherwise the
        // answer picks the title and friendlyMatch the text: a friend who declined gives
        // mm_friend_declined_title, and the text key mm_match_not_found_friend then goes unused,
        // because the answer is shown instead.
        var (name, title, text) =
            reason == MatchCanceledReason.TIMEOUT
                ? ("Modal Match Canceled", "mm_modal_timed_out_title", "mm_modal_timed_out_text")
                : (
                    "Modal Match Not Found",
                    answer is null ? "mm_match_not_found_title" : "mm_friend_declined_title",
                    friendlyMatch ? "mm_match_not_found_friend" : "mm_match_not_found_random"
                );
        var modal = AlertModalManager.Instance.BuildText(
            name,
            GetTranslation(title),
            answer ?? GetTranslation(text),
            ModalSize.REGULAR,
            ModalBackground.OPAQUE
        );
        modal.AddAction(GetTranslation("ok"), DefaultButton, ExitScene);
        // Closing must leave as well, for this phase has nothing to go on to.
        modal.AddCloseAction(ExitScene);
        AlertModalManager.Instance.Present(modal);
    }

    /// <summary>
    /// The flag the base version sets would serve nothing here, where the only way on is out.
    /// </summary>
    public override void OnReceivedOpponentLeft() { }

    public override void OnReceivedConnectionLost() { }
}
