/*
 * Composes worlds of puzzles from made-up content and checks the rules they must keep. A test
 * builds a ContentFolder, hands its Content to a Composer and looks at the puzzles World returns,
 * five of which make a stop. Broad rules are tried on the seeded word list from Invented, narrow
 * ones on a handful of clues picked so that the expected rows differ from what a composer without
 * the rule could choose.
 */
namespace Quorvel.Pelliwick.Tests.Content;

using Quorvel.Pelliwick.Server.Content;

public class ComposerTests
{
    [Fact]
    public void Two_worlds_of_sound_puzzles()
    {
        using var folder = Invented();
        var composer = new Composer(folder.Content);

        var worlds = new[] { composer.World(1), composer.World(2) };

        Assert.All(worlds, puzzles =>
        {
            Assert.Equal(100, puzzles.Count);
            Assert.Equal(100, puzzles.Select(puzzle => puzzle.MainWord).Distinct().Count());
        });
        var all = worlds.SelectMany(puzzles => puzzles).ToArray();
        Assert.Equal(200, all.Select(puzzle => puzzle.Id).Distinct().Count());
        Assert.All(all, puzzle =>
        {
            // The main word reads down the rows, one letter from the MainCell of each.
            Assert.Equal(puzzle.MainWord, string.Concat(puzzle.Rows.Select(row => row.Answer[row.MainCell])));
            Assert.Single(puzzle.Rows.Select(row => row.Answer.Length).Distinct());
        });

        // Holds the last stop at which an answer was used, counted on through both worlds, so that
        // world 2 begins with stop 20. An answer from puzzle 12 (stop 2) may return at puzzle 35
        // (stop 7) at the earliest. The default of -5 lets a first use pass even at stop 0, as 0 -
        // (-5) is 5.
        var lastStop = new Dictionary<string, int>();
        for (var i = 0; i < all.Length; i++)
            foreach (var row in all[i].Rows)
            {
                Assert.True(
                    (i / 5) - lastStop.GetValueOrDefault(row.Answer, -5) >= 5,
                    $"{row.Answer} comes back too soon at puzzle {i}"
                );
                lastStop[row.Answer] = i / 5;
            }
    }

    [Fact]
    public void The_same_place_has_always_the_same_puzzle()
    {
        using var folder = Invented();

        // A composer asked for world 2 straight away must reach the same puzzle as one that was
        // asked for world 1 before.
        var atOnce = new Composer(folder.Content).World(2)[38];
        var composer = new Composer(folder.Content);
        composer.World(1);
        var inOrder = composer.World(2)[38];

        Assert.Equal(atOnce.Id, inOrder.Id);
    }

    [Fact]
    public void Each_track_has_clues_of_its_own_for_the_same_main_words()
    {
        using var folder = Invented();
        // Works only while no two clues have the same text, which the running number in Invented's
        // hints ensures.
        var difficulties = folder.Content.Clues.ToDictionary(clue => clue.Text, clue => clue.Difficulty);
        var medium = new Composer(folder.Content);

        var worlds = new[] { new Composer(folder.Content, Track.Easy, medium), medium, new(folder.Content, Track.Hard, medium) }
            .Select(composer => composer.World(1))
            .ToArray();

        Assert.All(worlds, world =>
            Assert.Equal(worlds[1].Select(puzzle => puzzle.MainWord), world.Select(puzzle => puzzle.MainWord))
        );
        // The first three stops are not compared. After them the mean difficulty of a stop's rows,
        // a number from 1 to 3, must rise strictly from easy to medium to hard.
        for (var stop = 3; stop < 10; stop++)
        {
            var levels = worlds
                .Select(world =>
                    world.Skip(stop * 5).Take(5).SelectMany(puzzle => puzzle.Rows).Average(row => difficulties[row.Clue])
                )
                .ToArray();
            Assert.True(levels[0] < levels[1] && levels[1] < levels[2], $"{stop}: {string.Join(' ', levels)}");
        }
    }

    [Fact]
    public void Boards_are_small_at_first_and_big_at_the_end_of_each_later_stop()
    {
        using var folder = Invented();

        var sizes = new Composer(folder.Content).World(1).Select(puzzle => puzzle.MainWord.Length).Chunk(5).ToArray();

        Assert.All(sizes[0], size => Assert.Equal(sizes.SelectMany(stop => stop).Min(), size));
        // A hundred puzzles make 20 stops, so 16 are looked at here; in two of them the last board
        // may be smaller than the biggest.
        Assert.True(
            sizes[4..].Count(stop => stop[4] == stop.Max()) >= 14,
            string.Join(", ", sizes.Select(stop => string.Concat(stop)))
        );
    }

    [Fact]
    public void A_main_word_bends_only_where_no_column_spells_it()
    {
        using var folder = new ContentFolder(
            "en",
            "CLAW\tA\tsea\t1\nAXIS\tB\tsea\t1\nTIDE\tC\tsea\t1\nSHIP\tD\tsea\t1\nDUNE\tE\tsea\t1\nKNOB\tF\tsea\t1",
            "sea\tCAT\nsea\tPUB\nsea\tZOO",
            "1\tBlue"
        );

        var cells = new Composer(folder.Content)
            .World(1)
            .ToDictionary(puzzle => puzzle.MainWord, puzzle => puzzle.Rows.Select(row => row.MainCell));

        // CAT stands in the first column of CLAW, AXIS and TIDE. PUB finds its letters only in
        // SHIP, DUNE and KNOB, at cells 3, 1 and 3, so it has to bend. No answer has a Z, which
        // leaves ZOO out.
        Assert.Equal(2, cells.Count);
        Assert.Equal([0, 0, 0], cells["CAT"]);
        Assert.Equal([3, 1, 3], cells["PUB"]);
    }

    [Fact]
    public void No_clue_gives_away_another_answer_of_its_puzzle()
    {
        using var folder = new ContentFolder(
            "en",
            "BREAD\tIt rises twice\tany\t1\nTOAST\tBread with a tan\tany\t1\nTOTEM\tCarved pole\tany\t3\nEAGER\tKeen\tany\t1",
            "sea\tBET",
            "1\tBlue\n2\tGrey"
        );

        var puzzle = Assert.Single(new Composer(folder.Content).World(2));

        // TOAST would be the easier word for the T, but its clue contains "Bread", the answer of
        // the first row, so the harder TOTEM takes its place.
        Assert.Equal(["BREAD", "EAGER", "TOTEM"], puzzle.Rows.Select(row => row.Answer));
    }

    [Theory]
    [InlineData("TOP", "TOPIC", "TIGER")]
    [InlineData("EEL", "EATEN EATER", "EIGHT")]
    public void No_two_words_of_a_puzzle_are_forms_of_one_word(string mainWord, string easy, string hard)
    {
        using var folder = new ContentFolder(
            "en",
            string.Join('\n', $"{easy} OLIVE PANDA LUCKY".Split(' ').Select((answer, i) => $"{answer}\tHint {i}\tany\t1"))
                + $"\n{hard}\tHint\tany\t3",
            $"sea\t{mainWord}",
            "1\tBlue"
        );

        var puzzle = Assert.Single(new Composer(folder.Content).World(1));

        // The hard word must come in although easier ones fit the letter: TOPIC begins with the
        // main word TOP itself, and EATEN and EATER are too alike to fill both E rows of EEL.
        Assert.Contains(hard, puzzle.Rows.Select(row => row.Answer));
    }

    [Fact]
    public void The_first_row_of_the_game_spreads_letters_to_the_second_but_none_to_the_third()
    {
        using var folder = new ContentFolder(
            "en",
            "CORK\tA\tany\t1\nAXIS\tB\tany\t1\nAUTO\tC\tany\t3\nTOMB\tD\tany\t1\nTIDE\tE\tany\t3",
            "sea\tCAT",
            "1\tBlue"
        );

        var puzzle = new Composer(folder.Content).World(1)[0];

        // AUTO wins over the easier AXIS because it shares the O of CORK. For the third row TIDE
        // wins over the easier TOMB, which would bring that O once more.
        Assert.Equal(["CORK", "AUTO", "TIDE"], puzzle.Rows.Select(row => row.Answer));
    }

    // Words of a made-up language, in which consonants and vowels take turns.
    static ContentFolder Invented()
    {
        // The seed keeps the words the same from run to run. Both queries below are lazy and draw
        // from this one generator, so each must be run only once, clues before words; another
        // order would give other words.
        var random = new Random(1);
        // Lengths of 4 to 7 and difficulties of 1 to 3 go round independently, so each of the 12
        // pairs comes 75 times.
        var clues = Enumerable.Range(0, 900).Select(i => $"{Word(4 + (i % 4))}\tHint {i}\tany\t{1 + (i % 3)}");
        var words = Enumerable.Range(0, 130).Select(i => $"{(i < 80 ? "sea" : "city")}\t{Word(3 + (i % 4))}").Distinct();
        return new ContentFolder("en", string.Join('\n', clues), string.Join('\n', words), "1\tOne\n2\tTwo");

        // Counting from the length makes each word end in a vowel: four letters start with a
        // consonant, five with a vowel.
        string Word(int length) =>
            string.Concat(
                Enumerable
                    .Range(0, length)
                    .Select(i => (i + length) % 2 == 0 ? "BDFGKLMNPRST"[random.Next(12)] : "AEIOU"[random.Next(5)])
            );
    }
}
