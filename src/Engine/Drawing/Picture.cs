/*
 * Draws a sprite, or a rectangle in one colour, into the area of its element, and keeps the
 * sprite's pixels held in the stage's store while the element lives. Setters store a value and ask
 * for a redraw; those for the two sprites also go through Change, which moves the hold to the
 * sprite now shown. Draw works out area, clip, slicing and effect anew from the properties each
 * time. Created and Destroyed bracket the hold, so that the store's count of holders stays
 * balanced.
 */
namespace Quorvel.Engine;

public enum PictureKind
{
    Plain,
    Sliced,
    Filled,
}

public enum FillWay
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,
    Clockwise,
    CounterClockwise,
}

/// <summary>A picture stretched over its element; a plain coloured rectangle when it has no sprite.</summary>
public sealed class Picture : Graphic, IMeasured
{
    SpriteShown shown,
        shadeShown;
    /// <summary>
    /// Null, or pixels on which this picture has called Hold once and still owes one Release.
    /// </summary>
    SpritePixels? held;

    public Sprite? Sprite
    {
        get;
        set
        {
            field = value;
            // NaturalSize reads Sprite, so a new one can alter the layout; Override has no part in
            // that size and only calls Change.
            Element?.LayoutChanged();
            Change();
        }
    }

    /// <summary>Shown in place of <see cref="Sprite"/> while it is set.</summary>
    public Sprite? Override
    {
        get;
        set
        {
            field = value;
            Change();
        }
    }

    public PictureKind Kind
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>Shows the whole picture undistorted in the middle of the element.</summary>
    public bool KeepAspect
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>Moves between whole pixels too: softer, for what drifts slowly and carries no text.</summary>
    public bool Drifts
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>How much of a filled picture shows, from 0 to 1.</summary>
    public float Fill
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            Redraw();
        }
    } = 1;

    public FillWay FillWay
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>Draws a sliced picture without its middle.</summary>
    public bool Hollow
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>Divides the size of a sliced picture's borders.</summary>
    public float BorderScale
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = 1;

    /// <summary>The shape of the picture in one colour below it, moved right and down.</summary>
    public (SKColor Colour, float Right, float Down)? Shade
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    public Vector2 NaturalSize(float width) => Sprite?.Size ?? Vector2.Zero;

    protected internal override void Created() => Hold();

    protected internal override void Destroyed()
    {
        // A hold left behind would make FreeUnused and Tidy keep these pixels as if they were
        // still shown.
        held?.Release();
        held = null;
    }

    protected internal override void Draw(Painter painter, Vector2 size)
    {
        var sprite = Override ?? Sprite;
        var area = Area(sprite, size);
        var part = Kind == PictureKind.Filled && Fill < 1;
        if (part)
        {
            // Leaves before Save, so no Restore is owed.
            if (Fill == 0)
                return;
            painter.Canvas.Save();
            ClipToFill(painter.Canvas, area);
        }
        // A BorderScale of 2 gives 0.5, so a border of 12 units is drawn 6 wide. The default, 0,
        // stretches the picture as a whole.
        var slicing =
            Kind == PictureKind.Sliced && sprite is not null && sprite.Border != default
                ? new Slicing(1 / BorderScale, Hollow)
                : default;
        var effect = Effect is { ChangesColours: false } shader ? shader : null;
        if (sprite is null && effect is not null)
            sprite = Sprite.Plain;
        if (Shade is { } shade && sprite is not null)
        {
            var below = area;
            below.Offset(shade.Right, shade.Down);
            painter.Draw(sprite, below, shade.Colour, slicing, null, ref shadeShown);
        }
        // A drifting picture is drawn without slicing or effect, as DrawDrifting is handed
        // neither.
        var drawn =
            sprite is not null
            && (
                Drifts
                    ? painter.DrawDrifting(sprite, area, Colour, ref shown)
                    : painter.Draw(sprite, area, Colour, slicing, effect, ref shown)
            );
        // Reached without a sprite, and also when the painter reports that it drew nothing.
        if (!drawn)
            painter.Fill(area, Colour);
        if (part)
            painter.Canvas.Restore();
    }

    SKRect Area(Sprite? sprite, Vector2 size)
    {
        var area = new SKRect(0, 0, size.X, size.Y);
        // A sprite of 200 by 100 in an element of 100 by 100 gets 100 by 50, 25 from the top. One
        // without width, such as a picture missing from the index, takes the whole area.
        return KeepAspect && sprite is { Size.X: > 0 } ? area.AspectFit(new(sprite.Size.X, sprite.Size.Y)) : area;
    }

    void ClipToFill(SKCanvas canvas, SKRect area)
    {
        var (width, height) = (area.Width * Fill, area.Height * Fill);
        if (FillWay is FillWay.Clockwise or FillWay.CounterClockwise)
        {
            using var wedge = new SKPathBuilder();
            // The longer side as radius reaches past the corners, which lie at most about 0.71 of
            // it from the middle.
            var round = MathF.Max(area.Width, area.Height);
            wedge.MoveTo(area.MidX, area.MidY);
            // Starts at the top: a Fill of 0.25 sweeps 90 degrees, clockwise as far as the right.
            // Draw calls this only for a Fill between 0 and 1, so the sweep stays short of a full
            // circle.
            wedge.ArcTo(
                SKRect.Create(area.MidX - round, area.MidY - round, 2 * round, 2 * round),
                -90,
                FillWay == FillWay.Clockwise ? 360 * Fill : -360 * Fill,
                false
            );
            wedge.Close();
            using var path = wedge.Detach();
            canvas.ClipPath(path, SKClipOperation.Intersect, true);
            return;
        }
        canvas.ClipRect(
            FillWay switch
            {
                FillWay.LeftToRight => area with { Right = area.Left + width },
                FillWay.RightToLeft => area with { Left = area.Right - width },
                FillWay.BottomToTop => area with { Top = area.Bottom - height },
                _ => area with { Bottom = area.Top + height },
            },
            SKClipOperation.Intersect,
            true
        );
    }

    void Change()
    {
        Redraw();
        // Before creation Created will take the hold itself; after destruction nothing would
        // release a new one.
        if ((Life & (Life.Created | Life.Destroyed)) == Life.Created)
            Hold();
    }

    void Hold()
    {
        var shows = Override ?? Sprite;
        // Holding the same sprite again would count this picture twice against a single Release.
        if (shows == held?.Sprite)
            return;
        var pixels = shows is null ? null : Stage.Pixels.Of(shows);
        // The look lets the background thread prepare a copy at the right size as well. The
        // default has no width, so for sliced pictures and effects only the source is read.
        pixels?.Hold(
            Kind == PictureKind.Sliced || Effect is not null
                ? default
                : Painter.LookOf(Element, Area(shows, Element.RawSize), Colour)
        );
        held?.Release();
        held = pixels;
    }
}
