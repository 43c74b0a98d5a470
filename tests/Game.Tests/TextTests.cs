/*
 * Compares the translations with one another and with the keys used in the source code. English is
 * the yardstick: other languages must match its keys and marks, and keys in the code must exist in
 * it. KeysIn finds those keys with regular expressions, and a test of its own covers the ways of
 * writing them that it understands.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Quorvel.Pelliwick.Domain;

public sealed partial class TextTests
{
    static readonly Dictionary<string, string> English = Localizable.LoadTranslationsFromFile("en");

    public static TheoryData<string> OtherLanguages => [.. BuiltInLanguages.Locales.Where(static locale => locale != "en")];

    [Theory, MemberData(nameof(OtherLanguages))]
    public void A_language_has_every_text_with_the_same_places_and_tags(string locale)
    {
        Assert.NotNull(Localizable.ReadResource("Localizable/" + locale));
        var texts = Localizable.LoadTranslationsFromFile(locale);
        // Both sides become sorted pairs of key and marks, so a missing text, a surplus one and a
        // changed mark all fail.
        var expected = English.SelectMany(text =>
            KeysFor(text.Key, locale).Select(key => (Key: key, Marks: MarksIn(text.Value)))
        );
        Assert.Equal(expected.Order(), texts.Select(static text => (text.Key, MarksIn(text.Value))).Order());
    }

    /// <summary>The shop takes straight apostrophes out of a text.</summary>
    [Fact]
    public void Apostrophes_are_curved() =>
        Assert.All(BuiltInLanguages.Locales, static locale =>
            Assert.DoesNotContain(Localizable.LoadTranslationsFromFile(locale).Values, static text => text.Contains('\''))
        );

    [Fact]
    public void Every_key_in_the_code_has_a_text()
    {
        // Starts from this source file's path as it was at build time, so the sources must still
        // lie there when the test runs.
        var sources = Path.Combine(Path.GetDirectoryName(ThisFile())!, "../../src");
        var used = Directory
            .EnumerateFiles(sources, "*.cs", SearchOption.AllDirectories)
            .SelectMany(static file => KeysIn(File.ReadAllText(file)))
            .ToHashSet();
        // Guards against a search that finds nothing, which would let the next check pass.
        Assert.Contains("text_loading", used);
        // A key with a variable part is a pattern: "d_.+" is satisfied by any English key that
        // starts with "d_".
        Assert.DoesNotContain(used, static key => !English.Keys.Any(new Regex($"^{key}$").IsMatch));
    }

    [Fact]
    public void The_keys_in_code_are_found_in_all_their_forms() =>
        Assert.Equal(
            ["a", "b", "c_sing", "c_plu", "d_.+", "e_.+", "f"],
            KeysIn(
                """
                GetTranslation(old ? "a" : "b"); GetTranslation("c", Count(x)); GetTranslation($"d_{i}"); GetTranslation("e_" + x); new LocalizableText { StringCode = "f" };
                """
            )
        );

    static string ThisFile([CallerFilePath] string file = "") => file;

    static IEnumerable<string> KeysIn(string code) =>
        from use in Uses().Matches(code)
        from literal in Literals().Matches(use.Groups["keys"].Value)
        from ending in use.Groups["quantity"].Success ? new[] { "_sing", "_plu" } : [""]
        select Places().Replace(literal.Groups["text"].Value, ".+") + (literal.Groups["more"].Success ? ".+" : "") + ending;

    /// <summary>
    /// Russian has three plural forms: "c_sing" becomes "c_ru_1", while "c_plu" becomes "c_ru_234"
    /// and "c_ru_11".
    /// </summary>
    static IEnumerable<string> KeysFor(string key, string locale) =>
        locale != "ru" ? [key]
        : key.EndsWith("_sing") ? [key[..^5] + "_ru_1"]
        : key.EndsWith("_plu") ? [key[..^4] + "_ru_234", key[..^4] + "_ru_11"]
        : [key];

    /// <summary>
    /// Sorted, because a translation may put its places in another order; how often each occurs
    /// still counts.
    /// </summary>
    static string MarksIn(string text) => string.Concat(Marks().Matches(text).Select(static mark => mark.Value).Order());

    /// <summary>
    /// Keys run up to the first comma outside parentheses, which may be nested one level deep. In
    /// GetTranslation that comma marks a quantity, which asks for both the singular and plural key.
    /// </summary>
    [GeneratedRegex(
        """GetTranslation\((?<keys>([^(),]|\([^()]*\))*)(?<quantity>,)?|(new CarouselItem\(|StringCode = )(?<keys>[^,;}]*)"""
    )]
    private static partial Regex Uses();

    /// <summary>
    /// Skips a literal that follows "+ ", being the tail of a key; one followed by " +" is marked
    /// as open-ended.
    /// </summary>
    [GeneratedRegex("""(?<!\+ )"(?<text>[a-z][^"]*)"(?<more> \+)?""")]
    private static partial Regex Literals();

    [GeneratedRegex(@"\{[^}]*\}")]
    private static partial Regex Places();

    [GeneratedRegex(@"\{\d\}|<[^>]*>|\n")]
    private static partial Regex Marks();
}
