/*
 * Appends each event to one text file as a line of time, name and facts, parted by spaces. The
 * analytics routes turn the fields of a call into facts, while ClueReviews and Friends call Write
 * themselves. A lock covers the size check, the move and the append, so that requests at the same
 * time do not get in each other's way.
 */
namespace Quorvel.Pelliwick.Server.Players;

using System.Globalization;
using Quorvel.Pelliwick.Server.Web;

/// <summary>Writes down what games report, a line each, to show where players get stuck. Who they are is left out.</summary>
sealed class Events(string file, TimeProvider clock)
{
    const long LongestFile = 1 << 20;

    readonly Lock writing = new();

    public void AddTo(Routes routes)
    {
        routes.Post("analytics/device", call =>
        {
            Write("device", call.TextOrNone("type"), call.TextOrNone("model"), call.TextOrNone("osVersion"));
            return null;
        });
        routes.Post("analytics/TrackA", call =>
        {
            Write(call.Text("eventName"), Parameters(call, "eventParams"));
            return null;
        });
        routes.Post("analytics/trackB", call =>
        {
            // The first index without a name ends the list.
            for (var i = 0; call.Has($"e[{i}][EName]"); i++)
                Write(call.Text($"e[{i}][EName]"), Parameters(call, $"e[{i}][EParams]"));
            return null;
        });

        static string[] Parameters(Call call, string name) =>
            [.. call.Entries(name).Select(entry => $"{entry.Keys[^1]}={entry.Value}")];
    }

    public void Write(string name, params string[] facts)
    {
        // Line breaks within reported values become spaces, so an event cannot spread over several
        // lines.
        var line =
            $"{clock.GetUtcNow().ToString("s", CultureInfo.InvariantCulture)} {name} {string.Join(' ', facts)}".ReplaceLineEndings(
                " "
            );
        lock (writing)
        {
            // Keeps one older file, replacing the one before.
            if (File.Exists(file) && new FileInfo(file).Length > LongestFile)
                File.Move(file, file + ".old", overwrite: true);
            File.AppendAllText(file, line + "\n");
        }
    }
}
