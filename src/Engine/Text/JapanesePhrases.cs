namespace Quorvel.Engine;

using System.Text.Json;

/// <summary>Finds the phrases of Japanese sentences: words with the particles behind them, without a blank between.</summary>
static class JapanesePhrases
{
    /// <summary>
    /// Pieces of text speak for or against a phrase that begins near them: where such a piece begins, seen from there, its length,
    /// and how strongly each speaks.
    /// </summary>
    static readonly (int From, int Length, Dictionary<string, int>.AlternateLookup<ReadOnlySpan<char>> Votes)[] Evidence = Read();

    /// <summary>Among hiragana alone a smaller majority is wrong as often as right.</summary>
    const double ClearMajority = 1500;

    static readonly double Doubt = Evidence.Sum(static piece => (double)piece.Votes.Dictionary.Values.Sum()) / 2;

    /// <summary>How good it is to end a line before this character.</summary>
    public static LineEnd EndBefore(int index, ReadOnlySpan<char> text)
    {
        var votes = 0;
        foreach (var (from, length, known) in Evidence)
        {
            var start = index + from;
            if (start >= 0 && start + length <= text.Length && known.TryGetValue(text.Slice(start, length), out var vote))
                votes += vote;
        }
        var majority = votes - Doubt;
        return majority <= 0 ? LineEnd.Poor
            : majority < ClearMajority && index > 0 && IsHiragana(text[index - 1]) && IsHiragana(text[index]) ? LineEnd.Fair
            : LineEnd.Good;
    }

    static bool IsHiragana(char character) => character is >= 'ぁ' and <= 'ゖ';

    static (int, int, Dictionary<string, int>.AlternateLookup<ReadOnlySpan<char>>)[] Read()
    {
        using var file = Assets.Open("fonts/JapanesePhrases.json");
        // "BW1" holds the first of the pieces of two characters around the place, and so on.
        return
        [
            .. JsonSerializer
                .Deserialize<Dictionary<string, Dictionary<string, int>>>(file)!
                .Select(static group =>
                {
                    var (length, number) = ("UBT".IndexOf(group.Key[0]) + 1, group.Key[2] - '0');
                    return (number - (length == 2 ? 3 : 4), length, group.Value.GetAlternateLookup<ReadOnlySpan<char>>());
                }),
        ];
    }
}
