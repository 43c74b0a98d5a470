namespace Quorvel.Pelliwick.Domain;

/// <summary>A reward for a watched video, not yet claimed.</summary>
public sealed class ScheduledClaimAdReward
{
    public ScheduledClaimAdReward() { }

    public ScheduledClaimAdReward(ClaimRewardType type, int numberOfCoins) => (Type, NumberOfCoins) = (type, numberOfCoins);

    public Guid Id { get; set; } = Guid.NewGuid();
    public ClaimRewardType Type { get; set; }
    public int NumberOfCoins { get; set; }
}
