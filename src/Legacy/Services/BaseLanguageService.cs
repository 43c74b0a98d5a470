/*
 * Picks the program's language and keeps Language, ApiCaller and the stored locale in step.
 * OfflineBoot has to run first, because ApiCaller refuses requests until a language is set and
 * OnlineBoot makes one. OnlineBoot then takes the server's offer, chooses from it and stores the
 * result. ChangeLanguage sets and stores in the same way, then calls the hook for derived classes.
 */
namespace Quorvel.Service;

using System.Globalization;
using Quorvel.DataMapper.Interface;
using Quorvel.Domain.Interface;
using Quorvel.Domain.Interface.Repository;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Service.Interface;
using Quorvel.Service.Model;

/// <summary>Knows the languages of the program, which of them the server offers, and which one the player has chosen.</summary>
public abstract class BaseLanguageService(ServiceUtils serviceUtils) : BaseService(serviceUtils), IBaseLanguageService
{
    /// <summary>
    /// Null until OnlineBoot reads the store or a server's list is taken.
    /// </summary>
    List<ILanguage>? availableLanguages;

    public ILanguage? Language { get; private set; }

    public IList<ILanguage>? AvailableLanguages => availableLanguages?.AsReadOnly();

    public abstract IApiEndpoint EndPoint { get; }

    /// <summary>
    /// The languages that the program brings, the default one first. Their places make their ids, so new ones come last.
    /// </summary>
    protected abstract IReadOnlyList<string> LocalLanguageCodes { get; }

    protected List<ILanguage> LocalLanguages { get; private set; } = [];

    /// <summary>Goes by what is stored. The first time it stores the default language as the player's.</summary>
    public void OfflineBoot()
    {
        var session = SessionFactory.NewSession();
        var stored = RepositoryFactory.Get<ILanguageRepository>(session).ListAll();
        var locale = PlayerLocale(session);
        LocalLanguages = [.. LocalLanguageCodes.Select((code, index) => CreateLanguage(index, code, null))];
        // Without a locale the first local language is used. Otherwise the stored id is looked for
        // among the stored languages, or among the local ones while none have been stored.
        Use(
            locale is null
                ? LocalLanguages[0]
                : Choose(stored.Count > 0 ? stored : LocalLanguages, language => language.Id == locale.Language)
        );
        // An existing locale is left untouched, even when its language was not found and another
        // is in use.
        if (locale is not null)
            return;
        session.Save(DomainFactory.PlayerLocale.Create(Language!.Id));
        session.Complete();
    }

    public void OnlineBoot(Action<IServiceResponse<bool>> callback)
    {
        var session = SessionFactory.NewSession();
        var languages = RepositoryFactory.Get<ILanguageRepository>(session);
        // Such a version does not ask the server: the language from OfflineBoot stays, and the
        // list is whatever the store holds, perhaps nothing.
        if (ServiceProvider.GetService<IVersionService>().Version is { CanBePlayedOffline: true })
        {
            availableLanguages = languages.ListAll();
            session.Complete();
            SetCultureThread();
            callback(new ServiceResponse<bool>(true));
            return;
        }
        var chosen = PlayerLocale(session)?.Language;
        // Must be read before the request, because Take saves languages and the store would no
        // longer be empty.
        var firstLaunch = languages.Empty();
        session.Complete();
        GetAvailableLanguages(answer =>
        {
            if (answer.Response is not { } available)
            {
                callback(answer.SupportCode.ToServiceResponse(false));
                return;
            }
            var device = DeviceInfo.GetLanguage();
            // On the first launch the stored id is merely the default that OfflineBoot wrote, so
            // the device's language decides: "pt" picks the language with code "pt". Later the
            // stored id decides. If neither is on offer, Choose falls back to the default
            // language, then to the first.
            Use(Choose(available, language => firstLaunch ? language.Codigo == device : language.Id == chosen));
            UpdatePlayerLocale();
            SetCultureThread();
            callback(new ServiceResponse<bool>(true));
        });
    }

    /// <summary>Asks the server which of the program's languages it offers.</summary>
    public void GetAvailableLanguages(Action<IServiceResponse<IList<ILanguage>?>> callback) =>
        ApiCaller.CallSemToken<ApiResponse2<LanguagesList>, IList<ILanguage>?>(EndPoint, null, callback, (reply, supportCode) =>
        {
            // An answer that failed or could not be taken goes out as null, and OnlineBoot then
            // reports false.
            var taken = !reply.Fail() && ServiceResponseHelper.TryTake(GetType().Name, () => Take(reply.Records![0].Languages));
            return supportCode.ToServiceResponse(taken ? AvailableLanguages : null);
        });

    public void ChangeLanguage(ILanguage language)
    {
        Use(language);
        UpdatePlayerLocale();
        DidChangeLanguage(language);
    }

    protected virtual void DidChangeLanguage(ILanguage language) { }

    /// <summary>
    /// Both change together, so that requests carry the language in use.
    /// </summary>
    void Use(ILanguage language)
    {
        Language = language;
        ApiCaller.SetupLanguage(language.Codigo);
    }

    /// <summary>Where none suits, the language stays.</summary>
    ILanguage Choose(IList<ILanguage> languages, Func<ILanguage, bool> suits) =>
        languages.FirstOrDefault(suits)
        ?? languages.FirstOrDefault(static language => language.DefaultLanguage)
        ?? languages.FirstOrDefault()
        ?? Language!;

    /// <summary>
    /// Walks the local codes rather than the offer, which keeps their order and ids and drops codes
    /// the program lacks. With local "en", "pt", "es" and an offer of "es", "en", "fr", the result
    /// is "en" with id 1 and "es" with id 3.
    /// </summary>
    void Take(List<LanguagesList.Language> offered)
    {
        var available = new List<ILanguage>();
        for (var index = 0; index < LocalLanguageCodes.Count; index++)
        {
            if (offered.Find(language => language.Locale == LocalLanguageCodes[index]) is { } found)
                available.Add(CreateLanguage(index, found.Locale, found.Name));
        }
        var session = SessionFactory.NewSession();
        foreach (var language in available)
            session.Save(language);
        session.Complete();
        // Assigned after the session is complete, so a failed save leaves the earlier list in
        // place.
        availableLanguages = available;
    }

    /// <summary>
    /// Index 0 gives an id ending in 000000000001 and the default language, index 11 one ending in
    /// 000000000012. Stored locales refer to these ids. Without a name from the server, the
    /// culture's own name for itself is used.
    /// </summary>
    ILanguage CreateLanguage(int index, string code, string? name) =>
        DomainFactory.Language.Create(
            Guid.Parse($"00000000-0000-0000-0000-{index + 1:D12}"),
            code,
            name ?? CultureInfo.GetCultureInfo(code).NativeName,
            index == 0
        );

    void UpdatePlayerLocale()
    {
        // Creates the locale if none is stored. Language must already be set, as its id is needed
        // either way.
        var locale = PlayerLocale(SessionFactory.NewSession()) ?? DomainFactory.PlayerLocale.Create(Language!.Id);
        locale.SetLanguage(Language!.Id);
        var session = SessionFactory.NewSession();
        session.Save(locale);
        session.Complete();
    }

    IPlayerLocale? PlayerLocale(ISession session) => RepositoryFactory.Get<IPlayerLocaleRepository>(session).GetPlayerLocale();

    /// <summary>
    /// Holds for threads whose culture was not set explicitly. The code has to be a culture name
    /// that .NET accepts, or this throws.
    /// </summary>
    void SetCultureThread() =>
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.GetCultureInfo(
            Language!.Codigo
        );
}
