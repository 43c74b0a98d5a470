/*
 * Draws a label's text from glyph runs that are kept between draws. Draw has MakeRuns build them
 * when runsKnown is false, then paints shade, outline and letters, each over the last. MakeRuns
 * walks the shaped glyphs once and closes a run where font, size or colour changes. It only
 * appends, so ForgetRuns must empty the list before the next build.
 */
namespace Quorvel.Engine;

public partial class Label
{
    /// <summary>
    /// A null colour stands for the label's own, looked up at each draw, so a new label colour
    /// needs no new runs.
    /// </summary>
    readonly record struct Letters(SKTextBlob Blob, SKColor? Colour);

    readonly List<Letters> runs = [];
    Dictionary<int, SKColor>? colours;
    Rest rest;
    bool runsKnown;

    /// <summary>Colours one character, without laying the text out anew; null takes the label's colour again.</summary>
    public void SetColour(int index, SKColor? colour)
    {
        colours ??= [];
        if (colour is { } value)
            colours[index] = value;
        else
            colours.Remove(index);
        ForgetRuns();
        Redraw();
    }

    protected internal override float Overhang
    {
        get
        {
            if (Text.Length == 0)
                return 0;
            var (width, height) = (Layout.Width - laidOutFor.X, Layout.Height - laidOutFor.Y);
            // A layout of 120 by 30 for a room of 100 by 40 overflows by 20; at size 24 another 12
            // are added, then margins and decoration.
            return Math.Max(0, Math.Max(width, height)) + Margin.Sum.X + Margin.Sum.Y + Layout.Size / 2 + Decoration;
        }
    }

    /// <summary>How far outline and shade reach beyond the letters.</summary>
    float Decoration => (Outline?.Width ?? 0) + (Shade is { } shade ? Math.Max(Math.Abs(shade.Right), Math.Abs(shade.Down)) : 0);

    protected internal override void Draw(Painter painter, Vector2 size)
    {
        if (Text.Length == 0)
            return;
        _ = Layout;
        if (!runsKnown)
            MakeRuns();
        if (runs.Count == 0)
            return;
        var canvas = painter.Text(size, ref rest);
        var paint = painter.Brush;
        var alpha = painter.Alpha * Colour.Alpha / 255;
        // What lies below the letters must not show through them while they fade.
        var layered = alpha < 1 && (Outline is not null || Shade is not null);
        if (layered)
        {
            var margin = Overhang;
            paint.Color = SKColors.Black.WithAlpha(alpha);
            // The layer takes the whole fade when it is restored, so alpha becomes 1 for what is
            // drawn into it; fading there too would count twice.
            canvas.SaveLayer(new(-margin, -margin, size.X + margin, size.Y + margin), paint);
            alpha = 1;
        }
        if (Shade is { } shade)
            DrawBelow(canvas, paint, Faded(shade.Colour, alpha), shade.Right, shade.Down);
        if (Outline is { } outline)
            DrawBelow(canvas, paint, Faded(outline.Colour, alpha), 0, 0);
        foreach (var run in runs)
        {
            paint.Color = Faded(run.Colour ?? Colour.WithAlpha(255), alpha);
            canvas.DrawText(run.Blob, 0, 0, paint);
        }
        if (layered)
            canvas.Restore();
    }

    /// <summary>Draws the letters in one colour, as wide as the outline makes them.</summary>
    void DrawBelow(SKCanvas canvas, SKPaint paint, SKColor colour, float right, float down)
    {
        paint.Color = colour;
        // The shade is widened as well, so it matches the outlined letters. The stroke is centred
        // on the letter's edge, so half its width lies outside.
        if (Outline is { } outline)
            (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, outline.Width, SKStrokeJoin.Round);
        foreach (var run in runs)
            canvas.DrawText(run.Blob, right, down, paint);
        // Draw paints the letters with this same brush next, and they must not be stroked.
        paint.Style = SKPaintStyle.Fill;
    }

    static SKColor Faded(SKColor colour, float alpha) =>
        alpha >= 1 ? colour : colour.WithAlpha((byte)(colour.Alpha * alpha + 0.5f));

    void ForgetRuns()
    {
        foreach (var run in runs)
            run.Blob.Dispose();
        runs.Clear();
        runsKnown = false;
    }

    /// <summary>Glyphs that follow each other in one font, size and colour are drawn at once.</summary>
    void MakeRuns()
    {
        // Set even if no run comes out, so a text without visible glyphs is not walked again at
        // each draw.
        runsKnown = true;
        var (text, layout) = (Shaped, Layout);
        var ids = new List<ushort>();
        var points = new List<SKPoint>();
        (FontFace? Face, float Size, SKColor? Colour) now = default;
        var line = layout.Lines[0];
        var (within, advanced) = (-1, 0f);
        foreach (var glyph in text.Glyphs)
        {
            var style = text.StyleOf(glyph.Index);
            var kind = (
                glyph.Face,
                layout.Size * style.Scale,
                colours is not null && colours.TryGetValue(glyph.Index, out var own) ? own : style.Colour
            );
            // Must come before now changes, as Finish draws the font, size and colour of the
            // collected glyphs from it. At the first glyph nothing is collected and it adds no
            // run.
            if (kind != now)
                Finish();
            now = kind;
            // The line only moves forward, which relies on glyphs never going back to an earlier
            // line.
            if (glyph.Index > line.Last)
                line = layout.LineOf(glyph.Index);
            // Several glyphs can make up one character.
            if (glyph.Index != within)
                (within, advanced) = (glyph.Index, 0);
            var left = layout.LeftOf(glyph.Index, line);
            // A fixed advance keeps the character in the middle of its room.
            if (style.FixedAdvance)
                left += (layout.LeftOf(glyph.Index + 1, line) - left - text.LetterSpacing - glyph.Advance * now.Size) / 2;
            ids.Add(glyph.Id);
            // Glyph measures are fractions of the font size: an advance of 0.6 at size 20 puts the
            // character's next glyph 12 further right.
            points.Add(new(left + advanced + glyph.Right * now.Size, line.Baseline + glyph.Down * now.Size));
            advanced += glyph.Advance * now.Size;
        }
        Finish();

        void Finish()
        {
            if (ids.Count > 0)
            {
                using var builder = new SKTextBlobBuilder();
                builder.AddPositionedRun(ids.ToArray(), now.Face!.At(now.Size), points.ToArray());
                if (builder.Build() is { } blob)
                    runs.Add(new(blob, now.Colour));
            }
            ids.Clear();
            points.Clear();
        }
    }
}
