namespace Quorvel.Pelliwick.Domain.Interface;

/// <summary>How the player wants a board to behave.</summary>
public interface IPlayerPuzzleConfig
{
    bool SelectFirstSlot { get; }
    bool EraseWrongWord { get; }
    bool SkipFilledSlots { get; }
    bool ValidateTypos { get; }
}
