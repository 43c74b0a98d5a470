namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Util.Http;

/// <summary>Tells what the player does to those who may know it.</summary>
public sealed partial class AnalyticsService : BaseService
{
    const string Controller = "analytics";
    const string ActionTrackAnonymous = Controller + "/TrackA";

    static readonly Kept<IEventSink?> firebase = new();
    static readonly Kept<IEventSink?> appsFlyer = new();
    static readonly Kept<IEventSink?> batches = new();
    static readonly Kept<bool> initialized = new();
    static readonly Kept<bool> lateAppsFlyerCampaign = new();
    static readonly Kept<AnalyticsParametersCache> parametersCache = new(static () => new());
    static readonly Kept<FreeTokensBtnOrigin> statePlcmtFreeTokensBtnOrigin = new();
    static readonly Kept<bool> statePlcmtFreeTokensBottomMenuVisible = new();

    /// <summary>From where the shop with the free coins was opened.</summary>
    public enum FreeTokensBtnOrigin
    {
        UNDEFINED,
        MODAL_OOT,
        GAMEPLAY,
        MAP,
        PACKS,
        MENU_BOTTOM,
    }

    public enum SwitchState
    {
        OFF,
        ON,
    }

    /// <summary>The analytics of the mobile backend; null where there are none.</summary>
    public static ref IEventSink? Firebase => ref firebase.Value;

    /// <summary>Knows by which advertisement players came; null where nobody does.</summary>
    public static ref IEventSink? AppsFlyer => ref appsFlyer.Value;

    /// <summary>Collects events for the game's own server.</summary>
    public static ref IEventSink? Batches => ref batches.Value;

    /// <summary>Stays true for as long as the program runs, also when the game restarts.</summary>
    public static ref bool Initialized => ref initialized.Value;

    /// <summary>
    /// The server has been asked for what depends on the player's campaign. One that comes now must be told to it.
    /// </summary>
    public static ref bool LateAppsFlyerCampaign => ref lateAppsFlyerCampaign.Value;

    public static ref AnalyticsParametersCache ParametersCache => ref parametersCache.Value;

    public static ref FreeTokensBtnOrigin StatePlcmtFreeTokensBtnOrigin => ref statePlcmtFreeTokensBtnOrigin.Value;

    public static ref bool StatePlcmtFreeTokensBottomMenuVisible => ref statePlcmtFreeTokensBottomMenuVisible.Value;

    /// <summary>Does nothing until the player has agreed to the terms.</summary>
    public static void Initialize()
    {
        if (Initialized || GdprService.ShouldShowGdpr())
            return;
        var player = PlayerService.GetPlayer();
        if (player is not null)
            SetPlayerId(player.Id);
        Firebase?.Initialize(player?.Id);
        Batches?.Initialize(player?.Id);
        if (player is not null)
            InitAppsFlyer(player.Id);
        Initialized = true;
        ProcessAppsflyerConversionData(earlyConversionData.Value);
    }

    public static void TrackEvent(AnalyticsEvent ev)
    {
        if (ev.Firebase && Initialized)
            FirebaseCustomEvent(ev.Name, ev.Parameters);
        if (ev.AppsFlyer && Initialized)
            LogEvent(AppsFlyer, ev.AppsFlyerName, ev.Parameters);
        if (!ev.Backend)
            return;
        if (ev.Anonymous)
            TrackAnonymously(ev);
        else if (Initialized)
            LogEvent(Batches, ev.Name, ev.Parameters);
    }

    /// <summary>What fails there does not concern the player.</summary>
    static void LogEvent(IEventSink? sink, string name, Dictionary<string, string> parameters)
    {
        try
        {
            sink?.LogEvent(name, parameters);
        }
        catch (Exception fault)
        {
            CrashlyticsCrash(fault);
        }
    }

    public static void FirebaseCustomEvent(string eventName, Dictionary<string, string> eventParameters)
    {
        try
        {
            Firebase?.LogEvent(eventName, eventParameters);
        }
        catch (Exception fault)
        {
            CrashlyticsLog("[AnalyticsService] crash when tacking event " + eventName);
            CrashlyticsLog("[AnalyticsService] fix firebase dependencies running? " + Firebase!.Initializing);
            CrashlyticsCrash("firebase_log_event", fault.Message, fault.StackTrace ?? "");
        }
    }

    public static void UpdateProgress() => ParametersCache.LoadPuzzleNumber();

    public static void UpdateDificuldadeDoPuzzle() => ParametersCache.LoadDificuldadeDoPuzzle();

    public static void UpdateLanguage()
    {
        ParametersCache.LoadLanguage();
        ParametersCache.LoadPuzzleNumber();
    }

    public static void UpdateCountry() => ParametersCache.LoadCountry();

    static void TrackAnonymously(AnalyticsEvent ev)
    {
        var form = new WebForm();
        form.AddField("eventName", ev.Name);
        foreach (var (key, value) in ev.Parameters)
            form.AddField($"eventParams[{key}]", value);
        Post(ActionTrackAnonymous, form, static _ => { });
    }

    static void TrackOnFirstRun(AnalyticsEvent ev)
    {
        if (UserDefaultsService.IsFirstRun())
            TrackEvent(ev);
    }
}
