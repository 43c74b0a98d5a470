/*
 * Draws eleven fading streaks that run from right to left. Each is worked out from the clock and
 * its index alone, so no positions are kept between drawings, and Update only has to ask for a new
 * one.
 */
namespace Quorvel.Pelliwick.Vfx;

using System;
using System.Numerics;
using Quorvel.Engine;
using SkiaSharp;

/// <summary>Stars that rush by, as seen from a ship in flight.</summary>
sealed class StreakVfx : Graphic
{
    const int Count = 11;
    const float Longest = 210;

    readonly SKPaint paint = new() { IsAntialias = true };
    readonly SKShader tail = SKShader.CreateLinearGradient(new(0, 0), new(1, 0), [SKColors.White, SKColors.White.WithAlpha(0f)], SKShaderTileMode.Clamp);

    public StreakVfx() => Touchable = false;

    protected override void Update() => Redraw();

    protected override void Draw(Painter painter, Vector2 size)
    {
        var canvas = painter.Canvas;
        var time = (float)Stage.Time.Now;
        paint.Shader = tail;
        canvas.Save();
        canvas.ClipRect(new(0, 0, size.X, size.Y));
        for (var i = 0; i < Count; i++)
        {
            // Each streak has its own height, length and speed, the same each time.
            var chance = MathF.Abs(MathF.Sin(i * 78.233f + 1));
            var length = Longest * (0.3f + 0.7f * chance);
            var way = size.X + Longest;
            // The remainder stays below way, so left runs from the right edge to at most Longest
            // beyond the left one. No streak is longer than that, so each is out of sight when it
            // jumps back.
            var left = size.X - (time * (260 + 420 * chance) + i * 197) % way;
            canvas.Save();
            canvas.Translate(left, size.Y * ((i * 0.618f + 0.05f) % 1) * 0.64f);
            // Stretches a unit square, so the one gradient from 0 to 1 fits streaks 63 to 210
            // long.
            canvas.Scale(length, 3 + 2 * chance);
            paint.Color = painter.Tint(SKColors.White.WithAlpha(0.4f + 0.15f * chance));
            canvas.DrawRoundRect(0, 0, 1, 1, 0.02f, 0.5f, paint);
            canvas.Restore();
        }
        canvas.Restore();
    }

    protected override void Destroyed()
    {
        paint.Dispose();
        tail.Dispose();
    }
}
