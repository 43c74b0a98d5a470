namespace Quorvel.Engine;

using System.Globalization;

/// <summary>How good a place is to end a line. A worse one is taken only where the line has no better.</summary>
enum LineEnd : byte
{
    Never,

    /// <summary>Between two Japanese characters.</summary>
    Poor,

    /// <summary>Perhaps between two Japanese phrases.</summary>
    Fair,
    Good,
}

/// <summary>Where a line may end.</summary>
static class LineRules
{
    const string NeverFirst =
        "、。，．・：；？！‼⁇⁈⁉゛゜ヽヾゝゞ々〻ー〜～‥…）］｝〉》」』】〕〙〗〟’”»›｠＝゠‐–ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ!?,.:;)]}%％℃°";
    const string NeverLast = "（［｛〈《「『【〔〘〖〝‘“«‹｟([{$＄￥£";

    /// <summary>Whether a line may end between two characters. Where that is poor, <see cref="JapanesePhrases"/> may know better.</summary>
    public static LineEnd Between(char before, char after)
    {
        if (after is ' ' or '\u3000')
            return LineEnd.Never;
        if (before is ' ' or '\t' or '\u200b' or '\u3000')
            return LineEnd.Good;
        if (char.IsAsciiLetter(before) && char.IsAsciiLetter(after))
            return LineEnd.Never;
        if (before == '\u00a0' || after == '\u00a0' || NeverFirst.Contains(after) || NeverLast.Contains(before))
            return LineEnd.Never;
        if (IsKatakana(before) && IsKatakana(after))
            return LineEnd.Never;
        if (IsJapanese(before) || IsJapanese(after))
            return CharUnicodeInfo.GetUnicodeCategory(after) == UnicodeCategory.NonSpacingMark ? LineEnd.Never : LineEnd.Poor;
        return before is '-' or '–' && char.IsLetter(after) ? LineEnd.Good : LineEnd.Never;
    }

    /// <summary>Loan words and names, which stay whole as Latin ones do.</summary>
    static bool IsKatakana(char character) => character is >= '\u30a1' and <= '\u30fa' or 'ー';

    /// <summary>Kana and the characters of Chinese origin, between which no blank stands. Korean words stay whole.</summary>
    static bool IsJapanese(char character) =>
        character
            is >= '\u3001'
                and <= '\u301f'
                or >= '\u3040'
                and <= '\u30ff'
                or >= '\u3400'
                and <= '\u9fff'
                or >= '\uff66'
                and <= '\uff9d';
}
