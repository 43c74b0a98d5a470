namespace Quorvel.Pelliwick.DataMapper;

/// <summary>The database of the game, for the services that reach it without being handed a session.</summary>
public sealed class Database
{
    static readonly Kept<Database> instance = new(static () => new());

    Database() { }

    public static Database Instance => instance.Value;

    public DocumentStore Store
    {
        get => field ??= new($"{BaseService.APLICATION_PERSISTENT_DATA_PATH}/{BaseService.DATABASE_NAME}");
        set;
    }

    public DocumentCollection<T> GetCollection<T>() => Store.GetCollection<T>();

    /// <summary>Replaces the record of the same key, or adds it; one that has no key yet gets one.</summary>
    public void Save<T>(T record) => Store.Save(typeof(T), record!);

    public void InsertBulk<T>(IEnumerable<T> records) => Store.InsertBulk(records);

    public void ReplaceAll<T>(IEnumerable<T> records) => Store.ReplaceAll(records);

    public void DeleteAll<T>() => Store.DeleteAll<T>();

    public void Delete<T>(Guid id) => GetCollection<T>().Delete(id);

    public void DeleteDataBase() => Store.Clear();

    public long GetSize() => Store.Size;
}
