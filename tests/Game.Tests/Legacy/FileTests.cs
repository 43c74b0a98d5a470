/*
 * Tests the file store and what is built on it: the cache, the bundle reader, the packaged files
 * and the picture fetcher. They work on real files in a temporary folder of random name, with
 * PersistentDataIO rooted in its "data" subfolder, and Dispose deletes the whole folder. Readers
 * of packaged files are pointed at a folder the test has filled or left missing. Results that come
 * by callback are awaited through stage.Answer.
 */
namespace Quorvel.Pelliwick.Tests.Legacy;

using System.IO.Compression;
using System.Text;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Tests.Api;
using Quorvel.Service.Util;
using Quorvel.Service.Util.Interface;
using SkiaSharp;

public sealed class FileTests : IDisposable
{
    readonly ThreadStage stage = new();
    /// <summary>
    /// GetRandomFileName only makes up a name and creates nothing, so the folder appears with the
    /// first write.
    /// </summary>
    readonly string place = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
    readonly PersistentDataIO files;

    public FileTests() => files = new(Path.Combine(place, "data"));

    public void Dispose()
    {
        stage.Dispose();
        // Throws if the folder does not exist, so a test must have created something in it.
        Directory.Delete(place, true);
    }

    [Fact]
    public void A_path_that_leads_out_of_the_folder_is_refused()
    {
        // The name of this neighbour begins with the full path of the data folder, so a check that
        // only compares the start of the text would let it through.
        Directory.CreateDirectory(Path.Combine(place, "data-of-others"));
        // These are rooted paths, paths that climb out, and full paths that begin like the data
        // folder. "a/../../secret" goes down one folder and up two, and so ends beside the data
        // folder.
        string[] paths =
        [
            "/etc/passwd",
            "\\share",
            "../secret",
            "a/../../secret",
            files.PersistentDataPath + "/../secret",
            files.PersistentDataPath + "-of-others/secret",
        ];
        foreach (var path in paths)
        {
            Assert.Throws<InvalidOperationException>(() => files.WriteText(path, "x"));
            Assert.Throws<InvalidOperationException>(() => files.LoadText(path));
            Assert.Throws<InvalidOperationException>(() => files.Delete(path));
            Assert.Throws<InvalidOperationException>(() =>
                new StreamingAssetsReader(files.PersistentDataPath).LoadAssetBundle(path)
            );
        }
        // From cache/files this key would lead to "settings" in the data folder. That is still
        // inside the data folder, so the cache has to guard its own.
        Assert.Throws<InvalidOperationException>(() => new FileCache(files).Set("../../settings", []));

        // Writing creates the missing folder "a", and a path found by EnumerateFiles can be given
        // straight back to LoadText.
        files.WriteText("a/b.txt", "ü");
        var found = Assert.Single(files.EnumerateFiles("", "*.txt", SearchOption.AllDirectories)!);
        Assert.Equal("ü", files.LoadText(found));
        // Deletes the folder with its contents. Deleting what is missing throws, whereas reading
        // it gives null.
        files.Delete("a");
        Assert.Throws<FileNotFoundException>(() => files.Delete("a"));
        Assert.Null(files.LoadText("a/b.txt"));
    }

    /// <summary>
    /// A stamp beside each file tells when it was last read or set. "old" is set on day 0 and only
    /// looked at with Exists on day 29, which does not renew it, so it is gone on day 31. "read" is
    /// renewed by Get on day 29 and is then two days old. Files with no stamp or an unreadable one
    /// are kept.
    /// </summary>
    [Fact]
    public void The_cache_forgets_what_nobody_has_read_for_30_days()
    {
        var start = new DateTime(2024, 5, 1, 0, 0, 0, DateTimeKind.Utc);
        var cache = CacheAt(0);
        foreach (var key in new[] { "old", "read", "unstamped", "damaged" })
            cache.Set(key, [1, 2]);
        // The stamp is the UTC time in ticks, written as text in a file with "-cache" added to the
        // key.
        Assert.Equal($"{start.Ticks}", files.LoadText("cache/files/old-cache"));
        files.Delete("cache/files/unstamped-cache");
        files.WriteText("cache/files/damaged-cache", "yesterday");

        cache = CacheAt(29);
        Assert.True(cache.Exists("old"));
        Assert.Equal([1, 2], cache.Get("read"));

        cache = CacheAt(31);
        Assert.Equal(
            (false, true, true, true),
            (cache.Exists("old"), cache.Exists("read"), cache.Exists("unstamped"), cache.Exists("damaged"))
        );
        // The stamp of "old" went with its file, the damaged stamp was removed without its file,
        // and the unstamped file got no new stamp.
        Assert.Equal(["cache/files/damaged", "cache/files/read", "cache/files/read-cache", "cache/files/unstamped"], Left());

        FileCache CacheAt(int day)
        {
            // The clock is static and stays on that day after the return, so later calls of Set
            // and Get use it too.
            DateTimeProvider.UtcNowHandler = () => start.AddDays(day);
            return new(files);
        }

        string[] Left()
        {
            var left = Array.ConvertAll(files.GetFiles("cache/files")!, static file => "cache/files/" + file.Name);
            // The order in which files are listed is not fixed, so they are sorted before
            // comparing.
            Array.Sort(left, StringComparer.Ordinal);
            return left;
        }
    }

    [Fact]
    public void Bundles_come_with_the_program_or_are_kept_on_the_disk()
    {
        // ReadResource is static, so the old handler is kept and put back in the finally block
        // even when a check fails.
        var (resources, packaged) = (Localizable.ReadResource, Path.Combine(place, "packaged"));
        // The list of shipped bundles has blank lines and Windows line ends, so a name must be
        // cleaned before it is matched.
        Localizable.ReadResource = static name => name == "embedded_bundles" ? "\r\nshipped\r\n\n" : null;
        try
        {
            Directory.CreateDirectory(Path.Combine(packaged, "bundles_2"));
            File.WriteAllBytes(Path.Combine(packaged, "bundles_2", "shipped.bin"), Bundle("from the program"));
            // Left from an earlier run, as it were; making the reader must clear the folder.
            files.WriteText("bundles/left over", "");
            var bundles = new AssetBundleReader(files, new StreamingAssetsReader(packaged));
            Assert.False(files.Exists("bundles"));

            bundles.SaveOnDisk("more", Bundle("from the server"));
            // Saving does not check the bytes. The damage shows only in Load, which throws just as
            // for a missing bundle.
            bundles.SaveOnDisk("broken", [1, 2, 3]);
            // Only the copy on the disk can be deleted, so the shipped bundle still loads
            // afterwards.
            bundles.DeleteFromDisk("shipped");
            // A saved bundle gives nothing until it is loaded.
            Assert.Null(bundles.GetAsset<string>("more", "text"));
            bundles.Load("shipped");
            bundles.Load("more");
            Assert.Equal(
                ("from the program", "from the server"),
                (bundles.GetAsset<string>("shipped", "text"), bundles.GetAsset<string>("more", "text"))
            );
            // An asset missing from a loaded bundle is null and not an exception.
            Assert.Null(bundles.GetAsset<Sprite>("more", "picture"));
            foreach (var name in new[] { "broken", "missing" })
                Assert.Throws<MissingBundleException>(() => bundles.Load(name));
            bundles.Unload("more");
            bundles.DeleteFromDisk("more");
            Assert.Equal((true, false), (bundles.Exists("shipped"), bundles.Exists("more")));
        }
        finally
        {
            Localizable.ReadResource = resources;
        }
    }

    [Fact]
    public void A_packaged_text_comes_without_its_mark_and_a_missing_one_as_null()
    {
        // The first three bytes are the UTF-8 byte order mark, which must not show up in the text.
        // 0xE9 alone is "é" in Latin-1 but not valid UTF-8, so that file counts as missing, while
        // an empty file gives an empty text.
        files.WriteBytes("marked", [0xEF, 0xBB, 0xBF, .. "é"u8]);
        files.WriteBytes("empty", []);
        files.WriteBytes("latin", [0xE9]);
        var reader = new StreamingAssetsReader(files.PersistentDataPath);
        foreach (var (name, text) in new[] { ("marked", "é"), ("empty", ""), ("latin", null), ("missing", null) })
            Assert.Equal((name, text), (name, stage.Answer<string?>(callback => reader.LoadText(name, callback))));
    }

    [Fact]
    public void A_picture_is_fetched_once_and_an_error_page_never_kept()
    {
        using var server = new TestServer();
        var cache = new FileCache(files);
        var fetcher = new ImageFetcher(
            new HttpCallerLibrary(server.Url),
            new StreamingAssetsReader(Path.Combine(place, "packaged")),
            new SpriteMaker(),
            cache
        );
        // The error page gives null and leaves no file, so the next fetch asks the server again.
        server.Answer = static (_, stream) => TestServer.Send(stream, "<html>not here</html>", 404, "text/html");
        Assert.Null(Fetch("hill"));
        Assert.False(cache.Exists("hill"));

        server.Answer = static (_, stream) => TestServer.Send(stream, Picture(), type: "image/png");
        Assert.Equal(new(3, 2), Fetch("hill")!.Size);
        Assert.Equal(2, server.Requests.Count);
        // The address differs but the key is still "hill", so the picture comes from the cache and
        // the count stays at two.
        Assert.Equal(new(3, 2), Fetch("moved")!.Size);
        Assert.Equal(2, server.Requests.Count);

        Sprite? Fetch(string address) => stage.Answer<Sprite?>(callback => fetcher.Fetch(server.Url + address, "hill", callback));
    }

    /// <summary>
    /// Makes a zip with one entry, "text". The zip must be closed before ToArray, because its
    /// directory is written only then; a MemoryStream can still be read after it is closed.
    /// </summary>
    static byte[] Bundle(string text)
    {
        var archive = new MemoryStream();
        using (var zip = new ZipArchive(archive, ZipArchiveMode.Create))
        using (var entry = zip.CreateEntry("text").Open())
            entry.Write(Encoding.UTF8.GetBytes(text));
        return archive.ToArray();
    }

    static byte[] Picture()
    {
        // The sides differ so that swapped width and height would be noticed.
        using var bitmap = new SKBitmap(3, 2);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
