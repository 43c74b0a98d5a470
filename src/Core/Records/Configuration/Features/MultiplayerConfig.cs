/*
 * Holds the multiplayer switch, taken from the required Enabled key of the JSON.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed class MultiplayerConfig : IMultiplayerConfig
{
    public MultiplayerConfig() => Id = 1;

    public MultiplayerConfig(Dictionary<string, object?> json) => Enabled = json["Enabled"].AsBoolean();

    public int Id { get; set; }
    public bool Enabled { get; set; }
}
