/*
 * Drives the real game without a person and reports its progress as lines on the standard output,
 * which KillBenchmark reads and checks. Play joins the server, steps the game to the home scene
 * and tells what was saved, then repeats a write, a video, a puzzle and a download without end.
 * The order of telling matters: an attempt is told before it is made and a success after it is
 * known. So a kill at any point leaves the true number between the two.
 */
namespace Quorvel.Pelliwick.Desktop;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Modal;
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
    /// <summary>
    /// The argument with which KillBenchmark starts the program as this player.
    /// </summary>
    public const string Name = "hurry";

    /// <summary>What a video brings.</summary>
    public const int Coins = 5;

    const int World = 2;
    const double SecondsToLookAgain = 6;

    /// <summary>Beyond it, the achievement has its full count.</summary>
    const int MostPuzzles = 400;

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
        // The game moves only when it is stepped, so each pass takes one step, also after an
        // answered question.
        while (SceneController.Current is not { Ready: true, DataType.Name: "HomeSceneData" })
        {
            // Where the server did not answer, the game asks whether to try again.
            if (Stage.Current.Root.GetBelow<AlertModalController>(alsoInactive: false).LastOrDefault() is { } question)
                Answer(player, question.Element);
            player.Step();
        }
        // Told before any new work, so these two show what outlived the last kill.
        Tell("written", PlayerMetricsService.GetPlayerMetrics()!.TokensGained);
        Tell("coins", PlayerService.GetPlayer()!.Coins);
        while (true)
        {
            // A fault inside the game is thrown on, so that it ends this program instead of
            // passing unseen.
            if (player.TakeFaults() is [var fault, ..])
                throw new InvalidOperationException(fault);
            // After a lost answer it takes the game some seconds to look for the server again.
            if (!InternetService.Instance.HasInternet())
                player.Play(SecondsToLookAgain);
            // Written first and told afterwards: a kill between the two leaves more stored than
            // told, never less.
            PlayerMetricsService.GainedTokens(1);
            Tell("written", PlayerMetricsService.GetPlayerMetrics()!.TokensGained);
            WatchVideo(player);
            SolvePuzzle(player);
            OpenWorld(player);
        }
    }

    static void Answer(Player player, Element question)
    {
        // Taps the first button that the pointer can reach; if there is none yet, a later pass
        // tries again.
        var buttons = question.GetBelow<IPointerClick>(alsoInactive: false).Select(static button => ((Component)button).Element);
        if (buttons.FirstOrDefault(player.Stage.Pointers.Reaches) is { } button)
            player.Tap(button.WorldCentre);
    }

    static void WatchVideo(Player player)
    {
        RewardService.PreSortearRewardYouWon(Coins);
        player.Step(3);
        // Told before the claim, as a kill may strike after the server has paid and before the
        // game knows. With 3 watched and 2 paid, two or three payments are both right.
        Tell("watched", 1);
        bool? paid = null;
        RewardService.ClaimAdRewardYouWonRecent(Coins, (success, _, _) => paid = success);
        player.PlayUntil(() => paid is not null);
        // A failed claim is scheduled for later, so its coins can arrive without a "paid" ever
        // being told.
        if (paid is true)
            Tell("paid", 1);
        else
            RewardService.ScheduleClaimAdReward(ClaimRewardType.PUZZLE_FINISH, Coins);
        Tell("coins", PlayerService.GetPlayer()!.Coins);
    }

    static void SolvePuzzle(Player player)
    {
        // Comes before anything is told, so no puzzle is reported as solved without being tracked.
        if (Counted() >= MostPuzzles)
            return;
        bool? heard = null;
        Tell("solved", 1);
        AchievementService.Track(["achievement.puzzle"], ok => heard = ok);
        player.PlayUntil(() => heard is not null);
        if (heard is true)
            Tell("heard", 1);
        Tell("counted", Counted());

        static int Counted() => AchievementService.FindByIdentificador("achievement.puzzle.[500]")!.Progresso;
    }

    static void OpenWorld(Player player)
    {
        var opened = false;
        AssetBundleDownloadService.GetAssetBundleForWorld(World, (bundle, error, _) =>
        {
            opened = true;
            // No bundle is a download that failed, which may happen; a bundle with an error or
            // without its picture is half a world and must not.
            if (bundle is null)
                return;
            if (error is not null || bundle.LoadAsset<Sprite>("ground-2") is null)
                throw new InvalidOperationException("Half a world was kept: " + error);
            AssetBundleDownloadService.SetBundleUsageSuccess(bundle);
            bundle.Unload();
            // Half of the time the world is thrown away, so that later passes meet both a fresh
            // download and a kept copy.
            if (Random.Shared.Next(2) == 0)
                AssetBundleDownloadService.PurgeAssetBundleByKey($"mundo{World}");
        });
        player.PlayUntil(() => opened, 1000);
    }

    /// <summary>The full stop tells that the line has come whole.</summary>
    static void Tell(string what, int number) => Console.WriteLine($"{what} {number} .");
}
