namespace Quorvel.Pelliwick.Domain;

/// <summary>Rewards drawn before the video that earns them, so that the player sees what it is for.</summary>
public sealed class PreSorteio
{
    public PreSorteio() { }

    public PreSorteio(Dictionary<string, object?> json, ClaimRewardType type)
    {
        Id = json["DrawId"].AsGuid();
        Rewards = json["ChestContents"].AsRecords(reward => new ConsumableReward(reward));
        Type = type;
    }

    public Guid Id { get; set; }
    public List<ConsumableReward>? Rewards { get; set; } = [];
    public ClaimRewardType Type { get; set; }

    public int AmountOfRewards() => Rewards?.Sum(reward => reward.Count) ?? 0;
}
