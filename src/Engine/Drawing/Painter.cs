namespace Quorvel.Engine;

using System;
using System.Numerics;
using SkiaSharp;

/// <summary>Draws a tree of elements; graphics get it to draw with.</summary>
public sealed class Painter
{
    SKPointI lowerLeft;
    Matrix3x2 view = Matrix3x2.Identity;
    bool viewed;

    internal Painter() { }

    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>The alpha of the graphic that is being drawn, with all groups above it.</summary>
    public float Alpha { get; private set; }

    /// <summary>Pixels a canvas unit, without the scales of single elements.</summary>
    public float Scale { get; private set; }

    /// <summary>For drawing without making a new one each time; its colour is that of the graphic.</summary>
    public SKPaint Brush { get; } = new() { IsAntialias = true };

    internal void Paint(SKCanvas canvas, Stage stage, SKRectI view)
    {
        (Canvas, lowerLeft, Scale) = (canvas, new(view.Left, view.Bottom), stage.Scale);
        canvas.Clear(SKColors.Black);
        canvas.Save();
        canvas.ClipRect(view);
        Walk(stage.Root, 1);
        canvas.Restore();
    }

    /// <summary>The colour with the alpha that holds here.</summary>
    public SKColor Tint(SKColor colour) => Alpha >= 1 ? colour : colour.WithAlpha((byte)(colour.Alpha * Alpha + 0.5f));

    /// <summary>Draws another subtree as if its element lay where <paramref name="place"/> puts it.</summary>
    internal void DrawElsewhere(Element element, Matrix3x2 place)
    {
        var (oldView, oldViewed, alpha, matrix) = (view, viewed, Alpha, Canvas.TotalMatrix);
        (view, viewed) = (place * view, true);
        Walk(element, alpha);
        (view, viewed, Alpha) = (oldView, oldViewed, alpha);
        Canvas.SetMatrix(matrix);
    }

    void Walk(Element element, float alpha)
    {
        if (!element.Active) return;
        if (element.Group is { Active: true } group) alpha = group.IgnoresParents ? group.Alpha : alpha * group.Alpha;
        if (alpha <= 0) return;
        var graphics = element.Graphics;
        if (graphics.Count > 0)
        {
            var size = element.RawSize;
            SetMatrix(element, size);
            for (var i = 0; i < graphics.Count; i++)
            {
                var graphic = graphics[i];
                Alpha = alpha * graphic.Alpha;
                if (!graphic.Active || Alpha <= 0) continue;
                var margin = graphic.Overhang;
                if (!float.IsInfinity(margin) && Canvas.QuickReject(new SKRect(-margin, -margin, size.X + margin, size.Y + margin))) continue;
                try
                {
                    graphic.Draw(this, size);
                }
                catch (Exception fault)
                {
                    graphic.Active = false;
                    Log.Fault(element.Path, fault);
                }
            }
        }
        var children = element.Children;
        if (children.Count == 0) return;
        var clip = element.Clip is { Active: true } found ? found : null;
        if (clip is not null) Enter(element, clip);
        for (var i = 0; i < children.Count; i++) Walk(children[i], alpha);
        if (clip is not null) Leave(element, clip);
    }

    void Enter(Element element, Clip clip)
    {
        var size = element.RawSize;
        SetMatrix(element, size);
        var margin = clip.Margin;
        var area = new SKRect(-margin.Left, -margin.Top, size.X + margin.Right, size.Y + margin.Bottom);
        if (clip.Mask is not null)
        {
            Canvas.SaveLayer(area, null);
            return;
        }
        Canvas.Save();
        if (clip.Radius > 0) Canvas.ClipRoundRect(new SKRoundRect(area, clip.Radius), SKClipOperation.Intersect, true);
        else Canvas.ClipRect(area, SKClipOperation.Intersect, true);
    }

    void Leave(Element element, Clip clip)
    {
        if (clip.Mask?.Image is { } mask)
        {
            var size = element.RawSize;
            SetMatrix(element, size);
            using var keep = new SKPaint { BlendMode = SKBlendMode.DstIn };
            Canvas.DrawImage(mask, new SKRect(0, 0, size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear), keep);
        }
        Canvas.Restore();
    }

    void SetMatrix(Element element, Vector2 size)
    {
        var world = viewed ? element.RawWorld * view : element.RawWorld;
        var left = -element.Pivot.X * size.X;
        var top = (1 - element.Pivot.Y) * size.Y;
        Canvas.SetMatrix(new SKMatrix(
            world.M11, -world.M21, lowerLeft.X + world.M11 * left + world.M21 * top + world.M31,
            -world.M12, world.M22, lowerLeft.Y - (world.M12 * left + world.M22 * top + world.M32),
            0, 0, 1));
    }
}
