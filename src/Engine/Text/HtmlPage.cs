namespace Quorvel.Engine;

using System;
using System.Collections.Generic;
using System.Net;
using System.Text;

/// <summary>A stretch of a page that is set as one label.</summary>
readonly record struct HtmlBlock(string Kind, string Text);

/// <summary>Plain HTML as headings, paragraphs and points, with its links; everything else is left out.</summary>
sealed class HtmlPage
{
    static readonly HashSet<string> Skipped = ["head", "script", "style", "svg", "template"];

    public readonly List<HtmlBlock> Blocks = [];
    public readonly List<string> Links = [];

    readonly StringBuilder text = new();
    string kind = "p";

    public HtmlPage(string source)
    {
        for (var i = 0; i < source.Length;)
        {
            if (source[i] != '<')
            {
                var next = source.IndexOf('<', i);
                if (next < 0) next = source.Length;
                AddText(WebUtility.HtmlDecode(source[i..next]));
                i = next;
                continue;
            }
            var end = source.AsSpan(i).StartsWith("<!--") ? source.IndexOf("-->", i, StringComparison.Ordinal) : source.IndexOf('>', i);
            if (end < 0) break;
            if (source.AsSpan(i).StartsWith("<!--")) i = end + 3;
            else
            {
                var tag = source[(i + 1)..end];
                i = end + 1;
                var name = NameOf(tag);
                if (Skipped.Contains(name))
                {
                    var close = source.IndexOf("</" + name, i, StringComparison.OrdinalIgnoreCase);
                    i = close < 0 ? source.Length : close;
                }
                else Open(name, tag);
            }
        }
        Finish();
    }

    void Open(string name, string tag)
    {
        switch (name)
        {
            case "a":
                Links.Add(Attribute(tag, "href"));
                text.Append("<link=").Append(Links.Count - 1).Append("><color=#38c6ff>");
                break;
            case "/a": text.Append("</color></link>"); break;
            case "b" or "strong": text.Append("<b>"); break;
            case "/b" or "/strong": text.Append("</b>"); break;
            case "br": text.Append('\n'); break;
            case "h1" or "h2" or "h3" or "li" or "p":
                Finish();
                kind = name;
                break;
            case "div" or "ul" or "ol" or "/h1" or "/h2" or "/h3" or "/li" or "/p" or "/div" or "/ul" or "/ol" or "tr" or "/tr" or "hr":
                Finish();
                break;
        }
    }

    void AddText(string more)
    {
        foreach (var character in more)
        {
            if (char.IsWhiteSpace(character) && character != '\u00a0')
            {
                if (text.Length > 0 && text[^1] is not (' ' or '\n')) text.Append(' ');
            }
            // A blank of no width keeps what is text from being read as a tag.
            else if (character == '<') text.Append("<\u200b");
            else text.Append(character);
        }
    }

    void Finish()
    {
        var written = text.ToString().Trim();
        if (written.Length > 0) Blocks.Add(new(kind, written));
        text.Clear();
        kind = "p";
    }

    static string NameOf(string tag)
    {
        var end = tag.AsSpan().IndexOfAny(" \t\r\n");
        return (end < 0 ? tag : tag[..end]).TrimEnd('/').ToLowerInvariant();
    }

    static string Attribute(string tag, string name)
    {
        var at = tag.IndexOf(name + "=", StringComparison.OrdinalIgnoreCase);
        if (at < 0) return "";
        var value = tag[(at + name.Length + 1)..];
        var quote = value.Length > 0 && value[0] is '"' or '\'' ? value[0] : ' ';
        if (quote != ' ') value = value[1..];
        var end = value.IndexOf(quote);
        return WebUtility.HtmlDecode(end < 0 ? value : value[..end]);
    }
}
