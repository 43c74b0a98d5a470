/*
 * Turns the server's library settings into the domain objects. The overload for the whole model
 * calls the other three for its parts. Lists and dictionaries are handed over by reference, so
 * model and domain share them afterwards.
 */
namespace Quorvel.Pelliwick.Service.DomainHelper;

using Quorvel.Pelliwick.Domain.BookLibrary;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Service.Model;
using BarraRevuConfig = Quorvel.Pelliwick.Domain.BookLibrary.BarraRevuConfig;

public static class BookLibraryConfigHelper
{
    public static BookLibraryConfig ToDomain(BookLibraryConfigModel model) =>
        new(
            model.Enabled,
            model.MinPuzzle,
            model.XpCollectionComplete,
            model.MinXpForLevel,
            ToDomain(model.BookConfig),
            ToDomain(model.BookstoreConfig),
            model.TutorialBooks,
            ToDomain(model.BarraRevuConfig)
        );

    public static IBookConfig ToDomain(BookConfigModel model) => new BookConfig(model.XpByBookRarity, model.BooksByMap);

    public static IBookstoreConfig ToDomain(BookstoreConfigModel model) =>
        new BookstoreConfig(model.BookPricePerRarity, model.AmountFreeRevu, model.MapBookPrice);

    /// <summary>
    /// Two classes bear this name. The using alias makes the plain name mean the domain class, and
    /// the Model prefix picks the server's.
    /// </summary>
    public static IBarraRevuConfig ToDomain(Model.BarraRevuConfig model) =>
        new BarraRevuConfig(model.Tiers, model.QtdePuzzlesAteCompletar, model.RevuPorBarra);
}
