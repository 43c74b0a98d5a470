namespace Quorvel.Pelliwick.DataMapper.Repository;

using System.Collections.Generic;
using Quorvel.Pelliwick.DataMapper.Interface;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface;

public interface ILanguageRepository : IDomainRepository
{
    IEnumerable<ILanguage> FindAll();
}

public sealed class LanguageRepository(ISession session) : BaseRepository<Language>(session), ILanguageRepository
{
    public IEnumerable<ILanguage> FindAll() => Collection.FindAll();
}
