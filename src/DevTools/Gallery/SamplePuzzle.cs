/*
 * Supplies one fixed English crossword as JSON, in the shape of PuzzleModel. PuzzlePage uses it
 * unless another source is assigned. Locale and world are ignored, and the number goes just into
 * the puzzle's Id, so a record comes back for any number and the page keeps counting up.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using System.Text.Json;
using Quorvel.Pelliwick.Service.Model;

/// <summary>One puzzle that is always at hand.</summary>
public sealed class SamplePuzzle : IPuzzleSource
{
    const string MainAnswer = "HORIZON";
    const int MainCell = 2;

    /// <summary>
    /// The order matters: the letters at index MainCell, counted from zero, must spell MainAnswer.
    /// SCHOOL gives H, CLOUDS gives O, FOREST gives R, and so on to the N of CANDLE.
    /// </summary>
    static readonly (string Answer, string Clue)[] Clues =
    [
        ("SCHOOL", "Bells ring here, but nobody marries"),
        ("CLOUDS", "They weigh tons and still float"),
        ("FOREST", "You cannot see it for the trees"),
        ("BRIDGE", "It crosses the river and never gets wet"),
        ("PUZZLE", "You are in the middle of one"),
        ("TROPHY", "A cup from which nobody drinks"),
        ("CANDLE", "The older it gets, the shorter it is"),
    ];

    public string WorldName(string locale, int world) => "First Light";

    public string Puzzle(string locale, int world, int number) =>
        JsonSerializer.Serialize(
            new PuzzleModel
            {
                Id = new(number, 0, 0, new byte[8]),
                Resposta = MainAnswer,
                RespostaNormalizada = MainAnswer,
                Track = "",
                Cifras =
                [
                    .. Clues.Select(
                        static (clue, i) =>
                            new CifraModel
                            {
                                Cifra = new(i + 1, 0, 0, new byte[8]),
                                Dica = clue.Clue,
                                Resposta = clue.Answer,
                                RespostaNormalizada = clue.Answer,
                                IndiceDaRespostaPrincipal = MainCell,
                            }
                    ),
                ],
            }
        );
}
