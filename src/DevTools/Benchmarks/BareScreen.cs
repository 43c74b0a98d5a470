/*
 * Draws a list of pieces straight to a Skia canvas, as the yardstick for the engine's own frames.
 * The constructor does the costly work once: it renders each picture at the size of its area, sets
 * each text and finds where that text starts. Draw then walks the prepared list in order and only
 * issues canvas calls, so later pieces cover earlier ones. Pictures are shared by path and size,
 * fonts by text size, and two paints serve all pieces. Dispose frees what the constructor made,
 * after which Draw must not be called.
 */
namespace Quorvel.Pelliwick.DevTools.Benchmarks;

using SkiaSharp;

/// <summary>Something to draw on both sides of a comparison: a picture with a text in its middle, in canvas units.</summary>
/// <param name="Picture">The path of a picture; nothing shows a key of the keyboard, null no picture at all.</param>
/// <param name="Moves">Place and scale at a time, or null for what rests.</param>
sealed record Piece(
    string? Picture,
    SKRect Area,
    string Text = "",
    float TextSize = 0,
    SKColor Colour = default,
    Func<double, (float Right, float Down, float Scale)>? Moves = null
);

/// <summary>
/// Draws pieces with nothing but Skia, as fast as that goes: pictures at their size in pixels, opaque where they can be, letters
/// set once.
/// </summary>
sealed class BareScreen : IDisposable
{
    /// <summary>
    /// How far the lower plate of a key sticks out below its face. A key of 60 by 88 therefore gets
    /// an image of 60 by 94.
    /// </summary>
    const int Lip = 6;

    static readonly SKSamplingOptions Exact = new(SKFilterMode.Nearest),
        Smooth = new(SKFilterMode.Linear);

    /// <summary>
    /// The size belongs to the key because an image is rendered for one size only; the empty path
    /// stands for keyboard keys.
    /// </summary>
    readonly Dictionary<(string, SKSize), SKImage> images = [];
    readonly Dictionary<float, SKFont> fonts = [];
    /// <summary>
    /// Start is the origin of the text's baseline, measured from the top left corner of the piece's
    /// area.
    /// </summary>
    readonly List<(Piece Piece, SKImage? Image, SKTextBlob? Text, SKPoint Start)> drawn = [];
    readonly SKPaint paint = new(),
        ink = new() { IsAntialias = true };
    readonly SKTypeface face = SKTypeface.FromFile(Assets.Find("fonts/Nunito_900Black.ttf"));

    public BareScreen(IEnumerable<Piece> pieces)
    {
        foreach (var piece in pieces)
        {
            SKImage? image = null;
            // A null picture skips the lookup and leaves image null. An empty path is a valid key
            // here and leads to a drawn key instead of a file.
            if (piece.Picture is { } picture && !images.TryGetValue((picture, piece.Area.Size), out image))
                images[(picture, piece.Area.Size)] = image =
                    picture.Length > 0 ? Read(picture, piece.Area.Size) : Key(piece.Area.Size);
            if (piece.Text.Length == 0)
            {
                drawn.Add((piece, image, null, default));
                continue;
            }
            if (!fonts.TryGetValue(piece.TextSize, out var font))
                fonts[piece.TextSize] = font = new(face, piece.TextSize)
                {
                    Subpixel = true,
                    LinearMetrics = true,
                    Hinting = SKFontHinting.None,
                    Edging = SKFontEdging.Antialias,
                };
            // Skia's ascent is negative, so subtracting it adds the height above the baseline.
            // With a height of 100, an ascent of -30 and a descent of 10 the baseline lies at 60,
            // and the text fills 30 to 70, right in the middle.
            var (metrics, width) = (font.Metrics, font.MeasureText(piece.Text));
            drawn.Add(
                (
                    piece,
                    image,
                    SKTextBlob.Create(piece.Text, font),
                    new((piece.Area.Width - width) / 2, (piece.Area.Height - metrics.Ascent - metrics.Descent) / 2)
                )
            );
        }
    }

    public void Draw(SKCanvas canvas, double time)
    {
        canvas.Clear(SKColors.Black);
        foreach (var (piece, image, text, start) in drawn)
        {
            var area = piece.Area;
            var (right, down, scale) = piece.Moves?.Invoke(time) ?? (0, 0, 1);
            // An unscaled piece is set on whole pixels, 10.4 to 10 and 10.5 to 11, so that the
            // nearest-pixel sampling copies the picture without blurring it.
            if (scale == 1)
            {
                var (left, top) = (MathF.Floor(area.Left + right + 0.5f), MathF.Floor(area.Top + down + 0.5f));
                if (image is not null)
                    canvas.DrawImage(image, left, top, Exact, paint);
                if (text is null)
                    continue;
                ink.Color = piece.Colour;
                canvas.DrawText(text, left + start.X, top + start.Y, ink);
                continue;
            }
            // Scales about the middle of the area: the origin goes to the centre, and after
            // scaling back by half the size. A cell 68 wide at scale 1.2 grows by 6.8 on either
            // side. Save and Restore keep this from reaching the next piece.
            canvas.Save();
            canvas.Translate(area.MidX + right, area.MidY + down);
            canvas.Scale(scale);
            canvas.Translate(-area.Width / 2, -area.Height / 2);
            if (image is not null)
                canvas.DrawImage(image, 0, 0, Smooth, paint);
            if (text is not null)
            {
                ink.Color = piece.Colour;
                canvas.DrawText(text, start.X, start.Y, ink);
            }
            canvas.Restore();
        }
    }

    public void Dispose()
    {
        // Images are freed through the dictionary because several pieces may share one, while each
        // text belongs to a single piece.
        foreach (var image in images.Values)
            image.Dispose();
        foreach (var (_, _, text, _) in drawn)
            text?.Dispose();
        foreach (var font in fonts.Values)
            font.Dispose();
        paint.Dispose();
        ink.Dispose();
        face.Dispose();
    }

    static SKImage Read(string path, SKSize size)
    {
        // The alpha type of the decoded file is passed on, so an opaque picture stays opaque and
        // can be drawn without blending.
        using var whole = SKBitmap.Decode(Assets.Find($"pictures/{path}.png") ?? throw new FileNotFoundException(path));
        using var picture = SKImage.FromBitmap(whole);
        return Make(size, whole.AlphaType, canvas => canvas.DrawImage(picture, SKRect.Create(size), Smooth));
    }

    /// <summary>
    /// Paints the darker plate first, Lip lower, then the face over it, so only the bottom edge of
    /// the plate stays visible. Draw does not fit images to the area, hence the lip hangs below it.
    /// </summary>
    static SKImage Key(SKSize size) => Make(new(size.Width, size.Height + Lip), SKAlphaType.Premul, canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = new(0xffbdb2ee) };
            canvas.DrawRoundRect(SKRect.Create(0, Lip, size.Width, size.Height), 14, 14, paint);
            using var shader = SKShader.CreateLinearGradient(
                default,
                new(0, size.Height),
                [SKColors.White, new(0xfff1eeff)],
                SKShaderTileMode.Clamp
            );
            // From here the gradient takes the place of the paint's colour.
            paint.Shader = shader;
            canvas.DrawRoundRect(SKRect.Create(size), 14, 14, paint);
        });

    static SKImage Make(SKSize size, SKAlphaType alpha, Action<SKCanvas> draw)
    {
        using var bitmap = new SKBitmap(new SKImageInfo((int)size.Width, (int)size.Height, SKImageInfo.PlatformColorType, alpha));
        using (var canvas = new SKCanvas(bitmap))
            draw(canvas);
        // An immutable bitmap lets the image share its pixels instead of copying them. Drawing
        // must be over by then, which is why the canvas is closed first.
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }
}
