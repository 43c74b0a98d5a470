namespace Quorvel.Pelliwick.Service;

// Saved games, and another player on the device.
public sealed partial class AnalyticsService
{
    public static void GpgsLoginRequest() => TrackEvent(new("gpgs_login_request"));

    public static void GpgsLoginSuccess() => TrackEvent(new("gpgs_login_success"));

    public static void GpgsLoginFailed(string? error) =>
        TrackEvent(new AnalyticsEvent("gpgs_login_failed").With("e", error).ToBackend());

    public static void PlayerSwitchedAccounts() => TrackEvent(new AnalyticsEvent("player_switched_accounts").ToBackend());
}
