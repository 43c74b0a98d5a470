/*
 * Carries the delivered data of a clue, with no cells, cursor or solved state.
 */
namespace Quorvel.Pelliwick.Domain.Crossword;

using Quorvel.DataMapper.Interface;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

public sealed class CifraCrosswordContent : ICifraCrosswordContent, IAggregate
{
    public CifraCrosswordContent() { }

    /// <summary>
    /// Stores respostaNormalizada exactly as given, while CifraCrossword converts it to upper case
    /// with its culture; compare the two only after allowing for case.
    /// </summary>
    public CifraCrosswordContent(
        Guid id,
        string dica,
        string resposta,
        string respostaNormalizada,
        ICifraCrosswordTransform cifraTransform,
        bool needsRating
    )
    {
        (Id, Dica, Resposta, RespostaNormalizada) = (id, dica, resposta, respostaNormalizada);
        (CifraTransform, NeedsRating) = (cifraTransform, needsRating);
    }

    public Guid Id { get; private set; }
    public string Dica { get; private set; } = "";
    public string Resposta { get; private set; } = "";
    public string RespostaNormalizada { get; private set; } = "";
    public ICifraCrosswordTransform CifraTransform { get; private set; } = new CifraCrosswordTransform();
    public bool NeedsRating { get; private set; }
}
