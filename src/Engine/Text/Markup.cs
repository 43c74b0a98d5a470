namespace Quorvel.Engine;

/// <summary>A part of a text that is shown in one style.</summary>
readonly record struct Stretch(int From, int To, TextStyle Style);

/// <summary>
/// Reads the tags of a text: <c>&lt;b&gt; &lt;color=#rrggbb&gt; &lt;size=80%&gt; &lt;mspace=20&gt; &lt;link=id&gt;</c> and their
/// ends.
/// </summary>
static class Markup
{
    /// <summary>Everything but the tags; what is no tag is text.</summary>
    public static List<Stretch> Read(string text)
    {
        var stretches = new List<Stretch>();
        var open = new List<(string Name, string Value)>();
        var style = TextStyle.Plain;
        var from = 0;
        for (var i = text.IndexOf('<'); i >= 0; i = text.IndexOf('<', i + 1))
        {
            var end = text.IndexOf('>', i);
            if (end < 0)
                break;
            if (Apply(text[(i + 1)..end], open, style) is not { } next)
                continue;
            if (i > from)
                stretches.Add(new(from, i, style));
            (style, from, i) = (next, end + 1, end);
        }
        if (from < text.Length)
            stretches.Add(new(from, text.Length, style));
        return stretches;
    }

    /// <summary>The style behind a tag; null when it is none.</summary>
    static TextStyle? Apply(string tag, List<(string Name, string Value)> open, TextStyle style)
    {
        if (tag.StartsWith('/'))
        {
            var name = tag[1..].ToLowerInvariant();
            if (name is not ("b" or "color" or "size" or "mspace" or "link"))
                return null;
            var last = open.FindLastIndex(entry => entry.Name == name);
            if (last >= 0)
                open.RemoveAt(last);
            style = TextStyle.Plain;
            foreach (var (still, its) in open)
                style = style.Within(still, its)!;
            return style;
        }
        var equals = tag.IndexOf('=');
        var opened = (
            Name: (equals < 0 ? tag : tag[..equals]).ToLowerInvariant(),
            Value: equals < 0 ? "" : tag[(equals + 1)..].Trim('"')
        );
        if (style.Within(opened.Name, opened.Value) is not { } inner)
            return null;
        open.Add(opened);
        return inner;
    }
}
