namespace Quorvel.Engine;

using System.Runtime.InteropServices;

/// <summary>Something that holds pixels and can make them again.</summary>
interface IPixels
{
    /// <summary>Whether something on the stage shows them.</summary>
    bool Held { get; }

    /// <summary>Frees what was not drawn for long; false when nothing is left to remember.</summary>
    bool Tidy();

    void Free();
}

/// <summary>All pixels of a stage, so that they are freed on the main thread and not by the garbage collector.</summary>
sealed class PixelStore
{
    /// <summary>For how many drawings of the screen pixels are kept that are no part of them.</summary>
    public const int Patience = 600;

    const int TidyEvery = 120;

    const int MapThreshold = -3,
        Megabyte = 1 << 20;

    /// <summary>By what they show: a sprite, or the look of a box.</summary>
    readonly Dictionary<object, IPixels> known = [];
    int reading;

    static PixelStore()
    {
        // Left to itself, the C library of Linux comes to keep the memory of freed pictures: several hundred megabytes.
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = SetMemoryOption(MapThreshold, Megabyte);
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, which gives it back.
        }
    }

    /// <summary>Counts the drawings of the screen.</summary>
    public int Drawing { get; private set; }

    public int Count => known.Count;

    /// <summary>Whether pictures are being read now.</summary>
    public bool IsReading => reading > 0;

    public SpritePixels Of(Sprite sprite) => (SpritePixels?)Find(sprite) ?? Add(sprite, new SpritePixels(sprite, this));

    public BoxPixels Of(BoxLook look) => (BoxPixels?)Find(look) ?? Add(look, new BoxPixels(look, this));

    public void Reads(int more) => Interlocked.Add(ref reading, more);

    public void NextDrawing()
    {
        if (++Drawing % TidyEvery == 0)
            Drop(static pixels => !pixels.Tidy());
    }

    public void FreeUnused() =>
        Drop(static pixels =>
        {
            if (pixels.Held)
                return false;
            pixels.Free();
            return true;
        });

    IPixels? Find(object key) => known.GetValueOrDefault(key);

    T Add<T>(object key, T pixels)
        where T : IPixels
    {
        known.Add(key, pixels);
        return pixels;
    }

    void Drop(Func<IPixels, bool> isOver)
    {
        foreach (var (key, pixels) in known)
            if (isOver(pixels))
                known.Remove(key);
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    static extern int SetMemoryOption(int option, int value);
}
