namespace Quorvel.Engine;

/// <summary>The pixels of a sprite on one stage.</summary>
sealed class SpritePixels(Sprite sprite, PixelStore store) : IPixels
{
    sealed record Read(SKImage? Pixels, PixelCopy? Copy = null, Exception? Fault = null);

    readonly PixelCopies<SpriteLook> copies = new(store);
    Task<Read>? reading;
    SpriteLook firstLook;
    SKImage? image;
    int imageUsed,
        holders;

    public Sprite Sprite => sprite;

    public bool Readable { get; private set; } = true;

    public SKImage? Image
    {
        get
        {
            // Waits for the other thread, or reads here when that has not begun.
            if (image is null && Readable)
                Take(Begin(default));
            imageUsed = store.Drawing;
            return image;
        }
    }

    public bool Held => holders > 0;

    bool HasPixels => image is not null || copies.Count > 0 || reading is not null;

    public async Task Prepare()
    {
        if (image is not null || copies.Count > 0 || !Readable)
            return;
        var mine = Begin(default);
        await mine;
        if (reading == mine)
            Take(mine);
    }

    /// <summary>Something on the stage shows it now: its pixels are read in the background until they are drawn.</summary>
    /// <param name="look">How it will be drawn, as far as that is known.</param>
    public void Hold(SpriteLook look)
    {
        holders++;
        if (!HasPixels && Readable)
            Begin(look);
    }

    public void Release() => holders--;

    /// <summary>The picture as it is to look, or null when it cannot be read.</summary>
    public PixelCopy? At(in SpriteLook look)
    {
        if (reading is not null)
            Take(reading);
        return copies.Find(look) ?? (Image is { } source ? copies.Add(look, look.Draw(source, sprite)) : null);
    }

    /// <summary>Pixels at hand that are good enough to be drawn at this width for a moment.</summary>
    public SKImage? Near(float width) =>
        copies
            .Find((width, sprite.Size), static (look, asked) =>
                look.IsPlain
                && look.Width * 1.25f >= asked.width
                && look.Width <= asked.width * 4
                && look.Height * asked.Size.X * 1.25f >= look.Width * asked.Size.Y
            )
            ?.Use(store)
        ?? Image;

    public bool Tidy()
    {
        if (reading is { IsCompleted: true })
            Take(reading);
        copies.Tidy(alsoNewest: !Held);
        if (image is not null && store.Drawing - imageUsed > (copies.Count > 0 ? PixelStore.Patience / 10 : PixelStore.Patience))
            FreeImage();
        return HasPixels || Held || !Readable;
    }

    public void Free()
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
        store.Reads(1);
        firstLook = look;
        return reading = Background.Run(() =>
        {
            try
            {
                var pixels = sprite.Read();
                return new Read(pixels, look.Width > 0 && look.Height > 0 ? look.Draw(pixels, sprite) : null);
            }
            catch (Exception fault)
            {
                return new(null, Fault: fault);
            }
            finally
            {
                store.Reads(-1);
            }
        });
    }

    void Take(Task<Read> done)
    {
        (image, var copy, var fault) = done.Result;
        if (copy is not null)
            copies.Add(firstLook, copy);
        reading = null;
        imageUsed = store.Drawing;
        Readable = image is not null;
        if (!Readable)
            Log.Write($"the picture {sprite.Name} cannot be read: {fault?.Message}");
    }
}
