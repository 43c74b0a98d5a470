namespace Quorvel.Pelliwick.Controller;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Logging;

public sealed partial class GameManager
{
    static readonly Kept<Stack<SceneData>> sceneStack = new(static () => new());

    /// <summary>The screen shown on top, and below it those that the way back returns to.</summary>
    public static Stack<SceneData> SceneStack => sceneStack.Value;

    /// <summary>A screen is being loaded or left; other requests are dropped meanwhile.</summary>
    public bool SceneLoading { get; private set; }

    /// <summary>Opens a screen on top of the present one.</summary>
    /// <param name="additive">Leaves the present screen in place, and the stack as it is.</param>
    /// <param name="preStack">Screens to put below the new one, so that the way back leads through them.</param>
    /// <param name="keepOnTransition">Stays visible above the loading cover.</param>
    public void LoadScene(
        SceneData data,
        bool additive = false,
        bool skipStack = false,
        IEnumerable<SceneData>? preStack = null,
        PreloaderController.LoadMode preloaderMode = PreloaderController.LoadMode.LOAD,
        float preloaderDelay = 0,
        Element? keepOnTransition = null,
        PreloaderController.AnimationStyle animationStyle = PreloaderController.AnimationStyle.DEFAULT
    )
    {
        if (IsBusy("LoadScene: " + data.SceneName) || IsMissing(data))
            return;
        SceneLoading = true;
        CrashReports.Breadcrumb("[SCENE] Start LoadScene: " + data.SceneName);
        CrashReports.SetKey("LastLoadedScene", data.SceneName);
        SceneController.Current?.SceneWillUnload();
        PreloaderController.Instance.Show(
            preloaderMode,
            Covered,
            preloaderDelay,
            true,
            keepOnTransition,
            animationStyle,
            data.SceneName
        );
        foreach (var below in preStack ?? [])
            SceneStack.Push(below);
        if (!skipStack && !additive)
            SceneStack.Push(data);

        void Covered() => Run(BeginLoadingScene(data, additive, controller => controller.MasterInitResult(data, null)));
    }

    /// <summary>Opens a screen and forgets the way back.</summary>
    public void ClearStackAndLoadScene(
        SceneData data,
        bool additive = false,
        bool skipStack = false,
        IEnumerable<SceneData>? preStack = null,
        PreloaderController.LoadMode preloaderMode = PreloaderController.LoadMode.LOAD,
        float preloaderDelay = 0,
        Element? keepOnTransition = null,
        PreloaderController.AnimationStyle animationStyle = PreloaderController.AnimationStyle.DEFAULT
    )
    {
        if (IsBusy("ClearStackAndLoadScene: " + data.SceneName) || IsMissing(data))
            return;
        CrashReports.Breadcrumb("[SCENE] Start ClearStackAndLoadScene: " + data.SceneName);
        SceneStack.Clear();
        LoadScene(data, additive, skipStack, preStack, preloaderMode, preloaderDelay, keepOnTransition, animationStyle);
    }

    /// <summary>Leaves the present screen for the one below it, which gets the result; null when that is not possible.</summary>
    public SceneData? ExitScene(
        object? result = null,
        PreloaderController.LoadMode preloaderMode = PreloaderController.LoadMode.EXIT,
        float preloaderDelay = 0,
        Element? keepOnTransition = null,
        PreloaderController.AnimationStyle animationStyle = PreloaderController.AnimationStyle.DEFAULT
    )
    {
        if (IsBusy("ExitScene"))
            return null;
        var current = SceneController.Current!;
        CrashReports.Breadcrumb("[SCENE] Start Scene Exit: " + current.GetType().Name);
        if (!SceneStack.TryPeek(out var top) || top.GetType() != current.DataType)
        {
            CrashReports.Breadcrumb("Scenes on stack: ");
            foreach (var scene in SceneStack)
                CrashReports.Breadcrumb(" - Scene" + scene.SceneName);
            CrashReports.NonFatal("ExitScene failed", "Trying to exit from Scene not on SceneStack");
            return null;
        }
        // The last screen has none below it to return to.
        if (SceneStack.ElementAtOrDefault(1) is not { } returned || IsMissing(returned))
            return null;
        SceneLoading = true;
        current.SceneWillUnload();
        SceneStack.Pop();
        CrashReports.Breadcrumb("[SCENE]  - Returning to : " + returned.SceneName);
        PreloaderController.Instance.Show(preloaderMode, Covered, preloaderDelay, true, keepOnTransition, animationStyle);
        return returned;

        void Covered() => Run(BeginLoadingScene(returned, false, controller => controller.MasterInitResult(returned, result)));
    }

    IEnumerator<Wait> BeginLoadingScene(SceneData data, bool additive, Action<SceneController> loaded)
    {
        yield return Wait.Frame;
        if (!additive)
        {
            SceneController.Current?.SceneCanvas.Destroy();
            // Its pictures are let go at the end of the frame.
            yield return Wait.Frame;
            Pictures.FreeUnused();
        }
        var loading = Templates.Load(data.SceneName);
        yield return Wait.For(loading);
        SceneLoading = false;
        if (restartWaits)
        {
            Restart();
            yield break;
        }
        if (!additive)
        {
            Layers.Scene.DestroyChildren();
            Layers.Menus.DestroyChildren();
        }
        var scene = loading.Result;
        Layers.Scene.Add(scene);
        Stage.StartFresh();
        Stage.Pointers.DragThreshold = Device.IsTablet && Device.IsWide ? 20 : 10;
        CrashReports.Breadcrumb("[SCENE] Scene Loaded. Will call load callback (possibly MasterInitResult): " + data.SceneName);
        loaded(scene.GetBelow<SceneController>().First());
    }

    bool IsBusy(string request)
    {
        if (SceneLoading)
            CrashReports.Breadcrumb("[SCENE] Scene loading already in progress. Ignoring " + request);
        return SceneLoading;
    }

    static bool IsMissing(SceneData data)
    {
        if (Templates.Has(data.SceneName))
            return false;
        CrashReports.NonFatal("LoadScene failed", "There is no scene named " + data.SceneName);
        return true;
    }
}
