namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.State.Interface;
using static Quorvel.Pelliwick.Controller.Loading.PreloaderController;

/// <summary>A step of a visit to the map, and how it answers the player. A state that says nothing of a tap ignores it.</summary>
public abstract class MapBaseState(MapStateContext context) : BaseState<MapBaseState, MapStateContext>(context), IMapNagHandler
{
    bool onTop;

    protected override string Name => GetType().Name;

    /// <summary>Whether this state still decides what happens. Answers that come later change nothing.</summary>
    protected bool IsCurrent => onTop && Context.SceneController.Exists;

    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        onTop = true;
    }

    public override IStateExitValue Cleanup()
    {
        onTop = false;
        return base.Cleanup();
    }

    public override void Suspend()
    {
        base.Suspend();
        onTop = false;
    }

    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        onTop = true;
    }

    public virtual void OnClickOpenOptionsMenu() { }

    public virtual void GoToShop() { }

    public virtual void OnBack() { }

    public virtual void OnClickGroupButton(GrupoDeFases grupo, bool isUnlocked, Vector2 labelPosition) { }

    /// <summary>It can be closed while the player still waits for what else there is on arrival.</summary>
    public virtual void OnModalFasesClose() => Context.ModalFasesOpen = false;

    public virtual void OnClickPlay(Guid puzzleGUID, int puzzleIndex, float progress) { }

    public virtual void OnClickGoToNextMap() { }

    public virtual void OnClickGoToPrevMap() { }

    public virtual void OnAlertModalClosed() { }

    public virtual void OnCollectModalClosed() { }

    public virtual void OnFacebookLogin() { }

    public virtual void OnClickClueScannerNag(BaseNagController nag) { }

    public virtual void OnClickSecretMessageNag(BaseNagController nag) { }

    public virtual void OnClickCollectNag(BaseNagController nag) { }

    public virtual void OnClickAnniversaryNag(BaseNagController nag) { }

    public virtual void OnClickCrosswordsNag(BaseNagController nag) { }

    public virtual void OnClickMultiplayerNag(BaseNagController nag) { }

    /// <summary>Wraps what is to happen later: it happens only while this state is on top.</summary>
    protected Action WhileCurrent(Action act) =>
        () =>
        {
            if (IsCurrent)
                act();
        };

    /// <summary>The map stays until the preloader covers it.</summary>
    protected void GoToWorld(int world, int group, LoadMode way) =>
        Context.SceneController.ShowPreloader(
            way,
            WhileCurrent(() =>
            {
                Context.ClearForTransition();
                Context.CurrentGroupIndice = group;
                Manager.SwapState(new CarregarMapaState(world, Context));
            })
        );
}
