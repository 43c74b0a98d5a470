namespace Quorvel.Engine;

using System;
using System.Collections.Generic;
using System.Numerics;
using SkiaSharp;

/// <summary>Text in the rectangle of its element.</summary>
public sealed partial class Label : Graphic, IMeasured
{
    ShapedText? shaped;
    TextLayout? layout;
    Vector2 laidOutFor = new(float.NaN);
    bool changed;

    public Label()
    {
        Touchable = false;
        Updates = false;
    }

    public string Text { get; set { if (field != (value ??= "")) { field = value; Reshape(); } } } = "";

    /// <summary>Height of the letters in canvas units; the largest one when <see cref="AutoSize"/> is on.</summary>
    public float Size { get; set => Change(ref field, value); } = 26;

    /// <summary>The smallest size that <see cref="AutoSize"/> may take.</summary>
    public float MinSize { get; set => Change(ref field, value); } = 10;

    /// <summary>Takes the largest size at which the whole text fits.</summary>
    public bool AutoSize { get; set => Change(ref field, value); }

    /// <summary>Black letters (900) in place of extra bold ones (800).</summary>
    public bool Heavy { get; set { if (field != value) { field = value; Reshape(); } } }

    /// <summary>Where the text lies: 0 left or top, 0.5 the middle, 1 right or bottom.</summary>
    public Vector2 Align { get; set => Change(ref field, value); } = new(0.5f);

    /// <summary>Breaks lines at the width of the element.</summary>
    public bool Wrap { get; set => Change(ref field, value); } = true;

    /// <summary>Reads tags for colour, size, fixed advance and links; off for what players typed.</summary>
    public bool Rich { get; set { if (field != value) { field = value; Reshape(); } } }

    /// <summary>Moves lines apart, in hundredths of the size; negative brings them closer.</summary>
    public float LineSpacing { get; set => Change(ref field, value); }

    /// <summary>Room between letters in canvas units.</summary>
    public float LetterSpacing { get; set => Change(ref field, value); }

    public Edges Margin { get; set => Change(ref field, value); }

    /// <summary>A line around the letters, below them.</summary>
    public (SKColor Colour, float Width)? Outline { get; set { field = value; Redraw(); } }

    /// <summary>A copy of the letters below them, moved right and down.</summary>
    public (SKColor Colour, float Right, float Down)? Shade { get; set { field = value; Redraw(); } }

    /// <summary>Raised at the end of a frame in which the text was laid out anew.</summary>
    public event Action? Rebuilt;

    /// <summary>The size that is shown, which <see cref="AutoSize"/> chose.</summary>
    public float ShownSize => Layout.Size;

    public IReadOnlyList<TextLine> Lines => Layout.Lines;

    /// <summary>Width and height of the written text.</summary>
    public Vector2 WrittenSize => new(Layout.Width, Layout.Height);

    /// <summary>The rectangle of a character, from the upper left corner of the element downwards; its lower edge is the baseline.</summary>
    public (float Left, float Right, float Baseline) PlaceOf(int index)
    {
        foreach (var line in Layout.Lines)
        {
            if (index > line.Last && line.Last + 1 < Markup.Text.Length) continue;
            var left = line.Left;
            for (var i = line.First; i < index && i <= line.Last; i++) left += Layout.AdvanceOf(i);
            return (left, index <= line.Last ? left + Layout.AdvanceOf(index) : left, line.Baseline);
        }
        return (0, 0, 0);
    }

    /// <summary>The character nearest to a point of the screen; the length of the text behind its end.</summary>
    public int IndexAt(Vector2 point)
    {
        var size = Element.Size;
        var local = Element.ToLocal(point) + Element.Pivot * size;
        local.Y = size.Y - local.Y;
        var lines = Layout.Lines;
        var line = lines[Math.Clamp((int)((local.Y - lines[0].Baseline + Layout.Size) / Layout.LineHeight), 0, lines.Count - 1)];
        var left = line.Left;
        for (var i = line.First; i <= line.Last; i++)
        {
            var advance = Layout.AdvanceOf(i);
            if (local.X < left + advance / 2) return i;
            left += advance;
        }
        return line.Last + 1;
    }

    /// <summary>The id of the link under a point of the screen, or null.</summary>
    public string? LinkAt(Vector2 point)
    {
        var size = Element.Size;
        var local = Element.ToLocal(point) + Element.Pivot * size;
        local.Y = size.Y - local.Y;
        foreach (var line in Layout.Lines)
        {
            if (local.Y < line.Baseline - Layout.Size || local.Y > line.Baseline + Layout.Size * 0.35f) continue;
            var left = line.Left;
            for (var i = line.First; i <= line.Last; i++)
            {
                var right = left + Layout.AdvanceOf(i);
                if (local.X >= left && local.X < right) return shaped!.Styles[i].Link;
                left = right;
            }
        }
        return null;
    }

    /// <summary>How many characters of the text fit into the element at its largest size.</summary>
    public int FittingCharacters()
    {
        var room = Room(Element.Size);
        var layout = new TextLayout(Shaped, Size, Wrap ? room.X : float.PositiveInfinity, LetterSpacing, LineSpacing);
        var fitting = 0;
        foreach (var line in layout.Lines)
        {
            if (line.Baseline > room.Y) break;
            var width = 0f;
            for (var i = line.First; i <= line.Last; i++)
            {
                width += layout.AdvanceOf(i);
                if (width > room.X + 0.01f) return fitting;
                fitting = i + 1;
            }
        }
        return fitting;
    }

    public Vector2 NaturalSize(float width)
    {
        var layout = new TextLayout(Shaped, Size, Wrap ? width - Margin.Sum.X : float.PositiveInfinity, LetterSpacing, LineSpacing);
        return new Vector2(MathF.Ceiling(layout.Width), layout.Height) + Margin.Sum;
    }

    protected internal override void LateUpdate()
    {
        Updates = false;
        if (!changed) return;
        _ = Layout;
        changed = false;
        Rebuilt?.Invoke();
    }

    Markup Markup => Shaped.Markup;

    ShapedText Shaped => shaped ??= new(Rich ? Markup.Read(Text) : Markup.Literal(Text), Heavy);

    TextLayout Layout
    {
        get
        {
            var size = Element.Size;
            if (layout is not null && size == laidOutFor) return layout;
            laidOutFor = size;
            layout = Arrange(size);
            ForgetRuns();
            return layout;
        }
    }

    TextLayout Arrange(Vector2 size)
    {
        var room = Room(size);
        var layout = AtSize(Size, room);
        if (AutoSize && !Fits(layout, room))
        {
            var (low, high) = (Math.Min(MinSize, Size), Size);
            for (var i = 0; i < 8; i++)
            {
                var middle = (low + high) / 2;
                if (Fits(AtSize(middle, room), room)) low = middle;
                else high = middle;
            }
            layout = AtSize(low, room);
        }
        var top = Margin.Top + (room.Y - layout.Height) * Align.Y;
        for (var i = 0; i < layout.Lines.Count; i++)
        {
            var line = layout.Lines[i];
            layout.Lines[i] = line with { Left = Margin.Left + (room.X - line.Width) * Align.X, Baseline = line.Baseline + top };
        }
        return layout;
    }

    TextLayout AtSize(float size, Vector2 room) => new(Shaped, size, Wrap ? room.X : float.PositiveInfinity, LetterSpacing, LineSpacing);

    static bool Fits(TextLayout layout, Vector2 room) => layout.Width <= room.X + 0.01f && layout.Height <= room.Y + 0.01f && !layout.BrokeWord;

    Vector2 Room(Vector2 size) => Vector2.Max(Vector2.Zero, size - Margin.Sum);

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Relayout();
    }

    void Reshape()
    {
        shaped = null;
        colours?.Clear();
        Relayout();
    }

    void Relayout()
    {
        layout = null;
        changed = Updates = true;
        Element?.LayoutChanged();
        Redraw();
    }
}
