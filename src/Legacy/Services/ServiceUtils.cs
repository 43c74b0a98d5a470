/*
 * Bundles the collaborators that the services share, so that a service takes one constructor
 * argument instead of a long row of them. InternetService and VersionService hand the bundle on to
 * BaseService and then use inherited names such as HttpCaller or SessionFactory. Nothing is made,
 * checked or started here: each property keeps the reference that the constructor was given. Only
 * ServiceProvider can be replaced afterwards; changing another collaborator takes a new bundle.
 */
namespace Quorvel.Service;

using Quorvel.DataMapper.Interface;
using Quorvel.Domain.Interface;
using Quorvel.Domain.Interface.Events;
using Quorvel.Pelliwick.Service.Util.Interface.Http;
using Quorvel.Service.Interface;
using Quorvel.Service.Util.Interface;
using Quorvel.Service.Util.Interface.Ads;
using IServiceProvider = Quorvel.Pelliwick.Service.Interface.IServiceProvider;

/// <summary>All that the services work with.</summary>
public sealed class ServiceUtils(
    IApiCaller apiCaller,
    IDeviceInfo deviceInfo,
    IFileCache fileCache,
    IHttpCaller httpCaller,
    IImageFetcher imageFetcher,
    ISpriteMaker spriteMaker,
    IStreamingAssetsReader streamingAssetsReader,
    IFirebaseManager firebaseManager,
    IDomainFactory domainFactory,
    ISessionFactory sessionFactory,
    IRepositoryFactory repositoryFactory,
    IDomainEventsWrapper domainEventsWrapper,
    IEmailSender emailSender,
    IApplicationInfo applicationInfo,
    IEnvironmentInfo environmentInfo,
    IServiceUtilFactory serviceUtilFactory,
    IServiceProvider serviceProvider,
    INotificationManager notificationManager,
    IAppsFlyerManager appsFlyerManager,
    IApplication application,
    IPersistentDataIO persistentDataIO,
    IAssetBundleReader assetBundleReader,
    ICascataDeInterstitial cascataDeInterstitial,
    ICascataDeRewarded cascataDeRewarded,
    ICascataDeBanner cascataDeBanner,
    IMaxSdkManager maxSdkManager,
    IFacebookManager facebookManager,
    IGameStoreFetcher gameStoreFetcher,
    IGooglePlayManager googlePlayManager
)
{
    /// <summary>
    /// InternetService registers itself here during BootPreConsent, as the one to ask about the
    /// connection.
    /// </summary>
    public IApiCaller ApiCaller { get; } = apiCaller;
    public IDeviceInfo DeviceInfo { get; } = deviceInfo;
    public IFileCache FileCache { get; } = fileCache;
    /// <summary>
    /// InternetService sends its repeated Get204 look through this, with silent set.
    /// </summary>
    public IHttpCaller HttpCaller { get; } = httpCaller;
    public IImageFetcher ImageFetcher { get; } = imageFetcher;
    public ISpriteMaker SpriteMaker { get; } = spriteMaker;
    public IStreamingAssetsReader StreamingAssetsReader { get; } = streamingAssetsReader;
    public IFirebaseManager FirebaseManager { get; } = firebaseManager;
    /// <summary>
    /// VersionService creates a version with this when the repository returns none.
    /// </summary>
    public IDomainFactory DomainFactory { get; } = domainFactory;
    /// <summary>
    /// Whoever takes a session from here completes it too: VersionService opens one for each of its
    /// two steps and ends both with Complete.
    /// </summary>
    public ISessionFactory SessionFactory { get; } = sessionFactory;
    /// <summary>
    /// A repository is asked for together with a session, so a session from SessionFactory has to
    /// exist first.
    /// </summary>
    public IRepositoryFactory RepositoryFactory { get; } = repositoryFactory;
    public IDomainEventsWrapper DomainEventsWrapper { get; } = domainEventsWrapper;
    public IEmailSender EmailSender { get; } = emailSender;
    /// <summary>
    /// Its Version is what VersionService takes as the running version at launch.
    /// </summary>
    public IApplicationInfo ApplicationInfo { get; } = applicationInfo;
    public IEnvironmentInfo EnvironmentInfo { get; } = environmentInfo;
    /// <summary>
    /// FacebookManager gets this interface through its own constructor, not through the bundle.
    /// </summary>
    public IServiceUtilFactory ServiceUtilFactory { get; } = serviceUtilFactory;

    /// <summary>Can be set later: it knows services that are made with this.</summary>
    public IServiceProvider ServiceProvider { get; set; } = serviceProvider;

    public INotificationManager NotificationManager { get; } = notificationManager;
    public IAppsFlyerManager AppsFlyerManager { get; } = appsFlyerManager;
    /// <summary>
    /// EmailSender is handed the same interface directly and opens its addresses with it.
    /// </summary>
    public IApplication Application { get; } = application;
    public IPersistentDataIO PersistentDataIO { get; } = persistentDataIO;
    public IAssetBundleReader AssetBundleReader { get; } = assetBundleReader;
    public ICascataDeInterstitial CascataDeInterstitial { get; } = cascataDeInterstitial;
    public ICascataDeRewarded CascataDeRewarded { get; } = cascataDeRewarded;
    public ICascataDeBanner CascataDeBanner { get; } = cascataDeBanner;
    public IMaxSdkManager MaxSdkManager { get; } = maxSdkManager;
    public IFacebookManager FacebookManager { get; } = facebookManager;
    public IGameStoreFetcher GameStoreFetcher { get; } = gameStoreFetcher;
    public IGooglePlayManager GooglePlayManager { get; } = googlePlayManager;
}
