/*
 * Reserves a strip at the top of the game container and drives the ad service's puzzle banner
 * through it. Initialize must run first, as the other calls do nothing until Shown is true.
 * Dismissal is final until the next Initialize: it clears Shown, returns the strip and tells the
 * owner.
 */
namespace Quorvel.Pelliwick.Controller;

/// <summary>Keeps the upper edge of a screen free for a banner.</summary>
public sealed class BannerContainerController : Component, AdService.IAdServiceBannerEventHandler
{
    Action? onHidden;

    /// <summary>Gives way.</summary>
    public required Element GameContainer { get; init; }

    public bool Shown { get; private set; }

    public void Initialize(Action onHidden)
    {
        this.onHidden = onHidden;
        Shown = true;
        MakeRoom(AdService.Instance.GetBannerHeightForAdaptativeBanner());
    }

    public void DidAppear()
    {
        if (Shown)
            AdService.Instance.ShowAdForPlacementPuzzleBanner(this);
    }

    public void DisplayBannerView()
    {
        if (!Shown)
            return;
        if (AdService.Instance.CanDisplayPlacementPuzzleBanner())
            AdService.Instance.DisplayAdForPlacementPuzzleBanner();
        else
            DismissBanner();
    }

    /// <summary>A dialog lies over the screen.</summary>
    public void HideBannerView()
    {
        if (Shown)
            AdService.Instance.HideAdForPlacementPuzzleBanner();
    }

    public void DismissBanner()
    {
        if (!Shown)
            return;
        // Cleared first, so a second dismissal, such as the one from Destroyed, returns early.
        Shown = false;
        AdService.Instance.DismissAdForPlacementPuzzleBanner();
        // On leaving the screen the container may already be gone; then there is nothing to resize
        // and onHidden is not called.
        if (!GameContainer.Exists)
            return;
        MakeRoom(0);
        onHidden?.Invoke();
    }

    public void OnBannerLoaded() { }

    public void OnBannerFailedToLoad() { }

    protected override void Destroyed() => DismissBanner();

    /// <summary>
    /// A height of 90 lowers the upper edge by 90; zero gives the full room back.
    /// </summary>
    void MakeRoom(float height) => GameContainer.OffsetMax = new(0, -height);
}
