/*
 * Keeps fixed rules for a match: one duration for all rounds, a score per answer and cell, and a
 * limit on rounds without an answer. The full constructor checks the values; the parameterless one
 * leaves them at zero. Nothing changes afterwards, so asking twice gives the same reply.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>The rules for a match against a game older than 1.44.1.</summary>
public sealed class PuzzleMultiplayerCompatibilityMatchConfig : IPuzzleMultiplayerMatchConfig
{
    public PuzzleMultiplayerCompatibilityMatchConfig() { }

    public PuzzleMultiplayerCompatibilityMatchConfig(
        int roundsWithoutAnswerToPropagate,
        TimeSpan roundDuration,
        int pointsPerAnswer,
        int pointsPerTile,
        int maxPowerupUses
    )
    {
        RoundsWithoutAnswerToPropagate = Check.AtLeast(1, roundsWithoutAnswerToPropagate, nameof(roundsWithoutAnswerToPropagate));
        RoundDuration =
            roundDuration > TimeSpan.Zero
                ? roundDuration
                : throw new ArgumentException("value cannot be zero or negative", nameof(roundDuration));
        PointsPerAnswer = Check.AtLeast(0, pointsPerAnswer, nameof(pointsPerAnswer));
        PointsPerTile = Check.AtLeast(0, pointsPerTile, nameof(pointsPerTile));
        MaxPowerupUses = Check.AtLeast(0, maxPowerupUses, nameof(maxPowerupUses));
    }

    public int RoundsWithoutAnswerToPropagate { get; }
    public TimeSpan RoundDuration { get; }
    public int PointsPerAnswer { get; }
    public int PointsPerTile { get; }
    public int MaxPowerupUses { get; }

    public TimeSpan CurrentRoundDuration(float filledPct) => RoundDuration;

    /// <summary>
    /// The count includes the round just begun, hence the strict comparison: with a limit of 3,
    /// letters come at 4, after three rounds without an answer.
    /// </summary>
    public bool DevePropagarPorInatividade(int roundsWithoutAnswers) => RoundsWithoutAnswerToPropagate < roundsWithoutAnswers;
}
