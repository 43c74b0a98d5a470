/*
 * Plays the events tab, the daily crossword, its archive, the packs and the streak bar against a
 * real `GameServer` instead of canned replies. The constructor starts the server on the game's
 * folder and clock, points the services at it and stores a config with the events switched on; the
 * tests then walk through the scenes by taps and back presses. A test may stop the server and
 * start another, and disposal stops whichever is running. The streak theory at the end calls a
 * pure function and opens no scene.
 */
namespace Quorvel.Pelliwick.Tests.Menus;

using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Controller.Events.Crossword;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.PuzzleStreak;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.LiveOps;
using Quorvel.Pelliwick.Domain.TodaysCrossword;
using Quorvel.Pelliwick.Server;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>The events with the game's own server.</summary>
public sealed class EventTests : ScreenTests, IDisposable
{
    /// <summary>
    /// Null while no server runs, so that `Stop` can be called again after a test has already
    /// stopped it.
    /// </summary>
    GameServer? server;

    public EventTests()
    {
        server = GameServer.Start(Game.Folder.Path, clock: Game.Clock).Result;
        BaseService.Start(Game, server.Address, Game.Folder);
        // A minimum of 0 keeps the crossword from being blocked for a new player; one test raises
        // it to see the blocked text.
        Settings(minPuzzle: 0);
        Save(new PlayerGrupoAB());
        Stage<PuzzleCrosswordSceneData>("PuzzleCrossword");
    }

    /// <summary>
    /// Naming `IDisposable` again on this class makes a call through the interface land here, so
    /// the server stops before the base class cleans up. The plain `Dispose()` below is the
    /// inherited method, as an explicit implementation cannot be reached by its simple name; hence
    /// no recursion.
    /// </summary>
    void IDisposable.Dispose()
    {
        Stop();
        Dispose();
    }

    void Stop()
    {
        // With a null server the whole chain is skipped, `Wait` included. Otherwise the call
        // blocks until the server is down, so a test can rely on getting no answer afterwards.
        server?.DisposeAsync().AsTask().Wait();
        server = null;
    }

    /// <summary>
    /// Replaces the stored config as a whole, so each call must state every setting a test relies
    /// on, not just the minimum.
    /// </summary>
    static void Settings(int minPuzzle) =>
        Database.Instance.ReplaceAll([
            new LiveOpsConfig
            {
                EventsTab = new(true, 0),
                DailyStreak = new() { Enabled = true },
                TodayCrossword = new()
                {
                    Enabled = true,
                    UnlockPuzzleCost = 50,
                    MinPuzzleTodayCrossword = minPuzzle,
                },
            },
        ]);

    [Fact]
    public void A_solved_crossword_moves_into_the_archive()
    {
        Open("Events");
        Player.Tap("Crossword/Play");
        Player.PlayUntil(() => AlertModalManager.Instance.HasOpenedModals());
        // What a crossword is, is told once, on three pages.
        for (var page = 0; page < 3; page++)
        {
            Player.Play(0.5);
            Player.Tap("Button1");
        }
        Arrive("PuzzleCrossword");
        var played = (PuzzleCrosswordSceneData)GameManager.SceneStack.Peek();
        Assert.Equal((DateTimeProvider.Today.Day, 0), (played.Day, played.Fase));

        var today = Stored<TodaysCrosswordDailyPuzzles>().Single();
        // Completes the first phase directly in the stored puzzle, which spares the test from
        // solving it. The scene is left afterwards, and the events tab then has a single card, for
        // phase 1.
        today.CompletarFase(today.Fases[0]);
        Save(today);
        GameManager.Instance.Back();
        Settle();
        var block = SceneController.Current!.SceneCanvas.GetBelow<CrosswordContentController>().Single();
        Player.Play(6);
        Assert.Equal(1, Assert.Single(block.CardList).Fase);
        Player.Tap("Crossword/Play");
        Arrive("PuzzleCrossword");
    }

    [Fact]
    public void From_the_archive_one_comes_back_to_the_month_and_day()
    {
        // Marks the explanation as seen; otherwise its three pages would come up before the
        // puzzle, as in the test above.
        new PuzzleCrosswordService().SeenTodaysCrosswordExplanation();
        Open("Events");
        Player.Tap("Archive");
        Settle();
        Player.Tap(Player.Find("Months/List").Children[2].Find("Open")!);
        Player.PlayUntil(() => Player.Stage.Root.Find("Days")!.Children.Count > 50);
        Player.Play(0.5);
        // The first day is explained, once.
        Player.Tap("ConfirmButton");
        var last = Player.Find("Days").Children[^1].Find("Play")!;
        // The last day may lie outside the visible part of the list, so it is centred and two
        // steps pass before the tap.
        Player.Find("Month").Get<ScrollView>()!.Centre(last);
        Player.Step(2);
        Player.Tap(last);
        Arrive("PuzzleCrossword");
        Assert.StartsWith("PuzzleCrossword CrosswordArchive Events", Stack);
        GameManager.Instance.Back();
        Settle();
        Player.Step(2);
        // Coming back, the last day can be reached without scrolling, so the list has kept both
        // its month and its position.
        Assert.True(Player.Stage.Pointers.Reaches(Player.Find("Days").Children[^1].Find("Play")!));
        // Months and days belong to one scene: the first back press returns to the months, the
        // next one leaves the archive.
        GameManager.Instance.Back();
        Assert.True(Player.Find("Months").ActiveInTree);
        GameManager.Instance.Back();
        Settle();
        Assert.StartsWith("Events", Stack);
    }

    [Fact]
    public void Without_an_answer_one_can_try_again_and_beginners_are_told_when_it_begins()
    {
        Stop();
        Open("Events");
        Assert.True(Player.Find("NoInternet").ActiveInTree);
        Player.PlayUntil(() => Player.Stage.Pointers.Reaches(Player.Find("Retry")));
        server = GameServer.Start(Game.Folder.Path, clock: Game.Clock).Result;
        // The new server has its own address, so the services must be pointed at it before the
        // retry.
        BaseService.Start(Game, server.Address, Game.Folder);
        Player.Tap("Retry");
        Player.PlayUntil(() => Player.Stage.Root.Find("Crossword") is not null);

        // The config is changed first and the scene then loaded again, so that the block is built
        // with the new minimum.
        Settings(minPuzzle: 23);
        GameManager.Instance.LoadScene(new Controller.Events.EventsSceneData());
        Settle();
        Assert.Contains("4", Player.Find("Blocked/Text").Get<Label>()!.Text);
    }

    [Fact]
    public void The_packs_are_explained_once()
    {
        Game.GetService<ILanguageService>().SetLanguage(BuiltInLanguages.AsPlayerLanguage("en"));
        Assert.True(Ask(PacksService.UpdateCollectionsResumo));
        Save(new Progresso(Language) { Mundo = 2 });
        // With the crossword tutorial already marked as seen, the welcome to the packs is the one
        // to be confirmed here.
        new LiveOpsService().SeenTutorialEventsTodaysCrossword = true;
        Open("Events");
        Player.PlayUntil(() => Player.Stage.Root.Find("Welcome/Confirm") is { ActiveInTree: true });
        Player.Play(0.5);
        Player.Tap("Welcome/Confirm");
        Player.Play(0.5);
        Player.Tap("ConfirmButton");
        // On the second visit no welcome is confirmed; the packs are tapped straight away.
        GameManager.Instance.LoadScene(new Controller.Events.EventsSceneData());
        Settle();
        Player.Play(0.5);
        Player.Tap("Packs");
    }

    [Fact]
    public void A_locked_crossword_opens_for_coins()
    {
        new PuzzleCrosswordService().SeenTodaysCrosswordExplanation();
        Open("Events");
        var (month, shop) = (DateTimeProvider.Today.AddMonths(-2), 0);
        // One coin short leads to the shop, the exact price opens the puzzle. The player is saved
        // before each dialog, and the shop callback must have run once by the end.
        foreach (var coins in (int[])[PuzzleCrosswordService.UnlockPuzzleCost - 1, PuzzleCrosswordService.UnlockPuzzleCost])
        {
            var player = PlayerService.GetPlayer()!;
            player.Coins = coins;
            Save(player);
            AlertModalManager.Instance.ShowModalCrosswordPuzzleLocked(month.Year, month.Month, 7, 1, () => shop++, null);
            Player.Play(0.5);
            Player.Tap("CrosswordLocked/PayTokens/Pay");
            if (coins == PuzzleCrosswordService.UnlockPuzzleCost)
                continue;
            Player.Play(0.5);
            Player.Tap("OutOfCoins/Shop");
        }
        Arrive("PuzzleCrossword");
        Assert.Equal((1, 7), (shop, ((PuzzleCrosswordSceneData)GameManager.SceneStack.Peek()).Day));
    }

    /// <summary>
    /// Each character stands for one day, picked from the string in `Select` by the enum's number.
    /// Gifts fall on every seventh day. With 9 places and a finished streak of 7, "xxO......P"
    /// begins at day 5, has day 7 in third place and grows to ten places so that day 14 still fits.
    /// With 7 places the next gift is not forced in: after a streak of 1 the row ends at day 6. A
    /// gift day keeps its P even where a lost streak would put "!", as 7 places and a streak of 6
    /// show.
    /// </summary>
    [Theory]
    [InlineData(9, 0, StreakState.NOT_COMPLETED_TODAY, "_*.....P.")]
    [InlineData(9, 1, StreakState.COMPLETED_TODAY, "_x.....P.")]
    [InlineData(9, 2, StreakState.NOT_COMPLETED_TODAY, "xx*...P..")]
    [InlineData(9, 6, StreakState.COMPLETED_TODAY, "xxxP.....")]
    [InlineData(9, 7, StreakState.COMPLETED_TODAY, "xxO......P")]
    [InlineData(9, 8, StreakState.NOT_COMPLETED_TODAY, "Ox*....P.")]
    [InlineData(9, 3, StreakState.STREAK_LOST, "xx!..P...")]
    [InlineData(7, 1, StreakState.STREAK_LOST, "_x!....")]
    [InlineData(7, 6, StreakState.STREAK_LOST, "xxP....")]
    [InlineData(7, 7, StreakState.STREAK_LOST, "xO!....")]
    public void Each_day_of_the_streak_shows_how_it_stands(int count, int streak, StreakState state, string days) =>
        Assert.Equal(
            days,
            string.Concat(
                PuzzleStreakBarController
                    .Presets(count, streak, state, alwaysShowNextGift: count == 9)
                    .Select(static day => "*x.!PO_"[(int)day])
            )
        );
}
