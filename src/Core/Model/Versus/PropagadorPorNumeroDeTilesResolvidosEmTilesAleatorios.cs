/*
 * Gives one letter to each of several open clues, in random order, until the quantity that
 * LetterGift picks from the two lists is used up.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>Helps when nobody finds an answer: a letter in each of several clues.</summary>
public sealed class PropagadorPorNumeroDeTilesResolvidosEmTilesAleatorios(List<int> qtdParaPropagar, List<int> tiersThresholds)
    : IPropagador
{
    public PropagadorPorNumeroDeTilesResolvidosEmTilesAleatorios()
        : this([], []) { }

    public IReadOnlyList<int> QtdParaPropagar { get; } = qtdParaPropagar;

    public IReadOnlyList<int> TiersThresholds { get; } = tiersThresholds;

    /// <summary>
    /// The answered clue plays no part, so null will do. The letters are already revealed when the
    /// list returns.
    /// </summary>
    public List<IPropagacao> Propagar(IReadOnlyList<ICifraMultiplayer> cifras, ICifraMultiplayer? cifraParaPropagar)
    {
        var gift = new LetterGift(cifras, QtdParaPropagar, TiersThresholds);
        gift.GiveOneToEach();
        return gift.Given;
    }
}
