/*
 * Finds and deletes cached asset bundles and images by their text key, and lists the images whose
 * last access lies too far back. Both image lists come from Unused and differ only in how many
 * lifetimes must have passed.
 */
namespace Quorvel.Pelliwick.DataMapper.Repository;

using Quorvel.Pelliwick.Domain;

public sealed class AssetBundleRepository(Session session) : Repository<AssetBundleCache>(session)
{
    public AssetBundleCache? FindById(string key) => Collection.FindById(key);

    public void Delete(string key) => Collection.Delete(key);
}

public sealed class ImageDiskRepository(Session session) : Repository<ImageDiskCache>(session)
{
    public ImageDiskCache? FindById(string key) => Collection.FindById(key);

    public void Delete(string key) => Collection.Delete(key);

    /// <summary>The pictures that are no longer fresh.</summary>
    public List<ImageDiskCache> GetOldCacheItems(long epoch) => Unused(epoch, lifetimes: 1);

    /// <summary>Those for which nobody asked for so long that they may go.</summary>
    public List<ImageDiskCache> GetVeryOldCacheItems(long epoch) => Unused(epoch, lifetimes: 2);

    List<ImageDiskCache> Unused(long epoch, int lifetimes)
    {
        var now = TimeUtil.GetTimeSinceEpochLong(epoch);
        // The comparison is strict: with DateAccessed 100 and Lifetime 50, an image is old from
        // 151 and very old from 201.
        return [.. Collection.FindAll().Where(image => image.DateAccessed + lifetimes * (long)image.Lifetime < now)];
    }
}
