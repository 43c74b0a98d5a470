/*
 * Shuffles, picks from and prints lists, drawing from GameRandom so that a seed decides the
 * outcome.
 */
namespace Quorvel.Pelliwick.Util;

public static class ListExtensions
{
    public static Random Rng => GameRandom.Current;

    public static void ShuffleInPlace<T>(this IList<T> list)
    {
        for (var n = list.Count; n > 1; )
        {
            // Draws below the old n, then lowers it: with 5 items, 0 to 4 is drawn and swapped
            // into place 4.
            var drawn = Rng.Next(n--);
            (list[n], list[drawn]) = (list[drawn], list[n]);
        }
    }

    // No extension method: System.Linq has one of this name and form.
    public static IEnumerable<T> Shuffle<T>(IEnumerable<T> sequence) => sequence.OrderBy(_ => Rng.NextInt64());

    /// <summary>
    /// Throws on an empty list.
    /// </summary>
    public static T RandomElement<T>(this IList<T> list) => list[Rng.Next(list.Count)];

    public static string Print<T>(this IList<T> list) => list.Count == 0 ? "empty" : string.Join(", ", list);
}
