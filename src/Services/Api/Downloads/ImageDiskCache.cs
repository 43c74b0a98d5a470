namespace Quorvel.Pelliwick.Domain;

/// <summary>A downloaded picture on the disk. It is fresh for some days after its last use.</summary>
public sealed class ImageDiskCache
{
    public const int MIN_LIFETIME = 432_000;
    public const int MAX_LIFETIME = 864_000;

    public string Id { get; set; } = "";
    public bool Valid { get; set; }
    public int DateCreated { get; set; }
    public int DateAccessed { get; set; }
    public string Url { get; set; } = "";

    /// <summary>The file's name in the folder of the cache.</summary>
    public string Path { get; set; } = "";

    public int Size { get; set; }
    public int Lifetime { get; set; }

    public void Update(string url, string path, int dateCreated, int size)
    {
        Valid = true;
        DateCreated = DateAccessed = dateCreated;
        (Url, Path, Size) = (url, path, size);
        Lifetime = GameRandom.Range(MIN_LIFETIME, MAX_LIFETIME);
    }
}
