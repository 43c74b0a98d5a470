namespace Quorvel.Engine;

using System;
using System.Numerics;
using SkiaSharp;

/// <summary>Text in the rectangle of its element.</summary>
public sealed class Label : Graphic, IMeasured
{
    public Label() => Touchable = false;

    public string Text { get; set { field = value; Change(); } } = "";

    /// <summary>Height of the letters in canvas units; the largest one when <see cref="AutoSize"/> is on.</summary>
    public float Size { get; set { field = value; Change(); } } = 26;

    /// <summary>The smallest size that <see cref="AutoSize"/> may take.</summary>
    public float MinSize { get; set { field = value; Change(); } } = 10;

    /// <summary>Takes the largest size at which the whole text fits.</summary>
    public bool AutoSize { get; set { field = value; Change(); } }

    /// <summary>Black letters (900) in place of extra bold ones (800).</summary>
    public bool Heavy { get; set { field = value; Change(); } }

    /// <summary>Where the text lies: 0 left or top, 0.5 the middle, 1 right or bottom.</summary>
    public Vector2 Align { get; set { field = value; Change(); } } = new(0.5f);

    /// <summary>Breaks lines at the width of the element.</summary>
    public bool Wrap { get; set { field = value; Change(); } } = true;

    /// <summary>Reads tags for colour, size, fixed advance and links; off for what players typed.</summary>
    public bool Rich { get; set { field = value; Change(); } }

    /// <summary>Moves lines apart, in hundredths of the size; negative brings them closer.</summary>
    public float LineSpacing { get; set { field = value; Change(); } }

    /// <summary>Room between letters in canvas units.</summary>
    public float LetterSpacing { get; set { field = value; Change(); } }

    public Edges Margin { get; set { field = value; Change(); } }

    /// <summary>A line around the letters, below them.</summary>
    public (SKColor Colour, float Width)? Outline { get; set { field = value; Redraw(); } }

    /// <summary>A copy of the letters below them, moved right and down.</summary>
    public (SKColor Colour, float Right, float Down)? Shade { get; set { field = value; Redraw(); } }

    /// <summary>Raised at the end of a frame in which the text was laid out anew.</summary>
    public event Action? Rebuilt;

    public Vector2 NaturalSize(float width) => throw new NotImplementedException();

    protected internal override void Draw(Painter painter, Vector2 size) => throw new NotImplementedException();

    void Change()
    {
        Rebuilt?.Invoke();
        Element?.LayoutChanged();
        Redraw();
    }
}
