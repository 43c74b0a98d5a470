namespace Quorvel.Pelliwick.Service.Interface;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>The channel of one match.</summary>
public interface IPuzzleMultiplayerService
{
    /// <summary>This player fetches the puzzle and hands it to the other.</summary>
    bool Master { get; }

    void SendEntryMatch();

    /// <param name="onDoneSetup">Gets nothing when the server had no puzzle.</param>
    void GetPuzzle(Action<IPuzzleMultiplayerMatch?> onDoneSetup);

    void SendApagar(int cifraIndex, int slotIndex);
    void SendBeginNewRound(INewRound newRound);
    void SendCifraCorrect(int cifraIndex, int slotIndex, IReadOnlyList<IPropagacao> propagacoes);
    void SendCifraWrong(int cifraIndex, int slotIndex, string letter, List<string?> filledLetters);
    void SendMatchContent(IPuzzleMultiplayerMatch match);
    void SendPreencher(int cifraIndex, int slotIndex, string letter, List<string?> filledLetters);
    void Subscribe();
    void SendEmoji(Emoji emoji);

    /// <summary>The opponent has left, so this player wins.</summary>
    void MatchCanceled(Action<IPlayerStats>? callback);

    void Rematch();
    void SendRematchRequest(bool response);
    void SendLeaveMessage();
    void SendWaitingForPuzzle();
    void SendWaitingForRoundEnd();
    void Unsubscribe();
    void SendEndRound(IPuzzleMultiplayerMatch match);
    void SendPuzzleComplete(IPuzzleMultiplayerMatch match, int cifraIndex, int slotIndex);
    void SendConnectionLost();
    void MatchEnded(IPuzzleMultiplayerMatch match, Action<IPlayerStats>? callback);
}
