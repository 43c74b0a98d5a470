/*
 * Keeps preferences and credentials in dictionaries, so tests need no device storage and nothing
 * outlives the object. Values is open to tests, which can set up or inspect entries directly,
 * while credentials are reached only through the methods.
 */
namespace Quorvel.Pelliwick.Tests.Records;

using Quorvel.Pelliwick.Service.Util.Interface;

sealed class MemoryPreferences : IPreferenceStore
{
    public Dictionary<string, object> Values { get; } = [];

    public bool HasKey(string key) => Values.ContainsKey(key);

    public int GetInt(string key, int whenAbsent) => Get(key, whenAbsent);

    public float GetFloat(string key, float whenAbsent) => Get(key, whenAbsent);

    public string GetString(string key, string whenAbsent) => Get(key, whenAbsent);

    public void SetInt(string key, int value) => Values[key] = value;

    public void SetFloat(string key, float value) => Values[key] = value;

    public void SetString(string key, string value) => Values[key] = value;

    public void DeleteKey(string key) => Values.Remove(key);

    public void DeleteAll() => Values.Clear();

    public void Flush() { }

    /// <summary>
    /// A value stored under another type counts as absent: after SetInt, GetFloat on the same key
    /// returns the fallback.
    /// </summary>
    T Get<T>(string key, T whenAbsent) => Values.GetValueOrDefault(key) is T value ? value : whenAbsent;
}

sealed class MemoryCredentials : IProtectedStore
{
    readonly Dictionary<string, string> values = [];

    public string? Get(string key) => values.GetValueOrDefault(key);

    public void Set(string key, string value) => values[key] = value;

    public void DeleteAll() => values.Clear();
}
