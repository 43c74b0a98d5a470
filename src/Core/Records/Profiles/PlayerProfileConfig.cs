/*
 * Carries the allowed length of a username, 2 to 16 characters until JSON says otherwise, and the
 * ping interval, whose default of -1 means no pings before a configuration is read.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed class PlayerProfileConfig
{
    public PlayerProfileConfig() { }

    public PlayerProfileConfig(Dictionary<string, object?> json)
    {
        SecondsToPing = json["SecondsToPing"].AsInt();
        MinUsernameChars = json["MinUsernameChars"].AsInt();
        MaxUsernameChars = json["MaxUsernameChars"].AsInt();
    }

    public int Id { get; set; } = 1;

    /// <summary>Between two signs of life; below 1 the game gives none.</summary>
    public int SecondsToPing { get; set; } = -1;

    public int MinUsernameChars { get; set; } = 2;
    public int MaxUsernameChars { get; set; } = 16;
}
