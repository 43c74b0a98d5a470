/*
 * Checks how the language and country services choose, store and announce the player's language
 * and country, with an in-memory session as the store. The test class itself plays the API, the
 * device, the service provider and the analytics, so the services call back into it.
 * UpdateLanguages and UpdateCountries put a reply into answer, the service fetches it through
 * CallSemToken, and the callback has run by the time the helper returns. What the services send
 * out collects in calls, in order. The closing tests cover the factory that ties repository
 * interfaces to classes, and the JSON of an event batch.
 */
namespace Quorvel.Pelliwick.Tests.Records;

using System.Globalization;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Interface;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Interface.Api;
using Quorvel.Pelliwick.Service.Util.Interface.Device;
using Quorvel.Pelliwick.Service.Util.Interface.Http;
using Quorvel.Qson;
using Quorvel.Service;
using Quorvel.Service.Interface;
using IServiceProvider = Quorvel.Pelliwick.Service.Interface.IServiceProvider;

/// <summary>
/// xUnit makes a new instance for each test case, so the session, the calls and the device values
/// start afresh, while static state such as DateTimeProvider.UtcNowHandler outlives a case.
/// </summary>
public sealed class PlaceTests : IDisposable, IApiCaller, IDeviceInfo, IServiceProvider, IAnalyticsService
{
    static readonly Guid English = new("1aca585a-8e15-3029-89a0-54aa078acec2");
    /// <summary>
    /// LanguageToCultureInfo.Convert finds the culture "pt" by this id alone, so the value cannot
    /// be swapped for a random one.
    /// </summary>
    static readonly Guid Portuguese = new("a495a4f1-0500-763a-9515-bc7b124e8fff");

    readonly MemorySession session = new();
    readonly RepositoryFactory repositories = new();
    /// <summary>
    /// Mixes requested addresses with "api" and "analytics" entries, so that one list shows both
    /// how many calls were made and in which order.
    /// </summary>
    readonly List<string> calls = [];
    readonly LanguageService2 languages;
    readonly CountryService2 countries;

    /// <summary>
    /// The defaults explain why the lists below mark pt and BR as current: the services compare
    /// each entry with the device, ignoring case for "br" and "BR".
    /// </summary>
    string deviceLanguage = "pt";
    string deviceCountry = "br";
    string? answer;

    public PlaceTests()
    {
        // The static setups and both registrations come before the services are built, because the
        // services receive the repositories and this instance in their constructors.
        Qsonifier.Setup(new Qsonifier(new QsonConverter()));
        UserDefaultsService.Setup(new MemoryPreferences(), new MemoryCredentials(), null!);
        repositories.RegisterRepository(typeof(ILanguageRepository), typeof(LanguageRepository));
        repositories.RegisterRepository(typeof(ICountryRepository), typeof(CountryRepository));
        languages = new(this, session, repositories, this, this);
        countries = new(this, session, repositories, this, this, new UserDefaults());
    }

    /// <summary>
    /// Withdraws the demand for a new list that a test may have left behind through
    /// RequireUpdateCountries(true).
    /// </summary>
    public void Dispose() => countries.RequireUpdateCountries(false);

    string IDeviceInfo.GetLanguage() => deviceLanguage;

    string IDeviceInfo.GetCountry() => deviceCountry;

    /// <summary>
    /// The cast goes through object because T has no constraint that ties it to this class; a type
    /// that the class does not implement would give an InvalidCastException.
    /// </summary>
    T IServiceProvider.GetService<T>() => (T)(object)this;

    void IAnalyticsService.UpdateLanguage(ILanguage language) => calls.Add("analytics " + language.Locale);

    void IAnalyticsService.UpdateCountry(ICountry country) => calls.Add("analytics " + country.CountryCode);

    void IAnalyticsService.AppsFlyerUpdateServerUninstallToken(string token) { }

    void IAnalyticsService.MultiplayerPushOpened() { }

    void IAnalyticsService.GeneralPushAllowIos() { }

    void IAnalyticsService.GeneralPush(string pushType) { }

    void IAnalyticsService.AppsFlyerRegisterUninstall(byte[] token) { }

    void IApiCaller.SetupToken(Guid token) { }

    void IApiCaller.SetupLanguage(string language) => calls.Add("api " + language);

    /// <summary>
    /// Throws so that a service which leaves the CallSemToken route fails its test at once instead
    /// of waiting for a callback.
    /// </summary>
    void IApiCaller.Call<T>(IApiEndpoint apiEndpoint, IHttpData? data, Action<T?, IServiceSupportCode> callback)
        where T : class => throw new NotSupportedException();

    void IApiCaller.CallWithJson<T>(IApiEndpoint apiEndpoint, IHttpData? data, Action<T?, IServiceSupportCode> callback)
        where T : class => throw new NotSupportedException();

    void IApiCaller.CallSemToken<T>(IApiEndpoint apiEndpoint, IHttpData? data, Action<T?, IServiceSupportCode> callback)
        where T : class
    {
        // The address is noted before the callback runs, so it precedes whatever the service
        // reports while it handles the reply. Calling back on the same stack is what lets the
        // update helpers read the outcome straight after the request.
        calls.Add(apiEndpoint.Url);
        callback(Quorvel.Qson.Interface.Qson.ParseThenFromQson<T>(answer), new EmptyServiceSupportCode());
    }

    /// <summary>
    /// Null gives no reply text at all; other records are wrapped in an envelope that says Ok, so a
    /// false result then comes from the records themselves. If the callback never ran, ok would
    /// still be null and reading its value would throw.
    /// </summary>
    bool UpdateLanguages(string? records)
    {
        answer = records is null ? null : $$"""{"Ok":true,"Status":0,"Msg":"","Records":{{records}}}""";
        bool? ok = null;
        languages.UpdateLanguages(response => ok = response.Ok);
        return ok!.Value;
    }

    /// <summary>
    /// With force left true the age of the stored list does not matter; passing false lets the
    /// service answer from what it has, without a request.
    /// </summary>
    bool UpdateCountries(string? records, bool force = true)
    {
        answer = records is null ? null : $$"""{"Ok":true,"Status":0,"Msg":"","Records":{{records}}}""";
        bool? ok = null;
        countries.UpdateCountries(response => ok = response.Ok, force);
        return ok!.Value;
    }

    /// <summary>
    /// The boolean is spelled out because interpolating a C# bool would give "True", which is not
    /// JSON.
    /// </summary>
    static string Record(Guid id, string locale, bool isDefault = false) =>
        $$"""{"Id":"{{id}}","Nome":"Name","Locale":"{{locale}}","Default":{{(isDefault ? "true" : "false")}}}""";

    /// <summary>
    /// A known device language is matched without regard to case, as "KO" gives "ko"; an unknown or
    /// empty one falls back to English, the only case marked as default. CheckLocal stays false
    /// because this choice does not count as a stored list.
    /// </summary>
    [Theory]
    [InlineData("pt", "pt", "Portuguese", false)]
    [InlineData("KO", "ko", "한국어", false)]
    [InlineData("zh", "en", "English", true)]
    [InlineData("", "en", "English", true)]
    public void Before_the_first_list_the_device_decides(string device, string locale, string name, bool isDefault)
    {
        deviceLanguage = device;
        var language = languages.GetPlayerLanguage();
        Assert.Equal((locale, name, isDefault, true), (language.Locale, language.Nome, language.Default, language.Current));
        Assert.False(languages.CheckLocal());
    }

    /// <summary>
    /// Each call to Choose leaves out the winner of the one before, which shows the order of
    /// precedence: the current mark, then the device's language (pt), then the default, then the
    /// first one stored.
    /// </summary>
    [Fact]
    public void A_stored_language_is_chosen_by_mark_device_default_and_place()
    {
        Language Stored(string locale, bool isDefault = false, bool current = false) =>
            new(Guid.NewGuid(), "Name", locale, isDefault, current);
        string Choose(params Language[] stored)
        {
            // The store is replaced and a new service built for each choice, so nothing remembered
            // from the previous one can decide.
            session.ReplaceAll([.. stored]);
            return new LanguageService2(this, session, repositories, this, this).GetPlayerLanguage().Locale;
        }
        Assert.Equal("ja", Choose(Stored("it"), Stored("en", isDefault: true), Stored("pt"), Stored("ja", current: true)));
        Assert.Equal("pt", Choose(Stored("it"), Stored("en", isDefault: true), Stored("pt")));
        Assert.Equal("en", Choose(Stored("it"), Stored("en", isDefault: true)));
        Assert.Equal("it", Choose(Stored("it"), Stored("en")));
    }

    /// <summary>
    /// English comes twice but is stored once, in its first place. It is the default, yet
    /// Portuguese gets the mark because the device says pt.
    /// </summary>
    [Fact]
    public void The_list_of_languages_is_replaced_and_marks_the_player_s()
    {
        Assert.True(UpdateLanguages($"[{Record(English, "en", true)},{Record(Portuguese, "pt")},{Record(English, "en", true)}]"));
        Assert.Equal([("en", false), ("pt", true)], languages.List().Select(language => (language.Locale, language.Current)));
        Assert.Equal("en", languages.GetLanguage(English)!.Locale);
        Assert.Null(languages.GetLanguage(Guid.NewGuid()));
    }

    /// <summary>
    /// The cases are no reply, null records, an empty list, a blank locale and a missing Id. Each
    /// must report failure and leave the earlier list untouched.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("""[{"Id":"a495a4f1-0500-763a-9515-bc7b124e8fff","Nome":"Name","Locale":" "}]""")]
    [InlineData("""[{"Nome":"Name","Locale":"en"}]""")]
    public void A_list_that_cannot_be_used_leaves_the_stored_one(string? records)
    {
        UpdateLanguages($"[{Record(English, "en")}]");
        Assert.False(UpdateLanguages(records));
        Assert.Equal(["en"], languages.List().Select(language => language.Locale));

        UpdateCountries("""[{"Code":"BR","Name":"Brasil"}]""");
        // Renaming the key turns the last two cases into country records: one has a blank Code,
        // the other has a Code but no Name, since its key is "Nome".
        Assert.False(UpdateCountries(records?.Replace("Locale", "Code")));
        Assert.Equal(["BR"], countries.List().Select(country => country.CountryCode));
    }

    [Fact]
    public void A_new_language_is_stored_and_told()
    {
        UpdateLanguages($"[{Record(English, "en")},{Record(Portuguese, "pt")}]");
        // Drops the entries made by the update, so that only those of SetLanguage are compared:
        // the API first, then the analytics.
        calls.Clear();
        languages.SetLanguage(languages.GetLanguage(English)!);
        Assert.Equal(["api en", "analytics en"], calls);
        Assert.Equal("en", languages.GetPlayerLanguage().Locale);
        Assert.Equal(["en"], languages.List().Where(language => language.Current).Select(language => language.Locale));

        // Choosing the language that is already current must not lose the mark when the old holder
        // is cleared.
        languages.SetLanguage(languages.GetPlayerLanguage());
        Assert.True(languages.GetPlayerLanguage().Current);
    }

    /// <summary>
    /// The same English id is saved with every locale, so the locale and not the id decides. An
    /// unlisted locale such as "xx" gets one world and neither layout flag.
    /// </summary>
    [Theory]
    [InlineData("en", 55, false, true)]
    [InlineData("ru", 31, false, false)]
    [InlineData("ko", 16, true, false)]
    [InlineData("ja", 13, true, false)]
    [InlineData("xx", 1, false, false)]
    public void A_language_decides_worlds_and_layout(string locale, int worlds, bool asian, bool nimbus)
    {
        session.Save(new Language(English, "Name", locale, false, true));
        Assert.Equal(
            (worlds, asian, nimbus),
            (languages.GetNumberOfWorlds(), languages.IsCurrentLanguageAsian(), languages.DoesCurrentLanguageUseNimbus())
        );
    }

    [Fact]
    public void A_language_has_a_culture()
    {
        Assert.Equal("pt", LanguageToCultureInfo.Convert(Portuguese).Name);
        Assert.Equal(CultureInfo.InvariantCulture, LanguageToCultureInfo.Convert(Guid.Empty));
    }

    /// <summary>
    /// With no list stored, the upper-case device code serves as both name and code, and an empty
    /// one becomes US. A new object comes back at each call, and CheckLocal still reports that
    /// nothing is stored.
    /// </summary>
    [Theory]
    [InlineData("br", "BR")]
    [InlineData("", "US")]
    public void Before_the_first_list_the_country_is_the_device_s(string device, string code)
    {
        deviceCountry = device;
        Assert.Equal($"[Country: {code}; Code: {code}]", countries.GetPlayerCountry().ToString());
        Assert.NotSame(countries.GetPlayerCountry(), countries.GetPlayerCountry());
        Assert.False(countries.CheckLocal());
    }

    /// <summary>
    /// The handler reads the variable now, so assigning it moves the clock. A fetch at hour 0
    /// succeeds; at hour 23 the list is still fresh; at hour 25 a request is made and fails, and
    /// the next attempt asks again because a failure does not renew the day. The explicit demand
    /// causes the fourth and last request.
    /// </summary>
    [Fact]
    public void Countries_are_fetched_once_a_day_or_when_asked()
    {
        const string List = """[{"Code":"PT","Name":"Portugal"},{"Code":"BR","Name":"Brasil"},{"Code":"PT","Name":"Again"}]""";
        var now = new DateTime(2024, 5, 6, 0, 0, 0, DateTimeKind.Utc);
        DateTimeProvider.UtcNowHandler = () => now;
        Assert.True(UpdateCountries(List, force: false));
        Assert.Equal([("PT", false), ("BR", true)], countries.List().Select(country => (country.CountryCode, country.Current)));
        Assert.Equal("Brasil", countries.GetPlayerCountry().Name);
        Assert.True(countries.CheckLocal());

        now = now.AddHours(23);
        // The reply is null and would fail if it were fetched, so true here means that no request
        // was made.
        Assert.True(UpdateCountries(null, force: false));
        Assert.Single(calls);
        now = now.AddHours(2);
        Assert.False(UpdateCountries(null, force: false));
        Assert.True(UpdateCountries(List, force: false));

        // The demand makes even a fresh list count as missing until an update succeeds.
        countries.RequireUpdateCountries(true);
        Assert.False(countries.CheckLocal());
        Assert.True(UpdateCountries(List, force: false));
        Assert.True(countries.CheckLocal());
        Assert.Equal(4, calls.Count);
    }

    /// <summary>
    /// BR holds the mark from the device until PT, the first in the list, is set; exactly one
    /// country may be marked afterwards.
    /// </summary>
    [Fact]
    public void A_new_country_takes_the_mark()
    {
        UpdateCountries("""[{"Code":"PT","Name":"Portugal"},{"Code":"BR","Name":"Brasil"}]""");
        countries.SetCountry(countries.List()[0]);
        Assert.Equal("PT", countries.GetPlayerCountry().CountryCode);
        Assert.Equal(["PT"], countries.List().Where(country => country.Current).Select(country => country.CountryCode));
        Assert.Equal("analytics PT", calls[^1]);
    }

    /// <summary>
    /// Fulfils the interface and the base class, so that being abstract is the only reason left to
    /// reject it.
    /// </summary>
    abstract class NoRepository(ISession session) : BaseRepository<Language>(session), ILanguageRepository
    {
        public abstract IEnumerable<ILanguage> FindAll();
    }

    /// <summary>
    /// The expected text also fixes the order of the checks: an interface given as the class cannot
    /// be instantiated either, but must be reported as an interface first.
    /// </summary>
    [Theory]
    [InlineData(typeof(Language), typeof(LanguageRepository), "não é uma interface")]
    [InlineData(typeof(ILanguageRepository), typeof(ILanguageRepository), "não deveria ser uma interface")]
    [InlineData(typeof(ILanguageRepository), typeof(CountryRepository), "não herda da interface")]
    [InlineData(typeof(ILanguageRepository), typeof(NoRepository), "não é instanciável")]
    public void Only_a_class_can_stand_behind_a_repository_s_interface(Type interfaceType, Type concreteType, string reason) =>
        Assert.Contains(
            reason,
            Assert
                .Throws<InvalidOperationException>(() => new RepositoryFactory().RegisterRepository(interfaceType, concreteType))
                .Message
        );

    [Fact]
    public void Events_travel_by_name_time_and_parameters()
    {
        // One tick is 100 nanoseconds, so 1,234,567 ticks give the fraction .1234567 and show that
        // all seven digits are written.
        DateTimeProvider.UtcNowHandler = () => new DateTime(2024, 3, 1, 12, 34, 56, DateTimeKind.Utc).AddTicks(1234567);
        Assert.Equal(
            """[{"EName":"opened","EDate":"2024-03-01T12:34:56.1234567Z","EParams":{"a":"b"}}]""",
            JsonText.Write(new QuorlyticsEventBatch([new("opened", new() { ["a"] = "b" })]).EventsToJsonArray())
        );
    }
}
