/*
 * Gives out pictures by key, looking first in a small memory cache, then in the folder on the
 * disk, and only then at the address. Callers who ask for a key whose download has waiters join
 * them, and Download answers them all when it ends. A record in the database holds file name, last
 * use and lifetime of each stored picture, and a stale or unreadable one is marked invalid until a
 * new download replaces it. Init must come first, since the folder is unknown before it.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Util.Http;
using Log = Quorvel.Logging.Log;

/// <summary>
/// Finds a picture by its key: in memory, on the disk or at an address. The callback gets the picture, or what went wrong.
/// </summary>
public static class ImageDownloadService
{
    /// <summary>
    /// When this many are held, the next new key pushes out the first.
    /// </summary>
    const int MEM_CACHE_SIZE = 16;

    static readonly Kept<OrderedDictionary<string, Sprite>> memoryCache = new(static () => []);
    /// <summary>
    /// A key is here only from LoadImage until its download ends; the list holds the callbacks in
    /// the order they came.
    /// </summary>
    static readonly Kept<Dictionary<string, List<Action<Sprite?, string?>>>> currentRequests = new(static () => []);
    static readonly Kept<UserFolder?> folder = new();

    /// <summary>The one filled longest ago comes first.</summary>
    static OrderedDictionary<string, Sprite> MemoryCache => memoryCache.Value;

    /// <summary>Who waits for a picture that is on its way.</summary>
    static Dictionary<string, List<Action<Sprite?, string?>>> CurrentRequests => currentRequests.Value;

    static UserFolder Folder => folder.Value ?? throw new InvalidOperationException("the cache of pictures is not set up");

    public static void Init()
    {
        var place = new UserFolder(BaseService.APLICATION_PERSISTENT_DATA_PATH + "/cache/images");
        // Called again for the same folder this does nothing, so pictures in memory and waiting
        // callers survive.
        if (place.Path == folder.Value?.Path)
            return;
        // Set before Clean, which deletes through Folder. Callbacks still waiting under the old
        // folder are dropped uncalled.
        folder.Value = place;
        MemoryCache.Clear();
        CurrentRequests.Clear();
        Clean();
    }

    /// <summary>
    /// Keys found in memory or on the disk are answered before this method returns, even when the
    /// address is empty; a download answers when it ends.
    /// </summary>
    public static void LoadImage(string? key, string? url, Action<Sprite?, string?>? callback)
    {
        if (string.IsNullOrEmpty(key))
        {
            CrashReports.NonFatal("LoadImage called with a 'null' key!", "url: " + (url ?? "null"));
            callback?.Invoke(null, "Key is null!");
        }
        else if (Stored(key) is { } sprite)
            callback?.Invoke(sprite, null);
        else if (CurrentRequests.TryGetValue(key, out var waiting))
        {
            // The address given with this call is not used; the running download answers for the
            // key.
            if (callback is not null)
                waiting.Add(callback);
        }
        else if (string.IsNullOrEmpty(url))
        {
            CrashReports.Breadcrumb($"[MEMCACHE] {key} - Called LoadImage without image in cache and with URL null.");
            callback?.Invoke(null, "url is null!");
        }
        else
        {
            // Entered before Download starts, so that even one which ends at once finds its
            // waiter. Without a callback nothing is entered, and the picture only goes into the
            // caches.
            if (callback is not null)
                CurrentRequests.Add(key, [callback]);
            Download(key, url).Forget();
        }
    }

    /// <summary>A picture that need not be fetched.</summary>
    public static Sprite? Stored(string key) => MemoryCache.GetValueOrDefault(key) ?? FromDisk(key);

    /// <summary>Gets a picture for this caller alone and keeps nothing of it.</summary>
    public static void LoadOneTimeUseImage(string? url, Action<Sprite?, string?> callback)
    {
        if (string.IsNullOrEmpty(url))
        {
            CrashReports.NonFatal("LoadImage called with a 'null' url!", "url null");
            callback(null, "url is null!");
        }
        else
            Answer(url).Forget();

        async Task Answer(string url)
        {
            // There is no key, so the address also serves as the picture's name.
            var (sprite, _, error) = await Fetch(url, url);
            callback(sprite, error);
        }
    }

    /// <summary>
    /// Judges a picture on the disk by its record without opening the file. One found too old is
    /// marked invalid on the way.
    /// </summary>
    public static bool KeyInCache(string key)
    {
        if (MemoryCache.ContainsKey(key))
            return true;
        if (Find(key) is not { } cached)
            return false;
        if (IsFresh(cached))
            return true;
        Invalidate(cached);
        return false;
    }

    /// <summary>Keeps the picture fresh; false when there is none.</summary>
    public static bool TouchDiskCacheItemById(string key)
    {
        if (Find(key) is not { } cached)
            return false;
        Touch(cached);
        return true;
    }

    /// <summary>
    /// The copy on the disk stays, so the next request can bring the picture back from there.
    /// </summary>
    public static bool InvalidateMemoryItem(string key) => MemoryCache.Remove(key);

    /// <summary>
    /// The copy in memory stays and is still given out until it is pushed out or removed.
    /// </summary>
    public static bool InvalidateDiskItem(string key)
    {
        if (Find(key) is not { } cached)
            return false;
        Invalidate(cached);
        return true;
    }

    /// <summary>Removes the pictures for which nobody asked for weeks.</summary>
    public static void Clean()
    {
        using var session = new Session();
        var repository = new ImageDiskRepository(session);
        // How old is old enough is decided by the repository, which gets the epoch because the
        // stored dates count from it.
        foreach (var cached in repository.GetVeryOldCacheItems(DownloadCache.Epoch))
        {
            repository.Delete(cached.Id);
            Folder.Delete(cached.Path);
        }
    }

    public static void ClearAll()
    {
        // Memory is emptied too, or its pictures would still be given out after the files are
        // gone.
        MemoryCache.Clear();
        BaseService.DeleteAll<ImageDiskCache>();
        foreach (var file in Directory.GetFiles(Folder.Path))
            File.Delete(file);
    }

    static async Task Download(string key, string url)
    {
        var (sprite, bytes, error) = await Fetch(key, url);
        if (sprite is not null)
        {
            // A full disk is logged and passed over: the picture is still remembered and handed to
            // the waiters. The bytes are there whenever the sprite is.
            DownloadCache.TryKeep(nameof(ImageDownloadService), () => Keep(key, url, bytes!));
            Remember(key, sprite);
        }
        // Taken out before the callbacks run, so that one which asks for the same key again does
        // not change the list being walked through.
        if (!CurrentRequests.Remove(key, out var waiting))
            return;
        foreach (var callback in waiting)
        {
            try
            {
                callback(sprite, error);
            }
            catch (Exception fault)
            {
                // The others still wait.
                Log.E(nameof(ImageDownloadService), fault);
            }
        }
    }

    static async Task<(Sprite? Sprite, byte[]? Bytes, string? Error)> Fetch(string name, string url)
    {
        // Lets caches on the way keep the picture for 300 seconds, and shared ones for 900, but
        // not alter it.
        var answer = await Web.Send(new(url) { CacheControl = "no-transform, public, max-age=300, s-maxage=900" });
        if (!answer.Ok)
            return (null, null, answer.Error);
        if (answer.ContentType?.StartsWith("image/", StringComparison.Ordinal) != true)
            return (null, null, "Not of type image. Type: " + answer.ContentType);
        if (Pictures.FromBytes(name, answer.Body) is { } sprite)
        {
            // Readable is asked only after Prepare has finished; a sprite made from the bytes may
            // still turn out not to be readable.
            await sprite.Prepare();
            if (sprite.Readable)
                return (sprite, answer.Body, null);
        }
        return (null, null, "The picture cannot be read.");
    }

    static void Keep(string key, string url, byte[] bytes)
    {
        var name = $"{Guid.NewGuid()}.png";
        // The new file gets its own name and is written before the record changes. The old file
        // goes last, so the record does not point to a missing one if this stops halfway.
        Folder.Write(name, bytes, settle: false);
        var cached = Find(key) ?? new() { Id = key };
        // Noted before Update overwrites it; it is empty for a new record.
        var oldName = cached.Path;
        cached.Update(url, name, DownloadCache.Now, bytes.Length);
        Save(cached);
        if (oldName.Length > 0)
            Folder.Delete(oldName);
    }

    static Sprite? FromDisk(string key)
    {
        if (Find(key) is not { } cached)
            return null;
        // Freshness is checked first, so the file of a stale picture is not even read. A missing
        // file or bytes that make no picture end the same way: marked invalid, and null for the
        // caller.
        if (IsFresh(cached) && Folder.Read(cached.Path) is { } bytes && Pictures.FromBytes(key, bytes) is { } sprite)
        {
            Remember(key, sprite);
            // Each read from the disk starts the lifetime again; a hit in memory does not.
            Touch(cached);
            return sprite;
        }
        Invalidate(cached);
        return null;
    }

    static void Remember(string key, Sprite sprite)
    {
        // An old entry goes first, so that a refilled key moves to the end and pushes nobody out:
        // with 16 held, 15 remain and the key makes 16 again.
        MemoryCache.Remove(key);
        if (MemoryCache.Count == MEM_CACHE_SIZE)
            MemoryCache.RemoveAt(0);
        MemoryCache.Add(key, sprite);
    }

    /// <summary>
    /// Last used at 1,000,000 with a lifetime of 432,000, it is fresh at 1,431,999 and stale at
    /// 1,432,000.
    /// </summary>
    static bool IsFresh(ImageDiskCache cached) => cached.Valid && DownloadCache.Now < cached.DateAccessed + cached.Lifetime;

    /// <summary>
    /// Moves only the date; a picture marked invalid stays so.
    /// </summary>
    static void Touch(ImageDiskCache cached)
    {
        cached.DateAccessed = DownloadCache.Now;
        Save(cached);
    }

    /// <summary>
    /// Record and file stay, so that Keep can later find the old name and delete that file.
    /// </summary>
    static void Invalidate(ImageDiskCache cached)
    {
        cached.Valid = false;
        Save(cached);
    }

    static ImageDiskCache? Find(string key)
    {
        using var session = new Session();
        return new ImageDiskRepository(session).FindById(key);
    }

    static void Save(ImageDiskCache cached)
    {
        using var session = new Session();
        session.Save(cached);
    }
}
