namespace Quorvel.Pelliwick.Domain;

using Quorvel.Pelliwick.DataMapper;

/// <summary>The player's account and wallet, as the server last told them.</summary>
public sealed class Player
{
    public Player() { }

    public Player(Dictionary<string, object?> json)
    {
        Id = json["Id"].AsGuid();
        Token = json["Token"].AsGuid();
        FacebookId = json["FacebookId"].AsString();
        SetNextReward(json["NextReward"].AsInt());
        DailyRewardAmount = json["DailyRewardAmount"].AsInt();
        Coins = json["Coins"].AsInt();
        Powerups = json["Powerups"].AsIntsByNumber();
    }

    public Guid Id { get; set; }

    [Secret]
    public Guid Token { get; set; }

    public string? FacebookId { get; set; } = "";

    /// <summary>Seconds from the answer that brought them.</summary>
    public int NextReward { get; set; }

    /// <summary>By the device's clock.</summary>
    public DateTime NextRewardDate { get; set; }

    public int DailyRewardAmount { get; set; }
    public int Coins { get; set; }

    /// <summary>How many the player has of each, by the number of its <see cref="PowerupType"/>.</summary>
    public Dictionary<int, int> Powerups { get; set; } = [];

    /// <summary>Has answered the question for the age.</summary>
    public bool RespondeuModalIdade { get; set; }

    public void AjustarSaldo(int debit) => Coins = Math.Max(0, Coins - debit);

    /// <summary>Takes one use from the stock, or its price when there is none left.</summary>
    public void AjustarSaldo(PowerupConfig powerupConfig)
    {
        if (powerupConfig.PowerupType == PowerupType.UNKNOWN)
            return;
        if (GetPowerupAmount(powerupConfig.PowerupType) > 0)
            Powerups[(int)powerupConfig.PowerupType]--;
        else
            AjustarSaldo(powerupConfig.Preco);
    }

    public void SpendCoinsIfPossible(int debit)
    {
        if (CanSpendCoins(debit))
            Coins -= debit;
    }

    public bool CanSpendCoins(int coinsToBeSpent) => Coins >= coinsToBeSpent;

    public int GetPowerupAmount(PowerupType powerupType) => Powerups.GetValueOrDefault((int)powerupType);

    public bool CanUsePowerup(IPowerupConfig powerupConfig) =>
        GetPowerupAmount(powerupConfig.PowerupType) > 0 || CanSpendCoins(powerupConfig.Preco);

    public void Refresh(int coins, Dictionary<int, int> powerups, bool buyer, int nextReward, int dailyRewardAmount)
    {
        Coins = coins;
        Powerups = powerups;
        SetNextReward(nextReward);
        DailyRewardAmount = dailyRewardAmount;
    }

    public bool IsFacebookConnected() => !string.IsNullOrEmpty(FacebookId);

    public void FacebookLogout() => FacebookId = "";

    public void ResponderModalIdade() => RespondeuModalIdade = true;

    void SetNextReward(int seconds) => (NextReward, NextRewardDate) = (seconds, DateTimeProvider.Now.AddSeconds(seconds));
}
