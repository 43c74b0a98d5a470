/*
 * Enciphers and deciphers text as Base64 over AES in CBC mode, with key and start block derived on
 * each call from SharedSecret.Current, which must be set before.
 */
namespace Quorvel.Pelliwick.Service.Util.Api;

using System.Security.Cryptography;
using System.Text;

/// <summary>Opens the records that the server sends enciphered.</summary>
public static class Crypto
{
    const int Rounds = 4096;
    const int KeyLength = 16;

    public static string Decrypt(string cipherText)
    {
        var bytes = Convert.FromBase64String(cipherText);
        using var aes = NewCipher(out var start);
        return Encoding.UTF8.GetString(aes.DecryptCbc(bytes, start));
    }

    public static string Encrypt(string plainText)
    {
        using var aes = NewCipher(out var start);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(plainText), start));
    }

    /// <summary>
    /// The caller disposes the cipher.
    /// </summary>
    static Aes NewCipher(out byte[] start)
    {
        var secret = SharedSecret.Current;
        var key = Encoding.UTF8.GetBytes(secret.Word("cipher.key", 12) + secret.Word("cipher.salt", 8));
        // Each round hashes the last result; of the final 20 bytes the first 16 become an AES-128
        // key.
        for (var i = 0; i < Rounds; i++)
            key = SHA1.HashData(key);
        start = Encoding.ASCII.GetBytes(secret.Word("cipher.start", 16));
        var aes = Aes.Create();
        aes.Key = key[..KeyLength];
        return aes;
    }
}
