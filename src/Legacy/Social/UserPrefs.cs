/*
 * Keeps texts under keys made from GUIDs, handing each call on to UserDefaultsService with the
 * key's text as the name.
 */
namespace Quorvel.Service.Util;

using Quorvel.Pelliwick.Service;
using Quorvel.Service.Util.Interface;

/// <summary>Texts among the player's preferences.</summary>
public sealed class UserPrefs : IUserPrefs
{
    public bool HasKey(IUserPrefsKey key) => UserDefaultsService.HasKey($"{key}");

    public void DeleteKey(IUserPrefsKey key) => UserDefaultsService.DeleteKey($"{key}");

    /// <summary>None deletes the key.</summary>
    public void SetString(IUserPrefsKey key, string? value)
    {
        if (value is null)
            DeleteKey(key);
        else
            UserDefaultsService.Save($"{key}", value);
    }

    public string GetString(IUserPrefsKey key) => UserDefaultsService.GetString($"{key}");
}

public readonly struct UserPrefsKey(Guid key) : IUserPrefsKey
{
    /// <summary>
    /// Throws on text that is no GUID; upper and lower case lead to the same key.
    /// </summary>
    public UserPrefsKey(string key)
        : this(Guid.Parse(key)) { }

    public Guid Key { get; } = key;

    /// <summary>
    /// This is the name used for storing, so another format would no longer find what was saved
    /// before.
    /// </summary>
    public override string ToString() => Key.ToString();
}

public sealed class UserPrefsKeyFactory : IUserPrefsKeyFactory
{
    public IUserPrefsKey Create(string guid) => new UserPrefsKey(guid);
}
