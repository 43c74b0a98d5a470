/*
 * Runs the analytics services against a fake mobile backend and the test server, and checks which
 * events get out, which wait and which are dropped. The first test drives FirebaseManager through
 * a Backend whose start-up result the test gives by hand. The batch tests fill the queue with
 * Track or Store, let the server answer or fail, and read what is left in the database. A path
 * without an entry in Answers counts as a failed request, so clearing Answers is how a test makes
 * sending fail. The last test feeds campaign data in directly.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Tests.Api;
using Quorvel.Qson;

/// <summary>To whom events go, and what comes back.</summary>
public sealed class BackendTests : ServiceTests
{
    /// <summary>
    /// Answers at once in everything but start-up: Prepare just keeps the callback, so a test can
    /// log events first and then report failure or success through Ready.
    /// </summary>
    sealed class Backend : IMobileBackend
    {
        public Action<bool>? Ready { get; private set; }

        /// <summary>
        /// Holds names in the order they reached the backend; parameters are dropped, so the tests
        /// can compare plain lists.
        /// </summary>
        public List<string> Logged { get; } = [];

        public void Prepare(Action<bool> onReady) => Ready = onReady;

        public void LogEvent(string name, IReadOnlyDictionary<string, string> parameters) => Logged.Add(name);

        public void FetchValues(Action onEnd) => onEnd();

        public void ActivateValues(Action onEnd) => onEnd();

        public bool? GetBoolean(string key) => null;

        public void ListenToMessages(
            Action<string> onTokenReceived,
            Action<IReadOnlyDictionary<string, string>?> onMessageReceived
        ) => onTokenReceived("token");
    }

    int BatchesSent => Game.Server.Requests.Count(static request => request.Path == "/analytics/trackB");

    /// <summary>
    /// Numbering starts at 0 on every call, so a second call repeats the names of the first.
    /// </summary>
    static void Track(int events)
    {
        for (var i = 0; i < events; i++)
            QuorlyticsService.TrackEvent($"event {i}", new() { ["i"] = $"{i}" });
    }

    /// <summary>
    /// Batches lie one second apart, the first being the oldest, which gives them distinct dates to
    /// be ordered by.
    /// </summary>
    static void Store(int batches, TimeSpan age)
    {
        for (var i = 0; i < batches; i++)
            Save(
                new QuorlyticsEventBatch([new("old", [])]) { DateCreated = DateTimeProvider.Now - age + TimeSpan.FromSeconds(i) }
            );
    }

    [Fact]
    public void The_first_thirty_events_wait_for_the_backend_and_whoever_asked_for_it_hears_how_it_went()
    {
        var backend = new Backend();
        var manager = new FirebaseManager(backend);
        var heard = new List<string>();
        manager.Initialize(ready => heard.Add($"first {ready}"));
        manager.Register(heard.Add, static _ => { });
        // One more than is kept: events 0 to 29 wait, and event 30 is missing from the final list.
        foreach (var i in Enumerable.Range(0, 31))
            manager.LogEvent($"{i}", []);
        // A failed start is reported to whoever asked, but the waiting events stay queued for the
        // next attempt.
        backend.Ready!(false);
        Assert.Equal(["first False"], heard);
        Assert.Empty(backend.Logged);

        manager.Initialize(ready => heard.Add($"second {ready}"));
        manager.Register(heard.Add, static _ => { });
        // Success empties the queue before "later" is logged. Register was called twice by now,
        // yet the token is heard once.
        backend.Ready!(true);
        manager.LogEvent("later", []);
        Assert.Equal(["first False", "second True", "token"], heard);
        Assert.Equal([.. Enumerable.Range(0, 30).Select(static i => $"{i}"), "later"], backend.Logged);
    }

    [Fact]
    public void Events_travel_by_thirties_or_after_a_minute_and_come_back_when_nobody_takes_them()
    {
        Answers["analytics/trackB"] = "[]";
        Track(29);
        Game.Player.Play(1);
        Assert.Equal(0, BatchesSent);
        // 29 and 2 make 31: the new "event 0" fills the batch of thirty, and "event 1" stays
        // stored as the start of the next.
        Track(2);
        WaitFor("analytics/trackB");
        var sent = JsonText.Read(Game.Server.Requests.Last().Body).AsObject();
        Assert.Equal(30, sent["e"].AsRecords(static happened => happened["EParams"].AsObject()["i"]).Count);
        Assert.Equal("event 1", Assert.Single(Assert.Single(Stored<QuorlyticsEventBatch>()).Events).EName);

        // From here on sending fails. The stored batch leaves the database while its request is
        // under way, and is put back once the failure is known.
        Answers.Clear();
        Game.Clock.Now += TimeSpan.FromMinutes(1);
        QuorlyticsService.SendEventsBatchIfNeeded();
        Assert.Empty(Stored<QuorlyticsEventBatch>());
        WaitFor("analytics/trackB", 2);
        Assert.Single(Stored<QuorlyticsEventBatch>());
    }

    /// <summary>
    /// The stored total is others + 1. 20 batches stay 20, 21 and 26 are cut to 20, 31 leave
    /// nothing, and a single batch 49 hours old is dropped for its age.
    /// </summary>
    [Theory]
    [InlineData(19, 1, 20)]
    [InlineData(20, 1, 20)]
    [InlineData(25, 1, 20)]
    [InlineData(30, 1, 0)]
    [InlineData(0, 49, 0)]
    public void Batches_that_fail_are_not_kept_without_end(int others, int hoursOld, int left)
    {
        Store(1 + others, TimeSpan.FromHours(hoursOld));
        QuorlyticsService.SendEventsBatchIfNeeded();
        WaitFor("analytics/trackB");
        Assert.Equal(left, Stored<QuorlyticsEventBatch>().Count);
    }

    [Fact]
    public void Events_of_a_player_who_has_left_are_not_told_of_the_next_one()
    {
        Store(1, TimeSpan.FromHours(1));
        QuorlyticsService.SendEventsBatchIfNeeded();
        // The player changes while the request is still open. Its failure would normally put the
        // batch back, which here would hand it to the new player.
        Database.Instance.DeleteAll<Player>();
        Save(new Player { Id = Guid.NewGuid(), Token = Guid.NewGuid() });
        WaitFor("analytics/trackB");
        Assert.Empty(Stored<QuorlyticsEventBatch>());
    }

    [Theory]
    [InlineData("""{"af_status":"Organic"}""", "organic")]
    [InlineData("""{"af_status":"Non-organic","campaign":"spring"}""", "spring")]
    [InlineData("""{"af_status":"Non-organic"}""", "")]
    [InlineData("no answer", "")]
    public void The_campaign_that_brought_the_player_is_learnt_once(string answer, string campaign)
    {
        // An answer without a campaign, or one that cannot be read, gives an empty name, and the
        // event is still sent with it.
        AnalyticsService.ProcessAppsflyerConversionData(answer);
        Assert.Equal(campaign, PlayerService.GetDevice().AttributionCampaign);
        Assert.StartsWith($"firebase af_campaign_received campaign={campaign} time=", Assert.Single(Events));
        // A known campaign stands against a later one, so "spring" remains; an empty one counts as
        // not yet learnt and becomes "autumn".
        AnalyticsService.ProcessAppsflyerConversionData("""{"campaign":"autumn"}""");
        Assert.Equal(campaign == "" ? "autumn" : campaign, PlayerService.GetDevice().AttributionCampaign);
    }
}
