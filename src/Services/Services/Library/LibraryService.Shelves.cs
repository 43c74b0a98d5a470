/*
 * Arranges the player's books into numbered shelves per theme and gives XP for new ones. Shelves
 * cuts each theme's books into groups and finds or creates the access record of each;
 * GetCollections sorts the result, and the lookups and the notification work on that.
 * AddBookToLibrary takes a book into the library in memory, then adds XP, then reports to
 * analytics. The progress methods turn XP into levels and a share of the current level.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain.BookLibrary;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;

// Shelves of eight, and what a book does for the library.
public sealed partial class LibraryService
{
    /// <summary>
    /// Used for cutting shelves and for the XP of a full one. Access records are stored by theme
    /// and shelf number, so another size would tie them to different books.
    /// </summary>
    const int BooksPerShelf = 8;

    /// <summary>The ones that can still grow come first.</summary>
    public List<IPlayerBookCollection> GetCollections(IPlayerBookLibrary? library = null)
    {
        library ??= StoredLibrary();
        using var session = new Session();
        // Books that the catalogue does not know are left off the shelves, although the library
        // still holds them.
        var known = GetBooks([.. Books(library).Select(static book => book.Id)]).Select(static book => book.Id).ToHashSet();
        // False sorts before true, so full shelves come last, and among the others the emptiest is
        // first: 5, 8 and 3 books become 3, 5, 8. Shelves runs lazily, and building the list here
        // finishes it before the session is closed.
        return
        [
            .. (library?.PlayerBookThemes ?? [])
                .SelectMany(theme => Shelves(session, theme, known))
                .OrderBy(static shelf => shelf.Complete)
                .ThenBy(static shelf => shelf.PlayerBooks.Count)
                .ThenBy(static shelf => shelf.Name, PlayerLocale.Order),
        ];
    }

    /// <summary>
    /// Null also when the library has the book but the catalogue lacks it or its theme.
    /// </summary>
    public IPlayerBookCollection? GetCollectionThatContainsBook(IBook book, IPlayerBookLibrary? library = null) =>
        GetCollections(library).Find(shelf => shelf.PlayerBooks.Any(own => own.Id == book.Id));

    public void RegisterAllCollectionsAccessed(List<IPlayerBookCollection> collections)
    {
        using var session = new Session();
        foreach (var shelf in collections)
            shelf.CollectionAccess.RegisterNewAccess();
        // The shelves hold their access records by interface, while the session stores the class,
        // hence the cast.
        session.SaveAll(collections.Select(static shelf => (PlayerBookCollectionAccess)shelf.CollectionAccess));
    }

    public bool ShouldShowBookshelfNotification() => CanUseFeature() && GetCollections().Exists(static shelf => shelf.HasNewBook);

    public bool AddBookToLibrary(IPlayerBookLibrary playerBookLibrary, IBook book)
    {
        if (!playerBookLibrary.AcquireBook(book.BookThemeId, book.Id))
            return false;
        // Noted before GiveXp, which may raise the level.
        var levelBefore = playerBookLibrary.Level;
        GiveXp(playerBookLibrary, book);
        SendAnalyticsOnBookAcquired(book, playerBookLibrary, playerBookLibrary.Level > levelBefore);
        return true;
    }

    /// <summary>
    /// With levels at 0, 100 and 300 XP, 150 XP at level 2 gives (150 - 100) / 200 = 0.25. From the
    /// last threshold on, and without levels, the bar is full.
    /// </summary>
    public float GetBookLibraryProgressInsideLevel(int playerXp, int playerLevel, IBookLibraryConfig? bookLibraryConfig = null)
    {
        var levels = (bookLibraryConfig ?? Config).MinXpForLevel;
        var xp = Math.Max(playerXp, 0);
        if (levels.Count == 0 || xp >= levels[^1])
            return 1;
        // Keeps both next and next - 1 inside the list, whatever level is passed in.
        var next = Math.Clamp(playerLevel, 1, levels.Count - 1);
        return Math.Clamp((xp - levels[next - 1]) / (float)(levels[next] - levels[next - 1]), 0, 1);
    }

    public (int LevelsGained, float Progress) GetBookLibraryProgressGained(
        int xpGained,
        IPlayerBookLibrary? playerBookLibrary = null,
        IBookLibraryConfig? bookLibraryConfig = null
    )
    {
        var library = playerBookLibrary ?? StoredLibrary() ?? new();
        var levels = (bookLibraryConfig ?? Config).MinXpForLevel;
        // The library's XP must include the gain already. With levels at 0, 100 and 300, a library
        // at 120 XP after a gain of 40 had 80 before; it rose from level 1 to 2, and its progress
        // is 20/200 = 0.1.
        var before = Math.Max(library.Xp - xpGained, 0);
        return levels.Count == 0 || before >= levels[^1]
            ? (0, 1)
            : (
                Math.Max(library.Level, 1) - PlayerBookLibrary.LevelForXp(before, levels),
                GetBookLibraryProgressInsideLevel(library.Xp, library.Level, bookLibraryConfig)
            );
    }

    static IEnumerable<PlayerBookCollection> Shelves(Session session, IPlayerBookTheme theme, HashSet<Guid> known)
    {
        if (new BookThemeRepository(session).GetBookTheme(theme.Id) is not { } named)
            yield break;
        var name = named.Name(LanguageService.GetLanguage()!.Locale);
        // Sorted by the date of acquisition, so a new book joins the last shelf and the older ones
        // keep their numbers.
        var books = theme.PlayerBooks.Where(book => known.Contains(book.Id)).OrderBy(static book => book.DateAcquired);
        // Shelf numbers start at 1. Eleven books make shelf 1 with eight and shelf 2 with three.
        foreach (var (index, shelf) in books.Chunk(BooksPerShelf).Index())
        {
            var access = new PlayerBookCollectionAccessRepository(session).GetAccessForCollection(theme.Id, index + 1);
            // Reading the shelves can therefore write: a shelf met for the first time gets its
            // access record here.
            if (access is null)
                session.Save(access = new(theme.Id, index + 1, shelf));
            yield return new(name, index + 1, theme.Id, shelf, BooksPerShelf, access);
        }
    }

    static void GiveXp(IPlayerBookLibrary library, IBook book)
    {
        var levels = Config.MinXpForLevel;
        // Must run after AcquireBook, since the count has to include the new book. The 8th, 16th
        // and so on earn the shelf's XP on top of those for rarity.
        if (library.PlayerBookThemes.First(theme => theme.Id == book.BookThemeId).PlayerBooks.Count % BooksPerShelf == 0)
            library.IncrementXp(Config.XpCollectionComplete, levels);
        library.IncrementXp(Config.BookConfig.XpByBookRarity[book.Rarity], levels);
    }

    void SendAnalyticsOnBookAcquired(IBook book, IPlayerBookLibrary library, bool leveledUp)
    {
        // The shelf is looked up in the library passed in, as AddBookToLibrary's caller has yet to
        // save it. A book without a known theme or shelf is not reported, but a new level is.
        if (GetBookTheme(book.BookThemeId) is { } theme && GetCollectionThatContainsBook(book, library) is { } shelf)
        {
            if (shelf.Complete)
                AnalyticsService.CollectiblesShelfCompleted(theme);
            else if (shelf is { FirstOfTheme: true, PlayerBooks.Count: 1 })
                AnalyticsService.CollectiblesShelfOpen(theme);
        }
        if (leveledUp)
            AnalyticsService.CollectiblesLibraryLevelUp(library.Level);
    }
}
