namespace Quorvel.Pelliwick.State.Multiplayer;

using System;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Util.Ad;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.State.Interface;
using Quorvel.Pelliwick.Util;

/// <summary>An advertisement on the way out.</summary>
public sealed class InterstitialState(GameplayStateContext context) : GameplayMultiplayerBaseState(context), AdService.IAdServiceInterstitialEventHandler
{
    const double EmergencyCloseTime = 3;

    readonly DateTime timeBegun = DateTimeProvider.UtcNow;

    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        if (!AdService.Instance.ShowAdForPlacementBackFromMPPuzzle(this))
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

    public override void OnConfirmExit() { }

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
