/*
 * Gives read access to the stored languages through an interface, with the session and storage
 * left to BaseRepository.
 */
namespace Quorvel.Pelliwick.DataMapper.Repository;

using Quorvel.Pelliwick.DataMapper.Interface;
using Quorvel.Pelliwick.Domain;

public interface ILanguageRepository : IDomainRepository
{
    IEnumerable<ILanguage> FindAll();
}

public sealed class LanguageRepository(ISession session) : BaseRepository<Language>(session), ILanguageRepository
{
    public IEnumerable<ILanguage> FindAll() => Collection.FindAll();
}
