/*
 * Fills one shelf of the grid, which is either open, with a spine or an empty place for each book
 * it can hold, or closed, with a tooltip on tap. One of the two setups is called on a freshly made
 * shelf; Setup adds its spines without removing earlier ones.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.View.BookLibrary;

/// <summary>A shelf with the backs of its books; a tap opens it.</summary>
public sealed class BookshelfController : Component
{
    public required Func<BookSideView> BookSideTemplate { get; init; }

    public required BookshelfView View { get; init; }

    public required Element BooksContainer { get; init; }

    public required Button BooksContainerButton { get; init; }

    public required Button UnavailableShelfButton { get; init; }

    /// <param name="books">Those of the shelf, in their order.</param>
    public void Setup(IPlayerBookCollection bookCollection, IReadOnlyList<IBook> books, Action<IPlayerBookCollection> onClick)
    {
        View.SetAvailable(true);
        View.SetTitle(bookCollection.Name);
        View.SetHasNewBook(bookCollection.HasNewBook);
        View.ActivateGlow(books.Count >= bookCollection.BookLimit);
        // With a limit of 8 and 5 books, places 0 to 4 get a spine and 5 to 7 stay empty. Books
        // beyond the limit are not shown. Spine counts from 1, the index from 0.
        for (var i = 0; i < bookCollection.BookLimit; i++)
        {
            var side = BooksContainer.Make(BookSideTemplate);
            if (i < books.Count)
                side.SetBook(books[i].Rarity, (int)books[i].Spine - 1);
            else
                side.SetAvailable(false);
        }
        BooksContainerButton.OnClickCallback = () => onClick(bookCollection);
    }

    public void SetupUnavailable(TooltipController tooltip)
    {
        View.SetAvailable(false);
        View.SetHasNewBook(false);
        UnavailableShelfButton.OnClickCallback = () =>
            tooltip.OnElementClick(Localizable.GetTranslation("unavailable_bookshelf_tooltip"));
    }
}
