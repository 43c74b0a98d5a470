namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>The player's country, for the static services and the screens.</summary>
public abstract class CountryService : BaseService
{
    public static Country? GetCountry() => (Country?)GetService<ICountryService>().GetPlayerCountry();
}
