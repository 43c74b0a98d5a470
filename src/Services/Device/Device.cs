namespace Quorvel.Pelliwick.Util;

/// <summary>What kind of device the game plays at; taken once, at start.</summary>
public static class Device
{
    static readonly Kept<bool> isTablet = new();
    static readonly Kept<bool> isWide = new();
    static readonly Kept<int> width = new();
    static readonly Kept<float> aspectRatio = new();
    static readonly Kept<Densitee> assetDensity = new();
    static readonly Kept<int> memorySize = new();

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

    public static bool IsTablet => isTablet.Value;

    /// <summary>The short side is more than 0.57 of the long one.</summary>
    public static bool IsWide => isWide.Value;

    /// <summary>The short side in units of 1/160 inch.</summary>
    public static int Width => width.Value;

    /// <summary>Long side divided by short side.</summary>
    public static float AspectRatio => aspectRatio.Value;

    public static Densitee AssetDensity => assetDensity.Value;

    /// <summary>In megabytes.</summary>
    public static int MemorySize => memorySize.Value;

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
        Device.width.Value = smallestWidth;
        isTablet.Value = smallestWidth >= SmallestTablet;
        isWide.Value = small / large > WideRatio;
        aspectRatio.Value = large / small;
        assetDensity.Value = dotsPerInch switch
        {
            120 or 160 => Densitee.MDPI,
            320 or 360 or 400 => Densitee.XHDPI,
            420 or 480 or 560 or 640 => Densitee.XXHDPI,
            _ => Densitee.HDPI,
        };
        memorySize.Value = memory;
    }

    public static bool IsLowMemory() => MemorySize < LowMemory;

    public static bool ShouldUseLowQualityMaps() => AssetDensity == Densitee.MDPI || IsLowMemory();

    /// <summary>Nobody holds a computer in the hand.</summary>
    public static bool HasHapticFeedback() => false;
}
