namespace Quorvel.Pelliwick.State.Map.FeatureModal;

using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.State.Interface;
using static Quorvel.Pelliwick.Controller.PuzzlePack.ModalInviteToFeatureController;

/// <summary>The last puzzles were dear: there are easier ones.</summary>
public sealed class ModalInviteEasyModeWhenUserIsStrugglingState(MapStateContext context) : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        AnalyticsService.HeavyTokenUser(PlayerService.GetPlayer()?.Coins ?? 0);
        Context.SceneController.ShowModalInviteToFeature(ModalInviteType.EASIERMODE, WhileCurrent(Manager.PopState));
    }
}

public sealed class ModalClueScannerState(MapStateContext context) : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        Context.SceneController.ShowModalInviteToFeature(ModalInviteType.CLUESCANNER, WhileCurrent(Manager.PopState));
        ClueScannerService.RegisterModalShown(Context.PlayerProgress.NumeroDoPuzzle);
    }
}
