/*
 * Common ground of the phases without a match yet: leaving, errors and the step into a match.
 * EnterMatch makes the service and picks the next phase by its role.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.CallbackResponse.Interface;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>Waits for an opponent.</summary>
public abstract class LobbyState(GameplayStateContext context) : GameplayMultiplayerBaseState(context)
{
    protected MultiplayerService MultiplayerService { get; } = new();

    public override void OnConfirmExit()
    {
        // Replaces the base version, which would need a service to send the leave message.
        EndWaits();
        ExitScene();
    }

    public override void OnReceivedOpponentLeft() { }

    public override void OnReceivedConnectionLost() { }

    protected void OnError(ICallbackResponse response)
    {
        // Keeps the timeout from swapping the phase while the error is on show.
        EndWaits();
        AlertModalManager.Instance.ShowNoInternetModal(OnConfirmExit, null, response.SupportCode.Code());
    }

    protected void OnUpdateNeeded() => Manager.ClearStack(new UpdateNeededState(Context.Renew()));

    protected void HideCancelButton()
    {
        Screen.CancelFindMatchBtn.Interactable = false;
        Screen.CancelFindMatchBtn.AnimateOut(0);
    }

    /// <summary>One of the two fetches the puzzle, the other asks for it.</summary>
    protected void EnterMatch(IMatchFound matchFound)
    {
        var service = new PuzzleMultiplayerService(matchFound, Manager);
        // Subscribed before the swap, so that the next phase can use the service as soon as it
        // starts.
        service.Subscribe();
        var context = Context.Renew(service);
        Manager.SwapState(service.Master ? new GetPuzzleState(context) : new WaitingForPuzzleState(context));
    }
}
