/*
 * Checks how translation tables are parsed, loaded and asked, and how plurals and dates follow the
 * language. The tables live in a dictionary that Localizable.ReadResource looks into, under
 * "Localizable/" and the language. Speak stores a table and makes the shared Localizable.Instance
 * load it; the static lookups then answer from that table.
 */
namespace Quorvel.Pelliwick.Tests.Foundation;

using System.Globalization;
using Quorvel.Pelliwick.Logging;

public sealed class LocalizableTests
{
    readonly Dictionary<string, string> resources = new() { ["Localizable/en"] = "\"hello\" = \"Hello\"," };

    /// <summary>
    /// A name that is not in the dictionary gives null, which the loader takes as a missing table.
    /// </summary>
    public LocalizableTests() => Localizable.ReadResource = name => resources.GetValueOrDefault(name);

    void Speak(string language, string texts)
    {
        resources["Localizable/none"] = "";
        resources["Localizable/" + language] = texts;
        // By way of another language, for the same one is not read twice.
        foreach (var next in new[] { "none", language })
        {
            // The source stays set after the loop, so the language asked for is the one in force.
            PlayerLocale.Source = () => next;
            Localizable.Instance.LoadTranslations();
        }
    }

    [Fact]
    public void A_line_holds_a_quoted_pair_and_ends_at_its_last_comma()
    {
        // There is no table for "xx" yet, so the English one answers.
        var texts = Localizable.LoadTranslationsFromFile("xx");
        Assert.Equal("Hello", texts["hello"]);

        // The first line opens with a comment sign and is skipped; the one after the "two" line
        // opens with a blank and is not, so its key only loses its outer two characters and
        // becomes * "odd. The first equals sign parts key from value, and the last comma ends the
        // value, so commas and signs inside it survive. A written \n becomes a line break, while
        // \" keeps its backslash.
        resources["Localizable/xx"] =
            "/* \"a\" = \"no\", */\r\n\n"
            + "\"two\" = \"one\\nline = \\\"more\\\", or so\", // a remark\r\n"
            + " /* \"odd\" = \"yes\",\nwithout a sign\n";
        texts = Localizable.LoadTranslationsFromFile("xx");
        Assert.Equal(new Dictionary<string, string> { ["two"] = "one\nline = \\\"more\\\", or so", ["* \"odd"] = "yes" }, texts);
    }

    /// <summary>
    /// The first text lacks the comma that ends a value; the second gives the same key twice.
    /// </summary>
    [Theory]
    [InlineData("\"a\" = \"no comma\"", typeof(ArgumentOutOfRangeException))]
    [InlineData("\"a\" = \"1\",\n\"a\" = \"2\",", typeof(ArgumentException))]
    public void A_broken_table_is_refused_and_the_old_one_stays(string texts, Type fault)
    {
        // A good table has to be in place first, to show that a failed load replaces neither the
        // texts nor the loaded locale.
        Speak("en", "\"hello\" = \"Hello\",");
        resources["Localizable/de"] = texts;
        PlayerLocale.Source = () => "de";
        Assert.Throws(fault, Localizable.Instance.LoadTranslations);
        Assert.Equal("Hello", Localizable.GetTranslation("hello"));
        Assert.Equal("en", Localizable.LoadedLocale);
    }

    [Fact]
    public void Without_any_table_the_load_fails()
    {
        // Takes away the English table too, which otherwise stands in for a missing language.
        resources.Clear();
        Assert.Throws<FileNotFoundException>(() => Localizable.LoadTranslationsFromFile("en"));
    }

    [Fact]
    public void An_unknown_key_is_shown_in_brackets_and_reported()
    {
        Speak("en", "");
        var reports = new List<string>();
        CrashReports.NonFatalHandler = (name, _) => reports.Add(name);
        Assert.Equal("[gone]", Localizable.GetTranslation("gone"));
        Assert.Equal(["Localizable unable to get translation: gone"], reports);
    }

    /// <summary>
    /// The empty table leaves every key unknown, so the answer in brackets shows which ending was
    /// chosen. In Russian the last two digits go first: 11 to 14, and so 111 and 112, take _ru_11
    /// although they end in 1 to 4. Otherwise the last digit decides, so 21 and 101 take _ru_1.
    /// </summary>
    [Theory]
    [InlineData("fr", "_sing", -1, 0, 1)]
    [InlineData("fr", "_plu", 2, 11, 21)]
    [InlineData("ru", "_ru_1", 1, 21, 101)]
    [InlineData("ru", "_ru_234", 2, 3, 4, 22, 34)]
    [InlineData("ru", "_ru_11", 0, 5, 10, 11, 12, 14, 20, 25, 111, 112)]
    public void A_quantity_takes_the_ending_of_its_language(string language, string ending, params int[] quantities)
    {
        Speak(language, "");
        Assert.All(quantities, quantity => Assert.Equal($"[days{ending}]", Localizable.GetTranslation("days", quantity)));
    }

    /// <summary>
    /// Language, not country, sets the order: "pt" with "US" still puts the day first. The 29th of
    /// February must be accepted although no year is given.
    /// </summary>
    [Theory]
    [InlineData("en", "US", 2, 29, "2/29")]
    [InlineData("pt", "US", 3, 1, "01/03")]
    [InlineData("ru", "RU", 12, 31, "31.12")]
    [InlineData("ko", "KR", 5, 6, "5. 6.")]
    [InlineData("ja", "JP", 5, 6, "05/06")]
    public void Days_are_written_in_the_way_of_the_language(string language, string country, int month, int day, string text) =>
        Assert.Equal(text, Localizable.GetShortDayMonth(Localizable.GetCultureInfo(language, country), month, day));

    [Fact]
    public void Months_are_named_in_the_loaded_language()
    {
        Speak("pt", "");
        Assert.Equal("março de 2024", Localizable.GetLocalizedYearMonth(2024, 3));
        // Without a language the invariant culture is given, not a fault.
        Assert.Equal(CultureInfo.InvariantCulture, Localizable.GetCultureInfo(null, "US"));
    }
}
