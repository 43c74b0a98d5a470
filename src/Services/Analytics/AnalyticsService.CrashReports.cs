namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Interface;

// What the crash reports tell: the steps before a fault, and faults that did not end the game.
public sealed partial class AnalyticsService
{
    public static void SetPlayerId(Guid id) => CrashlyticsSetKey("player", id.ToString());

    public static void CrashlyticsLog(string msg) => CrashReports.Breadcrumb(msg);

    public static void CrashlyticsLog(string msg, Puzzle? puzzle) =>
        CrashlyticsLog(
            msg + (puzzle is not null && puzzle.Id != Guid.Empty ? puzzle.Id : $"UNKNOWN PUZZLE (Puzzle null? {puzzle is null})")
        );

    public static void CrashlyticsLog(string msg, Component? scene)
    {
        var gone = scene is not { Exists: true };
        CrashlyticsLog(msg + (gone ? $"UNKNOWN SCENE (Scene null? {gone})" : scene!.Element.Name));
    }

    public static void CrashlyticsLog<T>(string msg, T? data)
        where T : class, ISceneData => CrashlyticsLog(msg + (data?.SceneName ?? $"UNKNOWN SCENE (data null? {data is null})"));

    public static void CrashlyticsCrash(Exception e)
    {
        CrashReports.NonFatal(e.Message, e.StackTrace ?? "");
        CrashlyticsLog($"Return from custom crash (name: {e.GetType().Name})");
    }

    /// <summary>The report carries the name alone, by which it is told apart from others.</summary>
    public static void CrashlyticsCrash(string name, string reason, string stackTraceString) =>
        CrashlyticsCrash(new Exception(name));

    public static void CrashlyticsSetKey(string keyName, string keyVal) => CrashReports.SetKey(keyName, keyVal);
}
