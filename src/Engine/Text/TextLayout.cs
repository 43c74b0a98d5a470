namespace Quorvel.Engine;

using System;
using System.Collections.Generic;

/// <summary>A line of a label: its first and last character and where it lies, from the upper left corner downwards.</summary>
public readonly record struct TextLine(int First, int Last, float Left, float Baseline, float Width)
{
    public int Count => Last - First + 1;
}

/// <summary>A shaped text broken into lines for a size and a width.</summary>
sealed class TextLayout
{
    public readonly List<TextLine> Lines = [];
    public readonly float Size, LineHeight, Width, Height;

    readonly ShapedText text;
    readonly float letterSpacing;

    /// <param name="room">The width at which lines break; infinity for one line a paragraph.</param>
    public TextLayout(ShapedText text, float size, float room, float letterSpacing, float lineSpacing)
    {
        (this.text, Size, this.letterSpacing) = (text, size, letterSpacing);
        var face = Fonts.For('x', false);
        LineHeight = size * (face.Ascent + face.Descent + lineSpacing / 100);
        Break(room);
        foreach (var line in Lines) Width = Math.Max(Width, line.Width);
        Height = size * (face.Ascent + face.Descent) + (Lines.Count - 1) * LineHeight;
        for (var i = 0; i < Lines.Count; i++) Lines[i] = Lines[i] with { Baseline = size * face.Ascent + i * LineHeight };
    }

    /// <summary>Whether a word was too wide for a line.</summary>
    public bool BrokeWord { get; private set; }

    public float AdvanceOf(int index)
    {
        var style = text.Styles[index];
        if (text.Markup.Text[index] == '\n') return 0;
        var advance = style.FixedAdvance > 0 ? style.FixedAdvance : text.Advances[index] * Size;
        return advance == 0 ? 0 : advance + letterSpacing;
    }

    void Break(float room)
    {
        var source = text.Markup.Text;
        var first = 0;
        while (true)
        {
            var end = source.IndexOf('\n', first);
            var paragraphEnd = end < 0 ? source.Length : end;
            BreakParagraph(first, paragraphEnd, room);
            if (end < 0) return;
            first = end + 1;
        }
    }

    void BreakParagraph(int first, int end, float room)
    {
        if (first == end)
        {
            Add(first, end);
            return;
        }
        var source = text.Markup.Text;
        while (first < end)
        {
            var width = 0f;
            var lastBreak = -1;
            var at = first;
            for (; at < end; at++)
            {
                if (at > first && LineRules.CanBreakBefore(source, at)) lastBreak = at;
                width += AdvanceOf(at);
                // A blank may hang over the edge.
                if (width > room + 0.01f && source[at] != ' ' && at > first) break;
            }
            if (at >= end) lastBreak = end;
            else if (lastBreak < 0)
            {
                BrokeWord = true;
                lastBreak = at;
            }
            Add(first, lastBreak);
            first = lastBreak;
        }
    }

    void Add(int first, int end)
    {
        var source = text.Markup.Text;
        var seen = end;
        while (seen > first && source[seen - 1] == ' ') seen--;
        var width = -letterSpacing;
        for (var i = first; i < seen; i++) width += AdvanceOf(i);
        Lines.Add(new(first, end - 1, 0, 0, Math.Max(0, width)));
    }
}
