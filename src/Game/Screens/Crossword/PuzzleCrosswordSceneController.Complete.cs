/*
 * Opens and closes the dialog that follows a solved crossword, and answers what that dialog asks
 * of its screen. ShowPuzzleComplete stores the callbacks of the caller and creates the dialog; the
 * clicks come back through IPuzzleCompleteScreen and run those callbacks. HidePuzzleComplete takes
 * the dialog away again.
 */
namespace Quorvel.Pelliwick.Controller.Crossword;

using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.State.Crossword;

// The party after a solved crossword.
public sealed partial class PuzzleCrosswordSceneController : IPuzzleCompleteScreen, IShow
{
    ModalPuzzleCompleteController? modalPuzzleComplete;
    /// <summary>
    /// Both are null until ShowPuzzleComplete has run, so the click handlers below may only be
    /// called after it.
    /// </summary>
    Action onView = null!,
        onQuit = null!;
    /// <summary>
    /// True from the opening of the dialog until the dialog calls back.
    /// </summary>
    bool telling;

    /// <summary>From the last letter until the party.</summary>
    bool IShow.Plays =>
        StateManager.CurrentState() is AnimarPuzzleCompleteCrosswordState
        || StateManager.CurrentState() is CifraCorrectCrosswordState && PuzzleCrosswordController.Puzzle.IsComplete();

    bool IPuzzleCompleteScreen.IsInPuzzleCompleteAnimationState => telling;

    Guid IPuzzleCompleteScreen.PuzzleId => PuzzleCrosswordController.Puzzle.Id;

    (int World, int Group) IPuzzleCompleteScreen.PlaceOnMap => (-1, -1);

    Uri? IPuzzleCompleteScreen.ShareAddress => null;

    /// <param name="cifra">A clue to ask about, if any.</param>
    public void ShowPuzzleComplete(
        CrosswordGameplayStateContext context,
        ICifraCrossword? cifra,
        Action onViewPuzzle,
        Action onQuitPuzzle,
        Action onClickRevuBarNag
    )
    {
        (onView, onQuit, telling) = (onViewPuzzle, onQuitPuzzle, true);
        modalPuzzleComplete = Modals.Make(PuzzleCompleteTemplates.Dialog);
        // The dialog receives this screen, so the callbacks and the flag are set before it.
        modalPuzzleComplete.Init(this, Localizable.GetTranslation("crossword_congratulations"), PuzzleType.CROSSWORD);
        modalPuzzleComplete.Show(
            context.AdRewardForPuzzleComplete,
            context.StreakService,
            () => telling = false,
            onClickRevuBarNag,
            context.Puzzle.OpenedAsReplay,
            cifra
        );
    }

    public void HidePuzzleComplete()
    {
        // Does nothing when no dialog is open, so it may be called twice.
        modalPuzzleComplete?.Hide();
        modalPuzzleComplete?.Destroy();
        modalPuzzleComplete = null;
    }

    void IPuzzleCompleteScreen.OnContinueClick() => onQuit();

    void IPuzzleCompleteScreen.OnViewPuzzleClick() => onView();

    void IPuzzleCompleteScreen.RateCifra(ICifra cifra, bool fun)
    {
        // The rating is sent with the clue and its text as well as the puzzle, which is read from
        // the board and so must still be built.
        var puzzle = PuzzleCrosswordController.Puzzle;
        PuzzleService.RateCifra(
            cifra.Id,
            cifra.Dica,
            fun,
            AnalyticsService.StringPuzzleCrosswordDetalhada(puzzle),
            puzzle.Id,
            Guid.Empty,
            -1
        );
    }
}
