/*
 * Fills the grid of the library with one shelf for each collection and rounds it off with closed
 * ones. Setup starts afresh each time: it removes the old shelves, makes new ones from the
 * template and gives the finished list to the GridView last.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.View;

/// <summary>The shelves of the library, two side by side.</summary>
public sealed class BookCollectionController : Component
{
    public required Func<BookshelfController> BookshelfTemplate { get; init; }

    public required Element Container { get; init; }

    public required GridView GridView { get; init; }

    public required TooltipController Tooltip { get; init; }

    /// <summary>As they lie in the grid.</summary>
    public List<GridLayoutElement> Shelves { get; private set; } = [];

    public void Setup(
        IReadOnlyList<IPlayerBookCollection> bookCollections,
        IReadOnlyList<IBook> books,
        Action<IPlayerBookCollection> onClick
    )
    {
        Container.DestroyChildren();
        Shelves = [];
        foreach (var collection in bookCollections)
        {
            // A set of ids makes the lookup quick; the shelf keeps the order of the books passed
            // in.
            var own = collection.PlayerBooks.Select(static book => book.Id).ToHashSet();
            Add().Setup(collection, [.. books.Where(book => own.Contains(book.Id))], onClick);
        }
        // No shelves become two closed ones, three get one more, four stay as they are.
        while (Shelves.Count == 0 || Shelves.Count % 2 == 1)
            Add().SetupUnavailable(Tooltip);
        GridView.Setup(Shelves);

        BookshelfController Add()
        {
            var shelf = Container.Make(BookshelfTemplate);
            Shelves.Add(shelf.View);
            return shelf;
        }
    }
}
