/*
 * Plays through the library scene as a user would, by tapping named elements and reading what is
 * displayed. Each test opens the scene through LibraryGame, either with the guided tour still to
 * come or with it marked as seen beforehand. Screens answer with animations, so taps and checks
 * are separated by waits for a condition or by short stretches of played time. Most end by
 * checking that no fault was recorded on the way.
 */
namespace Quorvel.Pelliwick.Tests.Library;

using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.UI;

/// <summary>The library as a player sees it.</summary>
public sealed class LibraryScreenTests : LibraryGame
{
    Engine.Player Player => Game.Player;

    /// <summary>
    /// Looked up on each use because the current scene changes; the cast fails if another screen is
    /// open.
    /// </summary>
    BookLibrarySceneController Scene => (BookLibrarySceneController)SceneController.Current!;

    /// <summary>
    /// The displayed amount, which may lag behind the real balance in Revu while it counts.
    /// </summary>
    string Wallet => Scene.StoreController.RevuWallet.Text;

    void Open(bool store = false) => Open(new BookLibrarySceneData(store));

    /// <summary>Waits for what can be tapped, taps it, and lets the screen answer.</summary>
    void Tap(string name)
    {
        // Active and interactable is not enough: a dialog still growing into place has a smaller
        // scale, so the tap waits until it is practically full size.
        Player.PlayUntil(() =>
            Player.Stage.Root.Find(name) is { ActiveInTree: true, Interactable: true } found && found.Scale.X > 0.99f
        );
        Player.Tap(name);
        Player.Play(0.3);
    }

    void CloseBookUnlocked()
    {
        // The dialog passes through several states, and only these two end with something to
        // press. Waiting for either serves both the tour's book and a bought one.
        Player.PlayUntil(() =>
            Player
                .Stage.Root.GetBelow<BookUnlockedController>()
                .Any(static dialog =>
                    dialog.ModalState
                        is BookUnlockedController.State.FinalWithButtons
                            or BookUnlockedController.State.BookTutorial
                )
        );
        Player.Play(0.6);
        Tap("BookUnlocked/CloseButton");
        // The element has to be gone from the tree, otherwise the next tap could meet the closing
        // dialog.
        Player.PlayUntil(() => !Player.Stage.Root.GetBelow<BookUnlockedController>().Any());
        Player.Play(0.3);
    }

    [Fact]
    public void A_new_player_is_shown_round_and_leaves_with_two_books_and_all_the_money()
    {
        Open(store: true);
        Assert.Equal("1", Scene.PlayerLevelBar.Level.Text);
        // Going back must not break off the tour: the confirm buttons tapped next belong to it.
        GameManager.Instance.Back();
        Tap("ConfirmButton");
        Tap("ConfirmButton");
        CloseBookUnlocked();
        Assert.Equal(
            ["Estradas de Estrelas", ""],
            Scene.BookCollectionController.Shelves.Select(static shelf => ((View.BookLibrary.BookshelfView)shelf).HeaderText.Text)
        );
        Tap("ConfirmButton");
        Tap("Overlay/Bubble");
        // During the tour the wallet text is compared with fixed amounts, 80 and then 140 after
        // the gift. Only after the purchase is it held against the real balance.
        Assert.Equal("80", Wallet);
        Tap("Overlay/ActionButton");
        Player.PlayUntil(() => Wallet == "140");
        Tap("Overlay/ActionButton");
        GameManager.Instance.Back();
        Tap("AlertModal/Button1");
        Assert.Equal($"{Revu}", Wallet);
        CloseBookUnlocked();
        Assert.True(Library.SeenLibraryJogadaGuiada);
        Assert.Equal(("2", 40, 2), (Scene.PlayerLevelBar.Level.Text, Revu, Library.GetLibraryBooks().Count));

        // With the tour over, going back leaves the library again and ends on the home screen.
        GameManager.Instance.Back();
        Settle();
        Assert.Equal("Home", GameManager.SceneStack.Peek().SceneName);
        Assert.Empty(Player.TakeFaults());
    }

    [Fact]
    public void A_gift_buys_a_book_that_is_then_ticked_off()
    {
        // Has to be set before Open, or the scene would begin with the tour.
        Library.SeenLibraryJogadaGuiada = true;
        Open(store: true);
        Player.PlayUntil(() => Scene.StoreController.Element.Active);
        // The first card is the gift and the books follow, so cards[0] is collected and cards[1]
        // is bought.
        var cards = Scene
            .StoreController.BookstoreItemsContainer.Children.Select(static card => card.Get<BookstoreItemController>()!)
            .ToList();
        Player.Play(0.3);
        // With no money yet, the book shows a separate button whose only answer is the tooltip.
        Player.Tap(cards[1].NoRevuButton);
        Assert.Equal("Not enough Revu. You earn them by solving puzzles!", Scene.Tooltip.BlockedTooltipText.Text);
        Player.Tap(cards[0].ActionButton);
        Player.PlayUntil(() => Wallet == "100");
        // The buy button becomes usable a little after the wallet reaches 100, so it is awaited
        // separately.
        Player.PlayUntil(() => cards[1].ActionButton.Interactable);
        Player.Tap(cards[1].ActionButton);
        Tap("AlertModal/Button1");
        CloseBookUnlocked();
        Player.PlayUntil(() => Wallet == "0");
        // The bought book carries a tick in place of its button, and the gift cannot be collected
        // twice.
        Assert.Equal(
            (true, false, false),
            (
                cards[1].BookstoreItemView.Checkmark.Active,
                cards[1].ActionButton.Element.Active,
                cards[0].ActionButton.Interactable
            )
        );
        // The store is part of the library scene, so going back uncovers the player's shelves and
        // does not leave the scene.
        GameManager.Instance.Back();
        Assert.True(Scene.PlayerLibrary.Element.Active);
        Assert.Empty(Player.TakeFaults());
    }

    [Fact]
    public void Shelves_open_and_slide_and_the_hint_comes_once()
    {
        Library.SeenLibraryJogadaGuiada = true;
        Open();
        var details = Scene.BookshelfDetailsController;
        Player.Tap("Shelves/Open");
        Player.Play(0.2);
        // The first shelf has a next button but no previous one, and the swipe hint is visible.
        Assert.Equal(
            ("A Turma da Floresta", true, false, true),
            (
                details.CollectionName.Text,
                details.TutorialHand.Active,
                details.PreviousBookshelfButton.Element.Active,
                details.NextBookshelfButton.Element.Active
            )
        );
        Player.Tap(details.NextBookshelfButton);
        // Pressed before any frame of the slide has been played. The details must still arrive at
        // the second shelf, now the last, with the hint gone.
        GameManager.Instance.Back();
        Player.Play(1.5);
        Assert.Equal(
            ("Estradas de Estrelas", false, true, false),
            (
                details.CollectionName.Text,
                details.TutorialHand.Active,
                details.PreviousBookshelfButton.Element.Active,
                details.NextBookshelfButton.Element.Active
            )
        );
        GameManager.Instance.Back();
        Assert.False(details.Element.Active);
        // Both shelves have been looked at, so neither may keep its mark for new books.
        Assert.DoesNotContain(Scene.BookCollectionController.Shelves, static shelf =>
            ((View.BookLibrary.BookshelfView)shelf).NewBookNotification.Active
        );
        Assert.Empty(Player.TakeFaults());
    }

    [Fact]
    public void The_store_can_be_tried_again_when_the_server_did_not_answer()
    {
        Library.SeenLibraryJogadaGuiada = true;
        Open();
        // The connection is cut only after the scene has loaded, so the failure hits the store
        // request alone.
        GoOnline(false);
        Player.Tap("BookstoreNag/Bubble");
        Player.PlayUntil(() => Player.Stage.Root.Find("AlertModal") is not null);
        Assert.False(Scene.StoreController.Element.Active);
        GoOnline(true);
        Player.Play(0.5);
        // The alert's button repeats the request by itself: the store opens without another tap on
        // the bubble.
        Player.Tap("AlertModal/Button1");
        Player.PlayUntil(() => Scene.StoreController.Element.Active);
        Assert.Null(Player.Stage.Root.Find("AlertModal"));
    }
}
