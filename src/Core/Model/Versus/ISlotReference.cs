namespace Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>Names one cell of a board.</summary>
public interface ISlotReference
{
    int CifraIndex { get; }
    int SlotIndex { get; }
}
