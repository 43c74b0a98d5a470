/*
 * Shows one collection in two rows and moves to its neighbours. Setup fills the visible rows and
 * the buttons; AnimateBookshelfTransition fills the second pair of rows held by the Vfx and lets
 * them push the first pair away. When that has ended, onComplete gives the caller the moment to
 * call Setup with the new collection.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Vfx.BookLibrary;

/// <summary>An open shelf in two rows, with the way to its neighbours.</summary>
public sealed class BookshelfDetailsController : Component
{
    const float HandTurn = 5;

    public required BookshelfDetailsVfx Vfx { get; init; }

    public required Element TutorialHand { get; init; }

    public required Func<CollectableBookshelfController> CollectableController { get; init; }

    public required Label CollectionName { get; init; }

    public required Button PreviousBookshelfButton { get; init; }

    public required Button NextBookshelfButton { get; init; }

    public required Element TopContainer { get; init; }

    public required Element BottomContainer { get; init; }

    /// <param name="shouldShowTutorialScrollBookshelfDetails">Points at a button that leads to another shelf.</param>
    public void Setup(
        IPlayerBookCollection bookCollection,
        IReadOnlyList<IBook> books,
        bool shouldShowTutorialScrollBookshelfDetails,
        bool shouldShowPreviousShelfButton,
        bool shouldShowNextShelfButton,
        Action onClickPreviousShelf,
        Action onClickNextShelf
    )
    {
        // A transition moves the rows sideways, so they must be brought back before they are
        // filled again.
        TopContainer.X = BottomContainer.X = 0;
        Vfx.Setup(TutorialHand);
        CollectionName.Text = bookCollection.Name;
        Fill(TopContainer, BottomContainer, bookCollection, books);
        Offer(PreviousBookshelfButton, shouldShowPreviousShelfButton, onClickPreviousShelf);
        Offer(NextBookshelfButton, shouldShowNextShelfButton, onClickNextShelf);
        if (shouldShowTutorialScrollBookshelfDetails)
            Run(PointAtButton());
        else
            TutorialHand.Active = false;
    }

    /// <summary>Lets the next shelf push this one away; it is to be set up when that has ended.</summary>
    public void AnimateBookshelfTransition(
        IPlayerBookCollection bookCollection,
        IReadOnlyList<IBook> books,
        bool movingToNextCollection,
        Action onComplete
    )
    {
        TutorialHand.Active = false;
        Vfx.StartBookshelfAnimation();
        Fill(Vfx.TopContainerAnimation, Vfx.BottomContainerAnimation, bookCollection, books);
        // The sign gives the direction: one full width for the next shelf, minus one for the
        // previous.
        Vfx.BookshelfAnimation(
            TopContainer,
            BottomContainer,
            movingToNextCollection ? TopContainer.Width : -TopContainer.Width,
            onComplete
        );
    }

    /// <summary>
    /// Puts the first half of the places on top. With a limit of 8, places 0 to 3 go up and 4 to 7
    /// down, each a quarter of the width; places without a book get null.
    /// </summary>
    void Fill(Element top, Element bottom, IPlayerBookCollection collection, IReadOnlyList<IBook> books)
    {
        top.DestroyChildren();
        bottom.DestroyChildren();
        var half = collection.BookLimit / 2;
        for (var i = 0; i < collection.BookLimit; i++)
            (i < half ? top : bottom).Make(CollectableController).Setup(i < books.Count ? books[i] : null, Element.Width / half);
    }

    /// <summary>
    /// A button that is not offered keeps its old callback, but is inactive.
    /// </summary>
    static void Offer(Button button, bool offered, Action onClick)
    {
        button.Element.Active = offered;
        if (offered)
            button.OnClickCallback = onClick;
    }

    /// <summary>
    /// Waits for the end of the frame, then prefers the next button if both are shown. The hand
    /// leans the other way for the previous one.
    /// </summary>
    IEnumerator<Wait> PointAtButton()
    {
        yield return Wait.FrameEnd;
        var next = NextBookshelfButton.Element.Active;
        Vfx.TutorialAnimation(next ? NextBookshelfButton : PreviousBookshelfButton, next ? -HandTurn : HandTurn);
    }
}
