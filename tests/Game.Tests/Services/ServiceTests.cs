/*
 * Gives the service tests their common ground: a running test game, a server that answers from a
 * table, and a record of analytics events. The constructor connects these and stores a player with
 * 20 coins, so a test only fills Answers, calls a service and looks at the database, the events or
 * the sent fields. The services answer through callbacks while the game plays, which is why Ask
 * and WaitFor drive the game forward until something has happened. Dispose ends the game after the
 * test.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using System.Net;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Tests.Api;
using Player = Quorvel.Pelliwick.Domain.Player;

/// <summary>A player who agreed to the terms, a server with prepared answers, and a list of the events that were told.</summary>
public abstract class ServiceTests : IDisposable
{
    /// <summary>
    /// Its 40 coins differ from the 20 of the stored player, so a test can see whether the server's
    /// wallet was taken over.
    /// </summary>
    protected const string Wallet = """{"NextReward":60,"DailyRewardAmount":5,"Coins":40,"Powerups":{"1":2},"Buyer":false}""";

    protected ServiceTests()
    {
        // The table is looked up when a request arrives, so a test may add or change an answer at
        // any point before its call. Keys have no slash at either end.
        Game.Server.Answer = (request, stream) =>
            TestServer.Send(
                stream,
                Answers.TryGetValue(request.Path.Trim('/'), out var records)
                    ? $$"""{"Ok":true,"Status":0,"Message":null,"Msg":null,"Records":{{records}}}"""
                    : """{"Ok":false,"Status":1,"Message":null,"Msg":null,"Records":[]}"""
            );
        // The sinks are static, so every new test points them at its own list. The name given here
        // becomes the first word of each recorded event.
        AnalyticsService.Firebase = new Sink("firebase", Events);
        AnalyticsService.AppsFlyer = new Sink("attribution", Events);
        AnalyticsService.Batches = new Sink("batches", Events);
        AnalyticsService.Initialized = true;
        Save(
            new Player
            {
                Id = Guid.NewGuid(),
                Token = Guid.NewGuid(),
                Coins = 20,
            }
        );
        Save(new GlobalSettings());
    }

    private protected TestGame Game { get; } = new();

    /// <summary>The records that a route answers with; every other one refuses.</summary>
    protected Dictionary<string, string> Answers { get; } = [];

    /// <summary>Such as <c>batches received_coins qtd=5</c>.</summary>
    protected List<string> Events { get; } = [];

    protected static Guid Language => LanguageService.GetLanguage()!.Id;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static void Save<T>(T record) => Database.Instance.Save(record);

    protected static List<T> Stored<T>() => [.. Database.Instance.GetCollection<T>().FindAll()];

    /// <summary>
    /// The answer may come during the call or later; in both cases the game plays until it is
    /// there. The Response is dropped, so tests that need it must pass their own callback.
    /// </summary>
    protected bool Ask(Action<Action<bool, Response?>> question)
    {
        bool? answer = null;
        question((ok, _) => answer = ok);
        Game.Player.PlayUntil(() => answer is not null);
        return answer!.Value;
    }

    /// <summary>Waits until a route was asked this often and its answers have been taken.</summary>
    protected void WaitFor(string route, int times = 1)
    {
        // The count must match exactly and includes earlier requests to the same route. If more
        // have gone out already, the condition does not become true.
        Game.Player.PlayUntil(() => Game.Server.Requests.Count(request => request.Path == "/" + route) == times);
        // The request is listed before its answer has been handled, so the game plays on briefly
        // to let that happen.
        Game.Player.Play(0.2);
    }

    /// <summary>The fields of the last request to a route, without those that all have.</summary>
    protected string Sent(string route) =>
        string.Join(
            '&',
            WebUtility
                .UrlDecode(Game.Server.Requests.Last(request => request.Path == "/" + route).Body)
                .Split('&')
                .Where(static field => !field.StartsWith("token=", StringComparison.Ordinal))
                .Where(static field => !field.StartsWith("claim=", StringComparison.Ordinal))
                .TakeWhile(static field => !field.StartsWith("androidLang", StringComparison.Ordinal))
        );

    sealed class Sink(string name, List<string> events) : IEventSink
    {
        public void Initialize(Guid? playerId) => events.Add($"{name} starts");

        /// <summary>
        /// The two Prepend calls work from the inside out: first the event, then the sink's name,
        /// giving for example "batches received_reward number_coins=20". Parameters keep the order
        /// in which the dictionary lists them.
        /// </summary>
        public void LogEvent(string ev, Dictionary<string, string> parameters) =>
            events.Add(string.Join(' ', parameters.Select(static one => $"{one.Key}={one.Value}").Prepend(ev).Prepend(name)));
    }
}
