namespace Quorvel.Pelliwick.DataMapper;

using System.Collections.Concurrent;
using System.ComponentModel.DataAnnotations;
using System.Globalization;
using System.Reflection;

/// <summary>
/// How the records of one type lie in the store: in a table of the type's short name, each with its key and its JSON.
/// </summary>
sealed class DocumentType
{
    static readonly ConcurrentDictionary<Type, DocumentType> Types = [];
    static readonly ConcurrentDictionary<string, Type> Names = [];

    readonly Type type;
    readonly PropertyInfo? key;

    DocumentType(Type type)
    {
        this.type = type;
        if (Names.GetOrAdd(type.Name, type) is var first && first != type)
            throw new InvalidOperationException($"{type.FullName} and {first.FullName} would share one collection");
        key = type.GetProperties().FirstOrDefault(static property => property.IsDefined(typeof(KeyAttribute), true))
            ?? type.GetProperty("Id");
        Table = $"\"{type.Name}\"";
        Insert = $"INSERT INTO {Table} (id, record) VALUES ($0, $1)";
        Save = Insert + " ON CONFLICT (id) DO UPDATE SET record = excluded.record";
    }

    public string Table { get; }
    public string Insert { get; }
    public string Save { get; }

    public static DocumentType Of(Type type) => Types.GetOrAdd(type, static type => new(type));

    PropertyInfo Key => key ?? throw new InvalidOperationException($"{type.FullName} has no key");

    public object KeyOf(object record) =>
        ToColumn(Key.GetValue(record)) ?? throw new ArgumentException($"a {type.Name} without {Key.Name}");

    /// <summary>Gives a record its key when it has none yet.</summary>
    public void Complete(object record, Func<long> nextNumber)
    {
        switch (Key.GetValue(record))
        {
            case Guid id when id == Guid.Empty:
                Key.SetValue(record, Guid.NewGuid());
                break;
            case 0:
                Key.SetValue(record, checked((int)nextNumber()));
                break;
        }
    }

    /// <summary>The value as it stands in a key or in the JSON of a record.</summary>
    public static object? ToColumn(object? value) =>
        value switch
        {
            Guid id => id.ToString(),
            bool flag => flag ? 1 : 0,
            Enum member => Convert.ToInt64(member, CultureInfo.InvariantCulture),
            _ => value,
        };
}
