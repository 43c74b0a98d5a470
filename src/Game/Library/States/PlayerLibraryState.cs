/*
 * Shows the player's own shelves and lies below the store and the enlarged shelf, which are pushed
 * onto it. Entering takes the library from the service, while coming back only draws what the
 * context holds by then.
 */
namespace Quorvel.Pelliwick.State.Library;

using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.State.Interface;

/// <summary>The player's library with its shelves.</summary>
public sealed class PlayerLibraryState(BookLibraryStateContext context) : BookLibraryBaseState(context)
{
    public override void Initialize(IStateManager<BookLibraryBaseState, BookLibraryStateContext> manager)
    {
        base.Initialize(manager);
        Context.SetupPlayerLibrary(tutorial: false);
        Show();
    }

    public override void Resume(IStateExitValue exitValue)
    {
        base.Resume(exitValue);
        // A deal in the store has already replaced the library in the context, so drawing it again
        // is enough to show the new book or Revu.
        Show();
    }

    public override void OnClickBookshelf(
        IReadOnlyList<IPlayerBookCollection> bookCollections,
        IPlayerBookCollection selectedCollection
    ) => Manager.PushState(new BookshelfExpandedState(Context, bookCollections, selectedCollection));

    public override void OnBack() => Context.SceneController.LeaveScene();

    public override void OnClickOpenOptionsMenu() => Context.SceneController.OpenOptionsMenu();

    void Show()
    {
        Context.SceneController.ShowLibrary(Context.PlayerBookLibrary);
        // Set up at each showing, so the notification and the time to the next store are asked for
        // afresh.
        Context.SetupBookstoreNag(() => Manager.PushState(new BookstoreState(Context)));
    }
}
