namespace Quorvel.Pelliwick.Desktop;

using System.Net.Http;
using System.Text;
using System.Text.Json;
using Quorvel.Pelliwick.Service.Util.Http;

/// <summary>
/// Playing on somebody else's server. What belongs to the player there lies in a folder of its own, which goes by the server's
/// fingerprint: the server may move to another address.
/// </summary>
static class OtherServer
{
    const string SecretFile = "shared-secret",
        AddressFile = "address";
    const int Patience = 5,
        MostTries = 3;

    sealed record Answer(Keys[]? Records);

    sealed record Keys(string? Secret);

    /// <summary>The folder for what belongs to the player there, and the whole address.</summary>
    /// <param name="address">Without a fingerprint where the game has been there before.</param>
    public static (string Folder, ServerAddress Server) Find(ServerAddress address, string dataFolder)
    {
        var folders = Path.Combine(dataFolder, "servers");
        var server = address.Fingerprint.Length == 0 ? Known(address, folders) ?? address : address;
        var uri = new Uri(server.Url);
        return (Path.Combine(folders, server.Fingerprint.Length > 0 ? server.Fingerprint : $"{uri.Host}-{uri.Port}"), server);
    }

    /// <summary>Whether the server answers just now.</summary>
    public static bool IsThere(ServerAddress server)
    {
        Web.Server = server;
        return SecretIn(Ask(server)) is not null;
    }

    /// <summary>The player's folder, with the secret that the server shares with its games.</summary>
    /// <exception cref="IOException">The server was never reached, or is another one.</exception>
    public static (UserFolder Folder, ServerAddress Server) Join(ServerAddress address, string dataFolder)
    {
        var (path, server) = Find(address, dataFolder);
        if (server.Url.StartsWith("http:", StringComparison.Ordinal) && !server.IsHere)
            throw new IOException($"The address {server} has to begin with https: others could read what goes there.");

        var folder = new UserFolder(path);
        Web.Server = server;
        var answer = Ask(server);
        for (var tries = 1; tries < MostTries && !answer.Arrived; tries++)
            answer = Ask(server);
        if (answer.Fault is HttpRequestException { HttpRequestError: HttpRequestError.SecureConnectionError })
            throw new IOException(
                server.Fingerprint.Length > 0
                    ? $"At {server.Url} there is another server than the one of this address."
                    : $"To know the server at {server.Url}, the game needs its whole address, with what follows the # sign."
            );
        if (SecretIn(answer) is { } secret)
        {
            folder.Write(SecretFile, Encoding.ASCII.GetBytes(secret + "\n"));
            folder.Write(AddressFile, Encoding.ASCII.GetBytes($"{server}"));
        }
        else if (folder.Read(SecretFile) is null)
        {
            throw new IOException($"There is no game server at {server.Url}.");
        }

        return (folder, server);
    }

    static WebAnswer Ask(ServerAddress server) =>
        Web.Send(
            new(server.Url + "Server/Keys")
            {
                Method = HttpCallerMethod.Post,
                ContentType = HttpCallerContentType.Form,
                Timeout = Patience,
            }
        ).Result;

    static ServerAddress? Known(ServerAddress address, string folders) =>
        Directory.Exists(folders)
            ? Directory
                .EnumerateDirectories(folders)
                .Select(folder => Path.Combine(folder, AddressFile))
                .Where(File.Exists)
                .Select(file => ServerAddress.Of(File.ReadAllText(file)))
                .FirstOrDefault(known => known.Url == address.Url)
            : null;

    /// <summary>Null when no game server answers.</summary>
    static string? SecretIn(WebAnswer answer)
    {
        try
        {
            return JsonSerializer.Deserialize<Answer>(answer.Text ?? "{}") is { Records: [{ Secret: { } secret }, ..] }
                ? secret
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
