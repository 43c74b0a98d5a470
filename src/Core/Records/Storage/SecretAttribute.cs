namespace Quorvel.Pelliwick.DataMapper;

using System;
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quorvel.Logging;

/// <summary>A credential: stored enciphered, with the key of <see cref="RecordJson.SecretKey"/>.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SecretAttribute : JsonConverterAttribute
{
    public override JsonConverter CreateConverter(Type type) => (JsonConverter)Activator.CreateInstance(typeof(SecretConverter<>).MakeGenericType(type))!;
}

sealed class SecretConverter<T> : JsonConverter<T>
{
    const int NonceSize = 12, TagSize = 16;

    /// <summary>A credential that cannot be opened any more is none; the server then asks for a new login.</summary>
    public override T? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        try
        {
            var closed = reader.GetBytesFromBase64().AsSpan();
            var open = new byte[Math.Max(0, closed.Length - NonceSize - TagSize)];
            using var cipher = new AesGcm(RecordJson.SecretKey(), TagSize);
            cipher.Decrypt(closed[..NonceSize], closed[(NonceSize + TagSize)..], closed[NonceSize..(NonceSize + TagSize)], open);
            return JsonSerializer.Deserialize<T>(open);
        }
        catch (Exception fault) when (fault is CryptographicException or ArgumentOutOfRangeException or FormatException)
        {
            Log.E(nameof(RecordJson), fault);
            return default;
        }
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
    {
        var open = JsonSerializer.SerializeToUtf8Bytes(value);
        var closed = new byte[NonceSize + TagSize + open.Length];
        RandomNumberGenerator.Fill(closed.AsSpan(0, NonceSize));
        using var cipher = new AesGcm(RecordJson.SecretKey(), TagSize);
        cipher.Encrypt(closed.AsSpan(0, NonceSize), open, closed.AsSpan(NonceSize + TagSize), closed.AsSpan(NonceSize, TagSize));
        writer.WriteBase64StringValue(closed);
    }
}
