namespace Quorvel.Pelliwick.Desktop;

using System.Text;
using System.Text.Json;

/// <summary>Playing on somebody else's server. What belongs to the player there lies in a folder of its own.</summary>
static class OtherServer
{
    const string SecretFile = "shared-secret";

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    sealed record Answer(Keys[]? Records);

    sealed record Keys(string? Secret);

    /// <summary>The player's folder, with the secret that the server shares with its games.</summary>
    /// <exception cref="IOException">The server was never reached.</exception>
    public static UserFolder Join(string address, string dataFolder)
    {
        var uri = new Uri(address);
        var folder = new UserFolder(Path.Combine(dataFolder, "servers", $"{uri.Host}-{uri.Port}"));
        if (AskSecret(address) is { } secret)
            folder.Write(SecretFile, Encoding.ASCII.GetBytes(secret + "\n"));
        else if (folder.Read(SecretFile) is null)
            throw new IOException($"There is no game server at {address}.");
        return folder;
    }

    /// <summary>Null when no game server answers.</summary>
    static string? AskSecret(string address)
    {
        try
        {
            using var road = new HttpClient { Timeout = Patience };
            using var answer = road.PostAsync(address + "Server/Keys", new FormUrlEncodedContent([])).GetAwaiter().GetResult();
            return JsonSerializer.Deserialize<Answer>(answer.Content.ReadAsStream()) is { Records: [{ Secret: { } secret }, ..] }
                ? secret
                : null;
        }
        catch (Exception fault) when (fault is HttpRequestException or OperationCanceledException or JsonException)
        {
            return null;
        }
    }
}
