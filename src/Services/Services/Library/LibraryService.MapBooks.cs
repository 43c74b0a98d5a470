/*
 * Handles the books that are won by finishing a world, from the early download to the moment the
 * player sees them. GetMapBook finds a world's book in the catalogue or asks the server, and the
 * other methods build on it or on the catalogue. WinBookOnWorldComplete notes the world under a
 * stored key, GetBookToShow reads that key and adds the book if it is still missing, and
 * BookWasShown removes the key, in this order.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Util.Http;
using Answer = Quorvel.Pelliwick.Service.Model.BookLibrary;

// Some worlds end with a book. It is fetched when the player enters the world, so that it can be won without a connection.
public sealed partial class LibraryService
{
    /// <summary>
    /// Holds the number of the world whose book is waiting; 0 or no entry means that none is.
    /// </summary>
    const string WorldOfBookToShow = "world_of_book_to_show";

    public bool HasBookToShow => CanUseFeature() && UserDefaultsService.GetInt(WorldOfBookToShow, 0) > 0;

    public void GetMapBook(int mundo, Action<bool, bool, IBook?>? callback, bool skipCheck = false)
    {
        // A world without a book is a success with nothing to win, hence true and false. Unless
        // skipCheck is set, so is a world that is not the player's most advanced one.
        if (
            !Config.BookConfig.BooksByMap.TryGetValue(mundo, out var id)
            || !skipCheck && PlayerService.MostAdvancedWorldNumber(0) != mundo
        )
        {
            callback?.Invoke(true, false, null);
            return;
        }
        if (Known(id) is { } known)
        {
            callback?.Invoke(true, true, known);
            return;
        }
        var form = new WebForm();
        form.AddField("map", mundo);
        IBook? book = null;
        Ask<Answer.MapBook>(
            ApiEndpoint.LibraryGetMapBook,
            form,
            null,
            answer =>
            {
                // The theme is saved along with the book, because Shelves leaves out the books of
                // a theme it cannot find.
                var (found, theme) = (BookLibraryHelper.ToDomain(answer.Book!), BookLibraryHelper.ToDomain(answer.BookTheme!));
                SaveCatalogue([found], [theme]);
                book = found;
            },
            (ok, _) => callback?.Invoke(ok, true, book)
        );
    }

    public void DownloadCurrentMapBookIfNeeded(int mundo = -1)
    {
        if (mundo == -1)
            mundo = PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id).Mundo;
        GetMapBook(mundo, static (_, _, book) =>
        {
            // The cover is loaded only when the disk cache does not have it. Without a book, as
            // after a failed request, nothing happens.
            if (book is not null && !ImageDownloadService.TouchDiskCacheItemById(GetBookCoverImageKey(book)))
                ImageDownloadService.LoadImage(GetBookCoverImageKey(book), GetBookCoverUrl(book), null);
        });
    }

    /// <summary>
    /// The check is skipped because the world is finished by now and need no longer be the most
    /// advanced one.
    /// </summary>
    public void GetBookToShow(Action<IBook?> callback) =>
        GetMapBook(
            UserDefaultsService.GetInt(WorldOfBookToShow, 0),
            (_, _, book) =>
            {
                // AddBookToLibrary refuses a book that AcquireBook does not take, so one added at
                // the win brings no second XP and no second save.
                if (book is not null && StoredLibrary() is { } library && AddBookToLibrary(library, book))
                    Database.Instance.Save(library);
                callback(book);
            },
            skipCheck: true
        );

    public void BookWasShown() => UserDefaultsService.DeleteKey(WorldOfBookToShow);

    /// <summary>False also while the book is not known here: then it comes when it is to be shown.</summary>
    public bool WinBookOnWorldComplete(int worldNumber)
    {
        if (
            !Config.BookConfig.BooksByMap.TryGetValue(worldNumber, out var id)
            || PlayerService.MostAdvancedWorldNumber(1) != worldNumber
            || StoredLibrary() is not { } library
            || Books(library).Any(book => book.Id == id)
        )
            return false;
        // Noted before the book is looked up: if it is not known here, the key still leads
        // GetBookToShow to fetch and add it.
        UserDefaultsService.Save(WorldOfBookToShow, worldNumber);
        if (Known(id) is not { } book || !AddBookToLibrary(library, book))
            return false;
        Database.Instance.Save(library);
        return true;
    }

    /// <summary>
    /// Null unless the catalogue returns exactly one book for the id.
    /// </summary>
    IBook? Known(Guid id) => GetBooks([id]) is [var book] ? book : null;
}
