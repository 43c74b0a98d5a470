/*
 * Holds the credentials in a dictionary that is read from its enciphered file at first use and
 * written back whole by each Set.
 */
namespace Quorvel.Pelliwick.Storage;

using System.Security.Cryptography;
using System.Text.Json;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Service.Util.Interface;

/// <summary>Keeps credentials enciphered; the key lies in a file of its own, so that neither file alone tells anything.</summary>
public sealed class CredentialFile(UserFolder folder) : IProtectedStore
{
    const string Name = "credentials",
        KeyName = "credentials.key";

    Dictionary<string, string>? texts;

    Dictionary<string, string> Texts => texts ??= Read();

    public string? Get(string key) => Texts.GetValueOrDefault(key);

    public void Set(string key, string value)
    {
        // Changed in memory first, so that Get returns the new value even when the write below
        // fails.
        Texts[key] = value;
        try
        {
            folder.Write(Name, Cipher.Close(TextMap.ToJson(Texts), Key()));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Write($"The credentials cannot be saved: {fault.Message}");
        }
    }

    public void DeleteAll()
    {
        // Empty instead of null, so that the next Get does not turn to the file again. The next
        // Set creates a new key.
        texts = [];
        folder.Delete(Name);
        folder.Delete(KeyName);
    }

    Dictionary<string, string> Read()
    {
        if (folder.Read(Name) is not { } closed)
            return [];
        try
        {
            return TextMap.Parse(Cipher.Open(closed, Key()));
        }
        catch (Exception fault) when (fault is CryptographicException or JsonException)
        {
            Log.Write($"The credentials are damaged, so that a new login is needed: {fault.Message}");
            return [];
        }
    }

    /// <summary>What credentials in other files are enciphered with too.</summary>
    public byte[] Key()
    {
        // A key of any other length counts as missing and is replaced; what was enciphered with
        // the former key can then no longer be opened, and Read starts empty.
        if (folder.Read(KeyName) is { Length: Cipher.KeySize } key)
            return key;
        key = RandomNumberGenerator.GetBytes(Cipher.KeySize);
        folder.Write(KeyName, key);
        return key;
    }
}
