/*
 * Reads the tab-separated files of one language into clues, main words and worlds, with the list
 * of themes that all languages share. A missing file, a line with a wrong count of fields or a bad
 * number does not stop the reading: it is noted in Unread, so a caller has to look there to learn
 * that content is incomplete. Narrower sets are made as new objects and leave the one they come
 * from unchanged.
 */
namespace Quorvel.Pelliwick.Server.Content;

using System.Globalization;

/// <summary>The files of one language as they stand, with what could not be read of them.</summary>
public sealed class LanguageContent
{
    public required ContentLanguage Language { get; init; }
    public required IReadOnlyList<Clue> Clues { get; init; }
    public required IReadOnlyList<MainWord> MainWords { get; init; }

    public required IReadOnlyList<World> Worlds { get; init; }

    /// <summary>The theme of each world, for all languages; a language can have fewer worlds.</summary>
    public required IReadOnlyList<string> Themes { get; init; }

    /// <summary>
    /// Filled while reading; Without hands it on, Only starts with an empty one.
    /// </summary>
    public required IReadOnlyList<ContentProblem> Unread { get; init; }

    /// <summary>Where the build puts the content beside the program.</summary>
    public static string Folder { get; } = Path.Combine(AppContext.BaseDirectory, "content");

    public static LanguageContent Read(ContentLanguage language) => Read(Folder, language);

    /// <summary>One world with one theme, and what fits everywhere.</summary>
    public LanguageContent Only(string theme) =>
        new()
        {
            Language = Language,
            Clues = [.. Clues.Where(clue => clue.Theme == theme || clue.Theme == "any")],
            MainWords = [.. MainWords.Where(word => word.Theme == theme)],
            Worlds = [.. Worlds.Take(1)],
            Themes = [theme],
            Unread = [],
        };

    /// <summary>
    /// Compares by the id made of locale, answer and text, so clues that differ only in theme or
    /// difficulty go together.
    /// </summary>
    public LanguageContent Without(IReadOnlySet<Guid> clues) =>
        new()
        {
            Language = Language,
            Clues = [.. Clues.Where(clue => !clues.Contains(clue.IdIn(Language)))],
            MainWords = MainWords,
            Worlds = Worlds,
            Themes = Themes,
            Unread = Unread,
        };

    public static LanguageContent Read(string folder, ContentLanguage language)
    {
        // Both local functions add to this list. The collections below are built at once, not
        // lazily, so it is complete when Read returns.
        var unread = new List<ContentProblem>();
        var themes = Lines("worlds.tsv", 3).Select(line => line.Fields[1]).ToArray();

        return new LanguageContent
        {
            Language = language,
            Clues =
            [
                .. Lines($"{language.Locale}/clues.tsv", 4)
                    .Select(line => new Clue(line.Fields[0], line.Fields[1], line.Fields[2], Number(line, 3), line.Place)),
            ],
            MainWords =
            [
                .. Lines($"{language.Locale}/themes.tsv", 2)
                    .Select(line => new MainWord(line.Fields[0], line.Fields[1], line.Place)),
            ],
            Worlds =
            [
                .. Lines($"{language.Locale}/worlds.tsv", 2)
                    .Select(line => new World(Number(line, 0), line.Fields[1], line.Place)),
            ],
            Themes = themes,
            Unread = unread,
        };

        // Entries come back in file order with exactly the asked number of fields, which is why
        // callers can index them without a check.
        List<(string[] Fields, string Place)> Lines(string name, int fields)
        {
            var lines = new List<(string[], string)>();
            var path = Path.Combine(folder, name);
            if (!File.Exists(path))
            {
                unread.Add(new($"content/{name}", "the file is missing"));
                return lines;
            }

            var number = 0;
            foreach (var line in File.ReadLines(path))
            {
                number++;
                // Nothing is trimmed: a line of blanks alone is not skipped but reported as having
                // 1 field.
                if (line.Length == 0 || line[0] == '#')
                    continue;

                var place = $"content/{name}:{number}";
                var parts = line.Split('\t');
                if (parts.Length == fields)
                    lines.Add((parts, place));
                else
                    unread.Add(new(place, $"{parts.Length} fields in place of {fields}; a tab parts them"));
            }

            return lines;
        }

        int Number((string[] Fields, string Place) line, int field)
        {
            // Takes bare digits only: "3" passes, while "-3", "+3", " 3" and an empty field are
            // reported. The entry itself stays, with 0 as its number.
            if (int.TryParse(line.Fields[field], NumberStyles.None, CultureInfo.InvariantCulture, out var number))
                return number;

            unread.Add(new(line.Place, $"\"{line.Fields[field]}\" is not a number"));
            return 0;
        }
    }
}

public sealed record Clue(string Answer, string Text, string Theme, int Difficulty, string Place)
{
    /// <summary>
    /// Theme, difficulty and place do not enter the id; a changed answer or text does.
    /// </summary>
    public Guid IdIn(ContentLanguage language) => ContentId.Of(language.Locale, Answer, Text);
}

public sealed record MainWord(string Theme, string Word, string Place);

public sealed record World(int Number, string Name, string Place);

/// <summary>Something wrong in a content file, with the file and line.</summary>
public sealed record ContentProblem(string Place, string Text)
{
    public override string ToString() => $"{Place}: {Text}";
}
