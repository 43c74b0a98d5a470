/*
 * Runs the whole game against a test server and checks what spans several screens: deleted
 * accounts, returning from the background, reminders, developer screens, links, and life without a
 * server. A test builds a RunningGame, if needed with the scene to begin at, drives it through its
 * Player, and waits with Arrive or PlayUntil instead of counting on fixed times. Several tests
 * dispose of the server halfway, after which the game has to manage with what it has stored. Much
 * of the state sits in singletons such as GameManager and Database, which the tests read directly.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using System.Text;
using System.Threading;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Controller.Test;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DevTools;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;

public sealed class RunningGameTests
{
    [Fact]
    public void An_account_that_the_server_has_deleted_leaves_nothing_behind_and_the_game_begins_anew()
    {
        using var game = new RunningGame();
        var token = PlayerService.GetPlayer()!.Token;
        // The account is deleted through a separate client, so the running game does not know of
        // it and still holds the old token.
        using (var elsewhere = new HttpClient())
            elsewhere
                .PostAsync(
                    game.Server.Address + "Player/ErasePersonalData",
                    new FormUrlEncodedContent([new("token", $"{token}")])
                )
                .Wait();
        // A reward claim is already under way when the loss of the account comes out, and its flag
        // must not stay set afterwards.
        RewardService.ScheduleClaimAdReward(ClaimRewardType.FREE_TOKENS, 0);
        RewardService.ClaimScheduledAdRewards();
        var restarts = 0;
        // Counts the breadcrumbs that speak of a restart. A claim, an update and a collect are all
        // started before the scene changes, and together they may cause one restart, not one each.
        CrashReports.BreadcrumbHandler = line => restarts += line.Contains("restart") ? 1 : 0;
        GameManager.Instance.ForceBackgroundUpdate();
        CollectModalManager.Instance.ClaimAndShow(ClaimType.APP_INVITE);
        game.Arrive("Gdpr");
        Assert.Equal((1, false), (restarts, CollectModalManager.Instance.ClaimingReward));
        Assert.Null(PlayerService.GetPlayer());
        Assert.False(RewardService.ClaimingScheduledAdRewards);
        // These are the collections that may still hold rows, since they do not belong to the
        // player. Device is taken out of the comparison, so it may be empty or not.
        Assert.Equal(
            ["Country", "Language", "ServerString"],
            Database.Instance.Store.Names.Where(static name => Database.Instance.Store.ReadAll(name).Count > 0).Except(["Device"])
        );
        game.Player.Play(2);
        game.Player.Tap("Accept");
        game.Arrive("Home");
        // A different token proves that a new account was made and the old one was not picked up
        // again.
        Assert.NotEqual(token, PlayerService.GetPlayer()!.Token);
    }

    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    public void Who_comes_back_after_ten_minutes_finds_everything_fresh(int minutes, bool fresh)
    {
        using var game = new RunningGame();
        // The products serve as a probe: they are deleted here, and rows appear again only if the
        // game has fetched its data anew.
        Database.Instance.DeleteAll<Product>();
        // Nine minutes away are too short and ten are enough, so the limit itself already counts
        // as long.
        game.Clock.Now += TimeSpan.FromMinutes(minutes);
        game.Player.Stage.SetPaused(true);
        game.Player.Stage.SetPaused(false);
        game.Player.Play(1);
        Assert.Equal(fresh, Database.Instance.GetCollection<Product>().FindAll().Any());

        Database.Instance.DeleteAll<Product>();
        // The skip holds for a single return. The first forced update leaves the products empty,
        // and the second fetches them again.
        GameManager.Instance.SetSkipNextBackFromBackgroundAPICalls();
        GameManager.Instance.ForceBackgroundUpdate();
        game.Player.Play(1);
        Assert.Empty(Database.Instance.GetCollection<Product>().FindAll());
        GameManager.Instance.ForceBackgroundUpdate();
        game.Player.Play(1);
        Assert.NotEmpty(Database.Instance.GetCollection<Product>().FindAll());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_minimised_game_reminds_of_itself_until_the_player_is_back(bool restarted)
    {
        using var game = new RunningGame();
        // A restart within the same process must not set up the reminder twice, which would show
        // as a second line in the log.
        if (restarted)
        {
            GameManager.Instance.Restart();
            game.Arrive("Home");
        }
        Database.Instance.Save(new LocalNotification("Zubo misses you", "", "", 60));
        game.Player.Stage.SetPaused(true);
        // The reminder is due after 60 seconds. Coming back at 59 has to cancel it, and the next
        // pause counts from zero, so only the wait of 61 seconds sets it off.
        game.Player.Play(59);
        game.Player.Stage.SetPaused(false);
        game.Player.Stage.SetPaused(true);
        game.Player.Play(61);
        game.Player.Stage.SetPaused(false);
        game.Player.Play(1);
        // Single demands exactly one such line: none would mean a lost reminder, two would mean
        // that the first pause was not cancelled.
        Assert.Single(Encoding.UTF8.GetString(game.Folder.Read(LocalBackend.FileName)!).Split('\n'), static line =>
            line.EndsWith(" general_push push_type=zubo_time_bomb_60", StringComparison.Ordinal)
        );
    }

    [Fact]
    public void Developers_reach_any_puzzle_and_any_world()
    {
        using var game = new RunningGame("DebugGoToPuzzle");
        Choose("Mundo", "3");
        Choose("Fase", "2");
        game.Player.Tap("Avançar");
        game.Arrive("Puzzle");
        var data = (PuzzleSceneData)GameManager.SceneStack.Peek();
        // The player chooses phases from 1, but the scene data counts from 0: phase 2 is group 0,
        // index 1. The world keeps its own number, 3.
        Assert.Equal((3, 0, 1), (data.Mundo!.Numero, data.IndiceDoGrupo, data.IndiceDaFase));

        game.Open("DebugMapSelection");
        game.Player.Tap(game.Player.Find("Worlds").Children[2]);
        game.Arrive("Map");
        // The third entry has index 2, and the map is told that index, not the number of the
        // world.
        Assert.Equal(2, ((MapSceneData)GameManager.SceneStack.Peek()).MapToOpen);

        // The options are tapped only after the list has been opened by its chosen entry.
        void Choose(string what, string option)
        {
            game.Player.Tap($"{what}/Chosen");
            game.Player.Tap($"{what}/Options/{option}");
        }
    }

    [Fact]
    public void The_server_answers_over_every_road_and_opens_the_players_inbox()
    {
        using var game = new RunningGame("DebugApiCaller");
        foreach (
            var (button, answer) in new[]
            {
                ("WebRequest", "characters"),
                ("HttpClient", "characters \n"),
                ("HttpCaller get 204", "204: True"),
                ("HttpCaller post json", "json: "),
                ("HttpCaller post form", "form: "),
                ("ApiCaller call encrypted", "Monkey"),
                ("ApiCaller call with json", "failed: False"),
            }
        )
            Ask(button, answer);

        game.Open("DebugIot");
        Ask("setup iot", "set up");
        Ask("connect", "connected\n");
        Ask("is connected", "connected: True");
        Ask("subscribe", "subscribed");

        string Log() => game.Player.Find("Log").Find("Text")!.Get<Label>()!.Text;

        // The clock of a test knows nothing of the broker.
        static bool Wait()
        {
            Thread.Sleep(5);
            return true;
        }

        void Ask(string button, string answer)
        {
            game.Player.Tap(button);
            // Wait returns true so that it can stand first in the condition, which gives the
            // broker five real milliseconds at every poll.
            game.Player.PlayUntil(() => Wait() && Log().Contains(answer));
        }
    }

    [Fact]
    public void The_players_picture_is_there_on_the_next_screen_at_once()
    {
        using var game = new RunningGame("Map");
        game.Player.PlayUntil(static () => Face().Override is not null);
        game.Open("Shop");
        // No time is played after Open, so the picture must be there already and fully opaque; a
        // fresh download or a fade would fail here.
        Assert.Equal((true, 1), (Face().Override is not null, Face().Alpha));

        // Looked up anew at every call, because the picture belongs to the top menu of the current
        // screen.
        static Picture Face() => GameManager.Instance.GetMenuTopController()!.ProfilePicture.Get<Picture>()!;
    }

    [Fact]
    public void Every_screen_opens_without_a_fault()
    {
        using var game = new RunningGame();
        // Paths without a slash are whole screens, the others are parts of them. ToArray fixes the
        // list before the first screen opens.
        foreach (
            var screen in Templates
                .Paths.Where(static path => !path.Contains('/') && path is not ("Launch" or "Gallery"))
                .ToArray()
        )
        {
            game.Open(screen);
            game.Player.Play(1);
            // The name stands on both sides so that a failure tells which screen reported the
            // fault.
            Assert.Equal((screen, ""), (screen, string.Join('\n', game.Reports)));
        }
    }

    [Fact]
    public void Without_the_server_a_screen_opens_or_says_why_it_cannot()
    {
        using var game = new RunningGame();
        game.Server.DisposeAsync().AsTask().Wait();
        foreach (
            var screen in (string[])
                [
                    "BookLibrary",
                    "Social",
                    "Shop",
                    "Events",
                    "PuzzleCrossword",
                    "CrosswordArchive",
                    "PuzzlePackCollection",
                    "SecretMessage",
                    "ClueScanner",
                ]
        )
        {
            Shortcut.Open(screen);
            // The two sides must differ in kind: either the scene is ready and no modal is open,
            // or a modal is open and the scene is not ready. Both at once, or neither, keeps the
            // wait going, as does a scene that is still loading.
            game.Player.PlayUntil(() =>
                SceneController.Current is { Ready: true } == !AlertModalManager.Instance.HasOpenedModals()
                && !GameManager.Instance.SceneLoading
                && !PreloaderController.Instance.IsOpen()
            );
            game.Player.Play(1);
            if (!AlertModalManager.Instance.HasOpenedModals())
                continue;
            // A screen that gave its reason in a modal is left with Back, which must lead to the
            // map before the next one is tried.
            GameManager.Instance.Back();
            game.Arrive("Map");
        }
    }

    [Fact]
    public void A_new_player_soon_has_a_puzzle_and_later_comes_home_also_without_the_server()
    {
        using var game = new RunningGame("Gdpr");
        game.Player.Play(2);
        game.Player.Tap("Terms");
        game.Player.PlayUntil(() => game.Player.Find("Reader").Find("Part") is not null);
        game.Player.Press(Key.Back);
        game.Player.Tap("Accept");
        game.Arrive("MotionComics");
        // Back ends the film early, and the puzzle follows without a choice by the player.
        game.Player.Press(Key.Back);
        game.Arrive("Puzzle");
        // The current scene is named first, so Back from the first puzzle would lead to the map
        // and then home.
        Assert.Equal("Puzzle Map Home", RunningGame.Stack);

        game.Server.DisposeAsync().AsTask().Wait();
        // The player now has an account and stored data, so the start must lead home and not to
        // the terms again, even with the server gone.
        GameManager.Instance.Restart();
        game.Arrive("Home");
        Assert.Empty(game.Reports);
    }

    [Fact]
    public void The_link_of_a_secret_message_opens_its_puzzle_right_after_the_film()
    {
        using var game = new RunningGame("Gdpr");
        game.Player.Play(2);
        game.Player.Tap("Accept");
        game.Arrive("MotionComics");
        string? link = null;
        SecretMessageService.CreateSecretMessagePuzzle("MEET ME BY THE OLD OAK", (_, made, _) => link = made);
        // The link is made by a request that answers later, so time has to pass until the callback
        // has set it.
        game.Player.PlayUntil(() => link is not null);
        // The link arrives while the film is still the current scene. It has to be kept until the
        // film is left and the player has tapped Button1.
        DeepLinkService.Receive(new(link!));

        game.Player.Press(Key.Back);
        game.Player.Play(1);
        game.Player.Tap("Button1");
        game.Arrive("Puzzle");
        Assert.Equal(PuzzleType.SECRET_MESSAGE, ((PuzzleSceneData)GameManager.SceneStack.Peek()).PuzzleType);
        Assert.Empty(game.Reports);
    }

    [Theory]
    [InlineData("PuzzlePackCollection")]
    [InlineData("ClueScanner")]
    public void A_screen_that_cannot_be_had_says_so_and_lets_the_player_go(string scene)
    {
        using var game = new RunningGame("Map");
        game.Server.DisposeAsync().AsTask().Wait();
        Shortcut.Open(scene);
        game.Player.PlayUntil(AlertModalManager.Instance.HasOpenedModals);
        game.Player.Play(1);
        // Where the modal has a second button, that one is taken; otherwise its only button is.
        // Either way must end on the map.
        game.Player.Tap(game.Player.Stage.Root.Find("Button2") is { ActiveInTree: true } no ? no : game.Player.Find("Button1"));
        game.Arrive("Map");
    }

    [Fact]
    public void A_board_that_was_left_full_but_never_counted_ends_when_it_is_opened()
    {
        using var game = new RunningGame("Map");
        var world = PuzzleService.GetMundoLocal(1)!;
        var puzzle = PuzzleService.GetPuzzle(world.GruposDeFases[0].Fases[0].Puzzle)!;
        // Fills every cell directly and saves the board, but records no progress, so the puzzle is
        // complete and still the player's next one.
        foreach (var slot in puzzle.Cifras.SelectMany(static clue => clue.Slots))
            slot.Revelar(false);
        PuzzleService.Save(puzzle);
        game.Open("Puzzle");
        // Nobody types anything: opening the board alone has to count the puzzle and move the
        // progress on to number 2.
        game.Player.PlayUntil(static () => Newcomer.Progress.NumeroDoPuzzle == 2);
        Assert.Empty(game.Reports);
    }
}
