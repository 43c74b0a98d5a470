/*
 * Holds the rules of one versus match and works two things out from them: how long the current
 * round lasts, and whether letters are given because nobody answers. The full constructor passes
 * its numbers through Check and refuses a null duration config, so a bad value stops construction.
 * After that only SemprePropagarPorInatividade changes: DevePropagarPorInatividade turns it on and
 * nothing turns it off, so an instance reused for a second match would start with it on.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

public sealed class PuzzleMultiplayerMatchConfig : IPuzzleMultiplayerMatchConfig
{
    public PuzzleMultiplayerMatchConfig() { }

    public PuzzleMultiplayerMatchConfig(
        int roundsWithoutAnswerToPropagate,
        IRoundDurationConfig roundDurationConfig,
        int pointsPerAnswer,
        int pointsPerTile,
        int maxPowerupUses
    )
    {
        RoundsWithoutAnswerToPropagate = Check.AtLeast(1, roundsWithoutAnswerToPropagate, nameof(roundsWithoutAnswerToPropagate));
        RoundDurationConfig = roundDurationConfig
            ?? throw new ArgumentException("value cannot be null", nameof(roundDurationConfig));
        PointsPerAnswer = Check.AtLeast(0, pointsPerAnswer, nameof(pointsPerAnswer));
        PointsPerTile = Check.AtLeast(0, pointsPerTile, nameof(pointsPerTile));
        MaxPowerupUses = Check.AtLeast(0, maxPowerupUses, nameof(maxPowerupUses));
    }

    public int RoundsWithoutAnswerToPropagate { get; }
    public IRoundDurationConfig RoundDurationConfig { get; } = new RoundDurationConfig([], []);
    public int PointsPerAnswer { get; }
    public int PointsPerTile { get; }
    public int MaxPowerupUses { get; }

    /// <summary>Once letters were given, they are given after every round without an answer.</summary>
    public bool SemprePropagarPorInatividade { get; private set; }

    /// <summary>
    /// Needs at least one entry in RoundDurations, since the tier is used as an index into it.
    /// </summary>
    public TimeSpan CurrentRoundDuration(float filledPct)
    {
        // Counting stops at the first threshold above filledPct, so the thresholds must ascend.
        // With 0.3 and 0.6, a fill of 0.4 passes one and picks RoundDurations[1]; a fill equal to
        // a threshold has passed it.
        var tier = RoundDurationConfig.TiersThresholds.TakeWhile(threshold => threshold <= filledPct).Count();
        return RoundDurationConfig.RoundDurations[tier < RoundDurationConfig.TiersThresholds.Count ? tier : 0];
    }

    /// <summary>
    /// Changes state as well as answering. With a limit of 3, counts 1 to 3 give false, and 4 gives
    /// true and sets the flag; from then on a count of 2 is enough.
    /// </summary>
    public bool DevePropagarPorInatividade(int roundsWithoutAnswers)
    {
        if (roundsWithoutAnswers > 1 && SemprePropagarPorInatividade)
            return true;
        if (RoundsWithoutAnswerToPropagate >= roundsWithoutAnswers)
            return false;
        return SemprePropagarPorInatividade = true;
    }
}

public sealed record RoundDurationConfig(IReadOnlyList<TimeSpan> RoundDurations, IReadOnlyList<float> TiersThresholds)
    : IRoundDurationConfig;

static class Check
{
    /// <summary>
    /// Returns the value itself when it is in range, so that a check and an assignment fit in one
    /// expression; least itself is allowed.
    /// </summary>
    public static int AtLeast(int least, int value, string name) =>
        value < least ? throw new ArgumentException("value cannot be negative", name) : value;
}
