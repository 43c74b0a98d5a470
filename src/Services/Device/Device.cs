namespace Quorvel.Pelliwick.Util;

/// <summary>What kind of device the game plays at; taken once, at start.</summary>
public static class Device
{
    /// <summary>How fine the pictures are that suit the screen.</summary>
    public enum Densitee
    {
        MDPI,
        HDPI,
        XHDPI,
        XXHDPI,
    }

    const float WideRatio = 0.57f;
    const int PhoneWidth = 360,
        TabletWidth = 768,
        SmallestTablet = 600,
        DotsPerInch = 320,
        LowMemory = 1000;

    public static bool IsTablet { get; private set; }

    /// <summary>The short side is more than 0.57 of the long one.</summary>
    public static bool IsWide { get; private set; }

    /// <summary>The short side in units of 1/160 inch.</summary>
    public static int Width { get; private set; }

    /// <summary>Long side divided by short side.</summary>
    public static float AspectRatio { get; private set; }

    public static Densitee AssetDensity { get; private set; }

    /// <summary>In megabytes.</summary>
    public static int MemorySize { get; private set; }

    /// <summary>Takes the window for the screen of a phone or tablet.</summary>
    public static void Setup(bool tablet, float width, float height) =>
        Setup(
            tablet ? TabletWidth : PhoneWidth,
            width,
            height,
            DotsPerInch,
            (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20)
        );

    /// <param name="smallestWidth">The short side in units of 1/160 inch.</param>
    /// <param name="memory">In megabytes.</param>
    public static void Setup(int smallestWidth, float width, float height, int dotsPerInch, int memory)
    {
        var (small, large) = (Math.Min(width, height), Math.Max(width, height));
        Width = smallestWidth;
        IsTablet = smallestWidth >= SmallestTablet;
        IsWide = small / large > WideRatio;
        AspectRatio = large / small;
        AssetDensity = dotsPerInch switch
        {
            120 or 160 => Densitee.MDPI,
            320 or 360 or 400 => Densitee.XHDPI,
            420 or 480 or 560 or 640 => Densitee.XXHDPI,
            _ => Densitee.HDPI,
        };
        MemorySize = memory;
    }

    public static bool IsLowMemory() => MemorySize < LowMemory;

    public static bool ShouldUseLowQualityMaps() => AssetDensity == Densitee.MDPI || IsLowMemory();

    /// <summary>Nobody holds a computer in the hand.</summary>
    public static bool HasHapticFeedback() => false;
}
