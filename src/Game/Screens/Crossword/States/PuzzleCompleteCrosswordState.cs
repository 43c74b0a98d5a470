/*
 * Shows the completion view of a solved crossword and handles the ways on from it. The player can
 * look at the puzzle again, go back, or go to the library. The last two both pass through the
 * advertisement state, and Resume tells them apart afterwards.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.State.Interface;

/// <summary>The party after a solved crossword.</summary>
public sealed class PuzzleCompleteCrosswordState(CrosswordGameplayStateContext context) : CrosswordGameplayBaseState(context)
{
    /// <summary>
    /// Carries the choice across the advertisement, as OnBackRequest is the same for both ways.
    /// </summary>
    bool clickedToGoToLibrary;

    public override void Initialize(IStateManager<CrosswordGameplayBaseState, CrosswordGameplayStateContext> manager)
    {
        base.Initialize(manager);
        var asked = Puzzle.Cifras.Where(static clue => clue.NeedsRating).ToArray();
        // One clue that still needs a rating is picked at random; null when none does.
        Screen.ShowPuzzleComplete(
            Context,
            asked.Length == 0 ? null : asked[GameRandom.Range(0, asked.Length)],
            OnViewPuzzle,
            OnBackRequest,
            () =>
            {
                clickedToGoToLibrary = true;
                OnBackRequest();
            }
        );
    }

    public override IStateExitValue Cleanup()
    {
        Screen.HidePuzzleComplete();
        return base.Cleanup();
    }

    public override void Resume(IStateExitValue exitValue)
    {
        if (!clickedToGoToLibrary || exitValue.SourceState != typeof(InterstitialCrosswordState))
        {
            base.Resume(exitValue);
            return;
        }
        // The base Resume is skipped on this way, so what ExitScene would have cleaned up is done
        // here.
        CleanupBeforeExit();
        GameManager.Instance.ClearStackAndLoadScene(
            new BookLibrarySceneData(true),
            preStack: [new HomeSceneData(), new MapSceneData()]
        );
    }

    /// <summary>
    /// With the puzzle complete, the typing state shows the restart options.
    /// </summary>
    void OnViewPuzzle() => Manager.ClearStack(new TypingOnCifraCrosswordState(Context));
}
