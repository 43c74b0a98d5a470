namespace Quorvel.Engine;

/// <summary>Where a line may end.</summary>
static class LineRules
{
    const string NeverFirst = "、。，．・：；？！゛゜ヽヾゝゞ々ー）］｝〉》」』】〕ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ!?,.:;)]}%’”…";
    const string NeverLast = "（［｛〈《「『【〔([{‘“";

    /// <summary>Whether a line may end before the character at <paramref name="index"/>.</summary>
    public static bool CanBreakBefore(string text, int index)
    {
        var (before, after) = (text[index - 1], text[index]);
        if (char.IsLowSurrogate(after)) return false;
        if (before is ' ' or '\t' or '\u200b' or '\u3000') return after != ' ';
        if (NeverFirst.Contains(after) || NeverLast.Contains(before)) return false;
        if (IsJapanese(before) || IsJapanese(after)) return after is not (' ' or '\u00a0') && before != '\u00a0';
        return before is '-' or '–' && char.IsLetter(after);
    }

    /// <summary>Kana and the characters of Chinese origin, between which lines end anywhere. Korean words stay whole.</summary>
    static bool IsJapanese(char character) => character is >= '\u3040' and <= '\u30ff' or >= '\u3400' and <= '\u9fff' or >= '\uff66' and <= '\uff9d' or >= '\u3001' and <= '\u301f';
}
