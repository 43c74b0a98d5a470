namespace Quorvel.Pelliwick.Pictures;

using System.Buffers.Binary;
using SkiaSharp;

/// <summary>Windows and macOS want the program's icon in files of their own, each a short list with PNGs in it.</summary>
static class AppIcon
{
    const int WindowsSize = 256,
        MacSize = 512;

    public static void Write(string picture, string folder)
    {
        using var drawn = SKBitmap.Decode(picture);

        var png = Resized(drawn, WindowsSize);
        var head = new byte[22];
        // An icon, one size of it, which 0 stands for 256, on one plane with 32 bits a pixel, behind this head.
        (head[2], head[4], head[10], head[12], head[18]) = (1, 1, 1, 32, (byte)head.Length);
        BinaryPrimitives.WriteInt32LittleEndian(head.AsSpan(14), png.Length);
        File.WriteAllBytes(Path.Combine(folder, "app-icon.ico"), [.. head, .. png]);

        png = Resized(drawn, MacSize);
        head = [.. "icns"u8, 0, 0, 0, 0, .. "ic09"u8, 0, 0, 0, 0];
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), head.Length + png.Length);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(12), head.Length / 2 + png.Length);
        File.WriteAllBytes(Path.Combine(folder, "app-icon.icns"), [.. head, .. png]);
    }

    static byte[] Resized(SKBitmap drawn, int size)
    {
        using var small = drawn.Resize(new SKSizeI(size, size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var png = small.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
