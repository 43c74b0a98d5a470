namespace Quorvel.Pelliwick.Controller;

using System;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.Achievement;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Injection;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Util;

/// <summary>The root of the game: services, layers of the window, the stack of screens.</summary>
public sealed partial class GameManager : Component
{
    bool restartWaits;

    public static GameManager Instance { get; private set; } = null!;

    public InstancesContainer Container { get; private set; } = new();

    /// <summary>Fills the container, at start and again at each restart.</summary>
    public required Action<InstancesContainer> InstallServices { get; init; }

    /// <summary>Opens the first screen again after a restart.</summary>
    public required Func<SceneData> FirstScene { get; init; }

    /// <summary>What lies over the screens, the lowest first.</summary>
    public Layers Layers { get; private set; } = null!;

    public T GetService<T>() => Container.Resolve<T>();

    protected override void Created()
    {
        Instance = this;
        SceneStack.Clear();
        Layers = new(Element);
        InstallServices(Container);
        AchievementBadges.Register();
        ThreadManager.SetMainThread();
        ThreadManager.Wake = () => Stage.Post(static () => { });
        Stage.BackPressed += Back;
        Stage.PauseChanged += HandlePause;
        Updates = false;
    }

    protected override void Destroyed()
    {
        Stage.BackPressed -= Back;
        Stage.PauseChanged -= HandlePause;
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
        OverlayController.Instance.Hide();
        Localizable.Instance.LoadTranslations();
        Container = new();
        InstallServices(Container);
        ClearStackAndLoadScene(FirstScene(), preloaderMode: PreloaderController.LoadMode.RESTART);
    }

    void HandlePause(bool pause)
    {
        CrashReports.Breadcrumb("[GameManager] OnApplication " + (pause ? "Pause" : "Resume"));
        if (pause) SceneController.Current?.OnPause();
        else SceneController.Current?.OnResume();
    }
}
