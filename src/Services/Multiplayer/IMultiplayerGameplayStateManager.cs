/*
 * Takes the events of a running match, one method for each kind, so that an implementer can change
 * the state of the match without knowing how messages travel. Many methods mirror a sender in
 * IPuzzleMultiplayerService, such as OnReceivedCifraCorrect and SendCifraCorrect.
 */
namespace Quorvel.Pelliwick.State.Interface.Multiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer.Message;

/// <summary>What reaches a match from outside: the clock and the other player.</summary>
public interface IMultiplayerGameplayStateManager
{
    void OnRoundTimeEnded();
    void OnReceivedCifraCorrect(ICifraCorrect cifraCorrect);
    void OnReceivedCifraWrong(ICifraWrong cifraWrong);
    void OnReceivedEndRound(IPuzzleMultiplayerMatchResumo matchResumo);
    void OnReceivedNewRound(INewRound newRound);
    void OnReceivedPlayerEntry(IPlayerEntry playerEntry);
    void OnReceivedPuzzleComplete(IPuzzleCompleted puzzleCompleted);
    void OnReceivedSlotErased(ISlotErased slotErased);
    void OnReceivedSlotFilled(ISlotFilled slotFilled);
    void OnReceivedMatchContent(IPuzzleMultiplayerMatch match);
    void OnReceivedEmoji(Emoji emoji);
    /// <summary>
    /// Carries the same kind of yes or no that SendRematchRequest takes on the sending side.
    /// </summary>
    void OnReceivedRematch(bool response);
    void OnReceivedOpponentLeft();
    void OnReceivedWaitingForPuzzle();
    void OnReceivedWaitingForRoundEnd();
    void OnReceivedConnectionLost();
}
