namespace Quorvel.Engine;

using System.Globalization;

/// <summary>Where a line may end.</summary>
static class LineRules
{
    const string NeverFirst =
        "、。，．・：；？！‼⁇⁈⁉゛゜ヽヾゝゞ々〻ー〜～‥…）］｝〉》」』】〕〙〗〟’”»›｠＝゠‐–ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ!?,.:;)]}%％℃°";
    const string NeverLast = "（［｛〈《「『【〔〘〖〝‘“«‹｟([{$＄￥£";

    /// <summary>Whether a line may end between two characters.</summary>
    public static bool MayBreak(char before, char after)
    {
        if (after is ' ' or '\u3000')
            return false;
        if (before is ' ' or '\t' or '\u200b' or '\u3000')
            return true;
        if (char.IsAsciiLetter(before) && char.IsAsciiLetter(after))
            return false;
        if (before == '\u00a0' || after == '\u00a0' || NeverFirst.Contains(after) || NeverLast.Contains(before))
            return false;
        if (IsJapanese(before) || IsJapanese(after))
            return CharUnicodeInfo.GetUnicodeCategory(after) != UnicodeCategory.NonSpacingMark;
        return before is '-' or '–' && char.IsLetter(after);
    }

    /// <summary>Kana and the characters of Chinese origin, between which lines end anywhere. Korean words stay whole.</summary>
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
