namespace Quorvel.Service.Util.Interface;

using Quorvel.Pelliwick.Service;

/// <summary>Files in the player's folder. Paths begin with that folder or are relative to it; none leads out of it.</summary>
public interface IPersistentDataIO
{
    /// <summary>Null when the file cannot be read.</summary>
    string? LoadText(string path);

    /// <summary>Null when the file cannot be read.</summary>
    byte[]? LoadBytes(string path);

    void WriteText(string path, string data);
    void WriteBytes(string path, byte[] data);

    /// <summary>Null when there is no such folder.</summary>
    FileInfo[]? GetFiles(
        string directory,
        string? searchPattern = null,
        SearchOption searchOption = SearchOption.TopDirectoryOnly
    );

    void Delete(string path);

    /// <summary>Null when there is no such folder.</summary>
    IEnumerable<string>? EnumerateFiles(
        string directory,
        string? searchPattern = null,
        SearchOption searchOption = SearchOption.TopDirectoryOnly
    );

    bool Exists(string path);
    void DeleteAll();
}

/// <summary>Keeps downloaded files until nobody has read them for a month.</summary>
public interface IFileCache
{
    byte[]? Get(string key);
    void Set(string key, byte[] data);
    bool Exists(string key);
}

/// <summary>Files that come with the program. What cannot be read is answered with null.</summary>
public interface IStreamingAssetsReader
{
    void LoadText(string path, Action<string?> callback);
    void LoadBytes(string path, Action<byte[]?> callback);
    AssetBundle? LoadAssetBundle(string path);
}

/// <summary>Bundles by name, whether they came with the program or were downloaded.</summary>
public interface IAssetBundleReader
{
    void DeleteFromDisk(string name);
    bool Exists(string name);

    /// <summary>A text or a <see cref="Sprite"/>; null when the bundle is not loaded or lacks it.</summary>
    T? GetAsset<T>(string bundleName, string assetName)
        where T : class;

    /// <exception cref="MissingBundleException">There is no such bundle that can be opened.</exception>
    void Load(string name);

    bool Loaded(string name);
    void SaveOnDisk(string name, byte[] data);

    /// <summary>What was taken out of the bundle stays good.</summary>
    void Unload(string name);
}

public static class AssetBundlePathHelper
{
    public const string Extension = ".bin";
    public const string Directory = "bundles_2";

    public static string NameWithExtension(string bundleName) => bundleName + Extension;

    public static string LocalPath(string bundleName) => $"{Directory}/{NameWithExtension(bundleName)}";
}

public sealed class MissingBundleException(string message) : Exception(message);

/// <summary>Finds a picture by its key in the cache, else at its address.</summary>
public interface IImageFetcher
{
    void Fetch(string url, string key, Action<Sprite?> callback);
}

public interface ISpriteMaker
{
    /// <summary>Answers with null when the bytes are no picture.</summary>
    void Make(byte[]? bytes, Action<Sprite?> callback);
}
