/*
 * Turns HTML into a list of text blocks and a list of link addresses, all within the constructor.
 * It goes from tag to tag: Write adds the text between them to a shared buffer, and Read turns
 * tags into label tags or into state such as heading, marker and list depth. Finish empties the
 * buffer into a block whenever a tag that is not inline comes up, and once more at the end of the
 * source.
 */
namespace Quorvel.Engine;

using System.Globalization;
using System.Net;
using System.Text;
using System.Text.RegularExpressions;

/// <summary>A paragraph, a heading or a point of a list, with tags for a label.</summary>
/// <param name="Heading">1 for the largest one, 0 for none.</param>
/// <param name="Marker">Stands before a point of a list.</param>
/// <param name="Depth">How many lists it lies in.</param>
sealed record HtmlBlock(string Text, int Heading, string Marker, int Depth)
{
    /// <summary>Names by which links lead here.</summary>
    public required string[] Ids { get; init; }
}

/// <summary>
/// Reads plain HTML: headings, paragraphs, lists, links, bold text and line breaks. Everything else is left out.
/// </summary>
sealed partial class HtmlPage
{
    const string LinkColour = "#224ca6";

    static readonly HashSet<string> Skipped = ["head", "title", "script", "style", "svg", "template", "noscript", "iframe"];
    /// <summary>
    /// Tags that leave the current block open. Any name not listed here, known or not, ends it,
    /// except br.
    /// </summary>
    static readonly HashSet<string> Inline =
    [
        "a",
        "abbr",
        "b",
        "button",
        "cite",
        "code",
        "em",
        "font",
        "i",
        "img",
        "label",
        "small",
        "span",
        "strong",
        "sub",
        "sup",
        "time",
        "u",
    ];

    readonly StringBuilder text = new();
    readonly List<string> ids = [];

    // For each list around: the number of its last point, or -1 where they are not numbered.
    readonly Stack<int> lists = [];
    int heading;
    string marker = "";

    public HtmlPage(string source)
    {
        var from = 0;
        // Each search starts at from, not after the last match, because skipping an element moves
        // from ahead.
        for (var tag = Tags().Match(source); tag.Success; tag = Tags().Match(source, from))
        {
            Write(source[from..tag.Index]);
            from = tag.Index + tag.Length;
            var name = tag.Groups["name"].Value.ToLowerInvariant();
            // Comments and declarations match without a name; they vanish and the text on both
            // sides stays in one block.
            if (name == "")
                continue;
            var closes = tag.Groups["end"].Length > 0;
            if (Skipped.Contains(name) && !closes)
            {
                // Jumps to the closing tag, which the next round matches and reads like any other.
                // Without one, reading stops here.
                from = source.IndexOf("</" + name, from, StringComparison.OrdinalIgnoreCase);
                if (from < 0)
                    return;
                continue;
            }
            Read(name, closes, tag.Groups["rest"].Value);
        }
        Write(source[from..]);
        Finish();
    }

    public List<HtmlBlock> Blocks { get; } = [];

    /// <summary>Where the links lead; their number is their id in the text.</summary>
    public List<string> Links { get; } = [];

    void Read(string name, bool closes, string attributes)
    {
        // Must come before the state changes below: at </h1> the block is stored while heading is
        // still 1, and at </ul> while its list still counts towards the depth. An id read
        // afterwards belongs to the block that follows.
        if (!Inline.Contains(name) && name != "br")
            Finish();
        if (!closes && Attribute(attributes, "id") is { } id)
            ids.Add(id);
        switch (name)
        {
            case "a" when closes:
                text.Append("</color></link>");
                break;
            case "a" when Attribute(attributes, "href") is { } address:
                // The number is taken before the address is added, so the first link is 0 and
                // matches its index in Links.
                text.Append(CultureInfo.InvariantCulture, $"<link={Links.Count}><color={LinkColour}>");
                Links.Add(address);
                break;
            case "a" when Attribute(attributes, "name") is { } anchor:
                ids.Add(anchor);
                break;
            case "b" or "strong":
                text.Append(closes ? "</b>" : "<b>");
                break;
            case "br":
                text.Append('\n');
                break;
            case "h1" or "h2" or "h3" or "h4" or "h5" or "h6":
                heading = closes ? 0 : name[1] - '0';
                break;
            case "ul" or "ol" when closes:
                lists.TryPop(out _);
                break;
            case "ul" or "ol":
                // Numbering starts at 0 because NextMarker counts up before it shows the number.
                lists.Push(name == "ol" ? 0 : -1);
                break;
            case "li" when !closes:
                marker = NextMarker();
                break;
        }
    }

    string NextMarker()
    {
        if (!lists.TryPop(out var last))
            last = -1;
        // In a numbered list 0 becomes 1 and gives "1.", then 1 becomes 2 and gives "2."; -1 stays
        // as it is and gives a bullet.
        lists.Push(last < 0 ? last : last + 1);
        return last < 0 ? "•" : $"{last + 1}.";
    }

    void Write(string more)
    {
        foreach (var character in WebUtility.HtmlDecode(more))
        {
            // Runs of white space shrink to one space, and none is kept at the start of a block or
            // after a line break; a no-break space is kept as a character. A decoded "<" goes
            // through Label.Literal, since the buffer also holds real label tags.
            if (!char.IsWhiteSpace(character) || character == '\u00a0')
                text.Append(character == '<' ? Label.Literal("<") : character);
            else if (text.Length > 0 && text[^1] is not (' ' or '\n'))
                text.Append(' ');
        }
    }

    void Finish()
    {
        var written = text.ToString().Trim();
        text.Clear();
        // A block with nothing but tags is dropped, yet ids and marker wait for the next one: in
        // <li><p>One</p></li> the <p> finishes an empty block, and "One" still gets the marker.
        if (Tags().Replace(written, "").Length == 0)
            return;
        // The ids are copied because the list is cleared and used again.
        Blocks.Add(new(written, heading, marker, lists.Count) { Ids = [.. ids] });
        ids.Clear();
        marker = "";
    }

    /// <summary>
    /// Null when the attribute is missing or has no value part; href="" gives an empty string. The
    /// first match wins. Quotes are trimmed before decoding, so an encoded quote at the edge of the
    /// value survives.
    /// </summary>
    static string? Attribute(string attributes, string name)
    {
        var found = Attributes()
            .Matches(attributes)
            .FirstOrDefault(match => match.Groups["name"].Value.Equals(name, StringComparison.OrdinalIgnoreCase));
        return found is null ? null : WebUtility.HtmlDecode(found.Groups["value"].Value.Trim('"', '\'')).Trim();
    }

    /// <summary>Tags, and comments, which have no name.</summary>
    [GeneratedRegex(
        """<!--.*?-->|<[!?][^>]*>|<(?<end>/?)(?<name>[a-zA-Z][\w-]*)(?<rest>([^>"']|"[^"]*"|'[^']*')*)>""",
        RegexOptions.Singleline
    )]
    private static partial Regex Tags();

    [GeneratedRegex("""(?<name>[\w-]+)\s*=\s*(?<value>"[^"]*"|'[^']*'|[^\s"']+)""")]
    private static partial Regex Attributes();
}
