/*
 * Checks how the service notices that the internet is gone, keeps looking and reports its return.
 * AnswerWith sets the status that a look gets: 503 keeps the outage going and 204 ends it. Time
 * passes only through game.Player, so minutes of waiting are played, and the recorded states show
 * each change once.
 */
namespace Quorvel.Pelliwick.Tests.Api;

using Quorvel.Pelliwick.Domain;

public sealed class InternetServiceTests : IDisposable
{
    readonly TestGame game = new();
    readonly List<InternetService.InternetState> states = [];
    /// <summary>
    /// Initializers run in the order they are written, so the game exists before its service is
    /// read here.
    /// </summary>
    readonly InternetService internet = InternetService.Instance;

    public InternetServiceTests() => internet.OnInternetStatusChanged += (_, change) => states.Add(change.State);

    public void Dispose() => game.Dispose();

    void AnswerWith(int status) => game.Server.Answer = (_, stream) => TestServer.Send(stream, "", status);

    [Fact]
    public void It_looks_again_every_five_seconds_until_the_internet_is_back()
    {
        AnswerWith(503);
        internet.StartCheckInternetRoutine();
        // A second start must not add a second routine: looks at 0, 5 and 10 seconds make 3
        // requests in 12 seconds, not 6. After the fourth finds the internet, 20 more seconds
        // bring none.
        internet.StartCheckInternetRoutine();
        game.Player.Play(12);
        Assert.Equal((3, false), (game.Server.Requests.Count, internet.HasInternet()));
        AnswerWith(204);
        game.Player.PlayUntil(internet.HasInternet);
        game.Player.Play(20);
        Assert.Equal((4, false), (game.Server.Requests.Count, internet.CheckingInternet));
        Assert.Equal([InternetService.InternetState.NOT_OK, InternetService.InternetState.OK], states);
    }

    [Fact]
    public void After_hours_it_still_comes_back_by_itself()
    {
        AnswerWith(503);
        internet.StartCheckInternetRoutine();
        // After 170 seconds the state is TIMED_OUT, but the routine has not stopped: it finds the
        // internet without another start.
        game.Player.Play(170);
        Assert.Equal(InternetService.InternetState.TIMED_OUT, internet.State);
        AnswerWith(204);
        game.Player.PlayUntil(internet.HasInternet);
        game.Player.Play(20);
        Assert.False(internet.CheckingInternet);
    }

    [Fact]
    public void Any_answer_of_the_server_ends_the_outage()
    {
        AnswerWith(503);
        internet.StartCheckInternetRoutine();
        game.Player.Play(1);
        game.Server.Answer = static (_, stream) =>
            TestServer.Send(stream, """{"Ok":true,"Status":0,"Message":null,"Records":[]}""");
        var answered = false;
        // The first look has failed and the next is seconds away, so it is the answer to this
        // ordinary request that ends the outage.
        BaseService.Post("Any/Thing", null, _ => answered = true);
        game.Player.PlayUntil(() => answered);
        Assert.True(internet.HasInternet());

        // The next outage begins while the last look still rests.
        internet.StartCheckInternetRoutine();
        Assert.False(internet.HasInternet());
        game.Player.PlayUntil(internet.HasInternet);
    }

    [Fact]
    public void The_address_to_look_at_can_be_set()
    {
        using var other = new TestServer();
        game.Store.Save(typeof(GlobalSettings), new GlobalSettings { InternetCheckUrl = other.Url + "here" });
        // The callback may be null; the request that reaches the other server is the proof.
        internet.CheckInternetNow(null);
        game.Player.PlayUntil(() => !other.Requests.IsEmpty);
        Assert.Empty(game.Server.Requests);
    }

    [Fact]
    public void A_second_one_removes_itself()
    {
        var second = game.Player.Show(new Element("Second") { new InternetService() });
        Assert.Equal((false, internet), (second.Exists, InternetService.Instance));
    }
}
