/*
 * Holds named values in the order in which they were added. One ordered dictionary backs both this
 * class and its QsonValue base, so IsNull is false even for an empty document. Lookups go by the
 * name given to Add; a missing name throws, and so does adding one twice.
 */
namespace Quorvel.Qson;

using System.Collections;
using Quorvel.Qson.Interface;

public sealed class QsonDocument : QsonValue, IQsonDocument
{
    readonly OrderedDictionary<string, IQsonElement> members;

    public QsonDocument()
        : this([]) { }

    QsonDocument(OrderedDictionary<string, IQsonElement> members)
        : base(members) => this.members = members;

    public IQsonValue this[string name] => Element(name);

    public List<IQsonElement> Properties => [.. members.Values];

    public IQsonValue Element(string name) => members[name].Value;

    public void Remove(string name)
    {
        if (!members.Remove(name))
            throw new KeyNotFoundException("QsonElement not found");
    }

    public void Add(string name, IQsonValue value) => Add(name, new QsonElement(name, value));

    public void Add(string name, IQsonElement element) => members.Add(name, element);

    /// <summary>
    /// Lets a primitive be passed straight in, through the implicit conversions of QsonValue. The
    /// cast picks the IQsonValue overload; without it the method would call itself.
    /// </summary>
    public void Add(string name, QsonValue value) => Add(name, (IQsonValue)value);

    public override object Unwrap() => members.ToDictionary(member => member.Key, member => member.Value.Value.Unwrap());

    public IEnumerator<IQsonElement> GetEnumerator() => members.Values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

public sealed class QsonElement(string name, IQsonValue value) : IQsonElement
{
    public string Name { get; set; } = name;

    public IQsonValue Value { get; set; } = value;
}
