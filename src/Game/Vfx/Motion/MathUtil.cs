namespace Quorvel.Pelliwick.Util;

/// <summary>Chance that prefers the middle.</summary>
public static class MathUtil
{
    /// <summary>About 0; two of three lie between -1 and 1.</summary>
    public static double StandardNormalDouble()
    {
        double u,
            square;
        do
        {
            u = GameRandom.Current.NextDouble() * 2 - 1;
            var v = GameRandom.Current.NextDouble() * 2 - 1;
            square = u * u + v * v;
        } while (square is >= 1 or 0);
        return u * Math.Sqrt(-2 * Math.Log(square) / square);
    }

    /// <summary>From <paramref name="min"/> to <paramref name="max"/>.</summary>
    public static double NormalizedRandom(double min, double max)
    {
        var mean = (min + max) / 2;
        return Math.Clamp(mean + (max - mean) / 3 * StandardNormalDouble(), min, max);
    }

    /// <summary>From 0 to 1.</summary>
    public static double UnitaryNormalDouble() => NormalizedRandom(0, 1);
}
