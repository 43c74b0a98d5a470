namespace Quorvel.Pelliwick.Util;

public static class EnumerableExtensions
{
    // No extension method: System.Linq has one of this name and form.
    public static IEnumerable<T> Shuffle<T>(IEnumerable<T> source) => source.Shuffle(GameRandom.NewGenerator());

    /// <summary>The items in random order, drawn one by one as they are asked for; a second walk gives another order.</summary>
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> source, Random rng)
    {
        ArgumentNullException.ThrowIfNull(source);
        ArgumentNullException.ThrowIfNull(rng);
        return Draw(source, rng);
    }

    /// <summary>The others: from the one after the item round to the one before it. All of them when it is not there.</summary>
    public static IEnumerable<T> RoundFrom<T>(this IEnumerable<T> items, T? item)
        where T : class => items.SkipWhile(other => other != item).Skip(1).Concat(items.TakeWhile(other => other != item));

    static IEnumerable<T> Draw<T>(IEnumerable<T> source, Random rng)
    {
        T[] items = [.. source];
        for (var i = 0; i < items.Length; i++)
        {
            var drawn = rng.Next(i, items.Length);
            yield return items[drawn];
            items[drawn] = items[i];
        }
    }
}
