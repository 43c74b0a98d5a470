/*
 * Passes input, the round timer and the messages of the match to the phase that is current at that
 * moment. LobbyState hands this manager to PuzzleMultiplayerService, which ties the messages to
 * it. The methods here decide nothing and keep nothing: what a phase does not handle is lost, and
 * phases lower in the stack learn of it only through the exit value given to their Resume.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer.Message;
using Quorvel.Pelliwick.State.Interface;
using Quorvel.Pelliwick.State.Interface.Multiplayer;

/// <summary>Hands everything that happens in a match to the phase it is in.</summary>
public sealed class GameplayStateManager()
    : BaseStateManager<GameplayMultiplayerBaseState, GameplayStateContext>(new(new())),
        IGameplayStateManager,
        IMultiplayerGameplayStateManager
{
    /// <summary>
    /// Looked up anew for each call, because a handler may swap, push or pop phases. With no
    /// current phase the call throws.
    /// </summary>
    GameplayMultiplayerBaseState Now => CurrentState()!;

    public void OnClickCifra(int cifraIndex) => Now.OnClickCifra(cifraIndex);

    public void OnClickSlot(int cifraIndex, int slotIndex) => Now.OnClickSlot(cifraIndex, slotIndex);

    public void OnClickNextCifra() => Now.OnClickNextCifra();

    public void OnClickPreviousCifra() => Now.OnClickPreviousCifra();

    public void OnKeyboardKeyPressed(string key) => Now.OnKeyboardKeyPressed(key);

    public void OnPowerupPointerDown(PowerupController powerup) => Now.OnPowerupPointerDown(powerup);

    /// <summary>
    /// Negative indexes are passed on as they are; the phase tells a miss from a hit.
    /// </summary>
    public void OnPowerupDrop(int cifraIndex, int slotIndex) => Now.OnPowerupDrop(cifraIndex, slotIndex);

    public void OnClickEmoji(Emoji emoji) => Now.OnClickEmoji(emoji);

    /// <summary>
    /// Does nothing unless the phase overrides it, as FindingMatchState does to cancel the search.
    /// </summary>
    public void OnBackRequested() => Now.OnBackRequest();

    /// <summary>
    /// Also called by the leave modal. The base phase sends the leave message and shows the
    /// advertisement, a lobby phase exits directly, and InterstitialState ignores it.
    /// </summary>
    public void OnConfirmExit() => Now.OnConfirmExit();

    /// <summary>
    /// Reaches only the top phase, so one that lies over the player's turn must report the end of
    /// the round downwards, as DraggingPowerupState does with its exit value.
    /// </summary>
    public void OnRoundTimeEnded() => Now.OnRoundTimeEnded();

    public void OnReceivedCifraCorrect(ICifraCorrect cifraCorrect) => Now.OnReceivedCifraCorrect(cifraCorrect);

    public void OnReceivedCifraWrong(ICifraWrong cifraWrong) => Now.OnReceivedCifraWrong(cifraWrong);

    public void OnReceivedEndRound(IPuzzleMultiplayerMatchResumo matchResumo) => Now.OnReceivedEndRound(matchResumo);

    public void OnReceivedNewRound(INewRound newRound) => Now.OnReceivedNewRound(newRound);

    public void OnReceivedPlayerEntry(IPlayerEntry playerEntry) => Now.OnReceivedPlayerEntry(playerEntry);

    public void OnReceivedPuzzleComplete(IPuzzleCompleted puzzleCompleted) => Now.OnReceivedPuzzleComplete(puzzleCompleted);

    public void OnReceivedSlotErased(ISlotErased slotErased) => Now.OnReceivedSlotErased(slotErased);

    public void OnReceivedSlotFilled(ISlotFilled slotFilled) => Now.OnReceivedSlotFilled(slotFilled);

    public void OnReceivedMatchContent(IPuzzleMultiplayerMatch match) => Now.OnReceivedMatchContent(match);

    public void OnReceivedEmoji(Emoji emoji) => Now.OnReceivedEmoji(emoji);

    public void OnReceivedRematch(bool response) => Now.OnReceivedRematch(response);

    public void OnReceivedOpponentLeft() => Now.OnReceivedOpponentLeft();

    public void OnReceivedWaitingForPuzzle() => Now.OnReceivedWaitingForPuzzle();

    public void OnReceivedWaitingForRoundEnd() => Now.OnReceivedWaitingForRoundEnd();

    public void OnReceivedConnectionLost() => Now.OnReceivedConnectionLost();
}
