/*
 * Checks LibraryService against canned server answers and locally saved rows. The constructor
 * opens the feature with one fixed config, and the expected numbers in the tests are worked out
 * from it. JoinGroup, Solve and Save shape the player's side, while Offer and Answers shape the
 * server's. The tests then call the service directly or through Ask and WaitFor, and read the
 * library back. Tests that add or win books fetch a library first.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.BookLibrary;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;

public sealed class LibraryTests : ServiceTests
{
    static readonly Guid Sea = Guid.Parse("00000000-0000-0000-0000-0000000000a1");

    readonly LibraryService library = new();

    /// <summary>The book of world 4 is the last one of the sea.</summary>
    readonly Guid[] books = [.. Enumerable.Range(1, 9).Select(static number => new Guid(number, 0, 0, new byte[8]))];

    /// <summary>
    /// xunit builds a new object for each test, but UpdateConfig is static and its setting outlives
    /// the object. Opening here undoes the closed config that one of the tests leaves behind.
    /// </summary>
    public LibraryTests() => Open(enabled: true);

    /// <summary>
    /// The feature unlocks at 20 puzzles. Levels begin at 0, 100, 300 and 600 Xp, a book of rarity
    /// 1 is worth 10 Xp, and world 4 gives the last of the nine books. Changing a number here
    /// changes sums expected further down.
    /// </summary>
    void Open(bool enabled) =>
        LibraryService.UpdateConfig(
            new(
                enabled,
                20,
                100,
                [0, 100, 300, 600],
                new BookConfig(
                    new()
                    {
                        [1] = 10,
                        [2] = 25,
                        [3] = 50,
                    },
                    new() { [4] = books[^1] }
                ),
                new BookstoreConfig(new() { [1] = 100, [2] = 250 }, 60, 150),
                [.. books[..2]],
                new BarraRevuConfig([10, 25], [5, 10, 20], 50)
            )
        );

    void JoinGroup(int group) => Save(new PlayerGrupoAB(new() { ["GrupoABPack"] = 1L, ["Colecionaveis"] = (long)group }));

    /// <summary>
    /// Turns a count of solved puzzles into a position, with 100 puzzles to a world and 5 to a
    /// group. So 19 becomes world 1, group 3 with four places solved, and 400 becomes world 5,
    /// group 0 with none.
    /// </summary>
    void Solve(int puzzles) =>
        Save(
            new Progresso(Language)
            {
                Mundo = 1 + puzzles / 100,
                GrupoDeFases = puzzles % 100 / 5,
                Fases = [.. Enumerable.Range(0, puzzles % 5)],
            }
        );

    static string BookJson(Guid id, int rarity = 1) =>
        $$"""{"Id":"{{id}}","Name":{"pt":"Livro"},"PrivateName":"book","Rarity":{{rarity}},"BookThemeId":"{{Sea}}","Spine":103}""";

    /// <summary>
    /// Xp follows the config at 10 for each owned book, all of them being of rarity 1. Level stays
    /// at 1, which agrees with the Xp because even nine books make only 90, below the 100 of level
    /// 2. The 70 Revu are the base of later sums.
    /// </summary>
    static string LibraryJson(int puzzles, params Guid[] owned) =>
        $$"""
        {"Xp":{{owned.Length * 10}},"Level":1,"Revu":70,"PuzzlesJogadosTotal":{{puzzles}},"PlayerBookThemes":[{"BookTheme":"{{Sea}}","PlayerBooks":[{{string.Join(',',
            owned.Select(static id => $$"""{"Book":"{{id}}","DateAcquired":"2026-03-01T10:00:00"}"""))}}]}]}
        """;

    /// <summary>
    /// The library text is pasted in unquoted, so "null" gives an answer without a library. All
    /// nine books are offered whichever of them the player owns.
    /// </summary>
    void Offer(string playerLibrary) =>
        Answers["Library/GetPlayerBookLibrary"] = $$"""
            [{"PlayerBookLibrary":{{playerLibrary}},"Books":[{{string.Join(',', books.Select(static id => BookJson(id)))}}],
              "BookThemes":[{"Id":"{{Sea}}","Name":{"pt":"Mar"},"PrivateName":"sea"}]}]
            """;

    [Fact]
    public void The_library_is_seen_by_its_group_alone_and_opens_after_some_puzzles()
    {
        JoinGroup(1);
        Assert.False(library.CanSeeFeature());
        // Nothing is stored yet, but a player of group 1 needs no library, so the check passes. In
        // group 2 the same empty store fails it, as the next test shows.
        Assert.True(library.CheckLocalLibrary());
        JoinGroup(2);
        Assert.True(library.CanSeeFeature());
        Solve(19);
        Assert.Equal((1, false), (library.ProgressUntilLibraryIsUnlocked(), library.CanUseFeature()));
        Solve(20);
        Assert.Equal(
            (0, true, false),
            (library.ProgressUntilLibraryIsUnlocked(), library.CanUseFeature(), library.ShouldShowLibraryFeatures())
        );
        // Twenty puzzles unlock the library, but its features show only once the guided tour has
        // been seen as well.
        library.SeenLibraryJogadaGuiada = true;
        Assert.True(library.ShouldShowLibraryFeatures());
        Open(enabled: false);
        Assert.False(library.CanSeeFeature());
    }

    [Fact]
    public void What_the_server_does_not_know_yet_outlives_its_copy_of_the_library()
    {
        JoinGroup(2);
        Assert.False(library.CheckLocalLibrary());
        Offer("null");
        Assert.False(Ask(library.UpdatePlayerBookLibrary));
        Offer(LibraryJson(35, books[0]));
        Assert.True(Ask(library.UpdatePlayerBookLibrary));
        Assert.True(library.CheckLocalLibrary());

        var won = new DateTime(2026, 2, 1, 8, 0, 0, DateTimeKind.Utc);
        // The local copy is ahead of the server in puzzles, 40 against 35, and holds two books the
        // server did not send: an ordinary one and the one won with world 4.
        Save(
            new PlayerBookLibrary(
                20,
                1,
                [new PlayerBookTheme(Sea, [new PlayerBook(books[1], won), new PlayerBook(books[^1], won)])],
                120,
                40
            )
        );
        Save(new ScheduledRevu(50));
        Events.Clear();
        // The second round merges the same answer into a library that is already merged. Adding
        // the scheduled Revu or the won book's Xp again would show up here.
        for (var time = 0; time < 2; time++)
        {
            Assert.True(Ask(library.UpdatePlayerBookLibrary));
            var merged = library.GetPlayerBookLibrary()!;
            // Puzzles take the larger of 40 and 35. Revu are the server's 70 plus the 50 still
            // scheduled. Xp are the server's 10 plus 10 for the world's book.
            Assert.Equal((40, 120, 20), (merged.PuzzlesJogadosTotal, merged.Revu, merged.Xp));
            // Only the book of world 4 is carried over. books[1] is dropped because the server
            // does not list it and no world gives it.
            Assert.Equal([books[0], books[^1]], library.GetLibraryBooks().Select(static book => book.Id));
            Assert.Equal(won, merged.PlayerBookThemes[0].PlayerBooks[1].DateAcquired);
        }
        // Putting the won book back during a merge is not a new gain, so it must not be reported
        // as one.
        Assert.Empty(Events);
    }

    [Fact]
    public void Revu_that_are_earned_while_others_are_on_their_way_wait_for_the_next_time()
    {
        JoinGroup(2);
        Solve(20);
        library.SeenLibraryJogadaGuiada = true;
        // Four puzzles are already counted, so the first call below brings the count to 5 and
        // fills a bar.
        Save(new PlayerBookLibrary(0, 1, [], 0, 4));
        Answers["Library/ResgatarRevu"] = $$"""[{"PlayerBookLibrary":{{LibraryJson(5)}} }]""";
        // Bars of five puzzles fill at 5 and at 10, each earning 50 Revu. The second 50 are earned
        // while the request for the first is still under way.
        for (var puzzle = 5; puzzle <= 10; puzzle++)
            library.AtualizarRevuNoPuzzleComplete();
        Assert.Equal(100, Stored<ScheduledRevu>().Single().RevuResgatadosOffline);
        WaitFor("Library/ResgatarRevu");
        // The answer settles only the 50 that were sent. Clearing the whole row would lose the 50
        // earned since.
        Assert.Equal(50, Stored<ScheduledRevu>().Single().RevuResgatadosOffline);
        // The server's 70 replace the local amount and the 50 still waiting are added on top.
        Assert.Equal(120, library.GetPlayerBookLibrary()!.Revu);
    }

    [Fact]
    public void Shelves_hold_eight_books_and_tell_of_new_ones()
    {
        JoinGroup(2);
        Solve(20);
        // Seven books leave the shelf one short of its eight, so the next one completes it.
        Offer(LibraryJson(0, books[..7]));
        Ask(library.UpdatePlayerBookLibrary);
        Assert.False(library.ShouldShowBookshelfNotification());
        var own = library.GetPlayerBookLibrary()!;
        Events.Clear();
        Assert.True(library.AddBookToLibrary(own, library.GetBooks([books[7]])[0]));
        Assert.False(library.AddBookToLibrary(own, library.GetBooks([books[7]])[0]));
        // The 70 Xp of seven books, 10 for the eighth and 100 for the full shelf make 180. That is
        // past the 100 where level 2 begins. The repeated book adds nothing.
        Assert.Equal((180, 2), (own.Xp, own.Level));
        Assert.Equal(
            ["batches collectibles_shelf_completed tema=sea", "batches collectibles_library_level_up nivel=2"],
            Events.Where(static ev => ev.StartsWith("batches", StringComparison.Ordinal))
        );
        // Takes the gain back to see where the player stood: 180 - 110 = 70 is level 1, so one
        // level was gained. The bar is now at (180 - 100) / (300 - 100) = 0.4.
        Assert.Equal((1, 0.4f), library.GetBookLibraryProgressGained(110, own));

        // The ninth book does not fit on the full shelf and starts a second one of the same theme,
        // which is listed first.
        library.AddBookToLibrary(own, library.GetBooks([books[8]])[0]);
        Save((PlayerBookLibrary)own);
        Assert.Equal(
            ["Mar 2 1", "Mar 8"],
            library.GetCollections().Select(static shelf => $"{shelf.Name} {shelf.PlayerBooks.Count}")
        );
        Assert.True(library.ShouldShowBookshelfNotification());
        library.RegisterAllCollectionsAccessed(library.GetCollections());
        Assert.False(library.ShouldShowBookshelfNotification());
    }

    [Fact]
    public void The_book_of_a_world_is_won_once_where_the_player_is_furthest()
    {
        JoinGroup(2);
        Offer(LibraryJson(0, books[0]));
        Ask(library.UpdatePlayerBookLibrary);
        Solve(400);
        // Progress in another language has reached world 6, so the player is furthest there, and
        // finishing world 4 in this language wins nothing.
        Save(new Progresso(Guid.NewGuid()) { Mundo = 6 });
        Assert.False(library.WinBookOnWorldComplete(4));
        Game.Store.DeleteAll<Progresso>();
        Solve(400);
        // The first call wins the book, the second finds it already owned, and world 3 has no book
        // in the config.
        Assert.Equal(
            (true, false, false),
            (library.WinBookOnWorldComplete(4), library.WinBookOnWorldComplete(4), library.WinBookOnWorldComplete(3))
        );
        Assert.Contains(library.GetLibraryBooks(), book => book.Id == books[^1]);
    }

    /// <summary>
    /// Up to the first limit of 10 a bar takes 5 puzzles, up to 25 it takes 10, and after that 20.
    /// The long bars fit a count from 10: 26 - 10 = 16 gives 16 / 20 = 0.8, and 70 - 10 = 60 is
    /// three full bars, so 0.
    /// </summary>
    [Theory]
    [InlineData(4, 5, 0.8f)]
    [InlineData(5, 5, 0)]
    [InlineData(10, 10, 0)]
    [InlineData(26, 20, 0.8f)]
    [InlineData(70, 20, 0)]
    public void The_bar_grows_longer_with_the_puzzles(int solved, int size, float progress) =>
        Assert.Equal((size, progress), library.CalculateRevuProgress(solved));

    [Fact]
    public void A_book_of_the_visit_costs_nothing_in_the_end()
    {
        Offer(LibraryJson(0, books[..3]));
        Ask(library.UpdatePlayerBookLibrary);
        var visit = library.GetTutorialBookLibrary();
        // The visit starts from the player's own 70 Revu but not from the three owned books: it
        // shows a single book, no Xp and level 1.
        Assert.Equal(
            (70 + 100 - 60, 0, 1, 1),
            (visit.Revu, visit.Xp, visit.Level, visit.PlayerBookThemes.Single().PlayerBooks.Count)
        );
        Assert.Equal(books[1], library.GetTutorialBookstore().Books.Single().Id);
    }
}
