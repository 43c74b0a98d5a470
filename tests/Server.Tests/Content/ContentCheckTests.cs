/*
 * Feeds faulty and sound content to ContentCheck.Problems and compares the problems it reports,
 * each with a place (file and line) and a text. Single clue lines are tried language by language,
 * then faults that show only between lines, such as doubles. The last test runs the same check
 * over the game's real content, which must yield no problem at all.
 */
namespace Quorvel.Pelliwick.Tests.Content;

using Quorvel.Pelliwick.Server.Content;

public class ContentCheckTests
{
    /// <summary>
    /// A case names the locale, one clue line and a piece of the expected problem text; an empty
    /// piece means that the line is fine. Hidden letters alone are no fault, as EAR in "hear"
    /// shows, but a related word is, as SUNNY for SUN.
    /// </summary>
    [Theory]
    [InlineData("en", "BAKER\tUp at four, and covered in flour\tcity\t1", "")]
    [InlineData("en", "BAKER\tHe bakes before dawn\tcity\t1", "\"BAKES\" in the clue")]
    [InlineData("en", "SUN\tMakes a day sunny\tany\t1", "\"SUNNY\" in the clue")]
    [InlineData("en", "EAR\tYou hear with it\tany\t1", "")]
    [InlineData("en", "MILE\tA milestone counts them\tany\t1", "\"MILESTONE\" in the clue")]
    [InlineData("en", "SUNFLOWER\tTall flower that follows the light\tany\t1", "\"FLOWER\" in the clue")]
    [InlineData("en", "Café\tPlace for a latte\tcity\t1", "would be typed CAFE")]
    [InlineData("en", "OX\tStrong friend of the plough\tany\t1", "2 letters")]
    [InlineData("en", "SHIP\tSails the sea\tboats\t1", "no theme \"boats\"")]
    [InlineData("en", "SHIP\tSails the sea\tsea\t4", "the difficulty")]
    [InlineData("en", "SHIP\tSails the sea\tsea", "3 fields")]
    [InlineData("en", "SHIP\tSails the sea, or lies in a bottle on the shelf of an old sailor\tsea\t1", "59 is the most")]
    [InlineData("fr", "ETE\tUn été sans fin\tany\t1", "\"ETE\" in the clue")]
    [InlineData("fr", "FOUR\tIl fait chaud dans l'antre\tany\t1", "typewriter")]
    [InlineData("es", "NIÑO\tYa no es un bebé\tany\t1", "")]
    [InlineData("de", "MÜTZE\tWärmt den Kopf\tany\t1", "would be typed MUETZE")]
    [InlineData("nl", "IJS\tSmelt in de zon\tany\t1", "would be typed ĲS")]
    [InlineData("tr", "ISTAKOZ\tKıskaçlı deniz canlısı\tany\t1", "")]
    [InlineData("ru", "ЁЛКА\tНовогодняя красавица\tany\t1", "would be typed ЕЛКА")]
    [InlineData("ja", "サクラ\tさくらの木に咲く\tany\t1", "サクラ\" in the clue")]
    [InlineData("ko", "바다\t파도가 치는 곳\tany\t1", "")]
    public void Finds_what_is_wrong_with_a_clue(string locale, string line, string problem)
    {
        using var folder = new ContentFolder(locale, "# remark\n" + line, "", "");

        // Only problems at the clue's own line matter here; the empty main words and worlds may
        // cause others.
        var found = ContentCheck.Problems(folder.Content).Where(one => one.Place == $"content/{locale}/clues.tsv:2").ToArray();

        // Single also makes sure that one fault is not reported twice.
        if (problem.Length == 0)
            Assert.Empty(found);
        else
            Assert.Contains(problem, Assert.Single(found).Text);
    }

    [Fact]
    public void Finds_doubles_and_main_words_without_clues()
    {
        using var folder = new ContentFolder(
            "en",
            "SHIP\tIt sails\tsea\t1\nBOAT\tIt sails\tsea\t1",
            "sea\tTIP\nsea\tWAVE\nsea\tTIP\ncity\tTIP",
            "1\tBlue\n2\tBlue"
        );

        var found = ContentCheck.Problems(folder.Content).Select(problem => problem.ToString()).ToArray();

        // A double is reported at the later line; here the text also points back to the earlier
        // one.
        Assert.Contains("content/en/clues.tsv:2: BOAT: the same clue stands at content/en/clues.tsv:1", found);
        // Neither SHIP nor BOAT has a W, V or E to build WAVE from.
        Assert.Contains(found, problem => problem.StartsWith("content/en/themes.tsv:2: WAVE cannot be composed"));
        Assert.Contains("content/en/themes.tsv:3: TIP stands twice in its theme", found);
        Assert.Contains("content/en/worlds.tsv:2: \"Blue\" is the name of another world, too", found);
    }

    [Fact]
    public void The_content_of_the_game_is_sound() =>
        Assert.Empty(
            ContentLanguage
                .All.Where(language => Directory.Exists(Path.Combine(LanguageContent.Folder, language.Locale)))
                .SelectMany(language => ContentCheck.Problems(LanguageContent.Read(language)))
        );
}
