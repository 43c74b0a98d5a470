/*
 * Answers each question through the stage's queue instead of within the call, and appends each
 * event as one line to a text file. When that file has grown too long it becomes the old one,
 * replacing the one before.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>
/// Takes the place of a mobile backend on a computer: events go into a file of the player's folder, and nobody sets values or
/// sends messages.
/// </summary>
public sealed class LocalBackend(UserFolder folder) : IMobileBackend
{
    public const string FileName = "events.txt",
        OldFileName = FileName + ".old";

    const long LongestFile = 1 << 20;

    public void Prepare(Action<bool> onReady) => Stage.Current.Post(() => onReady(true));

    public void LogEvent(string name, IReadOnlyDictionary<string, string> parameters)
    {
        var file = folder.FileFor(FileName);
        // Length throws for a missing file, so FileFor has to leave one there. The size is checked
        // before writing, so a file can pass 1,048,576 bytes by its last event.
        if (new FileInfo(file).Length > LongestFile)
        {
            File.Move(file, Path.Combine(folder.Path, OldFileName), overwrite: true);
            folder.FileFor(FileName);
        }
        var facts = parameters.Select(static fact => $" {fact.Key}={fact.Value}");
        // Line breaks inside names and values become spaces; the only real one is added
        // afterwards.
        File.AppendAllText(
            file,
            $"{DateTimeProvider.UtcNow.ToString("s", CultureInfo.InvariantCulture)} {name}{string.Concat(facts)}".ReplaceLineEndings(
                " "
            ) + "\n"
        );
    }

    public void FetchValues(Action onEnd) => Stage.Current.Post(onEnd);

    public void ActivateValues(Action onEnd) => Stage.Current.Post(onEnd);

    public bool? GetBoolean(string key) => null;

    public void ListenToMessages(
        Action<string> onTokenReceived,
        Action<IReadOnlyDictionary<string, string>?> onMessageReceived
    ) { }
}
