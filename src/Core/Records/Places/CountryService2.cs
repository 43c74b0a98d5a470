/*
 * Finds the player's country and keeps the stored list of countries up to date. GetPlayerCountry
 * chooses from the stored list and the device, and remembers the choice in playerCountry.
 * UpdateCountries asks the server unless the list is recent, and Store replaces the list while
 * carrying the player's choice over. CheckLocal and RequireUpdateCountries share a flag that marks
 * the stored list as outdated until Store succeeds.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Interface;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Interface;
using Quorvel.Pelliwick.Service.Util.Interface.Api;
using Quorvel.Pelliwick.Service.Util.Interface.Device;
using Quorvel.Service;
using Quorvel.Service.Interface;
using IServiceProvider = Quorvel.Pelliwick.Service.Interface.IServiceProvider;

/// <summary>Knows the player's country, and the countries that the server offers.</summary>
public sealed class CountryService2(
    IApiCaller apiCaller,
    ISessionFactory sessionFactory,
    IRepositoryFactory repositoryFactory,
    IServiceProvider serviceProvider,
    IDeviceInfo deviceInfo,
    IUserDefaults userDefaults
) : ICountryService
{
    const string LastCountryListUpdateTimeKey = "828ba916-e007-4210-9e43-af5413b7eebf";

    static readonly TimeSpan CountryListCacheTime = TimeSpan.FromDays(1);

    // Outlives a restart of the game within the program.
    static readonly Kept<bool> shouldUpdateCountries = new();

    readonly IApiCaller apiCaller = apiCaller ?? throw new ArgumentNullException(nameof(apiCaller));
    readonly ISessionFactory sessionFactory = sessionFactory ?? throw new ArgumentNullException(nameof(sessionFactory));
    readonly IRepositoryFactory repositoryFactory = repositoryFactory
        ?? throw new ArgumentNullException(nameof(repositoryFactory));
    readonly IServiceProvider serviceProvider = serviceProvider ?? throw new ArgumentNullException(nameof(serviceProvider));
    readonly IDeviceInfo deviceInfo = deviceInfo ?? throw new ArgumentNullException(nameof(deviceInfo));
    readonly IUserDefaults userDefaults = userDefaults ?? throw new ArgumentNullException(nameof(userDefaults));

    /// <summary>
    /// Null until a choice was made from a stored list, by SetCountry or by Store.
    /// </summary>
    ICountry? playerCountry;

    public ICountry GetPlayerCountry()
    {
        if (playerCountry is not null)
            return playerCountry;
        var stored = List();
        var code = deviceInfo.GetCountry();
        // Codes are compared in upper case: "br" becomes "BR", and a device without a country
        // counts as "US".
        code = string.IsNullOrWhiteSpace(code) ? "US" : code.ToUpperInvariant();
        // The player's own choice goes before the device's country. If the list has neither, a
        // country is made up with the code as its name, so the result is never null.
        var country = stored.Find(country => country.Current)
            ?? stored.Find(country => country.CountryCode == code)
            ?? new Country(code, code, current: true);
        // Without a list the choice is made again once there is one.
        if (stored.Count > 0)
            playerCountry = country;
        return country;
    }

    public List<ICountry> List() => [.. repositoryFactory.Create<ICountryRepository>(sessionFactory.Create()).FindAll()];

    public void SetCountry(ICountry newCountry)
    {
        var old = GetPlayerCountry();
        // Unset comes before set, so that choosing the current country again still leaves it
        // marked.
        old.UnsetAsPlayerCountry();
        newCountry.SetAsPlayerCountry();
        // Both are saved, or the old country would keep its mark in the store and could be found
        // first after a restart.
        sessionFactory.Create().SaveAll([old, newCountry]);
        playerCountry = newCountry;
        serviceProvider.GetService<IAnalyticsService>().UpdateCountry(newCountry);
    }

    /// <summary>
    /// True when a list is stored and no update has been demanded.
    /// </summary>
    public bool CheckLocal() => !shouldUpdateCountries.Value && List().Count > 0;

    public void RequireUpdateCountries(bool force)
    {
        // Forgetting the time makes the next UpdateCountries see no recent update. Without force
        // the time stays and just the flag is cleared.
        if (force)
            userDefaults.Delete(LastCountryListUpdateTimeKey);
        shouldUpdateCountries.Value = force;
    }

    public void UpdateCountries(Action<IServiceResponse<bool>>? onComplete, bool forceUpdate)
    {
        if (
            !forceUpdate
            && DateTimeProvider.UtcNow - userDefaults.GetDateTime(LastCountryListUpdateTimeKey) <= CountryListCacheTime
        )
        {
            // A list up to one day old counts as success without a call to the server: after 23
            // hours this branch is taken, after 25 the server is asked.
            onComplete?.Invoke(new ServiceResponse<bool>(true));
            return;
        }
        apiCaller.CallSemToken<ApiResponse2<CountryModel>>(ApiEndpoint.CountryList, null, (answer, supportCode) =>
        {
            // Store runs for an answer that did not fail, and its outcome goes into the response
            // for the caller.
            var taken = !answer.Fail() && ServiceResponseHelper.TryTake(nameof(CountryService2), () => Store(answer.Records));
            onComplete?.Invoke(supportCode.ToServiceResponse(taken));
        });
    }

    void Store(List<CountryModel>? records)
    {
        // Throws before anything is replaced, so an empty answer cannot wipe the stored list.
        if (records is not { Count: > 0 })
            throw new FormatException("an answer without countries");
        // Read before the replacement, while the old list still tells which country is the
        // player's.
        var current = GetPlayerCountry().CountryCode;
        // A record without code or name throws in the constructor, and the whole answer is
        // dropped. Of two records with the same code the first stays.
        var countries = records
            .ConvertAll(record => new Country(record.Code, record.Name, record.Code == current))
            .DistinctBy(country => country.CountryCode)
            .ToList();
        sessionFactory.Create().ReplaceAll(countries);
        // If the new list lacks the player's country, the one remembered before stays in use.
        playerCountry = countries.Find(country => country.Current) ?? playerCountry;
        // Flag and time change after the list is stored; if storing throws, the next update is not
        // held back by them.
        shouldUpdateCountries.Value = false;
        userDefaults.Save(LastCountryListUpdateTimeKey, DateTimeProvider.UtcNow);
    }
}
