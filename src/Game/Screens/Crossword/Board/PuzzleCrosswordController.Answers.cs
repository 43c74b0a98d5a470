/*
 * Plays the animations that follow an answer: wrong, partly right, right, letters raining in, and
 * the puzzle solved. The public methods look up the cells, start coroutines with Run and report
 * the end through onComplete. Mark, Fly and LightUp are the shared building blocks: a wave of
 * wrong sprites, letters in flight, and a light above a cell. The lookups rely on the cells and
 * clues that Setup put in place.
 */
namespace Quorvel.Pelliwick.Controller.Crossword;

using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;
using Quorvel.Pelliwick.Vfx;

// What comes of an answer.
public sealed partial class PuzzleCrosswordController
{
    const double WrongStep = 0.02,
        WrongTime = 0.2,
        TypoTime = 0.7,
        BurstTime = 1.2,
        GlowStep = 0.15,
        FlightStep = 0.1,
        RainStep = 0.02,
        RestTime = 1,
        SweepStep = 0.1;

    static readonly SoundClip BoardCompleteSfx = SoundManager.Effect("puzzle_complete"),
        WrongAnswerSound = SoundManager.Effect("wrong_answer"),
        AnswerWithTypoSound = SoundManager.Effect("answer_with_typo");
    static readonly Sprite SlotWrongSprite = "crossword/cell-wrong";

    public void AnimarRespostaDaCifraErrada(ICifraCrosswordTransform cifra, Vector2 cell, Action? onComplete)
    {
        var view = cifras[cifra];
        SoundManager.Instance?.PlaySound(WrongAnswerSound);
        // The wave starts at the index of the given cell, which fits view.Cells because those
        // follow the order of the clue's slots.
        Run(Mark(view.Cells, view.Cifra.SlotIndex(cell), WrongTime, onComplete));
    }

    /// <summary>Marks what is wrong, while stars burst out of what is right.</summary>
    public void AnimarRespostaDaCifraComTypo(ICifraCrosswordTransform cifra, ITypoResult typo, Action? onComplete)
    {
        var cells = cifras[cifra].Cells;
        SoundManager.Instance?.PlaySound(AnswerWithTypoSound);
        // Collected into an array at once, so later changes to the typo result do not alter which
        // cells get marked and restored.
        SlotCrosswordController[] wrong = [.. cells.Where(cell => typo.SlotsIncorrect.Contains(cell.Slot!))];
        // Skipped when nothing is wrong, as the start index would be -1. The callback is null
        // because Praise reports the end, and two reports would run it twice.
        if (wrong.Length > 0)
            Run(Mark(wrong, wrong.Length - 1, TypoTime, null));
        Run(Praise());

        IEnumerator<Wait> Praise()
        {
            // Goes from the last right letter to the first, one every 0.1 seconds. Three letters
            // take 0.3 seconds, so onComplete can run while wrong cells are still marked for their
            // 0.7.
            foreach (var cell in cells.Where(cell => typo.SlotsToBeValidated.Contains(cell.Slot!)).Reverse())
            {
                cell.UpdateUI();
                var stars = cell.Element.Make(RewardTemplates.RightLetter);
                stars.Element.Scale = cell.Scaled;
                Run(stars.AnimarLetraCorreta());
                yield return Wait.Seconds(SweepStep);
            }
            onComplete?.Invoke();
        }
    }

    /// <summary>A burst where the answer became right, then light that runs to both ends while letters fly out.</summary>
    public void AnimarRespostaDaCifraCorretaEPropagar(
        ICifraCrosswordTransform cifra,
        Vector2 cell,
        IReadOnlyList<IPropagacao> propagacoes,
        Action? onComplete
    )
    {
        // Cells and SlotIndex share the order of the clue's slots, so start can be used as an
        // index into cells.
        var (cells, start) = (cifras[cifra].Cells, cifras[cifra].Cifra.SlotIndex(cell));
        Run(Shine());

        IEnumerator<Wait> Shine()
        {
            LightUp(cells[start]).StartAnimarCorretoBurst();
            yield return Wait.Seconds(BurstTime);
            cells[start].UpdateUI();
            // Runs beside the glow below and is not waited for. Each propagation needs an origin,
            // because SlotOrigem is read without a check.
            Run(
                Fly(
                    propagacoes,
                    FlightStep,
                    letter => SlotAt(letter.SlotOrigem!.Value).Element.WorldCentre,
                    static letter => letter.SlotDestino,
                    letter => SlotAt(letter.SlotDestino).UpdateUI()
                )
            );
            // Each cell shows its validated colour when its own glow calls back, so the word
            // changes along with the light.
            foreach (
                var wait in Wave.Around(start, cells.Count, GlowStep, i =>
                    LightUp(cells[i]).StartAnimarCorretoGlow(cells[i].UpdateUI)
                )
            )
                yield return wait;
            yield return Wait.Seconds(RestTime);
            onComplete?.Invoke();
        }
    }

    /// <param name="origin">From where it rains, on the screen.</param>
    /// <param name="landed">Hears of each letter in its cell.</param>
    public void AnimarPropagacaoPowerupChuva(
        IReadOnlyList<IRevelarSlotResult> letters,
        Vector2 origin,
        Action<IRevelarSlotResult> landed,
        Action onComplete
    )
    {
        // Counts landings, not launches, so onComplete comes after the last letter has arrived. An
        // empty list never lands anything and therefore has to complete at once.
        var left = letters.Count;
        if (left == 0)
            onComplete();
        else
            Run(
                Fly(
                    letters,
                    RainStep,
                    _ => origin,
                    static letter => letter.SlotRevelado.Coordinates,
                    letter =>
                    {
                        // The last letter is reported before onComplete, so the caller has heard
                        // of them all by then.
                        landed(letter);
                        if (--left == 0)
                            onComplete();
                    }
                )
            );
    }

    /// <summary>Light sweeps over the words, one after the other.</summary>
    public void AnimarPuzzleComplete(Action onComplete)
    {
        SoundManager.Instance?.PlaySound(BoardCompleteSfx);
        Run(Sweep());

        IEnumerator<Wait> Sweep()
        {
            var last = 0;
            foreach (var word in Puzzle.CifrasAcross)
            {
                // The length of the word started last, needed for the wait after the loop.
                last = word.Slots.Count;
                Run(SweepWord(cifras[word.CifraTransform].Cells));
                yield return Wait.Seconds(SweepStep);
            }
            // Lets the last word finish. With 5 letters its last cell lights 0.4 seconds after the
            // first; the loop has waited 0.1 and this adds 1 + 0.4, so onComplete comes 1.1
            // seconds after that last light.
            yield return Wait.Seconds(RestTime + (last - 1) * SweepStep);
            onComplete();
        }

        IEnumerator<Wait> SweepWord(IReadOnlyList<SlotCrosswordController> cells)
        {
            foreach (var cell in cells)
            {
                LightUp(cell).StartAnimarPuzzleComplete();
                yield return Wait.Seconds(SweepStep);
            }
        }
    }

    /// <summary>
    /// The overlay lies in the animation container and not in the cell, so it needs the cell's
    /// world position, scale and present text.
    /// </summary>
    SlotAnimationController LightUp(SlotCrosswordController cell) =>
        SlotTemplates
            .Overlay()
            .Setup(SlotAnimationContainer, cell.Element.WorldCentre, cell.Scaled.X, cell.Scaled.Y, cell.Text.Text);

    /// <summary>
    /// Launches one letter per step and ends one step after the last launch, not at the last
    /// landing. Whoever must know when all have arrived has to count the calls of landed.
    /// </summary>
    IEnumerator<Wait> Fly<T>(
        IReadOnlyList<T> letters,
        double step,
        Func<T, Vector2> origin,
        Func<T, Vector2> target,
        Action<T> landed
    )
    {
        foreach (var letter in letters)
        {
            // Looked up at launch; the target must be a cell of a word, since SlotAt finds no
            // others.
            var cell = SlotAt(target(letter));
            var flight = SlotAnimationContainer.Make(SlotTemplates.Flight);
            flight.Setup(origin(letter), cell, cell.Scaled, cell.Slot!.LetraCorreta);
            flight.AnimarPropagacao(() => landed(letter));
            yield return Wait.Seconds(step);
        }
    }

    /// <summary>
    /// Paints the cells wrong in a wave from start, holds them, and restores them in the same
    /// order. Start must be a valid index into cells.
    /// </summary>
    static IEnumerator<Wait> Mark(IReadOnlyList<SlotCrosswordController> cells, int start, double seconds, Action? onComplete)
    {
        foreach (
            var wait in Wave.From(start, cells.Count, WrongStep, i =>
                (cells[i].Sprite, cells[i].Cursor.Active) = (SlotWrongSprite, false)
            )
        )
            yield return wait;
        yield return Wait.Seconds(seconds);
        foreach (var wait in Wave.From(start, cells.Count, WrongStep, i => Restore(cells[i])))
            yield return wait;
        onComplete?.Invoke();
    }

    /// <summary>The player may have selected the cell meanwhile.</summary>
    static void Restore(SlotCrosswordController cell)
    {
        // Any other sprite was set after the marking, by Select or Highlight for instance, so just
        // the letter is refreshed and the new look stays.
        if (cell.Sprite == SlotWrongSprite)
            cell.Normalizar();
        else
            cell.UpdateUI();
    }
}
