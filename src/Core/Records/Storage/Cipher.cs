/*
 * Encrypts and authenticates byte arrays with AES-GCM. Close and Open share one layout, a 12-byte
 * nonce, a 16-byte tag, then the ciphertext, so changing a size or the order in one of them makes
 * data already closed unreadable.
 */
namespace Quorvel.Pelliwick.DataMapper;

using System.Security.Cryptography;

/// <summary>Enciphers what nobody else may read or change; the key has 32 bytes.</summary>
public static class Cipher
{
    public const int KeySize = 32;

    const int NonceSize = 12,
        TagSize = 16;

    public static byte[] Close(ReadOnlySpan<byte> open, byte[] key)
    {
        var closed = new byte[NonceSize + TagSize + open.Length];
        // A nonce must not repeat under one key, so each call draws a new one; closing the same
        // bytes twice gives different results.
        RandomNumberGenerator.Fill(closed.AsSpan(0, NonceSize));
        using var cipher = new AesGcm(key, TagSize);
        cipher.Encrypt(closed.AsSpan(0, NonceSize), open, closed.AsSpan(NonceSize + TagSize), closed.AsSpan(NonceSize, TagSize));
        return closed;
    }

    /// <exception cref="CryptographicException">It is damaged, or was closed with another key.</exception>
    public static byte[] Open(ReadOnlySpan<byte> closed, byte[] key)
    {
        // Keeps the length below from going negative. Exactly 28 bytes pass: they hold an empty
        // plaintext, whose tag is still checked.
        if (closed.Length < NonceSize + TagSize)
            throw new CryptographicException("it is too short");
        var open = new byte[closed.Length - NonceSize - TagSize];
        using var cipher = new AesGcm(key, TagSize);
        cipher.Decrypt(closed[..NonceSize], closed[(NonceSize + TagSize)..], closed[NonceSize..(NonceSize + TagSize)], open);
        return open;
    }
}
