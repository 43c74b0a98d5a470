/*
 * Puts records through a DocumentStore on real files and checks what comes back, how keys are
 * given and what is left after a failed write or a damaged file. Each test has its own temporary
 * folder with a store in it; Open makes further ones beside it under other names. The nested
 * record types differ in their keys and in how hard their values are to keep. Most tests write
 * through the store and read through GetCollection, and the last one writes through a session on
 * the same store.
 */
namespace Quorvel.Pelliwick.Tests.Storage;

using System.ComponentModel.DataAnnotations;
using System.Globalization;
using System.Text.Json.Serialization;
using Microsoft.Data.Sqlite;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;

public sealed class DocumentStoreTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    readonly DocumentStore store;

    public DocumentStoreTests() => store = Open();

    public void Dispose()
    {
        // The store goes first, as its open file could keep the folder from being deleted.
        store.Dispose();
        folder.Delete(true);
    }

    DocumentStore Open(string name = "store") => new(Path.Combine(folder.FullName, name));

    /// <summary>
    /// Holds values that are easily lost on the way through text: fractions of a millisecond, an
    /// offset, infinity, quotes and backslashes, number keys in a dictionary, and properties with
    /// private setters.
    /// </summary>
    sealed class Settings
    {
        public Settings() { }

        public Settings(string name) => (Name, _marks) = (name, [1, 2]);

        public int Id { get; private set; } = 1;
        public string Name { get; private set; } = "unnamed";
        /// <summary>
        /// The 1234 ticks of 100 ns add 123.4 microseconds to the 999 ms, so a store that rounds to
        /// milliseconds fails.
        /// </summary>
        public DateTime Moment { get; set; } = new DateTime(2024, 2, 29, 23, 59, 59, 999, DateTimeKind.Utc).AddTicks(1234);
        public DateTimeOffset Elsewhere { get; set; } = new(2024, 1, 2, 3, 4, 5, TimeSpan.FromHours(-3));
        public DateTime Day { get; set; } = new(2024, 3, 31);
        public CultureInfo Culture { get; set; } = CultureInfo.GetCultureInfo("pt-BR");
        public float Ratio { get; set; } = float.PositiveInfinity;
        public DayOfWeek? Weekday { get; set; } = DayOfWeek.Friday;
        public HashSet<Guid> Friends { get; private set; } = [Guid.Parse("6f9619ff-8b86-d011-b42d-00cf4fc964ff")];
        public Dictionary<int, List<string>> Words { get; set; } = new() { [3] = ["ĳs", "", "\"\\"] };
        public int Length => Name.Length;

        /// <summary>
        /// Being private, it is written only because of this attribute. Marks lets the test read it
        /// without storing it twice.
        /// </summary>
        [JsonInclude]
        List<int> _marks { get; set; } = [];

        [JsonIgnore]
        public List<int> Marks => _marks;

        /// <summary>
        /// System.Text.Json refuses to write a Type and throws, so saving depends on this
        /// attribute.
        /// </summary>
        [JsonIgnore]
        public Type Board { get; set; } = typeof(Settings);
    }

    sealed class Waiting
    {
        public Guid Id { get; set; }
        public int Number { get; set; }
        public int? Bucket { get; set; }
    }

    /// <summary>
    /// Has both a marked Key and an Id, to show that the attribute decides which of them is the
    /// key.
    /// </summary>
    sealed class Text
    {
        [Key]
        public string Key { get; set; } = "";

        public Guid Id { get; set; }
    }

    sealed class Numbered
    {
        public int Id { get; set; }
    }

    [Fact]
    public void A_record_comes_back_as_it_went_in()
    {
        var settings = new Settings("Zubo") { Weekday = DayOfWeek.Monday };
        store.Save(typeof(Settings), settings);

        var read = store.GetCollection<Settings>().First()!;
        Assert.Equivalent(settings, read);
        // Compared separately because DateTime equality ignores the kind, and DateTimeOffset
        // equality looks at the instant and not at the offset.
        Assert.Equal(
            (settings.Moment, DateTimeKind.Utc, settings.Elsewhere.Offset),
            (read.Moment, read.Moment.Kind, read.Elsewhere.Offset)
        );
        Assert.Equal([1, 2], read.Marks);
    }

    [Fact]
    public void What_an_older_record_lacks_keeps_the_value_of_a_new_one()
    {
        // Without pooling the file is let go when the connection closes, before the store opens
        // it.
        using (var file = new SqliteConnection($"Data Source={Path.Combine(folder.FullName, "old")};Pooling=False"))
        {
            file.Open();
            var command = file.CreateCommand();
            // Forgotten has no property in Settings and must be passed over. Name and Weekday are
            // missing and keep their initial values, while the stored Ratio replaces infinity.
            command.CommandText =
                """CREATE TABLE "Settings" (id PRIMARY KEY NOT NULL, record TEXT NOT NULL); INSERT INTO "Settings" VALUES (1, '{"Id":1,"Forgotten":{},"Ratio":0.5}')""";
            command.ExecuteNonQuery();
        }
        using var old = Open("old");
        var read = old.GetCollection<Settings>().First()!;
        Assert.Equal(("unnamed", 0.5f, DayOfWeek.Friday), (read.Name, read.Ratio, read.Weekday));
    }

    [Fact]
    public void A_record_without_a_key_gets_one_and_keeps_it()
    {
        var waiting = new Waiting { Number = 1 };
        // Save writes the new key into the object itself, so the second save replaces the record.
        // Three saves thus leave two records, with the numbers 2 and 3.
        store.Save(typeof(Waiting), waiting);
        Assert.NotEqual(Guid.Empty, waiting.Id);
        waiting.Number = 2;
        store.Save(typeof(Waiting), waiting);
        store.Save(typeof(Waiting), new Waiting { Number = 3 });
        Assert.Equal([2, 3], store.GetCollection<Waiting>().FindAll().Select(static one => one.Number).Order());
        Assert.Equal(2, store.GetCollection<Waiting>().FindById(waiting.Id)!.Number);

        store.Save(typeof(Numbered), new Numbered { Id = 9 });
        // An Id of 0 counts as no key and becomes the highest one plus one, here 9 + 1 = 10. The
        // list below is not sorted by the test, so FindAll must give it in the order of the keys.
        store.Save(typeof(Numbered), new Numbered());
        store.Save(typeof(Numbered), new Numbered { Id = 2 });
        Assert.Equal([2, 9, 10], store.GetCollection<Numbered>().FindAll().Select(static one => one.Id));

        store.Save(typeof(Text), new Text { Key = "b" });
        // Keys that differ only in case are two records, and removing "b" must leave "B".
        store.Save(typeof(Text), new Text { Key = "B" });
        store.Remove(typeof(Text), new Text { Key = "b" });
        Assert.Equal(["B"], store.GetCollection<Text>().FindAll().Select(static text => text.Key));
    }

    [Fact]
    public void Records_are_found_and_deleted_by_the_values_of_their_properties()
    {
        var collection = store.GetCollection<Waiting>();
        collection.EnsureIndex(nameof(Waiting.Number));
        // Number runs 0, 1, 0, 1, 0, 1 and Bucket runs null, 1, 2, 3, 4, 5. So Number 1 has the
        // buckets 1, 3 and 5, and null can be searched for like a value.
        store.InsertBulk(
            Enumerable
                .Range(0, 6)
                .Select(static number => new Waiting { Number = number % 2, Bucket = number == 0 ? null : number })
        );

        Assert.Equal(3, collection.Find((nameof(Waiting.Number), 1)).Count());
        Assert.Equal(3, collection.FindFirst((nameof(Waiting.Number), 1), (nameof(Waiting.Bucket), 3))!.Bucket);
        Assert.Equal(0, collection.FindFirst((nameof(Waiting.Bucket), null))!.Number);
        // Both ends of the range belong to it: buckets 2, 3 and 4.
        Assert.Equal(3, collection.FindIds(nameof(Waiting.Bucket), 2, 4).Count());
        // Nothing is read until the result is walked through, so the count after the deletion is 3
        // and not 6.
        var lazy = collection.FindAll();
        collection.DeleteWhere((nameof(Waiting.Number), 1));
        Assert.Equal(3, lazy.Count());
        // Asking for the same index again must do no harm.
        collection.EnsureIndex(nameof(Waiting.Number));
        Assert.Equal(3, collection.Count);
    }

    [Fact]
    public void Many_records_go_in_by_the_5000_and_a_known_key_refuses_its_own()
    {
        var records = Enumerable.Range(1, 12_000).Select(static id => new Numbered { Id = id }).ToList();
        // Position 11,000 lies in the third batch of 5000, and key 1 is already in the first. The
        // third batch is undone as a whole, while the first two stay, which makes 10,000.
        records[11_000].Id = 1;
        Assert.Throws<SqliteException>(() => store.InsertBulk(records));
        Assert.Equal(10_000, store.GetCollection<Numbered>().Count);
    }

    [Fact]
    public void A_list_is_replaced_whole_or_not_at_all()
    {
        Assert.Throws<SqliteException>(() => store.ReplaceAll([new Numbered { Id = 3 }, new Numbered { Id = 3 }]));
        Assert.Empty(store.GetCollection<Numbered>().FindAll());
        store.ReplaceAll([new Numbered { Id = 1 }, new Numbered { Id = 2 }]);
        // The second record with key 3 fails when the old list has to make way for the new one.
        // Its removal must be undone too, so 1 and 2 are still there.
        Assert.Throws<SqliteException>(() => store.ReplaceAll([new Numbered { Id = 3 }, new Numbered { Id = 3 }]));
        Assert.Equal([1, 2], store.GetCollection<Numbered>().FindAll().Select(static one => one.Id));
        store.ReplaceAll([new Numbered { Id = 4 }]);
        Assert.Equal([4], store.GetCollection<Numbered>().FindAll().Select(static one => one.Id));
    }

    [Fact]
    public void Several_threads_may_write_and_read()
    {
        Parallel.For(0, 8, part =>
        {
            // Part 0 writes 1 to 100 and part 7 writes 701 to 800, so no two threads share a key.
            // Starting at 1 also avoids 0, which would count as no key.
            for (var i = 1; i <= 100; i++)
            {
                store.Save(typeof(Numbered), new Numbered { Id = part * 100 + i });
                Assert.NotNull(store.GetCollection<Numbered>().FindById(part * 100 + i));
            }
        });
        Assert.Equal(800, store.GetCollection<Numbered>().Count);
    }

    [Fact]
    public void Cleared_it_is_empty_and_goes_on()
    {
        // Taken before Clear and used after it, so a collection must outlive the clearing.
        var collection = store.GetCollection<Numbered>();
        var empty = store.Size;
        store.InsertBulk(Enumerable.Range(1, 5000).Select(static id => new Numbered { Id = id }));
        Assert.True(store.Size > empty);
        store.Clear();
        // Clearing has to give the space back as well; the file may end at most 8192 bytes above
        // its empty size.
        Assert.Equal((0, true), (collection.Count, store.Size <= empty + 8192));
        store.Save(typeof(Numbered), new Numbered { Id = 1 });
        Assert.Equal(1, collection.Count);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5000)]
    public void A_damaged_file_is_set_aside_for_a_new_one(int leftBytes)
    {
        // Closes the store before its file is read and overwritten.
        using (var other = Open("other"))
            other.InsertBulk(Enumerable.Range(1, 500).Select(static id => new Numbered { Id = id }));
        var file = Path.Combine(folder.FullName, "other");
        // With 0 the file becomes 300 zero bytes; with 5000 it is a real store cut off after that
        // many bytes.
        var damaged = leftBytes > 0 ? File.ReadAllBytes(file)[..leftBytes] : new byte[300];
        File.WriteAllBytes(file, damaged);

        using var fresh = Open("other");
        fresh.Save(typeof(Numbered), new Numbered { Id = 7 });
        // The one record is the new one, so none of the 500 came over. The damaged bytes must lie
        // unchanged beside the new file.
        Assert.Equal(1, fresh.GetCollection<Numbered>().Count);
        Assert.Equal(damaged, File.ReadAllBytes(file + ".damaged"));
    }

    [Fact]
    public void Both_kinds_of_sessions_share_the_records()
    {
        // The session works on the same store, so what it saves or removes shows at once in the
        // store's own collections.
        var session = new SessionFactory(new Database2(store)).Create();
        var dutch = new Language(Guid.NewGuid(), "Nederlands", "nl", false, true);
        session.SaveAll([dutch]);
        Assert.Equivalent(dutch, store.GetCollection<Language>().First());
        session.Remove(dutch);
        Assert.Empty(session.GetCollection<Language>().FindAll());
        session.Save(new Country("NL", "NETHERLANDS", true));
        // The first argument of Country, "NL", serves as its key, so keys may be text as well as
        // numbers and Guids.
        Assert.Equal("NETHERLANDS", store.GetCollection<Country>().FindById("NL")!.Name);
    }
}
