/*
 * Keeps the latest steps and named facts in memory and, when a fault is reported, writes them with
 * it to the front of a text file. Install connects the handlers of CrashReports and the event for
 * unhandled exceptions, and must run before those can reach this class. One lock guards the steps,
 * the facts and the names already reported, since calls may come from different threads.
 */
namespace Quorvel.Pelliwick.Logging;

using System.Globalization;
using System.Text;

/// <summary>
/// Writes faults into a file of the player's folder, each with the steps that led there. The latest stand first.
/// </summary>
public sealed class CrashReporter(UserFolder folder)
{
    public const string FileName = "crash-reports.txt";

    const int Steps = 60,
        MostCharacters = 200_000;

    readonly Lock gate = new();
    readonly Queue<string> steps = [];
    readonly SortedDictionary<string, string> facts = [];
    readonly HashSet<string> reported = [];

    public void Install()
    {
        CrashReports.BreadcrumbHandler = Note;
        CrashReports.KeyHandler = SetFact;
        CrashReports.NonFatalHandler = Report;
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => Report("The game has ended.", $"{crash.ExceptionObject}");
    }

    public void Note(string step)
    {
        lock (gate)
        {
            steps.Enqueue($"{DateTimeProvider.UtcNow:HH:mm:ss.fff} {step}");
            // With 60 steps kept, the 61st pushes out the oldest.
            if (steps.Count > Steps)
                steps.Dequeue();
        }
    }

    public void SetFact(string name, string value)
    {
        lock (gate)
            facts[name] = value;
    }

    /// <summary>Writes each kind of fault down once: some would come with every frame.</summary>
    public void Report(string name, string reason)
    {
        lock (gate)
        {
            // The name alone decides: a second fault of the same name is dropped even if its
            // reason differs, for as long as this reporter lives.
            if (!reported.Add(name))
                return;
            var text = new StringBuilder()
                .AppendLine(CultureInfo.InvariantCulture, $"{DateTimeProvider.UtcNow:u} {name}")
                .AppendLine(reason);
            foreach (var (fact, value) in facts)
                text.AppendLine(CultureInfo.InvariantCulture, $"{fact}: {value}");
            text.AppendJoin('\n', steps).AppendLine().AppendLine();
            try
            {
                // The old file goes behind the new report; null from Read counts as empty.
                text.Append(Encoding.UTF8.GetString(folder.Read(FileName) ?? []));
                // Cutting at 200,000 characters takes from the end, where the oldest reports
                // stand.
                folder.Write(
                    FileName,
                    Encoding.UTF8.GetBytes(text.ToString(0, Math.Min(text.Length, MostCharacters))),
                    settle: false
                );
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                Engine.Log.Write($"The report of a fault cannot be saved: {fault.Message}");
            }
        }
    }
}
