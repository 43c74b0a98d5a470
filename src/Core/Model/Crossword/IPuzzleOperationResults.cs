namespace Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

/// <summary>Where the cursor is after a move.</summary>
public interface ISelecao
{
    ICifraCrossword CifraCrossword { get; }
    ISlotCrossword? SlotCrossword { get; }
}

/// <summary>The verdict on an answer.</summary>
public interface IValidarCifraResult
{
    ICifraCrossword CifraValidada { get; }
    EstadoDaResposta EstadoDaResposta { get; }

    /// <summary>Only with <see cref="EstadoDaResposta.Typo"/>.</summary>
    ITypoResult? TypoResult { get; }
}

/// <summary>The open cells of an answer that is wrong by a letter or two.</summary>
public interface ITypoResult
{
    List<ISlotCrossword> SlotsToBeValidated { get; }
    List<ISlotCrossword> SlotsIncorrect { get; }
}

/// <summary>What a typed letter did. Without success it was not placed, and only the cursor moved.</summary>
public interface IPreenchimentoResult
{
    IValidarCifraResult? ValidarCifraPreenchidaResult { get; }

    /// <summary>Null where no other word crosses.</summary>
    IValidarCifraResult? ValidarCifraCruzadaResult { get; }

    ISelecao? NovaSelecao { get; }
    List<IPropagacao> PropagacoesDaCifraPreenchida { get; }
    List<IPropagacao> PropagacoesDaCifraCruzada { get; }
    bool Success { get; }
}

public interface IApagarResult
{
    /// <summary>Null when there was no letter to erase.</summary>
    ISlotCrossword? SlotApagado { get; }

    ISelecao? NovaSelecao { get; }
}

public interface IRevelarSlotResult
{
    ISlotCrossword SlotRevelado { get; }

    /// <summary>Null where no word runs across, as the other one is where none runs down.</summary>
    IValidarCifraResult? ValidarCifraAcrossResult { get; }

    IValidarCifraResult? ValidarCifraDownResult { get; }
}

public interface IUsePowerupCrosswordResult
{
    /// <summary>Otherwise the board is as it was, and nothing is paid.</summary>
    bool Success { get; }

    int QuantidadeDeTilesRevelados();
}

public interface IUsePowerupCrosswordLetterRainResult : IUsePowerupCrosswordResult
{
    /// <summary>One for each cell, in the order in which they were revealed.</summary>
    List<IRevelarSlotResult> SlotsReveladosResults { get; }
}
