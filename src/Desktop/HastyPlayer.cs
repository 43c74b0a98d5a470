namespace Quorvel.Pelliwick.Desktop;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.DevTools;
using Quorvel.Pelliwick.Domain.Interface;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Util;

/// <summary>
/// Writes, downloads and claims without a pause, and tells each thing that is done, until somebody kills the game.
/// </summary>
static class HastyPlayer
{
    public const string Name = "hurry";

    /// <summary>What a video brings.</summary>
    public const int Coins = 5;

    const int World = 2;

    public static void Play(string folder, string server)
    {
        TextFiles.Install();
        Screens.Register();
        using var player = new Player();
        var (own, _) = OtherServer.Join(ServerAddress.Of(server), folder);
        Shortcut.To("Home");
        player.Show(
            new Element("Game", Place.Fill)
            {
                new GameManager { Services = new GameServices(own, server), FirstScene = Options.FirstScene },
            }
        );
        player.PlayUntil(static () => SceneController.Current is { Ready: true, DataType.Name: "HomeSceneData" });
        Tell("written", PlayerMetricsService.GetPlayerMetrics()!.TokensGained);
        Tell("coins", PlayerService.GetPlayer()!.Coins);
        while (true)
        {
            if (player.TakeFaults() is [var fault, ..])
                throw new InvalidOperationException(fault);
            PlayerMetricsService.GainedTokens(1);
            Tell("written", PlayerMetricsService.GetPlayerMetrics()!.TokensGained);
            WatchVideo(player);
            OpenWorld(player);
        }
    }

    static void WatchVideo(Player player)
    {
        RewardService.PreSortearRewardYouWon(Coins);
        player.Step(3);
        Tell("watched", 1);
        bool? paid = null;
        RewardService.ClaimAdRewardYouWonRecent(Coins, (success, _, _) => paid = success);
        player.PlayUntil(() => paid is not null);
        if (paid is true)
            Tell("paid", 1);
        else
            RewardService.ScheduleClaimAdReward(ClaimRewardType.PUZZLE_FINISH, Coins);
        Tell("coins", PlayerService.GetPlayer()!.Coins);
    }

    static void OpenWorld(Player player)
    {
        var opened = false;
        AssetBundleDownloadService.GetAssetBundleForWorld(World, (bundle, error, _) =>
        {
            opened = true;
            if (bundle is null)
                return;
            if (error is not null || bundle.LoadAsset<Sprite>("ground-2") is null)
                throw new InvalidOperationException("Half a world was kept: " + error);
            AssetBundleDownloadService.SetBundleUsageSuccess(bundle);
            bundle.Unload();
            if (Random.Shared.Next(2) == 0)
                AssetBundleDownloadService.PurgeAssetBundleByKey($"mundo{World}");
        });
        player.PlayUntil(() => opened, 1000);
    }

    /// <summary>The full stop tells that the line has come whole.</summary>
    static void Tell(string what, int number) => Console.WriteLine($"{what} {number} .");
}
