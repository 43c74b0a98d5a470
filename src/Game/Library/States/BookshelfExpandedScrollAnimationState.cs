/*
 * Plays the slide to a neighbouring shelf and pops itself when the animation ends. It overrides no
 * click handler, so taps end in the empty ones of the base. Cleanup hands the shelf reached to the
 * state below.
 */
namespace Quorvel.Pelliwick.State.Library;

using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.State.Interface;

/// <summary>Slides to another shelf; nothing can be tapped meanwhile.</summary>
public sealed class BookshelfExpandedScrollAnimationState(
    BookLibraryStateContext context,
    IPlayerBookCollection nextCollection,
    bool movingToNextCollection
) : BookLibraryBaseState(context)
{
    public sealed record BookshelfExpandedScrollAnimationStateResult(IPlayerBookCollection NextCollection);

    public override void Initialize(IStateManager<BookLibraryBaseState, BookLibraryStateContext> manager)
    {
        base.Initialize(manager);
        Context.SceneController.AnimateBookshelfTransition(
            nextCollection,
            Context.GetBooks(nextCollection),
            movingToNextCollection,
            Manager.PopState
        );
    }

    /// <summary>
    /// BookshelfExpandedState looks for this very record in Resume; with other data it would keep
    /// the old shelf selected.
    /// </summary>
    public override IStateExitValue Cleanup() =>
        new StateExitValue(GetType(), new BookshelfExpandedScrollAnimationStateResult(nextCollection));
}
