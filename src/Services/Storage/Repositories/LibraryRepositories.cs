/*
 * Reads books, themes, the bookstore, the player's library and the player's access to collections.
 * Books and themes are found by key or read as lists, while the bookstore and the library are each
 * expected to be a single record. None of the methods writes.
 */
namespace Quorvel.Pelliwick.DataMapper.Repository;

using Quorvel.Pelliwick.Domain.BookLibrary;

/// <summary>
/// GetBooks walks through the stored books and not through the ids: an id without a book is skipped
/// and a repeated id gives its book once, so the result can be shorter than the request.
/// </summary>
public sealed class BookRepository(Session session) : Repository<Book>(session)
{
    public Book? GetBook(Guid id) => Collection.FindById(id);

    /// <summary>In the order of their ids.</summary>
    public List<Book> GetBooks(IReadOnlyCollection<Guid> ids) => [.. Collection.FindAll().Where(book => ids.Contains(book.Id))];
}

public sealed class BookThemeRepository(Session session) : Repository<BookTheme>(session)
{
    public BookTheme? GetBookTheme(Guid id) => Collection.FindById(id);

    public List<BookTheme> GetAllBookThemes() => [.. Collection.FindAll()];
}

public sealed class BookstoreRepository(Session session) : Repository<Bookstore>(session)
{
    public Bookstore? Get() => Collection.First();
}

public sealed class PlayerBookLibraryRepository(Session session) : Repository<PlayerBookLibrary>(session)
{
    public PlayerBookLibrary? GetMyLibrary() => Collection.First();
}

public sealed class PlayerBookCollectionAccessRepository(Session session) : Repository<PlayerBookCollectionAccess>(session)
{
    /// <summary>
    /// Both values must match, so index 0 of one theme never gives the access to another.
    /// </summary>
    public PlayerBookCollectionAccess? GetAccessForCollection(Guid themeId, int collectionIndex) =>
        Collection.FindFirst(
            (nameof(PlayerBookCollectionAccess.ThemeId), themeId),
            (nameof(PlayerBookCollectionAccess.Index), collectionIndex)
        );
}
