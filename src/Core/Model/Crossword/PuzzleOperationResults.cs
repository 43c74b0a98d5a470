/*
 * Reports to the caller what a move on the crossword did: which answer was judged, what was erased
 * or revealed, and where the selection now stands. PuzzleCrossword creates the selection, typing,
 * erasing and revealing results at the end of its operations. They have no setters, but they refer
 * to the live clues and cells, so later moves show through them.
 */
namespace Quorvel.Pelliwick.Domain.Crossword.PuzzleOperationResult;

using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

/// <summary>
/// The cell may be null, since a clue can be selected with no cell selected in it.
/// </summary>
public sealed class Selecao(ICifraCrossword cifraCrossword, ISlotCrossword? slotCrossword) : ISelecao
{
    /// <summary>
    /// Supplies a blank clue and a blank cell instead of nulls.
    /// </summary>
    public Selecao()
        : this(new CifraCrossword(), new SlotCrossword()) { }

    public ICifraCrossword CifraCrossword { get; } = cifraCrossword;
    public ISlotCrossword? SlotCrossword { get; } = slotCrossword;
}

/// <summary>
/// The clue is mandatory because propagation starts from it; the typo details may be null.
/// </summary>
public sealed class ValidarCifraResult(ICifraCrossword cifraValidada, EstadoDaResposta estadoDaResposta, ITypoResult? typoResult)
    : IValidarCifraResult
{
    public ICifraCrossword CifraValidada { get; } = cifraValidada ?? throw new ArgumentNullException(nameof(cifraValidada));
    public EstadoDaResposta EstadoDaResposta { get; } = estadoDaResposta;
    public ITypoResult? TypoResult { get; } = typoResult;
}

/// <summary>
/// Keeps the very lists it is given, so the caller should not reuse them for something else.
/// </summary>
public sealed class TypoResult(List<ISlotCrossword> slotsToBeValidated, List<ISlotCrossword> slotsIncorrect) : ITypoResult
{
    public TypoResult()
        : this([], []) { }

    public List<ISlotCrossword> SlotsToBeValidated { get; } = slotsToBeValidated;
    public List<ISlotCrossword> SlotsIncorrect { get; } = slotsIncorrect;
}

public sealed class PreenchimentoResult : IPreenchimentoResult
{
    public PreenchimentoResult() { }

    /// <summary>
    /// For a key press that only moved the selection: no verdict, empty propagation lists and
    /// Success left false.
    /// </summary>
    public PreenchimentoResult(ISelecao novaSelecao) =>
        NovaSelecao = novaSelecao ?? throw new ArgumentNullException(nameof(novaSelecao));

    /// <summary>
    /// For a letter that was written. Success becomes true whatever the verdict, so a wrong answer
    /// still counts as a successful typing; read the verdict for correctness.
    /// </summary>
    public PreenchimentoResult(
        IValidarCifraResult validarCifraPreenchidaResult,
        IValidarCifraResult? validarCifraCruzadaResult,
        List<IPropagacao> propagacoesDaCifraPreenchida,
        List<IPropagacao> propagacoesDaCifraCruzada,
        ISelecao novaSelecao
    )
    {
        ValidarCifraPreenchidaResult = validarCifraPreenchidaResult
            ?? throw new ArgumentNullException(nameof(validarCifraPreenchidaResult));
        // Null when no clue crosses the typed cell.
        ValidarCifraCruzadaResult = validarCifraCruzadaResult;
        NovaSelecao = novaSelecao ?? throw new ArgumentNullException(nameof(novaSelecao));
        // Not checked for null; PuzzleCrossword passes an empty list when nothing propagates.
        PropagacoesDaCifraPreenchida = propagacoesDaCifraPreenchida;
        PropagacoesDaCifraCruzada = propagacoesDaCifraCruzada;
        Success = true;
    }

    public IValidarCifraResult? ValidarCifraPreenchidaResult { get; }
    public IValidarCifraResult? ValidarCifraCruzadaResult { get; }
    public ISelecao? NovaSelecao { get; }
    public List<IPropagacao> PropagacoesDaCifraPreenchida { get; } = [];
    public List<IPropagacao> PropagacoesDaCifraCruzada { get; } = [];
    public bool Success { get; }
}

/// <summary>
/// The two parts are independent: with nothing to erase SlotApagado is null, though the selection
/// may have moved back. Mind the parameter order, selection first.
/// </summary>
public sealed class ApagarResult(ISelecao? novaSelecao = null, ISlotCrossword? slotCrossword = null) : IApagarResult
{
    public ISlotCrossword? SlotApagado { get; } = slotCrossword;
    public ISelecao? NovaSelecao { get; } = novaSelecao;
}

public sealed class RevelarSlotResult(
    ISlotCrossword slotRevelado,
    IValidarCifraResult? validarCifraAcrossResult,
    IValidarCifraResult? validarCifraDownResult
) : IRevelarSlotResult
{
    public ISlotCrossword SlotRevelado { get; } = slotRevelado ?? throw new ArgumentNullException(nameof(slotRevelado));

    /// <summary>
    /// Null when no across clue contains the cell; the same holds for the down result.
    /// </summary>
    public IValidarCifraResult? ValidarCifraAcrossResult { get; } = validarCifraAcrossResult;
    public IValidarCifraResult? ValidarCifraDownResult { get; } = validarCifraDownResult;
}
