namespace Quorvel.Engine;

/// <summary>Text in the rectangle of its element.</summary>
public partial class Label : Graphic, IMeasured
{
    const int Steps = 9;

    ShapedText? shaped;
    TextLayout? layout;
    Vector2 laidOutFor;
    (float Width, Vector2 Size)? natural;
    Action? rebuilt;
    Routine? telling;
    bool changed = true;

    public Label() => Touchable = false;

    public string Text
    {
        get;
        set
        {
            if (field != (value ??= ""))
            {
                field = value;
                Reshape();
            }
        }
    } = "";

    /// <summary>Height of the letters in canvas units; the largest one when <see cref="AutoSize"/> is on.</summary>
    public float Size
    {
        get;
        set => Change(ref field, value);
    } = 26;

    /// <summary>The smallest size that <see cref="AutoSize"/> may take.</summary>
    public float MinSize
    {
        get;
        set => Change(ref field, value);
    } = 10;

    /// <summary>Takes the largest size at which the whole text fits.</summary>
    public bool AutoSize
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Black letters (900) in place of extra bold ones (800).</summary>
    public bool Heavy
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Reshape();
            }
        }
    }

    /// <summary>Where the text lies: 0 left or top, 0.5 the middle, 1 right or bottom.</summary>
    public Vector2 Align
    {
        get;
        set => Change(ref field, value);
    } = new(0.5f);

    /// <summary>Breaks lines at the width of the element, if it has one.</summary>
    public bool Wrap
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>Makes the lines of a wrapped text about equally wide.</summary>
    public bool Balanced
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Reads tags for colour, size, weight, fixed advance and links; off for what players typed.</summary>
    public bool Rich
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Reshape();
            }
        }
    }

    /// <summary>Moves lines apart, in hundredths of the size; negative brings them closer.</summary>
    public float LineSpacing
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Room between letters in canvas units.</summary>
    public float LetterSpacing
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Reshape();
            }
        }
    }

    public Edges Margin
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>A line around the letters, half of it hidden below them.</summary>
    public (SKColor Colour, float Width)? Outline
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>A copy of the letters below them, moved right and down.</summary>
    public (SKColor Colour, float Right, float Down)? Shade
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>Raised at the end of a frame in which the text was laid out anew, if it is switched on.</summary>
    public event Action? Rebuilt
    {
        add
        {
            rebuilt += value;
            if (changed)
                Announce();
        }
        remove => rebuilt -= value;
    }

    /// <summary>Makes what a player typed safe to stand in a text with tags.</summary>
    public static string Literal(string typed) => typed.Replace("<", "<\u2060");

    public Vector2 NaturalSize(float width)
    {
        if (natural is { } known && known.Width == width)
            return known.Size;
        var layout = AtSize(Size, width - Margin.Sum.X);
        var size = new Vector2(MathF.Ceiling(layout.Width), layout.Height) + Margin.Sum;
        natural = (width, size);
        return size;
    }

    protected internal override void Enabled()
    {
        if (changed)
            Announce();
    }

    protected internal override void Resized()
    {
        if (laidOutFor == Element.Size)
            return;
        changed = true;
        Announce();
    }

    protected internal override void Destroyed() => ForgetRuns();

    ShapedText Shaped => shaped ??= new(Text, Rich, Heavy, LetterSpacing);

    TextLayout Layout
    {
        get
        {
            var size = Element.Size;
            if (layout is not null && size == laidOutFor)
                return layout;
            laidOutFor = size;
            layout = Arrange(size);
            ForgetRuns();
            if (rebuilt is null)
                changed = false;
            return layout;
        }
    }

    TextLayout Arrange(Vector2 size)
    {
        var room = Vector2.Max(Vector2.Zero, size - Margin.Sum);
        var layout = AtSize(Size, room.X);
        if (AutoSize && room is { X: > 0, Y: > 0 } && !layout.Fits(room.X, room.Y))
        {
            var (low, high) = (Math.Min(MinSize, Size), Size);
            for (var i = 0; i < Steps; i++)
            {
                var middle = (low + high) / 2;
                if (AtSize(middle, room.X).Fits(room.X, room.Y))
                    low = middle;
                else
                    high = middle;
            }
            layout = AtSize(low, room.X);
        }
        if (Balanced && layout.Lines.Count > 1)
            layout = AtSize(layout.Size, room.X, balanced: true);
        layout.Place(Margin.Left, Margin.Top + (room.Y - layout.Height) * Align.Y, room.X, Align.X);
        return layout;
    }

    TextLayout AtSize(float size, float width, bool balanced = false) =>
        new(Shaped, size, Wrap && width > 0 ? width : float.PositiveInfinity, LineSpacing, balanced);

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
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
        natural = null;
        changed = true;
        Announce();
        Element?.LayoutChanged();
        Redraw();
    }

    void Announce()
    {
        if (rebuilt is null || telling is { Running: true } || (Life & Life.Enabled) == 0)
            return;
        telling = Run(Tell());
    }

    IEnumerator<Wait> Tell()
    {
        yield return Wait.FrameEnd;
        _ = Layout;
        changed = false;
        rebuilt?.Invoke();
    }
}
