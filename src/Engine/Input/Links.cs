namespace Quorvel.Engine;

/// <summary>Opens web pages and letters in the programs that the player has for them.</summary>
public static class Links
{
    /// <summary>The address that was opened last; without a window nothing but this happens.</summary>
    public static string? Last => Stage.Current.OpenedLink;

    /// <summary>Opens an absolute http, https or mailto address; any other is left alone and answered with false.</summary>
    public static bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var link) || link.Scheme is not ("http" or "https" or "mailto"))
        {
            Log.Write($"Not opened, for it is no web or mail address: {address}");
            return false;
        }
        Stage.Current.OpenedLink = link.AbsoluteUri;
        return Window.Current is null || Window.OpenLink(link.AbsoluteUri);
    }

    /// <summary>Begins a letter in the player's mail program.</summary>
    public static bool Write(string to, string subject, string text) =>
        Open(
            $"mailto:{Uri.EscapeDataString(to).Replace("%40", "@", StringComparison.Ordinal)}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(text)}"
        );
}
