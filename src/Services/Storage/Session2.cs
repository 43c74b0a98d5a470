/*
 * Passes each call on to the given IDatabase and holds back no changes of its own. SessionFactory
 * gives the same database to every session it creates, so they all work on one store.
 */
namespace Quorvel.Pelliwick.DataMapper;

using Quorvel.Pelliwick.DataMapper.Interface;
using IRoot = Quorvel.DataMapper.Interface.IRoot;

public sealed class Session2(IDatabase database) : ISession
{
    public IDatabase Database { get; } = database;

    public IDocumentCollection<T> GetCollection<T>() => Database.GetCollection<T>();

    public void Save(IRoot record) => Database.Save(record);

    public void Remove(IRoot record) => Database.Remove(record);

    public void DeleteAll<T>() => Database.DeleteAll<T>();

    public void InsertBulk<T>(List<T> records) => Database.InsertBulk(records);

    /// <summary>
    /// Each record is saved on its own: when the third fails, two saves have been made and the rest
    /// are not tried.
    /// </summary>
    public void SaveAll<T>(IEnumerable<T> records)
        where T : IRoot
    {
        foreach (var record in records)
            Save(record);
    }

    public void ReplaceAll<T>(List<T> records) => Database.ReplaceAll(records);
}

public sealed class SessionFactory(IDatabase database) : ISessionFactory
{
    public IDatabase Database { get; } = database;

    public ISession Create() => new Session2(Database);
}
