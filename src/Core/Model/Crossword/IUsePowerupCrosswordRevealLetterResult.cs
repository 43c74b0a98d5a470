namespace Quorvel.Pelliwick.Domain.Interface;

using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

public interface IUsePowerupCrosswordRevealLetterResult : IUsePowerupCrosswordResult
{
    /// <summary>What the letter did, as if the player had typed it.</summary>
    IPreenchimentoResult? PreenchimentoResult { get; }

    /// <summary>The clue that was selected before.</summary>
    ICifraCrossword? CifraAnterior { get; }
}
