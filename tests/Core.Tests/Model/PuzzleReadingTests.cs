/*
 * Checks how a puzzle is built from JSON and how it survives storage. PlayedPuzzle supplies the
 * JSON and wraps a puzzle so that a test can type into it and read its board, cursor and messages.
 * The damage test spoils one key at a time, while the storage test writes a half-played puzzle,
 * reads it back and plays on with the copy.
 */
namespace Quorvel.Pelliwick.Tests.Model;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Qson;

public class PuzzleReadingTests
{
    [Theory]
    [InlineData("TR", "ilik", "İLİK")]
    [InlineData("en", "ilik", "ILIK")]
    public void Answers_are_read_in_capitals_of_their_language(string locale, string answer, string capitals)
    {
        var puzzle = PlayedPuzzle.Read(PlayedPuzzle.Json(answer[..1], answer), locale);
        Assert.Equal(capitals, puzzle.Cifras[0].RespostaNormalizada);
        Assert.Equal(capitals, string.Concat(puzzle.Cifras[0].Slots.Select(slot => slot.LetraCorreta)));
        Assert.Equal(capitals[..1], puzzle.RespostaNormalizada);
    }

    /// <summary>
    /// One first consonant spans 588 code points, so 깋 is the last syllable with ㄱ and 까 the first
    /// with ㄲ. 힣 ends the syllable block: the code after it gives null, while a character below the
    /// block, such as A, counts as ㄱ.
    /// </summary>
    [Theory]
    [InlineData('가', "ㄱ")]
    [InlineData('깋', "ㄱ")]
    [InlineData('까', "ㄲ")]
    [InlineData('하', "ㅎ")]
    [InlineData('힣', "ㅎ")]
    [InlineData('A', "ㄱ")]
    [InlineData('\uD7A4', null)]
    public void A_syllable_has_its_first_consonant(char syllable, string? consonant) =>
        Assert.Equal(consonant, Slot.GetKoreanConsonant(syllable));

    [Fact]
    public void Damage_refuses_a_puzzle_whole()
    {
        var text = PlayedPuzzle.Json("S", "SNOW");
        foreach (var key in JsonText.Read(text).AsObject().Keys)
            Refused(json => json, key);
        foreach (var key in Clue(JsonText.Read(text).AsObject()).Keys)
            Refused(Clue, key);
        Refused(json => json, "RespostaNormalizada", null);
        // SNOW has cells 0 to 3, so 4 is the first index out of range.
        Refused(Clue, "IndiceDaRespostaPrincipal", 4);

        static Dictionary<string, object?> Clue(Dictionary<string, object?> json) => json["Cifras"].AsList()![0].AsObject();

        void Refused(Func<Dictionary<string, object?>, Dictionary<string, object?>> part, string key, object? value = null)
        {
            // The text is read anew on each call, so that one damaged key doesn't hide the next. A
            // wrong value may raise any exception but a missing key only KeyNotFoundException, and
            // both messages must name the key.
            var json = JsonText.Read(text).AsObject();
            part(json)[key] = value ?? new Dictionary<string, object?>();
            Assert.Contains(key, Assert.ThrowsAny<Exception>(() => new Puzzle(json, "en")).Message);
            part(json).Remove(key);
            Assert.Contains(key, Assert.Throws<KeyNotFoundException>(() => new Puzzle(json, "en")).Message);
        }
    }

    [Fact]
    public void A_stored_puzzle_comes_back_with_its_letters_and_without_its_cursor()
    {
        var game = new PlayedPuzzle(PlayedPuzzle.Make("ST", "SNOW", "TREE"), skip: false, typos: true);
        game.Type("snow tr");
        game.Puzzle.UsarPowerupAnagram(game.Puzzle.Cifras[1]);

        var stored = RecordJson.Write(game.Puzzle);
        var puzzle = RecordJson.Read<Puzzle>(stored);

        Assert.Equal(stored, RecordJson.Write(puzzle));
        Assert.Equal((game.Puzzle.Id, game.Puzzle.RandomBucket, 0.5f), (puzzle.Id, puzzle.RandomBucket, puzzle.Progress));
        Assert.Equal(
            (null, true, true, false),
            (puzzle.CifraSelecionada, puzzle.SkipFilledSlots, puzzle.EraseWrongWord, puzzle.ValidateTypos)
        );
        Assert.Empty(puzzle.SlotsPorLetra);

        // Wrapping the puzzle gives it a cursor again. It lands on 1.1 although that cell holds an
        // r, since only the capitals are locked.
        game = new PlayedPuzzle(puzzle);
        Assert.Equal(("SNOW Tr__", "1.1"), (game.Board, game.Cursor));
        Assert.True(puzzle.Cifras[1].Anagramed && !puzzle.EmBranco());
        puzzle.Resetar();
        Assert.True(puzzle.EmBranco());
        Assert.Equal(("____ ____", "0.0", "save"), (game.Board, game.Cursor, game.Told()[^1]));
    }

    [Fact]
    public void A_board_needs_a_language() =>
        Assert.Throws<ArgumentException>(() =>
            new PlayedPuzzle(PlayedPuzzle.Make("S", "SNOW"), language: PuzzleLanguage.UNKNOWN)
        );
}
