/*
 * Composes crosswords from the game's real clues in several languages and checks their geometry.
 * For each turn the words are laid letter by letter into a map of cells, then the rows and columns
 * are read back from that map and must give the same words again.
 */
namespace Quorvel.Pelliwick.Tests.Content;

using Quorvel.Pelliwick.Server.Content;

public sealed class CrosswordComposerTests
{
    [Theory]
    [InlineData("en")]
    [InlineData("pt")]
    [InlineData("es")]
    [InlineData("it")]
    [InlineData("de")]
    [InlineData("fr")]
    [InlineData("tr")]
    [InlineData("nl")]
    [InlineData("ru")]
    public void Words_cross_in_common_letters_and_touch_nowhere_else(string locale)
    {
        var composer = new CrosswordComposer(LanguageContent.Read(ContentLanguage.Of(locale)));
        string[] before = [];
        foreach (var turn in Enumerable.Range(100, 6))
        {
            var size = turn % 2 == 0 ? 7 : 9;
            var words = composer.Compose(size, turn);
            // The same size and turn must give the same crossword each time.
            Assert.Equal(words, composer.Compose(size, turn));
            var letters = new Dictionary<(int X, int Y), char>();
            foreach (var word in words)
                for (var i = 0; i < word.Clue.Answer.Length; i++)
                {
                    var cell = word.Down ? (word.X, word.Y + i) : (word.X + i, word.Y);
                    // An empty cell falls back to the letter itself and passes; a taken one must
                    // already hold that letter.
                    Assert.Equal(word.Clue.Answer[i], letters.GetValueOrDefault(cell, word.Clue.Answer[i]));
                    letters[cell] = word.Clue.Answer[i];
                }
            Assert.All(letters.Keys, cell => Assert.True(cell.X < size && cell.Y < size));
            // Whatever can be read in a row or column is one of the words.
            var runs = Enumerable
                .Range(0, size)
                .SelectMany(line => (string[])[Line(i => (i, line)), Line(i => (line, i))])
                .SelectMany(static line => line.Split(' '))
                .Where(static run => run.Length > 1);
            // Words lying side by side or end to end would read as extra or longer runs and break
            // this match. Sorting makes the order of placing irrelevant.
            Assert.Equal(words.Select(static word => word.Clue.Answer).Order(), runs.Order());
            // No word may return from the turn just before; older turns are not compared.
            Assert.Empty(before.Intersect(runs));
            before = [.. runs];

            // Empty cells become blanks, at which the line is then split into runs.
            string Line(System.Func<int, (int, int)> cell) =>
                string.Concat(Enumerable.Range(0, size).Select(i => letters.GetValueOrDefault(cell(i), ' ')));
        }
    }
}
