/*
 * Reports what happens at launch, in the first run, on the home screen, in the wallet and around
 * pushes. Each method builds an AnalyticsEvent under a fixed name, adds parameters where it has
 * them, marks extra receivers with ToBackend or ToAppsFlyer, and passes it on. Here the names that
 * start with fr_ go through TrackOnFirstRun and the others through TrackEvent. Nothing is checked
 * or remembered, so the caller alone decides when an event is due.
 */
namespace Quorvel.Pelliwick.Service;

// The start of the game, the home screen, the wallet and opened messages.
public sealed partial class AnalyticsService
{
    public static void AppBoot() => TrackEvent(new("app_boot"));

    public static void FrOpenApp() => TrackOnFirstRun(new("fr_open_app"));

    public static void FrFirstLoading() => TrackOnFirstRun(new("fr_first_loading"));

    public static void FrStartIntro() => TrackOnFirstRun(new("fr_start_intro"));

    public static void FrFinishIntro() => TrackOnFirstRun(new("fr_finish_intro"));

    public static void HomeOpen() => TrackEvent(new("home_open"));

    public static void HomePlay() => TrackEvent(new("home_play"));

    public static void StartScreenFacebookLogin() => TrackEvent(new("startscreen_facebook_login"));

    public static void BmFacebookLoginConnectBt() => TrackEvent(new("bm_facebook_login_connect_bt"));

    public static void BmDailyRewardCollectBt() => TrackEvent(new("bm_daily_reward_collect_bt"));

    public static void ModalNtwErrorApprd(string errorCode) =>
        TrackEvent(new AnalyticsEvent("modal_ntw_error_apprd").With("error_code", errorCode).ToBackend());

    public static void ModalMorePuzzlesUpdateBt() => TrackEvent(new("modal_more_puzzles_update_bt"));

    public static void ModalMorePuzzlesNotNowBt() => TrackEvent(new("modal_more_puzzles_not_now_bt"));

    /// <summary>
    /// The amount travels under the key "qtd"; whoever reads the data looks for that key, not for
    /// the parameter's name.
    /// </summary>
    public static void ReceivedCoins(int amount) =>
        TrackEvent(new AnalyticsEvent("received_coins").With("qtd", amount).ToBackend());

    public static void CoinsBelow10() => TrackEvent(new AnalyticsEvent("coins_below_10").ToBackend());

    /// <summary>
    /// The balance is not looked at here, so call it only when the coins have really run out.
    /// </summary>
    public static void ZeroCoins() => TrackEvent(new AnalyticsEvent("0_coins").ToAppsFlyer().ToBackend());

    public static void GeneralPush(string pushType) => TrackEvent(new AnalyticsEvent("general_push").With("push_type", pushType));

    public static void GeneralPushAllowIos() =>
        TrackEvent(new AnalyticsEvent("general_push_allow_ios").ToAppsFlyer().ToBackend());

    public static void LoadingDemorado(string sceneName) =>
        TrackEvent(new AnalyticsEvent("loading_demorado").With("scene_name", sceneName).ToBackend());

    /// <summary>
    /// The launch time goes out in milliseconds with its fraction, so 1.5 seconds become 1500. The
    /// size is passed on as given, in the caller's unit.
    /// </summary>
    public static void Benchmark(TimeSpan launchTime, long dbSize) =>
        TrackEvent(
            new AnalyticsEvent("benchmark").With("launch_time", launchTime.TotalMilliseconds).With("db_size", dbSize).ToBackend()
        );
}
