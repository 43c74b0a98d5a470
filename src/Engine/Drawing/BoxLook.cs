namespace Quorvel.Engine;

/// <summary>All that makes up a box but its size. Boxes that look the same share their pixels.</summary>
/// <param name="corners">Radii, clockwise from the upper left.</param>
sealed class BoxLook(Fill? fill, Vector4 corners, Shadow[] shadows, Glint[] glints) : IEquatable<BoxLook>
{
    /// <summary>How far it reaches beyond the box.</summary>
    public float Margin { get; } = Reach(shadows);

    /// <summary>The colour of a plain rectangle; null for anything more.</summary>
    public SKColor? Plain =>
        fill is { Colours: [var colour] } && corners == default && shadows.Length == 0 && glints.Length == 0 ? colour : null;

    /// <summary>The same with all colours multiplied by this one.</summary>
    public BoxLook Tinted(SKColor tint) =>
        new(
            fill is null
                ? null
                : fill with
                {
                    Colours = Array.ConvertAll(fill.Colours, colour => Colours.Multiply(colour, tint)),
                },
            corners,
            Array.ConvertAll(shadows, shadow => shadow with { Colour = Colours.Multiply(shadow.Colour, tint) }),
            Array.ConvertAll(glints, glint => glint with { Colour = Colours.Multiply(glint.Colour, tint) })
        );

    bool IsOpaque => fill is { IsOpaque: true } && corners == default && Margin == 0;

    /// <summary>Draws it layer by layer: shadows, fill, glints and inner shadows.</summary>
    public void Draw(SKCanvas canvas, SKRect area)
    {
        using var brush = new SKPaint { IsAntialias = true };
        using var shape = Shape(area, 0);
        for (var i = shadows.Length - 1; i >= 0; i--)
            if (!shadows[i].Inside)
                DrawOuter(canvas, area, shape, shadows[i], brush);
        if (fill is not null)
        {
            using var shader = fill.Shader(area);
            brush.Shader = shader;
            brush.Color = shader is null ? fill.Colours[0] : SKColors.Black;
            canvas.DrawRoundRect(shape, brush);
            brush.Shader = null;
        }
        if (glints.Length == 0 && !Array.Exists(shadows, static shadow => shadow.Inside))
            return;
        canvas.Save();
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
        foreach (var glint in glints)
        {
            brush.Color = glint.Colour;
            canvas.DrawOval(area.Left + glint.X, area.Top + glint.Y, glint.RadiusX, glint.RadiusY, brush);
        }
        for (var i = shadows.Length - 1; i >= 0; i--)
            if (shadows[i].Inside)
                DrawInner(canvas, area, shadows[i], brush);
        canvas.Restore();
    }

    public bool Equals(BoxLook? other) =>
        other is not null
        && Equals(Facts.Fill, other.Facts.Fill)
        && Facts.Corners == other.Facts.Corners
        && Facts.Shadows.AsSpan().SequenceEqual(other.Facts.Shadows)
        && Facts.Glints.AsSpan().SequenceEqual(other.Facts.Glints);

    public override bool Equals(object? other) => Equals(other as BoxLook);

    public override int GetHashCode() =>
        HashCode.Combine(fill, corners, shadows.Length, shadows.Length > 0 ? shadows[0] : default, glints.Length);

    (Fill? Fill, Vector4 Corners, Shadow[] Shadows, Glint[] Glints) Facts => (fill, corners, shadows, glints);

    /// <summary>The pixels of a box of this size, with its margin on every side.</summary>
    public PixelCopy Make(BoxSize size)
    {
        var margin = size.Margin(this);
        return PixelCopy.Draw(size.Width + 2 * margin, size.Height + 2 * margin, IsOpaque, canvas =>
        {
            canvas.Translate(margin, margin);
            canvas.Scale(size.Scale);
            Draw(canvas, new(0, 0, size.Width / size.Scale, size.Height / size.Scale));
        });
    }

    void DrawOuter(SKCanvas canvas, SKRect area, SKRoundRect shape, in Shadow shadow, SKPaint brush)
    {
        canvas.Save();
        // Below an opaque box the shadow goes on, so that nothing shines through along its soft edge.
        if (fill is not { IsOpaque: true })
            canvas.ClipRoundRect(shape, SKClipOperation.Difference, true);
        using var outline = Shape(area, shadow.Spread);
        using var blur = Blur(shadow);
        brush.MaskFilter = blur;
        brush.Color = shadow.Colour;
        canvas.Translate(shadow.Right, shadow.Down);
        canvas.DrawRoundRect(outline, brush);
        brush.MaskFilter = null;
        canvas.Restore();
    }

    void DrawInner(SKCanvas canvas, SKRect area, in Shadow shadow, SKPaint brush)
    {
        var beyond = 2 * shadow.Blur + MathF.Abs(shadow.Right) + MathF.Abs(shadow.Down) + 1;
        using var hole = Shape(area, -shadow.Spread);
        using var around = new SKRoundRect(SKRect.Inflate(area, beyond, beyond));
        using var blur = Blur(shadow);
        brush.MaskFilter = blur;
        brush.Color = shadow.Colour;
        canvas.Save();
        canvas.Translate(shadow.Right, shadow.Down);
        canvas.DrawRoundRectDifference(around, hole, brush);
        canvas.Restore();
        brush.MaskFilter = null;
    }

    /// <summary>The outline of the box, moved outwards by this much; sharp corners stay sharp.</summary>
    SKRoundRect Shape(SKRect area, float outwards)
    {
        area.Inflate(outwards, outwards);
        var shape = new SKRoundRect();
        shape.SetRectRadii(area, [Corner(corners.X), Corner(corners.Y), Corner(corners.Z), Corner(corners.W)]);
        return shape;

        SKPoint Corner(float radius)
        {
            radius = radius > 0 ? MathF.Max(0, radius + outwards) : 0;
            return new(radius, radius);
        }
    }

    static SKMaskFilter? Blur(in Shadow shadow) =>
        shadow.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shadow.Blur / 2) : null;

    static float Reach(Shadow[] shadows)
    {
        var reach = 0f;
        foreach (var shadow in shadows)
            reach = MathF.Max(reach, shadow.Reach);
        return reach;
    }
}

/// <summary>The size of a box in pixels, and how many of them a canvas unit has.</summary>
readonly record struct BoxSize(int Width, int Height, float Scale)
{
    public int Margin(BoxLook look) => (int)MathF.Ceiling(look.Margin * Scale);
}

/// <summary>How a box was drawn last.</summary>
struct BoxShown
{
    BoxLook? look;
    BoxSize size;
    PixelCopy? copy;
    bool changes;

    public Rest Rest;

    /// <summary>Whether it looks other than before, and already did so the last time.</summary>
    public bool Changes(BoxLook newLook)
    {
        var before = changes;
        changes = look is not null && look != newLook;
        if (look != newLook)
            copy = null;
        look = newLook;
        return changes && before;
    }

    public PixelCopy Find(PixelStore store, in BoxSize newSize)
    {
        if (copy is { Pixels: not null } && size == newSize)
            return copy;
        size = newSize;
        return copy = store.Of(look!).At(size);
    }
}
