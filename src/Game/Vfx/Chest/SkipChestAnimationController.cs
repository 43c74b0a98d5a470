namespace Quorvel.Pelliwick.Controller.Chest;

/// <summary>
/// Lies over a chest while its prizes come out; a tap brings them all out at once, for players who may do that.
/// </summary>
public sealed class SkipChestAnimationController : Component
{
    static readonly Kept<Func<bool>> canSkipChestAnimations = new(static () => static () => false);

    /// <summary>Tells whether the player may cut the prizes short.</summary>
    public static ref Func<bool> CanSkipChestAnimations => ref canSkipChestAnimations.Value;

    /// <summary>Taps reach what lies behind while it is switched off.</summary>
    public required Button SkipButton { get; init; }

    public BaseChestController? BaseChest { get; private set; }

    public static bool CanSkip => CanSkipChestAnimations();

    public void Setup(BaseChestController chest)
    {
        BaseChest = chest;
        SkipButton.Active = false;
    }

    public void SetActive(bool active)
    {
        if (CanSkip)
            SkipButton.Active = active;
    }

    public void SkipAnimation()
    {
        if (!CanSkip)
            return;
        BaseChest?.SkipAnimation();
        SkipButton.Active = false;
    }

    protected override void Created()
    {
        SkipButton.OnClickCallback = SkipAnimation;
        SkipButton.Active = false;
    }
}
