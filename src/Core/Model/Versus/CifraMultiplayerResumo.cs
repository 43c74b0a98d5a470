/*
 * Summarizes the locks of one clue for CifraMultiplayer.Refresh, which ignores the slot list when
 * Validado is true. A null list throws, and the list given is kept, not copied.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

public sealed class CifraMultiplayerResumo(int indice, bool validado, List<int> slotsValidados) : ICifraMultiplayerResumo
{
    public CifraMultiplayerResumo()
        : this(0, false, []) { }

    public int Indice { get; } = indice;
    public IReadOnlyList<int> SlotsValidados { get; } = slotsValidados ?? throw new ArgumentNullException(nameof(slotsValidados));
    public bool Validado { get; } = validado;
}
