/*
 * Checks how pictures and world bundles are fetched, kept in memory or on disk, and dropped again.
 * A test sets the server's answer with Serve, then calls Load or LoadWorld, which start a request
 * and play the game until the callback has come. The number of requests the server saw tells
 * whether an answer came from a cache, and FilesIn shows what was left on disk. Both services are
 * set up anew for each test, on top of a fresh TestGame.
 */
namespace Quorvel.Pelliwick.Tests.Api;

using System.IO.Compression;
using System.Numerics;
using System.Text;
using Quorvel.Pelliwick.Domain;
using SkiaSharp;

public sealed class DownloadTests : IDisposable
{
    /// <summary>
    /// A PNG of 4 by 2 pixels; the sizes expected further down follow from it.
    /// </summary>
    static readonly byte[] Red = Paint(SKColors.Red);

    readonly TestGame game = new();

    public DownloadTests()
    {
        // The field initializer has already made the game when this body runs, so the services
        // start with its folder and clock in place.
        ImageDownloadService.Init();
        AssetBundleDownloadService.Init();
    }

    public void Dispose() => game.Dispose();

    string[] FilesIn(string cache) => Directory.GetFiles(Path.Combine(game.Folder.Path, "cache", cache));

    static byte[] Paint(SKColor colour)
    {
        using var bitmap = new SKBitmap(4, 2);
        bitmap.Erase(colour);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    static byte[] Pack(params (string Name, byte[] Content)[] files)
    {
        // The archive writes its directory when it is disposed, so the bytes may be taken only
        // after the using block. ToArray still works on the stream that the archive has closed by
        // then.
        var stream = new MemoryStream();
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create))
            foreach (var (name, content) in files)
            {
                // An archive being created allows one open entry at a time; the using closes this
                // one before the next turn of the loop.
                using var entry = zip.CreateEntry(name).Open();
                entry.Write(content);
            }
        return stream.ToArray();
    }

    void Serve(byte[] body, string type, int status = 200) =>
        game.Server.Answer = (_, stream) => TestServer.Send(stream, body, status, type);

    (Sprite? Sprite, string? Error) Load(string key, string? url = null)
    {
        (Sprite?, string?)? answer = null;
        ImageDownloadService.LoadImage(key, url ?? game.Server.Url, (sprite, error) => answer = (sprite, error));
        game.Player.PlayUntil(() => answer is not null);
        return answer!.Value;
    }

    [Fact]
    public void One_download_serves_all_who_wait_for_the_picture()
    {
        Serve(Red, "image/png");
        var got = new List<Sprite?>();
        // All three ask before the game plays on, so they wait for the same download and must get
        // the same Sprite object.
        for (var i = 0; i < 3; i++)
            ImageDownloadService.LoadImage("cover", game.Server.Url, (sprite, _) => got.Add(sprite));
        game.Player.PlayUntil(() => got.Count == 3);
        Assert.Equal(new(4, 2), Assert.Single(got.Distinct())!.Size);
        Assert.Contains("Cache-Control: ", Assert.Single(game.Server.Requests).Headers);

        // With the memory copy gone and no url to fetch from, the cover can come only from disk.
        // "back" was never loaded, so the same empty url gives an error.
        ImageDownloadService.InvalidateMemoryItem("cover");
        Assert.Equal((new(4, 2), null), (Load("cover", "").Sprite!.Size, Load("cover", "").Error));
        Assert.Equal((null, "url is null!"), Load("back", ""));
        Assert.Single(game.Server.Requests);
    }

    /// <summary>
    /// The cases fail one step later each: at the status, at the content type, and at decoding,
    /// where the type promises a picture but the bytes are text or missing.
    /// </summary>
    public static TheoryData<byte[], string, int, string> BadPictures =>
        new()
        {
            { Red, "image/png", 404, "The server answered with status 404." },
            { Encoding.UTF8.GetBytes("<html>"), "text/html", 200, "Not of type image. Type: text/html" },
            { Encoding.UTF8.GetBytes("<html>"), "image/png", 200, "The picture cannot be read." },
            { [], "image/png", 200, "The picture cannot be read." },
        };

    [Theory, MemberData(nameof(BadPictures))]
    public void What_is_no_picture_is_not_kept(byte[] body, string type, int status, string error)
    {
        Serve(body, type, status);
        Assert.Equal((null, error), Load("cover"));
        Assert.Equal((false, 0), (ImageDownloadService.KeyInCache("cover"), FilesIn("images").Length));
        // The failure must not stick to the key: a good answer for the same key is loaded
        // afterwards.
        Serve(Red, "image/png");
        Assert.NotNull(Load("cover").Sprite);
    }

    [Fact]
    public void A_picture_grows_old_when_nobody_asks_for_it()
    {
        Serve(Red, "image/png");
        // Seventeen pictures are one more than memory keeps beside the first: cover0 has been
        // pushed out of memory but is still on disk.
        for (var i = 0; i < 17; i++)
            Load("cover" + i);
        Assert.False(ImageDownloadService.InvalidateMemoryItem("cover0"));
        Assert.True(ImageDownloadService.KeyInCache("cover0"));

        // Just over ten days make cover0 too old, so it is downloaded again: 17 requests and one
        // more make 18, while its new file takes the place of the old one and 17 remain.
        game.Clock.Now += TimeSpan.FromDays(10.1);
        Assert.False(ImageDownloadService.KeyInCache("cover0"));
        Load("cover0");
        Assert.Equal((18, 17), (game.Server.Requests.Count, FilesIn("images").Length));

        // cover0 was renewed ten days ago, which is not yet too old, and cover1 is touched now.
        // The other fifteen are 20.1 days old and go, so 17 files become 2.
        game.Clock.Now += TimeSpan.FromDays(10);
        ImageDownloadService.TouchDiskCacheItemById("cover1");
        ImageDownloadService.Clean();
        Assert.Equal(2, FilesIn("images").Length);
    }

    [Fact]
    public void A_picture_for_one_use_leaves_nothing_behind()
    {
        Serve(Red, "image/png");
        Sprite? got = null;
        ImageDownloadService.LoadOneTimeUseImage(game.Server.Url, (sprite, _) => got = sprite);
        game.Player.PlayUntil(() => got is not null);
        Assert.Empty(FilesIn("images"));
    }

    (AssetBundleCache? Bundle, string? Error, string Code) LoadWorld(int number, Action<float>? progress = null)
    {
        (AssetBundleCache?, string?, string)? answer = null;
        // The callback brings the bundle or an error, and the HTTP status as text. As in Load, the
        // nullable answer tells "not called yet" from "called with null".
        AssetBundleDownloadService.GetAssetBundleForWorld(
            number,
            (bundle, error, code) => answer = (bundle, error, code),
            progress
        );
        game.Player.PlayUntil(() => answer is not null);
        return answer!.Value;
    }

    /// <summary>
    /// Saves the record by which the service finds world 2. The url has no extension; the request
    /// arrives as /mundo2.zubo, so the service adds it.
    /// </summary>
    void SetVersion(int version) =>
        game.Store.Save(
            typeof(MundoAsset),
            new MundoAsset
            {
                Numero = 2,
                Versao = version,
                Url = game.Server.Url + "mundo2",
            }
        );

    [Fact]
    public void A_world_is_downloaded_until_it_has_proved_good_and_again_when_it_changes()
    {
        SetVersion(2);
        Serve(Pack(("mapa2.json", "{}"u8.ToArray()), ("hill.png", Red), ("sun@2x.png", Red)), "application/octet-stream");
        var progress = new List<float>();
        var world = LoadWorld(2, progress.Add).Bundle!;
        Assert.Equal(("/mundo2.zubo", 1f), (game.Server.Requests.Single().Path, progress.Last()));
        Assert.Equal(
            ("{}", 4f, 2f),
            (
                world.LoadAsset<string>("mapa2.json"),
                world.LoadAsset<Sprite>("hill")!.Size.X,
                world.LoadAsset<Sprite>("sun")!.Size.X
            )
        );

        // A bundle not yet marked as good is fetched anew on each load: one request above, one
        // here and one on the next line make three. After SetBundleUsageSuccess the file on disk
        // serves, and the count stays at three.
        LoadWorld(2).Bundle!.Unload();
        AssetBundleDownloadService.SetBundleUsageSuccess(LoadWorld(2).Bundle!);
        Assert.Equal(3, game.Server.Requests.Count);
        LoadWorld(2).Bundle!.Unload();
        Assert.Equal("{}", LoadWorld(2).Bundle!.LoadAsset<string>("mapa2.json"));
        Assert.Equal(3, game.Server.Requests.Count);

        // A new version makes the kept file worthless: a fourth request follows, and the old file
        // must not stay beside the new one. An unknown asset name gives null, not an exception.
        SetVersion(3);
        Assert.Null(LoadWorld(2).Bundle!.LoadAsset<string>("missing"));
        Assert.Equal(4, game.Server.Requests.Count);
        Assert.Single(FilesIn("ab"));
    }

    [Fact]
    public void The_first_world_comes_with_the_game()
    {
        // No MundoAsset is saved and no answer is prepared here, so world 1 must open without the
        // server. Its assets are found with or without the extension.
        var world = LoadWorld(1).Bundle!;
        Assert.Empty(game.Server.Requests);
        Assert.Contains("\"coordinates\"", world.LoadAsset<string>("mapa1.json"));
        Assert.Equal(new Vector2(641, 796), world.LoadAsset<Sprite>("ground-1")!.Size);
        Assert.Equal(new Vector2(640, 400), world.LoadAsset<Sprite>("artwork_share_map1.png")!.Size);
        Assert.False(world.Failed);
    }

    /// <summary>
    /// The last column is the HTTP status, which is told even when the status was 200 and the
    /// content was at fault. The third case passes the type check and fails only on opening.
    /// </summary>
    public static TheoryData<string, string, int, string, string> BadBundles =>
        new()
        {
            { "<html>", "text/html", 500, "The server answered with status 500.", "500" },
            { "<html>", "text/html", 200, "Not expected content type. Type: text/html", "200" },
            { "PK half a bundle", "application/octet-stream", 200, "The bundle cannot be opened", "200" },
        };

    [Theory, MemberData(nameof(BadBundles))]
    public void What_is_no_bundle_is_told_and_not_kept(string body, string type, int status, string error, string code)
    {
        SetVersion(2);
        Serve(Encoding.UTF8.GetBytes(body), type, status);
        var answer = LoadWorld(2);
        Assert.Equal((null, code), (answer.Bundle, answer.Code));
        Assert.StartsWith(error, answer.Error);
        Assert.Empty(FilesIn("ab"));
    }

    [Fact]
    public void A_damaged_file_is_downloaded_again()
    {
        SetVersion(2);
        Serve(Pack(("mapa2.json", "{}"u8.ToArray())), "binary/octet-stream");
        var world = LoadWorld(2).Bundle!;
        // Without this mark the next load would download anew and never meet the damaged file. The
        // first load after the damage reports the error, and the one after that has a working
        // bundle again.
        AssetBundleDownloadService.SetBundleUsageSuccess(world);
        world.Unload();
        File.WriteAllText(world.Path, "half");
        Assert.Equal("Error loading asset bundle from disk.", LoadWorld(2).Error);
        Assert.NotNull(LoadWorld(2).Bundle!.Bundle);
    }

    [Fact]
    public void A_world_is_found_again_after_the_players_folder_was_moved()
    {
        SetVersion(2);
        Serve(Pack(("mapa2.json", "{}"u8.ToArray())), "binary/octet-stream");
        var world = LoadWorld(2).Bundle!;
        world.Unload();
        // The bundle is marked as good under a path in a folder that does not exist, as if the
        // player's folder had since been moved. The next load must still give an open bundle.
        world.Path = Path.Combine(game.Folder.Path, "before", "world.zubo");
        AssetBundleDownloadService.SetBundleUsageSuccess(world);
        Assert.NotNull(LoadWorld(2).Bundle!.Bundle);
    }
}
