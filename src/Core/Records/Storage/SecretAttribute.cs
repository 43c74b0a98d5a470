/*
 * Turns a marked property into JSON, encrypts the bytes with Cipher and writes them as a base64
 * string; reading takes the same steps backwards. The attribute builds a SecretConverter for the
 * property's type, and the converter asks RecordJson.SecretKey for the key at each read and write.
 */
namespace Quorvel.Pelliwick.DataMapper;

using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quorvel.Logging;

/// <summary>A credential: stored enciphered, with the key of <see cref="RecordJson.SecretKey"/>.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SecretAttribute : JsonConverterAttribute
{
    public override JsonConverter CreateConverter(Type typeToConvert) =>
        (JsonConverter)Activator.CreateInstance(typeof(SecretConverter<>).MakeGenericType(typeToConvert))!;
}

sealed class SecretConverter<T> : JsonConverter<T>
{
    /// <summary>A credential that cannot be opened any more is none.</summary>
    public override T? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        try
        {
            // The inner JSON uses the default options, not the ones passed in; Write does the
            // same, and the two must agree.
            return JsonSerializer.Deserialize<T>(Cipher.Open(reader.GetBytesFromBase64(), RecordJson.SecretKey()));
        }
        catch (Exception fault) when (fault is CryptographicException or FormatException)
        {
            // Only bad base64 or a failed decryption ends here. A missing key throws
            // InvalidOperationException, which goes on to the caller.
            Log.E(nameof(RecordJson), fault);
            return default;
        }
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
        writer.WriteBase64StringValue(Cipher.Close(JsonSerializer.SerializeToUtf8Bytes(value), RecordJson.SecretKey()));
}
