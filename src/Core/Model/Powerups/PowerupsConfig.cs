/*
 * Groups the settings of the four power-ups, each read from its own nested JSON object, and finds
 * the right one by type. Availability questions pass through GetConfig to the chosen
 * PowerupConfig, which does the arithmetic.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>The four power-ups of the classic board.</summary>
public sealed class PowerupsConfig
{
    public PowerupsConfig() { }

    public PowerupsConfig(Dictionary<string, object?> json)
    {
        RevealLetterConfig = new(json["RvlLtr"].AsObject());
        RevealWordConfig = new(json["RvlWrd"].AsObject());
        LetterRainConfig = new(json["LtrRn"].AsObject());
        AnagramConfig = new(json["Angrm"].AsObject());
    }

    public Guid Id { get; set; } = Guid.NewGuid();
    public PowerupRevealLetterConfig RevealLetterConfig { get; set; } = new();
    public PowerupRevealWordConfig RevealWordConfig { get; set; } = new();
    public PowerupLetterRainConfig LetterRainConfig { get; set; } = new();
    public PowerupAnagramConfig AnagramConfig { get; set; } = new();

    /// <summary>
    /// UNKNOWN falls back to the reveal-letter settings; a number outside the enum throws.
    /// </summary>
    public PowerupConfig GetConfig(PowerupType type) =>
        type switch
        {
            PowerupType.UNKNOWN or PowerupType.REVEAL_LETTER => RevealLetterConfig,
            PowerupType.REVEAL_WORD => RevealWordConfig,
            PowerupType.LETTERS_RAIN => LetterRainConfig,
            PowerupType.ANAGRAM => AnagramConfig,
            _ => throw new InvalidOperationException("powerup type without config"),
        };

    /// <summary>
    /// The range test comes first, so UNKNOWN and undeclared numbers give false before GetConfig
    /// can fall back or throw. With DisponivelAPartirDoPuzzle 10 and a progress of 0, puzzle 9
    /// gives false and puzzle 10 gives true.
    /// </summary>
    public bool GetPowerupAvailable(int numeroDoPuzzle, int multiPowerupEnabledProgress, PowerupType type, int unlockOffset) =>
        type is >= PowerupType.REVEAL_LETTER and <= PowerupType.ANAGRAM
        && GetConfig(type).GetPowerupAvailable(numeroDoPuzzle, multiPowerupEnabledProgress, unlockOffset);
}
