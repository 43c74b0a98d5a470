namespace Quorvel.Pelliwick.DataMapper;

using Quorvel.Pelliwick.DataMapper.Interface;

/// <summary>The records of one type, always by ascending key. A sequence asks the store when it is walked through.</summary>
public sealed class DocumentCollection<T>(DocumentStore store) : IDocumentCollection<T>
{
    readonly DocumentType type = DocumentType.Of(typeof(T));

    public int Count => (int)(long)store.Select(type, "count(*)", "true")[0];

    public IEnumerable<T> FindAll() => Records("true");

    public T? First() => Records("true", One).FirstOrDefault();

    public T? FindById(object id) => Records("id = $0", One, DocumentType.ToColumn(id)).FirstOrDefault();

    /// <summary>The records whose properties have exactly these values.</summary>
    public IEnumerable<T> Find(params (string Property, object? Value)[] wanted) =>
        Records(Condition(wanted), All, Values(wanted));

    public T? FindFirst(params (string Property, object? Value)[] wanted) =>
        Records(Condition(wanted), One, Values(wanted)).FirstOrDefault();

    /// <summary>The keys of all records, without reading these.</summary>
    public IEnumerable<Guid> FindIds() => Ids("true");

    /// <summary>The keys of the records whose number lies between the two, both included.</summary>
    public IEnumerable<Guid> FindIds(string property, int low, int high) =>
        Ids($"{Member(property)} BETWEEN $0 AND $1", low, high);

    public void Delete(object id) => store.Delete(type, "id = $0", DocumentType.ToColumn(id));

    public void DeleteWhere(params (string Property, object? Value)[] wanted) =>
        store.Delete(type, Condition(wanted), Values(wanted));

    /// <summary>Makes searches for these properties quick, for the first one also alone.</summary>
    public void EnsureIndex(params string[] properties) =>
        store.Index(type, $"{typeof(T).Name}.{string.Join('.', properties)}", string.Join(", ", properties.Select(Member)));

    /// <summary>How many, as SQL wants it: a number would bring the minus sign of the system's language.</summary>
    const string All = "-1",
        One = "1";

    IEnumerable<T> Records(string where, string limit = All, params object?[] values)
    {
        foreach (var record in store.Select(type, "record", $"{where} ORDER BY id LIMIT {limit}", values))
            yield return RecordJson.Read<T>((string)record);
    }

    IEnumerable<Guid> Ids(string where, params object?[] values)
    {
        foreach (var id in store.Select(type, "id", where + " ORDER BY id", values))
            yield return Guid.Parse((string)id);
    }

    static string Member(string property) => $"record ->> '{property}'";

    static string Condition((string Property, object? Value)[] wanted) =>
        string.Join(" AND ", wanted.Select(static (one, index) => $"{Member(one.Property)} IS ${index}"));

    static object?[] Values((string Property, object? Value)[] wanted) =>
        Array.ConvertAll(wanted, static one => DocumentType.ToColumn(one.Value));
}
