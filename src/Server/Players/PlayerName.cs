namespace Quorvel.Pelliwick.Server.Players;

using System.Globalization;
using System.Text;

/// <summary>Knows which names others can see and tell apart.</summary>
static class PlayerName
{
    /// <summary>More of them pile up over the lines above and below.</summary>
    const int MostMarks = 2;

    /// <summary>Letters and signs that look like nothing.</summary>
    const string Blanks = "\u115F\u1160\u2800\u3164\uFFA0";

    const char Joiner = '\u200D';

    public static bool IsFit(string name)
    {
        var (seen, marks, before) = (false, 0, UnicodeCategory.Control);
        foreach (var sign in name.EnumerateRunes())
        {
            var kind = Rune.GetUnicodeCategory(sign);
            switch (kind)
            {
                // Within a picture of several signs.
                case UnicodeCategory.Format
                    when sign.Value == Joiner && before is UnicodeCategory.OtherSymbol or UnicodeCategory.ModifierSymbol:
                    break;
                case UnicodeCategory.Control
                or UnicodeCategory.Format
                or UnicodeCategory.LineSeparator
                or UnicodeCategory.ParagraphSeparator
                or UnicodeCategory.PrivateUse
                or UnicodeCategory.OtherNotAssigned:
                    return false;
                case UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark:
                    if (++marks > MostMarks)
                        return false;
                    continue;
                case UnicodeCategory.SpaceSeparator:
                    break;
                default:
                    // Half of a sign stands for none.
                    if (sign == Rune.ReplacementChar || (sign.IsBmp && Blanks.Contains((char)sign.Value)))
                        return false;
                    seen = true;
                    break;
            }

            (marks, before) = (0, kind);
        }

        return seen;
    }
}
