namespace Quorvel.Pelliwick.Util;

/// <summary>Where every draw of the game comes from. With a seed, a game can be played again draw by draw.</summary>
public static class GameRandom
{
    static readonly Kept<Random> current = new(static () => Random.Shared);

    public static Random Current => current.Value;

    public static void Seed(int seed) => current.Value = new Random(seed);

    /// <summary>A whole number from <paramref name="from"/> up to, but not including, <paramref name="to"/>.</summary>
    public static int Range(int from, int to) => Current.Next(from, to);

    /// <summary>A generator of the caller's own, which the seed decides too.</summary>
    public static Random NewGenerator() => new(Current.Next());
}
