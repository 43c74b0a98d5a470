/*
 * Goes straight to the puzzle when no advertisement is shown. Otherwise input is blocked, and the
 * puzzle opens when the advertisement closes or when the player taps the blocker. Both ways clear
 * currentInputBlockGuid, which keeps a later OnAdClosed from opening the puzzle again.
 */
namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.State.Interface;
using Quorvel.Pelliwick.Util.Ad;

/// <summary>Opens a puzzle, after an advertisement if one is due.</summary>
/// <param name="progress">How much of the puzzle is solved already.</param>
public sealed class GoingToPuzzleAdState(Guid puzzleGuid, int grupo, int puzzleIndex, float progress, MapStateContext context)
    : MapBaseState(context),
        AdService.IAdServiceInterstitialEventHandler
{
    const float SecondsBeforeTapCounts = 1;

    /// <summary>
    /// Guid.Empty means that no block is waiting to be lifted.
    /// </summary>
    Guid currentInputBlockGuid;

    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        if (AdService.Instance.ShowAdForPlacementGoingToPuzzle(this))
            currentInputBlockGuid = Context.SceneController.BlockInput(OnClickGoingToPuzzleInputBlocker, SecondsBeforeTapCounts);
        else
            GoToPuzzleScene();
    }

    public void OnAdOpening(AdUnit adunit) { }

    public void OnAdClosed(AdUnit adunit)
    {
        // Nothing is left to do after a tap has already led on, or once the scene is gone.
        if (currentInputBlockGuid == Guid.Empty || !Context.SceneController.Exists)
            return;
        Context.SceneController.UnblockInput(currentInputBlockGuid);
        currentInputBlockGuid = Guid.Empty;
        GoToPuzzleScene();
    }

    /// <summary>The advertisement has not told of its end.</summary>
    void OnClickGoingToPuzzleInputBlocker()
    {
        // Cleared before leaving, so that an advertisement that closes late finds nothing to do.
        currentInputBlockGuid = Guid.Empty;
        GoToPuzzleScene();
        CrashReports.NonFatal(nameof(OnClickGoingToPuzzleInputBlocker), nameof(OnClickGoingToPuzzleInputBlocker));
    }

    void GoToPuzzleScene() => Context.GoToPuzzleScene(puzzleGuid, grupo, puzzleIndex, progress);
}
