namespace Quorvel.Engine;

/// <summary>How a picture fills its area: stretched as a whole, or with borders of their own size.</summary>
/// <param name="Border">Units of the drawing that a canvas unit of the border takes; 0 stretches the whole picture.</param>
/// <param name="Hollow">Leaves out what lies between the borders.</param>
readonly record struct Slicing(float Border, bool Hollow);

/// <summary>How a picture is drawn into whole pixels.</summary>
/// <param name="Shading">The effect with the number of its changes.</param>
/// <param name="Unit">Pixels a canvas unit, for the effect.</param>
readonly record struct SpriteLook(
    int Width,
    int Height,
    bool FlippedX,
    bool FlippedY,
    SKColor Tint,
    Slicing Slicing,
    (Effect? Effect, int Version) Shading,
    float Unit
)
{
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    /// <summary>Whether it can stand in for the picture at another size.</summary>
    public bool IsPlain => !FlippedX && !FlippedY && Tint == SKColors.White && Slicing.Border == 0 && Shading.Effect is null;

    /// <summary>Multiplies colours by the tint; null when that changes nothing.</summary>
    public static SKColorFilter? Filter(SKColor tint) =>
        tint == SKColors.White ? null : SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate);

    public PixelCopy Draw(SKImage source, Sprite sprite)
    {
        var look = this;
        return PixelCopy.Draw(
            Width,
            Height,
            source.AlphaType == SKAlphaType.Opaque && !Slicing.Hollow && Shading.Effect is null,
            canvas =>
            {
                using var filter = Filter(look.Tint);
                using var paint = new SKPaint { ColorFilter = filter };
                canvas.Scale(look.FlippedX ? -1 : 1, look.FlippedY ? -1 : 1, look.Width / 2f, look.Height / 2f);
                var area = new SKRect(0, 0, look.Width, look.Height);
                if (look.Shade(source) is { } made)
                {
                    canvas.DrawImage(made.Pixels, area, Smooth, paint);
                    made.Free();
                }
                else if (look.Slicing.Border > 0)
                    DrawSliced(canvas, source, sprite, area, look.Slicing, paint);
                else
                    DrawShrunk(canvas, source, area, paint);
            }
        );
    }

    PixelCopy? Shade(SKImage source)
    {
        var size = new SKSize(Width / Unit, Height / Unit);
        return Shading.Effect?.Draw(source, size, SKRect.Create(size), Unit, rests: true);
    }

    /// <summary>Draws the borders at their own size and stretches what lies between them.</summary>
    public static void DrawSliced(SKCanvas canvas, SKImage source, Sprite sprite, SKRect area, Slicing slicing, SKPaint paint)
    {
        var (border, unit) = (sprite.Border, slicing.Border);
        var density = source.Width / sprite.Size.X;
        var middle = new SKRectI(
            (int)(border.Left * density),
            (int)(border.Top * density),
            source.Width - (int)(border.Right * density),
            source.Height - (int)(border.Bottom * density)
        );
        canvas.Save();
        if (slicing.Hollow)
            canvas.ClipRect(
                new(
                    area.Left + border.Left * unit,
                    area.Top + border.Top * unit,
                    area.Right - border.Right * unit,
                    area.Bottom - border.Bottom * unit
                ),
                SKClipOperation.Difference
            );
        canvas.Translate(area.Left, area.Top);
        canvas.Scale(unit / density);
        canvas.DrawImageNinePatch(
            source,
            middle,
            new(0, 0, area.Width * density / unit, area.Height * density / unit),
            SKFilterMode.Linear,
            paint
        );
        canvas.Restore();
    }

    /// <summary>Halves the picture as often as needed, so that no pixel is left out of account.</summary>
    static void DrawShrunk(SKCanvas canvas, SKImage source, SKRect area, SKPaint paint)
    {
        if (source.Width <= 2.5f * area.Width && source.Height <= 2.5f * area.Height)
        {
            canvas.DrawImage(source, area, Smooth, paint);
            return;
        }
        var (width, height) = (
            Math.Max((source.Width + 1) / 2, (int)area.Width),
            Math.Max((source.Height + 1) / 2, (int)area.Height)
        );
        var half = PixelCopy.Draw(width, height, source.AlphaType == SKAlphaType.Opaque, smaller =>
            smaller.DrawImage(source, new SKRect(0, 0, width, height), Smooth)
        );
        DrawShrunk(canvas, half.Pixels!, area, paint);
        half.Free();
    }
}
