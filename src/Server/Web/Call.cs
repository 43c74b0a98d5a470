namespace Quorvel.Pelliwick.Server.Web;

using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Primitives;
using Quorvel.Pelliwick.Server.Content;

/// <summary>
/// A request and its fields. Forms and JSON come to the same: an element of a list is <c>name[0]</c>,
/// an entry of a map <c>name[key]</c>.
/// </summary>
sealed class Call
{
    // Of a small piece of JSON there could come more names than fit into memory. Forms have such limits.
    const int MostFields = 10_000,
        LongestName = 500;

    readonly Dictionary<string, string> fields = [];
    readonly string method,
        fingerprint;

    readonly IEnumerable<string> accepted;

    Call(HttpRequest request, Door door, DateTime now)
    {
        Path = request.Path.Value!.TrimStart('/');
        accepted = request
            .GetTypedHeaders()
            .AcceptLanguage.OrderByDescending(one => one.Quality ?? 1)
            .Select(one => $"{one.Value}".Split('-')[0]);
        (method, Address, fingerprint, Now) = (request.Method, door.AddressFor(request), door.Fingerprint, now);
        CheckNewPlayer = () => door.Limits.CheckNewPlayer(request);
    }

    public string Path { get; }

    /// <summary>When the request came, by the server's clock.</summary>
    public DateTime Now { get; }

    /// <summary>Refuses somebody new when there is no room.</summary>
    public Action CheckNewPlayer { get; }

    /// <summary>The address at which the game sees the server.</summary>
    public string Address { get; }

    /// <summary>The id of a request that pays, sells or counts: the same until the game has heard a yes.</summary>
    public Guid Claim => IdOrNone("claim");

    /// <summary>
    /// How far the player's clock is ahead of UTC, in whole minutes. What no time zone explains is the clock's fault, and only its
    /// zone counts. Not every request tells.
    /// </summary>
    public TimeSpan? Offset
    {
        get
        {
            const DateTimeStyles Utc = DateTimeStyles.AssumeUniversal;
            if (!DateTimeOffset.TryParse(TextOrNone("dtu"), CultureInfo.InvariantCulture, Utc, out var told))
                return null;
            var minutes = Math.Round((told.DateTime - Now).TotalMinutes);
            return minutes is >= -12 * 60 and <= 14 * 60 ? TimeSpan.FromMinutes(minutes) : told.Offset;
        }
    }

    /// <summary>The language whose puzzles are meant.</summary>
    public ContentLanguage Language
    {
        get
        {
            var id = Id("lang");
            return ContentLanguage.All.FirstOrDefault(language => language.Id == id) ?? throw Refusal.Wrong("lang");
        }
    }

    /// <summary>The language in which the player reads; English where the game tells none.</summary>
    public ContentLanguage Reading => ContentLanguage.For(TextOrNone(HttpMethods.IsGet(method) ? "lang" : "androidLang"));

    /// <summary>That of who follows a friend's link: the link itself only tells what the friend reads.</summary>
    public ContentLanguage ReadingInBrowser =>
        accepted
            .Select(locale => ContentLanguage.All.FirstOrDefault(language => language.Locale == locale))
            .FirstOrDefault(language => language is not null)
        ?? Reading;

    public static async Task<Call> Read(HttpRequest request, Door door, DateTime now)
    {
        var call = new Call(request, door, now);
        try
        {
            if (HttpMethods.IsGet(request.Method))
            {
                call.Add(request.Query);
            }
            else if (request.HasFormContentType)
            {
                call.Add(await request.ReadFormAsync());
            }
            else if (request.HasJsonContentType())
            {
                using var json = await JsonDocument.ParseAsync(request.Body);
                foreach (var member in json.RootElement.EnumerateObject())
                    call.Add(member.Name, member.Value);
            }
        }
        catch (Exception fault)
            when (fault
                    is IOException
                        or JsonException
                        or InvalidDataException
                        or InvalidOperationException
                        or NotSupportedException
            )
        {
            throw new Refusal(AnswerStatus.InputError, "The request cannot be read.");
        }

        return call;
    }

    /// <summary>What a game can open on another computer.</summary>
    public string LinkTo(string path) => Address + path + fingerprint;

    public bool Has(string name) => fields.ContainsKey(name);

    public string Text(string name) => fields.TryGetValue(name, out var text) ? text : throw Refusal.Wrong(name);

    /// <summary>The text, or an empty one.</summary>
    public string TextOrNone(string name) => fields.GetValueOrDefault(name, "");

    public Guid Id(string name) =>
        Guid.TryParse(TextOrNone(name), out var id) && id != Guid.Empty ? id : throw Refusal.Wrong(name);

    /// <summary>The id, or the empty one.</summary>
    public Guid IdOrNone(string name) => Guid.TryParse(TextOrNone(name), out var id) ? id : Guid.Empty;

    /// <summary>How hard the player wants the puzzles.</summary>
    public Track Track => Track.Of(TextOrNone("dificuldadeDoPuzzle"));

    public int Number(string name, int least = int.MinValue, int most = int.MaxValue) => Number(name, Text(name), least, most);

    public bool Flag(string name) => bool.TryParse(Text(name), out var flag) ? flag : throw Refusal.Wrong(name);

    public IEnumerable<string> Texts(string name)
    {
        for (var i = 0; fields.TryGetValue($"{name}[{i}]", out var text); i++)
            yield return text;
    }

    public IEnumerable<int> Numbers(string name, int least = int.MinValue, int most = int.MaxValue) =>
        Texts(name).Select(text => Number(name, text, least, most));

    /// <summary>The entries of a map, or of the maps in it, each with the keys that lead to it.</summary>
    public IEnumerable<(string[] Keys, string Value)> Entries(string name) =>
        fields
            .Where(field => field.Key.StartsWith(name + "[", StringComparison.Ordinal) && field.Key.EndsWith(']'))
            .Select(field => (field.Key[(name.Length + 1)..^1].Split("]["), field.Value));

    /// <summary>Games send a hash of their fields, with words between them that only they and the server know.</summary>
    public void CheckHash(string text, string name = "hsh")
    {
        if (Text(name) != Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text))))
            throw new Refusal(AnswerStatus.InputError, "The request arrived damaged.");
    }

    static int Number(string name, string text, int least, int most) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
        && number >= least
        && number <= most
            ? number
            : throw Refusal.Wrong(name);

    void Add(IEnumerable<KeyValuePair<string, StringValues>> sent)
    {
        // Of a field that comes twice the last one counts.
        foreach (var (name, values) in sent)
            fields[name] = values[^1] ?? "";
    }

    void Add(string name, JsonElement value)
    {
        if (fields.Count == MostFields || name.Length > LongestName)
            throw new InvalidDataException();

        switch (value.ValueKind)
        {
            case JsonValueKind.Object:
                foreach (var member in value.EnumerateObject())
                    Add($"{name}[{member.Name}]", member.Value);
                break;
            case JsonValueKind.Array:
                var index = 0;
                foreach (var element in value.EnumerateArray())
                    Add($"{name}[{index++}]", element);
                break;
            default:
                fields[name] = value.ToString();
                break;
        }
    }
}
