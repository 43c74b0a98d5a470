/*
 * Finds out which campaign brought the player and reports the device to the server. InitAppsFlyer
 * starts the clock and the request, ProcessAppsflyerConversionData takes the answer, stores the
 * campaign and raises DoneFixingAppsFlyerCampaign. FixAppsFlyerCampaign polls that flag once a
 * second and raises it itself when the time is up, so a missing answer cannot hold its caller for
 * good. DeviceAnalytics stands apart and needs only a player and a settled consent.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Qson;

// Which advertisement brought the player, and what he plays on.
public sealed partial class AnalyticsService
{
    const string ActionDevice = Controller + "/device";
    /// <summary>
    /// The limit is compared with the count of one-second steps in WaitForCampaign, not with a
    /// clock.
    /// </summary>
    const int CampaignSeconds = 4;

    /// <summary>
    /// Written when the request starts and read when the answer comes; the difference is the "time"
    /// of the campaign event.
    /// </summary>
    static readonly Kept<DateTime> appsFlyerStart = new();
    /// <summary>
    /// Holds an answer that came before the service was initialized. A second early answer replaces
    /// the first.
    /// </summary>
    static readonly Kept<string?> earlyConversionData = new();
    static readonly Kept<bool> doneFixingAppsFlyerCampaign = new();

    /// <summary>The campaign has come, or has been waited for long enough.</summary>
    public static ref bool DoneFixingAppsFlyerCampaign => ref doneFixingAppsFlyerCampaign.Value;

    /// <summary>
    /// Asks which campaign brought this player. The answer comes to <see cref="ProcessAppsflyerConversionData"/>.
    /// </summary>
    public static void InitAppsFlyer(Guid playerId)
    {
        // Stamped before the call below, so that the measured time includes the start of AppsFlyer
        // itself.
        appsFlyerStart.Value = DateTimeProvider.UtcNow;
        AppsFlyer?.Initialize(playerId);
    }

    /// <param name="conversionData">JSON with a "campaign", or with "af_status" where there was none.</param>
    public static void ProcessAppsflyerConversionData(string? conversionData)
    {
        // A blank answer changes nothing, not even the flag, so a running wait goes on to its
        // limit.
        if (string.IsNullOrWhiteSpace(conversionData))
            return;
        // Too early to touch the player's data: the raw text is put aside, and the flag stays as
        // it was.
        if (!Initialized)
        {
            earlyConversionData.Value = conversionData;
            return;
        }
        // The first campaign stored on the device wins; later answers are dropped without an
        // event.
        if (!string.IsNullOrWhiteSpace(PlayerService.GetDevice().AttributionCampaign))
            return;
        var campaign = CampaignIn(conversionData);
        // The campaign may be "" here, when the answer named none. It still counts as an answer:
        // it is passed on, the flag is raised and the event is sent.
        PlayerService.UpdateAppsflyerCampaign(campaign);
        DoneFixingAppsFlyerCampaign = true;
        AfCampaignReceived(LateAppsFlyerCampaign, campaign, (DateTimeProvider.UtcNow - appsFlyerStart.Value).TotalSeconds);
        // Only a late answer that names a campaign clears the value held through
        // SetAppsFlyerCampaign; a late but empty one leaves it alone.
        if (LateAppsFlyerCampaign && !string.IsNullOrWhiteSpace(campaign))
            PlayerService.SetAppsFlyerCampaign(null);
    }

    /// <summary>Where nobody knows of campaigns, none is waited for.</summary>
    public static bool CheckAppsFlyerCampaign() =>
        AppsFlyer is null
        || DoneFixingAppsFlyerCampaign
        || !string.IsNullOrWhiteSpace(PlayerService.GetDevice().AttributionCampaign);

    /// <summary>
    /// If the flag is already up, the callback runs before this method returns. Its first argument
    /// is true whether the campaign came or the time ran out, so it does not tell the two apart.
    /// </summary>
    public static void FixAppsFlyerCampaign(Action<bool, Response?> callback) => WaitForCampaign(0, callback);

    /// <summary>Tells the server what kind of device this is, once the player has agreed to the terms.</summary>
    public static void DeviceAnalytics()
    {
        if (PlayerService.GetPlayer() is not { } player || GdprService.ShouldShowGdpr())
            return;
        // The advertising id arrives by callback, so the form is built inside it. The player is
        // the one found by the check above, even if the id comes later.
        DeviceInfo.GetIdfa(advertisingId =>
        {
            var form = PlayerService.FormOf(player);
            form.AddField("device", $"{PlayerService.GetDevice().Id}");
            form.AddField("model", DeviceInfo.GetDeviceModel());
            form.AddField("type", Device.IsTablet ? "tablet" : "phone");
            form.AddField("osVersion", DeviceInfo.GetOSVersion());
            form.AddField("hardwareId", DeviceInfo.GetIdentifierForVendor());
            form.AddField("idfa", advertisingId);
            Post(ActionDevice, form, static _ => { });
        });
    }

    /// <summary>
    /// Rounding goes away from zero, so 2.5 seconds become 3; the default of Math.Round would give
    /// 2.
    /// </summary>
    static void AfCampaignReceived(bool late, string campaign, double seconds) =>
        TrackEvent(
            new AnalyticsEvent(late ? "af_campaign_received_late" : "af_campaign_received")
                .With("campaign", campaign)
                .With("time", seconds)
                .With("time_rounded", Math.Round(seconds, MidpointRounding.AwayFromZero))
        );

    /// <summary>
    /// {"campaign":"spring"} gives "spring" and {"af_status":"Organic"} gives "organic", in lower
    /// case whatever the input's case. A "campaign" key wins even when its value is null, which
    /// gives "" without a look at af_status. Text that does not read as a JSON object gives "" too.
    /// </summary>
    static string CampaignIn(string conversionData)
    {
        if (JsonText.Read(conversionData) is not Dictionary<string, object?> data)
            return "";
        if (data.TryGetValue("campaign", out var campaign))
            return Convert.ToString(campaign, CultureInfo.InvariantCulture) ?? "";
        return
            data.GetValueOrDefault("af_status") is string status && status.Equals("organic", StringComparison.OrdinalIgnoreCase)
            ? "organic"
            : "";
    }

    static void WaitForCampaign(int seconds, Action<bool, Response?> callback)
    {
        // The |= keeps a flag that the answer has raised meanwhile. With a limit of 4 the checks
        // run at counts 0 to 4, so the wait ends after about four seconds, and the flag then stays
        // up for CheckAppsFlyerCampaign as well.
        DoneFixingAppsFlyerCampaign |= seconds >= CampaignSeconds;
        if (DoneFixingAppsFlyerCampaign)
            callback(true, Response.Default());
        else
            BaseService.Root.Host.RunDelayed(1, () => WaitForCampaign(seconds + 1, callback));
    }
}
