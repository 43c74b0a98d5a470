/*
 * Takes the services through the game's life. Start connects the backends, the advertisements and
 * the internet handler, then loads what the services need; Resume and Pause follow the player's
 * coming and going, and Quit ends the storage work. Work left over from earlier is sent by
 * DoScheduledAPICalls, either when the connection returns or when Resume finds it up. Resume also
 * calls Refresh, held back by lastRefresh and skipsNextRefresh, while justBooted keeps some steps
 * out of the first round.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Launch;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Interface;
using Quorvel.Pelliwick.Util.Ad;
using Quorvel.Pelliwick.Util.Quorlytics;

// While the game runs: what happens at its start, when the player leaves and when he comes back.
public sealed partial class GameServices
{
    /// <summary>
    /// Measured by Resume without regard to direction. After a refresh at 12:00, a return at 12:09
    /// does nothing and one at 12:10 refreshes; a clock set back to 11:40 is 20 minutes away and
    /// refreshes too.
    /// </summary>
    static readonly TimeSpan BetweenRefreshes = TimeSpan.FromMinutes(10);

    /// <summary>
    /// Holds the default date until the first Refresh, so the first Resume that gets as far as the
    /// check refreshes.
    /// </summary>
    DateTime lastRefresh;
    /// <summary>
    /// Stays true until the end of the first Refresh; until then Resume does not initialize
    /// advertisements and Refresh leaves the player's profile alone.
    /// </summary>
    bool justBooted = true,
        skipsNextRefresh;

    public void Start()
    {
        CrashReports.Breadcrumb("[GameManager] OnApplicationStart");
        AnswerQuestions();
        SpeakAsTold();
        var (advertisements, batches) = (new HouseAds(), new Quorlytics());
        Root.Element.Add([
            new InternetService().On("InternetService"),
            batches.On("Quorlytics"),
            advertisements.On("Advertisements", Place.Fill),
        ]);
        // The component must be handed over before AdService.Initialize is called, here or in
        // Resume.
        AdService.Setup(advertisements);
        // Resume relies on this handler: when there is no internet it only asks for a check, and
        // the change to OK sends the waiting work from here.
        InternetService.Instance.OnInternetStatusChanged += static (_, status) =>
        {
            if (status.State == InternetService.InternetState.OK)
                DoScheduledAPICalls();
        };
        Root.Stage.Quitting += Quit;
        UserDefaultsService.SetFirstRun();
        // One object serves analytics, remote configuration and push messages. These are assigned
        // before AnalyticsService.Initialize and the notification service's Initialize, which come
        // below.
        var backend = new FirebaseManager(new LocalBackend(folder));
        (AnalyticsService.Firebase, AnalyticsService.AppsFlyer, AnalyticsService.Batches) = (
            backend,
            new LocalAttribution(),
            batches
        );
        (RemoteConfigService.Source, NotificationService.Push) = (backend, backend);
        AnalyticsService.Initialize();
        AnalyticsService.DeviceAnalytics();
        FacebookService.Initialize();
        if (link is not null)
            DeepLinkService.Receive(link);
        Root.GetService<INotificationService>().Initialize();
        UserDefaultsService.ResetDailyKeys();
        UserDefaultsService.UpdateLastPlayedDate();
        var device = PlayerService.GetDevice();
        SoundManager.Instance!.Init(device.Sounds, device.Music);
        DnaService.AppBoot();
        ImageDownloadService.Init();
        AssetBundleDownloadService.Init();
        // When this check says no, advertisements wait for the first Resume after a Refresh has
        // cleared justBooted.
        if (UserDefaultsService.CheckLastVersion())
            AdService.Instance.Initialize();
        CrashReports.Breadcrumb("[GameManager] OnApplicationStart Finish");
        AnalyticsService.AppBoot();
    }

    /// <summary>
    /// A link that arrives while the game runs is looked at for an invite at once; one given at
    /// start is only received there, and the check comes with a later step such as Resume.
    /// </summary>
    public void Open(Uri link)
    {
        DeepLinkService.Receive(link);
        ShareService.CheckAppInvite(consumeIfSuccess: true);
    }

    public GameManager.SceneData Relaunch() => new LaunchSceneData(isRestart: true);

    public void SignOut()
    {
        FacebookService.Network.LogOut();
        SocialService.DeleteGame(null);
    }

    public void ForgetConsent() => GdprService.ForgetAcceptedLocally();

    public void Resume()
    {
        // Each step waits for the one before: the library is synchronized, then scheduled powerups
        // are consumed, then the current scene shows what was collected, and its end updates the
        // token displays. Without a scene the last step falls away, and after a return from
        // Facebook the whole chain does.
        PlayerService.AppAberto(static _ =>
        {
            if (!FacebookService.AppHiddenByFacebook)
                new LibraryService().SincronizarRevu(
                    callback: static (_, _) =>
                        PowerupService.ConsumirPowerupsAgendados(static _ =>
                            SceneController.Current?.ShowCollectModal(Root.UpdateTokenDisplays)
                        )
                );
        });
        PlayerMetricsService.OpenedApp();
        ShareService.CheckAppInvite(consumeIfSuccess: true);
        if (!justBooted)
            AdService.Instance.Initialize();
        // Works for one return only. The connection check, the reminders and the refresh are left
        // out, while the steps above have already run; lastRefresh stays as it was, so the next
        // return can still refresh.
        if (skipsNextRefresh)
        {
            skipsNextRefresh = false;
            return;
        }
        // The end of an outage tells of itself.
        if (InternetService.Instance.HasInternet())
            InternetService.Instance.CheckInternetNow(static available =>
            {
                if (available)
                    DoScheduledAPICalls();
            });
        else
            InternetService.Instance.CheckInternetNow(null);
        var reminders = Root.GetService<INotificationService>();
        // Reminders are for the time away: Pause plans them, and coming back withdraws them.
        reminders.UnscheduleAll();
        reminders.ApplicationDidBecomeActive();
        // The clock may have been set back meanwhile.
        if ((DateTimeProvider.Now - lastRefresh).Duration() >= BetweenRefreshes)
            Refresh();
    }

    public void Pause()
    {
        Root.GetService<INotificationService>().ScheduleAll();
        PlayerProfileService.Offline();
    }

    public void SkipNextRefresh() => skipsNextRefresh = true;

    /// <summary>
    /// Takes effect at the next Resume that is not skipped, not at once.
    /// </summary>
    public void ForgetLastRefresh()
    {
        lastRefresh = default;
        UserDefaultsService.SetLastGroupABUpdateTime(-1);
    }

    /// <summary>Who has played before has a language already.</summary>
    void SpeakAsTold()
    {
        // Nothing changes when no language was given, when it is spoken already, or when the
        // service's list has no such locale; otherwise the match is kept in wanted.
        if (
            language is null
            || PlayerLocale.Code == language
            || Root.GetService<ILanguageService>().List().Find(one => one.Locale == language) is not { } wanted
        )
            return;
        // The language changes first, so that the translations are loaded for the new one.
        LanguageChange.Begin(wanted);
        Localizable.Instance.LoadTranslations();
    }

    /// <summary>
    /// The store is told to write before the stage is given the background work to wait for, so
    /// that the writing can be part of what is waited for.
    /// </summary>
    static void Quit()
    {
        Database.Instance.Store.ReturnToDisk();
        Root.Stage.FinishBeforeEnd(Background.WhenDone(Root.Stage));
    }

    /// <summary>Sends what could not be sent before.</summary>
    static void DoScheduledAPICalls()
    {
        // Called from both the internet handler and Resume, so each step must bear being repeated.
        // The steps are started in turn without waiting for replies, except that powerups are
        // consumed only after the library has answered.
        PlayerService.SincronizarProgressoComBackend(null);
        Root.GetService<ILibraryService>()
            .SincronizarRevu(callback: static (_, _) => PowerupService.ConsumirPowerupsAgendados(null));
        AchievementService.TrackearAchievementsAgendados();
        DnaService.TrackScheduledDnaInfos();
        PacksService.TrackearCompletarPackFasesAgendados();
        RewardService.ClaimScheduledAdRewards();
        PlayerService.EnsureAgeWasSentToBackend();
        new PuzzleCrosswordService().TrackearFasesCrosswordAgendadas();
        ShareService.CheckAppInvite(consumeIfSuccess: true);
    }

    void Refresh()
    {
        // Noted before the calls go out, so a failed one is not repeated by Resume until the
        // interval has passed or ForgetLastRefresh is called.
        lastRefresh = DateTimeProvider.Now;
        AchievementService.Update(null);
        Root.GetService<INotificationService>().UpdateLocalNotifications();
        ConfigService.CheckVersion();
        ConfigService.UpdateGlobalSettings(null);
        PowerupService.UpdateConfig(null);
        Root.GetService<ILanguageService>().UpdateLanguages(static _ => { });
        ServerStringService.UpdateServerStrings(null);
        Root.GetService<ICountryService>().UpdateCountries(null, false);
        PuzzleService.UpdateMundosResumo(null);
        PacksService.UpdateCollectionsResumo(null);
        PacksService.CarregarModalNovosPacks();
        // The map chest is asked for only in the callback of the progress synchronization, unlike
        // the other updates, which do not wait for each other.
        PlayerService.SincronizarProgressoComBackend(static () => MapChestService.UpdateMapChest(null));
        PlayerService.SincronizarProgressoJogadaGuiada();
        PlayerService.GetRespondeuModalIdade();
        ProductService.UpdateProducts(null);
        DnaService.Update(null);
        GdprService.Update(null);
        GrupoABService.UpdateHourly();
        ClueScannerService.GetConfig();
        SecretMessageService.GetConfig();
        RemoteConfigService.UpdateRemoteConfigs();
        PlayerProfileService.ValidateEquippedAvatar();
        PlayerProfileService.UpdateAvatarConfig(null);
        // The login state is passed on only when Facebook is initialized; null stands for not
        // known, which differs from false.
        if (!justBooted)
            PlayerProfileService.RefreshMyProfile(FacebookService.IsInitialized ? FacebookService.IsLoggedIn : null, false, null);
        new StreakService().RefreshDailyStreakInfo(false, null);
        // Must stay behind the check above, or the first round would refresh the profile as well.
        justBooted = false;
    }

    /// <summary>
    /// These members answer UserDefaultsService, which receives this object in Install. They are
    /// computed at each request, so a change of player, language or country shows without another
    /// setup.
    /// </summary>
    int IPreferenceSources.VersionCode => DeviceInfo.GetVersionCode();
    string IPreferenceSources.DeviceId => $"{PlayerService.GetDevice().Id}";
    string? IPreferenceSources.PlayerToken => PlayerService.GetPlayer()?.Token.ToString();
    string? IPreferenceSources.LanguageId => LanguageService.GetLanguage()?.Id.ToString();
    /// <summary>
    /// Gives an empty text, not null, while no country is known, unlike the player token and the
    /// language.
    /// </summary>
    string IPreferenceSources.CountryCode => CountryService.GetCountry()?.CountryCode ?? "";
    string? IPreferenceSources.SocialAccessToken => null;

    void IPreferenceSources.SetUserSawDailyPreviously() => RewardService.SetUserSawDailyPreviously();

    void IPreferenceSources.SaveToCloud(string value, string key) => CloudService.Save(value, key);

    void IPreferenceSources.DeleteCloud() => CloudService.DeleteAll();
}
