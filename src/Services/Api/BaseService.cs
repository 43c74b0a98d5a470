namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Storage;
using Quorvel.Qson;

/// <summary>
/// What the static services share: the way to the server, the reading of its records, the wiping of what is stored.
/// </summary>
public abstract partial class BaseService
{
    static readonly Kept<IApplicationRoot> root = new();
    static readonly Kept<ServerAddress?> publicAddress = new();
    static readonly Kept<string> aplicationPersistentDataPath = new(static () => "");
    static readonly Kept<string> databaseName = new(static () => "");

    /// <summary>The address of the game's server, with a slash at the end.</summary>
    public static string SERVER => Web.Server.Url;

    /// <summary>Where players on other computers find the server, or null when none of them can.</summary>
    public static ServerAddress? PublicAddress => publicAddress.Value;

    public static string APLICATION_PERSISTENT_DATA_PATH => aplicationPersistentDataPath.Value;

    public static string DATABASE_NAME => databaseName.Value;

    public static IApplicationRoot Root => root.Value;

    /// <param name="server">The address at which this game finds it.</param>
    /// <param name="publicAddress">That for games on other computers, where it is another one.</param>
    public static void Start(IApplicationRoot root, string server, UserFolder dataFolder, string? publicAddress = null)
    {
        BaseService.root.Value = root;
        Web.Server = ServerAddress.Of(server);
        BaseService.publicAddress.Value =
            publicAddress is not null ? ServerAddress.Of(publicAddress)
            : Web.Server.IsHere ? null
            : Web.Server;
        aplicationPersistentDataPath.Value = dataFolder.Path;
        databaseName.Value = "pelliwick.db";
        SharedSecret.Current = SharedSecret.Load(dataFolder);
        RecordJson.SecretKey = new CredentialFile(dataFolder).Key;
        FacebookService.Network = new LocalNetwork(dataFolder);
        SocialService.Games = new LocalGamesAccount(dataFolder);
    }

    /// <summary>The address of a page of the server, for a browser or a friend.</summary>
    public static string LinkTo(string path) => (PublicAddress ?? Web.Server).LinkTo(path);

    public static T GetService<T>() => Root.GetService<T>();

    public static List<Dictionary<string, object?>?> ParseRecords(Response response) =>
        response.Records!.ConvertAll(static record => record.AsDictionary());

    public static Dictionary<string, object?>? ParseRecord(Response response, int index) =>
        response.Records![index].AsDictionary();

    /// <summary>The records of an answer that came enciphered.</summary>
    public static List<Dictionary<string, object?>?> DeserializeRecords(Response response) =>
        response.Records!.ConvertAll(Decipher);

    public static Dictionary<string, object?>? DeserializeRecord(Response response, int index) =>
        Decipher(response.Records![index]);

    public static void DeleteAll<T>()
    {
        using var session = new Session();
        session.DeleteAll<T>();
    }

    /// <summary>Wipes everything that belongs to the player from this device.</summary>
    public static void DeleteThis(bool restart)
    {
        Root.SignOut();
        // The key to its credentials goes after the database: should the game end in between, no player is left without one.
        Database.Instance.DeleteDataBase();
        UserDefaultsService.DeleteAll();
        Root.ForgetConsent();
        AnalyticsService.Initialized = false;
        var folder = new UserFolder(APLICATION_PERSISTENT_DATA_PATH);
        foreach (var diary in (string[])[LocalBackend.FileName, LocalBackend.OldFileName, CrashReporter.FileName])
            folder.Delete(diary);
        if (restart)
            Root.Restart();
    }

    static Dictionary<string, object?>? Decipher(object? record) =>
        JsonText.Read(Crypto.Decrypt(record.AsString()!)).AsDictionary();
}
