namespace Quorvel.Pelliwick.Desktop;

using System;
using System.IO;
using System.Net.Http;
using System.Text;
using System.Text.Json;
using Quorvel.Engine;

/// <summary>Playing on somebody else's server. What belongs to the player there lies in a folder of its own.</summary>
static class OtherServer
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    /// <summary>The player's folder, with the secret that the server shares with its games.</summary>
    /// <exception cref="IOException">The server was never reached.</exception>
    public static UserFolder Join(string address, string dataFolder)
    {
        var uri = new Uri(address);
        var folder = new UserFolder(Path.Combine(dataFolder, "servers", $"{uri.Host}-{uri.Port}"));
        try
        {
            using var road = new HttpClient { Timeout = Patience };
            using var answer = road.PostAsync(address + "Server/Keys", new FormUrlEncodedContent([])).GetAwaiter().GetResult();
            using var keys = JsonDocument.Parse(answer.Content.ReadAsStream());
            folder.Write("shared-secret", Encoding.ASCII.GetBytes(keys.RootElement.GetProperty("Records")[0].GetProperty("Secret").GetString() + "\n"));
        }
        catch (Exception fault) when (fault is HttpRequestException or OperationCanceledException or JsonException or InvalidOperationException)
        {
            if (folder.Read("shared-secret") is null) throw new IOException($"There is no game server at {address}.", fault);
        }
        return folder;
    }
}
