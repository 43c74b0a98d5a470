/*
 * Draws the store from a bookstore and a library, and keeps its cards from one call to the next.
 * Setup can run again and again: it makes or removes only the cards that differ in number, refills
 * them all and restarts the countdown. A purchase goes from a card through ShowModalBuyBook to the
 * handler given to Setup. The tutorial methods and AnimateRevu work on the cards Setup left, so it
 * must have run before them.
 */
namespace Quorvel.Pelliwick.Controller.BookLibrary;

using System.Globalization;
using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Vfx.BookLibrary;
using Quorvel.Pelliwick.View;
using Quorvel.Pelliwick.View.BookLibrary;
using static Quorvel.Pelliwick.Controller.Modal.AlertModalController;

/// <summary>The books of the day, the free Revu, and how long the offer lasts.</summary>
public sealed class BookstoreController : Component
{
    /// <summary>
    /// The free Revu card counts too: no books give one column, one book gives two, and from two
    /// books on it stays at three.
    /// </summary>
    const int MostColumns = 3;

    readonly LibraryService service = new();
    /// <summary>
    /// The card at an index shows the book at the same index of the store, which the tutorial
    /// relies on for the first one.
    /// </summary>
    readonly List<BookstoreItemController> bookstoreItems = [];
    /// <summary>
    /// Made by the first Setup and reused by later ones.
    /// </summary>
    BookstoreItemController? freeRevuItem;
    Routine? countDownTimer;

    public required Label RevuWallet { get; init; }

    public required Label BookstoreTimerText { get; init; }

    public required Element BookstoreItemsContainer { get; init; }

    public required GridView GridView { get; init; }

    /// <summary>Makes the card of a book, or that of the free Revu.</summary>
    public required Func<bool, BookstoreItemController> BookstoreItemTemplate { get; init; }

    public required BookstoreVfx Vfx { get; init; }

    public required Button TimerButton { get; init; }

    public void Setup(
        IBookstore bookstore,
        IPlayerBookLibrary library,
        Action onGetFreeRevu,
        Action<IBook> onBuyBook,
        TooltipController tooltip
    )
    {
        RevuWallet.Text = library.Revu.ToString(CultureInfo.InvariantCulture);
        freeRevuItem ??= BookstoreItemsContainer.Make(() => BookstoreItemTemplate(true));
        freeRevuItem.SetupFreeRevu(onGetFreeRevu, bookstore.CanRedeemFreeRevu());

        // Takes cards off the end, destroying each before it leaves the list: with five cards and
        // three books, those at index 4 and 3 go.
        for (; bookstoreItems.Count > bookstore.Books.Count; bookstoreItems.RemoveAt(bookstoreItems.Count - 1))
            bookstoreItems[^1].Destroy();
        // Does nothing if cards were just removed, since the counts then match.
        while (bookstoreItems.Count < bookstore.Books.Count)
            bookstoreItems.Add(BookstoreItemsContainer.Make(() => BookstoreItemTemplate(false)));
        // A book counts as owned if either the library or the store lists it; the set merges ids
        // found in both.
        var owned = library
            .PlayerBookThemes.SelectMany(static theme => theme.PlayerBooks)
            .Select(static book => book.Id)
            .Concat(bookstore.OwnedBooks)
            .ToHashSet();
        foreach (var (item, book) in bookstoreItems.Zip(bookstore.Books))
        {
            // The comparison with the wallet is strict: 50 Revu are enough for a price of 50, but
            // not for 51.
            var price = service.GetBookPrice(book);
            item.SetupBook(
                book,
                ThemeOf(book, bookstore),
                price,
                library.Revu < price,
                owned.Contains(book.Id),
                () => ShowModalBuyBook(book, ThemeOf(book, bookstore), onBuyBook, false),
                tooltip
            );
        }
        // A few cards are all the larger.
        GridView.GridColums = Math.Min(MostColumns, bookstoreItems.Count + 1);
        // The free Revu card leads, and the books follow in the order of the store.
        GridView.Setup([freeRevuItem.BookstoreItemView, .. bookstoreItems.Select(static item => item.BookstoreItemView)]);

        TimerButton.OnClickCallback = () => tooltip.OnElementClick(Localizable.GetTranslation("bookstore_timer_tooltip"));
        // Without this, the countdown of an earlier Setup would go on and write to the same text.
        countDownTimer?.Stop();
        countDownTimer = Run(CountDown(bookstore.TimeRemaining));
    }

    /// <param name="blockCloseActions">The book can only be bought.</param>
    public void ShowModalBuyBook(IBook book, IBookTheme? bookTheme, Action<IBook> onConfirmBuy, bool blockCloseActions)
    {
        var dialogs = AlertModalManager.Instance;
        var modal = dialogs.BuildContent(
            "Modal confirm buy book",
            Localizable.GetTranslation("modal_confirm_buy_book_title"),
            () => LibraryTemplates.Offer(book, bookTheme),
            ModalSize.REGULAR,
            ModalBackground.TRANSLUCENT
        );
        // Single needs exactly one BookView in the offer template and throws otherwise.
        modal.Content!.GetBelow<BookView>().Single().LoadCover(book);
        modal.AddAction(service.GetBookPrice(book).ToString(CultureInfo.InvariantCulture), AlertModalController.RevuButton, () =>
            onConfirmBuy(book)
        );
        // The tutorial asks for this, as its next step is reached only by buying.
        if (blockCloseActions)
            modal.BlockCloseActions();
        dialogs.Present(modal);
    }

    /// <summary>Lets the free Revu fly to the others; there are no more of them.</summary>
    public void AnimateRevu(Action callback)
    {
        // Turned off before the flight, so that a second tap meanwhile does not redeem again.
        freeRevuItem!.ActionButton.Interactable = false;
        Vfx.RevuAnimation(freeRevuItem.BookstoreItemView.BookView.Element.WorldCentre, callback);
    }

    /// <summary>Has a new player collect the free Revu.</summary>
    public void SetupTutorialRevu(Action callback, OverlayJogadaGuiadaController overlay) =>
        Point(overlay, freeRevuItem!, "library_tutorial_step6", new(0, 0.01f), new(1, 0.2f), () => AnimateRevu(callback));

    /// <summary>Has a new player buy the first book.</summary>
    public void SetupBuyBookTutorial(IBookstore bookstore, Action<IBook> callback, OverlayJogadaGuiadaController overlay)
    {
        // The store must have at least one book.
        var book = bookstore.Books[0];
        // Set by hand, so that the tour can go on whatever state Setup left the button in.
        bookstoreItems[0].ActionButton.Interactable = true;
        Point(overlay, bookstoreItems[0], "library_tutorial_step7", new(0, 0.01f), new(1, 0.2f), () =>
            ShowModalBuyBook(book, ThemeOf(book, bookstore), callback, true)
        );
    }

    /// <summary>
    /// Gives null when the store lists no theme with that id, and the card and the dialog are
    /// handed that null.
    /// </summary>
    static IBookTheme? ThemeOf(IBook book, IBookstore bookstore) =>
        bookstore.BookThemes.FirstOrDefault(theme => theme.Id == book.BookThemeId);

    static void Point(
        OverlayJogadaGuiadaController overlay,
        BookstoreItemController item,
        string text,
        Vector2 balloonMin,
        Vector2 balloonMax,
        Action onClick
    )
    {
        Element button = item.ActionButton;
        // The hand gets the position as it is now and would not follow a later change of layout.
        overlay.ShowBasicJogadaGuiada(button.WorldCentre, Localizable.GetTranslation(text));
        overlay.SetupBalaoAnchors(balloonMin, balloonMax, margin: 20);
        // The whole card is lit, but its clone stops taps, so the click is wired to the button
        // separately, one index higher.
        overlay.HighlightObject(item, orderIndex: 0, cloneBlocksRaycast: true);
        overlay.SetupObjectClick(button, onClick, orderIndex: 1);
    }

    /// <summary>
    /// Counts its own waits and reads no clock, so it is set right only when Setup starts it anew.
    /// With no time left at the start, the loop is skipped and the text stays as it was.
    /// </summary>
    IEnumerator<Wait> CountDown(TimeSpan remaining)
    {
        while (remaining > TimeSpan.Zero)
        {
            // Taken off before the text is written, so 2.5 seconds show as 00:00:01 at first, then
            // as 00:00:00. The last pass goes below zero, to -0.5, and is shown as zero.
            remaining -= TimeSpan.FromSeconds(1);
            BookstoreTimerText.Text =
                $"<mspace=14>{(remaining > TimeSpan.Zero ? remaining : TimeSpan.Zero):hh\\:mm\\:ss}</mspace>";
            yield return Wait.Seconds(1);
        }
    }
}
