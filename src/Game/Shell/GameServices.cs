/*
 * Builds the services by hand and binds them in the container, so that all share one database, one
 * caller and one set of repositories. Install prepares storage and the static services first,
 * because the objects built after them read the server address and the store. AnswerQuestions,
 * called from Start, hands functions to lower layers, which can thus ask about the player without
 * knowing the services.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Chest;
using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Interface;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Injection;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Service.Util.Interface;
using Quorvel.Pelliwick.Service.Util.Interface.Api;
using Quorvel.Pelliwick.Service.Util.Interface.Device;
using Quorvel.Pelliwick.Storage;
using Quorvel.Qson;

/// <summary>Joins all services of the game, for a player's folder and a server.</summary>
/// <param name="server">The address at which this game finds its server.</param>
/// <param name="language">The language to play in, where it is not left to the player.</param>
/// <param name="link">The link with which the game was opened.</param>
/// <param name="publicAddress">The address for players on other computers, where it is another one.</param>
public sealed partial class GameServices(
    UserFolder folder,
    string server,
    string? language = null,
    Uri? link = null,
    string? publicAddress = null
) : IGameServices, IPreferenceSources
{
    /// <summary>
    /// Added directly to BaseService.SERVER, with no separator, to form the address that both HTTP
    /// callers are given as their probe.
    /// </summary>
    const string ConnectivityProbe = "generate_204";

    /// <summary>Lives on through a restart, with what is planned and with who listens.</summary>
    readonly NotificationManager notifications = new();

    static GameManager Root => GameManager.Instance;

    /// <summary>
    /// What is built here is new at each call, except for the notifications object, which is passed
    /// in again with its listeners.
    /// </summary>
    public void Install(InstancesContainer container)
    {
        Qsonifier.Setup(new Qsonifier(new QsonConverter()));
        // This object goes along as the source of facts such as the player token, which the
        // preferences ask for through IPreferenceSources.
        UserDefaultsService.Setup(new PreferenceFile(folder), new CredentialFile(folder), this);
        // Takes the server address and must come before the first use of BaseService.SERVER below.
        BaseService.Start(Root, server, folder, publicAddress);
        // Static state outlives an Install, so what is still under way there is dropped before new
        // services exist.
        QuorlyticsService.ForgetWhatIsOnItsWay();
        RewardService.ForgetWhatIsOnItsWay();

        // The store's report is only posted to the stage, so the dialog is raised in the stage's
        // turn and not in the middle of a write.
        Database.Instance.Store.OnDiskFull = static () =>
            Stage.Current.Post(static () => Root.OnceSeen(AlertModalManager.Instance.ShowDiskFull));
        var database = new Database2(Database.Instance.Store);
        var sessions = new SessionFactory(database);
        var repositories = new RepositoryFactory();
        // The factory learns which class stands for which interface before it is handed to the
        // services that use it.
        repositories.RegisterRepository(typeof(ILanguageRepository), typeof(LanguageRepository));
        repositories.RegisterRepository(typeof(ICountryRepository), typeof(CountryRepository));
        repositories.RegisterRepository(typeof(ILocalNotificationRepository), typeof(LocalNotificationRepository));
        repositories.RegisterRepository(typeof(ILocalNotificationLibraryRepository), typeof(LocalNotificationLibraryRepository));
        var probe = BaseService.SERVER + ConnectivityProbe;
        var caller = new ApiCaller(
            new HttpCallerLibrary(probe),
            new HttpCallerEngine(probe),
            Root,
            BaseService.SERVER,
            BaseService.AppVersion,
            DeviceInfo.GetDeviceType()
        );
        var (device, preferences) = (new DeviceInfo(language), new UserDefaults());
        // Kept in a variable because the locale source below asks this same object that the
        // container gives out.
        var languages = new LanguageService2(caller, sessions, repositories, Root, device);
        container.Bind<IDatabase>(database);
        container.Bind<ISession>(new Session2(database));
        container.Bind<ISessionFactory>(sessions);
        container.Bind<IRepositoryFactory>(repositories);
        container.Bind<IApiCaller>(caller);
        container.Bind<IDeviceInfo>(device);
        container.Bind<IUserDefaults>(preferences);
        container.Bind<ILanguageService>(languages);
        container.Bind<IAnalyticsService>(new AnalyticsService());
        container.Bind<ICountryService>(new CountryService2(caller, sessions, repositories, Root, device, preferences));
        container.Bind<INotificationManager>(notifications);
        // Gets the same notifications object that is bound above, so what is planned through
        // either ends up in one place.
        container.Bind<INotificationService>(
            new NotificationService(caller, sessions, repositories, Root, preferences, notifications)
        );
        container.Bind<ILibraryService>(new LibraryService());

        // Set as functions, so the answer comes from the service when it is asked for and not from
        // the moment of installation.
        PlayerLocale.Source = () => languages.GetPlayerLanguage().Locale;
        // The invariant form keeps the code independent of the system's culture: under Turkish
        // rules "id" would become "İD" instead of "ID".
        DeviceCountry.Source = () => device.GetCountry().ToUpperInvariant();
        // Comes last because of a circle: the language service needs the caller to exist, and the
        // caller needs the language that this service finds.
        caller.SetupLanguage(PlayerLocale.Code);
    }

    /// <summary>What lies below the services asks of them.</summary>
    static void AnswerQuestions()
    {
        // Looks the player up at each question, so it follows a change of player and gives null
        // while there is none.
        LoadingInfosController.PlayerId = static () => PlayerService.GetPlayer()?.Id;
        PreloaderController.FirstLoading = AnalyticsService.FrFirstLoading;
        LoadingTextController.SlowLoading = AnalyticsService.LoadingDemorado;
        KeyboardFacts.PreferredLayout = static () => PlayerService.GetDevice().PreferedKeyboardLayout;
        KeyboardFacts.KoreanKeys = GrupoABService.KoreanSubsetSize;
        SkipChestAnimationController.CanSkipChestAnimations = GrupoABService.CanSkipChestAnimations;
        ConfigService.AskForUpdate = static message => AlertModalManager.Instance.ShowMustUpdate(message);
    }
}
