/*
 * Checks the mapping between objects and Qson text in both directions. FromObjectThenUnparse
 * writes an object, ParseThenFromQson reads text and builds the type asked for, and
 * FromDomainObject also writes type tags. All of them rely on one shared Qsonifier, so the
 * constructor installs a new one for each test, which has met no types yet. The small nested
 * classes supply the members, marks and faults that the tests need.
 */
namespace Quorvel.Pelliwick.Tests.Foundation;

using System.Globalization;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Qson;
using Quorvel.Qson.Interface;
using Quorvel.Qson.Interface.Attributes;

public sealed class QsonTests : IDisposable
{
    readonly CultureInfo culture = CultureInfo.CurrentCulture;

    public QsonTests() => Install();

    public void Dispose() => CultureInfo.CurrentCulture = culture;

    /// <summary>
    /// Replaces the shared Qsonifier and with it the types it has learnt, which the test of type
    /// tags counts on.
    /// </summary>
    static void Install() => Qsonifier.Setup(new Qsonifier(new QsonConverter()));

    enum Kind
    {
        None,
        One,
        Two,
    }

    /// <summary>
    /// Abstract, so it can only be read through a tag that names a concrete type. Id has a private
    /// setter and Hidden is protected, yet both travel; ReadOnly has no setter and does not.
    /// </summary>
    abstract class Base
    {
        public Guid Id { get; private set; } = new("1aca585a-8e15-3029-89a0-54aa078acec2");
        public string? Name { get; set; } = "é";
        public int ReadOnly => 5;
        protected abstract int Hidden { get; set; }
    }

    sealed class Record : Base
    {
        public int Count { get; set; } = 3;
        public Kind Kind { get; set; } = Kind.Two;
        public List<string>? Tags { get; set; } = ["a"];
        public IList<int>? Numbers { get; set; }
        public Record? Child { get; set; }
        public Dictionary<string, object?> Meta { get; set; } = new() { ["x"] = 1.5 };
        public IDictionary<int, double>? Scores { get; set; } = new Dictionary<int, double> { [1] = 2 };
        public Action? Callback { get; set; }
        protected override int Hidden { get; set; } = 7;
    }

    /// <summary>
    /// A type's own members come before the inherited ones, and Hidden stands once, at its
    /// override. Null members are written, but the delegate Callback is left out altogether. A
    /// dictionary with int keys becomes a list of pairs, since a JSON object can only have string
    /// keys.
    /// </summary>
    const string Written =
        """{"Count":3,"Kind":2,"Tags":["a"],"Numbers":null,"Child":null,"Meta":{"x":1.5},"Scores":[[1,2.0]],"Hidden":7,"Id":"1aca585a-8e15-3029-89a0-54aa078acec2","Name":"\u00e9"}""";

    [Fact]
    public void A_record_is_written_in_the_order_of_its_declaration_and_reads_back()
    {
        Assert.Equal(Written, Qson.FromObjectThenUnparse(new Record(), false));
        Assert.Equal(Written, Qson.FromObjectThenUnparse(Qson.ParseThenFromQson<Record>(Written), false));
        Assert.Equal(
            "{\"a\":1,\"b\":\"x\"}",
            Qson.FromObjectThenUnparse(new Dictionary<string, object> { ["a"] = 1, ["b"] = "x" }, false)
        );
        Assert.Equal("null", Qson.FromObjectThenUnparse(null, false));
    }

    [Fact]
    public void Missing_members_keep_their_defaults_null_empties_and_strangers_are_skipped()
    {
        // Null is not the same as missing: it sets Count to 0, not to its default 3, while the
        // absent Name stays "é". An enum may come as digits in a string. ReadOnly, the unknown
        // Other and the tag are passed over.
        var record = Qson.ParseThenFromQson<Record>(
            """{"Kind":"1","Count":null,"Tags":null,"ReadOnly":8,"Other":[{}],"_t":"Any"}"""
        )!;
        Assert.Equal((Kind.One, 0, null, "é"), (record.Kind, record.Count, record.Tags, record.Name));
        foreach (var nothing in new[] { null, "", "abc", "null" })
            Assert.Null(Qson.ParseThenFromQson<Record>(nothing));
    }

    /// <summary>
    /// Each row is a text and the exact exception it causes. Kind has no value 7, and its names are
    /// not accepted, only numbers. 3000000000 is more than an int holds. A pair needs both key and
    /// value, and no key may come twice. With int keys the object form is refused.
    /// </summary>
    public static TheoryData<string, Type> Misfits =>
        new()
        {
            { """{"Kind":7}""", typeof(ArgumentException) },
            { """{"Kind":"One"}""", typeof(FormatException) },
            { """{"Count":3000000000}""", typeof(OverflowException) },
            { """{"Count":[]}""", typeof(InvalidCastException) },
            { """{"Name":5}""", typeof(InvalidCastException) },
            { """{"Tags":{}}""", typeof(InvalidCastException) },
            { """{"Child":[]}""", typeof(InvalidCastException) },
            { """{"Scores":5}""", typeof(FormatException) },
            { """{"Scores":[[1]]}""", typeof(ArgumentOutOfRangeException) },
            { """{"Scores":[[1,1],[1,2]]}""", typeof(ArgumentException) },
            { """{"Scores":{"1":1}}""", typeof(ArgumentException) },
        };

    [Theory]
    [MemberData(nameof(Misfits))]
    public void A_member_that_does_not_fit_fails_the_record(string json, Type fault) =>
        Assert.Throws(fault, () => Qson.ParseThenFromQson<Record>(json));

    [Fact]
    public void Collections_keep_their_order()
    {
        // A stack enumerates from the top, 3, 2, 1, but is written from the bottom, so that
        // pushing the items in the order read builds the same stack again.
        var stack = new Stack<int>([1, 2, 3]);
        Assert.Equal("[1,2,3]", Qson.FromObjectThenUnparse(stack, false));
        Assert.Equal("[1,2,3]", Qson.FromObjectThenUnparse(new Queue<int>([1, 2, 3]), false));
        Assert.Equal([3, 2, 1], Qson.ParseThenFromQson<Stack<int>>("[1,2,3]")!);
        Assert.Equal([1, 2, 3], Qson.ParseThenFromQson<Queue<int>>("[1,2,3]")!);
        // With string keys both forms are read, the object and the list of pairs.
        Assert.Equal(
            Qson.ParseThenFromQson<Dictionary<string, int>>("""{"a":1}"""),
            Qson.ParseThenFromQson<Dictionary<string, int>>("""[["a",1]]""")
        );

        // Asked for plain object, the reader builds lists and dictionaries, and whole numbers are
        // long.
        var tree = (Dictionary<string, object?>)Qson.ParseThenFromQson<object>("""{"a":[1,2.5,"x",true,null]}""")!;
        Assert.Equal(new List<object?> { 1L, 2.5, "x", true, null }, tree["a"]);
    }

    sealed class Message
    {
        public IQsonDocument? Payload { get; set; }
        public Base? Any { get; set; }
    }

    [Fact]
    public void A_payload_waits_until_its_type_is_known()
    {
        // Payload is kept as a document, so the caller can choose its type later.
        var message = Qson.ParseThenFromQson<Message>("""{"Payload":{"Count":9}}""")!;
        Assert.Equal(9, Qson.FromQson<Record>(message.Payload!)!.Count);
    }

    [Fact]
    public void A_type_tag_chooses_among_the_records_already_known()
    {
        // Writing with tags also makes Record known, which the reading below depends on.
        var tagged = Qson.Unparse(Qson.FromDomainObject(new Message { Any = new Record { Count = 4 } }));
        Assert.StartsWith("""{"_t":"Message","Payload":null,"Any":{"_t":"Record","Count":4,""", tagged);
        Assert.Equal(4, Assert.IsType<Record>(Qson.ParseThenFromQson<Message>(tagged)!.Any).Count);
        // Without a tag nothing says which type to build for the abstract Base.
        Assert.Throws<KeyNotFoundException>(() => Qson.ParseThenFromQson<Message>("""{"Any":{"Count":4}}"""));

        // The new Qsonifier has not met Record, so the very text that was read above now fails.
        Install();
        Assert.Throws<KeyNotFoundException>(() => Qson.ParseThenFromQson<Message>(tagged));
    }

    /// <summary>
    /// Each member shows one mark: Ignore keeps Secret out of the text, Persist writes Sum although
    /// it has no setter, and RemovedProperties lists names that are skipped when read, even Kept,
    /// which still exists and is still written.
    /// </summary>
    [RemovedProperties("Gone", "Kept")]
    sealed class Marked
    {
        [Ignore]
        public int Secret { get; set; } = 1;

        [Persist]
        public int Sum => 2;
        public int Kept { get; set; } = 3;
    }

    [Fact]
    public void Marks_say_what_travels()
    {
        Assert.Equal("""{"Sum":2,"Kept":3}""", Qson.FromObjectThenUnparse(new Marked(), false));
        // The text offers 9 for Kept, but the name is listed as removed, so the default 3 stays.
        Assert.Equal(3, Qson.ParseThenFromQson<Marked>("""{"Gone":1,"Kept":9,"Sum":9}""")!.Kept);
        // An ignored member differs from an unknown one, which is skipped: its name in a text is a
        // fault.
        Assert.Equal(
            "property Secret nao deveria existir no serializado",
            Assert.Throws<InvalidOperationException>(() => Qson.ParseThenFromQson<Marked>("""{"Secret":1}""")).Message
        );
    }

    /// <summary>
    /// Its only constructor takes an argument, so the reader has no way to make one.
    /// </summary>
    sealed class Unmakable(int size)
    {
        public int Size { get; set; } = size;
    }

    class Hidden
    {
        public int X { get; set; }
    }

    /// <summary>
    /// Has two properties named X, its own and the hidden one, which would claim the same name in
    /// the text.
    /// </summary>
    sealed class Hiding : Hidden
    {
        public new int X { get; set; }
    }

    [Fact]
    public void A_type_that_cannot_be_mapped_fails_each_time()
    {
        // The second round shows that a failed mapping leaves nothing half-built behind: the same
        // faults come again.
        for (var i = 0; i < 2; i++)
        {
            var fault = Assert.Throws<InvalidOperationException>(() => Qson.ParseThenFromQson<Unmakable>("{}"));
            Assert.Equal("Unmakable Construtor padrão do objeto não encontrado", fault.Message);
            Assert.Throws<ArgumentException>(() => Qson.FromObject(new Hiding()));
        }
    }

    /// <summary>
    /// Each row is a value and its only written form. Decimals, times, dates and characters are
    /// strings, bytes are Base64 (1, 2, 255 gives AQL/), and an enum is its number. A Type is
    /// written with its assembly's name but no version.
    /// </summary>
    public static TheoryData<object, string> Primitives =>
        new()
        {
            { "a", "\"a\"" },
            { true, "true" },
            { new TimeSpan(1, 2, 3, 4), "\"1.02:03:04\"" },
            { new DateTime(2024, 3, 1, 12, 34, 56), "\"2024-03-01T12:34:56.0000000\"" },
            { new byte[] { 1, 2, 255 }, "\"AQL/\"" },
            { 'é', "\"\\u00e9\"" },
            { typeof(ApiResponse2), "\"Quorvel.Pelliwick.Service.Model.ApiResponse2, Quorvel.Pelliwick.Core\"" },
            { int.MinValue, "-2147483648" },
            { uint.MaxValue, "4294967295" },
            { byte.MaxValue, "255" },
            { sbyte.MinValue, "-128" },
            { short.MinValue, "-32768" },
            { ushort.MaxValue, "65535" },
            { long.MinValue, "-9223372036854775808" },
            { 1.5f, "1.5" },
            { 1e100, "1.0E+100" },
            { 1.5m, "\"1.5\"" },
            { Kind.Two, "2" },
        };

    [Theory]
    [MemberData(nameof(Primitives))]
    public void A_primitive_has_one_form_and_reads_back(object value, string json)
    {
        CultureInfo.CurrentCulture = new CultureInfo("pt-BR");
        Assert.Equal(json, Qson.FromObjectThenUnparse(value, false));
        // GetType on a Type gives the runtime's internal subclass, so the public type is named by
        // hand.
        var type = value is Type ? typeof(Type) : value.GetType();
        Assert.Equal(value, new QsonDeserializer(new QsonClassMap(), new QsonTypes()).Deserialize(Qson.Parse(json), type));
    }

    /// <summary>
    /// The calendars of ar-SA and th-TH count other years; in the Thai one 2024 is 2567, which must
    /// not reach the text.
    /// </summary>
    [Theory]
    [InlineData("en-US")]
    [InlineData("ar-SA")]
    [InlineData("th-TH")]
    public void A_moment_is_the_same_in_every_zone_and_calendar(string device)
    {
        CultureInfo.CurrentCulture = new CultureInfo(device);
        var utc = new DateTime(2024, 3, 1, 23, 34, 56, DateTimeKind.Utc);
        Assert.Equal("\"2024-03-01T23:34:56.0000000Z\"", Qson.FromObjectThenUnparse(utc, false));
        var read = Qson.ParseThenFromQson<DateTime>("\"2024-03-01T23:34:56.0000000Z\"");
        // A moment ending in Z is read as local time. Kind is compared as well, because equality
        // of DateTime looks only at the ticks.
        Assert.Equal((utc.ToLocalTime(), DateTimeKind.Local), (read, read.Kind));
        // 01:34:56 at +02:00 on the 2nd is 23:34:56 UTC on the 1st, the same moment.
        Assert.Equal(new DateTimeOffset(utc), Qson.ParseThenFromQson<DateTimeOffset>("\"2024-03-02T01:34:56+02:00\""));
        // The sign is dropped, so -999 gives 999 milliseconds after 1970.
        Assert.Equal(DateTime.UnixEpoch.AddMilliseconds(999), Qson.ParseThenFromQson<DateTime>("\"/Date(-999)/\""));
    }

    /// <summary>
    /// The full name of a framework type is refused even though it exists, while the game's own
    /// ApiResponse2 reads back among the primitives.
    /// </summary>
    [Fact]
    public void Type_names_from_outside_reach_only_the_game()
    {
        Assert.Throws<TypeLoadException>(() =>
            Qson.ParseThenFromQson<Type>($"\"{typeof(System.IO.File).AssemblyQualifiedName}\"")
        );
    }

    [Fact]
    public void A_document_keeps_the_order_of_its_members()
    {
        var document = new QsonDocument
        {
            { "b", 1 },
            { "x", Guid.Empty },
            {
                "a",
                new QsonArray { true, "t" }
            },
        };
        // Removing before adding is the point: a plain Dictionary would reuse the freed slot and
        // list "0" before "a", but the document has to put it last.
        document.Remove("x");
        document.Add("0", 2.5);
        Assert.Equal("""{"b":1,"a":[true,"t"],"0":2.5}""", Qson.Unparse(document));
        Assert.Equal(["b", "a", "0"], document.Select(element => element.Name));
        Assert.Throws<ArgumentException>(() => document.Add("b", 2));
        Assert.Equal(1, document["b"].AsInt());
        Assert.Throws<KeyNotFoundException>(() => document.Element("x"));
        Assert.Equal("QsonElement not found", Assert.Throws<KeyNotFoundException>(() => document.Remove("x")).Message);
        // An array is not taken for a document.
        Assert.Throws<InvalidCastException>(document["a"].AsQsonDocument);
    }

    /// <summary>
    /// The constructor has just installed an empty Qsonifier, so the parallel calls can meet while
    /// Record is being mapped for the first time.
    /// </summary>
    [Fact]
    public void Many_threads_share_the_mapping() =>
        Parallel.For(0, 200, _ =>
            Assert.Equal(Written, Qson.FromObjectThenUnparse(Qson.ParseThenFromQson<Record>(Written), false))
        );
}
