/*
 * Gives read access to the stored countries through an interface, with the session and storage
 * left to BaseRepository.
 */
namespace Quorvel.Pelliwick.DataMapper.Repository;

using Quorvel.Pelliwick.DataMapper.Interface;
using Quorvel.Pelliwick.Domain;

public interface ICountryRepository : IDomainRepository
{
    IEnumerable<ICountry> FindAll();
}

public sealed class CountryRepository(ISession session) : BaseRepository<Country>(session), ICountryRepository
{
    public IEnumerable<ICountry> FindAll() => Collection.FindAll();
}
