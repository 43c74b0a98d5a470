/*
 * Runs the repositories against a real store in a temporary folder. One theory finds the
 * repository types by reflection and puts each through the same empty-then-saved check; the other
 * tests save a few records through the session and query them with the repository under test.
 * TestGame sets the store in Database.Instance, and one test swaps that store for a second
 * database. Records differ in just the fields a query should look at, so a wrong filter shows up
 * in the result.
 */
namespace Quorvel.Pelliwick.Tests.Storage;

using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.BookLibrary;
using Quorvel.Pelliwick.Domain.Crossword;
using Quorvel.Pelliwick.Domain.Interface.BookLibrary;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.TodaysCrossword;
using Quorvel.Pelliwick.Service.Model;
using PuzzleCrosswordContent = Quorvel.Pelliwick.Domain.Crossword.PuzzleCrosswordContent;

public sealed class RepositoryTests : IDisposable
{
    /// <summary>
    /// Made afresh for each run of the tests; they need to differ from each other but match no real
    /// language.
    /// </summary>
    static readonly Guid English = Guid.NewGuid(),
        Dutch = Guid.NewGuid();

    /// <summary>
    /// Comes before the session because its constructor puts the store in place; fields are
    /// initialised in the order they are written.
    /// </summary>
    readonly TestGame game = new();
    readonly Session session = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A new public repository in that namespace is tested without being listed here, as long as it
    /// can be built from a session alone.
    /// </summary>
    public static TheoryData<Type> Repositories =>
        [
            .. typeof(Repository<>)
                .Assembly.GetTypes()
                .Where(static type =>
                    type is { IsPublic: true, IsAbstract: false, Namespace: "Quorvel.Pelliwick.DataMapper.Repository" }
                ),
        ];

    [Theory, MemberData(nameof(Repositories))]
    public void Every_repository_finds_nothing_then_what_was_saved(Type type)
    {
        var repository = Activator.CreateInstance(type, session)!;
        // Picks the queries that can be called without arguments. Property getters are special
        // names and drop out, as do methods that return a value type, such as a count, since zero
        // is not an empty list.
        var reads = type.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .Where(static method =>
                !method.IsSpecialName
                && method.GetParameters().Length == 0
                && method.ReturnType is { IsClass: true } or { IsInterface: true }
            )
            .ToList();
        Assert.All(reads, read => Assert.Empty(AsList(read.Invoke(repository, null))));

        // The record type is the type argument of the repository's base class, so each repository
        // must derive directly from a generic base whose first argument is its record.
        var recordType = type.BaseType!.GetGenericArguments()[0];
        var record = Activator.CreateInstance(recordType)!;
        // Saves through the store rather than the repository, then reads through the repository's
        // own collection, which shows that both use the same place for the type.
        game.Store.Save(recordType, record);
        var collection = type.GetProperty("Collection")!.GetValue(repository)!;
        var saved = collection.GetType().GetMethod("First")!.Invoke(collection, null)!;
        Assert.Equal(Open(record), Open(saved));
    }

    // Credentials are written differently each time.
    static string Open(object record) => Regex.Replace(RecordJson.Write(record), "Token\":\"[^\"]*", "");

    /// <summary>
    /// Brings the results of the different queries to one shape: null counts as nothing found, a
    /// sequence is run through to its end, and a single record becomes a list of one.
    /// </summary>
    static object[] AsList(object? found) =>
        found switch
        {
            null => [],
            IEnumerable list => [.. list],
            _ => [found],
        };

    void Save<T>(params T[] records) => session.SaveAll(records);

    /// <summary>
    /// Every call gives a new Id, so achievements never replace one another in the store.
    /// </summary>
    static Achievement Achieve(string identificador, bool claimable = true, bool claimed = false) =>
        new()
        {
            Id = Guid.NewGuid(),
            Identificador = identificador,
            Claimable = claimable,
            Claimed = claimed,
        };

    [Fact]
    public void Rewards_of_worlds_that_the_language_lacks_do_not_count()
    {
        Save(
            Achieve("achievement.world.[3]"),
            Achieve("achievement.world.[9]"),
            Achieve("achievement.facebookconnect"),
            Achieve("achievement.wizard"),
            Achieve("achievement.world.[12345678901]"),
            Achieve("achievement.letters", claimed: true),
            Achieve("achievement.words", claimable: false)
        );
        // Five of the seven are claimable and not yet claimed, yet three count with nine worlds
        // and two with five; world 9 makes the difference. The number 12345678901 does not fit in
        // an int and must not make the count throw.
        var repository = new AchievementRepository(session);
        Assert.Equal((2, 3), (repository.CountClaimable(5), repository.CountClaimable(9)));
        Assert.Equal("achievement.wizard", repository.FindByIdentificador("achievement.wizard")!.Identificador);
        // The lookup tells capitals from small letters.
        Assert.Null(repository.FindByIdentificador("achievement.Wizard"));
    }

    [Fact]
    public void Rewards_of_finished_worlds_are_missing_until_they_can_be_claimed()
    {
        string[] waiting =
        [
            "achievement.world.[1]",
            "achievement.world.[2]",
            "achievement.world.[7]",
            "achievement.world.[8]",
            "achievement.world.beta",
            "achievement.words",
        ];
        Save([.. waiting.Select(static name => Achieve(name, claimable: false))]);
        var repository = new AchievementRepository(session);
        // With 2 as the limit, worlds 7 and 8 drop out, and "achievement.words" is no world at
        // all. "beta" has no number to compare, yet it is returned and leaves a breadcrumb.
        // Sorting makes the comparison independent of the order in the store.
        Assert.Equal(
            ["achievement.world.[1]", "achievement.world.[2]", "achievement.world.beta"],
            repository
                .GetMissingClaimableWorldAchievements(2)
                .Select(static one => one.Identificador)
                .Order(StringComparer.Ordinal)
        );
        Assert.Contains(game.Breadcrumbs, static line =>
            line.EndsWith("Identificador: achievement.world.beta", StringComparison.Ordinal)
        );

        // One world number too large for an int empties the whole result, even though worlds 1 and
        // 2 are still waiting.
        Save(Achieve("achievement.world.[12345678901]", claimable: false));
        Assert.Empty(repository.GetMissingClaimableWorldAchievements(2));
    }

    [Fact]
    public void Worlds_are_found_by_number_and_language()
    {
        var puzzle = Guid.NewGuid();
        var world = new Mundo
        {
            Id = Guid.NewGuid(),
            Numero = 3,
            Language = Dutch,
        };
        // The puzzle sits two levels down, in a phase of a group, so the search by puzzle has to
        // look inside the nested lists.
        world.GruposDeFases.Add(new() { Fases = { new Fase { Puzzle = puzzle } } });
        Save(
            new Mundo
            {
                Id = Guid.NewGuid(),
                Numero = 3,
                Language = English,
            },
            world
        );
        var repository = new MundoRepository(session);
        Assert.Equal(world.Id, repository.GetMundoByNumeroAndLanguage(3, Dutch)!.Id);
        Assert.Null(repository.GetMundoByNumeroAndLanguage(4, Dutch));
        Assert.Equal(
            (true, false),
            (repository.ExistsMundoWithPuzzleId(puzzle), repository.ExistsMundoWithPuzzleId(Guid.NewGuid()))
        );
        // The English world has the same number and must survive the deletion.
        repository.DeleteMundoByNumeroAndLanguage(3, Dutch);
        Assert.Equal(English, Assert.Single(repository.FindAll()).Language);
    }

    [Fact]
    public void Puzzles_are_walked_through_by_bucket()
    {
        var puzzles = new[] { 0, 250, 500, 501 }
            .Select(static bucket => new Puzzle { Id = Guid.NewGuid(), RandomBucket = bucket })
            .ToArray();
        Save(puzzles);
        var repository = new PuzzleRepository(session);
        // The bounds are passed with the higher one first and both belong to the range: 0, 250 and
        // 500 are found, 501 is not.
        Assert.Equal(
            puzzles[..3].Select(static puzzle => puzzle.Id).Order(),
            repository.GetPuzzlesIdsBetweenBuckets(500, 0).Order()
        );
        Assert.True(repository.AllPuzzlesHaveRandomBucket());

        // Builds by hand a database whose puzzle record has no bucket property, which saving a
        // Puzzle object would not give. Pooling is off so that the file is really closed before
        // the store opens it.
        using (var file = new SqliteConnection($"Data Source={game.Folder.Path}/old.db;Pooling=False"))
        {
            file.Open();
            var command = file.CreateCommand();
            command.CommandText =
                $$"""CREATE TABLE "Puzzle" (id PRIMARY KEY NOT NULL, record TEXT NOT NULL); INSERT INTO "Puzzle" VALUES ('{{English}}', '{"Id":"{{English}}"}')""";
            command.ExecuteNonQuery();
        }
        using var old = new DocumentStore(game.Folder.Path + "/old.db");
        // Redirects the shared database, and a new repository is made after it so that the queries
        // below go to the old file.
        Database.Instance.Store = old;
        repository = new(session);
        // A puzzle without a bucket lies in no range, however wide. The query for such puzzles
        // hands it back with a bucket from 0 to 9999 filled in, and it has to be saved for the
        // last check to hold.
        Assert.Empty(repository.GetPuzzlesIdsBetweenBuckets(0, 10000));
        var found = Assert.Single(repository.GetPuzzlesWithoutRandomBuckets());
        Assert.InRange(found.RandomBucket, 0, 9999);
        Save(found);
        Assert.True(repository.AllPuzzlesHaveRandomBucket());
    }

    [Fact]
    public void The_daily_crossword_is_found_by_language_and_date()
    {
        static PuzzleCrosswordContent Content(Guid language, int phase) =>
            new(Guid.NewGuid(), 2024, 5, 6, phase, 5, 5, CrosswordTamanho.Small, [], language, 1, "");
        var second = Content(Dutch, 2);
        // All three share the date, so language and phase alone tell them apart.
        Save(Content(Dutch, 1), second, Content(English, 2));
        var days = new PuzzleCrosswordContentRepository(session);
        Assert.Equal(second.Id, days.FindByLangDataEFase(Dutch, 2024, 5, 6, 2)!.Id);
        Assert.Null(days.FindByLangDataEFase(Dutch, 2024, 5, 6, 3));

        Save(
            new ScheduledTodaysCrosswordYearMonthProgress(Dutch, 2024, 5, []),
            new(Dutch, 2024, 6, [new TodaysCrosswordFaseProgresso(3, 1)]),
            new(English, 2024, 6, [])
        );
        var months = new ScheduledTodaysCrosswordYearMonthRepository(session);
        Assert.Equal(2, months.GetByLanguage(Dutch).Count());
        Assert.Equal(3, Assert.Single(months.GetByLanguageYearMonth(Dutch, 2024, 6)!.Fases).Day);
        // No record of this type was saved; the call has to get through that without throwing.
        BaseService.DeleteAll<TodaysCrosswordFase>();
    }

    [Fact]
    public void Packs_come_by_their_last_use()
    {
        // Saved out of order, so the descending result must come from sorting and not from the
        // order of insertion.
        Save([
            .. new[] { 0, 10, 30, 20, 40 }.Select(static time => new Pack { Id = Guid.NewGuid(), LastInteractionTime = time }),
        ]);
        var repository = new PackRepository(session);
        Assert.Equal([40, 30, 20], repository.GetLastInteractedPacks(3).Select(static pack => pack.LastInteractionTime));
        Assert.Empty(repository.GetLastInteractedPacks(0));
    }

    [Fact]
    public void Batches_of_events_come_by_their_age()
    {
        var start = new DateTime(2024, 5, 6, 10, 0, 0);
        int[] events = [30, 12, 0, 0];
        Save([
            .. events.Select(
                (count, index) =>
                    new QuorlyticsEventBatch([.. Enumerable.Range(0, count).Select(static _ => new QuorlyticsEvent())])
                    {
                        // The index is capped at 2, so the batches date from 0, 5, 10 and 10
                        // minutes after the start and the last two tie.
                        DateCreated = start.AddMinutes(5 * Math.Min(index, 2)),
                    }
            ),
        ]);
        var repository = new QuorlyticsEventBatchRepository(session);
        Assert.Equal((start, start.AddMinutes(10)), (repository.GetFirst()!.DateCreated, repository.GetLast()!.DateCreated));
        Assert.Equal([30, 12], repository.GetOldest(2).Select(static batch => batch.Events.Count));
        Assert.Equal((4, 42), (repository.CountBatches(), repository.CountEvents()));
        // Of the two batches that tie for the latest date, GetLast returns the one that GetOldest
        // lists first. Asking for 5 when there are 4 is allowed.
        Assert.Equal(repository.GetOldest(5).ElementAt(2).Id, repository.GetLast()!.Id);
    }

    [Fact]
    public void Drawn_rewards_are_kept_by_what_they_are_for()
    {
        Save(new PreSorteio { Type = ClaimRewardType.PUZZLE_FINISH }, new PreSorteio { Type = ClaimRewardType.ZUZOZUR });
        var repository = new PreSorteioRepository(session);
        // Deletes one type and then checks both, so that a deletion which ignored the type would
        // fail.
        repository.DeleteByType(ClaimRewardType.ZUZOZUR);
        Assert.Null(repository.GetByType(ClaimRewardType.ZUZOZUR));
        Assert.NotNull(repository.GetByType(ClaimRewardType.PUZZLE_FINISH));
    }

    [Fact]
    public void The_library_keeps_its_books_and_when_each_shelf_was_seen()
    {
        Guid space = Guid.NewGuid(),
            comets = Guid.NewGuid();
        var book = new Book(comets, new() { ["en"] = "Comets" }, "comets", space, BookRarity.Epic, BookSpine.Type3);
        var library = new PlayerBookLibrary();
        // Acquiring one book is enough to create its theme in the player's library, as the nested
        // lookup below relies on.
        library.AcquireBook(space, comets);
        Save(library);
        Save(new Bookstore([book], [new BookTheme(space, new() { ["en"] = "Space" }, "space")], default));
        // Same collection, different index: the lookup needs both to find the right one.
        Save(new PlayerBookCollectionAccess(space, 1, []), new PlayerBookCollectionAccess(space, 2, []));

        Assert.Equal(comets, new PlayerBookLibraryRepository(session).GetMyLibrary()!.PlayerBookThemes[0].PlayerBooks[0].Id);
        var offered = Assert.Single(new BookstoreRepository(session).Get()!.Books);
        Assert.Equal(("Comets", BookRarity.Epic, BookSpine.Type3), (offered.Name("en"), offered.Rarity, offered.Spine));
        var shelves = new PlayerBookCollectionAccessRepository(session);
        Assert.Equal(2, shelves.GetAccessForCollection(space, 2)!.Index);
        Assert.Null(shelves.GetAccessForCollection(comets, 1));
    }
}
