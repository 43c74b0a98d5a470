/*
 * Derived repositories read T's records through Collection, which is fetched from the session
 * once, at construction.
 */
namespace Quorvel.Pelliwick.DataMapper.Repository;

using Quorvel.Pelliwick.DataMapper.Interface;

public abstract class BaseRepository<T>(ISession session)
{
    protected IDocumentCollection<T> Collection { get; } = session.GetCollection<T>();
}
