namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.State.Interface;

/// <summary>Hands out what waits for the player.</summary>
/// <param name="askedFor">The player wants the daily chest. It comes also without a connection, and says that it needs one.</param>
public sealed class CollectModalState(MapStateContext context, bool askedFor = false) : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        Context.SceneController.ShowCollectModal(
            WhileCurrent(() =>
            {
                if (!askedFor || !Context.SceneController.ShowDailyChest())
                    ContinueMapInitFlow();
            })
        );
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
