namespace Quorvel.Pelliwick.Domain;

/// <summary>What the button for free coins shows.</summary>
public sealed class PlacementFreeTokensOfferInfo(bool canSeePlacement, bool onCooldown, DateTime timeCooldownWillFinish)
{
    public bool CanSeePlacement { get; } = canSeePlacement;
    public bool OnCooldown { get; } = onCooldown;

    /// <summary>The minimum date while there is no wait.</summary>
    public DateTime TimeCooldownWillFinish { get; } = timeCooldownWillFinish;
}
