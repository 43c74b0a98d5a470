/*
 * Reports a solved clue through get-only properties. Propagacoes exposes the very list passed in,
 * so later changes to that list show here.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

public sealed class CifraCorrect(int cifraIndex, int slotIndex, List<IPropagacao> propagacoes) : ICifraCorrect
{
    public CifraCorrect()
        : this(0, 0, []) { }

    public int CifraIndex { get; } = cifraIndex;
    public int SlotIndex { get; } = slotIndex;
    public IReadOnlyList<IPropagacao> Propagacoes { get; } = propagacoes;
}
