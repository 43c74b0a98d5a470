/*
 * Reveals cells in other clues that hold the same letters as a solved one. Propagar takes its
 * limit from Quantidade, then walks the solved clue's cells in random order, and each of them
 * gives at most one letter. The board is searched afresh for each cell, because every reveal
 * changes what may still be given.
 */
namespace Quorvel.Pelliwick.Domain.Crossword;

using Quorvel.DataMapper.Interface;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

/// <summary>Gives away fewer letters the more of the board is solved.</summary>
public sealed class PropagadorPorNumeroDeTilesResolvidos : IPropagador, IValueObject
{
    public PropagadorPorNumeroDeTilesResolvidos() { }

    public PropagadorPorNumeroDeTilesResolvidos(List<int> qtdParaPropagar, List<float> thresholds) =>
        (QtdParaPropagar, Thresholds) = (qtdParaPropagar, thresholds);

    /// <summary>The letters of each tier; the last one also serves the tiers beyond.</summary>
    public List<int> QtdParaPropagar { get; private set; } = [];

    /// <summary>The shares of the board at which the next tier begins.</summary>
    public List<float> Thresholds { get; private set; } = [];

    public List<IPropagacao> Propagar(IPuzzleCrossword puzzleCrossword, ICifraCrossword cifraParaPropagar)
    {
        var propagacoes = new List<IPropagacao>();
        var quantidade = Quantidade(puzzleCrossword.Progress);
        var random = GameRandom.NewGenerator();
        // The shuffle keeps a small limit from favouring the first letters of the answer.
        foreach (var origem in cifraParaPropagar.Slots.Shuffle(random))
        {
            if (propagacoes.Count >= quantidade)
                break;
            var alvos = puzzleCrossword
                .Cifras.Where(CanReceive)
                .Select(cifra => Alvos(cifra, origem))
                .Where(slots => slots.Count > 0)
                .ToList();
            // A letter without a target does not count towards the limit; the next one is tried.
            if (alvos.Count == 0)
                continue;
            // Drawing the clue first and the cell second gives each clue the same chance. If one
            // clue has three matching cells and another has one, that single cell is drawn half
            // the time, not a quarter.
            var slots = alvos[random.Next(alvos.Count)];
            var alvo = slots[random.Next(slots.Count)];
            puzzleCrossword.RevelarSlot(alvo);
            propagacoes.Add(new Propagacao(origem.Coordinates, alvo.Coordinates, alvo.LetraCorreta));
        }
        return propagacoes;

        // A clue that is full but wrong gets nothing, since it has no empty cell.
        bool CanReceive(ICifraCrossword cifra) =>
            !cifra.Valid
            && cifra != puzzleCrossword.CifraSelecionada
            && cifra != cifraParaPropagar
            && cifra.Slots.Any(slot => slot.Empty());

        // No letter given away may end an answer, or lie where the player is typing.
        List<ISlotCrossword> Alvos(ICifraCrossword cifra, ISlotCrossword origem) =>
            [
                .. cifra.Slots.Where(slot =>
                    !slot.Valid
                    && slot.LetraCorreta == origem.LetraCorreta
                    && puzzleCrossword.CifraSelecionada?.ContainsSlot(slot.Coordinates) != true
                    && !cifra.AcertaOuErraCasoRevelarSlot(slot.Coordinates)
                    && !puzzleCrossword.CompletaCifraCruzadaCasoPreencherSlot(cifra.CifraTransform, slot.Coordinates)
                ),
            ];
    }

    /// <summary>
    /// The thresholds must ascend, because counting stops at the first one not below progress. With
    /// thresholds 0.25 and 0.5 and amounts 5, 3 and 1, a progress of 0.25 gives 5, 0.4 gives 3 and
    /// 0.9 gives 1.
    /// </summary>
    int Quantidade(float progress)
    {
        var tier = Thresholds.TakeWhile(threshold => threshold < progress).Count();
        // Without amounts the index is -1, for which ElementAtOrDefault returns 0, so nothing is
        // given.
        return QtdParaPropagar.ElementAtOrDefault(Math.Min(tier, QtdParaPropagar.Count - 1));
    }
}
