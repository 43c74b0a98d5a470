/*
 * Finds the player's language, keeps the stored list of languages and answers questions about the
 * current one. GetPlayerLanguage chooses once and keeps the result in playerLanguage, which the
 * questions read through Locale. SetLanguage stores a new choice and passes it on to the API
 * caller and the analytics. UpdateLanguages fetches the server's list, and Store replaces the
 * stored one while keeping the player's mark.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Interface;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Interface.Api;
using Quorvel.Pelliwick.Service.Util.Interface.Device;
using Quorvel.Service.Interface;
using IServiceProvider = Quorvel.Pelliwick.Service.Interface.IServiceProvider;

/// <summary>Knows the player's language, and the languages that the server offers.</summary>
public sealed class LanguageService2(
    IApiCaller apiCaller,
    ISessionFactory sessionFactory,
    IRepositoryFactory repositoryFactory,
    IServiceProvider serviceProvider,
    IDeviceInfo deviceInfo
) : ILanguageService
{
    static readonly string[] AsianLocales = ["ko", "ja"];
    /// <summary>
    /// Russian is in neither list, so both questions answer false for "ru".
    /// </summary>
    static readonly string[] NimbusLocales = ["en", "pt", "es", "de", "it", "fr", "nl", "tr"];

    readonly IApiCaller apiCaller = apiCaller ?? throw new ArgumentNullException(nameof(apiCaller));
    readonly ISessionFactory sessionFactory = sessionFactory ?? throw new ArgumentNullException(nameof(sessionFactory));
    readonly IRepositoryFactory repositoryFactory = repositoryFactory
        ?? throw new ArgumentNullException(nameof(repositoryFactory));
    readonly IServiceProvider serviceProvider = serviceProvider ?? throw new ArgumentNullException(nameof(serviceProvider));
    readonly IDeviceInfo deviceInfo = deviceInfo ?? throw new ArgumentNullException(nameof(deviceInfo));

    ILanguage? playerLanguage;

    string Locale => GetPlayerLanguage().Locale;

    /// <summary>
    /// Chosen at the first call and kept from then on, even if no list was stored yet; after that
    /// SetLanguage is what changes it.
    /// </summary>
    public ILanguage GetPlayerLanguage() => playerLanguage ??= ChoosePlayerLanguage();

    ILanguage ChoosePlayerLanguage()
    {
        var stored = List();
        var device = deviceInfo.GetLanguage();
        // Goes from the strongest hint to the weakest: the player's mark, the device's language,
        // the server's default, then the first in the list. With an empty list the built-in table
        // answers, so "PT" gives Portuguese and an unknown language English.
        return stored.Find(language => language.Current)
            ?? stored.Find(language => language.Locale == device)
            ?? stored.Find(language => language.Default)
            ?? stored.FirstOrDefault()
            ?? BuiltInLanguages.AsPlayerLanguage(device.ToLowerInvariant());
    }

    public void SetLanguage(ILanguage newLanguage)
    {
        var old = GetPlayerLanguage();
        // Unset comes before set, so that choosing the current language again still leaves it
        // marked.
        old.UnsetAsPlayerLanguage();
        newLanguage.SetAsPlayerLanguage();
        // Both are saved, or two languages would carry the mark in the store.
        sessionFactory.Create().SaveAll([old, newLanguage]);
        playerLanguage = newLanguage;
        // Comes after the change is stored, so the API caller does not switch if saving throws.
        apiCaller.SetupLanguage(newLanguage.Locale);
        serviceProvider.GetService<IAnalyticsService>().UpdateLanguage(newLanguage);
    }

    public List<ILanguage> List() => [.. repositoryFactory.Create<ILanguageRepository>(sessionFactory.Create()).FindAll()];

    /// <summary>
    /// Null when no stored language has this id; the built-in table is not asked.
    /// </summary>
    public ILanguage? GetLanguage(Guid languageId) => List().Find(language => language.Id == languageId);

    public bool CheckLocal() => List().Count > 0;

    /// <summary>
    /// Asks the server at every call, as no time of the last update is kept here. The callback gets
    /// a success only if the answer was also stored.
    /// </summary>
    public void UpdateLanguages(Action<IServiceResponse<bool>> callback) =>
        apiCaller.CallSemToken<ApiResponse2<LanguageModel>>(ApiEndpoint.LanguageList, null, (answer, supportCode) =>
        {
            var taken = !answer.Fail() && ServiceResponseHelper.TryTake(nameof(LanguageService2), () => Store(answer.Records));
            callback(supportCode.ToServiceResponse(taken));
        });

    void Store(List<LanguageModel>? records)
    {
        // Throws before anything is replaced, so an empty answer leaves the stored list as it was.
        if (records is not { Count: > 0 })
            throw new FormatException("an answer without languages");
        // Read before the replacement, as the first choice may depend on the old list.
        var current = GetPlayerLanguage().Id;
        // The mark is carried over by id, which also works for a built-in language, as it bears
        // the server's id. A record with an empty id, name or locale throws, and nothing is
        // stored.
        var languages = records.ConvertAll(record => new Language(
            record.Id,
            record.Nome,
            record.Locale,
            record.Default,
            record.Id == current
        ));
        // A repeated id is stored once, with its first record.
        sessionFactory.Create().ReplaceAll(languages.DistinctBy(language => language.Id).ToList());
    }

    public bool IsCurrentLanguageAsian() => AsianLocales.Contains(Locale);

    public bool DoesCurrentLanguageUseNimbus() => UsesNimbus(Locale);

    /// <summary>
    /// Static, so it can be asked about any locale without touching the player's choice.
    /// </summary>
    public static bool UsesNimbus(string locale) => NimbusLocales.Contains(locale);

    /// <summary>
    /// Fixed numbers by locale; a language that is not listed counts as having one world.
    /// </summary>
    public int GetNumberOfWorlds() =>
        Locale switch
        {
            "en" => 55,
            "pt" => 52,
            "es" => 46,
            "it" => 43,
            "de" => 42,
            "fr" => 41,
            "tr" => 34,
            "nl" => 32,
            "ru" => 31,
            "ko" => 16,
            "ja" => 13,
            _ => 1,
        };
}
