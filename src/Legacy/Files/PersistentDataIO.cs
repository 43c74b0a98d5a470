/*
 * Reads, writes, lists and deletes below one root folder. A path from a caller first goes through
 * Find, which throws if it leads outside. Failed reads are logged and give null, whereas failed
 * writes and deletes throw, so callers must be ready for both.
 */
namespace Quorvel.Service.Util;

using System.Text;
using Quorvel.Logging;
using Quorvel.Service.Util.Interface;

/// <summary>One thread at a time reads or writes.</summary>
public sealed class PersistentDataIO(string persistentDataPath) : IPersistentDataIO
{
    static readonly UTF8Encoding Strict = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    /// <summary>
    /// Normalized, because Find compares paths with the root as plain text.
    /// </summary>
    readonly UserFolder folder = new(RootFolder.Normalize(persistentDataPath));
    readonly Lock access = new();

    public string PersistentDataPath => folder.Path;

    public string? LoadText(string path) => Load(path, File.ReadAllText);

    public byte[]? LoadBytes(string path) => Load(path, File.ReadAllBytes);

    /// <summary>
    /// Text that is not valid Unicode, such as half a surrogate pair, throws here before the file
    /// is touched.
    /// </summary>
    public void WriteText(string path, string data) => WriteBytes(path, Strict.GetBytes(data));

    public void WriteBytes(string path, byte[] data)
    {
        var file = Find(path);
        lock (access)
            folder.Write(file, data, settle: false);
    }

    public FileInfo[]? GetFiles(
        string directory,
        string? searchPattern = null,
        SearchOption searchOption = SearchOption.TopDirectoryOnly
    ) => EnumerateFiles(directory, searchPattern, searchOption)?.Select(static file => new FileInfo(file)).ToArray();

    /// <summary>
    /// Takes a file, or a folder with all that is in it. Callers that do not know whether it exists
    /// ask Exists first.
    /// </summary>
    public void Delete(string path)
    {
        var found = Find(path);
        lock (access)
        {
            if (Directory.Exists(found))
                Directory.Delete(found, recursive: true);
            else if (File.Exists(found))
                File.Delete(found);
            else
                throw new FileNotFoundException($"O arquivo '{found}' não existe.");
        }
    }

    public IEnumerable<string>? EnumerateFiles(
        string directory,
        string? searchPattern = null,
        SearchOption searchOption = SearchOption.TopDirectoryOnly
    )
    {
        var found = Find(directory);
        // The array is complete before the lock is let go, so a caller may delete files while
        // going through it, as FileCache does. A missing folder gives null, an empty one an empty
        // array.
        lock (access)
            return Directory.Exists(found) ? Directory.GetFiles(found, searchPattern ?? "*", searchOption) : null;
    }

    public bool Exists(string path)
    {
        var found = Find(path);
        lock (access)
            return Path.Exists(found);
    }

    public void DeleteAll()
    {
        if (Directory.Exists(PersistentDataPath))
            Directory.Delete(PersistentDataPath, recursive: true);
    }

    string Find(string path) => RootFolder.Find(PersistentDataPath, path);

    T? Load<T>(string path, Func<string, T> read)
        where T : class
    {
        // Outside the try on purpose: a path that leads out of the root throws to the caller,
        // while a missing or unreadable file becomes null.
        var file = Find(path);
        try
        {
            lock (access)
                return read(file);
        }
        catch (Exception fault)
        {
            this.E(fault);
            return null;
        }
    }
}
