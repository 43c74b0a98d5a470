namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>The same for opponents with an older game, which gives letters only to the clues that need them.</summary>
public sealed class PropagadorPorNumeroDeTilesResolvidosCompatibility(List<int> qtdParaPropagar, List<int> tiersThresholds)
    : IPropagador
{
    public PropagadorPorNumeroDeTilesResolvidosCompatibility()
        : this([], []) { }

    public IReadOnlyList<int> QtdParaPropagar { get; } = qtdParaPropagar;

    public IReadOnlyList<int> TiersThresholds { get; } = tiersThresholds;

    public List<IPropagacao> Propagar(IReadOnlyList<ICifraMultiplayer> cifras, ICifraMultiplayer? cifraParaPropagar)
    {
        var gift = new LetterGift(cifras, QtdParaPropagar, TiersThresholds);
        gift.GiveLettersOf(cifraParaPropagar!);
        return gift.Given;
    }
}
