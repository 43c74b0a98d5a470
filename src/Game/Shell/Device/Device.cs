namespace Quorvel.Pelliwick.Util;

using System;

/// <summary>What kind of device the game plays at; taken once, at start.</summary>
public static class Device
{
    public enum Densitee { MDPI, HDPI, XHDPI, XXHDPI }

    const float WideRatio = 0.57f;
    const int LowMemory = 1000;

    public static bool IsTablet { get; private set; }

    /// <summary>The short side is more than 0.57 of the long one.</summary>
    public static bool IsWide { get; private set; }

    /// <summary>Long side divided by short side.</summary>
    public static float AspectRatio { get; private set; }

    public static Densitee AssetDensity { get; private set; }

    /// <summary>In megabytes.</summary>
    public static int MemorySize { get; private set; }

    public static void Setup(bool tablet, float width, float height)
    {
        var (small, large) = (Math.Min(width, height), Math.Max(width, height));
        IsTablet = tablet;
        IsWide = small / large > WideRatio;
        AspectRatio = large / small;
        AssetDensity = Densitee.XHDPI;
        MemorySize = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
    }

    public static bool IsLowMemory() => MemorySize < LowMemory;

    public static bool ShouldUseLowQualityMaps() => AssetDensity == Densitee.MDPI || IsLowMemory();

    public static bool HasHapticFeedback() => true;
}
