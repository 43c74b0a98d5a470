/*
 * Defines the events a library state can answer, and a manager that passes them on. The manager
 * looks up the current state anew for each event, so the answer changes as states are swapped,
 * pushed and popped. A state must be in place before an event is sent.
 */
namespace Quorvel.Pelliwick.State.Library;

using Quorvel.Pelliwick.Domain.Interface.BookLibrary;

/// <summary>What the library shows, and how it answers. A state that says nothing of a tap ignores it.</summary>
public abstract class BookLibraryBaseState(BookLibraryStateContext context)
    : BaseState<BookLibraryBaseState, BookLibraryStateContext>(context)
{
    protected override string Name => "LibraryState";

    public virtual void OnClickOpenOptionsMenu() { }

    public virtual void OnBack() { }

    /// <summary>
    /// The whole list comes along with the chosen shelf, so that the state opened from it can move
    /// on to the neighbours.
    /// </summary>
    public virtual void OnClickBookshelf(
        IReadOnlyList<IPlayerBookCollection> bookCollections,
        IPlayerBookCollection selectedCollection
    ) { }

    public virtual void OnClickToSeeDetailsShelf(bool nextShelf) { }
}

public sealed class BookLibraryStateManager(BookLibraryBaseState baseState)
    : BaseStateManager<BookLibraryBaseState, BookLibraryStateContext>(baseState)
{
    /// <summary>
    /// The ! is no check at run time: with no current state, this throws.
    /// </summary>
    public void OnClickOpenOptionsMenu() => CurrentState()!.OnClickOpenOptionsMenu();

    public void OnBack() => CurrentState()!.OnBack();

    public void OnClickBookshelf(
        IReadOnlyList<IPlayerBookCollection> bookCollections,
        IPlayerBookCollection selectedCollection
    ) => CurrentState()!.OnClickBookshelf(bookCollections, selectedCollection);

    public void OnClickToSeeDetailsShelf(bool nextShelf) => CurrentState()!.OnClickToSeeDetailsShelf(nextShelf);
}
