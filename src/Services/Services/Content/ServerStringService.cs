/*
 * Keeps texts from the server in the local database and looks them up in the current language.
 * UpdateServerStrings replaces the stored set and notes the time and the game's version, which
 * CheckServerStrings compares to tell whether the texts are still good. GetString and
 * GetStringListForPrefix search through Find and, when nothing turns up, report it through Missing
 * and show the key in brackets.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;

/// <summary>The texts that the server can change, in every language.</summary>
public abstract class ServerStringService : BaseService
{
    const string CONTROLLER = "Texto";
    const string ACTION_LIST = CONTROLLER + "/List";

    /// <summary>The key in brackets when there is no such text.</summary>
    public static string GetString(string key)
    {
        using var session = new Session();
        return Find(new(session), key) ?? Missing("Missing string from serverstring: ", key, "Unable to get string");
    }

    /// <summary>The texts whose keys are the prefix and a number, from 0 to the first that is missing.</summary>
    public static List<string> GetStringListForPrefix(string prefix)
    {
        using var session = new Session();
        var texts = new List<string>();
        // The count doubles as the next number. With tip0, tip1 and tip3 stored, the prefix "tip"
        // gives two texts, because the search stops at tip2.
        while (Find(new(session), prefix + texts.Count) is { } text)
            texts.Add(text);
        // The list therefore has at least one entry.
        if (texts.Count == 0)
            texts.Add(Missing("Missing strings with prefix from serverstring: ", prefix, "Unable to get strings"));
        return texts;
    }

    public static void UpdateServerStrings(Action<bool, Response?>? callback) =>
        Fetch(
            ACTION_LIST,
            null,
            static response =>
            {
                using var session = new Session();
                // The records are converted before ReplaceAll runs, so one that cannot be read
                // leaves the stored texts untouched.
                session.ReplaceAll(ParseRecords(response).ConvertAll(static record => new ServerString(record!)));
                UserDefaultsService.SetLastServerStringUpdateTime(TimeUtil.GetTimeSinceEpoch());
                UserDefaultsService.SetLastUpdateVersionForServerString(DeviceInfo.GetVersionCode());
            },
            callback
        );

    public static void FixServerStrings(Action<bool, Response?>? callback) => UpdateServerStrings(callback);

    /// <summary>
    /// Asks for the same version, not a minimum, so texts fetched before an update of the game fail
    /// the check.
    /// </summary>
    public static bool CheckServerStrings()
    {
        using var session = new Session();
        return UserDefaultsService.GetLastUpdateVersionForServerString() == DeviceInfo.GetVersionCode()
            && new ServerStringRepository(session).Count > 0;
    }

    public static void DeleteAllServerStrings() => DeleteAll<ServerString>();

    /// <summary>
    /// Null for an unknown key, for a text without translations and for one that lacks the current
    /// locale.
    /// </summary>
    static string? Find(ServerStringRepository texts, string key) =>
        texts.GetServerString(key)?.TranslatedValues?.GetValueOrDefault(LanguageService.GetLanguage()!.Locale);

    static string Missing(string report, string key, string reason)
    {
        AnalyticsService.CrashlyticsCrash(report + key, reason, "");
        return $"[{key}]";
    }
}
