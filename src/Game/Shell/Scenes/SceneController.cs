namespace Quorvel.Pelliwick.Controller;

using Quorvel.Pelliwick.Controller.Achievement;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Logging;

/// <summary>
/// The head of a screen. It sits beside the screen's canvas, which a slide takes away before the next screen comes.
/// </summary>
public abstract class SceneController : BackableBehaviour
{
    static readonly Kept<float> canvasScaleFactor = new(static () => 1);

    /// <summary>The head of the screen that is open, or null while none is.</summary>
    public static SceneController? Current => Stage.Current.Root.GetBelow<SceneController>(alsoInactive: false).FirstOrDefault();

    /// <summary>The element that holds all that the screen shows.</summary>
    public required Element SceneCanvas { get; init; }

    public Type DataType { get; protected init; } = typeof(GameManager.SceneData);

    public bool Ready { get; private set; }

    public override ContextPriority Priority => ContextPriority.SCENE;

    public override void OnBack()
    {
        TellOfBack();
        GameManager.Instance.ExitScene();
    }

    public abstract void MasterInitResult(GameManager.SceneData data, object? result);

    /// <summary>The screen can be shown: the loading cover goes.</summary>
    public virtual void SetReady(Action? onReady = null)
    {
        Tell("SetReady for Scene");
        Ready = true;
        PreloaderController.Instance.Hide(onReady);
    }

    public virtual void SceneWillUnload() { }

    public virtual void OnReturningUserLogin(bool facebookLogin) { }

    public virtual void ActivateScene()
    {
        CrashReports.Breadcrumb($"[SCENE] Activating Scene for controller named: {GetType().Name}");
        SceneCanvas.Visible = true;
    }

    public virtual void DeactivateScene()
    {
        CrashReports.Breadcrumb($"[SCENE] Deactivating Scene for controller named: {GetType().Name}");
        GetCanvasScaleFactor();
        SceneCanvas.Visible = false;
    }

    public virtual void OnAlertModalOpened() { }

    public virtual void OnAlertModalClosed() { }

    public virtual void OnModalMenuOpened() { }

    public virtual void OnModalMenuClosed() { }

    public virtual void OnCollectModalOpened() { }

    public virtual void OnCollectModalClosed() { }

    /// <summary>Shows rewards for invitations, else the daily chest if it is due.</summary>
    public virtual void ShowCollectModal(Action? onNothingToShow)
    {
        var rewards = CollectModalManager.Instance;
        rewards.ClaimAndShow(ClaimType.APP_INVITE_JOINED, (shown, _) =>
        {
            if (!shown)
                rewards.ClaimAndShow(ClaimType.APP_INVITE, (shown, _) =>
                {
                    if (!shown)
                        ShowDailyChest();
                });
        });

        void ShowDailyChest()
        {
            if (RewardService.ShouldAutomaticallyShowCollectModal())
                InternetService.Instance.CheckInternetNow(available =>
                {
                    if (!available || !rewards.ShowDailyReward())
                        onNothingToShow?.Invoke();
                });
            else
                onNothingToShow?.Invoke();
        }
    }

    public virtual void OnPause() { }

    public virtual void OnResume() { }

    /// <summary>Other players can ask for a duel while this screen is open.</summary>
    protected virtual bool WelcomesPlayers => MultiplayerService.CanSeeMultiplayerFeatures();

    public void ShowMultiplayerInvitation(IPlayInvitation invitation)
    {
        if (WelcomesPlayers)
            NagMultiplayerInvite.Instance.QueueInvitation(invitation);
        else
            MultiplayerService.DeclineInvitation(invitation);
    }

    public virtual void ShowFriendIsOnline(IFriendIsOnline notice)
    {
        if (WelcomesPlayers)
            NagMultiplayerInvite.Instance.QueueInvitation(notice);
    }

    /// <summary>Something is to be seen that no notice may cover.</summary>
    public virtual bool Celebrates => false;

    /// <summary>Makes the list in which notices of achievements appear.</summary>
    public virtual AchievementNotificationListController InstantiateAchievementNotification() =>
        GameManager.Instance.Layers.Notices.Make(AchievementTemplates.List);

    public virtual void PreShowAd() { }

    public virtual void PostShowAd() { }

    /// <summary>Pixels a canvas unit, as last known.</summary>
    public static float GetScaleFactor() => canvasScaleFactor.Value;

    public float GetCanvasScaleFactor()
    {
        if (SceneCanvas is { Exists: true, ActiveInTree: true })
            canvasScaleFactor.Value = Stage.Scale;
        return canvasScaleFactor.Value;
    }

    public T GetService<T>() => GameManager.Instance.GetService<T>();

    /// <summary>For screens with a way back of their own.</summary>
    protected void TellOfBack() => Tell("Calling OnBack() from Scene");

    void Tell(string what) => CrashReports.Breadcrumb($"[SCENE] {what} with controller named: {GetType().Name}");
}

/// <summary>The head of a screen that is opened with data of one type.</summary>
public abstract class SceneController<T> : SceneController
    where T : GameManager.SceneData
{
    protected SceneController() => DataType = typeof(T);

    public static new SceneController<T> Current => (SceneController<T>)SceneController.Current!;

    public static Type GetDataType() => typeof(T);

    public abstract void Init(T data);

    /// <summary>Takes what the screen above handed back.</summary>
    public virtual void InitResult(object result) { }

    public override void MasterInitResult(GameManager.SceneData data, object? result)
    {
        Init((T)data);
        if (result is not null)
            InitResult(result);
    }
}
