/*
 * Plays whole stretches of the map in a running game: solving, coming back, collecting rewards,
 * losing the connection and moving to the next world. Most tests first write progress through the
 * services, then open the map or a puzzle and act by taps, keys and drags. `SolveLastOf` and
 * `BackToMap` bring the player back with a group just filled, and `Rest` clears rewards and
 * dialogs until the map reaches a given state. Waiting is done by polling with `PlayUntil`, so
 * conditions must read the scene afresh each time. The order of setup matters, since a map shows
 * the progress it was opened with.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.BookLibrary;
using Quorvel.Pelliwick.State.Map;
using Quorvel.Pelliwick.State.Map.FeatureModal;
using Quorvel.Pelliwick.State.Map.JogadaGuiada;

public sealed class MapTests : IDisposable
{
    readonly RunningGame game = new("Map");

    /// <summary>
    /// Looked up at each use, because every return to the map may bring another controller. The
    /// cast fails while another scene is current, so wait for the map first.
    /// </summary>
    static MapSceneController Map => (MapSceneController)SceneController.Current!;

    static MapBaseState State => Map.StateManager.CurrentState()!;

    [Fact]
    public void The_fifth_puzzle_fills_its_bar_and_leads_the_player_on()
    {
        var world = PuzzleService.GetMundoLocal(1)!;
        // Places 0 to 3 of the first group are solved, which leaves the fifth puzzle as the next
        // one.
        foreach (var place in Enumerable.Range(0, 4))
            PlayerService.SalvarProgresso(world, 0, place);
        new StreakService().PlayerSawStreakInfoInPuzzleComplete();
        // The game already stood on the map before the progress was written, so the map is opened
        // again to show it.
        game.Open("Map");
        Rest();
        game.Player.Tap(Map.LevelButtons[0]);
        game.Player.Play(3);
        // Solved puzzles are labelled with their number and the open one is not, so three letters
        // are enough to tell them apart.
        Assert.Equal(["1. ", "2. ", "3. ", "4. ", "Puz"], Map.ModalFases.FaseCells.Select(static cell => cell.Label.Text[..3]));

        game.Player.Tap(Map.ModalFases.FaseCells[4].PlayButton);
        game.Arrive("Puzzle");
        var board = ((PuzzleSceneController)SceneController.Current!).PuzzleController;
        // The condition does the work too: each poll types one letter and then looks whether the
        // board is right.
        game.Player.PlayUntil(() =>
        {
            new Newcomer(game).Type(board);
            return board.Puzzle.IsCorrect();
        });
        BackToMap();
        // The stored progress runs ahead of the map. It is in group 1 with nothing solved there,
        // while the map still shows the old group's window and a locked button; the states then
        // close the one and unlock the other.
        Assert.Equal((1, 0), (Newcomer.Progress.GrupoDeFases, Newcomer.Progress.Fases.Count));
        Assert.True(Map.ModalFases.Open);
        Assert.False(Map.LevelButtons[1].IsUnlocked);
        Rest();
        Assert.False(Map.ModalFases.Open);
        Assert.True(Map.LevelButtons[1].IsUnlocked);
        // Comparing the whole list of keys proves two things at once: the player's pin stands at
        // group 1, and no second one was left at group 0.
        Assert.Equal(
            [1],
            Map.MapPins.Where(static pin => pin.Value is { Exists: true, IsPlayer: true }).Select(static pin => pin.Key)
        );
        Assert.Empty(game.Reports);
    }

    [Fact]
    public void A_new_picture_of_the_player_shows_on_the_pin_as_well()
    {
        game.Open("Map");
        Rest();
        var pin = Map.MapPins.Values.Single(static pin => pin.IsPlayer);
        // `saved` is set later by the callback below, and the old sprite is kept to notice the
        // change.
        var (old, saved) = (pin.UserImage.Sprite, false);
        // The avatar must be unlocked and differ from the present one, or the edit could be
        // refused or change no picture.
        var other = PlayerProfileService
            .GetLocalAvatars(true)
            .First(static avatar =>
                !PlayerProfileService.IsAvatarBlocked(avatar)
                && avatar.Id != PlayerProfileService.GetMyLocalProfile()!.CurrentAvatar
            );
        PlayerProfileService.EditMyProfile("", other.Id, false, null, null, ok => saved = ok);
        game.Player.PlayUntil(() => saved);
        GameManager.Instance.UpdateMenuTopProfileAvatar();
        // This wait is the test itself: it ends only when the pin has another sprite than before.
        game.Player.PlayUntil(() => pin.UserImage.Sprite != old);
    }

    /// <summary>
    /// Both counts fill a group: 15 puzzles end group 2 and 75 end group 14. The two invitations
    /// come at these points and lead to different scenes.
    /// </summary>
    [Theory]
    [InlineData(15, typeof(ModalWelcomeTodayCrosswordState), "Welcome/Content/Confirm", "Events")]
    [InlineData(75, typeof(ModalClueScannerState), "GotoBtn", "ClueScanner")]
    public void The_next_group_opens_also_for_a_player_whom_an_invitation_led_away(
        int puzzles,
        Type invitation,
        string accept,
        string scene
    )
    {
        SolveLastOf(puzzles);
        BackToMap();
        // The exact type is compared, so that another dialog is not taken for the invitation.
        game.Player.PlayUntil(() => State.GetType() == invitation);
        game.Player.Play(1);
        game.Player.Tap(accept);
        game.Arrive(scene);
        // Marks both welcomes as seen, so that the way back is not interrupted by another
        // invitation. The marks are set through short-lived services and have to outlast them.
        new LiveOpsService().SeenModalWelcomeTodaysCrossword = new LiveOpsService().SeenModalWelcomeBookLibrary = true;
        game.Player.Press(Key.Back);
        game.Arrive("Map");
        // Stops at the animation, because the chest needs its own two taps, which `EmptyChest`
        // gives and `Rest` does not.
        Rest<ProgressAnimationState>();
        EmptyChest();
        Rest();
        // Groups count from zero, so 15 / 5 = 3 is the group after the one just filled, index 2.
        Assert.True(Map.LevelButtons[puzzles / 5].IsUnlocked);
    }

    [Fact]
    public void The_next_group_opens_also_for_a_player_whom_a_full_bar_led_to_the_bookstore()
    {
        const int Group = 3,
            PuzzlesInABar = 5;
        var world = PuzzleService.GetMundoLocal(1)!;
        // 5 * 3 + 4 = 19 puzzles are noted. The last has index 18, which is group 3, place 3, so
        // only place 4 of that group is open.
        foreach (var puzzle in Enumerable.Range(0, 5 * Group + 4))
            PlayerService.SalvarProgresso(world, puzzle / 5, puzzle % 5);
        var service = new LibraryService { SeenLibraryJogadaGuiada = true };
        var rich = false;
        // The store has to be loaded before the free item can be redeemed; both answer later,
        // hence the flag and the wait.
        service.GetBookStore((_, _, _) => service.RedeemFreeRevu((ok, _) => rich = ok));
        game.Player.PlayUntil(() => rich);
        var library = (PlayerBookLibrary)service.GetPlayerBookLibrary()!;
        // Four of five steps are filled by hand, so the puzzle solved below is the one that
        // completes the bar.
        foreach (var _ in Enumerable.Range(1, PuzzlesInABar - 1))
            library.IncrementPuzzlesJogados();
        // The steps were counted on the object in memory; saving it makes them visible to whoever
        // loads the library next.
        Database.Instance.Save(library);
        new StreakService().PlayerSawStreakInfoInPuzzleComplete();
        new LiveOpsService().SeenModalWelcomeTodaysCrossword = true;
        // The map is laid beneath the puzzle, so that Back has somewhere to lead.
        GameManager.Instance.ClearStackAndLoadScene(
            new PuzzleSceneData(PuzzleService.GetPuzzle(world.GruposDeFases[Group].Fases[4].Puzzle)!, world, Group, 4, 0),
            preStack: [new MapSceneData(PlayerService.CarregarProgressoLocal(world.Language))]
        );
        game.Arrive("Puzzle");
        // Twenty puzzles are solved once the number of the next one is 21, which is 5 * 3 + 6.
        new Newcomer(game).PlayTo(5 * Group + 6);
        game.Player.PlayUntil(() => game.Player.Stage.Root.Find("RevuNag") is { ActiveInTree: true });
        game.Player.Play(1);
        var invitation = game.Player.Find("LibraryButton");
        game.Player.Tap(invitation.WorldCentre); // It can't be seen yet.
        game.Player.PlayUntil(() => game.Player.Stage.Pointers.Reaches(invitation));
        // The early tap must have done nothing: the puzzle is still on top, with the map under it.
        Assert.Equal("Puzzle Map", RunningGame.Stack);
        game.Player.Tap(invitation);
        game.Arrive("BookLibrary");
        // The puzzle lies between the library and the map, so it takes two steps back, with a
        // second for the first to finish.
        game.Player.Press(Key.Back);
        game.Player.Play(1);
        game.Player.Press(Key.Back);
        game.Arrive("Map");
        // Stops at the avatar's state and not at navigation, as the button must be unlocked by
        // then.
        Rest<UnlockAvatarState>();
        Assert.True(Map.LevelButtons[Group + 1].IsUnlocked);
    }

    [Fact]
    public void A_puzzle_that_was_left_shows_how_much_of_it_is_solved()
    {
        // With place 0 solved, the cell at index 1 is the next puzzle to play.
        PlayerService.SalvarProgresso(PuzzleService.GetMundoLocal(1)!, 0, 0);
        game.Open("Map");
        Rest();
        game.Player.Tap(Map.LevelButtons[0]);
        game.Player.Play(3);
        game.Player.Tap(Map.ModalFases.FaseCells[1].PlayButton);
        game.Arrive("Puzzle");
        var board = ((PuzzleSceneController)SceneController.Current!).PuzzleController;
        // Kept apart from the board, because the puzzle's progress is needed after its scene has
        // been left.
        var puzzle = board.Puzzle;
        game.Player.PlayUntil(() =>
        {
            new Newcomer(game).Type(board);
            return puzzle.Progress > 0;
        });
        game.Player.Play(3);
        game.Player.Press(Key.Back);
        game.Arrive("Map");
        Assert.Equal(puzzle.Progress, Map.ModalFases.FaseCells[1].ProgressBar.Value);
    }

    [Fact]
    public void A_full_chest_pays_once()
    {
        Solve(15);
        new LiveOpsService().SeenModalWelcomeTodaysCrossword = true;
        // `Solve` writes only the progress, so the chest has to be told separately that group 2 is
        // complete.
        MapChestService.PuzzleComplete(PuzzleService.GetMundoLocal(1)!, 2);
        game.Open("Map");
        Rest();
        // Read after `Rest`, which may itself collect rewards; coins won there would otherwise
        // count as the chest's.
        var coins = PlayerService.GetPlayer()!.Coins;
        game.Player.Tap(Map.LevelButtons[2]);
        game.Player.Play(3);
        Assert.True(Map.ModalFases.Chest.ActiveInTree);

        game.Player.Tap("ChestPseudoButton");
        EmptyChest();
        game.Player.PlayUntil(static () => !Map.ModalFases.Open);
        Assert.True(PlayerService.GetPlayer()!.Coins > coins);
        Assert.False(MapChestService.ShouldShowMapChestForGroup(1, 2));
        game.Player.Play(1);
        game.Player.Tap(Map.LevelButtons[2]);
        game.Player.Play(3);
        // The group is opened a second time to see that the chest is gone from the window too, and
        // not only from the service.
        Assert.False(Map.ModalFases.Chest.ActiveInTree);
        Assert.Empty(game.Reports);
    }

    [Fact]
    public void A_world_that_did_not_come_is_asked_for_again_behind_the_cover()
    {
        // Without its stored copy the world must come from the server, and the address set next
        // answers nobody.
        PuzzleService.InvalidateMundo(1);
        BaseService.Start(BaseService.Root, "http://127.0.0.1:9/", game.Folder);
        GameManager.Instance.LoadScene(new MapSceneData());
        game.Player.PlayUntil(AlertModalManager.Instance.HasOpenedModals);
        Assert.IsType<MapLoadFailureState>(State);

        // The server has to be back before the button is tapped, as that tap asks for the world
        // again.
        BaseService.Start(BaseService.Root, game.Server.Address, game.Folder);
        game.Player.Play(0.5);
        game.Player.Tap("Button1");
        // Checked straight after the tap, before further frames are played, so the cover must be
        // up from the start of the new attempt.
        Assert.True(PreloaderController.Instance.IsOpen());
        game.Arrive("Map");
        Rest();
    }

    [Fact]
    public void Nothing_holds_a_player_up_before_the_thirtieth_puzzle()
    {
        // The check for hold-ups sits in `PlayTo`, which fails when one puzzle takes too many
        // moves.
        new Newcomer(game).PlayTo(30);
        Assert.Empty(game.Reports);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_tour_reaches_the_players_picture_right_after_a_drag()
    {
        Rest();
        var (seen, picture) = (false, Map.Bars.Top.ProfileThumbnail.Element);
        // Remembered before the drag. The inequality below proves that the drag moved the picture,
        // and the later tap at the old place works only if the tour brings it back.
        var place = picture.WorldCentre;
        game.Player.Drag(new(320, 500), new(320, 700));
        game.Player.Play(0.6);
        Assert.NotEqual(place, picture.WorldCentre);
        Map.ShowProfileTutorial(() => seen = true);
        game.Player.Play(1);
        game.Player.Tap(place);
        game.Player.PlayUntil(() => seen);
    }

    /// <param name="bookIsKnown">The record of the world's book has reached the device.</param>
    [Theory]
    [InlineData("Continue", true, true)]
    [InlineData("Close", false, true)]
    [InlineData("Close", true, false)]
    public void A_finished_world_brings_its_book_and_leads_on_to_the_next_one(string way, bool bookIsKnown, bool connected)
    {
        // Both welcomes are marked as seen, or their invitations could come between the solved
        // puzzle and the end of the world.
        new LiveOpsService().SeenModalWelcomeTodaysCrossword = new LiveOpsService().SeenModalWelcomeBookLibrary = true;
        // A hundred puzzles are twenty groups of five, so this one ends the world.
        SolveLastOf(100);
        if (!bookIsKnown)
            Database.Instance.DeleteAll<Book>();
        // Cut only after the puzzle is solved, so that what fails is the loading of the next
        // world.
        if (!connected)
            BaseService.Start(BaseService.Root, "http://127.0.0.1:9/", game.Folder);
        BackToMap();
        Rest<WorldCompleteState>();
        game.Player.Play(2);
        var dialog = game.Player.Stage.Root.GetBelow<ModalPackCompleteController>().Single();
        game.Player.Tap(way == "Close" ? dialog.CloseBtn.Element : dialog.ContinueBtn.Element);
        // A known book comes right after the dialog, before the next world is loaded. An unknown
        // one comes only later, so it is taken after any retry below.
        if (bookIsKnown)
            TakeBook();
        if (!connected)
        {
            game.Player.PlayUntil(static () => State is MapLoadFailureState);
            BaseService.Start(BaseService.Root, game.Server.Address, game.Folder);
            game.Player.Play(0.5);
            game.Player.Tap("Button1");
        }
        if (!bookIsKnown)
            TakeBook();
        Rest<TutorialProfileState>();
        // Only the first group of the new world is open, which also shows that the map has left
        // the finished one.
        Assert.Equal([true, false], [Map.LevelButtons[0].IsUnlocked, Map.LevelButtons[1].IsUnlocked]);
        Assert.Equal(0, Map.MapCloudController.MaxX);
        Assert.Empty(game.Reports);
    }

    [Fact]
    public void A_world_whose_end_was_not_celebrated_is_celebrated_at_the_next_visit_and_only_then()
    {
        new LiveOpsService().SeenModalWelcomeTodaysCrossword = new LiveOpsService().SeenModalWelcomeBookLibrary = true;
        SolveLastOf(100);
        // A restart in place of the Continue button: the world is finished, but the player has not
        // seen its end celebrated.
        GameManager.Instance.Restart();
        game.Arrive("Map");
        Rest<WorldCompleteState>();
        game.Player.Play(2);
        game.Player.Tap(game.Player.Stage.Root.GetBelow<ModalPackCompleteController>().Single().ContinueBtn.Element);
        TakeBook();
        Rest<TutorialProfileState>();
        Assert.True(Map.LevelButtons[0].IsUnlocked);

        // Going by way of Home makes this a new visit, and the five seconds give a second
        // celebration time to appear.
        game.Open("Home");
        game.Open("Map");
        game.Player.Play(5);
        Assert.Empty(game.Player.Stage.Root.GetBelow<ModalPackCompleteController>());
        Assert.Empty(game.Reports);
    }

    [Fact]
    public void A_daily_chest_that_is_asked_for_says_that_it_needs_a_connection()
    {
        Solve(15);
        new LiveOpsService().SeenModalWelcomeTodaysCrossword = true;
        // Cut before the map opens, so the chest is offered without a server and only the attempt
        // to collect it brings the message.
        BaseService.Start(BaseService.Root, "http://127.0.0.1:9/", game.Folder);
        game.Open("Map");
        Rest();
        game.Player.Play(1);
        game.Player.Tap(Map.Nags.DailyRewardNag.Parts.Button.Element);
        game.Player.PlayUntil(static () => CollectModalManager.Instance.CollectModal is not null);
        game.Player.Play(3);
        game.Player.Tap("SafeArea/Collect");
        game.Player.PlayUntil(AlertModalManager.Instance.HasOpenedModals);
    }

    [Fact]
    public void A_bubble_leads_on_also_when_the_map_is_dragged_away_under_it()
    {
        Solve(15);
        new LiveOpsService().SeenModalWelcomeTodaysCrossword = true;
        game.Open("Map");
        Rest();
        game.Player.Play(1);
        game.Player.Tap(Map.Nags.CrosswordNag.Parts.Button.Element);
        // The drag follows the tap with no frames played by the test in between, while the
        // bubble's way to the other scene has just begun.
        game.Player.Drag(new(320, 500), new(220, 500));
        game.Arrive("Events");
    }

    /// <summary>Notes that the first puzzles are solved.</summary>
    static void Solve(int puzzles)
    {
        var world = PuzzleService.GetMundoLocal(1)!;
        // Puzzles are counted through the world, five to a group: index 7 is group 1, place 2.
        foreach (var puzzle in Enumerable.Range(0, puzzles))
            PlayerService.SalvarProgresso(world, puzzle / 5, puzzle % 5);
    }

    /// <summary>Types the last of so many puzzles, which fill a group.</summary>
    void SolveLastOf(int puzzles)
    {
        // For 15 puzzles, 14 are noted as solved, the group is 15 / 5 - 1 = 2, and place 4 is
        // played until the next number is 16. The count must be a multiple of five, or the noted
        // progress and the opened puzzle don't match.
        Solve(puzzles - 1);
        new StreakService().PlayerSawStreakInfoInPuzzleComplete();
        var (world, group) = (PuzzleService.GetMundoLocal(1)!, puzzles / 5 - 1);
        GameManager.Instance.ClearStackAndLoadScene(
            new PuzzleSceneData(PuzzleService.GetPuzzle(world.GruposDeFases[group].Fases[4].Puzzle)!, world, group, 4, 0),
            preStack: [new MapSceneData(PlayerService.CarregarProgressoLocal(world.Language))]
        );
        game.Arrive("Puzzle");
        new Newcomer(game).PlayTo(puzzles + 1);
    }

    /// <summary>Waits for a book, and thanks for it.</summary>
    void TakeBook()
    {
        // The book is searched for at every poll, and as long as there is none the pattern simply
        // does not match.
        game.Player.PlayUntil(() => Book() is { ModalState: BookUnlockedController.State.FinalWithButtons });
        game.Player.Play(1);
        game.Player.Tap(Book()!.CloseButton);
        // Waits until it is gone, so that the next taps don't land on it.
        game.Player.PlayUntil(() => Book() is null);

        BookUnlockedController? Book() => game.Player.Stage.Root.GetBelow<BookUnlockedController>().FirstOrDefault();
    }

    /// <summary>Leaves a puzzle that has just been solved.</summary>
    void BackToMap()
    {
        // A scale of exactly 1 means that the button has finished growing; a tap before that could
        // miss.
        game.Player.PlayUntil(static () =>
            SceneController.Current!.SceneCanvas.Find("PuzzleComplete/Continue") is { ActiveInTree: true, Scale.X: 1 }
        );
        game.Player.Tap("PuzzleComplete/Continue");
        game.Arrive("Map");
    }

    void EmptyChest()
    {
        // The same button is used twice, first to open the chest and then to collect. The step
        // after each tap lets the game react before the button is looked at again.
        foreach (var _ in (string[])["open", "collect"])
        {
            game.Player.PlayUntil(() => Map.ModalFases.Chest.CollectButton is { BlocksRaycasts: true, Element.Scale.X: 1 });
            game.Player.Tap("CollectButton");
            game.Player.Step();
        }
    }

    /// <summary>Plays until the map has told everything and waits for the player.</summary>
    void Rest() => Rest<MapNavigationState>();

    /// <summary>Collects what waits, and closes what invites.</summary>
    void Rest<T>() =>
        game.Player.PlayUntil(() =>
        {
            // A reward button counts only at full size and when it takes touches, so one still on
            // its way in is left for a later poll.
            if (
                game.Player.Stage.Root.Find("SafeArea/Collect") is { ActiveInTree: true, Scale.X: 1 } button
                && button.Get<DefaultButtonTemplate>()!.BlocksRaycasts
            )
                game.Player.Tap(button);
            // Back closes alerts and the invitations that are map states of their own. The state
            // is read again afterwards, since the key may have changed it.
            if (AlertModalManager.Instance.HasOpenedModals() || State is ModalState)
                game.Player.Press(Key.Back);
            return State is T;
        });
}
