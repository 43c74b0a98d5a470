/*
 * Answers the player's taps while no dialog or animation is on top. Groups and most dialogs are
 * pushed over this state and come back through Resume, while a change of world goes through
 * GoToWorld. Some nags first play their animation through AfterLeap. On entry the reached progress
 * is stored as the shown one, which ends the arrival steps.
 */
namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.ClueScanner;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.State.Interface;
using Quorvel.Pelliwick.State.Map.FeatureModal;
using static Quorvel.Pelliwick.Controller.Loading.PreloaderController;

/// <summary>The map at rest: the player looks around, opens groups and goes from world to world.</summary>
public sealed class MapNavigationState(MapStateContext context) : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        Context.SceneController.ShowNags();
        // From here on nothing counts as new. DecideModalToShowState and CarregarMapaState compare
        // the two values, so setting this earlier would hide from them that the player has moved
        // on.
        Context.SceneData.LastProgress = Context.PlayerProgress;
        // It was opened when the player came back from a puzzle.
        if (Context.ModalFasesOpen)
            Manager.PushState(new ModalFasesState(true, Context.CurrentGroupIndice, Context));
    }

    /// <summary>
    /// After a group dialog the way leads through DecideJogadaGuiadaState, which ends in a new
    /// MapNavigationState whose Initialize shows the nags. After other states they are shown here.
    /// </summary>
    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        // Each group that was looked at is an occasion to explain something.
        if (exitValue.SourceState == typeof(ModalFasesState))
            Manager.SwapState(new DecideJogadaGuiadaState(Context));
        else
            Context.SceneController.ShowNags();
    }

    public override void OnClickGroupButton(GrupoDeFases grupo, bool isUnlocked, Vector2 labelPosition)
    {
        if (!isUnlocked)
        {
            // Names the group before the locked one: a tap on locked group 5 passes 4.
            Context.SceneController.ShowLockedGroupTooltip(grupo.Numero - 1, labelPosition);
            return;
        }
        SoundManager.Instance?.PlayClickSound();
        PlayerService.CompletarJogadaGuiadaNoMapa();
        Manager.PushState(new ModalFasesState(false, grupo.Indice, Context));
    }

    public override void OnClickGoToNextMap() => GoToWorld(Context.CurrentWorldNumber + 1, 0, LoadMode.NEXT_WORLD);

    /// <summary>
    /// Going back enters the earlier world at its last group, while going forward starts at group
    /// 0.
    /// </summary>
    public override void OnClickGoToPrevMap() =>
        GoToWorld(Context.CurrentWorldNumber - 1, MapStateContext.LastGroup, LoadMode.PREV_WORLD);

    public override void GoToShop() => Context.SceneController.OnClickShop();

    public override void OnClickOpenOptionsMenu()
    {
        AnalyticsService.MapSettings();
        Context.SceneController.ShowOptionsMenu();
    }

    public override void OnBack()
    {
        AnalyticsService.MapBack();
        Context.ExitScene();
    }

    public override void OnClickClueScannerNag(BaseNagController nag) => Context.SceneController.GoTo(new ClueScannerSceneData());

    public override void OnClickSecretMessageNag(BaseNagController nag) =>
        AfterLeap(nag, () => Manager.SwapState(new ModalSecretMessageState(Context)));

    public override void OnClickMultiplayerNag(BaseNagController nag) =>
        AfterLeap(nag, () => Manager.SwapState(new ModalMultiplayerState(Context)));

    public override void OnClickCrosswordsNag(BaseNagController nag) => AfterLeap(nag, Context.SceneController.OnClickEvents);

    /// <summary>
    /// Pushed without an animation, so this state stays below and shows the nags again in Resume.
    /// </summary>
    public override void OnClickCollectNag(BaseNagController nag) => Manager.PushState(new ModalDailyRewardState(Context));

    public override void OnClickAnniversaryNag(BaseNagController nag) => Manager.PushState(new ModalAniversaryState(Context));

    public override void OnFacebookLogin() =>
        PlayerProfileService.RefreshFriends(
            friends =>
            {
                // Asks whether the scene exists and not whether this state is current, so the pins
                // are also renewed while a dialog lies over the map.
                if (!Context.SceneController.Exists)
                    return;
                Context.Friends = friends;
                var (world, shown) = (Context.CurrentWorldNumber, Context.SceneData.LastProgress!);
                var groups = Context.GetPlayerFriendsByGroup(world);
                // Keeps an entry for the player's own group when no friend is there.
                if (world == shown.Mundo)
                    groups.TryAdd(shown.GrupoDeFases, []);
                // The second argument is -1 when the world on the screen is not the one the player
                // has reached.
                Context.SceneController.MakePlayerPins(
                    groups,
                    world == Context.PlayerProgress.Mundo ? Context.PlayerProgress.GrupoDeFases : -1
                );
            },
            forceRefresh: true
        );

    /// <summary>
    /// The follow-up is handed to NagAnimationState and not run here.
    /// </summary>
    void AfterLeap(BaseNagController nag, Action then) => Manager.PushState(new NagAnimationState(nag, then, Context));
}
