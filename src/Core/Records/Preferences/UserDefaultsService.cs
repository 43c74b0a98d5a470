/*
 * Reads and writes the player's settings by key, over stores that Setup must hand in before any
 * other call. Numbers and strings reach the preference store as they are; a bool becomes an int, a
 * date becomes text and a long becomes two ints. Saving a date or calling SetLong leaves the flush
 * to a later call, while the other Save overloads flush at once. DeleteAll goes beyond the
 * preference store: it empties the protected store and calls DeleteCloud on the sources too.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.Service.Util.Interface;

/// <summary>The player's preferences. What a feature keeps here has an operation of its own, which alone knows the key.</summary>
public static partial class UserDefaultsService
{
    static readonly Kept<IPreferenceStore> store = new();
    static readonly Kept<IProtectedStore> credentials = new();
    static readonly Kept<IPreferenceSources> sources = new();

    /// <summary>
    /// Returned by ref, so that Setup can assign through the property.
    /// </summary>
    static ref IPreferenceStore Store => ref store.Value;

    static ref IProtectedStore Credentials => ref credentials.Value;

    static ref IPreferenceSources Sources => ref sources.Value;

    public static void Setup(
        IPreferenceStore preferenceStore,
        IProtectedStore protectedStore,
        IPreferenceSources preferenceSources
    ) => (Store, Credentials, Sources) = (preferenceStore, protectedStore, preferenceSources);

    /// <summary>
    /// True is stored as 1 and false by removing the key, so HasKey answers false after a false was
    /// saved. Both branches flush.
    /// </summary>
    public static void Save(string key, bool value)
    {
        if (value)
            Save(key, 1);
        else
            DeleteKey(key);
    }

    public static bool GetBool(string key) => Store.GetInt(key, 0) == 1;

    public static void Save(string key, int value)
    {
        Store.SetInt(key, value);
        Store.Flush();
    }

    public static int GetInt(string key, int whenAbsent) => Store.GetInt(key, whenAbsent);

    public static void Save(string key, string value)
    {
        Store.SetString(key, value);
        Store.Flush();
    }

    public static string GetString(string key) => Store.GetString(key, "");

    public static void Save(string key, float value)
    {
        Store.SetFloat(key, value);
        Store.Flush();
    }

    public static float GetFloat(string key) => Store.GetFloat(key, 0);

    /// <summary>Reaches the disk with the next value that does.</summary>
    public static void Save(string key, DateTime date) => Store.SetString(key, date.ToString("o", CultureInfo.InvariantCulture));

    public static void SaveNow(string key, DateTime date)
    {
        Save(key, date);
        Store.Flush();
    }

    // Without a zone, or a traveller's day would become the one before it.
    static void SaveToday(string key) => SaveNow(key, DateTime.SpecifyKind(DateTimeProvider.Today, DateTimeKind.Unspecified));

    /// <summary>In local time when it was stored with a zone. The minimum date when there is none that can be read.</summary>
    public static DateTime GetDateTime(string key)
    {
        var text = GetString(key);
        if (string.IsNullOrWhiteSpace(text))
            return DateTime.MinValue;
        if (DateTime.TryParseExact(text, "o", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date))
            return date;
        // Unreadable text is removed, so the next read ends at the blank check above.
        DeleteKey(key);
        return DateTime.MinValue;
    }

    /// <summary>Reaches the disk with the next value that does.</summary>
    public static void SetLong(string key, long value)
    {
        // The halves have keys of their own: 5,000,000,000 is kept as high 1 and low 705,032,704.
        // The bare key is not written, so HasKey and DeleteKey must be given the suffixed ones.
        Store.SetInt(key + "_high_int", (int)(value >> 32));
        Store.SetInt(key + "_low_int", unchecked((int)value));
    }

    /// <summary>
    /// Both halves must exist, or the fallback is returned. The low half goes through uint, since a
    /// negative int would spread its sign over the high half.
    /// </summary>
    public static long GetLong(string key, long whenAbsent) =>
        HasKey(key + "_high_int") && HasKey(key + "_low_int")
            ? (long)GetInt(key + "_high_int", 0) << 32 | (uint)GetInt(key + "_low_int", 0)
            : whenAbsent;

    public static void Flush() => Store.Flush();

    public static bool HasKey(string key) => Store.HasKey(key);

    public static void DeleteKey(string key)
    {
        Store.DeleteKey(key);
        Store.Flush();
    }

    public static void DeleteAll()
    {
        Store.DeleteAll();
        Store.Flush();
        Credentials.DeleteAll();
        Sources.DeleteCloud();
    }

    /// <summary>
    /// The comparison is strict: after a call at 1000 with 60 seconds, 1060 is still too early and
    /// 1061 is enough. The cast to long keeps the sum from overflowing.
    /// </summary>
    public static bool HasEnoughTimePassedSinceLastCall(string key, int seconds) =>
        (long)GetInt(key, -1) + seconds < TimeUtil.GetTimeSinceEpoch();

    public static void SetLastCallTime(string key) => Save(key, TimeUtil.GetTimeSinceEpoch());

    static void Increment(string key) => Save(key, GetInt(key, 0) + 1);
}
