namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>Gives letters of an answer to the clues that need them, and what is left to any clue.</summary>
public sealed class PropagadorPorNumeroDeTilesResolvidos(List<int> qtdParaPropagar, List<int> tiersThresholds) : IPropagador
{
    public PropagadorPorNumeroDeTilesResolvidos()
        : this([], []) { }

    public IReadOnlyList<int> QtdParaPropagar { get; } = qtdParaPropagar;

    public IReadOnlyList<int> TiersThresholds { get; } = tiersThresholds;

    public List<IPropagacao> Propagar(IReadOnlyList<ICifraMultiplayer> cifras, ICifraMultiplayer? cifraParaPropagar)
    {
        var gift = new LetterGift(cifras, QtdParaPropagar, TiersThresholds);
        gift.GiveLettersOf(cifraParaPropagar!);
        gift.GiveAnywhere(cifraParaPropagar!);
        return gift.Given;
    }
}
