/*
 * Gives each player a seat with name and points, and keeps a crown over the leader. Setup ties the
 * seats to the players of the match; after that, scores are read from those players whenever they
 * are needed. During play the crown follows the points, but at the end PlaceCrownOnWinner takes
 * the result it is given instead.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Vfx.Multiplayer;

/// <summary>The points of both players, and a crown over the one who leads.</summary>
public sealed class ScoreBoardController : Component
{
    public enum Winner
    {
        Left,
        Right,
        Tie,
    }

    /// <summary>The player on this device comes first.</summary>
    public required List<PlayerScoreController> PlayerScoreControllers { get; init; }

    public required MultiplayerCrownVfx CrownVfx { get; init; }

    public void Setup(IReadOnlyList<IPuzzleMultiplayerMatchPlayer> players, IReadOnlyList<string> playerNames)
    {
        // Seats, players and names are matched by position, and the shortest list ends the loop.
        // The local player must be first in all three.
        foreach (var (seat, player, name) in PlayerScoreControllers.Zip(players, playerNames))
            seat.Setup(player, name);
    }

    public void UpdateScore()
    {
        PlayerScoreControllers.ForEach(static seat => seat.UpdateScore());
        // Compares the real points, not the numbers still counting up, so the crown can move
        // before the labels get there.
        PutCrown();
    }

    public void PutCrown()
    {
        var winner = GetWinner();
        if (winner == Winner.Tie)
            CrownVfx.Hide(showParticles: true, 0.5);
        else
            CrownVfx.Show(isPlayer: winner == Winner.Left);
    }

    public void HideCrown() => CrownVfx.Hide(showParticles: false, 0.2);

    public void PlaceCrownOnWinner(MatchResult winner)
    {
        // Does not look at the points: the result passed in decides, even where the scores would
        // say otherwise.
        if (winner == MatchResult.Draw)
            CrownVfx.Hide(showParticles: true, 0.5);
        else
            CrownVfx.Show(isPlayer: winner == MatchResult.Winner);
    }

    public void ShowResults()
    {
        // With no points at all there is nothing to count, so the results take 0.1 seconds instead
        // of 2.
        var duration = GetScoreSum() == 0 ? 0.1 : 2;
        foreach (var seat in PlayerScoreControllers)
            seat.ShowResults(seat.Player.Score, duration);
    }

    public int GetScoreSum() => PlayerScoreControllers.Sum(static seat => seat.Player.Score);

    public Winner GetWinner()
    {
        // Needs two seats, the local player's at index 0. Scores of 120 and 90 give Left, 90 and
        // 120 give Right.
        var (left, right) = (PlayerScoreControllers[0].Player.Score, PlayerScoreControllers[1].Player.Score);
        return left == right ? Winner.Tie
            : right > left ? Winner.Right
            : Winner.Left;
    }
}
