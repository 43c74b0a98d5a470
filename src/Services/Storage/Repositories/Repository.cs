namespace Quorvel.Pelliwick.DataMapper.Repository;

/// <summary>Reads the stored records of one type.</summary>
public abstract class Repository<T>(Session session)
{
    public DocumentCollection<T> Collection { get; } = session.Database.GetCollection<T>();
}
