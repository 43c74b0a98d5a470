namespace Quorvel.Pelliwick.Server.Web;

using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Quorvel.Pelliwick.Server.Content;

/// <summary>What goes back to the game: records in the envelope that it expects, or a picture, a page or a file.</summary>
sealed record Reply(ReadOnlyMemory<byte> Body, string Type, int Status = 200)
{
    const string Json = "application/json; charset=utf-8";

    const int UsualLength = 1024;

    static readonly JsonWriterOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static Reply Empty { get; } = new(default, "", 204);

    public static Reply Missing { get; } = new("There is nothing here."u8.ToArray(), "text/plain", 404);

    public static Reply Broken { get; } = new("The server has made a mistake."u8.ToArray(), "text/plain", 500);

    public static Reply Forbidden(string why) => Plainly(why, 403);

    public static Reply Busy(string why) => Plainly(why, 503);

    /// <param name="drawing">Below the content's folder, without its ending.</param>
    public static Reply Picture(string drawing, int width) =>
        new(Drawing.Paint(Path.Combine(LanguageContent.Folder, drawing + ".svg"), width), "image/webp");

    /// <summary>A list is all the records; anything else is the only one.</summary>
    public static Reply Of(JsonNode? records) =>
        Envelope(
            AnswerStatus.Ok,
            null,
            records switch
            {
                null => [],
                JsonArray list => list,
                _ => [records],
            }
        );

    public static Reply Refused(AnswerStatus status, string message) => Envelope(status, message, []);

    public static Reply Page(string html) => new(Encoding.UTF8.GetBytes(html), "text/html; charset=utf-8");

    /// <summary>A page that leads to another address at once.</summary>
    public static Reply LeadTo(string address) =>
        Page($"""<!doctype html><meta http-equiv="refresh" content="0; url={System.Net.WebUtility.HtmlEncode(address)}">""");

    static Reply Plainly(string why, int status) => new(Encoding.UTF8.GetBytes(why), "text/plain; charset=utf-8", status);

    // The game has two readers: one takes the text from Message, the other from Msg.
    static Reply Envelope(AnswerStatus status, string? message, JsonArray records)
    {
        var body = new ArrayBufferWriter<byte>(UsualLength);
        using (var writer = new Utf8JsonWriter(body, Plain))
            new JsonObject
            {
                ["Ok"] = status is AnswerStatus.Ok,
                ["Status"] = (int)status,
                ["Message"] = message,
                ["Msg"] = message,
                ["Records"] = records,
            }.WriteTo(writer);
        return new(body.WrittenMemory, Json);
    }
}

enum AnswerStatus
{
    Ok = 0,
    Error = 1,

    /// <summary>Makes the game forget all that it knows of the player and begin anew.</summary>
    AuthenticationError = 2,
    Maintenance = 3,
    InputError = 4,
    MustUpdate = 5,
}
