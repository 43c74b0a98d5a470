namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.State.Interface;

/// <summary>Hands out what waits for the player.</summary>
public sealed class CollectModalState(MapStateContext context) : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        Context.SceneController.ShowCollectModal(WhileCurrent(ContinueMapInitFlow));
    }

    public override void OnCollectModalClosed() => ContinueWhenAllIsClosed();

    public override void OnAlertModalClosed() => ContinueWhenAllIsClosed();

    void ContinueWhenAllIsClosed()
    {
        if (!Context.SceneController.HasOpenedModals)
            ContinueMapInitFlow();
    }

    void ContinueMapInitFlow() => Manager.SwapState(new DecideModalToShowState(Context));
}
