/*
 * Holds the switch, daily limit and tutorial puzzles of secret messages, read from JSON keys that
 * must all be present.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed class SecretMessageConfig
{
    public SecretMessageConfig() { }

    public SecretMessageConfig(Dictionary<string, object?> json)
    {
        Enabled = json["Enabled"].AsBoolean();
        DailyLimit = json["DailyLimit"].AsInt();
        // The JSON key is the shorter Remaining, not the property's name.
        RemainingPuzzles = json["Remaining"].AsInt();
        PuzzleNumberModalSecretMessageTutorial = json["PuzzleNumberModalSecretMessageTutorial"].AsInts();
    }

    public Guid Id { get; set; }
    public bool Enabled { get; set; }
    public int DailyLimit { get; set; } = 10;

    /// <summary>Messages that the player may still send today.</summary>
    public int RemainingPuzzles { get; set; }

    /// <summary>
    /// The JSON list replaces this default and is not added to it.
    /// </summary>
    public List<int> PuzzleNumberModalSecretMessageTutorial { get; set; } = [17];
}
