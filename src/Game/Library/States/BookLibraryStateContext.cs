/*
 * Holds the library and store on show and wraps the service, so that the states need not handle
 * its errors. A state first fills the shared properties, through SetupPlayerLibrary or a store
 * request, and then calls the Show methods, which read them. Store requests, purchases and the
 * free Revu go through Ask, which takes over the result before it calls back. The tutorial methods
 * change the held objects directly instead.
 */
namespace Quorvel.Pelliwick.State.Library;

using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>What the states of the library share: the screen, the service, and the library and store on show.</summary>
public sealed class BookLibraryStateContext(
    BookLibrarySceneController sceneController,
    BookLibrarySceneData sceneData,
    ILibraryService service
)
{
    public BookLibrarySceneController SceneController => sceneController;

    public BookLibrarySceneData SceneData => sceneData;

    public ILibraryService Service => service;

    /// <summary>The player's own, or that of the guided visit.</summary>
    public IPlayerBookLibrary PlayerBookLibrary { get; private set; } = null!;

    /// <summary>
    /// Null until GetBookStore succeeds or SetupTutorialBookstore runs, so one of them must come
    /// before ShowBookstore.
    /// </summary>
    public IBookstore Bookstore { get; private set; } = null!;

    public bool HasValidLocalLibrary() => service.GetPlayerBookLibrary() is not null;

    /// <summary>
    /// Retrying starts the same request with the same callbacks, so this can go round until it
    /// succeeds or the player dismisses the dialog.
    /// </summary>
    public void DownloadPlayerBookLibrary(Action onSuccess, Action onDismiss) =>
        service.UpdatePlayerBookLibrary(
            (ok, _) =>
            {
                // The answer may come after the scene is gone; then neither callback runs.
                if (!sceneController.Exists)
                    return;
                if (ok)
                    onSuccess();
                else
                    AlertModalManager.Instance.ShowNoInternetModal(
                        onDismiss,
                        () => DownloadPlayerBookLibrary(onSuccess, onDismiss),
                        ErrorCode.LIBRARY_UNABLETOLOADLIBRARY
                    );
            }
        );

    /// <summary>Also false when there are too few books for a visit.</summary>
    public bool ShouldShowTutorial()
    {
        if (service.SeenLibraryJogadaGuiada)
            return false;
        // Two tutorial books are enough for the tour. With one or none the visit is marked as
        // seen, so later calls already stop at the check above.
        if (service.GetTutorialBooks().Count >= 2)
            return true;
        JogadaGuiadaComplete();
        return false;
    }

    /// <summary>
    /// The player's own library must exist locally, which BookLibrarySetupState sees to before it
    /// moves on. Each call replaces the held library, and that is how the tutorial one is put away
    /// after the tour.
    /// </summary>
    public void SetupPlayerLibrary(bool tutorial) =>
        PlayerBookLibrary = tutorial ? service.GetTutorialBookLibrary() : service.GetPlayerBookLibrary()!;

    public void SetupTutorialBookstore() => Bookstore = service.GetTutorialBookstore();

    /// <summary>
    /// Bookstore is replaced only on success. After a failure the old one stays, and failCallback
    /// runs if the player dismisses the dialog.
    /// </summary>
    public void GetBookStore(Action callback, Action failCallback, bool forceSync) =>
        Ask(
            "BookstoreController",
            done => service.GetBookStore((ok, error, store) => done(ok, error, () => Bookstore = store!), forceSync),
            callback,
            failCallback
        );

    public void ShowBookstore(Action onClickGetFreeRevu, Action<IBook> onClickBuyBook) =>
        sceneController.ShowStore(Bookstore, PlayerBookLibrary, onClickGetFreeRevu, onClickBuyBook);

    public void SetupBookstoreNag(Action onClick) =>
        sceneController.BookstoreNagController.Setup(
            service.ShouldShowBookstoreNotification(),
            service.TimeForNextBookstore(),
            onClick
        );

    /// <summary>
    /// The scroll hint needs a neighbour to scroll to and a player who has not scrolled yet. With a
    /// single shelf both flags are false, so it stays off.
    /// </summary>
    public void ShowBookshelfExpanded(
        IPlayerBookCollection selectedCollection,
        List<IBook> localBooks,
        bool shouldShowPreviousShelfButton,
        bool shouldShowNextShelfButton
    ) =>
        sceneController.ShowBookshelfExpanded(
            selectedCollection,
            localBooks,
            (shouldShowPreviousShelfButton || shouldShowNextShelfButton) && !service.SeenTutorialScrollBookshelfDetails,
            shouldShowPreviousShelfButton,
            shouldShowNextShelfButton
        );

    public void CompleteBookshelfTutorial() => service.SeenTutorialScrollBookshelfDetails = true;

    /// <summary>Tells the callback whether the player had the book already.</summary>
    public void BuyBook(IBook book, Action<bool> callback)
    {
        // Set while the answer is taken over and read in the callback, which Ask runs afterwards;
        // it carries the result because that callback has no parameter.
        var duplicated = false;
        // An answer without a store keeps the current one, while the library is read anew from the
        // service. A failure leaves nothing to undo, since these assignments run only on success.
        Ask(
            "BookstoreItemController-BuyBook",
            done => service.BuyBook(book.Id, (ok, duplicate, error, store) => done(ok, error, () =>
                    {
                        (duplicated, Bookstore, PlayerBookLibrary) = (
                            duplicate,
                            store ?? Bookstore,
                            service.GetPlayerBookLibrary()!
                        );
                        // A book whose theme is not found is still bought, but no event is sent
                        // for it.
                        if (service.GetBookTheme(book.BookThemeId) is { } theme)
                            AnalyticsService.CollectiblesShopBuy(book, theme, service.GetBookPrice(book));
                    })),
            () => callback(duplicated),
            static () => { }
        );
    }

    /// <summary>
    /// Works on the library held here, so during the tour the book goes into the tutorial one.
    /// </summary>
    public bool AddBookToLibrary(IBook book) => service.AddBookToLibrary(PlayerBookLibrary, book);

    public void RedeemFreeRevu(Action callback) =>
        Ask("BookstoreItemController-RedeemFreeRevu", done => service.RedeemFreeRevu((ok, error) => done(ok, error, () =>
                        {
                            // Only the library is taken over; BookstoreState reloads the store
                            // itself afterwards.
                            PlayerBookLibrary = service.GetPlayerBookLibrary()!;
                            AnalyticsService.CollectiblesShopFreeOfferCollected();
                        })), callback, static () => { });

    /// <summary>Only for show.</summary>
    public void RedeemFreeRevuTutorial()
    {
        PlayerBookLibrary.IncrementRevu(LibraryService.GetConfig()!.BookstoreConfig.AmountFreeRevu);
        Bookstore.RedeemedFreeRevu();
    }

    /// <summary>Only for show.</summary>
    public void BuyBookTutorial(IBook book) => PlayerBookLibrary.IncrementRevu(-service.GetBookPrice(book));

    /// <summary>
    /// Keeps the order of the collection. BookshelfExpandedState compares the count with the
    /// collection's to see whether all books were found.
    /// </summary>
    public List<IBook> GetBooks(IPlayerBookCollection collection) =>
        service.GetBooks([.. collection.PlayerBooks.Select(static book => book.Id)], preserveOrder: true);

    public void JogadaGuiadaComplete() => service.SeenLibraryJogadaGuiada = true;

    /// <summary>Asks the server while nothing can be tapped, and again when the player wants to.</summary>
    /// <param name="question">Hands on success, the error, and what then is to be taken over.</param>
    void Ask(string overlay, Action<Action<bool, string?, Action>> question, Action callback, Action failCallback)
    {
        // Goes up before the question is asked, because an answer that came at once would
        // otherwise hide it before it was shown.
        OverlayController.Instance.Show(overlay);
        question(
            (ok, error, take) =>
            {
                // Comes before the check of the scene: the overlay belongs to a shared instance
                // and would stay up after the player has left.
                OverlayController.Instance.Hide(overlay);
                if (!sceneController.Exists)
                    return;
                if (!ok)
                {
                    // A retry runs Ask from the top with the same arguments, so the overlay and
                    // the checks apply again.
                    AlertModalManager.Instance.ShowNoInternetModal(
                        failCallback,
                        () => Ask(overlay, question, callback, failCallback),
                        error!
                    );
                    return;
                }
                // Must run before the callback, which reads what is set here: ShowBookstore, for
                // one, draws the new Bookstore.
                take();
                sceneController.NavigationBarController.UpdateNotifications();
                callback();
            }
        );
    }
}
