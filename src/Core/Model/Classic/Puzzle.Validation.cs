/*
 * Judges clues and the main answer, then erases, locks and moves the cursor accordingly.
 * ValidarResposta is the path of a typed letter: it judges both answers, clears mistakes,
 * propagates letters from a solved clue, checks for victory, picks the next cell and reports it
 * all to the controller in one call. DecideWhatSelectNext judges again later and only moves the
 * cursor. The order matters, because the choice of the next cell depends on which cells were just
 * locked or erased.
 */
namespace Quorvel.Pelliwick.Domain;

using System.Text.Json.Serialization;
using Quorvel.Pelliwick.Domain.Interface.PuzzleOperationResult;
using Quorvel.Pelliwick.Domain.PuzzleOperationResult;

public sealed partial class Puzzle
{
    /// <summary>
    /// One shared result serves all cases where there is nothing to judge yet.
    /// </summary>
    static readonly ValidarCifraResult NaoPreenchida = new(EstadoDaResposta.NaoPreenchida);

    /// <summary>
    /// Stays true once the main answer has been judged right, which spares later checks, until
    /// Resetar clears it. It is not serialized.
    /// </summary>
    [JsonIgnore]
    public bool RespostaPrincipalCorreta { get; private set; }

    // Their keyboards offer the letters of the answer, so a wrong one is no reason to begin anew.
    bool ErasesWrongMainAnswer => EraseWrongWord && PuzzleLanguage is not (PuzzleLanguage.KOREAN or PuzzleLanguage.JAPANESE);

    /// <summary>
    /// Null when either setting is off, so a main answer can only be judged a typo while wrong
    /// words are erased.
    /// </summary>
    public ITypoResult? VerificarTypo(List<Slot> slots) => ValidateTypos && EraseWrongWord ? TypoResult.Find(slots) : null;

    /// <summary>Judges the main answer and locks what is right in it.</summary>
    public IValidarCifraResult ValidarRespostaPrincipal()
    {
        if (RespostaPrincipalCorreta)
            return new ValidarCifraResult(EstadoDaResposta.Correta);
        // A cell holding only a Korean hint counts as unfilled, so it keeps the answer from being
        // judged.
        if (!SlotsDaRespostaPrincipal.TrueForAll(slot => slot.Preenchido()))
            return NaoPreenchida;
        if (RespostaPrincipalConfere())
        {
            RespostaPrincipalCorreta = true;
            RevelarRespostaPrincipal();
            return new ValidarCifraResult(EstadoDaResposta.Correta);
        }
        if (VerificarTypo(SlotsDaRespostaPrincipal) is not { } typo)
            return new ValidarCifraResult(EstadoDaResposta.Incorreta);
        // The right letters are locked first; ApagarErros can then clear the wrong ones.
        RevelarRespostaPrincipalAposTypo();
        return new ValidarCifraResult(EstadoDaResposta.Typo, typo);
    }

    /// <summary>
    /// Joins the typed letters in the order of SlotsDaRespostaPrincipal, which is clue order, and
    /// ignores case by the current language's rules.
    /// </summary>
    bool RespostaPrincipalConfere() =>
        string.Concat(SlotsDaRespostaPrincipal.Select(slot => slot.LetraPreenchida)).ToUpperCurrentLanguage()
        == RespostaNormalizada.ToUpperCurrentLanguage();

    public void RevelarRespostaPrincipal()
    {
        foreach (var slot in SlotsDaRespostaPrincipal)
            slot.Revelar(false);
    }

    public void RevelarRespostaPrincipalAposTypo()
    {
        foreach (var slot in SlotsDaRespostaPrincipal.Where(slot => slot.IsCorrect()))
            slot.Revelar(false);
    }

    /// <summary>
    /// Locked cells keep their letters, because Slot.Apagar refuses them.
    /// </summary>
    public void ApagarRespostaPrincipal()
    {
        foreach (var slot in SlotsDaRespostaPrincipal)
            slot.Apagar(false);
    }

    public void ApagarRespostaPrincipalAposTypo()
    {
        foreach (var slot in SlotsDaRespostaPrincipal.Where(slot => !slot.IsCorrect()))
            slot.Apagar(false);
    }

    /// <summary>Judges what a letter has ended, moves the cursor and tells the screen.</summary>
    public void ValidarResposta(Slot slot, bool selectNextSlot)
    {
        if (slot.Validado || !slot.Preenchido())
            return;
        var cifra = slot.Cifra;
        // A clue that is still being typed keeps its letters, also when one of them makes the main answer wrong.
        var digitando = !RespostaPrincipalSelecionada && !cifra.Slots.TrueForAll(outro => outro.Preenchido());
        // While a clue is half typed, the main answer is judged only if it already matches. A
        // mismatch is reported as unfilled, so ApagarErros does not erase it.
        var principal =
            slot.RespostaPrincipal && (!digitando || RespostaPrincipalConfere()) ? ValidarRespostaPrincipal() : NaoPreenchida;
        // Read before the judging and erasing, so that the screen is told the state the letter was
        // typed in.
        var anagramada = cifra.Anagramed;
        var resposta = cifra.Validar();
        ApagarErros(cifra, resposta.EstadoDaResposta, principal.EstadoDaResposta);

        var correta = resposta.EstadoDaResposta == EstadoDaResposta.Correta;
        var propagados = correta ? Propagar(cifra) : [];
        // VerificarVitoria notifies the controller, so it is asked only when this letter has made
        // something right.
        var vitoria = (correta || principal.EstadoDaResposta == EstadoDaResposta.Correta) && VerificarVitoria();

        // Kept before the cursor moves, since the report needs both the old position and the new
        // one. After a victory the selection is null and the new position is sent as -1, -1.
        var selecionada = CifraSelecionada!;
        var indiceDoSlot = selecionada.SlotSelecionado!.Indice;
        if (vitoria)
            RemoverSelecao();
        else if (selectNextSlot)
            SelecionarAposResposta(selecionada, resposta.EstadoDaResposta, principal.EstadoDaResposta);
        PuzzleController.AplicarPreenchimentoPosValidacao(
            selecionada.Id,
            selecionada.Indice,
            indiceDoSlot,
            resposta,
            principal,
            propagados,
            vitoria,
            CifraSelecionada?.Indice ?? -1,
            CifraSelecionada?.SlotSelecionado?.Indice ?? -1,
            anagramada
        );
    }

    public bool VerificarVitoria()
    {
        if (!IsComplete())
            return false;
        PuzzleController.Vitoria();
        return true;
    }

    /// <summary>Moves the cursor once the screen has shown what became of the answer.</summary>
    public void DecideWhatSelectNext(Slot slot)
    {
        var resposta = slot.Cifra.Validar().EstadoDaResposta;
        var principal = slot.RespostaPrincipal ? ValidarRespostaPrincipal().EstadoDaResposta : EstadoDaResposta.NaoPreenchida;
        var errada = resposta == EstadoDaResposta.Incorreta && EraseWrongWord;
        if (RespostaPrincipalSelecionada && principal == EstadoDaResposta.Incorreta)
        {
            if (EraseWrongWord)
                SelecionarPrimeiroSlotDaPalavraPrincipal(false);
            else
                SelecionarProximoSlot(true);
        }
        else if ((RespostaPrincipalSelecionada ? principal : resposta) == EstadoDaResposta.Correta)
            SelecionarProximaCifra(false);
        else if (errada)
            VoltarParaCifra(CifraSelecionada);
        else
            SelecionarProximoSlot(true);
    }

    /// <summary>
    /// An incorrect answer loses all its unlocked letters, a typo only the wrong ones. In Korean
    /// and Japanese puzzles the main answer keeps its letters, though the clue is still erased.
    /// </summary>
    void ApagarErros(Cifra cifra, EstadoDaResposta resposta, EstadoDaResposta principal)
    {
        if (ErasesWrongMainAnswer)
        {
            if (principal == EstadoDaResposta.Incorreta)
                ApagarRespostaPrincipal();
            if (principal == EstadoDaResposta.Typo)
                ApagarRespostaPrincipalAposTypo();
        }
        if (EraseWrongWord)
        {
            if (resposta == EstadoDaResposta.Incorreta)
                cifra.ApagarResposta();
            if (resposta == EstadoDaResposta.Typo)
                cifra.ApagarRespostaAposTypo();
        }
    }

    /// <summary>
    /// The cases run from most to least specific. For example, with EraseWrongWord on and the
    /// cursor in a clue, an incorrect answer returns to that clue's first open cell, while an
    /// unfinished one steps to the next cell.
    /// </summary>
    void SelecionarAposResposta(Cifra selecionada, EstadoDaResposta resposta, EstadoDaResposta principal)
    {
        // After a right answer the screen moves on, when it has shown it.
        if (resposta == EstadoDaResposta.Correta && !RespostaPrincipalSelecionada)
            return;
        if (principal == EstadoDaResposta.Correta && RespostaPrincipalSelecionada)
            SelecionarProximaCifra(false);
        else if (!EraseWrongWord)
            SelecionarProximoSlot(true);
        else if (RespostaPrincipalSelecionada && IsWrong(principal))
            SelecionarPrimeiroSlotDaPalavraPrincipal(false);
        else if (IsWrong(resposta))
            VoltarParaCifra(selecionada);
        else
            SelecionarProximoSlot(true);
    }

    void VoltarParaCifra(Cifra? cifra)
    {
        // Main answer mode must end first, or SelecionarSlot would stay in it whenever the clue's
        // first open cell belongs to the main answer.
        if (RespostaPrincipalSelecionada)
            SairDaRespostaPrincipal(false);
        SelecionarCifra(cifra, false);
    }

    static bool IsWrong(EstadoDaResposta estado) => estado is EstadoDaResposta.Incorreta or EstadoDaResposta.Typo;
}
