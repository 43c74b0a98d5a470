namespace Quorvel.Pelliwick.DataMapper.Repository;

using System.Collections.Generic;
using Quorvel.Pelliwick.DataMapper.Interface;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface;

public interface ICountryRepository : IDomainRepository
{
    IEnumerable<ICountry> FindAll();
}

public sealed class CountryRepository(ISession session) : BaseRepository<Country>(session), ICountryRepository
{
    public IEnumerable<ICountry> FindAll() => Collection.FindAll();
}
