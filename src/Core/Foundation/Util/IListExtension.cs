/*
 * Shuffles a list in place with draws from GameRandom, swapping each place with itself or a later
 * one.
 */
namespace Quorvel.Pelliwick.Util;

public static class IListExtension
{
    /// <summary>Shuffles the list itself.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (var i = 0; i < list.Count - 1; i++)
        {
            var drawn = GameRandom.Range(i, list.Count);
            (list[i], list[drawn]) = (list[drawn], list[i]);
        }
    }
}
