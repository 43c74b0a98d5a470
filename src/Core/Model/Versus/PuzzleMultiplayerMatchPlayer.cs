/*
 * Keeps one player's score and the indexes of the answers found. GotAnswer advances them one
 * answer at a time, while Refresh overwrites both with the state of a summary.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

public sealed class PuzzleMultiplayerMatchPlayer(IPlayerInfos playerInfos) : IPuzzleMultiplayerMatchPlayer
{
    List<int> answers = [];

    public PuzzleMultiplayerMatchPlayer()
        : this(new PlayerInfos()) { }

    public IPlayerInfos PlayerInfos { get; } = playerInfos;
    public Guid Id => PlayerInfos.Id;
    public int Score { get; private set; }
    public IReadOnlyList<int> Answers => answers;

    public void GotAnswer(int answerIndex, int score)
    {
        // A repeated index leaves the score alone too, so an answer reported twice is paid once.
        if (answers.Contains(answerIndex))
            return;
        answers.Add(answerIndex);
        Score += score;
    }

    public void Refresh(IPuzzleMultiplayerMatchPlayerResumo resumo)
    {
        if (resumo.Id != Id)
            throw new InvalidOperationException("trying to refresh with another player");
        Score = resumo.Score;
        // Copies into a new list, so later calls of GotAnswer do not write into the summary's
        // list.
        answers = [.. resumo.Answers];
    }
}
