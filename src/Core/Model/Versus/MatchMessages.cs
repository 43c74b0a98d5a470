/*
 * Carries one player's moves to the other: a letter typed or erased, a wrong answer, and the last
 * answer together with the state of the match. A move names its cell by clue and slot index, and
 * the parameterless constructors start both at 0. PuzzleCompleted has settable properties because
 * its interface asks for them.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer.Message;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer.Message;

public sealed class SlotFilled : ISlotFilled
{
    public SlotFilled() { }

    public SlotFilled(int cifraIndex, int slotIndex, string letter, List<string?>? filledLetters)
    {
        // Null, empty and blank text are all refused with the same ArgumentNullException; only the
        // parameterless constructor leaves Letter empty.
        if (string.IsNullOrWhiteSpace(letter))
            throw new ArgumentNullException(nameof(letter));
        (CifraIndex, SlotIndex, Letter, FilledLetters) = (cifraIndex, slotIndex, letter, filledLetters);
    }

    public int CifraIndex { get; }
    public int SlotIndex { get; }
    public string Letter { get; } = "";
    public IReadOnlyList<string?>? FilledLetters { get; }
}

public sealed record SlotErased(int CifraIndex = 0, int SlotIndex = 0) : ISlotErased;

public sealed record CifraWrong(int CifraIndex, int SlotIndex, string Letter, IReadOnlyList<string?>? FilledLetters) : ICifraWrong
{
    public CifraWrong()
        : this(0, 0, "", null) { }
}

public sealed class PuzzleCompleted(int cifraIndex, int slotIndex, IPuzzleMultiplayerMatchResumo matchResumo) : IPuzzleCompleted
{
    public PuzzleCompleted()
        : this(0, 0, new PuzzleMultiplayerMatchResumo()) { }

    public int CifraIndex { get; set; } = cifraIndex;
    public int SlotIndex { get; set; } = slotIndex;
    public IPuzzleMultiplayerMatchResumo MatchResumo { get; set; } = matchResumo;
}
