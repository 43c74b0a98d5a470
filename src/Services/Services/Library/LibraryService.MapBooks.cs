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
    const string WorldOfMissedBook = "world_of_missed_book";

    public bool HasMissedBook => CanUseFeature() && UserDefaultsService.GetInt(WorldOfMissedBook, 0) > 0;

    public void GetMapBook(int mundo, Action<bool, bool, IBook?>? callback, bool skipCheck = false)
    {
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
            if (book is not null && !ImageDownloadService.TouchDiskCacheItemById(GetBookCoverImageKey(book)))
                ImageDownloadService.LoadImage(GetBookCoverImageKey(book), GetBookCoverUrl(book), null);
        });
    }

    public void WinMissedBook(Action<IBook?> callback) =>
        GetMapBook(
            UserDefaultsService.GetInt(WorldOfMissedBook, 0),
            (_, _, book) =>
            {
                if (book is not null && StoredLibrary() is { } library)
                {
                    // The server may have given it meanwhile.
                    if (AddBookToLibrary(library, book))
                        Database.Instance.Save(library);
                    UserDefaultsService.DeleteKey(WorldOfMissedBook);
                }
                callback(book);
            },
            skipCheck: true
        );

    /// <summary>False also while the book is not known here: then it is remembered as missed.</summary>
    public bool WinBookOnWorldComplete(int worldNumber)
    {
        if (
            !Config.BookConfig.BooksByMap.TryGetValue(worldNumber, out var id)
            || PlayerService.MostAdvancedWorldNumber(1) != worldNumber
        )
            return false;
        if (Known(id) is not { } book)
        {
            UserDefaultsService.Save(WorldOfMissedBook, worldNumber);
            return false;
        }
        if (StoredLibrary() is not { } library || !AddBookToLibrary(library, book))
            return false;
        Database.Instance.Save(library);
        return true;
    }

    IBook? Known(Guid id) => GetBooks([id]) is [var book] ? book : null;
}
