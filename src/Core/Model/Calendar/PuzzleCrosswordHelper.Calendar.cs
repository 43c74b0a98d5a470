/*
 * Turns the service models of the crossword calendar into domain objects, field by field. Lists
 * are converted element by element with the overload that fits their element type. Daily puzzles
 * and monthly progress carry no language in their models, so the caller passes it in.
 */
namespace Quorvel.Pelliwick.Service.DomainHelper;

using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;
using Quorvel.Pelliwick.Domain.TodaysCrossword;

public static partial class PuzzleCrosswordHelper
{
    /// <summary>
    /// The casts do not check their numbers: a Status of 9 would pass as a value without a name.
    /// Year and Month of the model are dropped, since the enclosing record holds them.
    /// </summary>
    public static ITodaysCrosswordFase ToDomain(Model.TodaysCrossword.TodaysCrosswordFase model) =>
        new TodaysCrosswordFase(
            model.PuzzleId,
            model.Day,
            model.Fase,
            (CrosswordTamanho)model.Tamanho,
            (CrosswordStatus)model.Status,
            model.Versao
        );

    public static ITodaysCrosswordFaseProgresso ToDomain(Model.TodaysCrossword.TodaysCrosswordFaseProgresso model) =>
        new TodaysCrosswordFaseProgresso(model.Day, model.Fase);

    /// <summary>
    /// TodaysPuzzles must be present, as a null list throws; an empty one is fine.
    /// </summary>
    public static ITodaysCrosswordDailyPuzzles ToDomain(Model.TodaysCrossword.TodaysCrosswordDailyPuzzles model, Guid language) =>
        new TodaysCrosswordDailyPuzzles(
            language,
            model.Year,
            model.Month,
            model.TodaysPuzzles!.ConvertAll(ToDomain),
            model.TimeUntilExpiration
        );

    public static ITodaysCrosswordYearMonthResumo ToDomain(Model.TodaysCrossword.TodayCrosswordYearMonthResumo model) =>
        new TodaysCrosswordYearMonthResumo(model.Language, model.Year, model.Month, model.QuantidadeDeFases);

    public static ITodaysCrosswordYearMonthProgresso ToDomain(
        Model.TodaysCrossword.TodaysCrosswordYearMonthProgresso model,
        Guid language
    ) =>
        new TodaysCrosswordYearMonthProgresso(language, model.Year, model.Month, model.CrosswordProgressos!.ConvertAll(ToDomain));
}
