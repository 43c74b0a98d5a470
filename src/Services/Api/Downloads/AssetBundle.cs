namespace Quorvel.Pelliwick.Service;

using System.IO.Compression;
using System.Text;

/// <summary>
/// Pictures and texts that travel together: a zip archive, read in memory by name and never unpacked.
/// A picture may be asked for without its ending, or as PNG where it is WebP; <c>@2x</c> tells of two pixels a canvas unit.
/// </summary>
public sealed class AssetBundle
{
    const long LongestContent = 256 << 20;

    readonly Dictionary<string, byte[]> files = [];
    readonly Dictionary<string, Sprite?> sprites = [];

    /// <exception cref="InvalidDataException">It is no archive, or a damaged one.</exception>
    public AssetBundle(byte[] archive)
    {
        using var zip = new ZipArchive(new MemoryStream(archive));
        var length = 0L;
        foreach (var entry in zip.Entries)
        {
            length += entry.Length;
            if (length > LongestContent)
                throw new InvalidDataException("The bundle holds too much.");
            using var stream = entry.Open();
            var content = new byte[entry.Length];
            if (stream.ReadAtLeast(content, content.Length, throwOnEndOfStream: false) < content.Length)
                throw new InvalidDataException($"\"{entry.FullName}\" is cut off.");
            files[entry.FullName] = content;
        }
    }

    public string? LoadText(string name) => files.TryGetValue(name, out var text) ? Encoding.UTF8.GetString(text) : null;

    public Sprite? LoadSprite(string name)
    {
        if (sprites.TryGetValue(name, out var sprite))
            return sprite;
        var stem = name.EndsWith(".png", StringComparison.Ordinal) ? name[..^4] : name;
        return sprites[name] = Read(name, 1)
            ?? Read(stem + ".png", 1)
            ?? Read(stem + "@2x.png", 2)
            ?? Read(stem + ".webp", 1)
            ?? Read(stem + "@2x.webp", 2);

        Sprite? Read(string file, float density) =>
            files.TryGetValue(file, out var picture) && Pictures.FromBytes(file, picture) is { } found
                ? Pictures.FromBytes(file, picture, found.Size / density)
                : null;
    }
}
