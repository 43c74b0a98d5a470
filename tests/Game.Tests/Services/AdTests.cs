/*
 * Checks when AdService offers, loads, shows and ends videos and breaks, using HouseAds as the
 * network. The constructor shows the network on the stage, hands it to the service and saves
 * consent, player groups and configuration before it initialises the service. The test class is
 * itself the handler for both kinds of ad and writes each callback into one list, whose order and
 * content the tests compare. Time passes in two ways: Play advances the game, while the tests set
 * Game.Clock themselves for cooldowns and daily limits.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Util.Ad;
using Quorvel.UI.Debug;
using Player = Quorvel.Pelliwick.Domain.Player;

public sealed class AdTests : ServiceTests, AdService.IAdServiceRewardedEventHandler, AdService.IAdServiceInterstitialEventHandler
{
    /// <summary>
    /// The tests change its mood after the constructor has run, to make it come up empty or answer
    /// slowly.
    /// </summary>
    readonly HouseAds network = new();
    readonly List<string> heard = [];
    /// <summary>
    /// The expected numbers in the tests follow from these figures, so a change here must be
    /// carried over to them. Equal lower and upper values of 50 leave no chance in the size of a
    /// reward. Of the two video units, the one for "max" is the one that the tests see opened.
    /// </summary>
    readonly AdConfig config = new()
    {
        PuzzleComplete = new()
        {
            NotZuzozur = new()
            {
                Active = true,
                CpvAbxDoThr = 100,
                NdrVistosParaAtingirThr = 1,
                VarValMinGanho = 50,
                VarValMaxGanho = 50,
                MinRwd = 5,
                MaxRwd = 40,
                MinDeSaldoPvaSemGastarPwp = 10,
                RwdCasoMinDeSaldo = 7,
                CpvCasoMinDeSaldo = 100,
            },
        },
        FreeTokens = new()
        {
            Active = true,
            LimiteDeVideosDiario = 3,
            LimiteDeVideosPorPeriodo = 2,
            DuracaoDoPeriodo = TimeSpan.FromHours(1),
            MaxDeTokensParaVer = 20,
            TempoDeEsperaCasoNoFill = 3,
        },
        GoingToPuzzle = new()
        {
            Active = true,
            PuzzlesConsiderados = 5,
            LimiteSeInferiorDeveMostrar = 20.5f,
        },
        BackFromPuzzle = new() { Active = true, Tde = 30 },
        Rewarded = new()
        {
            Impressions =
            [
                [
                    new() { Server = "other" },
                    new()
                    {
                        Server = "max",
                        Value = "video",
                        Timeout = 2,
                    },
                ],
            ],
        },
        Interstitial = new()
        {
            Impressions =
            [
                [new() { Server = "max", Value = "break" }],
            ],
        },
    };

    public AdTests()
    {
        // The order matters: the network must be on the stage to be tapped, and it must be set up,
        // with all settings saved, before Initialize starts to work with them.
        Game.Player.Show(new Element("Ads") { network });
        AdService.Setup(network);
        Save(new GdprConsent { Show = false });
        Save(new PlayerGrupoAB { PlacementGoingToPuzzle = 2 });
        Save(new PlayerDna { VeInter = true, VeRwd = true });
        Save(config);
        AdService.Instance.Initialize();
    }

    /// <summary>
    /// The two interfaces share the names OnAdOpening and OnAdClosed, so they are implemented
    /// explicitly to keep the endings of videos and breaks apart.
    /// </summary>
    void AdService.IAdServiceRewardedEventHandler.OnAdOpening(AdUnit adunit) => heard.Add("opened " + adunit.Value);

    void AdService.IAdServiceRewardedEventHandler.OnAdRewarded(AdUnit adunit) => heard.Add("earned");

    void AdService.IAdServiceRewardedEventHandler.OnAdClosed(AdUnit adunit, AdService.RewardedAdStatus rewardedAdStatus) =>
        heard.Add($"{rewardedAdStatus}");

    void AdService.IAdServiceInterstitialEventHandler.OnAdOpening(AdUnit adunit) => heard.Add("opened " + adunit.Value);

    void AdService.IAdServiceInterstitialEventHandler.OnAdClosed(AdUnit adunit) => heard.Add("closed");

    [Theory]
    [InlineData(true, "opened video,earned,WATCHED")]
    [InlineData(false, "opened video,CLOSED")]
    public void A_video_earns_its_reward_when_it_is_watched(bool patient, string expected)
    {
        Game.Player.PlayUntil(AdService.Instance.IsRewardedReady);
        Assert.True(AdService.Instance.ShowRewarded(this, AdPlacement.FREE_TOKENS));
        // Six seconds are enough to earn the reward and one is not. Either way the player closes
        // the ad, and only the status tells the two endings apart.
        Game.Player.Play(patient ? 6 : 1);
        Assert.Equal("advertisement", Game.Asked[^1]);
        Game.Player.Tap("Close");
        // The number of expected entries tells how many callbacks to wait for: three for a watched
        // video, two for one closed early.
        Game.Player.PlayUntil(() => heard.Count == expected.Split(',').Length);
        Assert.Equal(expected, string.Join(',', heard));
        Assert.Equal("back from it", Game.Asked[^1]);

        // The next one is on its way.
        Assert.False(AdService.Instance.IsRewardedReady());
        Game.Player.PlayUntil(AdService.Instance.IsRewardedReady);
    }

    [Fact]
    public void Nobody_having_a_video_is_asked_three_times_more()
    {
        // The events so far are dropped, so that only requests that end after the change of mood
        // are counted. One minute of play is long enough for the first failure and three repeats,
        // and a fifth request would break the count.
        network.Now = HouseAds.Mood.Empty;
        Events.Clear();
        Game.Player.Play(60);
        Assert.Equal(
            4,
            Events.Count(static line => line.StartsWith("batches wf_rwd_request_finished_failed", StringComparison.Ordinal))
        );
        // With nothing loaded the call returns false at once and none of the handler's methods is
        // called.
        Assert.False(AdService.Instance.ShowRewarded(this, AdPlacement.FREE_TOKENS));
        Assert.Empty(heard);
    }

    /// <summary>Who comes late is not waited for, and not taken for the next one.</summary>
    [Fact]
    public void A_slow_unit_is_given_up()
    {
        // The unit may take 2 seconds by its Timeout, and the slow network exceeds that. At the
        // moment the timeout is logged, no success may have been logged for it.
        network.Now = HouseAds.Mood.Slow;
        Events.Clear();
        Game.Player.PlayUntil(() =>
            Events.Exists(static line => line.StartsWith("batches wf_rwd_request_adunit_timeout", StringComparison.Ordinal))
        );
        Assert.DoesNotContain(Events, static line =>
            line.StartsWith("batches wf_rwd_request_adunit_success", StringComparison.Ordinal)
        );

        // What it brought too late is not lost.
        Game.Player.PlayUntil(AdService.Instance.IsRewardedReady);
        // Three more seconds are longer than the timeout, so this shows that a late video stays
        // available and is not dropped by a later check.
        Game.Player.Play(3);
        Assert.True(AdService.Instance.IsRewardedReady());
    }

    [Theory]
    [InlineData(0, 5, 7)]
    [InlineData(0, 10, 0)]
    [InlineData(2, 0, 5)]
    [InlineData(30, 0, 15)]
    [InlineData(300, 0, 40)]
    public void A_solved_puzzle_offers_more_to_those_who_spent_more(int spent, int coins, int reward)
    {
        // The reward is half of what was spent, held between 5 and 40: 2 gives 1 and is raised to
        // 5, 30 gives 15, and 300 gives 150 and is cut to 40. Who spent nothing gets 7 with a
        // balance of 5, which is under 10, and nothing with a balance of 10.
        Game.Player.PlayUntil(AdService.Instance.IsRewardedReady);
        // The id of the current player is kept, so that the saved record takes that player's place
        // with the balance of the case.
        Save(
            new Player
            {
                Id = PlayerService.GetPlayer()!.Id,
                Token = Guid.NewGuid(),
                Coins = coins,
            }
        );
        Assert.Equal(reward, AdService.Instance.CanShowPlacementPuzzleComplete(spent, AdPlacement.PUZZLE_COMPLETE));

        // Another chance holds after the first video of the day, here none.
        if (spent == 0)
            return;
        UserDefaultsService.WatchRewardedAdForTokens();
        Assert.Equal(0, AdService.Instance.CanShowPlacementPuzzleComplete(spent, AdPlacement.PUZZLE_COMPLETE));
    }

    [Fact]
    public void Free_coins_have_a_limit_for_the_period_and_one_for_the_day()
    {
        Game.Clock.Now = new(2026, 5, 4, 10, 0, 0, DateTimeKind.Local);
        Assert.True(AdService.Instance.CanSeePlacementFreeTokens());
        Assert.Equal((false, default), Offer());
        Click();
        Game.Clock.Now += TimeSpan.FromMinutes(20);
        Click();
        // Two videos, at 10:00 and 10:20, use up the period. It is counted from the first one, so
        // the wait ends at 11:00 and not at 11:20.
        Assert.Equal((true, new DateTime(2026, 5, 4, 11, 0, 0, DateTimeKind.Local)), Offer());
        Game.Clock.Now += TimeSpan.FromHours(1);
        Assert.False(Offer().Waits);
        Click();
        // The third video, at 11:20, reaches the limit of the day, and the wait now lasts until
        // midnight, although the period has room again.
        Assert.Equal((true, new DateTime(2026, 5, 5)), Offer());
        Game.Clock.Now += TimeSpan.FromDays(1);
        Assert.False(Offer().Waits);

        // Asking for the ad is enough to count towards both limits, as the test does not play it
        // to its end.
        void Click() => AdService.Instance.ShowAdForPlacementFreeTokens(this, static _ => { });

        static (bool Waits, DateTime Until) Offer()
        {
            var offer = AdService.Instance.CanShowButtonForPlacementFreeTokens();
            return (offer.OnCooldown, offer.TimeCooldownWillFinish);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_break_covers_the_screen_until_it_ends_or_the_player_ends_it(bool emergency)
    {
        Save(new Progresso(Language) { Mundo = 2 });
        Game.Player.PlayUntil(AdService.Instance.IsInterstitialReady);
        var (wentOn, reports) = (0, new List<string>());
        // Collects the names of reported faults, because the emergency button is expected to leave
        // a report and the normal end is not.
        CrashReports.NonFatalHandler = (name, _) => reports.Add(name);
        var cover = InterstitialPlayingOverlayController.Build();
        Game.Player.Stage.Root.Add(cover.Element);
        cover.Element.ToBack();
        Game.Player.Step();
        Assert.False(cover.Element.Active);
        cover.Play(AdService.Instance.ShowAdForPlacementBackFromPuzzle, "never ended", () => wentOn++);
        // The cover must be there as soon as Play returns, before any step of the game, and the
        // continuation must not have run yet.
        Assert.Equal((true, 0), (cover.Element.Active, wentOn));
        Game.Player.Play(4);
        Game.Clock.Now += TimeSpan.FromSeconds(4);
        if (emergency)
            cover.EmergencyCloseAdButton.Click();
        else
            Game.Player.Tap("Close");
        Game.Player.PlayUntil(() => wentOn > 0);
        // The extra second would reveal a continuation that runs twice, once for the button and
        // once for the ad's own end.
        Game.Player.Play(1);
        Assert.Equal((false, 1, emergency), (cover.Element.Active, wentOn, reports.Contains("never ended")));

        // No other one is due so soon.
        cover.Play(AdService.Instance.ShowAdForPlacementBackFromPuzzle, "never ended", () => wentOn++);
        // When no ad is due, the continuation runs at once and the cover stays hidden, so the
        // player is never held up.
        Assert.Equal((false, 2), (cover.Element.Active, wentOn));
    }

    [Fact]
    public void After_a_break_the_player_has_peace()
    {
        Save(new Progresso(Language) { Mundo = 2 });
        Game.Player.PlayUntil(AdService.Instance.IsInterstitialReady);
        // Without any puzzle recorded the placement is refused. Five of them, the number in
        // PuzzlesConsiderados, open it.
        Assert.False(AdService.Instance.CanShowPlacementGoingToPuzzle());
        for (var puzzle = 0; puzzle < 5; puzzle++)
            AdService.Instance.EndGoingToPuzzlePlcmtQueueCycle(2, 0, puzzle);
        Assert.True(AdService.Instance.CanShowPlacementGoingToPuzzle());

        Assert.True(AdService.Instance.ShowAdForPlacementBackFromClassicPuzzle(PuzzleType.MAP, 0, this));
        Game.Player.Play(4);
        Game.Player.Tap("Close");
        Game.Player.PlayUntil(() => heard.Contains("closed"));
        var end = AdService.LastTimeAdShowedForInterstitialRule;
        // The pause is 30 seconds by Tde, counted from the end of the last break. The limit itself
        // is already free: 29 is refused and 30 is allowed.
        foreach (var (seconds, free) in new[] { (29, false), (30, true) })
        {
            Game.Clock.Now = end.AddSeconds(seconds);
            Assert.Equal(free, AdService.Instance.CanShowPlacementBackFromPuzzle());
        }

        // One break in five puzzles is a fifth; two are too many.
        Assert.True(AdService.Instance.CanShowPlacementGoingToPuzzle());
        // This raises the share from 20 to 40 percent, and the limit is 20.5.
        PlayerMetricsService.IncrementCurrentValueInGoingToPuzzlePlcmtQueue();
        Assert.False(AdService.Instance.CanShowPlacementGoingToPuzzle());
    }

    [Fact]
    public void Developers_see_the_breaks_of_the_last_puzzles()
    {
        Save(new Progresso(Language) { Mundo = 2 });
        var text = new Label();
        Game.Player.Show(
            new Element("Rule")
            {
                text,
                new GoingToPuzzlePlcmtListViewerController { Text = text },
            }
        );
        Assert.EndsWith("Status: \nPuzzles jogados: 0; Valor: 0", text.Text);
        PlayerMetricsService.IncrementCurrentValueInGoingToPuzzlePlcmtQueue();
        PlayerMetricsService.AddAndRemoveValuesIfNeededFromGoingToPuzzlePlcmtQueue(5);
        Game.Player.Play(1);
        // One break gives 20 although only two puzzles were played, because the share is taken of
        // the five puzzles considered: 1 / 5 and not 1 / 2. The second of play lets the viewer
        // refresh its text.
        Assert.Equal(
            "GtP config: Can see: True\nPuzzles considerados: 5\nLimite: 20.5\nStatus: 1, 0\nPuzzles jogados: 2; Valor: 20",
            text.Text
        );
    }
}
