/*
 * Pairs the state of a judged answer with its typo details, which are null for other states in the
 * results built here.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleOperationResult;

using Quorvel.Pelliwick.Domain.Interface.PuzzleOperationResult;

public sealed class ValidarCifraResult(EstadoDaResposta estadoDaResposta, ITypoResult? typoResult) : IValidarCifraResult
{
    public ValidarCifraResult(EstadoDaResposta estadoDaResposta)
        : this(estadoDaResposta, null)
    {
        // A typo must come with its cells, so this shorter constructor rejects that state.
        if (estadoDaResposta == EstadoDaResposta.Typo)
            throw new ArgumentException(
                "Só pode ser usado para quando o estado da resposta não for typo",
                nameof(estadoDaResposta)
            );
    }

    public EstadoDaResposta EstadoDaResposta { get; } = estadoDaResposta;
    public ITypoResult? TypoResult { get; } = typoResult;
}
