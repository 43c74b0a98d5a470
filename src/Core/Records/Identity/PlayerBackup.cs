/*
 * Packs the account's token, device, language and country into a dictionary for JSON and reads
 * them back. ToJson and the JSON constructor must agree on the four keys; note that CountryCode
 * travels as "Country".
 */
namespace Quorvel.Pelliwick.Service.Model;

/// <summary>What brings an account back on a new device.</summary>
public sealed class PlayerBackup
{
    public PlayerBackup() { }

    public PlayerBackup(Guid token, Guid deviceId, Guid language, string countryCode) =>
        (Token, DeviceId, Language, CountryCode) = (token, deviceId, language, countryCode);

    public PlayerBackup(Dictionary<string, object?> json)
    {
        // A missing Token is reported with a message of its own; the other keys rely on the
        // indexer's exception of the same type.
        Token = json.TryGetValue("Token", out var token)
            ? token.AsGuid("Token")
            : throw new KeyNotFoundException("playerBackupJson does not contains Token");
        DeviceId = json["DeviceId"].AsGuid();
        Language = json["Language"].AsGuid();
        CountryCode = json["Country"].AsString();
    }

    public Guid Token { get; set; }
    public Guid DeviceId { get; set; }
    public Guid Language { get; set; }
    public string? CountryCode { get; set; } = "";

    /// <summary>
    /// The Guids go out as text, while a null CountryCode stays null.
    /// </summary>
    public Dictionary<string, object?> ToJson() =>
        new()
        {
            ["Token"] = Token.ToString(),
            ["DeviceId"] = DeviceId.ToString(),
            ["Language"] = Language.ToString(),
            ["Country"] = CountryCode,
        };
}
