/*
 * Passes each call on to the store it is given, which does the locking and the writing.
 */
namespace Quorvel.Pelliwick.DataMapper;

using Quorvel.Pelliwick.DataMapper.Interface;
using IRoot = Quorvel.DataMapper.Interface.IRoot;

/// <summary>The same database for the services that are handed their sessions.</summary>
public sealed class Database2(DocumentStore store) : IDatabase
{
    public DocumentStore Store { get; } = store;

    public IDocumentCollection<T> GetCollection<T>() => Store.GetCollection<T>();

    /// <summary>
    /// The type at run time picks the table, so a record passed as IRoot lands in the collection of
    /// its own class.
    /// </summary>
    public void Save(IRoot record) => Store.Save(record.GetType(), record);

    public void Remove(IRoot record) => Store.Remove(record.GetType(), record);

    public void DeleteAll<T>() => Store.DeleteAll<T>();

    public void InsertBulk<T>(List<T> records) => Store.InsertBulk(records);

    public void ReplaceAll<T>(List<T> records) => Store.ReplaceAll(records);
}
