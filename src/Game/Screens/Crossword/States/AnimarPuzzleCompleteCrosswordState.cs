/*
 * Starts the celebration on the board and moves on to PuzzleCompleteCrosswordState when its
 * animation reports the end.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.State.Interface;

/// <summary>The solved board sparkles. There is no way back meanwhile.</summary>
public sealed class AnimarPuzzleCompleteCrosswordState(CrosswordGameplayStateContext context)
    : CrosswordGameplayBaseState(context)
{
    public override void Initialize(IStateManager<CrosswordGameplayBaseState, CrosswordGameplayStateContext> manager)
    {
        base.Initialize(manager);
        Board.Normalizar();
        Screen.AnimarPuzzleComplete();
        Board.AnimarPuzzleComplete(IfStillHere(() => Manager.SwapState(new PuzzleCompleteCrosswordState(Context))));
        // Both flows start right away and do not wait for the animation, whose end arrives later
        // through the callback.
        Context.StartPreSorteioYouWonFlow();
        Context.StartStreakFlow();
    }

    public override void OnBackRequest() { }
}
