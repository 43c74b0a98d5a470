/*
 * Holds an ordered, growing list of values as one JSON array; the same list backs the indexer,
 * Values and the enumerator.
 */
namespace Quorvel.Qson;

using System.Collections;
using Quorvel.Qson.Interface;

public sealed class QsonArray : QsonValue, IQsonArray
{
    readonly List<IQsonValue> items;

    public QsonArray()
        : this(new List<IQsonValue>()) { }

    /// <summary>
    /// ToList copies the sequence, so later changes to the caller's collection do not show here.
    /// The result is a List, which selects the private constructor below.
    /// </summary>
    public QsonArray(IEnumerable<IQsonValue> items)
        : this(items.ToList()) { }

    QsonArray(List<IQsonValue> items)
        : base(items) => this.items = items;

    public IQsonValue this[int index] => ElementAt(index);

    public IReadOnlyList<IQsonValue> Values => items;

    public IQsonValue ElementAt(int index) => items[index];

    public void Add(IQsonValue value) => items.Add(value);

    public void Add(QsonValue value) => items.Add(value);

    public void Reverse() => items.Reverse();

    /// <summary>
    /// Unwraps nested values too, into a new list that the JSON writer can take.
    /// </summary>
    public override object Unwrap() => items.ConvertAll(item => item.Unwrap());

    public IEnumerator<IQsonValue> GetEnumerator() => items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
