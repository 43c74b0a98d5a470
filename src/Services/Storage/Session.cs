namespace Quorvel.Pelliwick.DataMapper;

/// <summary>Opened for one operation, or a few that follow each other. Every write takes effect when it is made.</summary>
public sealed class Session : IDisposable
{
    public Database Database { get; private set; } = Database.Instance;

    public void Save<T>(T record) => Database.Save(record);

    public void SaveAll<T>(IEnumerable<T> records)
    {
        foreach (var record in records)
            Save(record);
    }

    public void InsertBulk<T>(IEnumerable<T> records) => Database.InsertBulk(records);

    /// <summary>Puts these records in the place of the collection's: all of them, or none when one fails.</summary>
    public void ReplaceAll<T>(IEnumerable<T> records) => Database.ReplaceAll(records);

    public void DeleteAll<T>() => Database.DeleteAll<T>();

    public void Delete<T>(Guid id) => Database.Delete<T>(id);

    public void Dispose() => Database = null!;
}
