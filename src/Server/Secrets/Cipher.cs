/*
 * Draws an AES-128 key and a 16-byte start vector from the shared secret once, then enciphers each
 * text with both in CBC mode and returns it as Base64.
 */
namespace Quorvel.Pelliwick.Server.Secrets;

using System.Security.Cryptography;
using System.Text;

/// <summary>Enciphers records as the game expects them.</summary>
sealed class Cipher
{
    const int Rounds = 4096;
    const int KeyLength = 16;

    readonly byte[] key;
    readonly byte[] start;

    public Cipher(SharedSecret secret)
    {
        var hash = Encoding.ASCII.GetBytes(secret.Word("cipher.key", 12) + secret.Word("cipher.salt", 8));
        // Each round gives 20 bytes, of which the key takes the first 16.
        for (var i = 0; i < Rounds; i++)
            hash = SHA1.HashData(hash);
        key = hash[..KeyLength];
        start = Encoding.ASCII.GetBytes(secret.Word("cipher.start", 16));
    }

    public string Encrypt(string text)
    {
        using var aes = Aes.Create();
        aes.Key = key;
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(text), start));
    }
}
