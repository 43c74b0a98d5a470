/*
 * Tests the puzzle pack screens with packs from the game server: finishing a pack, the
 * announcement of new ones, and the progress bar of a begun puzzle. No puzzle is really played;
 * results are written through PacksService and the puzzle scene is left again as if it had just
 * been solved. The screen tests first choose a language and fetch the collection summaries, and
 * then open the collection screen.
 */
namespace Quorvel.Pelliwick.Tests.Library;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Controller.PuzzlePack;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Tests.Menus;
using Quorvel.Pelliwick.Vfx;
using Language = Quorvel.Pelliwick.Domain.Language;

public sealed class PackScreenTests : LibraryGame
{
    Engine.Player Player => Game.Player;

    PuzzlePackSceneController Pack => (PuzzlePackSceneController)SceneController.Current!;

    /// <summary>
    /// Labels of the packs in the row of those being played. Inactive buttons are left out, so an
    /// empty array means that the player sees none.
    /// </summary>
    string[] NowPlaying =>
        [
            .. ((PuzzlePackCollectionSceneController)SceneController.Current!)
                .NowPlaying.Element.GetBelow<PackButtonController>(alsoInactive: false)
                .Select(static pack => pack.Label.Text),
        ];

    [Fact]
    public void The_last_puzzle_completes_a_pack_which_then_leaves_the_ones_being_played()
    {
        Game.GetService<ILanguageService>()
            .SetLanguage(new Language(Guid.Parse("1aca585a-8e15-3029-89a0-54aa078acec2"), "English", "en", true, current: true));
        Assert.True(Ask(PacksService.UpdateCollectionsResumo));
        Open(new PuzzlePackCollectionSceneData());
        // Puts a bare scene in place of the puzzle, enough to be entered and left.
        ScreenTests.Stage<PuzzleSceneData>("Puzzle");
        Assert.Empty(NowPlaying);

        Player.Tap(Player.Stage.Root.GetBelow<PackButtonController>().First(static pack => pack.Label.Text == "Beach Bag"));
        Settle();
        Player.Play(2);
        Assert.Equal(
            (20, "Beach Bag", 0),
            (Pack.PuzzlesCells.Count, Pack.PackNameLabel.Text, Pack.PuzzlesCells.Count(static puzzle => puzzle.TickGO.Active))
        );
        // Marks puzzles 0 to 18 as done in one go after opening number 18. With 19 of 20 solved
        // the pack is begun but unfinished, which is what puts it in the row.
        Solve(Enumerable.Range(0, 19), 18);
        Assert.Equal(19, Pack.PuzzlesCells.Count(static puzzle => puzzle.TickGO.Active));
        GameManager.Instance.Back();
        Settle();
        Assert.Equal(["Beach Bag"], NowPlaying);

        Player.Tap("PackList/Pack");
        Settle();
        Player.Play(2);
        // The last puzzle completes the pack, so this time leaving it brings up the celebration.
        Solve([19], 19);
        Player.PlayUntil(() => Player.Stage.Root.GetBelow<PuzzlePackCompleteVfx>(alsoInactive: false).Any());
        Player.Play(2);
        Player.Tap("ContinueBtn");
        Settle();
        // A complete pack is no longer one being played, so the row is empty again.
        Assert.Empty(NowPlaying);
        Assert.Empty(Player.TakeFaults());

        // Opens one puzzle, records the given places as solved and returns to the pack. The places
        // may be more than the one opened, which saves a visit for each.
        void Solve(IEnumerable<int> places, int opened)
        {
            Player.Tap(Pack.PuzzlesCells[opened].Button);
            Settle();
            var puzzle = (PuzzleSceneData)GameManager.SceneStack.Peek();
            // Checks that the scene received the tapped puzzle's index, and that PuzzleService can
            // find the same puzzle by its id.
            Assert.Equal((opened, PuzzleService.GetPuzzle(puzzle.Puzzle.Id)!.Id), (puzzle.IndiceDaFase, puzzle.Puzzle.Id));
            PacksService.CompletarPackFases(puzzle.Pack!.Id, [.. places]);
            // Must be set before leaving, as the pack screen learns from the scene data that a
            // puzzle was just solved.
            puzzle.JustCompleted = true;
            Player.Play(0.2);
            GameManager.Instance.ExitScene(puzzle);
            Settle();
            Player.Play(1.5);
        }
    }

    [Fact]
    public void New_packs_are_told_of_once_where_there_is_no_tab_for_events()
    {
        var language = new Language(Guid.Parse("1aca585a-8e15-3029-89a0-54aa078acec2"), "English", "en", true, current: true);
        Game.GetService<ILanguageService>().SetLanguage(language);
        Assert.True(Ask(PacksService.UpdateCollectionsResumo));
        // Without an events tab, the collection screen is where the announcement appears.
        LiveOpsService.UpdateConfig(new() { EventsTab = new(false, 0) });
        // The callback may come more than once or start out empty, so the test waits for a list
        // with content.
        List<PackCollection> offered = [];
        PacksService.GetCollections((collections, _, _) => offered = collections);
        Player.PlayUntil(() => offered.Count > 0);
        var icons = offered
            .SelectMany(static collection => collection.PackResumos)
            .Take(2)
            .Select(static pack => new ModalNovosPacksPack { Nome = pack.Nome, Icone = pack.IconeUrl });
        Database.Instance.Save(
            new ModalNovosPacks
            {
                Language = language.Id,
                Nova = true,
                Packs = [.. icons],
            }
        );
        // Saving the announcement is not enough: its condition may need some frames before it
        // holds.
        Player.PlayUntil(PacksService.ShouldShowModalNovosPacks);

        Open(new PuzzlePackCollectionSceneData());
        Assert.True(AlertModalManager.Instance.HasOpenedModals());
        // Closing the modal is what marks the news as told, so it is not due again.
        GameManager.Instance.Back();
        Assert.False(PacksService.ShouldShowModalNovosPacks());
    }

    /// <summary>
    /// Untouched and finished puzzles show no bar. In between, 0.01 is raised to 0.05 so that a
    /// start is visible, and 0.96 becomes 0.95 so that the bar never looks full.
    /// </summary>
    [Theory]
    [InlineData(0, false, 0)]
    [InlineData(0.01f, true, 0.05f)]
    [InlineData(0.5f, true, 0.5f)]
    [InlineData(0.96f, true, 0.95f)]
    [InlineData(1, false, 0)]
    public void A_begun_puzzle_shows_how_far_it_is_in_steps(float done, bool shown, float filled)
    {
        var bar = Controller.UI.Kit.Bar("Bar", Place.Centre(100, 32));
        bar.Show(done);
        Assert.Equal(shown, bar.Element.Active);
        if (shown)
            Assert.Equal(filled, bar.Value, 3);
    }
}
