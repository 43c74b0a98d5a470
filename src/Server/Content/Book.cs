/*
 * Reads the library's books and their titles into static tables and turns them into the records
 * that the game gets. A book's theme and ids follow from its name, so they are the same at every
 * start. Record and ThemeRecord write single objects, which Records and ThemeRecords gather into
 * arrays.
 */
namespace Quorvel.Pelliwick.Server.Content;

using System.Globalization;

/// <summary>A book of the library, from <c>content/books.tsv</c>; its titles lie in <c>content/LANG/books.tsv</c>.</summary>
sealed record Book(string Name, int Rarity, int Spine)
{
    /// <summary>
    /// From locale to name to title. Themes are looked up here as well as books, so each language
    /// needs a row for both, and a name listed twice throws.
    /// </summary>
    static readonly Dictionary<string, Dictionary<string, string>> Titles = ContentLanguage.All.ToDictionary(
        language => language.Locale,
        language => Table.Read($"{language.Locale}/books.tsv").ToDictionary(line => line[0], line => line[1])
    );

    public static IReadOnlyList<Book> All { get; } =
    [
        .. Table
            .Read("books.tsv")
            .Select(line => new Book(
                line[0],
                int.Parse(line[1], CultureInfo.InvariantCulture),
                int.Parse(line[2], CultureInfo.InvariantCulture)
            )),
    ];

    /// <summary>
    /// Hangs on the name alone: renaming a book changes its id, a new title or rarity does not.
    /// </summary>
    public Guid Id { get; } = IdOf(Name);

    /// <summary>The name of its theme, which is the beginning of its own.</summary>
    public string Theme { get; } = Name.Split('-')[0];

    /// <summary>
    /// The different first part keeps a theme's id apart from that of a book with the same name.
    /// </summary>
    public Guid ThemeId => ContentId.Of("book theme", Theme);

    public static Guid IdOf(string name) => ContentId.Of("book", name);

    public static Book? Find(Guid id) => All.FirstOrDefault(book => book.Id == id);

    public static JsonArray Records(IEnumerable<Book> books) => new([.. books.Select(book => book.Record())]);

    /// <summary>
    /// The first book of each theme speaks for it: "sea-one" and "sea-two" give a single record for
    /// "sea".
    /// </summary>
    public static JsonArray ThemeRecords(IEnumerable<Book> books) =>
        new([.. books.DistinctBy(book => book.Theme).Select(book => book.ThemeRecord())]);

    public JsonObject Record() =>
        new()
        {
            ["Id"] = Id,
            ["Name"] = TitlesOf(Name),
            ["PrivateName"] = Name,
            ["Rarity"] = Rarity,
            ["BookThemeId"] = ThemeId,
            ["Spine"] = Spine,
        };

    public JsonObject ThemeRecord() =>
        new()
        {
            ["Id"] = ThemeId,
            ["Name"] = TitlesOf(Theme),
            ["PrivateName"] = Theme,
        };

    /// <summary>
    /// One title per locale; a name missing in any language throws here.
    /// </summary>
    static JsonObject TitlesOf(string name) =>
        new(Titles.Select(language => KeyValuePair.Create<string, JsonNode?>(language.Key, language.Value[name])));
}
