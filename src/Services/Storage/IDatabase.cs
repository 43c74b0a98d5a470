/*
 * The store operations that Session2 forwards to; only single saves and removals need an IRoot.
 */
namespace Quorvel.Pelliwick.DataMapper.Interface;

using Quorvel.DataMapper.Interface;

public interface IDatabase
{
    IDocumentCollection<T> GetCollection<T>();
    void Save(IRoot record);
    void Remove(IRoot record);
    void DeleteAll<T>();
    void InsertBulk<T>(List<T> records);
    void ReplaceAll<T>(List<T> records);
}
