namespace Quorvel.Engine;

/// <summary>Draws a tree of elements; graphics get it to draw with.</summary>
public sealed partial class Painter
{
    /// <summary>Lies around the stage where the window has another shape.</summary>
    static readonly SKColor Around = Colours.Parse("#1d005e");

    SKCanvas canvas = null!;
    SKPointI lowerLeft;
    Matrix3x2 view = Matrix3x2.Identity;
    bool viewed,
        viewRests;

    /// <summary>Whether something was drawn that moves, for which one more drawing brings the last, sharp pixels.</summary>
    bool restless;

    /// <summary>From the upper left corner of the element that is being drawn to the pixels of the canvas.</summary>
    SKMatrix place;

    /// <summary>Which matrix the canvas has: it is only told when something draws in canvas units.</summary>
    Matrix set;

    /// <summary>How often the canvas was saved outside of the graphic that is being drawn.</summary>
    int depth;

    /// <summary>
    /// By how many pixels everything here is drawn beside its exact place. What moves goes by whole pixels with all that it
    /// carries; if each part took the nearest pixel by itself, they would tremble against each other.
    /// </summary>
    Vector2 shift;

    /// <summary>What can be seen, in pixels.</summary>
    SKRect window;

    internal Painter() { }

    enum Matrix
    {
        Other,
        Pixels,
        Place,
    }

    /// <summary>Draws from the upper left corner of the element, y downwards, in canvas units.</summary>
    public SKCanvas Canvas
    {
        get
        {
            if (set != Matrix.Place)
                canvas.SetMatrix(place);
            set = Matrix.Place;
            return canvas;
        }
    }

    /// <summary>The alpha of the graphic that is being drawn, with all groups above it.</summary>
    public float Alpha { get; private set; }

    /// <summary>Pixels a canvas unit, without the scales of single elements.</summary>
    public float Scale { get; private set; }

    /// <summary>For drawing without making a new one each time; its colour is that of the graphic.</summary>
    public SKPaint Brush { get; } = new() { IsAntialias = true };

    internal void Paint(SKCanvas onto, Stage stage, SKRectI area)
    {
        PixelStore.NextDrawing();
        (canvas, lowerLeft, Scale, window) = (onto, new(area.Left, area.Bottom), stage.Scale, area);
        (restless, mostPixels) = (false, MostWindows * area.Width * area.Height);
        canvas.Clear(SKColors.Black);
        if (onto.DeviceClipBounds != area)
            FillAround(area);
        canvas.Save();
        canvas.ClipRect(area);
        depth = canvas.SaveCount;
        Walk(stage.Root, 1);
        canvas.Restore();
        if (restless)
            stage.Redraw();
    }

    void FillAround(SKRectI area)
    {
        canvas.Save();
        canvas.ClipRect(area, SKClipOperation.Difference);
        canvas.Clear(Around);
        canvas.Restore();
    }

    /// <summary>The colour with the alpha that holds here.</summary>
    public SKColor Tint(SKColor colour) => Alpha >= 1 ? colour : colour.WithAlpha((byte)(colour.Alpha * Alpha + 0.5f));

    /// <summary>Draws another subtree as if its element lay where <paramref name="elsewhere"/> puts it.</summary>
    internal void DrawElsewhere(Element element, Matrix3x2 elsewhere, bool withChildren, ref Rest rest)
    {
        var (oldView, oldViewed, oldRests, oldPlace, oldShift, alpha) = (view, viewed, viewRests, place, shift, Alpha);
        var rests = Rests(ref rest, 1, 1);
        (view, viewed, viewRests) = (elsewhere * view, true, rests);
        Walk(element, alpha, withChildren);
        (view, viewed, viewRests, place, shift, Alpha, set) = (
            oldView,
            oldViewed,
            oldRests,
            oldPlace,
            oldShift,
            alpha,
            Matrix.Other
        );
    }

    void Walk(Element element, float alpha, bool withChildren = true)
    {
        if (!element.Active || !element.Visible)
            return;
        if (element.Group is { Active: true } group)
        {
            alpha = group.IgnoresParents ? group.Alpha : alpha * group.Alpha;
            if (group.Freezes && alpha is > 0 and < 1)
            {
                DrawFrozen(element, group, alpha);
                return;
            }
            group.Thaw();
        }
        WalkOn(element, alpha, withChildren);
    }

    void WalkOn(Element element, float alpha, bool withChildren = true)
    {
        var outside = (Shift: shift, Window: window);
        element.Drawn = true;
        if (element.Stand is { } stand)
            KeepToPixels(element, stand);
        var graphics = element.Graphics;
        if (graphics.Count > 0 && alpha > 0)
        {
            var size = element.RawSize;
            MoveTo(element, size);
            for (var i = 0; i < graphics.Count; i++)
                Draw(graphics[i], size, alpha);
        }
        var children = element.Children;
        if (children.Count > 0 && withChildren)
        {
            var clip = element.Clip is { Active: true } found ? found : null;
            if (clip is not null)
                Enter(element, clip);
            if (!window.IsEmpty)
                for (var i = 0; i < children.Count; i++)
                    Walk(children[i], alpha);
            if (clip is not null)
                Leave(element, clip);
        }
        (shift, window) = outside;
    }

    /// <summary>Draws all from here down as it looked when it began to fade.</summary>
    void DrawFrozen(Element element, Group group, float alpha)
    {
        group.Frozen ??= PixelCopy.Draw((int)window.Right, (int)window.Bottom, opaque: false, picture =>
        {
            var outside = (canvas, depth);
            (canvas, depth, set) = (picture, picture.SaveCount, Matrix.Other);
            WalkOn(element, 1);
            (canvas, depth) = outside;
            set = Matrix.Other;
        });
        Pixels.DrawImage(group.Frozen.Use(), 0, 0, Exact, Plain(SKColors.White.WithAlpha((byte)(255 * alpha + 0.5f))));
    }

    void Draw(Graphic graphic, Vector2 size, float alpha)
    {
        Alpha = alpha * graphic.Alpha;
        var saves = depth;
        if (!graphic.Active || Alpha <= 0 || !IsSeen(size, graphic.Overhang))
            return;
        try
        {
            if (graphic.Effect is { ChangesColours: true } effect)
                Draw(graphic, size, effect);
            else
                graphic.Draw(this, size);
        }
        catch (Exception fault)
        {
            canvas.RestoreToCount(depth = saves);
            set = Matrix.Other;
            graphic.Active = false;
            Log.Fault(graphic.Element.Path, fault);
        }
    }

    void Enter(Element element, Clip clip)
    {
        var size = element.RawSize;
        MoveTo(element, size);
        var area = clip.Area(size);
        canvas.Save();
        depth++;
        if (clip.Radius > 0)
            Canvas.ClipRoundRect(clip.Shape(area), SKClipOperation.Intersect, true);
        else if (IsLevel)
            Pixels.ClipRect(OnPixels(area));
        else
            Canvas.ClipRect(area, SKClipOperation.Intersect, true);
        if (clip.Mask is not null)
        {
            canvas.SaveLayer();
            depth++;
        }
        window = SKRect.Intersect(window, OnCanvas(area));
    }

    void Leave(Element element, Clip clip)
    {
        if (clip.Mask is { } mask)
        {
            var size = element.RawSize;
            MoveTo(element, size);
            if (mask.Image is { } shape)
                Canvas.DrawImage(shape, clip.Area(size), Smooth, Keeping);
            canvas.Restore();
            depth--;
        }
        canvas.Restore();
        depth--;
        set = Matrix.Other;
    }

    /// <summary>Draws from now on from the upper left corner of this element.</summary>
    internal void MoveTo(Element element) => MoveTo(element, element.RawSize);

    void KeepToPixels(Element element, Vector2 stand)
    {
        var world = World(element);
        if (world.M12 != 0 || world.M21 != 0)
            return;
        var way = world.Translation + shift - stand;
        shift += new Vector2(MathF.Floor(way.X + 0.5f), MathF.Floor(way.Y + 0.5f)) - way;
    }

    Matrix3x2 World(Element element) => viewed ? element.RawWorld * view : element.RawWorld;

    void MoveTo(Element element, Vector2 size)
    {
        var world = World(element);
        world.Translation += shift;
        var left = -element.Pivot.X * size.X;
        var top = (1 - element.Pivot.Y) * size.Y;
        place = new(
            world.M11,
            -world.M21,
            lowerLeft.X + world.M11 * left + world.M21 * top + world.M31,
            -world.M12,
            world.M22,
            lowerLeft.Y - (world.M12 * left + world.M22 * top + world.M32),
            0,
            0,
            1
        );
        set = Matrix.Other;
    }

    bool IsSeen(Vector2 size, float margin)
    {
        if (float.IsInfinity(margin))
            return true;
        var area = OnCanvas(new(-margin, -margin, size.X + margin, size.Y + margin));
        return area.Left < window.Right && area.Right > window.Left && area.Top < window.Bottom && area.Bottom > window.Top;
    }
}
