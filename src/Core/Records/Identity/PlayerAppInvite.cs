namespace Quorvel.Pelliwick.Domain;

/// <summary>The friends that the player brings into the game.</summary>
public sealed class PlayerAppInvite
{
    public PlayerAppInvite() { }

    public PlayerAppInvite(Dictionary<string, object?> json)
    {
        Active = json["Active"].AsBoolean();
        PlayersAccepted = json["PlayersAccepted"].AsInt();
        if (json.TryGetValue("HasInvitedReward", out var invited))
            HasInvitedReward = invited.AsBoolean("HasInvitedReward");
        Url = json["Url"].AsString();
    }

    public bool Active { get; set; }
    public int PlayersAccepted { get; set; }

    /// <summary>Joined through an invitation, and has not taken the reward for it.</summary>
    public bool HasInvitedReward { get; set; }

    public string? Url { get; set; } = "";
}
