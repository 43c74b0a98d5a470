namespace Quorvel.Engine;

using System;
using System.Collections.Generic;
using System.Globalization;
using System.Text;
using SkiaSharp;

/// <summary>How a stretch of text differs from the rest of its label.</summary>
readonly record struct TextStyle(float Scale, SKColor? Colour = null, float FixedAdvance = 0, string? Link = null, bool Heavy = false);

/// <summary>Text without its tags, and the style of each stretch.</summary>
sealed record Markup(string Text, List<(int From, TextStyle Style)> Styles)
{
    static readonly List<(int, TextStyle)> Plain = [(0, new(1))];

    public static Markup Literal(string text) => new(text, Plain);

    /// <summary>Reads <c>&lt;b&gt; &lt;color=#rrggbb&gt; &lt;size=80%&gt; &lt;mspace=20&gt; &lt;link=id&gt;</c> and their ends; anything else is text.</summary>
    public static Markup Read(string source)
    {
        if (!source.Contains('<')) return Literal(source);
        var text = new StringBuilder(source.Length);
        var styles = new List<(int, TextStyle)> { (0, new(1)) };
        var open = new Stack<(string Name, TextStyle Before)>();
        var style = new TextStyle(1);
        for (var i = 0; i < source.Length; i++)
        {
            var end = source[i] == '<' ? source.IndexOf('>', i) : -1;
            if (end < 0 || !Apply(source.AsSpan(i + 1, end - i - 1), open, ref style))
            {
                text.Append(source[i]);
                continue;
            }
            styles.Add((text.Length, style));
            i = end;
        }
        return new(text.ToString(), styles);
    }

    public TextStyle StyleAt(int index)
    {
        var style = Styles[0].Style;
        foreach (var (from, next) in Styles)
            if (from <= index) style = next;
            else break;
        return style;
    }

    static bool Apply(ReadOnlySpan<char> tag, Stack<(string Name, TextStyle Before)> open, ref TextStyle style)
    {
        if (tag.StartsWith("/"))
        {
            var closed = tag[1..].ToString();
            if (closed is not ("b" or "color" or "size" or "mspace" or "link")) return false;
            while (open.TryPop(out var entry))
            {
                style = entry.Before;
                if (entry.Name == closed) break;
            }
            return true;
        }
        if (tag is "b")
        {
            open.Push(("b", style));
            style = style with { Heavy = true };
            return true;
        }
        var equals = tag.IndexOf('=');
        if (equals < 0) return false;
        var name = tag[..equals].ToString();
        var value = tag[(equals + 1)..].Trim('"').ToString();
        TextStyle next;
        if (name == "color" && value.Length is 7 or 9 && value[0] == '#') next = style with { Colour = Colours.Parse(value) };
        else if (name == "size" && value.EndsWith('%') && Number(value[..^1], out var percent)) next = style with { Scale = percent / 100 };
        else if (name == "mspace" && Number(value, out var advance)) next = style with { FixedAdvance = advance };
        else if (name == "link") next = style with { Link = value };
        else return false;
        open.Push((name, style));
        style = next;
        return true;
    }

    static bool Number(string text, out float number) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
