/*
 * Turns taps, arrows and keys into calls on the puzzle, and shows what comes of them. A letter
 * goes through Preencher, and the puzzle's verdict comes back through the IPuzzleController
 * methods, which start the animations for the clue and the main answer. Once a right answer has
 * been animated, End redraws the board and, on a win, starts the celebration. Input handlers do
 * nothing while the scene blocks input, and a tap on the board first serves a power-up that was
 * chosen before.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.PuzzleOperationResult;
using Quorvel.Pelliwick.Logging;
using Device = Quorvel.Pelliwick.Util.Device;

// Taps and keys go to the puzzle; what it answers is shown here.
public sealed partial class PuzzleController
{
    static readonly SoundClip SlotClickSound = SoundManager.Effect("cell_select"),
        DefaultClickSound = SoundManager.Effect("arrow");

    /// <summary>
    /// The next clue is to be selected once the right answer has been celebrated, unless the player goes on before.
    /// </summary>
    public bool AutoSelectNextCifra { get; private set; }

    /// <summary>Hears that a right answer has been celebrated.</summary>
    public Action? AnswerShownInTour { get; set; }

    /// <summary>Hears once that the player has found the way to another clue.</summary>
    public Action? ArrowUsed { get; set; }

    /// <summary>
    /// The type is tested first, because Mundo is read without a null check and only for a MAP
    /// puzzle.
    /// </summary>
    public bool IsFirstPuzzle => PuzzleType == PuzzleType.MAP && Mundo!.Numero == 1 && IndiceDoGrupo == 0 && IndiceDaFase == 0;

    public void OnSlotClick(SlotController slotView)
    {
        if (Scene.IsInputBlocked || SendChosen(slotView))
            return;
        SoundManager.Instance?.PlaySound(SlotClickSound);
        var slot = slotView.Slot;
        // Must come before the selection changes, since TrackClue reports the clue that is
        // selected at that moment, which is the one being left.
        if (!Device.IsTablet && slot.Cifra.Id != Puzzle.CifraSelecionada?.Id)
            TrackClue(ClueStep.Select);
        Puzzle.SelecionarSlotComODedo(slot.Cifra.Indice, slot.Indice);
        OnCifraSelected(null);
        UpdateKeyboard();
    }

    /// <summary>The clue beside a row was tapped.</summary>
    public void OnCifraClick(CifraController cifraView)
    {
        var cells = cifraView.SlotsControllers;
        // A chosen power-up flies to the first cell not yet validated, or to the first cell of a
        // row that is wholly validated; the tap then selects nothing.
        if (Scene.IsInputBlocked || SendChosen(cells.Find(static cell => !cell.Slot.Validado) ?? cells[0]))
            return;
        SoundManager.Instance?.PlaySound(DefaultClickSound);
        Puzzle.SelecionarCifra(cifraView.Cifra, true);
        UpdateKeyboard();
        OnCifraSelected(null);
    }

    public void OnNextCifraClick() => Step(ClueStep.Next, () => Puzzle.SelecionarProximaCifra(true));

    public void OnPreviousCifraClick() => Step(ClueStep.Prev, Puzzle.SelecionarCifraAnterior);

    /// <param name="key">A letter, nothing for the delete key, or a blank.</param>
    public void OnKeyBoardKeyClick(string key)
    {
        if (Scene.IsInputBlocked)
            return;
        ForgetChosenPowerup();
        // Hiding comes before the restart, which would otherwise cancel the routine that hides a
        // visible tooltip and leave it standing.
        HidePowerUpTooltip();
        ResetIdleTimeout();
        ClearRainPropagatedParticles(imediate: false);
        if (!string.IsNullOrWhiteSpace(key))
        {
            // A key that finds such a slot only makes its cell hop; nothing is filled in and the
            // selection stays.
            if (words.Repeated(key) is Slot given)
            {
                ControllerOf(given).Hop();
                return;
            }
            // Has to run before Preencher, so that the letter lands in the next clue and not in
            // the solved one.
            LeaveSolvedClue();
        }
        Puzzle.Preencher(key, true);
    }

    /// <summary>Shows the row, or that of the selected clue, with all letters that are still on their way to it.</summary>
    public void OnCifraSelected(CifraController? row)
    {
        // A selection made by the player overrides the pending automatic step, so that the cursor
        // does not jump on afterwards.
        if (Puzzle.CifraSelecionada is not null)
            AutoSelectNextCifra = false;
        ShowSelected(row);
    }

    /// <summary>Draws everything anew, and follows the cursor.</summary>
    public void UpdateUIAposAnimacao()
    {
        foreach (var row in CifraControllers)
        {
            foreach (var slot in row.SlotsControllers)
                slot.UpdateUI();
            row.UpdateUI();
        }
        UpdateKeyboard();
        // Calls ShowSelected and not OnCifraSelected, because that would clear
        // AutoSelectNextCifra, which has to outlive this redraw.
        ShowSelected(null);
    }

    /// <summary>
    /// Receives the verdict on one filled slot, which can settle its clue and the main answer at
    /// once; hence two separate switches, each starting its own animation.
    /// </summary>
    void IPuzzleController.AplicarPreenchimentoPosValidacao(
        Guid idCifra,
        int indiceCifra,
        int indiceSlot,
        IValidarCifraResult estadoDaRepostaDaCifra,
        IValidarCifraResult estadoDaRepostaPrincipal,
        List<SlotParaPropagar> slotsParaPropagar,
        bool vitoria,
        int indiceCifraSelecionada,
        int indiceSlotSelecionado,
        bool cifraAnagramada
    )
    {
        var (clue, main) = (estadoDaRepostaDaCifra.EstadoDaResposta, estadoDaRepostaPrincipal.EstadoDaResposta);
        // Only ever raised here, so a later verdict without a win cannot cancel a celebration that
        // is still due.
        celebrationWaits |= vitoria;
        switch (main)
        {
            case EstadoDaResposta.Incorreta:
                AnimarRespostaPrincipalErrada(indiceCifra);
                break;
            case EstadoDaResposta.Correta:
                AnimarRespostaPrincipalCorreta(indiceCifra, End);
                break;
            case EstadoDaResposta.Typo:
                AnimarRespostaPrincipalComTypo(estadoDaRepostaPrincipal.TypoResult!);
                break;
        }
        switch (clue)
        {
            // Without EraseWrongWord a wrong clue gets no animation, and its letters stay as
            // typed.
            case EstadoDaResposta.Incorreta when Puzzle.EraseWrongWord:
                AnimarRespostaDaCifraErrada(indiceCifra, indiceSlot);
                break;
            case EstadoDaResposta.Typo when Puzzle is { ValidateTypos: true, EraseWrongWord: true }:
                AnimarRespostaDaCifraComTypo(indiceCifra, estadoDaRepostaDaCifra.TypoResult!);
                break;
            case EstadoDaResposta.Correta:
                discardIdleTimer = true;
                if (cifraAnagramada)
                    Services.TrackAnagramSuccess();
                Scene.OnPuzzleAnswered();
                if (IsFirstPuzzle)
                    Services.TrackFirstPuzzle(Puzzle.Cifras.Count(static cifra => cifra.Correto));
                AnimarRespostaDaCifraCorretaEPropagar(indiceCifra, indiceSlot, slotsParaPropagar, End);
                break;
        }
        // Decides whether the cursor moves at once or is left to the animations. With
        // EraseWrongWord, both answers must still be unfilled; without it, anything but a right
        // answer counts as quiet, so a wrong clue beside an unfilled main answer lets the cursor
        // go on immediately.
        var quiet = Puzzle.EraseWrongWord
            ? clue == EstadoDaResposta.NaoPreenchida && main == EstadoDaResposta.NaoPreenchida
            : clue != EstadoDaResposta.Correta && main != EstadoDaResposta.Correta;
        if (quiet)
            FollowCursor();

        // Given to both animations when clue and main answer come right together, so it must bear
        // being called twice: the first check stops a second call during the celebration, and
        // celebrationWaits, cleared at its end, stops one after it.
        void End()
        {
            if (AnimandoPuzzleComplete)
                return;
            UpdateUIAposAnimacao();
            if (vitoria && celebrationWaits)
                AnimarPuzzleComplete();
            else if (clue == EstadoDaResposta.Correta)
                AnswerShownInTour?.Invoke();
        }
    }

    void IPuzzleController.AplicarPreenchimentoFalho() => FollowCursor();

    void IPuzzleController.AplicarPreenchimentoBackspace() => OnCifraSelected(null);

    void IPuzzleController.CifraSelecionadaWasUpdated() => Run(SetHintText());

    void IPuzzleController.Vitoria() => Services.Vitoria(this);

    /// <summary>A secret message is not kept.</summary>
    void IPuzzleController.Save()
    {
        if (PuzzleType != PuzzleType.SECRET_MESSAGE)
            Services.Save(Puzzle);
    }

    /// <summary>
    /// Who types on while a right answer still shines means the next clue. Where each clue has keys of its own, the letter is
    /// none of the next one's.
    /// </summary>
    void LeaveSolvedClue()
    {
        // The selection stays put in the main answer, on an unsolved clue, or once the whole
        // puzzle is correct and no clue is left to move to.
        if (
            UseAsianLayout
            || Puzzle.RespostaPrincipalSelecionada
            || Puzzle.CifraSelecionada is not { Correto: true }
            || Puzzle.IsCorrect()
        )
            return;
        Puzzle.SelecionarProximaCifra(true);
        FollowCursor();
    }

    void SelectNextCifra()
    {
        if (!AutoSelectNextCifra)
            return;
        // Cleared before the step, so one right answer moves the selection on once at most.
        AutoSelectNextCifra = false;
        Puzzle.SelecionarProximaCifra(true);
    }

    void ShowSelected(CifraController? row)
    {
        // Scrolls even when no clue is selected; only the redraw and the landing of letters need
        // one.
        ScrollToCifra(row);
        if (Puzzle.CifraSelecionada is not { } cifra)
            return;
        CifraControllers[cifra.Indice].UpdateUI();
        // Letters still flying to this row are landed at once, so that the player sees it
        // complete.
        foreach (var slot in FindPropagacoesOfCifra(cifra.Indice))
            FinishPropagacao(slot);
    }

    void FollowCursor()
    {
        OnCifraSelected(null);
        UpdateKeyboard();
    }

    /// <summary>
    /// Takes the move as a delegate, so that the clue being left is tracked before the selection
    /// changes.
    /// </summary>
    void Step(ClueStep step, Action select)
    {
        if (Scene.IsInputBlocked)
            return;
        ForgetChosenPowerup();
        ArrowUsed?.Invoke();
        ArrowUsed = null;
        TrackClue(step);
        SoundManager.Instance?.PlaySound(DefaultClickSound);
        select();
        if (Puzzle.CifraSelecionada is { } cifra)
        {
            OnCifraSelected(CifraControllers[cifra.Indice]);
            UpdateKeyboard();
            return;
        }
        // The move left nothing selected, so the first clue is taken to keep a cursor on the
        // board.
        Puzzle.SelecionarCifra(Puzzle.Cifras[0], true);
        if (step == ClueStep.Next)
            CrashReports.Breadcrumb(
                "[PUZZLE] Pressed 'Next Cifra' button and was unable to choose a cifra. Defaulting to first one."
            );
    }

    void TrackClue(ClueStep step)
    {
        // Nothing is reported while the main answer is selected, or when there is no clue to name.
        if (!Puzzle.RespostaPrincipalSelecionada && Puzzle.CifraSelecionada is { } cifra)
            Services.TrackClue(step, this, cifra.Id);
    }

    /// <summary>Where the next letter would go: behind a solved clue begins the next one.</summary>
    (IReadOnlyList<ILetterCell> Cells, int Place)? NextCell()
    {
        if (!Puzzle.SkipFilledSlots)
            return null;
        var cell = Puzzle.CifraSelecionada?.SlotSelecionado;
        // On a solved clue the search goes round from it to the first unsolved one. If that clue's
        // first empty slot is number 2, the result is its slots with place 2; if all are solved,
        // it is null.
        if (!Puzzle.RespostaPrincipalSelecionada && Puzzle.CifraSelecionada is { Correto: true } solved)
        {
            var next = Puzzle.Cifras.RoundFrom(solved).FirstOrDefault(static clue => !clue.Correto);
            cell = next?.Slots[next.PrimeiroSlotVazio()];
        }
        if (cell is null)
            return null;
        // The place counts within the returned list, so in the main answer it is the position
        // there and not the slot's index in its own clue.
        var cells = Puzzle.RespostaPrincipalSelecionada ? Puzzle.SlotsDaRespostaPrincipal : cell.Cifra.Slots;
        return (cells, cells.IndexOf(cell));
    }
}
