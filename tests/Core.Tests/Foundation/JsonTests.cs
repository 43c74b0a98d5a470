/*
 * Checks the JSON reader and writer and the conversions that take single fields out of a read
 * tree. JsonText.Read turns text into plain values (long, double, bool, string, List and
 * Dictionary) or gives null, JsonText.Write goes the other way, and the As… methods turn one such
 * value into the type a caller wants. Several tests switch the current culture to pt-BR, which
 * writes decimals with a comma, to show that no result depends on the device. Dispose puts the
 * culture back.
 */
namespace Quorvel.Pelliwick.Tests.Foundation;

using System.Globalization;
using Quorvel.Qson;

public sealed class JsonTests : IDisposable
{
    /// <summary>
    /// Taken while the instance is built, before a test body can change it; xUnit builds a new
    /// instance for each case.
    /// </summary>
    readonly CultureInfo culture = CultureInfo.CurrentCulture;

    public void Dispose() => CultureInfo.CurrentCulture = culture;

    /// <summary>
    /// Each row is a text and the value expected from it. Reading stops after the first value, so
    /// "true, and more" gives true. A number with a fraction or exponent becomes a double, 2E3
    /// being 2000.0, and a whole one a long; twenty nines do not fit a long and give 0 instead of a
    /// fault. Half a surrogate pair is kept as it stands.
    /// </summary>
    public static TheoryData<string?, object?> Texts =>
        new()
        {
            { null, null },
            { " ", null },
            { "abc", null },
            { " null ", null },
            { "true, and more", true },
            {
                "[false]x",
                new List<object?> { false }
            },
            { "7", 7L },
            { "-7.50", -7.5 },
            { "2E3", 2000.0 },
            { "99999999999999999999", 0L },
            { "\"\"", "" },
            { """ "a\"\\\/\b\f\n\r\té\u00E9\ud83d\ude00" """, "a\"\\/\b\f\n\r\téé😀" },
            { """ "\ud83d" """, "\ud83d" },
            { " [ ] ", new List<object?>() },
            { "{}", new Dictionary<string, object?>() },
            {
                """ { "b" : [ 1 , { "" : null } ] , "a" : 1.5, "b2":"x" } """,
                new Dictionary<string, object?>
                {
                    ["b"] = new List<object?>
                    {
                        1L,
                        new Dictionary<string, object?> { [""] = null },
                    },
                    ["a"] = 1.5,
                    ["b2"] = "x",
                }
            },
        };

    [Theory]
    [MemberData(nameof(Texts))]
    public void The_first_value_of_a_text_is_read(string? text, object? value)
    {
        // With this culture, parsing "-7.50" by the device's rules would not give -7.5.
        CultureInfo.CurrentCulture = new CultureInfo("pt-BR");
        Assert.Equal(value, JsonText.Read(text));
    }

    [Fact]
    public void A_damaged_text_holds_nothing()
    {
        const string Whole = """{"Id":"a\u00e9\n","Cifras":[{"n":-1.5e+3,"ok":true},null,12],"z":{"":[]}}""";
        Assert.NotNull(JsonText.Read(Whole));
        // The last brace closes the outermost object, so every shorter piece is incomplete and has
        // to give null, not the part read so far.
        for (var length = 0; length < Whole.Length; length++)
            Assert.Null(JsonText.Read(Whole[..length]));

        // Any letter may have become another one: whatever is read, it ends without a fault.
        foreach (var letter in "\"\\{}[]:,0-eu \0")
            for (var i = 0; i < Whole.Length; i++)
                JsonText.Read(Whole[..i] + letter + Whole[(i + 1)..]);

        // Each text breaks one rule inside a bracket. The fault discards the whole text: "[1,]"
        // gives null, not a list holding 1.
        foreach (
            var text in new[]
            {
                "[1,]",
                "{,}",
                "{\"a\"}",
                "{\"a\":1,}",
                "{a:1}",
                "[1 2]",
                "[01x]",
                "[1.]",
                "[-]",
                "[1e]",
                "[tru]",
                "[\"\\x\"]",
                "[\"\\u12g4\"]",
                "[+1]",
            }
        )
            Assert.Null(JsonText.Read(text));
        // Depth has to end in null as well. A reader that called itself once per bracket would
        // overflow the stack, which .NET cannot catch and which would end the test process.
        Assert.Null(JsonText.Read(new string('[', 1_000_000)));
    }

    [Fact]
    public void What_is_written_is_short_plain_and_reads_back()
    {
        CultureInfo.CurrentCulture = new CultureInfo("pt-BR");
        // Mixes number types to fix the form of each: 2.0 keeps its ".0" so that it reads back as
        // a double, 0.1f is written as 0.1 and not with the digits it gains when widened, and a
        // decimal becomes the string "1.5". Keys stay in the order they were added, "b" before
        // "a".
        var tree = new Dictionary<string, object?>
        {
            ["b"] = new object?[] { null, true, (byte)1, -2, 3L, 0.1, 2.0, 1e300, 0.1f, -1e-7 },
            ["a"] = "é\"\\/\n\u007f\u0001",
            ["e"] = new Dictionary<string, object?>(),
            ["l"] = new List<int>(),
            ["o"] = 1.5m,
        };
        var text = JsonText.Write(tree);
        Assert.Equal(
            """{"b":[null,true,1,-2,3,0.1,2.0,1.0E+300,0.1,-1.0E-07],"a":"\u00e9\"\\/\n\u007f\u0001","e":{},"l":[],"o":"1.5"}""",
            text
        );
        // Texts are compared, not trees, because types change on the way: the byte 1 comes back as
        // a long and the decimal as a string, yet both must be written the same again.
        Assert.Equal(text, JsonText.Write(JsonText.Read(text)));
        // JSON has no number for NaN, so it travels as a string.
        Assert.Equal("[\"NaN\"]", JsonText.Write(new[] { double.NaN }));
    }

    /// <summary>
    /// Each row is a conversion, its input, and either the result or the type of the exception.
    /// Halves round to the even neighbour: 2.5 gives 2 and 3.5 gives 4. 1L &lt;&lt; 31 is
    /// 2147483648, one more than an int holds. Null becomes 0 for whole numbers but is a fault for
    /// a boolean, Guid, date or list of items. Dates count milliseconds from 1970 and drop the
    /// sign, so "-1000" is one second after the start, not before it.
    /// </summary>
    public static TheoryData<Func<object?, object?>, object?, object?> Fields =>
        new()
        {
            { value => value.AsInt(), null, 0 },
            { value => value.AsInt(), true, 1 },
            { value => value.AsInt(), 2.5, 2 },
            { value => value.AsInt(), 3.5, 4 },
            { value => value.AsInt(), " 42", 42 },
            { value => value.AsInt(), 1L << 31, typeof(OverflowException) },
            { value => value.AsInt(), "4x", typeof(FormatException) },
            { value => value.AsInt(), new List<object?>(), typeof(InvalidCastException) },
            { value => value.AsInt64(), 1L << 40, 1L << 40 },
            { value => value.AsInt64(), null, 0L },
            { value => value.AsFloat(), "0.5", 0.5f },
            { value => value.AsFloat(), 3L, 3f },
            { value => value.AsBoolean(), null, typeof(InvalidCastException) },
            { value => value.AsBoolean(), 1L, typeof(InvalidCastException) },
            { value => value.AsString(), null, null },
            { value => value.AsString(), 5L, typeof(InvalidCastException) },
            { value => value.AsList(), null, null },
            { value => value.AsList(), "x", typeof(InvalidCastException) },
            { value => value.AsDictionary(), null, null },
            { value => value.AsDictionary(), new List<object?>(), typeof(InvalidCastException) },
            {
                value => value.AsListOf(item => item.AsInt()),
                new List<object?> { 1L, "2" },
                new List<int> { 1, 2 }
            },
            { value => value.AsListOf(item => item.AsInt()), null, typeof(ArgumentNullException) },
            { value => value.AsObject(), null, typeof(ArgumentNullException) },
            { value => value.AsGuid(), "1aca585a-8e15-3029-89a0-54aa078acec2", new Guid("1aca585a8e15302989a054aa078acec2") },
            { value => value.AsGuid(), "", typeof(FormatException) },
            { value => value.AsGuid(), null, typeof(ArgumentNullException) },
            { value => value.AsGuid(), 1L, typeof(InvalidCastException) },
            { value => value.AsDateTime(), "/Date(86400000)/", new DateTime(1970, 1, 2, 0, 0, 0, DateTimeKind.Utc) },
            { value => value.AsDateTime(), "-1000", new DateTime(1970, 1, 1, 0, 0, 1, DateTimeKind.Utc) },
            { value => value.AsDateTime(), "today", typeof(FormatException) },
            { value => value.AsDateTime(), "99999999999999999999", typeof(ArgumentOutOfRangeException) },
            { value => value.AsDateTime(), null, typeof(ArgumentNullException) },
        };

    [Theory]
    [MemberData(nameof(Fields))]
    public void A_field_takes_what_fits_it(Func<object?, object?> read, object? value, object? expected)
    {
        CultureInfo.CurrentCulture = new CultureInfo("pt-BR");
        // Assert.Throws wants exactly this type; a derived exception would fail the row.
        if (expected is Type fault)
            Assert.Throws(fault, () => read(value));
        else
            Assert.Equal(expected, read(value));
    }

    [Fact]
    public void A_wrong_field_is_named()
    {
        // The conversion is called on the value alone, yet its message must name the key, or a bad
        // field in a large answer could not be found.
        var json = new Dictionary<string, object?> { ["Coins"] = "many", ["Buyer"] = 1L };
        Assert.Contains("Coins", Assert.Throws<FormatException>(() => json["Coins"].AsInt()).Message);
        Assert.Contains("Buyer", Assert.Throws<InvalidCastException>(() => json["Buyer"].AsBoolean()).Message);
        // Here the dictionary's own indexer throws, before AsGuid is reached, and its message
        // already holds the key.
        Assert.Contains("Token", Assert.Throws<KeyNotFoundException>(() => json["Token"].AsGuid()).Message);
    }
}
