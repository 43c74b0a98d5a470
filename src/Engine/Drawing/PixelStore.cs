namespace Quorvel.Engine;

using System.Runtime.InteropServices;

/// <summary>Something that holds pixels and can make them again.</summary>
interface IPixels
{
    /// <summary>Whether something on the stage shows them.</summary>
    bool Held { get; }

    /// <summary>Frees what was not drawn for long; false when nothing is left.</summary>
    bool Tidy();

    void Free();
}

/// <summary>Knows who holds pixels, so that they are freed on the main thread and not by the garbage collector.</summary>
static class PixelStore
{
    /// <summary>For how many drawings of the screen pixels are kept that are no part of them.</summary>
    public const int Patience = 600;

    const int TidyEvery = 120;

    const int MapThreshold = -3,
        Megabyte = 1 << 20;

    static readonly List<IPixels> Holders = [];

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
    public static int Drawing { get; private set; }

    public static int Count => Holders.Count;

    public static void Add(IPixels holder)
    {
        if (!Holders.Contains(holder))
            Holders.Add(holder);
    }

    public static void NextDrawing()
    {
        if (++Drawing % TidyEvery == 0)
            Holders.RemoveAll(static holder => !holder.Tidy());
    }

    public static void FreeUnused() =>
        Holders.RemoveAll(static holder =>
        {
            if (holder.Held)
                return false;
            holder.Free();
            return true;
        });

    [DllImport("libc", EntryPoint = "mallopt")]
    static extern int SetMemoryOption(int option, int value);
}
