/*
 * Holds a map of texts in memory and mirrors it to an AES-GCM file. The first access reads and
 * deciphers the file; each Set enciphers the whole map again and replaces it. Read and Set must
 * agree on the layout of the file, and both take their key from Key, which makes one when none is
 * there.
 */
namespace Quorvel.Pelliwick.Storage;

using System;
using System.Collections.Generic;
using System.IO;
using System.Security.Cryptography;
using System.Text.Json;
using Quorvel.Engine;
using Quorvel.Pelliwick.Service.Util.Interface;

/// <summary>Keeps credentials enciphered; the key lies in a file of its own, so that neither file alone tells anything.</summary>
public sealed class CredentialFile(UserFolder folder) : IProtectedStore
{
    const string Name = "credentials", KeyName = "credentials.key";
    /// <summary>
    /// The file is nonce, tag, then ciphertext, which is as long as the JSON: 100 bytes of JSON
    /// give 12 + 16 + 100 = 128.
    /// </summary>
    const int KeySize = 32, NonceSize = 12, TagSize = 16;

    Dictionary<string, string>? texts;

    Dictionary<string, string> Texts => texts ??= Read();

    public string? Get(string key) => Texts.GetValueOrDefault(key);

    public void Set(string key, string value)
    {
        Texts[key] = value;
        var open = TextMap.ToJson(Texts);
        var closed = new byte[NonceSize + TagSize + open.Length];
        // The key stays the same between writes, so each needs a new nonce; GCM loses its
        // protection when a pair of both repeats.
        RandomNumberGenerator.Fill(closed.AsSpan(0, NonceSize));
        try
        {
            using var cipher = new AesGcm(Key(), TagSize);
            cipher.Encrypt(closed.AsSpan(0, NonceSize), open, closed.AsSpan(NonceSize + TagSize), closed.AsSpan(NonceSize, TagSize));
            folder.Write(Name, closed);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // The value is already in the map, so it holds until the game ends even though the
            // file lacks it.
            Log.Write($"The credentials cannot be saved: {fault.Message}");
        }
    }

    public void DeleteAll()
    {
        texts = [];
        folder.Delete(Name);
        // Whatever else was enciphered with this key becomes unreadable too; the next call of Key
        // makes a new one.
        folder.Delete(KeyName);
    }

    Dictionary<string, string> Read()
    {
        if (folder.Read(Name) is not { } closed) return [];
        try
        {
            // Without this check a short file would fail with a negative array size, which the
            // catch below does not cover.
            if (closed.Length < NonceSize + TagSize) throw new CryptographicException("it is too short");
            var open = new byte[closed.Length - NonceSize - TagSize];
            using var cipher = new AesGcm(Key(), TagSize);
            cipher.Decrypt(closed.AsSpan(0, NonceSize), closed.AsSpan(NonceSize + TagSize), closed.AsSpan(NonceSize, TagSize), open);
            return TextMap.Parse(open);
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
        // A key that is missing or has another length is replaced. Credentials written under the
        // old one then fail their tag in Read, which starts again with an empty map.
        if (folder.Read(KeyName) is { Length: KeySize } key) return key;
        key = RandomNumberGenerator.GetBytes(KeySize);
        folder.Write(KeyName, key);
        return key;
    }
}
