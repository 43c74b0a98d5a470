/*
 * Runs the writers' commands from the command line and prints to the given writer. The arguments
 * are matched by their shape: a name after the language is looked up among the packs first and is
 * taken for a world number only if no pack has it, and a world without a track gets the medium
 * one. Each command reads its content afresh, and printing a world or a pack ends in the same
 * routine. The exit code is 0, or 1 when a check finds problems; null tells the caller that no
 * command was named.
 */
namespace Quorvel.Pelliwick.Server.Content;

using System.Globalization;
using Quorvel.Pelliwick.Server.Scenery;

/// <summary>The commands for those who write clues.</summary>
public static class ContentCommands
{
    public const string Usage = """
        For those who write clues:
          --check LANG                  tell what is wrong with the clues of a language
          --puzzles LANG WORLD [TRACK]  print the puzzles of a world: easiest, easy, medium or hard ones
          --puzzles LANG PACK           print the puzzles of a pack
          --map WORLD FOLDER            draw the map of a world, as the server hands it out

        """;

    /// <summary>Runs the command that the arguments name. Returns its exit code, or nothing when they name none.</summary>
    /// <exception cref="FormatException">There is no such language or world.</exception>
    public static int? Run(string[] arguments, TextWriter output) =>
        arguments switch
        {
            ["--check", var locale] => Check(ContentLanguage.Of(locale), output),
            ["--puzzles", var locale, var name] when Pack.All.FirstOrDefault(pack => pack.Name == name) is { } pack => PrintPack(
                ContentLanguage.Of(locale),
                pack,
                output
            ),
            ["--puzzles", var locale, var world] => PrintWorld(ContentLanguage.Of(locale), world, Track.Medium, output),
            ["--puzzles", var locale, var world, var track] => PrintWorld(
                ContentLanguage.Of(locale),
                world,
                Track.Named(track),
                output
            ),
            ["--map", var world, var folder] => DrawMap(Number(world, ContentLanguage.All[0].Worlds), folder),
            _ => null,
        };

    /// <summary>
    /// Prints the problems first and the statistics after them, whether or not there were problems,
    /// so a half-written language still shows where it is thin.
    /// </summary>
    static int Check(ContentLanguage language, TextWriter output)
    {
        var content = LanguageContent.Read(language);
        var problems = ContentCheck.Problems(content).ToArray();
        foreach (var problem in problems)
            output.WriteLine(problem);

        // Several clues may lead to one answer; the counts below take each answer once.
        var answers = content.Clues.Select(clue => clue.Answer).Distinct().ToArray();
        output.WriteLine(
            $"{content.Clues.Count} clues to {answers.Length} answers, {content.MainWords.Count} main words, "
                + $"{problems.Length} problems"
        );
        output.WriteLine(
            "Answers by length: "
                + string.Join(
                    ", ",
                    answers
                        .GroupBy(answer => answer.Length)
                        .OrderBy(same => same.Key)
                        .Select(same => $"{same.Key}: {same.Count()}")
                )
        );
        // Korean and Japanese list no letters, so they skip this. The rarest letters come first,
        // and an answer with a letter twice counts once for it.
        if (language.Letters.Length > 0)
            output.WriteLine(
                "Answers of 4 to 7 letters with each letter: "
                    + string.Join(
                        ", ",
                        language
                            .Letters.Select(letter =>
                                (
                                    letter,
                                    count: answers.Count(answer => answer.Length is >= 4 and <= 7 && answer.Contains(letter))
                                )
                            )
                            .OrderBy(same => same.count)
                            .Select(same => $"{same.letter} {same.count}")
                    )
            );
        // Without worlds there is nothing to compose, and the loop runs over an empty list.
        // Otherwise world 1 stands as the sample for each track.
        foreach (var track in content.Worlds.Count == 0 ? [] : Track.All)
            output.WriteLine($"{track.Name, -7} {Summary(content, new LanguagePuzzles(content).On(track).World(1))}");
        // Any problem at all gives 1, so a script can stop on it.
        return problems.Length == 0 ? 0 : 1;
    }

    /// <summary>What a player notices of a track.</summary>
    static string Summary(LanguageContent content, IReadOnlyList<ComposedPuzzle> world)
    {
        // Rows carry a clue's id but not its difficulty, hence this lookup. Ids must differ within
        // the content, as ToDictionary throws on a repeated key.
        var difficulties = content.Clues.ToDictionary(clue => clue.IdIn(content.Language), clue => clue.Difficulty);
        var rows = world.SelectMany(puzzle => puzzle.Rows).ToList();
        // The invariant culture keeps the decimal point the same on every machine. The averages
        // need at least one row.
        return string.Create(
            CultureInfo.InvariantCulture,
            $"world 1: clues of difficulty {rows.Average(row => difficulties[row.Id]):0.0}, "
                + $"{rows.Average(row => row.Answer.Length):0.0} letters an answer"
        );
    }

    static int PrintWorld(ContentLanguage language, string world, Track track, TextWriter output)
    {
        var puzzles = new LanguagePuzzles(LanguageContent.Read(language));
        var worlds = puzzles.Content.Worlds;
        // The limit is the number of worlds read from the content, not the number the language
        // declares, so the index below stays within the list.
        var number = Number(world, worlds.Count);
        output.WriteLine($"World {number}: {worlds[number - 1].Name}");
        return Print(puzzles.On(track).World(number), output);
    }

    /// <summary>
    /// A pack is chosen by its theme alone; no track applies.
    /// </summary>
    static int PrintPack(ContentLanguage language, Pack pack, TextWriter output) =>
        Print(new LanguagePuzzles(LanguageContent.Read(language)).Themed(pack.Theme), output);

    /// <summary>
    /// Returns 0 even for an empty list, which prints nothing.
    /// </summary>
    static int Print(IReadOnlyList<ComposedPuzzle> puzzles, TextWriter output)
    {
        for (var i = 0; i < puzzles.Count; i++)
        {
            // Turns the running index into group and place, both from 1: the puzzle at index
            // PlacesPerGroup is printed as 2.1.
            output.WriteLine($"\n{(i / Composer.PlacesPerGroup) + 1}.{(i % Composer.PlacesPerGroup) + 1}  {puzzles[i].MainWord}");
            foreach (var row in puzzles[i].Rows)
                output.WriteLine($"    {Marked(row), -14} {row.Clue}");
        }

        return 0;
    }

    /// <summary>
    /// Maps take no language; the caller checks the world number against the first language's
    /// count.
    /// </summary>
    static int DrawMap(int world, string folder)
    {
        // Does nothing if the folder exists; files of the same name in it are overwritten.
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(Path.Combine(folder, $"mundo{world}.zubo"), WorldBundle.Make(world, small: false));
        File.WriteAllBytes(Path.Combine(folder, $"mundo{world}@1x.zubo"), WorldBundle.Make(world, small: true));
        return 0;
    }

    /// <summary>
    /// Accepts 1 to the limit, both included. With a limit of 55, "0", "56" and "abc" all throw,
    /// and the message names the range.
    /// </summary>
    static int Number(string world, int most) =>
        int.TryParse(world, out var number) && number >= 1 && number <= most
            ? number
            : throw new FormatException($"There is no world \"{world}\"; there are 1 to {most}.");

    /// <summary>
    /// Brackets the letter that the row gives to the main word. MainCell counts from 0, so TIGER
    /// with 2 becomes TI[G]ER. Ten letters and the brackets make twelve characters, which fit the
    /// column of fourteen.
    /// </summary>
    static string Marked(ComposedRow row) =>
        $"{row.Answer[..row.MainCell]}[{row.Answer[row.MainCell]}]{row.Answer[(row.MainCell + 1)..]}";
}
