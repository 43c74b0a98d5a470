namespace Quorvel.Pelliwick.DataMapper.Interface;

using Quorvel.DataMapper.Interface;

/// <summary>The way to the stored records. Every write takes effect when it is made.</summary>
public interface ISession
{
    IDocumentCollection<T> GetCollection<T>();

    /// <summary>Replaces the record of the same key, or adds it.</summary>
    void Save(IRoot record);

    void Remove(IRoot record);
    void DeleteAll<T>();
    void InsertBulk<T>(List<T> records);
    void SaveAll<T>(IEnumerable<T> records)
        where T : IRoot;

    /// <summary>Puts these records in the place of the collection's: all of them, or none when one fails.</summary>
    void ReplaceAll<T>(List<T> records);
}

public interface ISessionFactory
{
    ISession Create();
}

public interface IDocumentCollection<out T>
{
    /// <summary>Every record, by its key.</summary>
    IEnumerable<T> FindAll();
}
