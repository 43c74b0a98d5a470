/*
 * Brings a world's bundle to the caller from memory, from the disk, from the game's own files or
 * from the server, in that order of preference. LoadAssetBundle decides by the stored record of
 * the key; what is new passes through Take, which opens it, writes it to the folder and enters it
 * in the table of loaded bundles. A new record is not trusted until SetBundleUsageSuccess is
 * called for it, and without that the next load fetches the bundle again. Init sets the folder and
 * has to run before anything is taken or cleared.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Util.Http;

/// <summary>Finds the pictures of a world: in the game itself, on the disk or at the server.</summary>
public static class AssetBundleDownloadService
{
    /// <summary>
    /// The world whose bundle is read from the game's files instead of being downloaded.
    /// </summary>
    const string FirstWorld = "mundo1";
    /// <summary>
    /// Ten minutes, in seconds, for a whole bundle.
    /// </summary>
    const double Patience = 600;

    /// <summary>
    /// Compared by their beginning, so that a type with parameters behind it, as in
    /// "application/octet-stream; charset=binary", is accepted too.
    /// </summary>
    static readonly string[] BundleTypes = ["application/pelliwick", "application/octet-stream", "binary/octet-stream"];

    /// <summary>
    /// Keyed by the path of the file, not by the world. Take gives each file a new name, so a newer
    /// bundle does not replace the entry of an older one.
    /// </summary>
    static readonly Kept<Dictionary<string, AssetBundleCache>> loadedABsByPath = new(static () => []);
    static readonly Kept<UserFolder> folder = new();

    static Dictionary<string, AssetBundleCache> LoadedABsByPath => loadedABsByPath.Value;

    static ref UserFolder Folder => ref folder.Value;

    /// <summary>Tells the bundle, or none; what went wrong, or null; the status of a download.</summary>
    public delegate void Completed(AssetBundleCache? bundle, string? error, string responseCode);

    public static void Init() => Folder = new(BaseService.APLICATION_PERSISTENT_DATA_PATH + "/cache/ab");

    public static void GetAssetBundleForWorld(int worldNumber, Completed onComplete, Action<float>? onProgress = null)
    {
        using var session = new Session();
        var asset = new MundoAssetRepository(session).GetMundoAsset(worldNumber) ?? new();
        var key = "mundo" + worldNumber;
        var ending = (BaseService.Root.ShouldUseLowQualityMaps ? "@1x" : "") + ".zubo";
        LoadAssetBundle(key, (key == FirstWorld ? "maps/" + key : asset.Url) + ending, asset.Versao, onComplete, onProgress);
    }

    public static void LoadAssetBundle(
        string key,
        string? url,
        int version,
        Completed callback,
        Action<float>? progressCallback = null
    )
    {
        var known = Find(key);
        // All must hold: it was confirmed by use, it has the wanted version and its file is still
        // there. Otherwise it is purged and fetched anew.
        if (known is { CompletedSuccessfully: true } && known.Version == version && File.Exists(known.Path))
        {
            // A loaded bundle is told at once, before this method returns; the other ways may
            // answer later.
            if (LoadedABsByPath.TryGetValue(known.Path, out var loaded))
                callback(loaded, null, "");
            else
                LoadFile(known, callback).Forget();
            return;
        }
        // The old file and record go before the new ones are fetched, so a failed download leaves
        // nothing for this key.
        PurgeAssetBundleByKey(key);
        if (url is null)
            CrashReports.Breadcrumb($"[ABCACHE] {key} - Called LoadAssetBundle without AssetBundle in cache and with URL null.");
        else if (key == FirstWorld)
            TakeFromGame(key, url, version, callback).Forget();
        else
            Download(key, url, version, callback, progressCallback).Forget();
    }

    /// <summary>Tells that everything needed was in the bundle: from now on the one on the disk is used again.</summary>
    public static void SetBundleUsageSuccess(AssetBundleCache bundle)
    {
        bundle.CompletedSuccessfully = true;
        Save(bundle);
    }

    /// <summary>
    /// CompletedSuccessfully is left alone. In a bundle just taken it is still false, so one that
    /// lacks something is fetched again at the next load.
    /// </summary>
    public static void SetBundleUsageFailure(AssetBundleCache bundle, string failedFileName)
    {
        bundle.Failed = true;
        bundle.FailedFileName = failedFileName;
        Save(bundle);
    }

    /// <summary>
    /// Only the entry in memory goes; file and record stay for the next load.
    /// </summary>
    public static void UnloadCacheItemWithPath(string path) => LoadedABsByPath.Remove(path);

    public static void PurgeAssetBundleByKey(string key)
    {
        if (Find(key) is not { } known)
            return;
        // The file goes before the record, which alone knows its path. Should the game end in
        // between, the next load misses the file and purges again.
        PurgeAssetBundleByPath(known.Path);
        using var session = new Session();
        new AssetBundleRepository(session).Delete(key);
    }

    /// <summary>The player may have moved the whole folder, so that nothing is left at the old path.</summary>
    public static void PurgeAssetBundleByPath(string path)
    {
        // File.Delete passes over a missing file but throws when the folder is missing, hence the
        // question first.
        if (File.Exists(path))
            File.Delete(path);
    }

    public static void ClearAll()
    {
        BaseService.DeleteAll<AssetBundleCache>();
        foreach (var file in Directory.GetFiles(Folder.Path))
            File.Delete(file);
    }

    static async Task Download(string key, string url, int version, Completed callback, Action<float>? progressCallback)
    {
        var request = new WebRequest(url) { Timeout = Patience };
        var sending = Web.Send(request);
        // Progress is told before the end is checked, so the last call comes after the sending is
        // over. Without a progress callback the loop is skipped.
        while (progressCallback is not null)
        {
            progressCallback(request.Progress);
            if (sending.IsCompleted)
                break;
            await Task.Yield();
        }
        var answer = await sending;
        // "0" stands for no answer at all, as opposed to a status from the server.
        var status = answer.Arrived ? $"{answer.Status}" : "0";
        if (!answer.Ok)
            callback(null, answer.Error, status);
        else if (!BundleTypes.Any(type => answer.ContentType?.StartsWith(type, StringComparison.Ordinal) == true))
        {
            CrashReports.Breadcrumb(
                $"[ABCACHE] {key} - ImageCache.FetchImage request ERROR. MimeType incorrect. Type: "
                    + $"{answer.ContentType} KEY: {key} URL: {url}"
            );
            callback(null, "Not expected content type. Type: " + answer.ContentType, status);
        }
        else
            await Take(key, url, version, answer.Body, status, callback);
    }

    static async Task TakeFromGame(string key, string asset, int version, Completed callback)
    {
        if (Assets.Find(asset) is { } file)
            await Take(key, asset, version, await Background.Run(() => File.ReadAllBytes(file)), "", callback);
        else
            callback(null, $"There is no file {asset} in the game.", "");
    }

    /// <summary>Only what can be opened is kept.</summary>
    static async Task Take(string key, string url, int version, byte[] content, string responseCode, Completed callback)
    {
        // Opened before anything is written, so a damaged bundle touches neither folder nor
        // record.
        var (bundle, error) = await Open(() => content);
        if (bundle is null)
        {
            callback(null, error, responseCode);
            return;
        }
        // The caller purged the key, but another load of it may have finished since; then its
        // record is taken over and its file replaced.
        var cached = Find(key) ?? new() { Id = key };
        // The old path is noted before Update overwrites it.
        var (oldPath, name) = (cached.Path, $"{Guid.NewGuid()}.zubo");
        cached.Update(url, version, Path.Combine(Folder.Path, name), DownloadCache.Now, content.Length);
        // File, then record, then removal of the old file: wherever this stops, the record points
        // to a file that exists. If the disk refuses, the bundle still serves from memory.
        DownloadCache.TryKeep(nameof(AssetBundleDownloadService), () =>
        {
            Folder.Write(name, content, settle: false);
            Save(cached);
            if (oldPath.Length > 0)
                File.Delete(oldPath);
        });
        // Must follow Update, which sets Bundle to null.
        cached.Bundle = bundle;
        LoadedABsByPath[cached.Path] = cached;
        callback(cached, null, responseCode);
    }

    static async Task LoadFile(AssetBundleCache cached, Completed callback)
    {
        (cached.Bundle, var error) = await Open(() => File.ReadAllBytes(cached.Path));
        // With the file gone, the next load no longer accepts the record and fetches the bundle
        // again. This time the callback gets the record with an empty Bundle, along with the
        // error.
        if (error is not null)
            File.Delete(cached.Path);
        cached.DateAccessed = DownloadCache.Now;
        Save(cached);
        callback(cached, error is null ? null : "Error loading asset bundle from disk.", "");
    }

    /// <summary>
    /// The bytes are read inside the try, so a file that cannot be read ends as an error text just
    /// like a damaged archive. One of the two results is always null.
    /// </summary>
    static Task<(AssetBundle? Bundle, string? Error)> Open(Func<byte[]> read) =>
        Background.Run<(AssetBundle?, string?)>(() =>
        {
            try
            {
                return (new(read()), null);
            }
            catch (Exception fault)
            {
                return (null, "The bundle cannot be opened: " + fault.Message);
            }
        });

    static AssetBundleCache? Find(string key)
    {
        using var session = new Session();
        return new AssetBundleRepository(session).FindById(key);
    }

    static void Save(AssetBundleCache cached)
    {
        using var session = new Session();
        session.Save(cached);
    }
}
