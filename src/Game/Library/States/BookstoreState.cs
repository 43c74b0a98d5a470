/*
 * Opens the store and fetches it again after each deal, so that the cards match what the player
 * now has. SetupBookstore runs on entry, ReloadStore has the context fetch the store, and
 * ShowStore draws it with the two click handlers. Those lead back to ReloadStore, until the player
 * leaves.
 */
namespace Quorvel.Pelliwick.State.Library;

using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.State.Interface;

/// <summary>The store, in which the player collects free Revu and buys books.</summary>
public sealed class BookstoreState(BookLibraryStateContext context) : BookLibraryBaseState(context)
{
    public override void Initialize(IStateManager<BookLibraryBaseState, BookLibraryStateContext> manager)
    {
        base.Initialize(manager);
        SetupBookstore();
    }

    public override void OnBack() => Manager.PopState();

    public override void OnClickOpenOptionsMenu() => Context.SceneController.OpenOptionsMenu();

    void SetupBookstore()
    {
        // Without a connection nothing is scheduled or logged; a retry comes back through this
        // check.
        if (!InternetService.Instance.HasInternet())
        {
            AlertModalManager.Instance.ShowNoInternetModal(Manager.PopState, SetupBookstore, ErrorCode.LIBRARY_ENTERBOOKSTORE);
            return;
        }
        // Kept out of ReloadStore, so that a deal does not repeat the notifications and the event.
        Context.SceneController.GetService<INotificationService>().CreateNextLibraryNotifications();
        AnalyticsService.CollectiblesShopOpen();
        ReloadStore(forceSync: false);
    }

    /// <summary>
    /// With OnBack for a failure, dismissing the error leaves the store.
    /// </summary>
    void ReloadStore(bool forceSync) => Context.GetBookStore(ShowStore, OnBack, forceSync);

    void ShowStore() => Context.ShowBookstore(OnClickGetFreeRevu, OnClickBuyBook);

    // The store has nothing new for someone who got a book that was there already: another offer may do better.
    void OnClickBuyBook(IBook book) => Context.BuyBook(book, duplicated =>
        {
            if (duplicated)
                ReloadStore(forceSync: true);
            else
                Context.SceneController.SetupModalBookUnlocked(
                    book,
                    Context.PlayerBookLibrary,
                    () => ReloadStore(forceSync: false),
                    startWithTutorial: false,
                    showLibraryTutorialText: false
                );
        });

    /// <summary>
    /// The Revu are already redeemed when the animation starts, so a player who leaves midway
    /// misses only the reload.
    /// </summary>
    void OnClickGetFreeRevu() =>
        Context.RedeemFreeRevu(() =>
            Context.SceneController.StoreController.AnimateRevu(() =>
            {
                // The player may have left while they flew.
                if (((BookLibraryStateManager)Manager).CurrentState() == this)
                    ReloadStore(forceSync: false);
            })
        );
}
