/*
 * Describes one shelf of a theme and remembers when the player last looked at it.
 * PlayerBookCollection takes its contents from the constructor and computes name, completeness and
 * novelty on each read. The changing state is in PlayerBookCollectionAccess: RegisterNewAccess
 * sets the time that HasNewBook compares with. PlayerBookShelf is a plainer list of books under a
 * name.
 */
namespace Quorvel.Pelliwick.Domain.BookLibrary;

using Quorvel.Pelliwick.Domain.Interface.BookLibrary;

public sealed class PlayerBookCollection : IPlayerBookCollection
{
    public PlayerBookCollection() { }

    public PlayerBookCollection(
        string themeName,
        int index,
        Guid bookThemeId,
        IReadOnlyList<IPlayerBook> playerBooks,
        int bookLimit,
        IPlayerBookCollectionAccess collectionAccess
    )
    {
        (ThemeName, Index, BookThemeId) = (themeName, index, bookThemeId);
        (PlayerBooks, BookLimit, CollectionAccess) = (playerBooks, bookLimit, collectionAccess);
    }

    public string ThemeName { get; } = "";

    /// <summary>The number of the shelf within its theme, from 1.</summary>
    public int Index { get; }

    public Guid BookThemeId { get; }
    public IReadOnlyList<IPlayerBook> PlayerBooks { get; } = [];
    /// <summary>
    /// With no limit given, the shelf in effect never counts as complete.
    /// </summary>
    public int BookLimit { get; } = int.MaxValue;
    public IPlayerBookCollectionAccess CollectionAccess { get; } = new PlayerBookCollectionAccess();

    /// <summary>
    /// The second shelf of "Sea" is called "Sea 2", while the first has the bare name, as does
    /// index 0 from the empty constructor.
    /// </summary>
    public string Name => Index < 2 ? ThemeName : $"{ThemeName} {Index}";
    public bool Complete => PlayerBooks.Count >= BookLimit;
    public bool FirstOfTheme => Index == 1;
    /// <summary>
    /// A book acquired exactly at LastAccess is not new, and an empty shelf has none. Comparing
    /// DateTime values ignores their kind, so both sides must be in UTC.
    /// </summary>
    public bool HasNewBook => PlayerBooks.Any(book => book.DateAcquired > CollectionAccess.LastAccess);
}

public sealed class PlayerBookCollectionAccess : IPlayerBookCollectionAccess
{
    public PlayerBookCollectionAccess() { }

    /// <summary>The only book of a shelf never seen before is new; of several none is.</summary>
    public PlayerBookCollectionAccess(Guid themeId, int index, IReadOnlyList<IPlayerBook> playerBooks)
    {
        (ThemeId, Index) = (themeId, index);
        // With one book or none, LastAccess stays at the minimum DateTime, earlier than any real
        // acquisition. The test also keeps Max from throwing on an empty list.
        if (playerBooks.Count > 1)
            LastAccess = playerBooks.Max(static book => book.DateAcquired);
    }

    public Guid Id { get; private set; } = Guid.NewGuid();
    public Guid ThemeId { get; private set; }
    /// <summary>
    /// Real shelves count from 1, so -1 tells of an access made without a shelf.
    /// </summary>
    public int Index { get; private set; } = -1;
    public DateTime LastAccess { get; private set; }

    public void RegisterNewAccess() => LastAccess = DateTimeProvider.UtcNow;
}

public sealed class PlayerBookShelf : IPlayerBookShelf
{
    readonly List<IBook> _books = [];

    public PlayerBookShelf() { }

    public PlayerBookShelf(string shelfName, List<IBook> books)
    {
        // Makes a null list fail at construction instead of at the first read of Books; an empty
        // list is accepted.
        ArgumentNullException.ThrowIfNull(books);
        (ShelfName, _books) = (shelfName, books);
    }

    public string ShelfName { get; } = "";

    public IReadOnlyList<IBook> Books => _books.AsReadOnly();
}
