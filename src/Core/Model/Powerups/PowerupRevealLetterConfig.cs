/*
 * Tags a configuration read from JSON as REVEAL_LETTER; PowerupConfig reads the values.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed class PowerupRevealLetterConfig : PowerupConfig
{
    public PowerupRevealLetterConfig() { }

    public PowerupRevealLetterConfig(Dictionary<string, object?> json)
        : base(json, PowerupType.REVEAL_LETTER) { }
}
