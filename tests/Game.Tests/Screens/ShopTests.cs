/*
 * Checks the free coins in the shop and the way the shop opens over another screen. The
 * constructor stores a player and an ad configuration that allow the offer, and Visit opens the
 * shop with an ad network of its own. From there the offer moves from AVAILABLE through LOADING to
 * COOLDOWN, depending on the answer prepared for the claim. The last test does without Visit,
 * because it opens the shop as a modal above Home.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Controller.Shop;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Tests.Menus;
using Quorvel.Pelliwick.Util.Ad;
using static Quorvel.Pelliwick.Controller.Shop.FreeRewardController;

public sealed class ShopTests : ScreenTests
{
    /// <summary>
    /// Runs before each test, so every test starts from the same offer: 25 tokens, one video in a
    /// period, and a period of 1:02:03.
    /// </summary>
    public ShopTests()
    {
        Save(new PlayerDna { VeRwd = true });
        Save(
            new AdConfig
            {
                FreeTokens = new()
                {
                    Active = true,
                    NrDeTokens = 25,
                    LimiteDeVideosDiario = 3,
                    LimiteDeVideosPorPeriodo = 1,
                    DuracaoDoPeriodo = new(1, 2, 3),
                    MaxDeTokensParaVer = 100,
                    TempoDeEsperaCasoNoFill = 2,
                },
            }
        );
    }

    /// <summary>
    /// Searched for at every use, and Single fails if the offer is missing or there twice.
    /// </summary>
    FreeRewardController Coins => Player.Stage.Root.GetBelow<FreeRewardController>().Single();

    [Fact]
    public void Without_a_video_the_coins_come_all_the_same_and_then_there_is_a_wait()
    {
        Visit();
        // The answer must be in place before the tap, as the claim is sent without further action
        // by the player.
        Answers["Reward/Claim/Free_Tokens"] = $$"""[{"PlayerRefresh":{{Wallet}},"ChestContents":[{"Item":1,"Count":20}]}]""";
        Assert.Equal(("25 coins", RewardState.AVAILABLE), (Coins.ShopSlotTitle.Text, Coins.AvailabilityState));
        Player.Tap("WatchButton");
        Assert.Equal(RewardState.LOADING, Coins.AvailabilityState);
        WaitFor("Reward/Claim/Free_Tokens");
        Assert.Equal((40, RewardState.COOLDOWN), (PlayerService.GetPlayer()!.Coins, Coins.AvailabilityState));
        // The wait starts at 01:02:03 and is already running, so a few seconds later it may show
        // 01:01, and the seconds are left open.
        Assert.Matches("^Again in 01:0[12]:..$", Coins.CountdownText.Text);
        Player.Play(2);
        Player.Tap(CollectModalManager.Instance.CollectModal!.BtnCollect);
        Player.PlayUntil(static () => CollectModalManager.Instance.CollectModal is null);

        Player.Tap("InactiveButton");
        Assert.Contains(Events, static told => told.Contains("bt_clicked_inactive", StringComparison.Ordinal));
        // Two hours are longer than the period, so the offer is back once the screen has had a
        // second to notice.
        Game.Clock.Now += TimeSpan.FromHours(2);
        Player.Play(1);
        Assert.Equal(RewardState.AVAILABLE, Coins.AvailabilityState);
    }

    [Fact]
    public void Coins_that_cannot_be_claimed_are_kept_for_later()
    {
        Visit();
        Player.Tap("WatchButton");
        // No answer is prepared for this path yet, so the claim fails and a modal tells the
        // player.
        WaitFor("Reward/Claim/Free_Tokens");
        Assert.True(AlertModalManager.Instance.HasOpenedModals());
        Player.Press(Key.Back);
        Player.Play(1);
        Assert.Empty(Player.Stage.Root.GetBelow<FreeRewardController>());
        Answers["Reward/Claim/Free_Tokens"] = $$"""[{"PlayerRefresh":{{Wallet}},"ChestContents":[{"Item":1,"Count":20}]}]""";
        // The failed claim was kept, and this sends it again without another video. The 2 makes
        // the wait last until the second request.
        RewardService.ClaimScheduledAdRewards();
        WaitFor("Reward/Claim/Free_Tokens", 2);
        Assert.Equal(40, PlayerService.GetPlayer()!.Coins);
    }

    [Fact]
    public void Over_another_screen_it_comes_slowly_and_goes_with_back()
    {
        Open("Home");
        ModalMenuManager.Instance.LoadShop();
        Player.PlayUntil(static () => ModalMenuManager.Instance.ShopMenu is not null);
        var shop = (ShopModalViewController)ModalMenuManager.Instance.ShopMenu!;
        // After 1.3 seconds the shop is still coming in and takes no taps; at 1.7 it does. The
        // scene behind it is hidden by then.
        Player.Play(1.3);
        Assert.False(shop.CanvasGroup.Interactable);
        Player.Play(0.4);
        Assert.True(shop.CanvasGroup.Interactable);
        Assert.False(SceneController.Current!.SceneCanvas.Visible);

        // The second press falls into the closing of the shop. It must neither close it twice,
        // which would give a second shop_close event, nor leave the Home screen below.
        Player.Press(Key.Back);
        Player.Press(Key.Back);
        Assert.True(SceneController.Current.SceneCanvas.Visible);
        Player.Play(1);
        Assert.False(shop.Exists);
        Assert.Single(Events, "firebase shop_close");
        Assert.Equal("Home", Stack);
    }

    void Visit()
    {
        Open("Home");
        AnalyticsService.StatePlcmtFreeTokensBtnOrigin = AnalyticsService.FreeTokensBtnOrigin.MAP;
        var network = new HouseAds();
        GameManager.Instance.Element.Add(network);
        // The network is added to the living element of the game first and handed to the ad
        // service afterwards, both before the shop is loaded, so the offer finds it ready.
        AdService.Setup(network);
        GameManager.Instance.LoadScene(new ShopSceneData());
        Settle();
        Player.PlayUntil(() => Player.Stage.Root.GetBelow<FreeRewardController>().Any());
        Player.Play(0.6);
    }
}
