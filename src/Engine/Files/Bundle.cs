namespace Quorvel.Engine;

using System;
using System.IO;
using System.IO.Compression;

/// <summary>Pictures and texts packed into one file (a ZIP). What was taken out of it outlives it.</summary>
public sealed class Bundle : IDisposable
{
    readonly ZipArchive archive;
    readonly PictureIndex? index;

    Bundle(ZipArchive archive)
    {
        this.archive = archive;
        if (archive.GetEntry("index.tsv") is { } list) index = new(list.Open());
    }

    /// <summary>Opens a bundle; null when the bytes are none.</summary>
    public static Bundle? Open(byte[] bytes)
    {
        try
        {
            return new(new ZipArchive(new MemoryStream(bytes)));
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    public void Dispose() => archive.Dispose();

    public bool Contains(string name) => archive.GetEntry(name) is not null;

    /// <summary>The picture of this name, or null. Its size in canvas units stands in the bundle's "index.tsv", else it is that in pixels.</summary>
    public Sprite? Picture(string name) =>
        archive.GetEntry(name) is { } entry ? Pictures.FromBytes(name, Read(entry), index?[name].Size ?? default) : null;

    /// <summary>The text of this name, or null.</summary>
    public string? Text(string name) => archive.GetEntry(name) is { } entry ? new StreamReader(new MemoryStream(Read(entry))).ReadToEnd() : null;

    static byte[] Read(ZipArchiveEntry entry)
    {
        using var stream = entry.Open();
        using var bytes = new MemoryStream();
        stream.CopyTo(bytes);
        return bytes.ToArray();
    }
}
