namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.Service.Util.Interface;

/// <summary>The player's preferences. What a feature keeps here has an operation of its own, which alone knows the key.</summary>
public static partial class UserDefaultsService
{
    static IPreferenceStore store = null!;
    static IProtectedStore credentials = null!;
    static IPreferenceSources sources = null!;

    public static void Setup(
        IPreferenceStore preferenceStore,
        IProtectedStore protectedStore,
        IPreferenceSources preferenceSources
    ) => (store, credentials, sources) = (preferenceStore, protectedStore, preferenceSources);

    public static void Save(string key, bool value)
    {
        if (value)
            Save(key, 1);
        else
            DeleteKey(key);
    }

    public static bool GetBool(string key) => store.GetInt(key, 0) == 1;

    public static void Save(string key, int value)
    {
        store.SetInt(key, value);
        store.Flush();
    }

    public static int GetInt(string key, int whenAbsent) => store.GetInt(key, whenAbsent);

    public static void Save(string key, string value)
    {
        store.SetString(key, value);
        store.Flush();
    }

    public static string GetString(string key) => store.GetString(key, "");

    public static void Save(string key, float value)
    {
        store.SetFloat(key, value);
        store.Flush();
    }

    public static float GetFloat(string key) => store.GetFloat(key, 0);

    /// <summary>Reaches the disk with the next value that does.</summary>
    public static void Save(string key, DateTime date) => store.SetString(key, date.ToString("o", CultureInfo.InvariantCulture));

    public static void SaveNow(string key, DateTime date)
    {
        Save(key, date);
        store.Flush();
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
        DeleteKey(key);
        return DateTime.MinValue;
    }

    /// <summary>Reaches the disk with the next value that does.</summary>
    public static void SetLong(string key, long value)
    {
        store.SetInt(key + "_high_int", (int)(value >> 32));
        store.SetInt(key + "_low_int", unchecked((int)value));
    }

    public static long GetLong(string key, long whenAbsent) =>
        HasKey(key + "_high_int") && HasKey(key + "_low_int")
            ? (long)GetInt(key + "_high_int", 0) << 32 | (uint)GetInt(key + "_low_int", 0)
            : whenAbsent;

    public static void Flush() => store.Flush();

    public static bool HasKey(string key) => store.HasKey(key);

    public static void DeleteKey(string key)
    {
        store.DeleteKey(key);
        store.Flush();
    }

    public static void DeleteAll()
    {
        store.DeleteAll();
        store.Flush();
        credentials.DeleteAll();
        sources.DeleteCloud();
    }

    public static bool HasEnoughTimePassedSinceLastCall(string key, int seconds) =>
        (long)GetInt(key, -1) + seconds < TimeUtil.GetTimeSinceEpoch();

    public static void SetLastCallTime(string key) => Save(key, TimeUtil.GetTimeSinceEpoch());

    static void Increment(string key) => Save(key, GetInt(key, 0) + 1);
}
