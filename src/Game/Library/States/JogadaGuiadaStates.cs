/*
 * Leads a new player through the library as a chain of states, each swapping itself for the next:
 * introduction, first book, its shelf, the way to the store, free Revu, and a purchase. Steps that
 * point at the screen run as routines and wait for frames, so that positions are settled before
 * they are read. The chain shares the library and store held by the context, which the tour's own
 * steps put there. Its last step marks the visit as seen and opens the normal library.
 */
namespace Quorvel.Pelliwick.State.Library;

using System.Globalization;
using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.State.Interface;

/// <summary>A step of the guided visit. It answers nothing but what it points at.</summary>
public abstract class JogadaGuiadaLibraryState(BookLibraryStateContext context) : BookLibraryBaseState(context)
{
    const float BalloonMargin = 20;

    public override void Initialize(IStateManager<BookLibraryBaseState, BookLibraryStateContext> manager)
    {
        base.Initialize(manager);
        // Comes after the base is initialised, because the steps use Manager to move on.
        Context.SceneController.Run(Steps());
    }

    /// <summary>What follows each other, with the screen laid out in between.</summary>
    protected abstract IEnumerator<Wait> Steps();

    /// <summary>Begins to explain, without a hand unless there is something to tap.</summary>
    protected OverlayJogadaGuiadaController Explain(string text, Vector2 balloonMin, Vector2 balloonMax, Element? tapped = null)
    {
        var tour = Context.SceneController.GetJogadaGuiadaController();
        // The position is read at this moment, so a step must wait for the layout before it
        // explains something to tap.
        tour.ShowBasicJogadaGuiada(
            tapped?.WorldPosition ?? default,
            Localizable.GetTranslation(text),
            handRotation: tapped is null ? OverlayJogadaGuiadaController.FinalHandRotation : 0,
            hideHand: tapped is null
        );
        tour.SetupBalaoAnchors(balloonMin, balloonMax, BalloonMargin);
        return tour;
    }
}

/// <summary>Says what the library is for.</summary>
public sealed class JogadaGuiadaPlayerLibraryState(BookLibraryStateContext context) : JogadaGuiadaLibraryState(context)
{
    /// <summary>
    /// Say counts up to this number, and each part needs two translations, one for the text and one
    /// for its button.
    /// </summary>
    const int Parts = 2;

    protected override IEnumerator<Wait> Steps()
    {
        // Later steps add books and Revu to the library set here, until PlayerLibraryState puts
        // the player's own in its place.
        Context.SetupPlayerLibrary(tutorial: true);
        Context.SceneController.ShowLibrary(Context.PlayerBookLibrary);
        // The library just shown must be laid out before its image is highlighted.
        yield return Wait.FrameEnd;
        var tour = Explain("library_tutorial_step1_part1", new(0, 0.29f), new(1, 0.435f));
        tour.SetupZubo(new(0.03f, 0.01f), new(0.42f, 0.32f));
        tour.ZuboContainer.Scale = new(Device.IsTablet ? 0.8f : 0.95f);
        tour.PlayZuboAnimation();
        tour.HighlightObject(Context.SceneController.LibraryImageView, orderIndex: 0);
        // The text is already that of part 1; this call adds the button and starts the chain.
        Say(tour, 1);
    }

    void Say(OverlayJogadaGuiadaController tour, int part)
    {
        // Part 1 gives library_tutorial_step1_part1, and the same with _button for the button. Its
        // click calls Say with 2, which equals Parts, so the second button dismisses the overlay
        // and swaps to the first book.
        var key = string.Create(CultureInfo.InvariantCulture, $"library_tutorial_step1_part{part}");
        tour.UpdateBalaoText(Localizable.GetTranslation(key));
        tour.ShowButton(
            new(0.4f, 0.1f),
            new(0.95f, 0.2f),
            Localizable.GetTranslation(key + "_button"),
            part < Parts ? () => Say(tour, part + 1) : () => Manager.SwapState(new JogadaGuiadaGetBookState(Context)),
            dismissAfterAction: part == Parts
        );
    }
}

/// <summary>Gives the first book.</summary>
public sealed class JogadaGuiadaGetBookState(BookLibraryStateContext context) : BookLibraryBaseState(context)
{
    public override void Initialize(IStateManager<BookLibraryBaseState, BookLibraryStateContext> manager)
    {
        base.Initialize(manager);
        // There is a first book, because ShouldShowTutorial starts the tour only with two or more.
        var book = Context.Service.GetTutorialBooks()[0];
        // Added before the dialog opens, which is handed the library, and before the next step
        // looks for its shelf.
        Context.AddBookToLibrary(book);
        Context.SceneController.SetupModalBookUnlocked(
            book,
            Context.PlayerBookLibrary,
            () => Manager.SwapState(new JogadaGuiadaLibraryFirstBookshelfState(Context)),
            startWithTutorial: true,
            showLibraryTutorialText: false
        );
    }
}

/// <summary>Shows the book on its shelf.</summary>
public sealed class JogadaGuiadaLibraryFirstBookshelfState(BookLibraryStateContext context) : JogadaGuiadaLibraryState(context)
{
    protected override IEnumerator<Wait> Steps()
    {
        var scene = Context.SceneController;
        scene.ShowLibrary(Context.PlayerBookLibrary);
        yield return Wait.FrameEnd;
        // Counts on the book given in the step before: the library has been drawn again since, so
        // that book has a shelf.
        var shelf = scene.GetFirstShelf()!;
        scene.ScrollTo(scene.GetShelfPositionToScroll(shelf));
        // A second wait, as scrolling has moved the shelf that is about to be highlighted.
        yield return Wait.FrameEnd;
        var tour = Explain("library_tutorial_step4", new(0, 0.55f), new(1, 0.775f));
        tour.ShowButton(
            new(0.23f, 0.05f),
            new(0.77f, 0.15f),
            Localizable.GetTranslation("library_tutorial_step4_button"),
            () => Manager.SwapState(new JogadaGuiadaGoToBookstoreState(Context)),
            dismissAfterAction: true
        );
        tour.HighlightObject(shelf, orderIndex: 0);
    }
}

/// <summary>Leads to the store.</summary>
public sealed class JogadaGuiadaGoToBookstoreState(BookLibraryStateContext context) : JogadaGuiadaLibraryState(context)
{
    protected override IEnumerator<Wait> Steps()
    {
        yield return Wait.FrameEnd;
        var nag = Context.SceneController.BookstoreNagController;
        // Here Explain gets an element, so the hand shows. It points at MidBottomRef, while the
        // tap is taken by the button.
        Explain("library_tutorial_step5", new(0, 0.25f), new(1, 0.4f), nag.MidBottomRef)
            .SetupObjectClick(nag.Button, () => Manager.SwapState(new JogadaGuiadaBookstoreRevuState(Context)), orderIndex: 0);
    }
}

/// <summary>Has the player collect free Revu.</summary>
public sealed class JogadaGuiadaBookstoreRevuState(BookLibraryStateContext context) : JogadaGuiadaLibraryState(context)
{
    protected override IEnumerator<Wait> Steps()
    {
        // Must come before ShowBookstore, which reads the store from the context.
        Context.SetupTutorialBookstore();
        yield return Wait.FrameEnd;
        // The card handlers do nothing, so no real deal can start from here; the tour wires its
        // own click through the overlay.
        Context.ShowBookstore(static () => { }, static _ => { });
        yield return Wait.FrameEnd;
        // The overlay reads where the button of the free Revu card is, so cards just made need
        // these waits to find their places.
        yield return Wait.Frame;
        Context.SceneController.SetupTutorialRevu(() =>
        {
            // Changes only the held library and store; the new amount appears when the next step
            // draws the store.
            Context.RedeemFreeRevuTutorial();
            Manager.SwapState(new JogadaGuiadaBookstoreBuyBookState(Context));
        });
    }
}

/// <summary>Has the player buy a book, which lets the library grow.</summary>
public sealed class JogadaGuiadaBookstoreBuyBookState(BookLibraryStateContext context) : JogadaGuiadaLibraryState(context)
{
    protected override IEnumerator<Wait> Steps()
    {
        yield return Wait.FrameEnd;
        // Draws the wallet with the Revu just collected. It must come before the next call, which
        // works on the first card set up here.
        ShowStore();
        Context.SceneController.SetupBuyBookTutorial(Context.Bookstore, Buy);
    }

    void ShowStore() => Context.ShowBookstore(static () => { }, static _ => { });

    void Buy(IBook book)
    {
        Context.BuyBookTutorial(book);
        // Drawn between paying and adding: the wallet is already lower, while the book does not
        // yet count as part of the library.
        ShowStore();
        Context.AddBookToLibrary(book);
        Context.SceneController.SetupModalBookUnlocked(
            book,
            Context.PlayerBookLibrary,
            End,
            startWithTutorial: false,
            showLibraryTutorialText: true
        );
    }

    void End()
    {
        // Set only here in the tour's steps, so a player who breaks off earlier has not been
        // marked by them.
        Context.JogadaGuiadaComplete();
        Manager.SwapState(new PlayerLibraryState(Context));
    }
}
