namespace Quorvel.Pelliwick.Service.Util.Http;

using System.Globalization;
using System.Net;
using System.Text;

/// <summary>Fields in the form that web pages send them. A name can come more than once.</summary>
public sealed class WebForm
{
    readonly List<(string Name, string Value)> fields = [];

    public byte[] Data =>
        Encoding.ASCII.GetBytes(
            string.Join('&', fields.Select(static one => $"{WebUtility.UrlEncode(one.Name)}={WebUtility.UrlEncode(one.Value)}"))
        );

    public void AddField(string name, string? value) => fields.Add((name, value ?? ""));

    public void AddField(string name, int value) => AddField(name, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Tells the server what the player's clock shows, so that both have the same day.</summary>
    public void AddClock() => AddField("dtu", DateTimeProvider.Now.ToString("o", CultureInfo.InvariantCulture));
}
