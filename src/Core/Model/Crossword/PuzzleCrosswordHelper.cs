/*
 * Converts a transferred crossword into domain content, working inwards from wrapper to content,
 * then to each clue and its position. Absent texts become empty strings, while nested objects have
 * to be present.
 */
namespace Quorvel.Pelliwick.Service.DomainHelper;

using Quorvel.Pelliwick.Domain.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

public static partial class PuzzleCrosswordHelper
{
    public static PuzzleCrosswordContent ToDomain(Model.PuzzleCrossword model) => ToDomain(model.CrosswordPuzzle!);

    /// <summary>
    /// Dimensao and Cifras must be set. The cast of Tamanho checks nothing, so a number without a
    /// declared member passes through unchanged.
    /// </summary>
    public static PuzzleCrosswordContent ToDomain(Model.PuzzleCrosswordContent model) =>
        new(
            model.Id,
            model.Year,
            model.Month,
            model.Day,
            model.Fase,
            model.Dimensao!.Width,
            model.Dimensao.Height,
            (CrosswordTamanho)model.Dimensao.Tamanho,
            model.Cifras!.ConvertAll<ICifraCrosswordContent>(ToDomain),
            model.Language,
            model.Versao,
            model.Track ?? ""
        );

    public static CifraCrosswordContent ToDomain(Model.CifraCrossword model) =>
        new(
            model.Id,
            model.Dica ?? "",
            model.Resposta ?? "",
            model.RespostaNormalizada ?? "",
            ToDomain(model.Position!),
            model.NeedsRating
        );

    /// <summary>
    /// The direction is cast unchecked too, from the plain number in the model.
    /// </summary>
    public static CifraCrosswordTransform ToDomain(Model.CifraTransform model) =>
        new(model.X, model.Y, (CifraDirection)model.Direction);
}
