namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.State.Interface;
using Quorvel.Pelliwick.State.Map.FeatureModal;

/// <summary>Waits for the leap of a tapped nag; the map answers nothing else meanwhile.</summary>
public sealed class NagAnimationState(BaseNagController nagController, Action animationCompleteCallback, MapStateContext context)
    : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        nagController.OnAnimationComplete = WhileCurrent(animationCompleteCallback);
    }
}

/// <summary>A dialog that leads on to others. The map goes on when the last of them is closed.</summary>
public abstract class DialogsState(MapStateContext context) : MapBaseState(context)
{
    public override void OnAlertModalClosed() => PopWhenAllIsClosed();

    public override void OnCollectModalClosed() => PopWhenAllIsClosed();

    void PopWhenAllIsClosed()
    {
        if (!Context.SceneController.HasOpenedModals)
            Manager.PopState();
    }
}

/// <summary>Hands out the daily chest, or says when it comes.</summary>
public sealed class ModalDailyRewardState(MapStateContext context) : DialogsState(context)
{
    static bool IsRewardAvailable => (PlayerService.GetPlayer()?.NextRewardDate ?? default) <= DateTimeProvider.Now;

    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        AnalyticsService.DailyRewardNagAppearedClicked();
        if (IsRewardAvailable)
        {
            Manager.SwapState(new CollectModalState(Context, askedFor: true));
            AnalyticsService.ModalDailyRewardAppearedFromNag();
        }
        else
            Context.SceneController.ShowModalDaily();
    }
}

/// <summary>Shows the ways to play against others.</summary>
public sealed class ModalMultiplayerState(MapStateContext context) : DialogsState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        Context.SceneController.ShowModalMultiplayer();
    }
}

/// <summary>Celebrates the birthday of the house; its present lies with the news.</summary>
public sealed class ModalAniversaryState(MapStateContext context) : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        AnalyticsService.QuorvelAniversaryNagClicked();
        if (AniversarioQuorvelService.Claimed())
            Context.SceneController.ShowModalAnniversary(WhileCurrent(Manager.PopState));
        else
            Manager.SwapState(
                new ModalWhatsNewState(autoOpened: false, AniversarioQuorvelService.GetAniversarioNewsItem(), Context)
            );
    }
}
