namespace Quorvel.Pelliwick.Util;

using System.Collections.Generic;
using System.Linq;

public static class DictionaryExtensions
{
    public static IEnumerable<(T Item, int Index)> WithIndex<T>(this IEnumerable<T> sequence) =>
        sequence.Select((item, index) => (item, index));
}
