namespace Quorvel.Engine;

/// <summary>
/// A picture to draw. Its size is known at once; its pixels are read when they are needed, and let go when they are not. They lie
/// in the stage that shows them (<see cref="SpritePixels"/>).
/// </summary>
/// <param name="size">Width and height in canvas units.</param>
/// <param name="read">Reads the pixels, on any thread and more than once; the stage frees them.</param>
/// <param name="border">What keeps its size when the picture is sliced.</param>
public sealed class Sprite(string name, Vector2 size, Func<SKImage> read, Edges border = default)
{
    /// <summary>One white unit, for what is made by an effect alone.</summary>
    internal static readonly Sprite Plain = new("plain", Vector2.One, static () =>
    {
        using var bitmap = new SKBitmap(1, 1);
        bitmap.Erase(SKColors.White);
        return SKImage.FromBitmap(bitmap);
    });

    public string Name { get; } = name;

    public Vector2 Size { get; } = size;

    public Edges Border { get; } = border;

    /// <summary>False once the pixels could not be read.</summary>
    public bool Readable => Here.Readable;

    /// <summary>All pixels, or null when they cannot be read; good until the next frame.</summary>
    public SKImage? Image => Here.Image;

    internal Func<SKImage> Read { get; } = read;

    SpritePixels Here => Stage.Current.Pixels.Of(this);

    public static implicit operator Sprite(string path) => Pictures.Get(path);

    /// <summary>Reads the pixels on another thread, to have them ready.</summary>
    public Task Prepare() => Here.Prepare();
}
