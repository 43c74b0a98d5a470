/*
 * Gives read access to stored records; a country, locale or version may be missing and come back
 * as null, whereas the device is declared as present.
 */
namespace Quorvel.Domain.Interface.Repository;

public interface IDomainRepository;

public interface ICountryRepository : IDomainRepository
{
    ICountry? GetById(Guid id);
}

public interface IDeviceRepository : IDomainRepository
{
    IDevice Get();
}

public interface ILanguageRepository : IDomainRepository
{
    List<ILanguage> ListAll();
    bool Empty();
}

public interface IPlayerLocaleRepository : IDomainRepository
{
    IPlayerLocale? GetPlayerLocale();
}

public interface IVersionRepository : IDomainRepository
{
    IVersion? Get();
}
