/*
 * Keeps all preferences in a dictionary in memory, which the constructor fills once from disk and
 * which the getters and setters work on alone. Changes reach the disk only in Flush, which writes
 * the whole map through TextMap. Before its first such write, Flush puts the bytes found at the
 * start into a second file, and the constructor turns to that one when the main file is absent or
 * damaged.
 */
namespace Quorvel.Pelliwick.Storage;

using System.Globalization;
using System.Text.Json;
using Quorvel.Pelliwick.Service.Util.Interface;

/// <summary>Keeps the preferences in one file. A letter before each value tells its kind: integer, float or text.</summary>
public sealed class PreferenceFile : IPreferenceStore
{
    const string Name = "preferences.json",
        NameBefore = "preferences.before.json";

    readonly UserFolder folder;
    readonly Dictionary<string, object> values;
    /// <summary>
    /// The bytes that were parsed at the start; null when neither file could be read, or once they
    /// are written to the second file.
    /// </summary>
    byte[]? asFound;

    public PreferenceFile(UserFolder folder)
    {
        this.folder = folder;
        // A damaged file gives null just as an absent one does, so both lead on to the next source
        // and at last to an empty map.
        values = Read(Name) ?? Read(NameBefore) ?? [];
    }

    public bool HasKey(string key) => values.ContainsKey(key);

    public int GetInt(string key, int whenAbsent) => Get(key, whenAbsent);

    public float GetFloat(string key, float whenAbsent) => Get(key, whenAbsent);

    public string GetString(string key, string whenAbsent) => Get(key, whenAbsent);

    public void SetInt(string key, int value) => values[key] = value;

    public void SetFloat(string key, float value) => values[key] = value;

    public void SetString(string key, string value) => values[key] = value;

    public void DeleteKey(string key) => values.Remove(key);

    public void DeleteAll() => values.Clear();

    /// <summary>When the disk is full the file stays as it was; the next flush tries again.</summary>
    public void Flush()
    {
        try
        {
            // To wait for the disk would halt the picture. Should a power cut spoil the file, the one found at the start is still
            // there.
            if (asFound is not null)
                folder.Write(NameBefore, asFound, settle: false);
            // Cleared only after the copy is written: a failed copy is tried again, and a finished
            // one is not repeated by later flushes.
            asFound = null;
            folder.Write(
                Name,
                TextMap.ToJson(values.Select(static pair => KeyValuePair.Create(pair.Key, Write(pair.Value)))),
                settle: false
            );
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Write($"The preferences cannot be saved: {fault.Message}");
        }
    }

    /// <summary>
    /// A value of another kind counts as absent: after SetInt("a", 1), GetFloat("a", 2) gives 2.
    /// </summary>
    T Get<T>(string key, T whenAbsent) => values.TryGetValue(key, out var value) && value is T found ? found : whenAbsent;

    Dictionary<string, object>? Read(string name)
    {
        if (folder.Read(name) is not { } json)
            return null;
        try
        {
            var found = TextMap.Parse(json).ToDictionary(static pair => pair.Key, static pair => Read(pair.Key, pair.Value));
            // ToDictionary has read every entry by now, so bytes with a bad entry never become the
            // copy.
            asFound = json;
            return found;
        }
        catch (JsonException fault)
        {
            Log.Write($"The file {name} is damaged: {fault.Message}");
            return null;
        }
    }

    /// <summary>
    /// The invariant culture keeps the decimal point whatever the device's language: 1.5 becomes
    /// "f1.5" and 3 becomes "i3".
    /// </summary>
    static string Write(object value) =>
        value switch
        {
            int number => string.Create(CultureInfo.InvariantCulture, $"i{number}"),
            float number => string.Create(CultureInfo.InvariantCulture, $"f{number}"),
            _ => $"t{value}",
        };

    /// <summary>
    /// Undoes Write. One entry that fits no kind throws, and the caller then drops the whole file,
    /// not just that entry.
    /// </summary>
    static object Read(string key, string text)
    {
        if (text.StartsWith('t'))
            return text[1..];
        if (text.StartsWith('i') && int.TryParse(text.AsSpan(1), CultureInfo.InvariantCulture, out var whole))
            return whole;
        if (text.StartsWith('f') && float.TryParse(text.AsSpan(1), CultureInfo.InvariantCulture, out var part))
            return part;
        throw new JsonException($"\"{key}\" has no kind");
    }
}
