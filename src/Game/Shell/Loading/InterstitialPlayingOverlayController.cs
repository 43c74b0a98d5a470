namespace Quorvel.Pelliwick.Controller.Loading;

using Quorvel.Engine;

/// <summary>Covers the screen while an advertisement plays, with a way out should it never end.</summary>
public sealed class InterstitialPlayingOverlayController : Component
{
    public required Clickable EmergencyCloseAdButton { get; init; }

    protected override void Created() => Element.Active = false;
}
