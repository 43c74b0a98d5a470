/*
 * Compares the progress last shown with the present one and plays the difference. Initialize picks
 * one of three ways: clouds retreat from a new world, a solved puzzle fills its bar, or the pin
 * moves at once. MovePin then leads to WorldCompleteState when the world has changed, and
 * otherwise through End to UnlockAvatarState.
 */
namespace Quorvel.Pelliwick.State.Map;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Shows what the last puzzle has changed: its bar fills up, and the player goes on to the next group.</summary>
public sealed class ProgressAnimationState(MapStateContext context) : MapBaseState(context)
{
    /// <summary>Where the map showed the player until now.</summary>
    Progresso Shown => Context.SceneData.LastProgress!;

    Progresso Now => Context.PlayerProgress;

    /// <summary>
    /// The world has to be compared too: from world 3, group 19 to world 4, group 0 the group
    /// number falls, though a group was completed.
    /// </summary>
    bool GroupComplete => Shown.Mundo < Now.Mundo || Shown.GrupoDeFases < Now.GrupoDeFases;

    public override void Initialize(IStateManager<MapBaseState, MapStateContext> manager)
    {
        base.Initialize(manager);
        Context.SceneController.SetupNags(Now);
        if (ShouldAnimateOnlyCloudRetreat())
            Context.SceneController.RetreatClouds(
                1,
                WhileCurrent(() =>
                {
                    Context.JustCompletedWorld = false;
                    End();
                })
            );
        else if (Context.SceneData.SolvedPuzzle is { } puzzle)
            AnimatePuzzleComplete(puzzle.IndiceDaFase);
        else
            // The end of a world may be left from an earlier visit.
            MovePin(Shown.Mundo < Now.Mundo);
    }

    /// <summary>
    /// Makes the shown and present progress equal and drops the puzzle, so that the same step is
    /// not played again.
    /// </summary>
    public override IStateExitValue Cleanup()
    {
        Context.SceneData.LastProgress = Now;
        Context.SceneData.SolvedPuzzle = null;
        return base.Cleanup();
    }

    /// <summary>
    /// Closing the dialog during the animation cuts the bar short, but the pin still makes its
    /// move.
    /// </summary>
    public override void OnModalFasesClose()
    {
        Context.SceneController.KillProgressTweens();
        Context.ModalFasesOpen = false;
        MovePin(GroupComplete);
    }

    public override void OnClickPlay(Guid puzzleGUID, int puzzleIndex, float progress) =>
        Manager.PushState(new GoingToPuzzleAdState(puzzleGUID, Context.CurrentGroupIndice, puzzleIndex, progress, Context));

    /// <summary>The player has just come to a new world.</summary>
    bool ShouldAnimateOnlyCloudRetreat() =>
        Context.JustCompletedWorld && Context.CurrentWorldNumber == Now.Mundo && Now.GrupoDeFases == 0;

    void AnimatePuzzleComplete(int place)
    {
        if (!Context.ModalFasesOpen)
        {
            MovePin(GroupComplete);
            return;
        }
        // The scene passes back whether to move the pin, and the answer counts only while this
        // state is current.
        Context.SceneController.AnimateFaseComplete(place, GroupComplete, shouldMovePin =>
        {
            if (IsCurrent)
                MovePin(shouldMovePin);
        });
    }

    /// <summary>
    /// The world is checked before the pin moves, because Now.GrupoDeFases would otherwise be a
    /// group of the next world on the old map.
    /// </summary>
    void MovePin(bool shouldMovePin)
    {
        if (!shouldMovePin)
            End();
        else if (Shown.Mundo < Now.Mundo)
            Manager.SwapState(new WorldCompleteState(Context));
        else
            Context.SceneController.MovePin(Now.GrupoDeFases, WhileCurrent(End));
    }

    void End() => Manager.SwapState(new UnlockAvatarState(Context));
}
