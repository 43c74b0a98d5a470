namespace Quorvel.Pelliwick.Domain.Interface.Crossword;

using System.Numerics;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

public interface IPowerupCrossword
{
    IPowerupConfig Config { get; }

    /// <summary>The clue and the cell are those that the player dropped it on.</summary>
    IUsePowerupCrosswordResult Use(IPuzzleCrossword puzzle, ICifraCrosswordTransform cifra, Vector2 slotCoordinates);

    PowerupType GetPowerupType();
}
