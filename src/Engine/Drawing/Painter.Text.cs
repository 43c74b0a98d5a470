namespace Quorvel.Engine;

public sealed partial class Painter
{
    /// <summary>
    /// Draws text in canvas units. What neither turns nor grows starts on a whole pixel, as pictures do, so that a letter keeps
    /// its place on the tile below it.
    /// </summary>
    internal SKCanvas Text(Vector2 size, ref Rest rest)
    {
        if (!Rests(ref rest, size.X, size.Y, default) || !IsLevel)
            return Canvas;
        canvas.SetMatrix(place with { TransX = MathF.Floor(place.TransX + 0.5f), TransY = MathF.Floor(place.TransY + 0.5f) });
        set = Matrix.Other;
        return canvas;
    }
}
