/*
 * Plays out on the board what an answer leads to: wrong cells are marked, a right row lights up
 * and sends letters to other clues, points appear, and a finished board is swept with light. The
 * longer animations are coroutines started with Run, and they report their end through onComplete.
 * Letters on their way stand in PendingPropagacoes until FinishPropagacao takes them out, either
 * when the flight ends or earlier through FinishPropagacoesOfCifra; whichever comes first shows
 * the letter.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

// What comes of an answer.
public sealed partial class PuzzleMultiplayerController
{
    const double WrongStep = 0.02,
        WrongTime = 0.2,
        BurstTime = 1.2,
        GlowStep = 0.15,
        FlightStep = 0.1,
        RestTime = 1,
        SweepStep = 0.1;

    static readonly SoundClip BoardCompleteSfx = SoundManager.Effect("puzzle_complete"),
        WrongAnswerSound = SoundManager.Effect("wrong_answer");
    static readonly Sprite SlotWrongSprite = "puzzle/cell-wrong";

    /// <summary>The letters of one answer that have not landed yet.</summary>
    public sealed record PropagacaoGroup(Func<SlotParticlePropagadoController> SlotParticle, List<IPropagacao> Propagacoes);

    /// <summary>The oldest first.</summary>
    public List<PropagacaoGroup> PendingPropagacoes { get; } = [];

    public void AnimarRespostaDaCifraErrada(int indiceDaCifra, int indiceDoSlot, Action onComplete)
    {
        // Letters that were given are right whatever the player makes of them.
        var row = CifrasControllers[indiceDaCifra].SlotsControllers;
        var cells = row.FindAll(static cell => !cell.Slot.Validado);
        // IndexOf counts within the filtered cells and gives -1 if the slot itself is Validado,
        // which Max turns into 0. In a row of five with slots 0 and 2 validated, cells holds slots
        // 1, 3 and 4: slot 3 gives a start of 1, slot 2 a start of 0.
        var start = Math.Max(0, cells.IndexOf(row[indiceDoSlot]));
        SoundManager.Instance?.PlaySound(WrongAnswerSound);
        Run(Mark());

        IEnumerator<Wait> Mark()
        {
            foreach (
                var wait in Wave.From(start, cells.Count, WrongStep, i =>
                    (cells[i].Sprite, cells[i].Cursor.Active) = (SlotWrongSprite, false)
                )
            )
                yield return wait;
            yield return Wait.Seconds(WrongTime);
            // The same start, count and step as in the first wave, so the cells recover in the
            // order in which they were marked and each stays wrong for about the same time.
            foreach (var wait in Wave.From(start, cells.Count, WrongStep, i => cells[i].Normalizar()))
                yield return wait;
            onComplete();
        }
    }

    /// <summary>A burst where the answer became right, then light that runs to both ends while letters fly out.</summary>
    public void AnimarRespostaDaCifraCorretaEPropagar(
        int indiceDaCifra,
        int indiceDoSlot,
        IReadOnlyList<IPropagacao> propagacoes,
        Func<SlotParticlePropagadoController> slotParticle,
        Action onComplete
    )
    {
        var cells = CifrasControllers[indiceDaCifra].SlotsControllers;
        // Queued before the burst starts, so that FinishPropagacoesOfCifra can land these letters
        // even before they take off. The list is a copy because FinishPropagacao removes letters
        // from it while Spread may still be walking through propagacoes.
        if (propagacoes.Count > 0)
            PendingPropagacoes.Add(new(slotParticle, [.. propagacoes]));
        Run(Shine());

        IEnumerator<Wait> Shine()
        {
            LightUp(cells[indiceDoSlot]).StartAnimarCorretoBurst();
            yield return Wait.Seconds(BurstTime);
            cells[indiceDoSlot].Normalizar();
            // Runs beside the glow as a coroutine of its own. onComplete therefore waits for the
            // glow and RestTime, and not for the last letter to land.
            Run(Spread(propagacoes));
            foreach (
                var wait in Wave.Around(indiceDoSlot, cells.Count, GlowStep, i =>
                    LightUp(cells[i]).StartAnimarCorretoGlow(cells[i].Normalizar)
                )
            )
                yield return wait;
            yield return Wait.Seconds(RestTime);
            onComplete();
        }
    }

    /// <summary>Over all rows, what an answer has brought.</summary>
    public void ShowPoints(int cifraIndex, int points, PlayerProperties player)
    {
        var label = SlotAnimationContainer.Make(VersusBoardTemplates.Points);
        var cells = CifrasControllers[cifraIndex].SlotsControllers;
        // Halfway between the first and the last cell is the middle of the row for odd and even
        // counts alike; the row needs at least one cell.
        label.Element.WorldPosition = (cells[0].Element.WorldCentre + cells[^1].Element.WorldCentre) / 2;
        label.Setup(points, player);
    }

    /// <summary>Lands all letters that are still on their way into a clue.</summary>
    public void FinishPropagacoesOfCifra(int cifraIndex)
    {
        // ToArray collects the letters first, because FinishPropagacao removes letters and emptied
        // groups from the very lists that this query reads.
        foreach (
            var letter in PendingPropagacoes
                .SelectMany(static group => group.Propagacoes)
                .Where(letter => letter.CifraDestino == cifraIndex)
                .ToArray()
        )
            FinishPropagacao(letter);
    }

    /// <summary>Light sweeps over the rows, one after the other.</summary>
    public void AnimarPuzzleComplete(Action onComplete)
    {
        SoundManager.Instance?.PlaySound(BoardCompleteSfx);
        Run(Sweep());

        IEnumerator<Wait> Sweep()
        {
            foreach (var row in CifrasControllers)
            {
                // Not waited for, so the next row starts one SweepStep later while this one is
                // still running and the light moves diagonally: the cell at index 2 of the row at
                // index 3 lights up after about 0.3 + 0.2 = 0.5 seconds. onComplete comes one
                // SweepStep after the last row has started, before its light has reached the end.
                Run(SweepRow(row));
                yield return Wait.Seconds(SweepStep);
            }
            onComplete();
        }

        IEnumerator<Wait> SweepRow(CifraMultiplayerController row)
        {
            foreach (var cell in row.SlotsControllers)
            {
                LightUp(cell).StartAnimarPuzzleComplete();
                yield return Wait.Seconds(SweepStep);
            }
        }
    }

    public SlotMultiplayerController CellAt(int cifra, int slot) => CifrasControllers[cifra].SlotsControllers[slot];

    /// <summary>
    /// Lays an overlay with the place, scale and present text of the cell into
    /// SlotAnimationContainer. The cell itself is not changed, so callers normalise it when they
    /// want its new state to show.
    /// </summary>
    public SlotAnimationController LightUp(SlotMultiplayerController cell) =>
        SlotTemplates
            .Overlay()
            .Setup(SlotAnimationContainer, cell.Element.WorldCentre, cell.ScaledX, cell.ScaledY, cell.Text.Text);

    /// <summary>Shows a letter that was given, with sparkles around it.</summary>
    public void ShowGift(SlotMultiplayerController cell, Func<SlotParticlePropagadoController> slotParticle)
    {
        cell.Normalizar();
        cell.Element.Make(slotParticle).PlayParticles(destroyAfter: true);
    }

    IEnumerator<Wait> Spread(IReadOnlyList<IPropagacao> propagacoes)
    {
        foreach (var letter in propagacoes)
        {
            var (origin, target) = (
                CellAt(letter.CifraOrigem, letter.SlotOrigem),
                CellAt(letter.CifraDestino, letter.SlotDestino)
            );
            var flight = SlotAnimationContainer.Make(SlotTemplates.Flight);
            flight.Setup(origin.Element.WorldCentre, target, new(target.ScaledX, target.ScaledY), letter.Letra);
            flight.AnimarPropagacao(() => FinishPropagacao(letter));
            yield return Wait.Seconds(FlightStep);
        }
    }

    void FinishPropagacao(IPropagacao letter)
    {
        // Remove both looks for the letter and takes it out, so only the first call for a letter
        // gets past here. A flight that ends after FinishPropagacoesOfCifra has landed its letter
        // finds no group and shows no second gift.
        if (PendingPropagacoes.Find(group => group.Propagacoes.Remove(letter)) is not { } group)
            return;
        if (group.Propagacoes.Count == 0)
            PendingPropagacoes.Remove(group);
        ShowGift(CellAt(letter.CifraDestino, letter.SlotDestino), group.SlotParticle);
    }
}
