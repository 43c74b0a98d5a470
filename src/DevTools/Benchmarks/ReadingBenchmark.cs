/*
 * Serialises a made-up world of puzzles once and then reads that same text in two ways in each
 * round. One way goes through JsonText and builds a Puzzle from each entry, the other only parses
 * with JsonDocument and throws the result away. Run returns the median of each side.
 */
namespace Quorvel.Pelliwick.DevTools.Benchmarks;

using System.Text.Json;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Qson;

/// <summary>Measures what making the boards of a world adds to the bare parsing of its text, in turns.</summary>
public static class ReadingBenchmark
{
    const int Puzzles = 100,
        Rounds = 300;

    /// <summary>Milliseconds for a world, the median of many rounds.</summary>
    public static (double Boards, double Bare) Run()
    {
        var text = JsonSerializer.Serialize(Enumerable.Range(0, Puzzles).Select(NewPuzzle));
        var times = Enumerable
            .Range(0, Rounds)
            .Select(_ =>
                (
                    Boards: Measure.Time(() => JsonText.Read(text).AsListOf(puzzle => new Puzzle(puzzle.AsObject(), "en"))),
                    Bare: Measure.Time(() => JsonDocument.Parse(text).Dispose())
                )
            )
            .ToList();
        // Each median is taken on its own, so the two may stem from different rounds.
        return (Measure.Median(times.ConvertAll(time => time.Boards)), Measure.Median(times.ConvertAll(time => time.Bare)));
    }

    /// <summary>
    /// The number decides where the answers begin: puzzle 3 starts with TREE. Nine clues share
    /// eight answers, so the last repeats the first.
    /// </summary>
    static PuzzleModel NewPuzzle(int number)
    {
        string[] answers = ["SNOWFLAKE", "RIVER", "MOUNTAIN", "TREE", "LAMP", "GARDEN", "WINDOW", "PIANO"];
        return new()
        {
            Id = Guid.NewGuid(),
            Language = Guid.NewGuid(),
            Resposta = "Snowstorm",
            RespostaNormalizada = "SNOWSTORM",
            Track = "easy",
            Cifras =
            [
                .. Enumerable
                    .Range(number, 9)
                    .Select(i => answers[i % answers.Length])
                    .Select(answer => new CifraModel
                    {
                        Cifra = Guid.NewGuid(),
                        Dica = $"What one could say about a {answer}",
                        Resposta = answer,
                        RespostaNormalizada = answer,
                    }),
            ],
        };
    }
}
