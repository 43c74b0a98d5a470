/*
 * Tests the language, country, version and internet services against a local server and records in
 * memory. The test class is itself the device and the service provider, which hands out the
 * VersionService booted in the constructor. A restart is played by building a new service over the
 * same records: Offer sets what the server lists, Restarted does the offline boot, and Boot then
 * does the online one. What a choice leaves behind is read from the records, the caller and the
 * default culture.
 */
namespace Quorvel.Pelliwick.Tests.Legacy;

using System.Globalization;
using Quorvel.Domain.Interface;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Service.Util.Interface.Http;
using Quorvel.Pelliwick.Tests.Api;
using Quorvel.Qson;
using Quorvel.Service;
using Quorvel.Service.Interface;
using Quorvel.Service.Util;
using IDeviceInfo = Quorvel.Service.Util.Interface.IDeviceInfo;
using IServiceProvider = Quorvel.Pelliwick.Service.Interface.IServiceProvider;

/// <summary>
/// Choosing a language changes the default culture of the whole process. Tests within one xUnit
/// collection do not run at the same time as each other.
/// </summary>
[Collection(nameof(Alone))]
public sealed class ServiceTests : IServiceProvider, IDeviceInfo, IDisposable
{
    /// <summary>
    /// Taken before the constructor boots anything, and put back in Dispose.
    /// </summary>
    readonly (CultureInfo? Own, CultureInfo? Ui) cultures = (
        CultureInfo.DefaultThreadCurrentCulture,
        CultureInfo.DefaultThreadCurrentUICulture
    );
    readonly ThreadStage stage = new();
    readonly TestServer server = new();
    readonly MemoryRecords records = new();
    readonly ApiCaller caller;
    readonly VersionService version;
    /// <summary>
    /// Read anew on each GetCountry, so a test may set it after the constructor has run.
    /// </summary>
    string deviceCountry = "";

    public ServiceTests()
    {
        // There is no application here, so the answers in these tests carry no message for one.
        caller = new(new HttpCallerLibrary(server.Url), server.Url, "1.50.0", null!);
        version = new(Utils(caller.HttpCaller));
        version.BootLaunch();
    }

    /// <summary>
    /// Throws unless exactly one is stored, so an offline boot must have come first.
    /// </summary>
    IPlayerLocale Locale => records.All<IPlayerLocale>().Single();

    public void Dispose()
    {
        (CultureInfo.DefaultThreadCurrentCulture, CultureInfo.DefaultThreadCurrentUICulture) = cultures;
        stage.Dispose();
        server.Dispose();
    }

    [Fact]
    public void The_first_launch_takes_the_language_of_the_device_and_later_ones_the_players()
    {
        Offer("es", "en", "xx");
        var languages = new Languages(Utils(caller.HttpCaller));
        // Before the server has answered, the language is "en" although the device says "es"; the
        // online boot then takes up the device's.
        languages.OfflineBoot();
        Assert.Equal("en", languages.Language!.Codigo);
        Assert.True(Boot(languages));
        // "xx" is dropped because it is not among the local codes. The rest come in local order,
        // not the server's, and the id is the place in that list: "en" is 1 and "es" is 3.
        Assert.Equal(
            ["en 00000000-0000-0000-0000-000000000001", "es 00000000-0000-0000-0000-000000000003"],
            languages.AvailableLanguages!.Select(static language => $"{language.Codigo} {language.Id}")
        );
        // The language has to arrive in four places: the service, the caller's requests, the
        // stored locale and the default culture.
        Assert.Equal(
            ("es", "es", languages.AvailableLanguages![1].Id, "es"),
            (languages.Language.Codigo, caller.Language, Locale.Language, CultureInfo.DefaultThreadCurrentCulture!.Name)
        );

        // The player's choice now outweighs the device, which still says "es".
        languages.ChangeLanguage(languages.AvailableLanguages[0]);
        Assert.Equal(("en", "en"), (Restarted().Language!.Codigo, caller.Language));

        languages.ChangeLanguage(languages.AvailableLanguages[1]);
        // "es" is no longer offered. It lasts through the offline boot, but the online one falls
        // back to "en".
        Offer("pt", "en");
        languages = Restarted();
        Assert.Equal("es", languages.Language!.Codigo);
        Assert.True(Boot(languages));
        Assert.Equal(("en", "en"), (languages.Language.Codigo, caller.Language));
    }

    [Fact]
    public void A_choice_made_before_the_server_was_ever_reached_is_kept()
    {
        // An empty list makes the online boot fail, so only the local languages can be chosen
        // from.
        server.Answer = static (_, stream) => TestServer.Send(stream, """{"Ok":true,"Records":[]}""");
        var languages = Restarted();
        Assert.False(Boot(languages));
        languages.ChangeLanguage(languages.Local[1]);
        Assert.Equal("pt", Restarted().Language!.Codigo);
        // The choice changes the one stored locale and adds no second.
        Assert.Single(records.All<IPlayerLocale>());
    }

    [Fact]
    public void A_version_that_has_all_it_needs_asks_for_no_languages()
    {
        Offer("en");
        Assert.True(Boot(Restarted()));
        // Booting alone does not store the version; UpdateLastBootedVersion is called next so that
        // the following launch counts as one that has already been booted.
        Assert.Empty(records.All<IVersion>());
        version.UpdateLastBootedVersion();
        version.BootLaunch();
        var languages = Restarted();
        Assert.True(Boot(languages));
        Assert.Equal("en", Assert.Single(languages.AvailableLanguages!).Codigo);
        // The second boot took its languages from the records, so the first request is still the
        // only one.
        Assert.Single(server.Requests);
    }

    /// <summary>
    /// "fr" is not offered and gives the nameless country. A stored "us" needs no request unless a
    /// refresh is due, and is kept even then. "gone" has its id in the locale but no record, so the
    /// server is asked and the device's "br" is taken.
    /// </summary>
    [Theory]
    [InlineData("br", null, false, "br", 1)]
    [InlineData("fr", null, false, "", 1)]
    [InlineData("br", "us", false, "us", 0)]
    [InlineData("br", "us", true, "us", 1)]
    [InlineData("br", "gone", false, "br", 1)]
    public void The_country_is_the_players_choice_or_the_devices_or_a_nameless_one(
        string device,
        string? chosen,
        bool refresh,
        string country,
        int requests
    )
    {
        server.Answer = static (_, stream) =>
            TestServer.Send(
                stream,
                """{"Ok":true,"Records":[{"Countries":[{"Code":"us","Name":"USA"},{"Code":"br","Name":"Brasil"}]}]}"""
            );
        // Called for the locale record that the offline boot creates and the lines below change.
        Restarted();
        deviceCountry = device;
        if (chosen is not null)
        {
            // The id depends only on the code, so this "us" has the same id as the one the server
            // sends. Creating does not store it, which is how "gone" stays unknown.
            var choice = ((IDomainFactory)records).Country.Create(chosen, chosen, false);
            if (chosen != "gone")
                records.Keep(choice);
            Locale.SetCountry(choice.Id);
        }
        Locale.SetRefreshCountry(refresh);
        var countries = new Countries(Utils(caller.HttpCaller));
        Assert.True(stage.Answer<IServiceResponse<bool>>(countries.BootLaunch).Ok);
        // The locale must hold the id of the country found, and the wish for a refresh must be
        // cleared.
        Assert.Equal(
            (country, countries.Country!.Id, false, requests),
            (countries.Country.Codigo, Locale.Country, Locale.RefreshCountry, server.Requests.Count)
        );
    }

    [Fact]
    public void The_internet_is_looked_for_at_once_then_ever_more_seldom()
    {
        var waits = new List<double>();
        // Set to null first because the function below refers to the variable before it has its
        // value; it is called only once the checks begin.
        InternetService internet = null!;
        internet = new(
            Utils(
                new Line(() =>
                {
                    // Notes the delay in force at each check. The first two checks fail, and the
                    // third, with three entries in the list, succeeds.
                    waits.Add(internet.RetryDelay);
                    return waits.Count > 2;
                })
            )
        );
        // Before the first check the line is taken to be up.
        Assert.True(internet.HasInternet());
        internet.BootPreConsent();
        Assert.Same(internet, caller.InternetStatusUtil);
        // Waits for the third check, for 400 times 50 ms or about 20 seconds at most, so that a
        // failure ends in the checks below and not in a hang.
        for (var i = 0; i < 400 && internet.NumberChecks < 3; i++)
            Task.Delay(50).Wait();
        Background.WhenDone(stage.Player.Stage).Wait();
        // The delay is 0 at the first check, then 1 and 2 as the checks fail, and 10 after one
        // succeeds.
        Assert.Equal([0, 1, 2], waits);
        Assert.Equal((true, 10.0), (internet.HasInternet(), internet.RetryDelay));
    }

    /// <summary>
    /// With two dollar signs only double braces are filled in, so the single ones stay as JSON. The
    /// languages are sent in the order given.
    /// </summary>
    void Offer(params string[] codes) =>
        server.Answer = (_, stream) =>
            TestServer.Send(
                stream,
                $$"""{"Ok":true,"Records":[{"Languages":[{{string.Join(',', codes.Select(static code => $$"""{"Locale":"{{code}}","Name":"the {{code}} one"}"""))}}]}]}"""
            );

    /// <summary>
    /// The caller and the records are the same as before, so only what was stored, and not what the
    /// old service held, can carry over.
    /// </summary>
    Languages Restarted()
    {
        var languages = new Languages(Utils(caller.HttpCaller));
        languages.OfflineBoot();
        return languages;
    }

    bool Boot(Languages languages) => stage.Answer<IServiceResponse<bool>>(languages.OnlineBoot).Ok;

    /// <summary>
    /// Only what these services use is filled in. The records serve as three of the factories and
    /// this class as both service provider and device; a service that reached for one of the nulls
    /// would fail there.
    /// </summary>
    ServiceUtils Utils(IHttpCaller httpCaller) =>
        new(
            caller,
            this,
            null!,
            httpCaller,
            null!,
            null!,
            null!,
            null!,
            records,
            records,
            records,
            null!,
            null!,
            new ApplicationInfo(),
            null!,
            null!,
            this,
            null!,
            null!,
            null!,
            null!,
            null!,
            null!,
            null!,
            null!,
            null!,
            null!,
            null!,
            null!
        );

    /// <summary>
    /// Hands out the version service whatever is asked for; the cast throws if that is not a T.
    /// </summary>
    T IServiceProvider.GetService<T>() => (T)(object)version;

    /// <summary>
    /// Two interfaces are called IDeviceInfo, so this one needs its longer name. The language tests
    /// rely on the device saying "es".
    /// </summary>
    string Pelliwick.Service.Util.Interface.Device.IDeviceInfo.GetLanguage() => "es";

    string Pelliwick.Service.Util.Interface.Device.IDeviceInfo.GetCountry() => deviceCountry;

    string IDeviceInfo.OsVersion() => throw new NotSupportedException();

    string IDeviceInfo.Model() => throw new NotSupportedException();

    string IDeviceInfo.ManufacturerModel() => throw new NotSupportedException();

    string IDeviceInfo.Type() => throw new NotSupportedException();

    string IDeviceInfo.HardwareId() => throw new NotSupportedException();

    void IDeviceInfo.Idfa(Action<string> callback) => throw new NotSupportedException();

    string IDeviceInfo.PhoneOrTablet() => throw new NotSupportedException();

    /// <summary>
    /// Opens the local languages to the tests, which otherwise could not choose one before the
    /// server has answered.
    /// </summary>
    sealed class Languages(ServiceUtils serviceUtils) : BaseLanguageService(serviceUtils)
    {
        public override IApiEndpoint EndPoint => ApiEndpoint.LanguageList;
        public List<ILanguage> Local => LocalLanguages;
        /// <summary>
        /// The order counts: the ids come from it, and the tests expect "pt" in second place.
        /// </summary>
        protected override IReadOnlyList<string> LocalLanguageCodes => ["en", "pt", "es"];
    }

    sealed class Countries(ServiceUtils serviceUtils) : BaseCountryService(serviceUtils)
    {
        public override IApiEndpoint EndPoint => ApiEndpoint.CountryList;

        protected override void WillChangeCountry(ICountry? country) { }

        /// <summary>
        /// Never calls back, and the answer of BootLaunch in the country test does not wait for it.
        /// </summary>
        protected override void DidChangeCountry(Action<IServiceResponse<bool>> callback) { }
    }

    sealed class Line(Func<bool> isUp) : IHttpCaller
    {
        /// <summary>
        /// Answers before it returns, so the function given sees the service just as it is at the
        /// moment of the check.
        /// </summary>
        public void Get204(Action<bool, IServiceSupportCode> callback, bool silent) =>
            callback(isUp(), new EmptyServiceSupportCode());

        public void PostJson(string url, IHttpData? data, Action<string?, IServiceSupportCode> callback) =>
            throw new NotSupportedException();

        public void PostForm(string url, IHttpData? data, Action<string?, IServiceSupportCode> callback) =>
            throw new NotSupportedException();

        public void GetBytes(string url, Action<byte[]?, IServiceSupportCode> callback) => throw new NotSupportedException();

        public void GetString(string url, Action<string?, IServiceSupportCode> callback) => throw new NotSupportedException();
    }
}
