namespace Quorvel.Pelliwick.Controller;

using Quorvel.Pelliwick.Controller.Achievement;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Injection;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Vfx.Figures;

/// <summary>The root of the game: services, layers of the window, the stack of screens.</summary>
public sealed partial class GameManager : Component
{
    static readonly Kept<GameManager> instance = new();

    bool booting = true,
        restartWaits;

    public static GameManager Instance => instance.Value;

    public required IGameServices Services { get; init; }

    /// <summary>The screen that the game begins with. Its data needs a constructor without parameters.</summary>
    public required string FirstScene { get; init; }

    /// <summary>Hears why the game could not begin.</summary>
    public Action<Exception>? StartFailed { get; init; }

    public InstancesContainer Container { get; private set; } = new();

    /// <summary>What lies over the screens, the lowest first.</summary>
    public Layers Layers { get; private set; } = null!;

    /// <summary>Something wants an answer, or to be collected.</summary>
    public bool HasDialog =>
        AlertModalManager.Instance.HasOpenedModals() || CollectModalManager.Instance.CollectModal is not null;

    public T GetService<T>() => Container.Resolve<T>();

    protected override void Created()
    {
        if (Instance is { Exists: true })
        {
            Destroy();
            return;
        }
        instance.Value = this;
        SceneStack.Clear();
        Guarded(() => Services.Install(Container));
        AchievementBadges.Register();
        // Zubo and his ship are large, and soon met.
        Background.Run(static () => (ShipFigure.Data, ZuboFigure.Data, LogoFigure.Data));
        Layers = new(Element);
        Element.Add(new SoundManager().On("SoundManager"));
        Layers.Scene.Add(Templates.Make(FirstScene));
    }

    protected override void Enabled()
    {
        var stage = Stage;
        ThreadManager.SetMainThread();
        ThreadManager.Wake = () => stage.Post(ThreadManager.RunTasks);
        stage.BackPressed += BackPressed;
        stage.PauseChanged += HandlePause;
        stage.Quitting += Quit;
    }

    protected override void Started()
    {
        Run(Begin());
        Run(WatchCalendar());
    }

    protected override void Disabled()
    {
        Stage.BackPressed -= BackPressed;
        Stage.PauseChanged -= HandlePause;
        Stage.Quitting -= Quit;
        SecretMessageService.StopListening();
        IotService.Restart();
    }

    public void Back() => ContextManager.Back();

    /// <summary>Drops every service and screen and begins anew. While a screen is loading it waits for that.</summary>
    public void Restart()
    {
        CrashReports.Breadcrumb("[SCENE] Requested app restart");
        if (SceneLoading)
        {
            restartWaits = true;
            return;
        }
        restartWaits = false;
        SceneController.Current?.SceneWillUnload();
        Layers.Menus.DestroyChildren();
        Layers.Collect.DestroyChildren();
        CollectModalManager.Instance.Destroy();
        Layers.Alerts.DestroyChildren();
        OverlayController.Instance.Hide();
        Localizable.Instance.LoadTranslations();
        Container = new();
        Services.Install(Container);
        ClearStackAndLoadScene(Services.Relaunch(), preloaderMode: PreloaderController.LoadMode.RESTART);
    }

    /// <summary>
    /// Leaves the server alone when the player comes back next, such as from a place to which the game itself has led.
    /// </summary>
    public void SetSkipNextBackFromBackgroundAPICalls() => Services.SkipNextRefresh();

    /// <summary>Asks the server for everything anew, as after a long absence.</summary>
    public void ForceBackgroundUpdate()
    {
        Services.ForgetLastRefresh();
        HandlePause(false);
    }

    /// <summary>Silences the music and tells the screen before an advertisement takes the window.</summary>
    public void PreShowAd()
    {
        SoundManager.Instance?.PauseMusic();
        SceneController.Current?.PreShowAd();
    }

    public void PostShowAd()
    {
        SoundManager.Instance?.ResumeMusic();
        SceneController.Current?.PostShowAd();
    }

    /// <summary>Shows the player's coins wherever coins are shown.</summary>
    public void UpdateTokenDisplays()
    {
        if (PlayerService.GetPlayer() is { } player)
            UpdateTokenDisplays(player.Coins);
    }

    /// <summary>Shows this number of coins wherever coins are shown.</summary>
    public void UpdateTokenDisplays(int coins)
    {
        foreach (var display in Stage.FindAllByTag("TokenDisplay"))
            display.Get<TokenDisplayController>()?.UpdateDisplay(coins);
    }

    /// <summary>
    /// The component of the first element with this tag, such as the bar that the open screen shows; null when there is none.
    /// </summary>
    public T? FindByTag<T>(string tag)
        where T : class => Stage.FindByTag(tag)?.Get<T>();

    IEnumerator<Wait> Begin()
    {
        yield return Wait.Frame;
        Guarded(() =>
        {
            Services.Start();
            booting = false;
            HandlePause(false);
            var controller = SceneController.Current!;
            var data = NewData(controller.DataType);
            SceneStack.Push(data);
            controller.MasterInitResult(data, null);
        });
    }

    void Guarded(Action step)
    {
        try
        {
            step();
        }
        catch (Exception fault) when (StartFailed is not null)
        {
            StartFailed(fault);
        }
    }

    // What other threads have left to do comes before the key.
    void BackPressed() => Stage.Post(Back);

    // Who closes the window leaves the game as one who minimises it.
    void Quit() => HandlePause(true);

    void HandlePause(bool pause)
    {
        if (booting)
            return;
        CrashReports.Breadcrumb("[GameManager] OnApplication " + (pause ? "Pause" : "Resume"));
        if (pause)
        {
            ping?.Stop();
            Services.Pause();
            SceneController.Current?.OnPause();
        }
        else
        {
            StartPingRoutine(fromBackground: true);
            SceneController.Current?.OnResume();
            Services.Resume();
            TurnPage();
        }
    }

    static SceneData NewData(Type type)
    {
        try
        {
            return (SceneData)Activator.CreateInstance(type)!;
        }
        catch (MissingMethodException fault)
        {
            throw new MissingMethodException(
                "First scene's SceneData MUST have the default constructor (without parameters) implemented.\n  Original Error: "
                    + fault.Message
            );
        }
    }
}
