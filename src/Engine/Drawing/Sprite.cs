namespace Quorvel.Engine;

/// <summary>
/// A picture to draw. Its size is known at once; its pixels are read when they are needed, and let go when they are not.
/// </summary>
public sealed class Sprite : IPixels
{
    /// <summary>One white unit, for what is made by an effect alone.</summary>
    internal static readonly Sprite Plain = new("plain", Vector2.One, static () =>
    {
        using var bitmap = new SKBitmap(1, 1);
        bitmap.Erase(SKColors.White);
        return SKImage.FromBitmap(bitmap);
    });

    sealed record Read(SKImage? Pixels, PixelCopy? Copy = null, Exception? Fault = null);

    static int reads;

    readonly Func<SKImage> read;
    readonly PixelCopies<SpriteLook> copies = new();
    Task<Read>? reading;
    SpriteLook firstLook;
    SKImage? image;
    int imageUsed,
        holders;

    /// <param name="read">Reads the pixels, on any thread and more than once; the sprite frees them.</param>
    public Sprite(string name, Vector2 size, Func<SKImage> read, Edges border = default) =>
        (Name, Size, this.read, Border) = (name, size, read, border);

    public string Name { get; }

    /// <summary>Width and height in canvas units.</summary>
    public Vector2 Size { get; }

    /// <summary>What keeps its size when the picture is sliced.</summary>
    public Edges Border { get; }

    /// <summary>False once the pixels could not be read.</summary>
    public bool Readable { get; private set; } = true;

    /// <summary>All pixels, or null when they cannot be read; good until the next frame.</summary>
    public SKImage? Image
    {
        get
        {
            // Waits for the other thread, or reads here when that has not begun.
            if (image is null && Readable)
                Take(Begin(default));
            imageUsed = PixelStore.Drawing;
            return image;
        }
    }

    bool IPixels.Held => holders > 0;

    bool HasPixels => image is not null || copies.Count > 0 || reading is not null;

    public static implicit operator Sprite(string path) => Pictures.Get(path);

    /// <summary>Reads the pixels on another thread, to have them ready.</summary>
    public async Task Prepare()
    {
        if (image is not null || copies.Count > 0 || !Readable)
            return;
        var mine = Begin(default);
        await mine;
        if (reading == mine)
            Take(mine);
    }

    /// <summary>How many pictures are being read now.</summary>
    internal static int Reading => reads;

    /// <summary>Something on the stage shows it now: its pixels are read in the background until they are drawn.</summary>
    /// <param name="look">How it will be drawn, as far as that is known.</param>
    internal void Hold(SpriteLook look)
    {
        holders++;
        if (HasPixels || !Readable)
            return;
        Begin(look);
        PixelStore.Add(this);
    }

    internal void Release() => holders--;

    /// <summary>The picture as it is to look, or null when it cannot be read.</summary>
    internal PixelCopy? At(in SpriteLook look)
    {
        if (reading is not null)
            Take(reading);
        return copies.Find(look) ?? (Image is { } source ? copies.Add(look, look.Draw(source, this)) : null);
    }

    /// <summary>Pixels at hand that are good enough to be drawn at this width for a moment.</summary>
    internal SKImage? Near(float width) =>
        copies
            .Find((width, Size), static (look, asked) =>
                look.IsPlain
                && look.Width * 1.25f >= asked.width
                && look.Width <= asked.width * 4
                && look.Height * asked.Size.X * 1.25f >= look.Width * asked.Size.Y
            )
            ?.Use()
        ?? Image;

    bool IPixels.Tidy()
    {
        if (reading is { IsCompleted: true })
            Take(reading);
        copies.Tidy(alsoNewest: holders <= 0);
        if (
            image is not null
            && PixelStore.Drawing - imageUsed > (copies.Count > 0 ? PixelStore.Patience / 10 : PixelStore.Patience)
        )
            FreeImage();
        return HasPixels;
    }

    void IPixels.Free()
    {
        if (reading is not null)
            Take(reading);
        FreeImage();
        copies.Free();
    }

    void FreeImage()
    {
        image?.Dispose();
        image = null;
    }

    Task<Read> Begin(SpriteLook look)
    {
        if (reading is not null)
            return reading;
        Interlocked.Increment(ref reads);
        firstLook = look;
        return reading = Background.Run(() =>
        {
            try
            {
                var pixels = read();
                return new Read(pixels, look.Width > 0 && look.Height > 0 ? look.Draw(pixels, this) : null);
            }
            catch (Exception fault)
            {
                return new(null, Fault: fault);
            }
            finally
            {
                Interlocked.Decrement(ref reads);
            }
        });
    }

    void Take(Task<Read> done)
    {
        (image, var copy, var fault) = done.Result;
        if (copy is not null)
            copies.Add(firstLook, copy);
        reading = null;
        imageUsed = PixelStore.Drawing;
        Readable = image is not null;
        if (Readable)
            PixelStore.Add(this);
        else
            Log.Write($"the picture {Name} cannot be read: {fault?.Message}");
    }
}
