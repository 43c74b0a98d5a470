/*
 * Runs the bookstore: loading the current offer, the free Revu, prices, purchases and the made-up
 * store and library of the tutorial. One offer is stored at a time and read anew through
 * GetLocalBookstore whenever it is needed. Requests go through Ask, whose answer handler updates
 * library and store together before the caller hears of it. GetBookStore first reports the earned
 * Revu through SincronizarRevu and stops if that fails.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.BookLibrary;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using Answer = Quorvel.Pelliwick.Service.Model.BookLibrary;

// The store, which has other books every day, and the small one of the guided visit.
public sealed partial class LibraryService
{
    public void GetBookStore(Action<bool, string?, IBookstore?> callback, bool forceSync = false) =>
        SincronizarRevu(
            callback: (ok, error) =>
            {
                // Read only after the sync has ended, since the stored offer may have changed
                // while it ran.
                var store = GetLocalBookstore();
                if (!ok)
                    callback(false, error, null);
                else if (!forceSync && !ShouldRefreshBookstore(store))
                    callback(true, null, store);
                else if (PlayerService.GetPlayer() is not { } player)
                    callback(false, Error(ApiEndpoint.GetNewStore), store);
                else
                {
                    // The final callback gets whatever offer is stored by then, so after a failed
                    // request the caller still receives the old one along with the error.
                    Ask<Answer.NewStore>(
                        ApiEndpoint.GetNewStore,
                        PlayerService.FormOf(player),
                        player,
                        answer =>
                            Database.Instance.Store.Together(() =>
                            {
                                // The date of the last free Revu is carried over from the old
                                // offer, which ReplaceAll is about to remove. Without it the new
                                // offer would not know that they were taken.
                                var offer = (Bookstore)
                                    BookLibraryHelper.ToDomain(
                                        answer,
                                        GetLocalBookstore()?.LastFreeRevuRedeemedDate ?? DateTime.MinValue
                                    );
                                // Saved with their themes, because prices, shelves and a later
                                // purchase look books and themes up in the catalogue.
                                SaveCatalogue(offer.Books, offer.BookThemes);
                                Database.Instance.ReplaceAll([offer]);
                            }),
                        (ok, error) => callback(ok, error, GetLocalBookstore())
                    );
                }
            }
        );

    /// <summary>
    /// Passing null means the stored offer; having none counts as due for a refresh.
    /// </summary>
    public bool ShouldShowBookstoreNotification() => CanUseFeature() && ShouldRefreshBookstore(null);

    public TimeSpan TimeForNextBookstore(IBookstore? bookstore = null) =>
        (bookstore ?? GetLocalBookstore())?.TimeRemaining ?? TimeSpan.Zero;

    public bool CanCollectFreeRevu(IBookstore? bookstore = null) =>
        (bookstore ?? GetLocalBookstore())?.CanRedeemFreeRevu() ?? false;

    public void RedeemFreeRevu(Action<bool, string?> callback)
    {
        // No player and nothing to collect end alike, with false and the same error, and no
        // request is sent.
        if (PlayerService.GetPlayer() is not { } player || !CanCollectFreeRevu())
        {
            callback(false, Error(ApiEndpoint.GetFreeRevu));
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddClock();
        Ask<Answer.RedeemRevu>(
            ApiEndpoint.GetFreeRevu,
            form,
            player,
            answer =>
                Database.Instance.Store.Together(() =>
                {
                    Keep(BookLibraryHelper.ToDomain(answer.PlayerBookLibrary!));
                    // The library is kept even when no offer is stored; only the mark on the offer
                    // is left out.
                    if (GetLocalBookstore() is not { } store)
                        return;
                    store.RedeemedFreeRevu();
                    Database.Instance.Save(store);
                }),
            callback
        );
    }

    public int GetBookPrice(IBook book, IBookLibraryConfig? bookLibraryConfig = null)
    {
        var config = bookLibraryConfig ?? Config;
        // A book that belongs to a world has one fixed price, whatever its rarity. The others need
        // an entry for their rarity, or the lookup throws.
        return config.BookConfig.BooksByMap.ContainsValue(book.Id)
            ? config.BookstoreConfig.MapBookPrice
            : config.BookstoreConfig.BookPricePerRarity[book.Rarity];
    }

    public void BuyBook(Guid bookId, Action<bool, bool, string?, IBookstore?> callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(false, false, Error(ApiEndpoint.BuyBook), null);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("book", bookId);
        // The claim is kept under the book's id and settled only after the purchase is stored, so
        // the same text must be used in both places.
        form.AddField(Claims.Field, Claims.IdOf($"book {bookId}"));
        var duplicate = false;
        Ask<Answer.BuyBookResult>(
            ApiEndpoint.BuyBook,
            form,
            player,
            answer =>
            {
                // Set while the answer is handled and read by the final callback, which passes it
                // on only after a success.
                duplicate = answer.LivroDuplicado;
                TakeBoughtBook(
                    BookLibraryHelper.ToDomain(answer.NewBook!),
                    BookLibraryHelper.ToDomain(answer.PlayerBookLibrary!),
                    duplicate
                );
                Claims.Settle($"book {bookId}");
            },
            (ok, error) => callback(ok, ok && duplicate, error, ok ? GetLocalBookstore() : null)
        );
    }

    /// <summary>The player can pay a book, and the map has nothing of its own to show next.</summary>
    public bool ShouldShowLibraryNagOnPuzzle(
        IPlayerBookLibrary? playerBookLibrary,
        PuzzleType puzzleType,
        int mundoNumero,
        int grupoIndice
    )
    {
        if (puzzleType == PuzzleType.MAP)
        {
            var progress = PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id);
            // No nag at the very start of a world from the second on, while its progress is still
            // empty.
            if (progress is { Mundo: >= 2, GrupoDeFases: 0, Fases.Count: 0 })
                return false;
            if (MapChestService.WillCollectMapChestOnMap(mundoNumero, grupoIndice, progress))
                return false;
        }
        var revu = (playerBookLibrary ?? StoredLibrary())?.Revu ?? 0;
        // A current offer is judged by its real prices. Otherwise the lowest price per rarity
        // stands in: with prices of 40 and 80, 50 Revu are enough. An empty price list counts as 0
        // instead of making Min throw.
        return GetLocalBookstore() is { } store && !store.IsExpired()
            ? store.Books.Any(book => GetBookPrice(book) <= revu)
            : Config.BookstoreConfig.BookPricePerRarity.Values.DefaultIfEmpty(0).Min() <= revu;
    }

    public List<IBook> GetTutorialBooks() => GetBooks(Config.TutorialBooks);

    public IBookstore GetTutorialBookstore()
    {
        // The first tutorial book is not for sale here. The second one leads the offer, and its
        // price is the one used in GetTutorialBookLibrary.
        var books = GetTutorialBooks().Skip(1).ToList();
        return new Bookstore(
            books,
            [.. books.Select(book => GetBookTheme(book.BookThemeId)).OfType<IBookTheme>()],
            DateTime.MinValue
        );
    }

    /// <summary>
    /// The library before the first books came, with as much money as brings the player back to the real sum in the end.
    /// </summary>
    public IPlayerBookLibrary GetTutorialBookLibrary()
    {
        var library = StoredLibrary();
        var tutorialBooks = Config.TutorialBooks;
        // New themes are built without the tutorial books, so the stored library stays untouched.
        // Themes left with no book are dropped.
        var themes = library
            ?.PlayerBookThemes.Select(theme => new PlayerBookTheme(
                theme.Id,
                [.. theme.PlayerBooks.Where(book => !tutorialBooks.Contains(book.Id))]
            ))
            .Where(static theme => theme.PlayerBooks.Count > 0);
        // With 100 Revu in truth, a book at 40 and 50 free ones, the visit starts at 100 + 40 - 50
        // = 90; collecting 50 and paying 40 ends at 100. At least two tutorial books must be
        // known, or the index throws.
        return new PlayerBookLibrary(
            0,
            1,
            [.. themes ?? []],
            (library?.Revu ?? 0) + GetBookPrice(GetTutorialBooks()[1]) - Config.BookstoreConfig.AmountFreeRevu,
            0
        );
    }

    static Bookstore? GetLocalBookstore()
    {
        using var session = new Session();
        return new BookstoreRepository(session).Get();
    }

    /// <summary>
    /// True also when no offer is stored, so the first visit fetches one.
    /// </summary>
    static bool ShouldRefreshBookstore(IBookstore? bookstore) => (bookstore ?? GetLocalBookstore())?.IsExpired() ?? true;

    void TakeBoughtBook(IBook book, IPlayerBookLibrary news, bool duplicate) =>
        Database.Instance.Store.Together(() =>
        {
            // Read before Keep replaces the stored library. Without one, only a level above 2 is
            // reported as a rise.
            var levelBefore = StoredLibrary()?.Level ?? 2;
            // Must come before the shelves are read, as GetCollections skips books that the
            // catalogue lacks.
            SaveCatalogue([book], []);
            Keep(news);
            // A book the player had already is not reported as acquired, but the library and the
            // offer are still brought up to date.
            if (!duplicate)
                SendAnalyticsOnBookAcquired(book, news, news.Level > levelBefore);
            if (GetLocalBookstore() is { } store)
            {
                store.BoughtBook(book.Id);
                Database.Instance.Save(store);
            }
            // The buyer has just seen it.
            if (GetCollectionThatContainsBook(book) is { } shelf)
                RegisterAllCollectionsAccessed([shelf]);
        });
}
