/*
 * Reports the finished world and shows its dialog; closing that leads to GetWorldBookState.
 * JustCompletedWorld is set for ProgressAnimationState, which later lets the clouds retreat from
 * the new world.
 */
namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Celebrates a finished world.</summary>
public sealed class WorldCompleteState(MapStateContext context) : MapBaseState(context)
{
    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        Context.JustCompletedWorld = true;
        CrashReports.Breadcrumb($"[ALERTMODAL] Finished world {Context.CurrentWorldNumber} in {Context.Language.Nome}");
        AnalyticsService.WorldComplete(Context.CurrentWorldNumber, Context.Language);
        Context.SceneController.ShowModalWorldComplete(
            Context.CurrentWorld,
            Context.WorldCompleteArtworkShare,
            WhileCurrent(() =>
            {
                // Stored only on closing, so a celebration broken off earlier can be caught up by
                // MapSetupState.
                Context.CelebratedWorld = Context.PlayerProgress.Mundo;
                Manager.SwapState(new GetWorldBookState(Context));
            })
        );
    }
}
