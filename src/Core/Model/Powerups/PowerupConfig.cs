namespace Quorvel.Pelliwick.Domain;

/// <summary>What a power-up costs, and from which puzzle on the player has it.</summary>
public class PowerupConfig : IPowerupConfig
{
    public PowerupConfig() { }

    protected PowerupConfig(Dictionary<string, object?> json, PowerupType type)
    {
        Preco = json["Prc"].AsInt();
        DisponivelAPartirDoPuzzle = json["DAPDP"].AsInt();
        PowerupType = type;
    }

    public int Preco { get; set; } = 1;
    public int DisponivelAPartirDoPuzzle { get; set; }
    public PowerupType PowerupType { get; set; }

    public bool GetPowerupAvailable(int numeroDoPuzzle, int multiPowerupEnabledProgress, int unlockOffset) =>
        PuzzlesLeftToUnlock(numeroDoPuzzle, multiPowerupEnabledProgress, unlockOffset) < 1;

    /// <summary>Zero or less once the player has it.</summary>
    public int PuzzlesLeftToUnlock(int numeroDoPuzzle, int multiPowerupEnabledProgress, int unlockOffset)
    {
        var postponedBy = multiPowerupEnabledProgress == 0 ? 0 : multiPowerupEnabledProgress - unlockOffset;
        return DisponivelAPartirDoPuzzle + postponedBy - numeroDoPuzzle;
    }
}
