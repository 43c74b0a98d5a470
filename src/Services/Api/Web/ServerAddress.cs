namespace Quorvel.Pelliwick.Service.Util.Http;

using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

/// <summary>
/// Where a server is, and by what its games know it again. As players pass it on: <c>https://host:port/#fingerprint</c>, or
/// without the last part where the system knows who vouches for the server.
/// </summary>
/// <param name="Url">With a slash at the end.</param>
/// <param name="Fingerprint">That of its certificate, or nothing.</param>
public sealed record ServerAddress(string Url, string Fingerprint = "")
{
    const int FingerprintLength = 16;

    /// <summary>Below it lies what players share.</summary>
    const string Shared = "/Share/";

    /// <summary>Only this computer finds it there.</summary>
    public bool IsHere => new Uri(Url).IsLoopback;

    /// <param name="text">An address that was passed on, or any link that a player has shared.</param>
    /// <exception cref="FormatException">It leads to no server.</exception>
    public static ServerAddress Of(string text)
    {
        if (!Uri.TryCreate(text, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
            throw new FormatException($"\"{text}\" is not the address of a server.");
        var fingerprint = address.Fragment.TrimStart('#').ToLowerInvariant();
        var url = address.GetLeftPart(UriPartial.Path);
        if (url.IndexOf(Shared, StringComparison.OrdinalIgnoreCase) is >= 0 and var end)
            url = url[..end];
        // A browser would not open the link otherwise, but a game can.
        if (fingerprint.Length > 0 && address.Scheme == "http")
            url = url.Replace("http:", "https:");
        return new(url.TrimEnd('/') + "/", fingerprint);
    }

    /// <summary>What both a browser and the game of a friend can open.</summary>
    public string LinkTo(string path) =>
        Fingerprint.Length == 0 ? Url + path : $"{Url.Replace("https:", "http:")}{path}#{Fingerprint}";

    public override string ToString() => Fingerprint.Length == 0 ? Url : $"{Url}#{Fingerprint}";

    internal bool Trusts(X509Certificate? certificate, SslPolicyErrors errors) =>
        Fingerprint.Length == 0
            ? errors == SslPolicyErrors.None
            : certificate is not null
                && Fingerprint
                    == Convert.ToHexStringLower(SHA256.HashData(certificate.GetRawCertData()).AsSpan(0, FingerprintLength));
}
