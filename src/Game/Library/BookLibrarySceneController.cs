/*
 * Switches the library screen between the player's library, the store and one opened shelf. It
 * decides little itself: taps and the back button go to BookLibraryStateManager, whose states call
 * back the Show, Setup and Animate methods here. Init creates that manager, so nothing may be
 * tapped before it. Each of the three views goes through the private Show, which makes it the only
 * one active, and is then filled with data. Overlays and the modal for a new book are made on the
 * bars' element when first needed.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.State.Library;
using Quorvel.Pelliwick.View.BookLibrary;

/// <summary>Shows the library, the store or one shelf, as the states of the library say, and tells them of every tap.</summary>
public sealed class BookLibrarySceneController : SceneController<BookLibrarySceneData>, IOptionsMenuEventsHandler
{
    readonly LibraryService service = new();
    /// <summary>
    /// Set in Init, since the first state needs this controller and the scene's data.
    /// </summary>
    BookLibraryStateManager stateManager = null!;
    OverlayJogadaGuiadaController? jogadaGuiadaController;
    /// <summary>
    /// Not null only while the modal is open; its dismissal clears it.
    /// </summary>
    BookUnlockedController? bookUnlockedController;

    public required MenuBars Bars { get; init; }

    public required TooltipController Tooltip { get; init; }

    public required ScrollView ScrollView { get; init; }

    public required BookstoreController StoreController { get; init; }

    public required PlayerLibraryController PlayerLibrary { get; init; }

    public required LevelBarView PlayerLevelBar { get; init; }

    public required PlayerLibraryImageView LibraryImageView { get; init; }

    public required BookshelfDetailsController BookshelfDetailsController { get; init; }

    public required BookCollectionController BookCollectionController { get; init; }

    public required BookstoreNagController BookstoreNagController { get; init; }

    public NavigationBarController NavigationBarController => Bars.Navigation;

    public override void Init(BookLibrarySceneData data)
    {
        Bars.Top.ShowBackButton(false, true);
        SoundManager.Instance?.SwitchMusic(Musics.MAPS, savePrevious: true);
        // Readiness is left to the setup state, which gets SetReady as a callback, so the loading
        // cover can stay until there is something to show.
        stateManager = new(new BookLibrarySetupState(new(this, data, service), () => SetReady()));
        AnalyticsService.CollectiblesTabOpen();
    }

    /// <summary>
    /// The view is switched before it is filled, and both level displays take the level from the
    /// same library.
    /// </summary>
    public void ShowLibrary(IPlayerBookLibrary library)
    {
        Show(library: true, store: false, shelf: false);
        PlayerLibrary.Setup(library.Level);
        PlayerLevelBar.Setup(library.Level, service.GetBookLibraryProgressInsideLevel(library.Xp, library.Level));
        LibraryImageView.Setup(library.Level, setGlow: false);
        var collections = service.GetCollections(library);
        // The tap hands on the very list shown here, so the state can find the neighbours of the
        // chosen shelf in it.
        BookCollectionController.Setup(collections, service.GetLibraryBooks(library), collection =>
            stateManager.OnClickBookshelf(collections, collection)
        );
        // What is new was just shown.
        service.RegisterAllCollectionsAccessed(collections);
        // Comes after the collections are registered as seen, so that the badge no longer counts
        // them.
        NavigationBarController.UpdateNotifications();
    }

    public void ShowStore(IBookstore store, IPlayerBookLibrary library, Action onClickGetFreeRevu, Action<IBook> onClickBuyBook)
    {
        Show(library: false, store: true, shelf: false);
        StoreController.Setup(store, library, onClickGetFreeRevu, onClickBuyBook, Tooltip);
    }

    public void ShowBookshelfExpanded(
        IPlayerBookCollection selectedCollection,
        List<IBook> books,
        bool shouldShowTutorialScrollBookshelfDetails,
        bool shouldShowPreviousShelfButton,
        bool shouldShowNextShelfButton
    )
    {
        // Opening a shelf switches the view and scrolls to the top. Moving on to a neighbour goes
        // through AnimateBookshelfTransition instead, which leaves the view as it is.
        Show(library: false, store: false, shelf: true);
        // The last two callbacks differ only in their flag and stand in the order of the two
        // buttons: false for the previous shelf, true for the next.
        BookshelfDetailsController.Setup(
            selectedCollection,
            books,
            shouldShowTutorialScrollBookshelfDetails,
            shouldShowPreviousShelfButton,
            shouldShowNextShelfButton,
            () => stateManager.OnClickToSeeDetailsShelf(false),
            () => stateManager.OnClickToSeeDetailsShelf(true)
        );
    }

    public void AnimateBookshelfTransition(
        IPlayerBookCollection selectedCollection,
        List<IBook> books,
        bool movingToNextCollection,
        Action onComplete
    ) => BookshelfDetailsController.AnimateBookshelfTransition(selectedCollection, books, movingToNextCollection, onComplete);

    public void SetupTutorialRevu(Action callback) => StoreController.SetupTutorialRevu(callback, GetJogadaGuiadaController());

    public void SetupBuyBookTutorial(IBookstore store, Action<IBook> callback) =>
        StoreController.SetupBuyBookTutorial(store, callback, GetJogadaGuiadaController());

    /// <summary>
    /// Made on the first request and kept, so all steps of a tutorial share one overlay.
    /// </summary>
    public OverlayJogadaGuiadaController GetJogadaGuiadaController() =>
        jogadaGuiadaController ??= Bars.Element.Make(TourTemplates.Overlay);

    /// <summary>One that is open already stays as it is.</summary>
    public BookUnlockedController SetupModalBookUnlocked(
        IBook book,
        IPlayerBookLibrary library,
        Action dismissCallback,
        bool startWithTutorial,
        bool showLibraryTutorialText
    )
    {
        // A second request neither sets the modal up again nor keeps its own callback; it just
        // gets the open one.
        if (bookUnlockedController is not null)
            return bookUnlockedController;
        bookUnlockedController = Bars.Element.Make(LibraryTemplates.BookUnlocked);
        bookUnlockedController.Setup(book, library, showLibraryTutorialText, hideGoToLibraryButton: true, startWithTutorial, () =>
        {
            // Cleared before the callback runs, so that the callback may open a modal for another
            // book.
            bookUnlockedController = null;
            dismissCallback();
        });
        return bookUnlockedController;
    }

    public override void OnBack() => stateManager.OnBack();

    public void OnClickOptionsMenu() => stateManager.OnClickOpenOptionsMenu();

    public void OpenOptionsMenu() => Bars.Options.Show();

    /// <summary>
    /// The bars are carried over into the next scene, so title, back button and selected tab have
    /// to be put right here. Otherwise they would still show the library's state there.
    /// </summary>
    public void LeaveScene()
    {
        TellOfBack();
        Bars.Top.ShowTitle(false, true);
        Bars.Top.ShowBackButton(false, true);
        NavigationBarController.SelectButton(NavigationBarController.NavigationBarButton.Map);
        GameManager.Instance.ExitScene(keepOnTransition: Bars);
    }

    /// <param name="position">Below the middle of the content, in canvas units.</param>
    public void ScrollTo(float position)
    {
        // Stops any fling first, or it would carry the view away from the new position.
        ScrollView.StopMovement();
        // 1 is the top. The sign of the position is dropped and half a screen taken off, to bring
        // the place to the middle: -1500 on a canvas 1280 high with content of 2000 gives |1500 -
        // 640| / 2000 = 0.43, so 0.57.
        ScrollView.VerticalPosition =
            1 - Math.Clamp(MathF.Abs(MathF.Abs(position) - SceneCanvas.Height / 2) / ScrollView.Content.Height, 0, 1);
    }

    /// <summary>
    /// Null when the player has no shelves, which callers have to expect.
    /// </summary>
    public Element? GetFirstShelf() => BookCollectionController.Shelves.FirstOrDefault()?.Element;

    /// <summary>
    /// A shelf's own position counts from within the collection, so the position of the
    /// collection's element is added. The result is made for ScrollTo.
    /// </summary>
    public float GetShelfPositionToScroll(Element shelf) =>
        shelf.LocalPosition.Y + BookCollectionController.Element.LocalPosition.Y;

    /// <summary>
    /// Callers pass true for exactly one view.
    /// </summary>
    void Show(bool library, bool store, bool shelf)
    {
        // At once, without an animation, because what the tooltip points at is about to vanish.
        Tooltip.InstantHide();
        (PlayerLibrary.Element.Active, StoreController.Element.Active, BookshelfDetailsController.Element.Active) = (
            library,
            store,
            shelf
        );
        BookstoreNagController.Element.Active = library;
        ScrollView.StopMovement();
        // The views share one scroll position, so each starts at the top rather than where the
        // last one was left.
        ScrollView.VerticalPosition = 1;
        // The library is the root of this screen; only the store and an open shelf have something
        // to go back to.
        Bars.Top.ShowBackButton(!library, true);
    }
}
