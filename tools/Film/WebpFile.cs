namespace Quorvel.Pelliwick.Film;

using System.Text;

/// <summary>
/// Writes an animated WebP of whole pictures. Skia's own writer keeps what hardly changes, which leaves blots in a sky that moves
/// slowly.
/// </summary>
static class WebpFile
{
    const int HeadOfStill = 12;

    /// <param name="pictures">Still WebP files without transparency.</param>
    public static void Write(Stream to, int width, int height, int milliseconds, IReadOnlyList<byte[]> pictures)
    {
        const byte Animated = 2,
            Opaque = 2;
        var body = new MemoryStream();
        body.Write("WEBP"u8);
        Chunk(body, "VP8X", [Animated, 0, 0, 0, .. Three(width - 1), .. Three(height - 1)]);
        Chunk(body, "ANIM", [0, 0, 0, 0, 1, 0]);
        foreach (var picture in pictures)
            Chunk(
                body,
                "ANMF",
                [
                    .. Three(0),
                    .. Three(0),
                    .. Three(width - 1),
                    .. Three(height - 1),
                    .. Three(milliseconds),
                    Opaque,
                    .. picture[HeadOfStill..],
                ]
            );
        Chunk(to, "RIFF", body.ToArray());
    }

    static void Chunk(Stream to, string name, byte[] content)
    {
        using var writer = new BinaryWriter(to, Encoding.ASCII, leaveOpen: true);
        writer.Write(Encoding.ASCII.GetBytes(name));
        writer.Write(content.Length);
        writer.Write(content);
        if (content.Length % 2 == 1)
            writer.Write((byte)0);
    }

    static byte[] Three(int number) => [(byte)number, (byte)(number >> 8), (byte)(number >> 16)];
}
