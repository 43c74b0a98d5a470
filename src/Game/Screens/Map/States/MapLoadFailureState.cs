namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.State.Interface;

/// <summary>Tells why there is no map. The player tries again, or leaves.</summary>
/// <param name="exitScene">Trying again would not help.</param>
public sealed class MapLoadFailureState(MapStateContext context, string errorCode, bool exitScene) : MapBaseState(context)
{
    protected override string Name => "SetupFailureState";

    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        Context.SceneController.ShowLoadFailure(errorCode, Context.ExitScene, exitScene ? null : Manager.PopState);
    }
}
