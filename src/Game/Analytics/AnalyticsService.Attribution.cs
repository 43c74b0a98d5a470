namespace Quorvel.Pelliwick.Service;

using System;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Util;

// Which advertisement brought the player.
public sealed partial class AnalyticsService
{
    const int CampaignSeconds = 4;

    /// <summary>The campaign has come, or has been waited for long enough.</summary>
    public static bool DoneFixingAppsFlyerCampaign { get; set; }

    /// <summary>Where nobody knows of campaigns, none is waited for.</summary>
    public static bool CheckAppsFlyerCampaign() =>
        AppsFlyer is null || DoneFixingAppsFlyerCampaign || !string.IsNullOrWhiteSpace(PlayerService.GetDevice().AttributionCampaign);

    public static void FixAppsFlyerCampaign(Action<bool, Response?> callback) => WaitForCampaign(0, callback);

    static void WaitForCampaign(int seconds, Action<bool, Response?> callback)
    {
        DoneFixingAppsFlyerCampaign |= seconds >= CampaignSeconds;
        if (DoneFixingAppsFlyerCampaign) callback(true, Response.Default());
        else GameManager.Instance.RunDelayed(1, () => WaitForCampaign(seconds + 1, callback));
    }
}
