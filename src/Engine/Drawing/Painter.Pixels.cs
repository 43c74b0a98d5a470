namespace Quorvel.Engine;

// Drawing by processor is mostly a matter of copying pixels: whatever neither turns nor grows is drawn once at its
// size on the screen, lies on whole pixels, and is copied from then on.
public sealed partial class Painter
{
    const float Level = 0.0001f;

    /// <summary>Larger pictures are not copied.</summary>
    const float MostWindows = 8;

    static readonly SKSamplingOptions Exact = new(SKFilterMode.Nearest),
        Smooth = new(SKFilterMode.Linear);
    static readonly SKPaint Keeping = new() { BlendMode = SKBlendMode.DstIn };

    readonly SKPaint plain = new();
    SKColor plainColour = SKColors.Black;
    float mostPixels;

    /// <summary>Whether the edges of the element run along the pixels.</summary>
    bool IsLevel => MathF.Abs(place.SkewX) < Level && MathF.Abs(place.SkewY) < Level;

    /// <summary>Draws in pixels.</summary>
    SKCanvas Pixels
    {
        get
        {
            if (set != Matrix.Pixels)
                canvas.ResetMatrix();
            set = Matrix.Pixels;
            return canvas;
        }
    }

    /// <summary>Fills a rectangle.</summary>
    internal void Fill(SKRect area, SKColor colour)
    {
        var paint = Plain(Tint(colour));
        if (IsLevel)
            Pixels.DrawRect(OnPixels(area), paint);
        else
            Canvas.DrawRect(area, paint);
    }

    /// <summary>Draws a picture at its exact place, softly while that changes.</summary>
    internal bool DrawDrifting(Sprite sprite, SKRect area, SKColor colour, ref SpriteShown shown)
    {
        var kept = place;
        (place.TransX, place.TransY, set) = (place.TransX - shift.X, place.TransY + shift.Y, Matrix.Other);
        var drawn = Draw(sprite, area, colour, default, null, ref shown, HashCode.Combine(place.TransX, place.TransY));
        (place, set) = (kept, Matrix.Other);
        return drawn;
    }

    /// <summary>Draws a picture over the area, its colours multiplied by this one; false when it cannot be read.</summary>
    /// <param name="version">Changes with whatever else changes the look.</param>
    internal bool Draw(
        Sprite sprite,
        SKRect area,
        SKColor colour,
        Slicing slicing,
        Effect? effect,
        ref SpriteShown shown,
        int version = 0
    )
    {
        var paint = Plain(SKColors.White.WithAlpha(Tint(colour).Alpha));
        var tint = colour.WithAlpha(255);
        var pixels = OnPixels(area);
        if (Rests(ref shown.Rest, area.Width, area.Height, tint, effect?.Version ?? version) && IsLevel && IsModest(pixels))
        {
            if (pixels.Width <= 0 || pixels.Height <= 0)
                return true;
            var unit = MathF.Abs(place.ScaleX);
            var look = new SpriteLook(
                pixels.Width,
                pixels.Height,
                place.ScaleX < 0,
                place.ScaleY < 0,
                tint,
                slicing with
                {
                    Border = slicing.Border * unit,
                },
                (effect, effect?.Version ?? 0),
                effect is null ? 0 : unit
            );
            if (shown.Find(store, sprite, look) is not { } copy)
                return false;
            Pixels.DrawImage(copy.Use(store), pixels.Left, pixels.Top, Exact, paint);
            return true;
        }
        var width = area.Width * MathF.Sqrt(place.ScaleX * place.ScaleX + place.SkewY * place.SkewY);
        if ((slicing.Border > 0 ? store.Of(sprite).Image : store.Of(sprite).Near(width)) is not { } image)
            return false;
        using var filter = SpriteLook.Filter(tint);
        if (filter is not null)
            paint.ColorFilter = filter;
        var seen = Seen(area);
        if (effect?.Draw(image, area.Size, seen, Scale, rests: false) is { } made)
        {
            Canvas.DrawImage(made.Pixels, seen, Smooth, paint);
            made.Free();
        }
        else if (slicing.Border > 0)
            SpriteLook.DrawSliced(Canvas, image, sprite, area, slicing, paint);
        else
            Canvas.DrawImage(image, area, Smooth, paint);
        if (filter is not null)
            paint.ColorFilter = null;
        return true;
    }

    /// <summary>Draws a box, its colours multiplied by this one.</summary>
    internal void Draw(BoxLook look, Vector2 size, byte alpha, ref BoxShown shown)
    {
        var area = new SKRect(0, 0, size.X, size.Y);
        if (look.Plain is { } plain)
        {
            Fill(area, plain.WithAlpha((byte)(plain.Alpha * alpha / 255)));
            return;
        }
        var pixels = OnPixels(area);
        var changes = shown.Changes(look);
        restless |= changes;
        if (
            Rests(ref shown.Rest, size.X, size.Y)
            && !changes
            && IsLevel
            && place.ScaleX > 0
            && MathF.Abs(place.ScaleX - place.ScaleY) < Level
            && IsModest(pixels)
        )
        {
            if (pixels.Width <= 0 || pixels.Height <= 0)
                return;
            var boxSize = new BoxSize(pixels.Width, pixels.Height, place.ScaleX);
            var margin = boxSize.Margin(look);
            Pixels.DrawImage(
                shown.Find(store, boxSize).Use(store),
                pixels.Left - margin,
                pixels.Top - margin,
                Exact,
                Plain(Tint(SKColors.White.WithAlpha(alpha)))
            );
        }
        else if (Tint(SKColors.White.WithAlpha(alpha)) is { Alpha: < 255 } faded)
        {
            // The layers of a box must not show through each other.
            Canvas.SaveLayer(SKRect.Inflate(area, look.Margin, look.Margin), Plain(faded));
            look.Draw(canvas, area);
            canvas.Restore();
        }
        else
            look.Draw(Canvas, area);
    }

    /// <summary>Draws a small picture around a point; its colours are rounded, so that few copies of it are needed.</summary>
    internal void DrawParticle(Sprite sprite, Vector2 at, float width, float degrees, SKColor colour, bool glows)
    {
        var alpha = Tint(colour).Alpha;
        if (alpha == 0)
            return;
        var zoom = MathF.Sqrt(place.ScaleX * place.ScaleX + place.SkewY * place.SkewY);
        var height = width * sprite.Size.Y / MathF.Max(1, sprite.Size.X);
        var reach = (width + height) / 2 * zoom;
        var middle = place.MapPoint(at.X, at.Y);
        if (
            middle.X + reach < window.Left
            || middle.X - reach > window.Right
            || middle.Y + reach < window.Top
            || middle.Y - reach > window.Bottom
        )
            return;

        var pixels = 8;
        while (pixels < width * zoom)
            pixels += pixels / 2;
        var tint = new SKColor((byte)(colour.Red | 15), (byte)(colour.Green | 15), (byte)(colour.Blue | 15));
        var look = new SpriteLook(pixels, Math.Max(1, (int)(pixels * height / width)), false, false, tint, default, default, 0);
        if (store.Of(sprite).At(look) is not { } copy)
            return;
        var paint = Plain(SKColors.White.WithAlpha(alpha));
        if (glows)
            paint.BlendMode = SKBlendMode.Plus;
        if (degrees == 0 && IsLevel)
        {
            var (right, down) = (width * MathF.Abs(place.ScaleX) / 2, height * MathF.Abs(place.ScaleY) / 2);
            Pixels.DrawImage(
                copy.Use(store),
                new SKRect(middle.X - right, middle.Y - down, middle.X + right, middle.Y + down),
                Smooth,
                paint
            );
        }
        else
        {
            canvas.SetMatrix(place.PreConcat(SKMatrix.CreateRotationDegrees(-degrees, at.X, at.Y)));
            set = Matrix.Other;
            canvas.DrawImage(copy.Use(store), SKRect.Create(at.X - width / 2, at.Y - height / 2, width, height), Smooth, paint);
        }
        if (glows)
            paint.BlendMode = SKBlendMode.SrcOver;
    }

    /// <summary>Draws a graphic and then changes what was drawn.</summary>
    void Draw(Graphic graphic, Vector2 size, Effect effect)
    {
        using var filter = effect.Filter();
        using var paint = new SKPaint { ColorFilter = filter };
        var margin = graphic.Overhang;
        if (float.IsInfinity(margin))
            canvas.SaveLayer(paint);
        else
            Canvas.SaveLayer(new(-margin, -margin, size.X + margin, size.Y + margin), paint);
        depth++;
        graphic.Draw(this, size);
        depth--;
        canvas.Restore();
        set = Matrix.Other;
    }

    /// <summary>Whether it has the same size on the screen and the same colour as in the last drawing.</summary>
    bool Rests(ref Rest rest, float width, float height, SKColor colour = default, int version = 0)
    {
        // What is shown a second time, elsewhere, rests when it does so in its own place.
        var rests = viewed ? viewRests && rest.Rests : rest.Note(width * place.ScaleX, height * place.ScaleY, colour, version);
        restless |= !rests;
        return rests;
    }

    /// <summary>Where the area lies on the canvas.</summary>
    SKRect OnCanvas(SKRect area)
    {
        if (!IsLevel)
            return place.MapRect(area);
        var (left, top) = (place.TransX + area.Left * place.ScaleX, place.TransY + area.Top * place.ScaleY);
        var (right, bottom) = (place.TransX + area.Right * place.ScaleX, place.TransY + area.Bottom * place.ScaleY);
        return new(MathF.Min(left, right), MathF.Min(top, bottom), MathF.Max(left, right), MathF.Max(top, bottom));
    }

    /// <summary>The whole pixels that a level area covers.</summary>
    SKRectI OnPixels(SKRect area)
    {
        var exact = OnCanvas(area);
        var (left, top) = (Round(exact.Left), Round(exact.Top));
        // A thin line must not come to lie between the pixels.
        return new(
            left,
            top,
            Math.Max(Round(exact.Right), exact.Width > 0 ? left + 1 : left),
            Math.Max(Round(exact.Bottom), exact.Height > 0 ? top + 1 : top)
        );
    }

    /// <summary>How a picture will be drawn that was not drawn yet; nothing where that cannot be told.</summary>
    internal static SpriteLook LookOf(Element element, SKRect area, SKColor colour)
    {
        var (world, size) = (element.RawWorld, element.RawSize);
        if (world.M12 != 0 || world.M21 != 0 || world.M11 <= 0 || world.M22 <= 0)
            return default;
        var left = world.M31 + world.M11 * (area.Left - element.Pivot.X * size.X);
        var top = -world.M32 + world.M22 * (area.Top - (1 - element.Pivot.Y) * size.Y);
        var (width, height) = (
            Round(left + world.M11 * area.Width) - Round(left),
            Round(top + world.M22 * area.Height) - Round(top)
        );
        var window = element.Stage!.PixelSize;
        return (float)width * height <= MostWindows * window.X * window.Y
            ? new(width, height, false, false, colour.WithAlpha(255), default, default, 0)
            : default;
    }

    static int Round(float value) => (int)MathF.Floor(value + 0.5f);

    /// <summary>Whether it is worth its memory to keep so many pixels.</summary>
    bool IsModest(SKRectI pixels) => (float)pixels.Width * pixels.Height <= mostPixels;

    /// <summary>The part of an area that can be seen.</summary>
    SKRect Seen(SKRect area) => place.TryInvert(out var back) ? SKRect.Intersect(area, back.MapRect(window)) : area;

    SKPaint Plain(SKColor colour)
    {
        if (colour != plainColour)
            plain.Color = plainColour = colour;
        return plain;
    }
}
