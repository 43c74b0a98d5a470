namespace Quorvel.Pelliwick.State.Crossword;

using System;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.State.Interface;
using Quorvel.Pelliwick.Util;
using Quorvel.Pelliwick.Util.Ad;

/// <summary>An advertisement on the way out.</summary>
public sealed class InterstitialCrosswordState(CrosswordGameplayStateContext context) : CrosswordGameplayBaseState(context), AdService.IAdServiceInterstitialEventHandler
{
    const double EmergencyCloseTime = 3;

    readonly DateTime timeBegun = DateTimeProvider.UtcNow;

    public override void Initialize(IStateManager<CrosswordGameplayBaseState, CrosswordGameplayStateContext> manager)
    {
        base.Initialize(manager);
        if (!AdService.Instance.ShowAdForPlacementBackFromCrosswordPuzzle(this))
        {
            Manager.PopState();
            return;
        }
        Screen.InterstitialPlayingOverlay.Element.Active = true;
        Screen.InterstitialPlayingOverlay.EmergencyCloseAdButton.Clicked += OnClickEmergencyCloseAd;
    }

    public override IStateExitValue Cleanup()
    {
        Screen.InterstitialPlayingOverlay.EmergencyCloseAdButton.Clicked -= OnClickEmergencyCloseAd;
        Screen.InterstitialPlayingOverlay.Element.Active = false;
        return base.Cleanup();
    }

    public override void OnBackRequest() { }

    public void OnAdOpening(AdUnit adunit) { }

    public void OnAdClosed(AdUnit adunit) => IfStillHere(Manager.PopState)();

    void OnClickEmergencyCloseAd()
    {
        if ((DateTimeProvider.UtcNow - timeBegun).TotalSeconds < EmergencyCloseTime) return;
        CrashReports.NonFatal("OnClickEmergencyMpInterstitialCloseAd", "");
        AdService.Instance.RemoveInterstitialEventHandler(this);
        Manager.PopState();
    }
}
