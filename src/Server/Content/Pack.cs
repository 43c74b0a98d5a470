namespace Quorvel.Pelliwick.Server.Content;

using System.Globalization;

/// <summary>
/// Puzzles on one theme, with the collection in which they lie: <c>content/packs.tsv</c>. A language has packs when it has names
/// for them.
/// </summary>
/// <param name="Name">Also that of its picture.</param>
/// <param name="Day">The day of a player on which it comes, from 1: so there is something new for weeks.</param>
sealed record Pack(ContentLanguage Language, string Collection, string Name, string Theme, int Day)
{
    public const int Size = 20;

    static readonly Dictionary<ContentLanguage, Dictionary<string, string>> Titles = ContentLanguage
        .All.Where(language => File.Exists(Path.Combine(LanguageContent.Folder, language.Locale, "packs.tsv")))
        .ToDictionary(
            language => language,
            language => Table.Read($"{language.Locale}/packs.tsv").ToDictionary(line => line[0], line => line[1])
        );

    public static IReadOnlyList<Pack> All { get; } =
    [
        .. Table
            .Read("packs.tsv")
            .SelectMany(line =>
                Titles.Keys.Select(language => new Pack(
                    language,
                    line[0],
                    line[1],
                    line[2],
                    int.Parse(line[3], CultureInfo.InvariantCulture)
                ))
            ),
    ];

    public Guid Id { get; } = ContentId.Of(Language.Locale, "pack", Name);

    public Guid CollectionId { get; } = ContentId.Of(Language.Locale, "collection", Collection);

    public string Title => Titles[Language][Name];

    public string CollectionTitle => Titles[Language][Collection];

    /// <summary>Stands above the packs.</summary>
    public static string Banner(ContentLanguage language) => Titles.TryGetValue(language, out var titles) ? titles["banner"] : "";
}
