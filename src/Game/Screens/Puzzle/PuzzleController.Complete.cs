namespace Quorvel.Pelliwick.Controller.Puzzle;

using System.Collections.Generic;
using Quorvel.Engine;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Logging;

// The end of a puzzle.
public sealed partial class PuzzleController
{
    const double SweepStep = 0.1, SweepRest = 0.7;

    static readonly SoundClip CorrectPuzzleSound = SoundManager.Effect("puzzle_complete");

    /// <summary>Takes the place of the keys once the board is solved.</summary>
    public required Element PuzzleCompleteMenu { get; init; }

    public required DefaultButtonTemplate RestartButton { get; init; }

    public required DefaultButtonTemplate ContinueButton { get; init; }

    public bool AnimandoPuzzleComplete { get; private set; }

    /// <summary>A sparkle sweeps over the whole board, then the screen takes over.</summary>
    public void AnimarPuzzleComplete()
    {
        if (AnimandoPuzzleComplete) return;
        AnimandoPuzzleComplete = true;
        var token = BlockInput();
        AnimarScrollToTop(() => Run(Celebrate()));

        IEnumerator<Wait> Celebrate()
        {
            SoundManager.Instance?.PlaySound(CorrectPuzzleSound);
            var (rows, cells) = (CifraControllers.Count, Puzzle.Width);
            for (var diagonal = 0; diagonal < rows + cells - 1; diagonal++)
            {
                for (var row = 0; row < rows; row++)
                    if (diagonal - row >= 0 && diagonal - row < cells) LightUp(CifraControllers[row].SlotsControllers[diagonal - row]).StartAnimarPuzzleComplete();
                yield return Wait.Seconds(SweepStep);
            }
            yield return Wait.Seconds(SweepRest);
            UnblockInput(token);
            AnimandoPuzzleComplete = celebrationWaits = false;
            Scene.ShowModalPuzzleComplete();
        }
    }

    /// <summary>Clears the board for another attempt.</summary>
    public void ResetarPuzzle()
    {
        CrashReports.Breadcrumb($"[PUZZLE] Restart Puzzle: {Puzzle.Id}");
        // Letters on their way belong to the old attempt.
        SlotPropagacaoContainer.DestroyChildren();
        foreach (var slot in PendingPropagacoes) ControllerOf(slot).AwaitsLetter = false;
        PendingPropagacoes.Clear();
        Puzzle.Resetar();
        ClearRainPropagatedParticles(imediate: true);
        HidePuzzleCompleteMenu();
        FollowCursor();
        AnimarScrollToTop(null);
    }

    /// <summary>Lets the solved board be looked at.</summary>
    public void ShowPuzzleCompleteMenu() => SetCompleteMenu(true);

    public void HidePuzzleCompleteMenu() => SetCompleteMenu(false);

    void SetCompleteMenu(bool shown)
    {
        PuzzleCompleteMenu.Active = shown;
        ArrowNextCifra.Element.Active = ArrowPreviousCifra.Element.Active = !shown;
        if (shown) Keyboard.HideKeys();
        else Keyboard.ShowKeys();
    }
}
