namespace Quorvel.Pelliwick.Util.UI;

using System;
using System.Linq;

/// <summary>Breaks a text that wraps anew, so that its lines come out about equally wide.</summary>
public static class LineBalancer
{
    const string NeverFirstInJapanese = ")]｝〕〉》」』】〙〗〟’”｠»ヽヾーァィゥェォッャュョヮヵヶぁぃぅぇぉっゃゅょゎゕゖㇰㇱㇲㇳㇴㇵㇶㇷㇸㇹㇺㇻㇼㇽㇾㇿ々〻‐゠–〜?!‼⁇⁈⁉・、%,.:;。！？］）：；＝}¢°\"†‡℃〆％，．";

    const string NeverLastInJapanese = "([｛〔〈《「『【〘〖〝‘“｟«$—…‥〳〴〵\\［（{£¥\"々〇〉》」＄｠￥￦ #";

    /// <summary>Korean text keeps its natural lines.</summary>
    public static void Balance(ILaidOutText text, string locale)
    {
        var lines = text.LineCount;
        if (lines < 2 || locale == "ko") return;
        var natural = text.Text;
        var width = Enumerable.Range(0, lines).Select(text.Line).Average(line => text.Character(line.Last).End - text.Character(line.First).Origin);
        if (locale == "ja") BreakBetweenCharacters(text, lines - 1, width);
        else BreakBetweenWords(text, lines - 1, width);
        // Lines that each stop a little short can push a rest onto one line more.
        if (text.LineCount > lines) text.Text = natural;
    }

    static void BreakBetweenWords(ILaidOutText text, int breaks, float width)
    {
        var start = 0;
        for (; breaks > 0; breaks--)
        {
            var end = EndOfWords(text, start, width);
            if (end < 0 || end == text.Text.Length) return;
            start = BreakAt(text, end);
        }
    }

    /// <summary>What follows the words that fill a line best: a space, a hyphen, a line break or the end of the text.</summary>
    static int EndOfWords(ILaidOutText text, int start, float width)
    {
        var letters = text.Text;
        var origin = text.Character(start).Origin;
        var (end, filled, baseline) = (-1, 0f, float.MinValue);
        for (var word = start; word < letters.Length && filled <= width; word = end + 1)
        {
            var length = letters.AsSpan(word).IndexOfAny(' ', '-', '\n');
            var next = length < 0 ? letters.Length : word + length;
            if (next > word)
            {
                var last = text.Character(next - 1);
                var reached = last.End - origin;
                if (last.Baseline < baseline || reached - width > width - filled) break;
                (filled, baseline) = (reached, last.Baseline);
            }
            end = next;
            if (next < letters.Length && letters[next] == '\n') break;
        }
        return end;
    }

    static void BreakBetweenCharacters(ILaidOutText text, int breaks, float width)
    {
        var start = 0;
        for (var line = 0; line < breaks; line++)
        {
            var end = EndOfCharacters(text, start, text.Line(line).Last, width);
            if (end < 0) return;
            start = BreakAt(text, end);
        }
    }

    /// <summary>The character that may end a line and does so nearest to the width; -1 when none may.</summary>
    static int EndOfCharacters(ILaidOutText text, int start, int last, float width)
    {
        var letters = text.Text;
        var origin = text.Character(start).Origin;
        var (end, nearest) = (-1, float.MaxValue);
        for (var at = start; at <= last && at < letters.Length - 1; at++)
        {
            if (letters[at] == '\n') return at;
            var distance = Math.Abs(text.Character(at).End - origin - width);
            if (distance <= nearest && MayEndLine(letters[at], letters[at + 1])) (end, nearest) = (at, distance);
        }
        return end;
    }

    static bool MayEndLine(char letter, char next) =>
        next is not (' ' or '\n') && !NeverFirstInJapanese.Contains(next) && (letter == ' ' || !NeverLastInJapanese.Contains(letter));

    /// <summary>Puts a line break in the place of a space, or after any other character; where the next line starts.</summary>
    static int BreakAt(ILaidOutText text, int at)
    {
        var letters = text.Text;
        if (letters[at] == '\n') return at + 1;
        var next = letters[at] == ' ' ? at : at + 1;
        text.Text = $"{letters.AsSpan(0, next)}\n{letters.AsSpan(at + 1)}";
        return next + 1;
    }
}
