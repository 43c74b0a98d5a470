namespace Quorvel.Engine;

/// <summary>A line of a label: its first and last character, and the width of what is written.</summary>
public readonly record struct TextLine(int First, int Last, float Width)
{
    public int Count => Last - First + 1;

    /// <summary>From the upper left corner of the element, downwards.</summary>
    internal float Left { get; init; }

    internal float Baseline { get; init; }
}

/// <summary>A shaped text broken into lines for a size and a width.</summary>
sealed class TextLayout
{
    const float Tolerance = 0.01f;
    const int Steps = 9;

    readonly List<TextLine> lines = [];
    readonly ShapedText text;

    /// <param name="room">The width at which lines break; infinity for one line a paragraph.</param>
    /// <param name="lineSpacing">In hundredths of the size.</param>
    /// <param name="balanced">Makes the lines of a paragraph about equally wide.</param>
    public TextLayout(ShapedText text, float size, float room, float lineSpacing, bool balanced)
    {
        (this.text, Size) = (text, size);
        for (var first = 0; first <= text.Text.Length; )
        {
            var end = text.Text.IndexOf('\n', first);
            if (end < 0)
                end = text.Text.Length;
            var before = lines.Count;
            BreakParagraph(first, end, room + Tolerance);
            if (balanced && lines.Count > before + 1)
                Balance(first, end, before);
            first = end + 1;
        }
        var (above, below) = (Fonts.Main.Ascent * size, Fonts.Main.Descent * size);
        for (var i = 0; i < lines.Count; i++)
        {
            var scale = text.HasSizes ? LargestScale(lines[i]) : 1;
            if (i > 0)
                Height += lineSpacing * size / 100;
            lines[i] = lines[i] with { Baseline = Height + above * scale };
            Height += (above + below) * scale;
            Width = Math.Max(Width, lines[i].Width);
        }
    }

    public IReadOnlyList<TextLine> Lines => lines;

    public float Size { get; }

    public float Width { get; }

    public float Height { get; }

    /// <summary>Whether a word, or a Japanese phrase, was too wide for a line.</summary>
    public bool BrokeWord { get; private set; }

    public bool Fits(float width, float height) => Width <= width + Tolerance && Height <= height + Tolerance && !BrokeWord;

    /// <summary>Puts the lines into a room.</summary>
    public void Place(float left, float top, float width, float align)
    {
        for (var i = 0; i < lines.Count; i++)
            lines[i] = lines[i] with { Left = left + (width - lines[i].Width) * align, Baseline = lines[i].Baseline + top };
    }

    /// <summary>The line in which a character stands.</summary>
    public TextLine LineOf(int index)
    {
        var at = lines.Count - 1;
        while (at > 0 && lines[at].First > index)
            at--;
        return lines[at];
    }

    /// <summary>Where a character of the line begins; that behind its last one is where the line ends.</summary>
    public float LeftOf(int index, TextLine line) =>
        line.Left + text.Before(Math.Clamp(index, line.First, line.Last + 1), Size) - text.Before(line.First, Size);

    /// <summary>Breaks the last paragraph again, at the narrowest width at which it needs no more lines.</summary>
    /// <param name="before">The number of lines above it.</param>
    void Balance(int first, int end, int before)
    {
        var (count, broke) = (lines.Count, BrokeWord);
        var high = lines.Skip(before).Max(static line => line.Width);
        var low = high / 2;
        for (var i = 0; i < Steps; i++)
        {
            var middle = (low + high) / 2;
            BreakAgain(middle);
            if (lines.Count == count && BrokeWord == broke)
                high = middle;
            else
                low = middle;
        }
        BreakAgain(high);

        void BreakAgain(float room)
        {
            lines.RemoveRange(before, lines.Count - before);
            BrokeWord = broke;
            BreakParagraph(first, end, room + Tolerance);
        }
    }

    void BreakParagraph(int first, int end, float room)
    {
        do
        {
            var next = EndOfLine(first, end, room);
            var written = next;
            while (written > first && text.Text[written - 1] == ' ')
                written--;
            var width = text.Before(written, Size) - text.Before(first, Size) - text.LetterSpacing;
            lines.Add(new(first, next - 1, Math.Max(0, width)));
            first = next;
        } while (first < end);
    }

    /// <summary>Where the next line starts. Blanks may hang over the edge.</summary>
    int EndOfLine(int first, int end, float room)
    {
        var limit = text.Before(first, Size) + room + text.LetterSpacing;
        if (text.Before(end, Size) <= limit)
            return end;
        // The last place of each kind.
        Span<int> places = stackalloc int[(int)LineEnd.Good + 1];
        for (var at = first; at < end; at++)
        {
            if (at > first)
                places[(int)text.EndBefore(at)] = at;
            if (text.Before(at + 1, Size) <= limit || text.Text[at] == ' ' || at == first)
                continue;
            var best = places.LastIndexOfAnyExcept(0);
            BrokeWord |= best <= (int)LineEnd.Poor;
            return best <= (int)LineEnd.Never ? at : places[best];
        }
        return end;
    }

    float LargestScale(TextLine line)
    {
        var largest = 0f;
        for (var i = line.First; i <= line.Last; i++)
            if (text.Before(i + 1, Size) > text.Before(i, Size))
                largest = Math.Max(largest, text.StyleOf(i).Scale);
        return largest == 0 ? 1 : largest;
    }
}
