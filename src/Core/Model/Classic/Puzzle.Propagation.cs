/*
 * Spreads letters of a solved answer to open cells elsewhere on the board. Each distinct letter
 * draws its own quantity, picks random cells from the pool of its key and reveals them at once, so
 * later letters see the board as earlier ones left it. The returned pairs name the source and
 * target cells; saving is left to the caller.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed partial class Puzzle
{
    /// <summary>Gives letters of a solved answer to other clues.</summary>
    public List<SlotParaPropagar> Propagar(Cifra cifra) => Propagar(cifra.Slots);

    public List<SlotParaPropagar> PropagarRespostaPrincipal() => Propagar(SlotsDaRespostaPrincipal);

    public int QuantidadeDeSlotsVaziosDaRespostaPrincipal() => SlotsDaRespostaPrincipal.Count(slot => slot.IsEmpty());

    public List<SlotParaPropagar> CarregarPropagacoes(Slot slotOrigem)
    {
        var propagados = new List<SlotParaPropagar>();
        var quantidade = QuantidadeParaPropagar();
        if (quantidade == 0)
            return propagados;
        // Measured once per source letter, before any cell is revealed. Empty cells of the main
        // answer are candidates only while more than the minimum are empty.
        var respostaPrincipalAberta = QuantidadeDeSlotsVaziosDaRespostaPrincipal() > TestePropagacao.MinimoDeSlotsDisponiveis;
        var candidatos = SlotsPorLetra[LetterKey(slotOrigem)]
            .FindAll(slot =>
                !slot.Validado
                && !slot.CoreanoPreenchido
                && !slot.Cifra.CompletaCasoPreencherSlot(slot.Indice)
                && (!slot.IsEmpty() || !slot.RespostaPrincipal || respostaPrincipalAberta)
            );
        // Shuffled before the limit applies, so the chosen cells do not follow board order.
        candidatos.Shuffle();
        foreach (var slot in candidatos)
        {
            // A letter given a moment ago may have left this cell the last one of its clue.
            if (slot.Cifra.CompletaCasoPreencherSlot(slot.Indice) || IsSpared(slot.Cifra))
                continue;
            // Gives only the consonant, which leaves the player to finish the syllable.
            if (PuzzleLanguage == PuzzleLanguage.KOREAN && KoreanConsonantOnlyPropagation)
                slot.RevelarConsoanteCoreana(false);
            else
                slot.Revelar(false);
            propagados.Add(new(slotOrigem, slot));
            if (propagados.Count == quantidade)
                break;
        }
        return propagados;
    }

    List<SlotParaPropagar> Propagar(List<Slot> slots)
    {
        // A repeated letter counts once: CASA spreads C, A and S.
        var propagados = slots.DistinctBy(slot => slot.LetraCorreta).SelectMany(CarregarPropagacoes).ToList();
        propagados.Shuffle();
        return propagados;
    }

    int QuantidadeParaPropagar()
    {
        var valores = TestePropagacao.ValoresDePropagacao();
        if (valores.Count == 0)
            return 0;
        // One entry is drawn at random, so a value listed twice is twice as likely.
        var valor = valores[GameRandom.Range(0, valores.Count)];
        if (PuzzleLanguage != PuzzleLanguage.JAPANESE)
            return Math.Max(valor, 0);
        // Progress moves the deduction between the two coefficients: with 0 and 2, half progress
        // takes 1 from a value of 3 and leaves 2. Halves round to the even number, and a negative
        // result becomes 0.
        var subtraido = float.Lerp(
            TestePropagacao.JapaneseLowerLerpCoeficient,
            TestePropagacao.JapaneseUpperLerpCoeficient,
            ProgressSlotBased
        );
        return Math.Max((int)MathF.Round(valor - subtraido), 0);
    }

    /// <summary>
    /// Protects a clue with exactly two empty cells by chance: at odds of 30, a roll of 30 or more
    /// spares it. Odds of 100 skip the roll, and each candidate cell rolls again.
    /// </summary>
    bool IsSpared(Cifra cifra) =>
        PuzzleLanguage == PuzzleLanguage.DEFAULT
        && TestePropagacao.SecondToLastPropagationOdds != 100
        && cifra.QuantidadeDeSlotsVazios() == 2
        && GameRandom.Range(0, 100) >= TestePropagacao.SecondToLastPropagationOdds;

    /// <summary>
    /// Decides which cells may receive from a source. Japanese cells share one pool, so there the
    /// letters need not match.
    /// </summary>
    string LetterKey(Slot slot) =>
        PuzzleLanguage switch
        {
            PuzzleLanguage.KOREAN => slot.CoreanoConsoante,
            PuzzleLanguage.JAPANESE => "ja",
            _ => slot.LetraCorreta,
        };
}
