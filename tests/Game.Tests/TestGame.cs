/*
 * Builds the services on a test server, a temporary folder and a clock the test controls, so that
 * a test can drive them without the real application. The constructor first sets the static hooks
 * and the store, then fills the container step by step, because later services resolve earlier
 * ones from it. The class also plays the application, the device and the listener for server
 * replies: it answers with fixed values and notes requests in Asked. Dispose takes everything down
 * again, ending with the folder.
 */
namespace Quorvel.Pelliwick.Tests;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Interface;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Injection;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Service.Util.Interface;
using Quorvel.Pelliwick.Service.Util.Interface.Api;
using Quorvel.Pelliwick.Service.Util.Interface.Device;
using Quorvel.Pelliwick.Storage;
using Quorvel.Pelliwick.Tests.Api;
using Quorvel.Pelliwick.Tests.Menus;
using Quorvel.Qson;

/// <summary>A stage, a server that says what the test wants, and everything below the screens in a folder of its own.</summary>
sealed class TestGame : IApplicationRoot, IApiResponseStatusListener, IDeviceInfo, IPreferenceSources, IDisposable
{
    readonly InstancesContainer container = new();

    public TestGame()
    {
        // The properties below already have their values here, since initialisers run before the
        // constructor's body. The clock is read at each call, so moving it takes effect at once.
        CrashReports.BreadcrumbHandler = Breadcrumbs.Add;
        DateTimeProvider.UtcNowHandler = () => Clock.Now;
        UserDefaultsService.Setup(new PreferenceFile(Folder), new CredentialFile(Folder), this);
        BaseService.Start(this, Server.Url, Folder, "https://words.example/");
        // One store serves both paths: code that goes through Database.Instance and services that
        // get it through the session factory.
        Database.Instance.Store = Store = new(Path.Combine(Folder.Path, "test.db"));

        var repositories = new RepositoryFactory();
        repositories.RegisterRepository(typeof(ILanguageRepository), typeof(LanguageRepository));
        repositories.RegisterRepository(typeof(ICountryRepository), typeof(CountryRepository));
        var caller = new ApiCaller(
            new HttpCallerLibrary(Server.Url),
            new HttpCallerEngine(Server.Url),
            this,
            Server.Url,
            BaseService.AppVersion,
            "Android"
        );
        container.Bind<IApiCaller>(caller);
        // Has to be bound before the services below, which fetch it from the container while they
        // are being built.
        container.Bind<ISessionFactory>(new SessionFactory(new Database2(Store)));
        container.Bind<ILanguageService>(new LanguageService2(caller, GetService<ISessionFactory>(), repositories, this, this));
        container.Bind<ICountryService>(
            new CountryService2(caller, GetService<ISessionFactory>(), repositories, this, this, new UserDefaults())
        );
        container.Bind<IAnalyticsService>(new AnalyticsService());
        container.Bind<ILibraryService>(new LibraryService());
        // Both notification repositories are registered before the service that receives the
        // factory.
        repositories.RegisterRepository(typeof(ILocalNotificationRepository), typeof(LocalNotificationRepository));
        repositories.RegisterRepository(typeof(ILocalNotificationLibraryRepository), typeof(LocalNotificationLibraryRepository));
        container.Bind<INotificationService>(
            new NotificationService(caller, GetService<ISessionFactory>(), repositories, this, new UserDefaults(), Notifications)
        );
        // Needs the language service, which is bound by now; the language found there is then used
        // by the caller for its requests.
        caller.SetupLanguage(GetService<ILanguageService>().GetPlayerLanguage().Locale);
        // Puts InternetService on the stage; Host, Dispose and the handling of a lost connection
        // reach it through its Instance.
        Player.Show(new Element("Internet") { new InternetService() });
    }

    public Player Player { get; } = new();
    public TestServer Server { get; } = new();
    public UserFolder Folder { get; } = new(Path.Combine(Path.GetTempPath(), Path.GetRandomFileName()));
    public DocumentStore Store { get; }

    /// <summary>The game's, and the server's that is started with it.</summary>
    public TestClock Clock { get; } = new();

    /// <summary>
    /// Filled by the crash report hook, so tests can check what was logged along the way.
    /// </summary>
    public List<string> Breadcrumbs { get; } = [];

    public NotificationList Notifications { get; } = new();

    /// <summary>What was asked of the application around the services.</summary>
    public List<string> Asked { get; } = [];

    public T GetService<T>() => container.Resolve<T>();

    /// <summary>
    /// The services and the stage stop before the server and the store they use, and the store
    /// closes before its folder is deleted, as an open database file can block that.
    /// </summary>
    public void Dispose()
    {
        IotService.Restart();
        InternetService.Instance.Destroy();
        Player.Dispose();
        Server.Dispose();
        Store.Dispose();
        Directory.Delete(Folder.Path, true);
    }

    bool IApplicationRoot.ShouldUseLowQualityMaps => false;

    /// <summary>
    /// Offers the one component that is on the stage from the start.
    /// </summary>
    Component IApplicationRoot.Host => InternetService.Instance;

    void IApplicationRoot.SignOut() => Asked.Add("sign out");

    void IApplicationRoot.ForgetConsent() => Asked.Add("forget consent");

    void IApplicationRoot.Restart() => Asked.Add("restart");

    void IApplicationRoot.PreShowAd() => Asked.Add("advertisement");

    void IApplicationRoot.PostShowAd() => Asked.Add("back from it");

    /// <summary>
    /// Throws so that a server message which the test did not plan for is not swallowed.
    /// </summary>
    void IApiResponseStatusListener.OnMessageReceived(string msg) => throw new NotSupportedException();

    /// <summary>
    /// Acts for real instead of adding to Asked: a rejected login runs the deletion in BaseService.
    /// </summary>
    void IApiResponseStatusListener.OnAuthenticationError() => BaseService.DeleteThis(true);

    void IApiResponseStatusListener.OnMaintenance() { }

    void IApiResponseStatusListener.OnMustUpdate() { }

    void IApiResponseStatusListener.OnRequestFailedBeacauseNoInternet() => InternetService.Instance.StartCheckInternetRoutine();

    void IApiResponseStatusListener.OnBadRequest() => Asked.Add("bad request");

    /// <summary>
    /// A fixed device language and country keep the results independent of the machine that runs
    /// the tests.
    /// </summary>
    string IDeviceInfo.GetLanguage() => "pt";

    string IDeviceInfo.GetCountry() => "br";

    int IPreferenceSources.VersionCode => 150;
    string IPreferenceSources.DeviceId => "device";
    /// <summary>
    /// Null here and in the sources below means that the game starts without a token, a chosen
    /// language or a social login.
    /// </summary>
    string? IPreferenceSources.PlayerToken => null;
    string? IPreferenceSources.LanguageId => null;
    string IPreferenceSources.CountryCode => "BR";
    string? IPreferenceSources.SocialAccessToken => null;

    void IPreferenceSources.SetUserSawDailyPreviously() { }

    void IPreferenceSources.SaveToCloud(string value, string key) { }

    void IPreferenceSources.DeleteCloud() { }
}
