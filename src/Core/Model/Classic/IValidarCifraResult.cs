namespace Quorvel.Pelliwick.Domain.Interface.PuzzleOperationResult;

/// <summary>The verdict on an answer.</summary>
public interface IValidarCifraResult
{
    EstadoDaResposta EstadoDaResposta { get; }

    /// <summary>Only with <see cref="EstadoDaResposta.Typo"/>.</summary>
    ITypoResult? TypoResult { get; }
}

/// <summary>The open cells of an answer that is wrong by a letter or two.</summary>
public interface ITypoResult
{
    List<Slot> SlotsToBeValidated { get; }
    List<Slot> SlotsIncorrect { get; }
}
