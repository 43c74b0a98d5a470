/*
 * Keeps bytes on disk by key and drops those that went unused for 30 days. Get and Set renew a
 * stamp of UTC ticks beside the file, and the sweep, which runs whenever a cache is made, compares
 * that stamp with the clock.
 */
namespace Quorvel.Service.Util;

using System.Globalization;
using Quorvel.Service.Util.Interface;

/// <summary>Beside each file lies another one with the time of its last use.</summary>
public sealed class FileCache : IFileCache
{
    const string Folder = "cache/files/";
    const string StampEnding = "-cache";

    static readonly TimeSpan Lifetime = TimeSpan.FromDays(30);

    public FileCache(IPersistentDataIO persistentDataIO)
    {
        PersistentDataIO = persistentDataIO;
        ClearOldFiles();
    }

    public IPersistentDataIO PersistentDataIO { get; }

    public byte[]? Get(string key)
    {
        if (!Exists(key))
            return null;
        Touch(key);
        return PersistentDataIO.LoadBytes(FilePath(key));
    }

    public void Set(string key, byte[] data)
    {
        // The data goes first, so a write that throws leaves no fresh stamp for it.
        PersistentDataIO.WriteBytes(FilePath(key), data);
        Touch(key);
    }

    public bool Exists(string key) => PersistentDataIO.Exists(FilePath(key));

    /// <summary>A file whose time of use cannot be read stays.</summary>
    public void ClearOldFiles()
    {
        var files = PersistentDataIO.EnumerateFiles(CacheFolder()) ?? [];
        foreach (var file in files.Where(static file => !file.EndsWith(StampEnding, StringComparison.Ordinal)))
        {
            var stamp = file + StampEnding;
            if (!PersistentDataIO.Exists(stamp))
                continue;
            var known = long.TryParse(
                PersistentDataIO.LoadText(stamp),
                NumberStyles.None,
                CultureInfo.InvariantCulture,
                out var lastUse
            );
            // A file last used exactly 30 days ago stays; one tick older and it goes, with its
            // stamp.
            if (known && lastUse >= (DateTimeProvider.UtcNow - Lifetime).Ticks)
                continue;
            // An unreadable stamp is deleted without its file. Later sweeps pass the file over for
            // want of a stamp, until Touch writes a new one.
            if (known)
                PersistentDataIO.Delete(file);
            PersistentDataIO.Delete(stamp);
        }
    }

    /// <summary>
    /// Looks at whole segments between either kind of slash: "a/../b" throws, "a..b" passes.
    /// </summary>
    public string FilePath(string key) =>
        key.Split('/', '\\').Contains("..")
            ? throw new InvalidOperationException($"\"{key}\" leads out of the cache")
            : CacheFolder() + key;

    public string CacheFilePath(string key) => FilePath(key) + StampEnding;

    public string CacheFolder() => Folder;

    void Touch(string key) =>
        PersistentDataIO.WriteText(CacheFilePath(key), DateTimeProvider.UtcNow.Ticks.ToString(CultureInfo.InvariantCulture));
}
