namespace Quorvel.Engine;

using System;
using System.Collections.Generic;
using System.Numerics;
using SkiaSharp;

public sealed partial class Label
{
    readonly record struct Stretch(SKTextBlob Blob, SKColor? Colour);

    readonly List<Stretch> runs = [];
    Dictionary<int, SKColor>? colours;
    bool runsKnown;

    /// <summary>Colours one character, without laying the text out anew; null takes the label's colour again.</summary>
    public void SetColour(int index, SKColor? colour)
    {
        colours ??= [];
        if (colour is { } value) colours[index] = value;
        else colours.Remove(index);
        ForgetRuns();
        Redraw();
    }

    protected internal override float Overhang => Size;

    protected internal override void Draw(Painter painter, Vector2 size)
    {
        if (Text.Length == 0) return;
        _ = Layout;
        if (!runsKnown) MakeRuns();
        var canvas = painter.Canvas;
        var paint = painter.Brush;
        if (Shade is { } shade)
        {
            paint.Color = painter.Tint(shade.Colour);
            foreach (var run in runs) canvas.DrawText(run.Blob, shade.Right, shade.Down, paint);
        }
        if (Outline is { } outline)
        {
            paint.Color = painter.Tint(outline.Colour);
            (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.Stroke, outline.Width, SKStrokeJoin.Round);
            foreach (var run in runs) canvas.DrawText(run.Blob, 0, 0, paint);
            paint.Style = SKPaintStyle.Fill;
        }
        foreach (var run in runs)
        {
            paint.Color = painter.Tint(run.Colour ?? Colour);
            canvas.DrawText(run.Blob, 0, 0, paint);
        }
    }

    protected internal override void Destroyed() => ForgetRuns();

    void ForgetRuns()
    {
        foreach (var run in runs) run.Blob.Dispose();
        runs.Clear();
        runsKnown = false;
    }

    /// <summary>Glyphs that follow each other in one font, size and colour are drawn at once.</summary>
    void MakeRuns()
    {
        runsKnown = true;
        var glyphs = Shaped.Glyphs;
        var ids = new List<ushort>();
        var points = new List<SKPoint>();
        (FontFace? Face, float Size, SKColor? Colour) now = default;
        var next = 0;
        foreach (var line in layout!.Lines)
        {
            var left = line.Left;
            var at = line.First;
            while (next < glyphs.Count && glyphs[next].Index < line.First) next++;
            for (; next < glyphs.Count && glyphs[next].Index <= line.Last; next++)
            {
                var glyph = glyphs[next];
                for (; at < glyph.Index; at++) left += layout.AdvanceOf(at);
                var style = Shaped.Styles[glyph.Index];
                var kind = (glyph.Face, layout.Size * style.Scale, colours is not null && colours.TryGetValue(glyph.Index, out var own) ? own : style.Colour);
                if (kind != now) Finish();
                now = kind;
                // A fixed advance keeps the character in the middle of its room.
                var shift = style.FixedAdvance > 0 ? (style.FixedAdvance - Shaped.Advances[glyph.Index] * layout.Size) / 2 : 0;
                ids.Add(glyph.Id);
                points.Add(new(left + shift + glyph.Right * now.Size, line.Baseline + glyph.Down * now.Size));
            }
        }
        Finish();

        void Finish()
        {
            if (ids.Count > 0)
            {
                using var builder = new SKTextBlobBuilder();
                builder.AddPositionedRun(ids.ToArray(), now.Face!.At(now.Size), points.ToArray());
                if (builder.Build() is { } blob) runs.Add(new(blob, now.Colour));
            }
            ids.Clear();
            points.Clear();
        }
    }
}
