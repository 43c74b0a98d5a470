/*
 * Joins the map screen to its state machine. MasterInitResult creates the StateManager and gives
 * its first state this scene; back, login, play and the options menu are then passed on to the
 * states. In the other direction the explicit IMapScene methods carry out what is asked of the
 * screen, through the bars, dialogs, preloader and GameManager. SetupScene has to run before the
 * puzzle dialog is used, as it hands over the callbacks.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Controller.Events;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.State.Map;
using Quorvel.Pelliwick.Vfx;

/// <summary>The map of a world. It builds and moves what the states ask for, and tells them what the player does.</summary>
public sealed partial class MapSceneController : SceneController<MapSceneData>, IOptionsMenuEventsHandler, IMapScene, IShow
{
    public required MenuBars Bars { get; init; }

    public required ModalFasesController ModalFases { get; init; }

    public required PinoTravadoController PinoTravadoController { get; init; }

    public required MapNagController Nags { get; init; }

    public required InteractableInputBlockerController InteractableInputBlocker { get; init; }

    public MapStateManager StateManager { get; private set; } = null!;

    /// <summary>While the map shows what the last puzzle has changed. An opened chest is a show of its own.</summary>
    bool IShow.Plays =>
        Ready
        && StateManager.CurrentState() is ProgressAnimationState
        && !ModalFases.Chest.HasTheStage
        && !GameManager.Instance.HasDialog;

    public override void MasterInitResult(GameManager.SceneData data, object? result)
    {
        var sceneData = (MapSceneData)data;
        // A result that is no PuzzleSceneData, or no result, becomes null here, while data of a
        // type other than MapSceneData makes the cast above throw.
        StateManager = new(new MapSetupState(new(this, sceneData, result as PuzzleSceneData)));
        Init(sceneData);
    }

    /// <summary>
    /// Empty, since MasterInitResult has already given the data to the first state.
    /// </summary>
    public override void Init(MapSceneData data) { }

    public override void OnBack() => StateManager.OnBack();

    public override void OnReturningUserLogin(bool facebookLogin)
    {
        if (facebookLogin)
            StateManager.OnFacebookLogin();
    }

    public void OnClickOptionsMenu() => StateManager.OnClickOptionsMenu();

    /// <summary>
    /// Goes straight to the navigation bar, whereas the shop button of the top bar asks the
    /// StateManager.
    /// </summary>
    public void OnClickShop() => Bars.Navigation.GoToShop();

    public void OnClickLibrary() => Bars.Navigation.GoToLibrary(bookstoreSelected: false);

    public void OnClickEvents() => Bars.Navigation.GoToEvents(EventsElements.TODAYCROSSWORD);

    // The states are not known yet while the first of them sets the screen up: they are asked for when something happens.
    void IMapScene.SetupScene()
    {
        MapScrollController.Setup();
        ModalFases.Init(
            RemoveButtonChest,
            (puzzle, place, progress) => StateManager.OnClickPlay(puzzle, place, progress),
            () => StateManager.OnModalFasesClose()
        );
        // The player's pin shows the profile too, so a new avatar has to be drawn there as well.
        Bars.Top.ProfileAvatarUpdated = RefreshPlayerPin;
        Bars.Top.RegisterShopClickListener(() => StateManager.GoToShop());
        Bars.Top.ShowTitle(false, false);
        Bars.Top.ShowBackButton(false, false);
    }

    void IMapScene.ShowOptionsMenu() => Bars.Options.Show();

    void IMapScene.ShowPreloader(PreloaderController.LoadMode mode, Action then) =>
        PreloaderController.Instance.Show(mode, then, stopMusic: false);

    void IMapScene.SetPreloaderProgress(float progress) => PreloaderController.Instance.SetProgress(progress);

    /// <summary>
    /// Without onRetry the alert gets just the way out. With it, a retry brings back the preloader
    /// that is hidden here first, and hands it onRetry as the next step. The cast is needed because
    /// ShowPreloader is implemented explicitly and can't be called on the class itself.
    /// </summary>
    void IMapScene.ShowLoadFailure(string errorCode, Action onLeave, Action? onRetry)
    {
        PreloaderController.Instance.Hide(null, animated: false);
        if (onRetry is null)
            AlertModalManager.Instance.ShowError(onLeave, errorCode);
        else
            AlertModalManager.Instance.ShowNoInternetModalCustomText(
                onLeave,
                () => ((IMapScene)this).ShowPreloader(PreloaderController.LoadMode.LOAD, onRetry),
                Localizable.GetTranslation("error_no_internet_change_world_velmo"),
                errorCode
            );
    }

    /// <summary>
    /// The returned token is what UnblockInput has to be given. The walk of the pin uses another
    /// blocker, InputBlocker, with tokens of its own.
    /// </summary>
    Guid IMapScene.BlockInput(Action onTap, float minSeconds) => InteractableInputBlocker.BlockInput(onTap, minSeconds);

    void IMapScene.UnblockInput(Guid token) => InteractableInputBlocker.UnblockInput(token);

    void IMapScene.GoTo(GameManager.SceneData data) => GameManager.Instance.LoadScene(data);

    void IMapScene.Leave(MapSceneData result) => GameManager.Instance.ExitScene(result);

    /// <summary>
    /// A walk may still be under way when the scene goes, and its callback works on the pins and
    /// buttons of this scene.
    /// </summary>
    protected override void Destroyed() => VfxUtils.KillTween(UserPinTween);
}
