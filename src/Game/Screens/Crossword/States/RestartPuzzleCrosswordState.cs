/*
 * Asks in a modal whether to start the crossword over. Restart empties the puzzle and begins a new
 * typing state, while a mere dismissal pops back to the state beneath.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.State.Interface;
using static Quorvel.Pelliwick.Controller.Modal.AlertModalController;
using static Quorvel.Pelliwick.Util.Localizable;

/// <summary>Asks whether to begin anew.</summary>
public sealed class RestartPuzzleCrosswordState(CrosswordGameplayStateContext context) : CrosswordGameplayBaseState(context)
{
    public override void Initialize(IStateManager<CrosswordGameplayBaseState, CrosswordGameplayStateContext> manager)
    {
        base.Initialize(manager);
        var modal = AlertModalManager.Instance.BuildText(
            "Restart Crossword Puzzle",
            GetTranslation("modal_restart_puzzle_title"),
            GetTranslation("modal_restart_puzzle_text"),
            ModalSize.REGULAR,
            ModalBackground.OPAQUE
        );
        modal.AddAction(GetTranslation("modal_restart_puzzle_right_button"), DefaultButton, Restart);
        modal.AddAction(GetTranslation("modal_restart_puzzle_left_button"), DismissalButton, null);
        // The guard is made and run at the dismissal. If Restart has already replaced this state,
        // it is no longer current and nothing is popped.
        modal.AddDismissedAction(() => IfStillHere(Manager.PopState)());
        AlertModalManager.Instance.Present(modal);
    }

    void Restart()
    {
        // The service is reset before the screen, which is set up again from that service.
        Service.ResetCrossword();
        Screen.ResetMatch(Service);
        Service.SessionStart();
        // Clears the stack instead of popping, because the typing state beneath still belongs to
        // the old round.
        Manager.ClearStack(new TypingOnCifraCrosswordState(Context));
    }
}
