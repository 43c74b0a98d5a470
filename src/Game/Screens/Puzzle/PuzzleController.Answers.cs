/*
 * Plays the verdict on an answer as timed coroutines and sends the letters of a right one to other
 * cells. Wrong and mistyped answers block input until the cells are refreshed; a right one blocks
 * it only if it completes the puzzle. Await first enters the receiving cells in
 * PendingPropagacoes, AnimarPropagacao then flies the letters, and FinishPropagacao shows each one
 * when it lands. Cells that got a letter sparkle and stay in sparkling until
 * ClearRainPropagatedParticles.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.PuzzleOperationResult;
using Quorvel.Pelliwick.Vfx;

// The verdict on an answer, and the letters that a right one gives away.
public sealed partial class PuzzleController
{
    /// <summary>
    /// Seconds, like the times below. Steps lie between neighbouring cells; WrongTime and TypoTime
    /// are how long the marks stay once all are set.
    /// </summary>
    const double WrongStep = 0.02,
        WrongTime = 0.2,
        TypoTime = 0.7,
        TypoStep = 0.1;
    const double HopStep = 0.05,
        FlightStep = 0.1,
        RainStep = 0.02,
        ReadStep = 0.15,
        RevealTime = 1.37,
        RestTime = 1;

    static readonly SoundClip WrongAnswerSound = SoundManager.Effect("wrong_answer"),
        TypoSound = SoundManager.Effect("answer_with_typo"),
        CorrectMainAnswerSound = SoundManager.Effect("main_word_right"),
        SpreadSound = SoundManager.Effect("letters_spread");

    static readonly SoundClip[] CorrectAnswerSounds =
    [
        .. Enumerable.Range(1, 7).Select(static number => SoundManager.Effect($"right_answer_{number}")),
    ];

    readonly List<SlotController> sparkling = [];
    /// <summary>
    /// Picks the sound for the next right answer and goes back to 0 in Wrong. A typo does not reset
    /// it.
    /// </summary>
    int rightInARow;

    /// <summary>The cells that wait for a letter on its way.</summary>
    public List<Slot> PendingPropagacoes { get; } = [];

    public void AnimarRespostaDaCifraErrada(int indiceDaCifra, int indiceDoSlot) =>
        Run(Wrong(CifraControllers[indiceDaCifra].SlotsControllers, indiceDoSlot));

    public void AnimarRespostaPrincipalErrada(int indiceDaCifra)
    {
        // Where the wrong word is not erased, or in the Asian layout, nothing is played, input
        // stays open and rightInARow keeps its value.
        if (Puzzle.EraseWrongWord && !UseAsianLayout)
            Run(
                Wrong(SlotsDaRespostaPrincipalControllers, DeparaIndiceDaCifraComIndiceDosSlotsDaRespostaPrincipal[indiceDaCifra])
            );
    }

    public void AnimarRespostaDaCifraComTypo(int indiceCifra, ITypoResult typo) =>
        Run(Typo(CifraControllers[indiceCifra].SlotsControllers, typo));

    public void AnimarRespostaPrincipalComTypo(ITypoResult typo)
    {
        if (Puzzle is { ValidateTypos: true, EraseWrongWord: true } && !UseAsianLayout)
            Run(Typo(SlotsDaRespostaPrincipalControllers, typo));
    }

    public void AnimarRespostaDaCifraCorretaEPropagar(
        int indiceCifra,
        int indiceSlot,
        List<SlotParaPropagar> slotsParaPropagar,
        Action callback
    )
    {
        // The sound climbs with each right answer and stays on the last one: the first plays index
        // 0, the seventh index 6, and the eighth again index 6.
        SoundManager.Instance?.PlaySound(CorrectAnswerSounds[Math.Min(rightInARow++, CorrectAnswerSounds.Length - 1)]);
        // Asked once and kept, so that End releases the input exactly when it was blocked here,
        // even if the puzzle's state changes during the animation.
        var complete = Puzzle.IsComplete();
        var token = complete ? BlockInput() : default;
        // The cells have to be marked before the animation, since their letters set out only after
        // a pause and must not show until they land.
        Await(slotsParaPropagar);
        AutoSelectNextCifra = true;
        Run(Right(CifraControllers[indiceCifra].SlotsControllers, indiceSlot, slotsParaPropagar, isMainWord: false, End));

        void End()
        {
            // Moves on only if the player is still at the answer that was solved; whoever has
            // chosen another one meanwhile keeps it.
            if (Puzzle.CifraSelecionada?.Indice == indiceCifra)
                SelectNextCifra();
            if (complete)
                UnblockInput(token);
            callback();
        }
    }

    public void AnimarRespostaPrincipalCorreta(int indiceCifra, Action callback)
    {
        SoundManager.Instance?.PlaySound(CorrectMainAnswerSound);
        var complete = Puzzle.IsComplete();
        var token = complete ? BlockInput() : default;
        Run(
            Right(
                SlotsDaRespostaPrincipalControllers,
                DeparaIndiceDaCifraComIndiceDosSlotsDaRespostaPrincipal[indiceCifra],
                [],
                isMainWord: true,
                End
            )
        );

        void End()
        {
            if (complete)
                UnblockInput(token);
            callback();
            // Comes after the callback, so it judges the selection that the callback leaves. It
            // moves on only if the selected answer is already right and no automatic selection is
            // set.
            if (!complete && !AutoSelectNextCifra && Puzzle.CifraSelecionada is { Correto: true })
                Puzzle.SelecionarProximaCifra(true);
        }
    }

    /// <summary>Reveals a whole answer, cell by cell.</summary>
    public void AnimarRevealWordEPropagar(
        CifraController cifraController,
        List<SlotParaPropagar> slotsParaPropagar,
        Action callback
    )
    {
        // Await goes first here too, because FinishPropagacao ignores a slot that is not pending.
        // The letters then spread while the answer is still being revealed.
        Await(slotsParaPropagar);
        AnimarPropagacao(slotsParaPropagar);
        Run(Reveal());

        IEnumerator<Wait> Reveal()
        {
            var cells = cifraController.SlotsControllers;
            foreach (var cell in cells)
            {
                LightUp(cell).StartAnimarCorretoGlow(cell.RevelarComFade);
                // The whole reveal takes 1.37 seconds whatever the length: five cells wait 0.274
                // seconds each. An empty list never reaches the division.
                yield return Wait.Seconds(RevealTime / cells.Count);
            }
            yield return Wait.Seconds(RestTime);
            callback();
        }
    }

    /// <summary>Sends letters from the cells that have them to those that get them.</summary>
    public void AnimarPropagacao(List<SlotParaPropagar> slotsParaPropagar)
    {
        if (slotsParaPropagar.Count == 0)
            return;
        SoundManager.Instance?.PlaySound(SpreadSound);
        Run(Spread());

        IEnumerator<Wait> Spread()
        {
            foreach (var (origin, target) in slotsParaPropagar)
            {
                var flight = SlotPropagacaoContainer.Make(SlotTemplates.Flight);
                flight.Setup(ControllerOf(origin), ControllerOf(target));
                // The slot is passed on rather than shown directly, so a letter that was finished
                // early by another call is not shown twice.
                flight.AnimarPropagacao(() => FinishPropagacao(target));
                ControllerOf(origin).Recoil();
                yield return Wait.Seconds(FlightStep);
            }
        }
    }

    /// <summary>Shows the letter that the cell waits for, if it does.</summary>
    public void FinishPropagacao(Slot slot)
    {
        // Remove doubles as the check: it takes the slot out and tells whether it was waiting. A
        // second call for the same letter therefore does nothing.
        if (!PendingPropagacoes.Remove(slot))
            return;
        var cell = ControllerOf(slot);
        // Cleared before UpdateUI, so that the refresh already sees a cell that no longer waits.
        cell.AwaitsLetter = false;
        cell.UpdateUI();
        cell.Recoil();
        cell.PlayRainParticles();
        sparkling.Add(cell);
    }

    /// <summary>
    /// The result is a new list, so a caller can finish its slots one by one while going through
    /// it, although that shrinks PendingPropagacoes.
    /// </summary>
    public List<Slot> FindPropagacoesOfCifra(int cifraIndex) =>
        PendingPropagacoes.FindAll(slot => slot.Cifra.Indice == cifraIndex);

    /// <summary>Lets letters fall into cells all over the board.</summary>
    /// <param name="origin">Where they come from, on the screen.</param>
    /// <param name="onPropagado">Hears of each cell when its letter has landed.</param>
    public void AnimaRainPropagacao(
        List<Slot> slotsParaRevelar,
        System.Numerics.Vector2 origin,
        Action<SlotController> onPropagado,
        Action onComplete
    )
    {
        // Counts all letters before the first one starts. Counting only those in the air could
        // reach 0 when an early one lands while others have yet to leave. An empty list completes
        // at once, as no landing would ever do it.
        var flying = slotsParaRevelar.Count;
        if (flying == 0)
            onComplete();
        else
            Run(Rain());

        IEnumerator<Wait> Rain()
        {
            foreach (var slot in slotsParaRevelar)
            {
                var cell = ControllerOf(slot);
                var flight = SlotPropagacaoContainer.Make(SlotTemplates.Flight);
                flight.Setup(origin, cell);
                flight.AnimarPropagacao(() =>
                {
                    onPropagado(cell);
                    if (--flying == 0)
                        onComplete();
                });
                yield return Wait.Seconds(RainStep);
            }
        }
    }

    /// <summary>Ends the sparkles around the letters that were given.</summary>
    public void ClearRainPropagatedParticles(bool imediate)
    {
        foreach (var cell in sparkling)
            cell.StopRainParticles(imediate);
        sparkling.Clear();
    }

    IEnumerator<Wait> Wrong(List<SlotController> cells, int index)
    {
        rightInARow = 0;
        var token = BlockInput();
        SoundManager.Instance?.PlaySound(WrongAnswerSound);
        foreach (var wait in MarkWrong(cells, index, WrongTime))
            yield return wait;
        // The cells are brought up to date while input is still blocked, so the player cannot type
        // into them before that.
        UpdateUIAposAnimacao();
        UnblockInput(token);
    }

    /// <summary>
    /// An enumerable, so that Wrong can step through it in place and wait for its end, while Typo
    /// runs it beside its own loop. Marks spread from index and, after the given time, go away in
    /// the same order.
    /// </summary>
    static IEnumerable<Wait> MarkWrong(List<SlotController> cells, int index, double time)
    {
        foreach (var wait in Wave.From(index, cells.Count, WrongStep, i => cells[i].StartAnimarErrado()))
            yield return wait;
        yield return Wait.Seconds(time);
        foreach (var wait in Wave.From(index, cells.Count, WrongStep, i => cells[i].StopAnimarErrado()))
            yield return wait;
    }

    /// <summary>Confirms the right letters one by one, while the wrong ones are still marked.</summary>
    IEnumerator<Wait> Typo(List<SlotController> cells, ITypoResult typo)
    {
        SoundManager.Instance?.PlaySound(TypoSound);
        var token = BlockInput();
        // Both lists keep the order of the cells, and cells named in neither list are left alone.
        var wrong = cells.FindAll(cell => typo.SlotsIncorrect.Contains(cell.Slot));
        var right = cells.FindAll(cell => typo.SlotsToBeValidated.Contains(cell.Slot));
        // The marks start from the last wrong cell, matching the loop below, which confirms the
        // right ones from the end to the start. With no wrong cell there is no place to start
        // from.
        if (wrong.Count > 0)
            Run(MarkWrong(wrong, wrong.Count - 1, TypoTime).GetEnumerator());
        for (var i = right.Count - 1; i >= 0; i--)
        {
            Run(right[i].Face.Make(RewardTemplates.RightLetter).AnimarLetraCorreta());
            right[i].Hop();
            yield return Wait.Seconds(TypoStep);
        }
        UpdateUIAposAnimacao();
        UnblockInput(token);
    }

    /// <summary>A burst where the answer became right, then light that runs to both ends while letters leap out.</summary>
    IEnumerator<Wait> Right(
        List<SlotController> cells,
        int start,
        List<SlotParaPropagar> letters,
        bool isMainWord,
        Action callback
    )
    {
        // The pause is six steps long for the main answer and eight for the others, so the main
        // answer lights up faster.
        var (pause, step) = isMainWord ? (0.5196, 0.0866) : (1.2, 0.15);
        cells[start].EsconderSelecao();
        LightUp(cells[start]).StartAnimarCorretoBurst();
        // A copy, because Explode removes cells from it and the controller's own list has to stay
        // whole.
        var wave = new List<SlotController>(cells);
        if (isMainWord)
            start = Explode(wave, start);
        // The hops run beside this coroutine and do not lengthen the pause; the light further down
        // is waited for.
        Run(Wave.Around(start, wave.Count, HopStep, i => wave[i].Hop()).GetEnumerator());
        yield return Wait.Seconds(pause);
        // For the main answer the list is empty and this returns at once.
        AnimarPropagacao(letters);
        foreach (var wait in Wave.Around(start, wave.Count, step, i => LightUp(wave[i]).StartAnimarCorretoGlow()))
            yield return wait;
        // Runs on its own, so the callback does not wait until the main answer has been read. It
        // is left out once that answer is validated.
        if (!isMainWord && !Puzzle.RespostaPrincipalValidada)
            Run(ReadMainAnswer());
        // The end of the puzzle has a party of its own.
        if (isMainWord || !Puzzle.IsComplete())
            yield return Wait.Seconds(RestTime);
        callback();
    }

    /// <summary>
    /// What is known of the main answer leaps up letter by letter, so that one sees that its cells belong together.
    /// </summary>
    IEnumerator<Wait> ReadMainAnswer()
    {
        foreach (var cell in SlotsDaRespostaPrincipalControllers)
        {
            yield return Wait.Seconds(ReadStep);
            // A letter that is still on its way counts as unknown, even if its slot is already
            // validated, and its cell only recoils.
            if (cell.Slot.Validado && !cell.AwaitsLetter)
            {
                LightUp(cell).StartAnimarRespostaPrincipal();
                cell.Hop();
            }
            else
                cell.Recoil();
        }
    }

    /// <summary>Takes three cells out of the wave and bursts them in turn; returns where the wave starts now.</summary>
    int Explode(List<SlotController> wave, int start)
    {
        const double Step = 0.2;
        var burst = new List<SlotController>();
        // The places run from high to low, so taking one out does not shift those still to come;
        // Distinct keeps short words from using a place twice. With 12 cells and start 7 the
        // places are 9, 6 and 3: 9 leaves start alone, 6 and 3 lower it to 5, where the same cell
        // now stands.
        foreach (var place in new[] { 3 * wave.Count / 4, wave.Count / 2, wave.Count / 4 }.Distinct().ToArray())
        {
            burst.Add(wave[place]);
            wave.RemoveAt(place);
            if (place < start)
                start--;
        }
        burst.Shuffle();
        for (var i = 0; i < burst.Count; i++)
        {
            var cell = burst[i];
            // The bursts come 0.2 seconds apart, in shuffled order, and the method returns before
            // they are over. Each cell is taken into a local first, so its delayed action keeps
            // the right one.
            this.RunDelayed(i * Step, () =>
            {
                var explosion = SlotAnimationContainer.Make(SlotTemplates.Explosion);
                explosion.Element.Scale = new(cell.ScaledX, cell.ScaledY);
                explosion.Element.WorldPosition = cell.Element.WorldCentre;
                explosion.PlayAnimationAndDie();
                cell.Hop();
            });
        }
        return start;
    }

    /// <summary>
    /// Marks the targets in the list and on the cell. Both are undone together in FinishPropagacao.
    /// </summary>
    void Await(List<SlotParaPropagar> letters)
    {
        foreach (var (_, target) in letters)
        {
            PendingPropagacoes.Add(target);
            ControllerOf(target).AwaitsLetter = true;
        }
    }

    /// <summary>
    /// Lays a new overlay over the cell, with its scale and its current letter, and returns it so
    /// that the caller can choose the animation.
    /// </summary>
    SlotAnimationController LightUp(SlotController cell) =>
        SlotTemplates
            .Overlay()
            .Setup(SlotAnimationContainer, cell.Element.WorldCentre, cell.ScaledX, cell.ScaledY, cell.Letter.Text);
}
