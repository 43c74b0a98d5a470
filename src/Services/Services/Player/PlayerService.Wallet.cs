namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Util;

// Coins and power-ups, which belong to the server, and the daily reward.
public abstract partial class PlayerService
{
    const int FewCoins = 10;
    const string USER_COLLECTED_DAILY_REWARD = "4FE402D3-F0EA-485F-BCEF-CB2C9982CFF0";

    /// <summary>
    /// Tells the server that the player is here, and learns what is in the wallet. Does nothing while nobody has logged in.
    /// </summary>
    public static void AppAberto(Action<bool> callback)
    {
        if (GetPlayer() is not { } player || CountryService.GetCountry() is not { } country)
            return;
        var device = GetDevice();
        var form = FormOf(player);
        form.AddField("deviceId", device.Id);
        form.AddField("pushId", device.PushId);
        form.AddField("firebasePushId", device.BackendPushId);
        form.AddField("country", country.CountryCode);
        form.AddField("appsflyerId", device.AttributionId);
        form.AddField("appsflyerCampaign", device.AttributionCampaign);
        form.AddField("dificuldadeDoPuzzle", (int)device.PuzzleDifficulty);
        form.AddField("deviceModel", DeviceInfo.GetDeviceModel());
        form.AddField("osVersion", DeviceInfo.GetOSVersion());
        form.AddClock();
        Fetch(
            CONTROLLER + "/AppAberto",
            form,
            static response => RefreshPlayer(new PlayerRefresh(ParseRecord(response, 0)!)),
            (ok, _) => callback(ok)
        );
    }

    /// <summary>Puts what the server says is in the wallet into it. There must be a player.</summary>
    public static Player RefreshPlayer(IPlayerRefresh refresh)
    {
        using var session = new Session();
        var player = new PlayerRepository(session).GetPlayer()
            ?? throw new InvalidOperationException("a wallet without a player");
        var gain = refresh.Coins - player.Coins;
        player.Refresh(refresh.Coins, refresh.Powerups, refresh.Buyer, refresh.NextReward, refresh.DailyRewardAmount);
        session.Save(player);
        if (gain > 0)
        {
            AnalyticsService.ReceivedCoins(gain);
            PlayerMetricsService.GainedTokens(gain);
        }

        // Who stays poor is told of at every other refresh.
        var below10 = player.Coins < FewCoins && !UserDefaultsService.GetTokensBelow10();
        if (below10)
            AnalyticsService.CoinsBelow10();
        UserDefaultsService.SetTokensBelow10(below10);
        var zero = player.Coins == 0 && !UserDefaultsService.GetZeroTokens();
        if (zero)
            AnalyticsService.ZeroCoins();
        UserDefaultsService.SetZeroTokens(zero);
        return player;
    }

    public static void IncrementDailyRewardsCollected() =>
        UserDefaultsService.Save(USER_COLLECTED_DAILY_REWARD, GetAmountOfDailyRewardsCollected() + 1);

    public static int GetAmountOfDailyRewardsCollected() => UserDefaultsService.GetInt(USER_COLLECTED_DAILY_REWARD, 0);
}
