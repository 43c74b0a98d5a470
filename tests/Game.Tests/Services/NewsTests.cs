namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.LiveOps;
using Quorvel.Pelliwick.Service.Interface;

public sealed class NewsTests : ServiceTests
{
    readonly WhatsNewService news = new();
    readonly LiveOpsService liveOps = new();

    static string Item(int number, int feature = 0, bool isNew = true, string end = "null", string code = "") =>
        $$"""
            {"Id":"{{new Guid(
                number,
                0,
                0,
                new byte[8]
            )}}","Date":"2026-01-01T00:00:00","ExpirationDate":{{end}},"Action":0,"ExternalLinkUrl":"","PrivateName":"{{number}}","IsNew":{{(
                isNew ? "true" : "false"
            )}},"Category":1,"Title":"t","Body":"b","RequiredFeature":{{feature}},"PromoCode":"{{code}}","RewardCollected":false}
            """;

    [Fact]
    public void News_are_shown_to_those_who_can_use_them_and_read_once()
    {
        LiveOpsService.UpdateConfig(new());
        Answers["News/feed"] =
            $$"""[{"News":[{{Item(1)}},{{Item(2, isNew: false, code: "GIFT")}},{{Item(3, end: "\"2020-01-01T00:00:00\"")}},{{Item(4, feature: 1)}},{{Item(5, feature: 4)}}]}]""";
        news.UpdateNewsFeed();
        WaitFor("News/feed");
        Assert.Equal(("1 2", 1), (Names(), news.CountUnreadNews()));
        Assert.Equal($"lang={Language}", Sent("News/feed"));
        LiveOpsService.UpdateConfig(new() { BirthdayCampaign = new(enabled: true) });
        Assert.Equal(("1 2 5", true), (Names(), AniversarioQuorvelService.CanSeeNag()));

        news.ReadAllNews();
        Assert.False(news.HasUnreadNews());
        var gift = news.GetAvailableNews()[1];
        news.SetClaimedPromoCode(gift);
        Assert.Throws<InvalidOperationException>(() => news.SetClaimedPromoCode(gift));
        Assert.False(news.GetAvailableNews()[1].CanClaimPromoCode());

        // A bad answer changes nothing.
        Answers["News/feed"] = "[]";
        news.UpdateNewsFeed();
        WaitFor("News/feed", 2);
        Assert.Equal("1 2 5", Names());
        Assert.StartsWith($"lang={Language}&newsLidas[0]=", Sent("News/feed"));
        Assert.Null(news.FeatureImageUrl(new NewsItem { Category = 0 }));

        string Names() => string.Join(' ', news.GetAvailableNews().Select(static item => item.PrivateName));
    }

    [Fact]
    public void The_daily_crossword_and_the_events_call_for_attention_until_they_were_seen()
    {
        Save(new PlayerGrupoAB { TodayCrossword = 1 });
        LiveOpsService.UpdateConfig(
            new()
            {
                EventsTab = new(true, 10),
                TodayCrossword = new() { Enabled = true, MinPuzzleTodayCrossword = 5 },
            }
        );
        Save(new Progresso(Language) { Fases = [0, 1, 2, 3] });
        Assert.False(liveOps.ShouldShowTabNotification() || liveOps.IsTodayCrosswordUnlocked(4));
        Save(new Progresso(Language) { GrupoDeFases = 1 });
        Assert.True(liveOps.ShouldShowTabNotification() && liveOps.ShouldShowModalWelcomeTodaysCrossword(5));
        liveOps.SeenTutorialEventsTodaysCrossword = true;
        Assert.False(liveOps.ShouldShowTabNotification() || liveOps.ShouldShowModalWelcomeTodaysCrossword(5));
        Save(new Progresso(Language) { GrupoDeFases = 2, Fases = [0] });
        Assert.True(liveOps.ShouldShowTabNotification());
        liveOps.SeenModalWelcomeEvents = true;
        Assert.False(liveOps.ShouldShowTabNotification() || liveOps.ShouldShowModalWelcomeEvents());
        Assert.Equal($"{Game.Server.Url}EventsTab/WelcomeImage?lang={Language}", liveOps.WelcomeEventsModalImageUrl());

        // A language without crosswords invites to none.
        Game.GetService<ILanguageService>().SetLanguage(BuiltInLanguages.AsPlayerLanguage("ko"));
        Assert.False(liveOps.IsTodayCrosswordUnlocked(100));
    }
}
