/*
 * Pairs each item with its index from 0, while the sequence is walked.
 */
namespace Quorvel.Pelliwick.Util;

public static class DictionaryExtensions
{
    public static IEnumerable<(T Item, int Index)> WithIndex<T>(this IEnumerable<T> sequence) =>
        sequence.Select((item, index) => (item, index));
}
