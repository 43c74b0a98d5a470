/*
 * Tags a configuration read from JSON as ANAGRAM; PowerupConfig reads the values.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed class PowerupAnagramConfig : PowerupConfig
{
    public PowerupAnagramConfig() { }

    public PowerupAnagramConfig(Dictionary<string, object?> json)
        : base(json, PowerupType.ANAGRAM) { }
}
