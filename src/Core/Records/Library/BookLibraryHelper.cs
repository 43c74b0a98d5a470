namespace Quorvel.Pelliwick.Service.DomainHelper;

using Quorvel.Pelliwick.Domain.BookLibrary;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Service.Model.BookLibrary;
using Answer = Quorvel.Pelliwick.Service.Model.BookLibrary;
using Book = Quorvel.Pelliwick.Domain.BookLibrary.Book;
using BookTheme = Quorvel.Pelliwick.Domain.BookLibrary.BookTheme;
using PlayerBook = Quorvel.Pelliwick.Domain.BookLibrary.PlayerBook;
using PlayerBookLibrary = Quorvel.Pelliwick.Domain.BookLibrary.PlayerBookLibrary;
using PlayerBookTheme = Quorvel.Pelliwick.Domain.BookLibrary.PlayerBookTheme;

public static class BookLibraryHelper
{
    /// <summary>The server counts the backs of each rarity from a hundred of its own.</summary>
    const int SpinesPerRarity = 100;

    /// <summary>
    /// The remainder takes the rarity's hundreds off the spine: 203 % 100 gives 3, which is Type3,
    /// and 5 stays Type5.
    /// </summary>
    public static IBook ToDomain(Answer.Book model) =>
        new Book(
            model.Id,
            model.Name!,
            model.PrivateName!,
            model.BookThemeId,
            (BookRarity)model.Rarity,
            (BookSpine)(model.Spine % SpinesPerRarity)
        );

    public static IBookTheme ToDomain(Answer.BookTheme model) => new BookTheme(model.Id, model.Name!, model.PrivateName!);

    public static IPlayerBook ToDomain(Answer.PlayerBook model) => new PlayerBook(model.Book, model.DateAcquired);

    public static IPlayerBookTheme ToDomain(Answer.PlayerBookTheme model) =>
        new PlayerBookTheme(model.BookTheme, model.PlayerBooks!.ConvertAll(ToDomain));

    public static IPlayerBookLibrary ToDomain(Answer.PlayerBookLibrary model) =>
        new PlayerBookLibrary(
            model.Xp,
            model.Level,
            model.PlayerBookThemes!.ConvertAll(ToDomain),
            model.Revu,
            model.PuzzlesJogadosTotal
        );

    /// <summary>
    /// The date is passed in because NewStore carries none. Building the Bookstore also starts its
    /// offer, which ends at the next midnight with no book bought yet.
    /// </summary>
    public static IBookstore ToDomain(NewStore model, DateTime lastFreeRevuRedeemedDate) =>
        new Bookstore(model.Books!.ConvertAll(ToDomain), model.Themes!.ConvertAll(ToDomain), lastFreeRevuRedeemedDate);
}
