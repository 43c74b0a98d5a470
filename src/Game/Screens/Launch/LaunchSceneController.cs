/*
 * Runs the launch from the first picture to the next scene. Init() waits, then SetupConnect()
 * prepares the checks and Connect() walks them, fixing one at a time through CheckIfNowOk(). When
 * none is left, the account step leads to FadePreloader(), then AfterConnectComplete() picks the
 * way on, and FinishConnect() starts the remaining services and goes to the film or to the home
 * scene. CurrentLaunchableBeingTested and fixes keep the place between callbacks, so that a retry
 * does not begin from the top.
 */
namespace Quorvel.Pelliwick.Controller.Launch;

using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Vfx;
using LoadMode = Quorvel.Pelliwick.Controller.Loading.PreloaderController.LoadMode;

/// <summary>The first screen. It gets from the server what the game lacks, and knows where the player goes from here.</summary>
public sealed partial class LaunchSceneController : SceneController<LaunchSceneData>
{
    /// <summary>An answer that does not help is not asked for without end.</summary>
    const int MostFixes = 3;

    /// <summary>
    /// Static, so it can be set before this screen exists and does not go away with it.
    /// </summary>
    static readonly Kept<Action?> shortcut = new();

    /// <summary>Opens another screen than the one that would follow.</summary>
    public static ref Action? Shortcut => ref shortcut.Value;

    /// <summary>
    /// Taken when the controller is made; FinishConnect() measures the whole launch from it,
    /// including time spent in dialogs.
    /// </summary>
    readonly DateTime startedAt = DateTimeProvider.UtcNow;
    LaunchCheckable[] checks = [];
    Tween? introTween,
        progressTextTween;
    /// <summary>
    /// Successes reported in a row for the current check while its test still fails.
    /// </summary>
    int fixes;

    public required Picture Logo { get; init; }

    public required PreloaderProgressBarVfx ProgressBar { get; init; }

    public required Label ProgressText { get; init; }

    public required LoadingTextController LoadingText { get; init; }

    public required LoadingInfosController Infos { get; init; }

    /// <summary>From 0 to 1; it never goes back.</summary>
    public float MaximumLoadAchieved { get; private set; }

    /// <summary>
    /// Found out once in SetupConnect(). It stays true after the fixes, so that Connect() keeps
    /// walking the list on each return.
    /// </summary>
    public bool MustLoadSomething { get; private set; }

    /// <summary>Nobody has played here before, so the film comes first.</summary>
    public bool FirstLogin { get; private set; }

    public bool IsFirstRunAfterUpdate { get; private set; }

    /// <summary>
    /// Index into checks; -1 until Connect() begins the walk.
    /// </summary>
    public int CurrentLaunchableBeingTested { get; private set; } = -1;

    protected override bool WelcomesPlayers => false;

    public override void Init(LaunchSceneData data)
    {
        GetCanvasScaleFactor();
        Infos.Setup(SceneCanvas);
        // The scene is built with an unseen logo. A restart shows it at once, and a fresh start
        // fades it in.
        if (data.IsRestart)
            Logo.Alpha = 1;
        else
            introTween = Logo.FadeTo(1, 0.5);
        this.RunDelayed(2.5, () => SetReady(SetupConnect));
    }

    public override void ShowCollectModal(Action? onNothingToShow) { }

    /// <summary>
    /// Back is ignored here.
    /// </summary>
    public override void OnBack() { }

    protected override void Destroyed()
    {
        VfxUtils.KillTween(introTween);
        VfxUtils.KillTween(progressTextTween);
    }

    void SetupConnect()
    {
        checks = MakeChecks();
        CurrentLaunchableBeingTested = -1;
        // Stored before any fix runs, so ShowTrouble() keeps the same answer for the whole launch.
        // A first run is left out, as a new install is no update.
        IsFirstRunAfterUpdate =
            UserDefaultsService.IsDifferentVersionFromLastSuccessfulAppBoot() && !UserDefaultsService.IsFirstRun();
        Tell("will init GdprService.");
        // The result is ignored, since the GDPR entries in the list test for themselves what is
        // there.
        GdprService.Init(_ =>
        {
            Tell("did init GdprService.");
            AnalyticsService.Initialize();
            AdService.Instance.Initialize();
            // Stops at the first test that fails. If all pass, the bar stays away and Connect()
            // skips the list.
            MustLoadSomething = !Array.TrueForAll(checks, static check => check.CheckIfOkFunc());
            Tell(MustLoadSomething ? "At least one of the checkables is not ok and must be fixed" : "All checkables are ok");
            if (MustLoadSomething)
                ShowLoadingBar();
            AnalyticsService.FrOpenApp();
            Connect();
        });
    }

    void ShowLoadingBar()
    {
        ProgressBar.Element.Active = true;
        ProgressBar.Show(2);
        VfxUtils.KillTween(progressTextTween);
        // The label's own alpha is the goal of the fade, so it must be read before it is set to 0.
        var alpha = ProgressText.Alpha;
        ProgressText.Alpha = 0;
        progressTextTween = ProgressText.FadeTo(alpha, 2);
        ProgressText.Element.Active = LoadingText.Element.Active = true;
        LoadingText.Init("Launch", TextType.LOADING);
    }

    /// <summary>Goes on where it stopped.</summary>
    void Connect()
    {
        if (MustLoadSomething)
        {
            // Turns the initial -1 into 0 and leaves a later index alone.
            CurrentLaunchableBeingTested = Math.Max(0, CurrentLaunchableBeingTested);
            SetProgress(0);
            for (; CurrentLaunchableBeingTested < checks.Length; CurrentLaunchableBeingTested++)
            {
                var check = checks[CurrentLaunchableBeingTested];
                if (!check.CheckIfOkFunc())
                {
                    // The callback enters Connect() again, perhaps before FixFunc returns, so this
                    // call must end here, or two walks would go on at once.
                    check.FixFunc((ok, code) => CheckIfNowOk(check, ok, code));
                    return;
                }
                // The test has passed, so the next check gets its full number of tries.
                fixes = 0;
                // The index is divided by the count: of 26 checks, passing index 13 gives 50% and
                // the last one 96%. FadePreloader() sets the full 100%.
                SetProgress((float)CurrentLaunchableBeingTested / checks.Length);
            }
        }
        if (SocialService.IsLoggedIn)
            SocialService.Login((_, _) => PersistenciaDeContasStuff(), firstRun: false);
        else
            PersistenciaDeContasStuff();
    }

    void CheckIfNowOk(LaunchCheckable check, bool ok, string code)
    {
        // A reported success is not believed until the test passes, so Connect() tests again.
        // Three successes that change nothing are let through; the fourth makes fixes 4 and ends
        // in a dialog, as a failure does at once.
        if (ok && ++fixes <= MostFixes)
        {
            Tell("Fixed " + check.Name);
            Connect();
            return;
        }
        // Gives the player's retry a fresh set of tries.
        fixes = 0;
        Tell($"Fixing {check.Name} fail.");
        ShowTrouble(code);
    }

    void SetProgress(float amount)
    {
        // A retry calls this with 0 and must not pull the bar back. An equal amount passes, so the
        // first 0 still writes the label.
        if (amount < MaximumLoadAchieved)
            return;
        MaximumLoadAchieved = amount;
        ProgressBar.SetProgress(amount);
        ProgressText.Text = $"{amount * 100, 2:0}%";
    }

    void FadePreloader()
    {
        SetProgress(1);
        ProgressBar.Hide(1);
        VfxUtils.KillTween(progressTextTween);
        // The launch goes on from the end of this fade, so whatever stops the tween also stops the
        // way to the next scene.
        progressTextTween = ProgressText.FadeTo(0, 1).Then(AfterConnectComplete);
    }

    void AfterConnectComplete()
    {
        // A shortcut goes before everything else, and FinishConnect() is then not called from
        // here.
        if (Shortcut is not null)
            Shortcut();
        else if (GdprService.ShouldShowGdpr())
            GoToGdprScene();
        else
            FinishConnect();
    }

    void FinishConnect()
    {
        Tell("All checked");
        AdService.Instance.Initialize();
        PlayerService.AdicionarVersaoNoHistorico();
        UserDefaultsService.SetBootCompletedOnce();
        RemoteConfigService.UpdateRemoteConfigs();
        GetService<INotificationService>().UpdateLocalNotifications();
        new WhatsNewService().UpdateNewsFeed();
        GameManager.Instance.SetupIot();
        GameManager.Instance.StartPingRoutine();
        BenchmarkService.TrackBenchmark(DateTimeProvider.UtcNow - startedAt);
        // Set in LogIn(), so it is false when a local player was already there. The film needs
        // world 1 on the device, which CheckPrimeiroMundo in the list looks after.
        if (FirstLogin)
        {
            GoToMotionComicsScene();
            return;
        }
        // Before Facebook is initialized its login state is unknown, so null is passed and not
        // false.
        if (FacebookService.IsInitialized)
            PlayerProfileService.RefreshMyProfile(FacebookService.IsLoggedIn, true, null);
        else
            PlayerProfileService.RefreshMyProfile(null, false, null);
        // The home scene is handed over as the step to follow the offer, so it is not loaded
        // directly here.
        GameManager.OfferSecretMessage(GoToHomeScene);
        GameManager.SecretMessageStartListening();
    }

    static void GoToGdprScene() =>
        GameManager.Instance.LoadScene(new GdprSceneData(), preloaderMode: LoadMode.START, preloaderDelay: 0.5f);

    static void GoToMotionComicsScene() =>
        GameManager.Instance.LoadScene(new MotionComicsSceneData(PuzzleService.GetMundoLocal(1)!), preloaderMode: LoadMode.START);

    static void GoToHomeScene() =>
        GameManager.Instance.LoadScene(new HomeSceneData(), preloaderMode: LoadMode.START, preloaderDelay: 2);

    static void GoToAccountConflictScene(PlayerConflict conflict) =>
        GameManager.Instance.LoadScene(new AccountConflictSceneData(conflict));

    static void Tell(string what) => CrashReports.Breadcrumb("[LaunchScene] " + what);
}
