namespace Quorvel.Pelliwick.Extensions;

using SkiaSharp;

public static class ColorExtension
{
    /// <summary>0xrrggbb, opaque.</summary>
    public static SKColor FromHex(int rgb) => new((uint)rgb | 0xff000000);

    /// <summary>0xrrggbbaa.</summary>
    public static SKColor FromHexWithAlpha(uint rgba) => new(rgba >> 8 | rgba << 24);

    /// <summary>The colour of a text such as "#3b008a"; the given one when that is none.</summary>
    public static SKColor FromHexString(this SKColor color, string hexColor) => Colours.TryParse(hexColor) ?? color;
}
