/*
 * Acts as both the session and its factory, so each session it creates works on the same records.
 * Saving replaces the stored record with the same key, and bulk inserts add without looking for
 * one.
 */
namespace Quorvel.Pelliwick.Tests.Records;

using System.ComponentModel.DataAnnotations;
using Quorvel.DataMapper.Interface;
using Quorvel.Pelliwick.DataMapper.Interface;

/// <summary>Records in memory, a collection for each type.</summary>
sealed class MemorySession : ISession, ISessionFactory
{
    readonly Dictionary<Type, List<object>> collections = [];

    public ISession Create() => this;

    public IDocumentCollection<T> GetCollection<T>() => new Collection<T>(Of(typeof(T)));

    public void Save(IRoot record)
    {
        Remove(record);
        // Records are filed under their runtime type, so GetCollection finds them only when asked
        // for exactly that type.
        Of(record.GetType()).Add(record);
    }

    public void Remove(IRoot record) => Of(record.GetType()).RemoveAll(stored => Key(stored).Equals(Key(record)));

    public void DeleteAll<T>() => Of(typeof(T)).Clear();

    public void InsertBulk<T>(List<T> records) => Of(typeof(T)).AddRange(records.Cast<object>());

    public void SaveAll<T>(IEnumerable<T> records)
        where T : IRoot
    {
        foreach (var record in records)
            Save(record);
    }

    public void ReplaceAll<T>(List<T> records)
    {
        // Checked before the deletion, so duplicate keys fail the test with the old records still
        // in place.
        Assert.Distinct(records.Select(record => Key(record!)));
        DeleteAll<T>();
        InsertBulk(records);
    }

    List<object> Of(Type type) => collections.TryGetValue(type, out var records) ? records : collections[type] = [];

    /// <summary>
    /// A property marked with KeyAttribute, inherited marks included, goes before Id.
    /// </summary>
    static object Key(object record) =>
        (
            record.GetType().GetProperties().FirstOrDefault(property => property.IsDefined(typeof(KeyAttribute), true))
            ?? record.GetType().GetProperty("Id")!
        ).GetValue(record)!;

    sealed class Collection<T>(List<object> records) : IDocumentCollection<T>
    {
        public IEnumerable<T> FindAll() => records.Cast<T>();
    }
}
