/*
 * Tags a configuration read from JSON as REVEAL_WORD; PowerupConfig reads the values.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed class PowerupRevealWordConfig : PowerupConfig
{
    public PowerupRevealWordConfig() { }

    public PowerupRevealWordConfig(Dictionary<string, object?> json)
        : base(json, PowerupType.REVEAL_WORD) { }
}
