namespace Quorvel.Pelliwick.Domain;

using System.Text.Json.Serialization;

/// <summary>A world's bundle on the disk. It counts as good once somebody could use it.</summary>
public sealed class AssetBundleCache
{
    public string Id { get; set; } = "";
    public int Version { get; set; } = -1;
    public int DateCreated { get; set; }
    public int DateAccessed { get; set; }
    public string Url { get; set; } = "";
    public string Path { get; set; } = "";
    public int Size { get; set; }
    public bool CompletedSuccessfully { get; set; }

    [JsonIgnore]
    public AssetBundle? Bundle { get; set; }

    [JsonIgnore]
    public string? FailedFileName { get; set; }

    [JsonIgnore]
    public bool Failed { get; set; }

    public void Update(string url, int version, string path, int dateCreated, int size)
    {
        (Url, Version, Path, Size) = (url, version, path, size);
        DateCreated = DateAccessed = dateCreated;
        CompletedSuccessfully = false;
        Bundle = null;
        FailedFileName = null;
    }

    /// <summary>The text or the <see cref="Sprite"/> of this name; without it the bundle counts as broken.</summary>
    public T? LoadAsset<T>(string assetName)
        where T : class
    {
        var asset = typeof(T) == typeof(string) ? Bundle?.LoadText(assetName) : (object?)Bundle?.LoadSprite(assetName);
        if (asset is null)
            AssetBundleDownloadService.SetBundleUsageFailure(this, assetName);
        return (T?)asset;
    }

    /// <summary>Lets go of the bundle; what was taken out of it stays good.</summary>
    public void Unload()
    {
        if (Bundle is null)
            return;
        AssetBundleDownloadService.UnloadCacheItemWithPath(Path);
        Bundle = null;
    }
}
