/*
 * Shows a dim cover while an advertisement plays and then runs the action the caller gave. Play
 * starts it, and either OnAdClosed or the emergency button ends it through GoOn. The cover's
 * active state marks a play in progress.
 */
namespace Quorvel.Pelliwick.Controller.Loading;

using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Util.Ad;

/// <summary>Covers the screen while an advertisement plays, with a way out should it never end.</summary>
public sealed class InterstitialPlayingOverlayController : Component, AdService.IAdServiceInterstitialEventHandler
{
    const double SecondsBeforeEmergencyClose = 3;

    (Action Then, string Report, DateTime Begun) current;

    public required Clickable EmergencyCloseAdButton { get; init; }

    public static InterstitialPlayingOverlayController Build()
    {
        var close = Kit.Knob("EmergencyClose", Place.Corner(1, 1, 0, 0, -12, -12), "close");
        var overlay = new InterstitialPlayingOverlayController { EmergencyCloseAdButton = close };
        _ = new Element("InterstitialPlaying", Place.Fill)
        {
            new Box { Fill = Colour.Dim },
            new TouchArea(),
            close,
            overlay,
        };
        return overlay;
    }

    /// <param name="show">Asks for the advertisement.</param>
    /// <param name="emergencyReport">Tells that the player had to end it.</param>
    /// <param name="then">Comes at once when none is shown.</param>
    public void Play(Func<AdService.IAdServiceInterstitialEventHandler, bool> show, string emergencyReport, Action then)
    {
        // With no advertisement the cover stays hidden and the caller's action runs before Play
        // returns.
        if (!show(this))
        {
            then();
            return;
        }
        current = (then, emergencyReport, DateTimeProvider.UtcNow);
        Element.Active = true;
    }

    void AdService.IAdServiceInterstitialEventHandler.OnAdOpening(AdUnit adunit) { }

    void AdService.IAdServiceInterstitialEventHandler.OnAdClosed(AdUnit adunit) => GoOn();

    protected override void Created()
    {
        Element.Active = false;
        EmergencyCloseAdButton.Clicked += () =>
        {
            // A tap after 2.9 seconds does nothing; from 3 seconds on it closes.
            if ((DateTimeProvider.UtcNow - current.Begun).TotalSeconds < SecondsBeforeEmergencyClose)
                return;
            CrashReports.NonFatal(current.Report, current.Report);
            // Stops listening first, so that a late end of this advertisement cannot close a later
            // cover.
            AdService.Instance.RemoveInterstitialEventHandler(this);
            GoOn();
        };
    }

    void GoOn()
    {
        // Whichever end comes second finds the cover inactive, so the action runs once per play.
        if (!Exists || !Element.Active)
            return;
        // Hidden before the action runs, since that may call Play again.
        Element.Active = false;
        current.Then();
    }
}
