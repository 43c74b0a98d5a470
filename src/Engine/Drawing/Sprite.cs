namespace Quorvel.Engine;

using System;
using System.Numerics;
using SkiaSharp;

/// <summary>A picture to draw, with its size in canvas units and the borders that keep their size when it is stretched.</summary>
public sealed class Sprite
{
    readonly Func<SKImage?> image;

    public Sprite(string name, Vector2 size, Func<SKImage?> image, Edges border = default) =>
        (Name, Size, this.image, Border) = (name, size, image, border);

    public string Name { get; }

    public Vector2 Size { get; }

    public Edges Border { get; }

    /// <summary>The pixels, or null when the picture cannot be read.</summary>
    public SKImage? Image => image();
}
