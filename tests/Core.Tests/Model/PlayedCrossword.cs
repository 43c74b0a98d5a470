namespace Quorvel.Pelliwick.Tests.Model;

using System.Globalization;
using System.Numerics;
using Quorvel.Pelliwick.Domain.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Domain.Interface.Crossword.PuzzleOperationResult;

/// <summary>A crossword of squares of four by four letters.</summary>
sealed class PlayedCrossword
{
    static readonly string[] Square = ["ORAL", "MARE", "EVEN", "NEAT"];

    public PlayedCrossword(PuzzleCrossword puzzle) => Puzzle = puzzle;

    public PuzzleCrossword Puzzle { get; }

    public string Cursor => $"{Name(Puzzle.CifraSelecionada!)} {Puzzle.CifraSelecionada!.SlotSelecionado?.Coordinates}";

    /// <summary>The board as a player reads it, with locked letters in capitals.</summary>
    public string Board =>
        string.Join(
            ' ',
            Puzzle
                .Slots.GroupBy(slot => slot.Y)
                .Select(row =>
                    string.Concat(
                        row.Select(slot =>
                            slot.Empty() ? "_"
                            : slot.Valid ? slot.LetraPreenchida
                            : slot.LetraPreenchida.ToLowerInvariant()
                        )
                    )
                )
        );

    public static PlayedCrossword Make(
        int across = 1,
        int down = 1,
        bool first = false,
        bool erase = true,
        bool skip = true,
        bool typos = false,
        IPropagador? propagador = null
    )
    {
        List<(int Y, int X, CifraDirection Direction, string Answer)> clues = [];
        for (var y = 0; y < down * 4; y++)
        for (var x = 0; x < across * 4; x += 4)
            clues.Add((y, x, CifraDirection.Across, Square[y % 4]));
        for (var x = 0; x < across * 4; x++)
        for (var y = 0; y < down * 4; y += 4)
            clues.Add((y, x, CifraDirection.Down, string.Concat(Square.Select(row => row[x % 4]))));
        return new(
            new PuzzleCrossword(
                Guid.NewGuid(),
                [
                    .. clues
                        .Order()
                        .Select(clue =>
                            (ICifraCrossword)
                                new CifraCrossword(
                                    Guid.NewGuid(),
                                    "",
                                    clue.Answer,
                                    clue.Answer,
                                    new CifraCrosswordTransform(clue.X, clue.Y, clue.Direction),
                                    CultureInfo.InvariantCulture,
                                    false
                                )
                        ),
                ],
                2026,
                12,
                24,
                0,
                across * 4,
                down * 4,
                CrosswordTamanho.Small,
                Guid.NewGuid(),
                CultureInfo.InvariantCulture,
                propagador ?? new PropagadorPorNumeroDeTilesResolvidos(),
                new PlayerPuzzleConfig(first, erase, skip, typos),
                1,
                "",
                false
            )
        );
    }

    public static string Name(ICifraCrossword cifra) => cifra.RespostaNormalizada;

    public ICifraCrossword Clue(string answer) => Puzzle.Cifras.First(cifra => Name(cifra) == answer);

    public ISlotCrossword Slot(int x, int y) => Puzzle.Slots.Single(slot => slot.Coordinates == new Vector2(x, y));

    public void Select(string answer) => Puzzle.SelecionarCifra(Clue(answer).CifraTransform);

    /// <summary>What the last letter did.</summary>
    public IPreenchimentoResult Type(string letters)
    {
        foreach (var letter in letters[..^1])
            Puzzle.Preencher(letter.ToString());
        return Puzzle.Preencher(letters[^1..]);
    }
}
