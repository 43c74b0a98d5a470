/*
 * Holds asset bundles in memory by name and fetches them from one of two places: names on the
 * embedded list come from the streaming assets, the others from persistent data, under the same
 * relative path. A bundle has to go through Load before GetAsset finds anything in it. Unload
 * forgets the bundle in memory and leaves the disk alone.
 */
namespace Quorvel.Service.Util;

using Quorvel.Logging;
using Quorvel.Pelliwick.Service;
using Quorvel.Service.Util.Interface;

/// <summary>For the main thread alone.</summary>
public sealed class AssetBundleReader : IAssetBundleReader
{
    const string EmbeddedList = "embedded_bundles";
    const string OldFolder = "bundles";

    public AssetBundleReader(IPersistentDataIO persistentDataIO, IStreamingAssetsReader streamingAssetsReader)
    {
        (PersistentDataIO, StreamingAssetsReader) = (persistentDataIO, streamingAssetsReader);
        // A missing list counts as an empty one; each bundle is then looked for in persistent
        // data.
        var names = Localizable.ReadResource(EmbeddedList) ?? "";
        EmbeddedBundles = [.. names.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)];
        // Asked first, because Delete throws for a path that does not exist.
        if (persistentDataIO.Exists(OldFolder))
            persistentDataIO.Delete(OldFolder);
    }

    public IPersistentDataIO PersistentDataIO { get; }

    public IStreamingAssetsReader StreamingAssetsReader { get; }

    public Dictionary<string, AssetBundle> LoadedBundles { get; } = [];

    /// <summary>What came with the program; never written or deleted.</summary>
    public List<string> EmbeddedBundles { get; }

    public bool Exists(string name) => EmbeddedBundles.Contains(name) || PersistentDataIO.Exists(BundlesPath(name));

    public bool Loaded(string name) => LoadedBundles.ContainsKey(name);

    public void SaveOnDisk(string name, byte[] data) => PersistentDataIO.WriteBytes(BundlesPath(name), data);

    public void DeleteFromDisk(string name)
    {
        if (!EmbeddedBundles.Contains(name))
            PersistentDataIO.Delete(BundlesPath(name));
    }

    public void Load(string name)
    {
        // A bundle already held stays, so bytes saved anew under its name show after Unload and
        // another Load.
        if (Loaded(name))
            return;
        var bundle = EmbeddedBundles.Contains(name)
            ? StreamingAssetsReader.LoadAssetBundle(BundlesPath(name))
            : FromDisk(BundlesPath(name));
        // The throw comes before the entry is set, so a failed load leaves nothing behind and may
        // be tried again.
        LoadedBundles[name] = bundle
            ?? throw new MissingBundleException(
                $"O bundle '{name}' não existe na pasta StreamingAssets nem na pasta PersistentData"
            );
    }

    public T? GetAsset<T>(string bundleName, string assetName)
        where T : class
    {
        if (!LoadedBundles.TryGetValue(bundleName, out var bundle))
            return null;
        // T decides the kind: string reads text, another type reads a sprite, and a T that the
        // sprite does not fit gives null.
        return (typeof(T) == typeof(string) ? bundle.LoadText(assetName) : (object?)bundle.LoadSprite(assetName)) as T;
    }

    public void Unload(string name) => LoadedBundles.Remove(name);

    public string BundlesPath(string bundleName) => AssetBundlePathHelper.LocalPath(bundleName);

    AssetBundle? FromDisk(string path)
    {
        if (!PersistentDataIO.Exists(path) || PersistentDataIO.LoadBytes(path) is not { } content)
            return null;
        // Broken content is logged and becomes null, which Load then reports as a missing bundle.
        try
        {
            return new(content);
        }
        catch (InvalidDataException fault)
        {
            this.E(fault);
            return null;
        }
    }
}
