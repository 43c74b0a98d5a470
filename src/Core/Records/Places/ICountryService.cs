/*
 * Offers the player's country, the stored list and the means to refresh it; UpdateCountries
 * reports through its callback.
 */
namespace Quorvel.Pelliwick.Service.Interface;

using Quorvel.Service.Interface;

public interface ICountryService : IService
{
    ICountry GetPlayerCountry();
    List<ICountry> List();
    void SetCountry(ICountry newCountry);
    void UpdateCountries(Action<IServiceResponse<bool>>? onComplete, bool forceUpdate);
    bool CheckLocal();
    void RequireUpdateCountries(bool force);
}
