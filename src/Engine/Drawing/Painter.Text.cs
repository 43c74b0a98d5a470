namespace Quorvel.Engine;

using System;
using System.Numerics;
using SkiaSharp;

public sealed partial class Painter
{
    /// <summary>Draws text in canvas units. What neither turns nor grows starts on a whole pixel, as pictures do, so that a letter keeps its place on the tile below it.</summary>
    internal SKCanvas Text(Vector2 size, ref Rest rest)
    {
        if (!rest.Is(size.X * place.ScaleX, size.Y * place.ScaleY) || !IsLevel) return Canvas;
        canvas.SetMatrix(place with { TransX = MathF.Round(place.TransX), TransY = MathF.Round(place.TransY) });
        set = Matrix.Other;
        return canvas;
    }
}
