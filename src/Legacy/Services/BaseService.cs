/*
 * Gives derived services one set of tools, copied from ServiceUtils while the service is being
 * made. A derived class passes ServiceUtils on and can use the tools in its own constructor body,
 * since these initializers run before it. Whatever ServiceUtils must offer has to be set by then:
 * a tool that is null at that moment stays null in this service.
 */
namespace Quorvel.Service;

using Quorvel.DataMapper.Interface;
using Quorvel.Domain.Interface;
using Quorvel.Pelliwick.Service.Util.Interface.Http;
using Quorvel.Service.Interface;
using Quorvel.Service.Util.Interface;
using Quorvel.Service.Util.Interface.Ads;
using IServiceProvider = Quorvel.Pelliwick.Service.Interface.IServiceProvider;

/// <summary>Has at hand what its services work with, as it was when they were made.</summary>
public abstract class BaseService(ServiceUtils serviceUtils) : IService
{
    /// <summary>
    /// Carries state: the language and token set on it go along with the requests of each service
    /// that holds the same caller.
    /// </summary>
    protected IApiCaller ApiCaller { get; } = serviceUtils.ApiCaller;
    /// <summary>
    /// Its language and country codes are in lower case, which matters when they are compared with
    /// the server's.
    /// </summary>
    protected IDeviceInfo DeviceInfo { get; } = serviceUtils.DeviceInfo;
    protected IFileCache FileCache { get; } = serviceUtils.FileCache;
    protected IHttpCaller HttpCaller { get; } = serviceUtils.HttpCaller;
    protected IImageFetcher ImageFetcher { get; } = serviceUtils.ImageFetcher;
    protected ISpriteMaker SpriteMaker { get; } = serviceUtils.SpriteMaker;
    protected IStreamingAssetsReader StreamingAssetsReader { get; } = serviceUtils.StreamingAssetsReader;
    protected IFirebaseManager FirebaseManager { get; } = serviceUtils.FirebaseManager;
    /// <summary>
    /// Typed as the general factory; GetDomainFactory casts it, and throws if the factory is not of
    /// the type asked for.
    /// </summary>
    protected IDomainFactory DomainFactory { get; } = serviceUtils.DomainFactory;
    /// <summary>
    /// Sessions are opened for one piece of work and not kept in the service. Saved records last
    /// once Complete is called.
    /// </summary>
    protected ISessionFactory SessionFactory { get; } = serviceUtils.SessionFactory;
    /// <summary>
    /// Repositories read through the session they are given, so each new session needs its own Get.
    /// </summary>
    protected IRepositoryFactory RepositoryFactory { get; } = serviceUtils.RepositoryFactory;
    protected IEmailSender EmailSender { get; } = serviceUtils.EmailSender;
    protected IApplicationInfo ApplicationInfo { get; } = serviceUtils.ApplicationInfo;
    protected IEnvironmentInfo EnvironmentInfo { get; } = serviceUtils.EnvironmentInfo;
    protected IServiceUtilFactory ServiceUtilFactory { get; } = serviceUtils.ServiceUtilFactory;
    /// <summary>
    /// Leads to other services. BaseLanguageService asks it inside OnlineBoot rather than while
    /// being made, so the version service is not needed before then.
    /// </summary>
    protected IServiceProvider ServiceProvider { get; } = serviceUtils.ServiceProvider;
    protected INotificationManager NotificationManager { get; } = serviceUtils.NotificationManager;
    protected IAppsFlyerManager AppsFlyerManager { get; } = serviceUtils.AppsFlyerManager;
    protected IApplication Application { get; } = serviceUtils.Application;
    /// <summary>
    /// Public, as is AssetBundleReader, so a change to either can touch code beyond the derived
    /// classes.
    /// </summary>
    public IPersistentDataIO PersistentDataIO { get; } = serviceUtils.PersistentDataIO;
    public IAssetBundleReader AssetBundleReader { get; } = serviceUtils.AssetBundleReader;
    protected ICascataDeInterstitial CascataDeInterstitial { get; } = serviceUtils.CascataDeInterstitial;
    protected ICascataDeRewarded CascataDeRewarded { get; } = serviceUtils.CascataDeRewarded;
    protected ICascataDeBanner CascataDeBanner { get; } = serviceUtils.CascataDeBanner;
    protected IMaxSdkManager MaxSdkManager { get; } = serviceUtils.MaxSdkManager;
    protected IFacebookManager FacebookManager { get; } = serviceUtils.FacebookManager;
    protected IGameStoreFetcher GameStoreFetcher { get; } = serviceUtils.GameStoreFetcher;
    protected IGooglePlayManager GooglePlayManager { get; } = serviceUtils.GooglePlayManager;

    /// <summary>The factory of records as the more that it may be; null when there is none.</summary>
    protected T? GetDomainFactory<T>()
        where T : class, IDomainFactory => (T?)DomainFactory;
}
