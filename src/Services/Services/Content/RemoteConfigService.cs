namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Service.Interface;

/// <summary>Tells when the mobile backend changes its mind on whether the player is going to buy something.</summary>
public abstract class RemoteConfigService : BaseService
{
    const string REMOTE_CONFIG_KEY_WILL_PAY = "will_pay";

    static readonly Kept<IRemoteConfig?> source = new();

    /// <summary>Null where there is no such backend.</summary>
    public static ref IRemoteConfig? Source => ref source.Value;

    public static void UpdateRemoteConfigs()
    {
        if (Source is not null && PlayerService.GetPlayer() is not null)
            Source.FetchRemoteConfigs(OnFetchedRemoteConfigs);
    }

    public static void OnFetchedRemoteConfigs()
    {
        var before = Source!.GetRemoteConfigBoolean(REMOTE_CONFIG_KEY_WILL_PAY);
        Source.ActivateFetched(() =>
        {
            var now = Source.GetRemoteConfigBoolean(REMOTE_CONFIG_KEY_WILL_PAY);
            if (now && !before)
                AnalyticsService.FirebasePredictionWillBuy();
            if (before && !now)
                AnalyticsService.FirebasePredictionWillBuyLeft();
        });
    }
}
