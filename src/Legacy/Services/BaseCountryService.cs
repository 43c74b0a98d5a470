/*
 * Settles the player's country at launch and when the player changes it. BootLaunch uses the
 * stored choice if it still holds; otherwise GetCountries asks the server, one country is picked,
 * and Save stores the list together with the choice. ChangeCountry keeps no record itself: it
 * calls one hook of the derived class before the switch and one after it, and the second stores
 * the choice and answers.
 */
namespace Quorvel.Service;

using Quorvel.Domain.Interface;
using Quorvel.Domain.Interface.Repository;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Service.Interface;
using Quorvel.Service.Model;

/// <summary>Knows the player's country.</summary>
public abstract class BaseCountryService(ServiceUtils serviceUtils) : BaseService(serviceUtils), IBaseCountryService
{
    public ICountry? Country { get; protected set; }

    /// <summary>The server's countries, then a nameless one for everywhere else. Null until it was asked.</summary>
    public IList<ICountry>? Countries { get; private set; }

    public abstract IApiEndpoint EndPoint { get; }

    /// <summary>Goes by the player's choice, or asks the server for its countries to make one.</summary>
    public void BootLaunch(Action<IServiceResponse<bool>> callback)
    {
        var session = SessionFactory.NewSession();
        var locale = RepositoryFactory.Get<IPlayerLocaleRepository>(session).GetPlayerLocale();
        var chosen = locale?.Country ?? Guid.Empty;
        // The stored choice holds if an id is set, no refresh is wanted and the store still has
        // that country. If one of these fails, the server is asked.
        if (
            chosen != Guid.Empty
            && locale is { RefreshCountry: false }
            && RepositoryFactory.Get<ICountryRepository>(session).GetById(chosen) is { } stored
        )
        {
            Country = stored;
            callback(new ServiceResponse<bool>(true));
            return;
        }
        GetCountries(answer =>
        {
            // On failure nothing is stored and Country stays as it was, so a later launch tries
            // again.
            if (answer.Response is not { } countries)
            {
                callback(answer.SupportCode.ToServiceResponse(false));
                return;
            }
            var device = DeviceInfo.GetCountry();
            // The earlier choice wins if the server still lists it, then the device's country,
            // then the default. With no choice and the device at "br", a listed "br" is taken;
            // without one, the nameless country is. First relies on that entry, which GetCountries
            // appends to each list it takes.
            Country = countries.FirstOrDefault(country => chosen != Guid.Empty && country.Id == chosen)
                ?? countries.FirstOrDefault(country => country.Codigo == device)
                ?? countries.First(static country => country.DefaultCountry);
            Save(countries);
            callback(new ServiceResponse<bool>(true));
        });
    }

    public void GetCountries(Action<IServiceResponse<IList<ICountry>?>> callback) =>
        ApiCaller.CallSemToken<ApiResponse2<CountriesList>, IList<ICountry>?>(EndPoint, null, callback, (reply, supportCode) =>
        {
            // The new list is built in full before it is assigned, so a record that throws midway
            // leaves the former Countries in place. What was not taken goes out as null, which
            // BootLaunch reads as failure.
            var taken =
                !reply.Fail()
                && ServiceResponseHelper.TryTake(GetType().Name, () =>
                    Countries = [
                        .. reply
                            .Records![0]
                            .Countries.Select(country => DomainFactory.Country.Create(country.Code, country.Name, false)),
                        DomainFactory.Country.Create("", "", true),
                    ]
                );
            return supportCode.ToServiceResponse(taken ? Countries : null);
        });

    public void ChangeCountry(ICountry country, Action<IServiceResponse<bool>> callback)
    {
        // Has to come before the assignment, as the hook is given the country being left.
        WillChangeCountry(Country);
        Country = country;
        DidChangeCountry(callback);
    }

    /// <param name="country">The one that is about to be replaced.</param>
    protected abstract void WillChangeCountry(ICountry? country);

    /// <summary>Stores the new choice and calls back.</summary>
    protected abstract void DidChangeCountry(Action<IServiceResponse<bool>> callback);

    /// <summary>
    /// Country must be set by now, since its id is stored with the list.
    /// </summary>
    void Save(IList<ICountry> countries)
    {
        var session = SessionFactory.NewSession();
        foreach (var country in countries)
            session.Save(country);
        // Without a stored locale the countries are saved but the choice is not.
        // BaseLanguageService creates that record on its first offline boot.
        if (RepositoryFactory.Get<IPlayerLocaleRepository>(session).GetPlayerLocale() is { } locale)
        {
            locale.SetCountry(Country!.Id);
            // Lets the next BootLaunch go by the stored choice without asking the server.
            locale.SetRefreshCountry(false);
            session.Save(locale);
        }
        session.Complete();
    }
}
