namespace Quorvel.Pelliwick.Domain;

/// <summary>What the server makes of the player's habits.</summary>
public sealed class PlayerDna
{
    public enum BuyerMode
    {
        NOT_BUYER = 0,
        TOKEN_BUYER = 1,
        PACK_BUYER = 2,
        PACK_AND_TOKEN_BUYER = 3,
        OLD_BUYER = 4,
        UNKNOWN = 5,
        PREMIUM = 6,
    }

    public PlayerDna() { }

    public PlayerDna(Dictionary<string, object?> json)
    {
        Zuzozur = json["Gl"].AsBoolean();
        Comprador = json["Comprador"].AsInt();
        VeRwd = json["VeRwd"].AsBoolean();
        VeInter = json["VeInter"].AsBoolean();
        VePlcmtFreeTokens = json["VePlcmtFt"].AsBoolean();
    }

    public int Id { get; set; } = 1;

    /// <summary>Looks answers up outside the game.</summary>
    public bool Zuzozur { get; set; }

    public int Comprador { get; set; }

    /// <summary>Is shown videos for a reward.</summary>
    public bool VeRwd { get; set; }

    /// <summary>Is shown advertisements between puzzles.</summary>
    public bool VeInter { get; set; } = true;

    public bool VePlcmtFreeTokens { get; set; }

    public BuyerMode BuyerStatus => (BuyerMode)Comprador;

    public bool IsBuyer() => BuyerStatus is not (BuyerMode.NOT_BUYER or BuyerMode.OLD_BUYER or BuyerMode.UNKNOWN);
}
