/*
 * Shows one shelf of a list enlarged and moves along the list by index. A click towards a
 * neighbour pushes the slide, and when that hands back its shelf, Resume moves the index and sets
 * up the view again.
 */
namespace Quorvel.Pelliwick.State.Library;

using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.State.Interface;

/// <summary>One shelf from near, and the way to the next ones.</summary>
public sealed class BookshelfExpandedState(
    BookLibraryStateContext context,
    IReadOnlyList<IPlayerBookCollection> collections,
    IPlayerBookCollection selectedCollection
) : BookLibraryBaseState(context)
{
    /// <summary>
    /// The shelf must be in the list, as IndexOf gives -1 for a stranger and the index is used
    /// unchecked.
    /// </summary>
    int selected = collections.ToList().IndexOf(selectedCollection);

    public override void Initialize(IStateManager<BookLibraryBaseState, BookLibraryStateContext> manager)
    {
        base.Initialize(manager);
        SetupBookshelf();
    }

    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        if (exitValue.Data is BookshelfExpandedScrollAnimationState.BookshelfExpandedScrollAnimationStateResult scroll)
        {
            selected = collections.ToList().IndexOf(scroll.NextCollection);
            SetupBookshelf();
        }
    }

    public override void OnBack() => Manager.PopState();

    public override void OnClickOpenOptionsMenu() => Context.SceneController.OpenOptionsMenu();

    public override void OnClickToSeeDetailsShelf(bool nextShelf)
    {
        // Even a click that leads nowhere ends the scroll hint.
        Context.CompleteBookshelfTutorial();
        var next = selected + (nextShelf ? 1 : -1);
        // Clicks past either end are ignored: with three shelves and the last selected, next is 3,
        // and from the first one the way back gives -1.
        if (next >= 0 && next < collections.Count)
            Manager.PushState(new BookshelfExpandedScrollAnimationState(Context, collections[next], nextShelf));
    }

    void SetupBookshelf()
    {
        var shelf = collections[selected];
        var books = Context.GetBooks(shelf);
        // Both a connection and the full set are needed: with eight books in the collection and
        // seven found, the dialog comes up instead. Retrying looks them up again.
        if (InternetService.Instance.HasInternet() && books.Count == shelf.PlayerBooks.Count)
            Context.ShowBookshelfExpanded(shelf, books, selected > 0, selected < collections.Count - 1);
        else
            AlertModalManager.Instance.ShowNoInternetModal(
                Manager.PopState,
                SetupBookshelf,
                ErrorCode.LIBRARY_SHOWBOOKSHELFEXPANDED
            );
    }
}
