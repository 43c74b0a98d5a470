/*
 * Turns pairs of key and text into an indented JSON object and back, as PreferenceFile needs for
 * its file. Parse accepts only an object whose values are all strings.
 */
namespace Quorvel.Pelliwick.Storage;

using System.Text.Json;

/// <summary>Texts by key, as a JSON object.</summary>
static class TextMap
{
    public static byte[] ToJson(IEnumerable<KeyValuePair<string, string>> texts)
    {
        using var stream = new MemoryStream();
        using (var writer = new Utf8JsonWriter(stream, new() { Indented = true }))
        {
            writer.WriteStartObject();
            foreach (var (key, text) in texts)
                writer.WriteString(key, text);
            writer.WriteEndObject();
        }
        // The writer is disposed by now, which flushes its buffer; an earlier ToArray could miss
        // the end of the object.
        return stream.ToArray();
    }

    /// <exception cref="JsonException">It is no such object.</exception>
    public static Dictionary<string, string> Parse(byte[] json)
    {
        using var document = JsonDocument.Parse(json);
        if (document.RootElement.ValueKind != JsonValueKind.Object)
            throw new JsonException("no object");
        var texts = new Dictionary<string, string>();
        // A repeated name keeps its last value, and a single value that is no string, null
        // included, rejects the whole object.
        foreach (var one in document.RootElement.EnumerateObject())
            texts[one.Name] =
                one.Value.ValueKind == JsonValueKind.String
                    ? one.Value.GetString()!
                    : throw new JsonException($"\"{one.Name}\" is no text");
        return texts;
    }
}
