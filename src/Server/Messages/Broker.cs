/*
 * Runs an MQTT server inside the process and decides who may listen and speak on its topics. It
 * has no endpoint of its own: Serve hands each WebSocket to the entrance, the adapter through
 * which the server gets its clients. Two handlers set in the constructor do the deciding; one
 * notes in inboxes which topic a player subscribed to, the other passes board messages to the Seat
 * of that match. Tell and Seat.Say publish in the server's name. Instances come from Start, since
 * the constructor leaves the server not yet running.
 */
namespace Quorvel.Pelliwick.Server.Messages;

using System.Collections;
using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Threading.Channels;
using System.Threading.RateLimiting;
using MQTTnet;
using MQTTnet.Protocol;
using MQTTnet.Server;
using Quorvel.Pelliwick.Server.Players;
using Quorvel.Pelliwick.Server.Versus;

/// <summary>
/// Carries messages while players play together. Each has an inbox, which only the server fills; the board of a match is
/// open to those who know its id.
/// </summary>
sealed class Broker : IAsyncDisposable
{
    const string Inbox = "zubo/prd/i/p/";
    const string Board = "zubo/prd/o/b/";

    /// <summary>Who reads slower than this many messages loses the oldest.</summary>
    const int MostWaiting = 50;

    readonly PlayerStore players;
    readonly Entrance entrance = new();
    readonly MqttServer server;
    /// <summary>
    /// From player id to the topic subscribed to. Entries stay when a connection ends, and a later
    /// subscription overwrites them.
    /// </summary>
    readonly ConcurrentDictionary<Guid, string> inboxes = [];
    readonly ConcurrentDictionary<Guid, Seat> seats = [];

    /// <summary>Nobody types faster.</summary>
    readonly PartitionedRateLimiter<string> pace = PartitionedRateLimiter.Create<string, string>(static game =>
        RateLimitPartition.GetTokenBucketLimiter(game, static _ => new()
            {
                TokenLimit = 200,
                TokensPerPeriod = 40,
                ReplenishmentPeriod = TimeSpan.FromSeconds(1),
            })
    );

    /// <summary>Marks what the server itself sends.</summary>
    readonly Hashtable own = [];

    Broker(PlayerStore players)
    {
        this.players = players;
        server = new MqttServerFactory().CreateMqttServer(
            new MqttServerOptionsBuilder().WithoutDefaultEndpoint().WithMaxPendingMessagesPerClient(MostWaiting).Build(),
            [entrance]
        );
        server.InterceptingSubscriptionAsync += subscription =>
        {
            subscription.ProcessSubscription = MaySubscribe(subscription.TopicFilter.Topic, subscription.SessionItems);
            if (!subscription.ProcessSubscription)
                subscription.Response.ReasonCode = MqttSubscribeReasonCode.NotAuthorized;
            return Task.CompletedTask;
        };
        server.InterceptingPublishAsync += message =>
        {
            var isBoard = IsTopic(Board, message.ApplicationMessage.Topic, out var match);
            // The server's own messages spend no tokens. A client that was silent may send 200 at
            // once, then about 40 a second; one more costs it the connection, not just the
            // message.
            if (message.SessionItems != own && !pace.AttemptAcquire(message.ClientId).IsAcquired)
            {
                (message.ProcessPublish, message.CloseConnection) = (false, true);
                return Task.CompletedTask;
            }

            // Clients may write to boards only, and nothing retained, which the server would hand
            // to later subscribers. The own mark is compared by reference. A seat hears clients
            // only, so what the house says does not come back to it.
            message.ProcessPublish = message.SessionItems == own || (isBoard && !message.ApplicationMessage.Retain);
            if (!message.ProcessPublish)
                message.Response.ReasonCode = MqttPubAckReasonCode.NotAuthorized;
            else if (isBoard && message.SessionItems != own && seats.TryGetValue(match, out var seat))
                seat.Hear(message.ApplicationMessage.ConvertPayloadToString());
            return Task.CompletedTask;
        };
    }

    public static async Task<Broker> Start(PlayerStore players)
    {
        var broker = new Broker(players);
        await broker.server.StartAsync();
        return broker;
    }

    /// <summary>Carries messages for a game until its connection ends.</summary>
    public Task Serve(WebSocket game) => entrance.Welcome(game);

    /// <summary>Puts a message into a player's inbox; it is lost when the player is not there.</summary>
    public async Task Tell(Guid player, JsonObject message)
    {
        if (inboxes.TryGetValue(player, out var inbox))
            await Publish(inbox, message.ToJsonString());
    }

    /// <inheritdoc cref="Tell(Guid, JsonObject)"/>
    public void Tell(Guid player, int type, JsonObject payload) =>
        _ = Tell(
            player,
            new()
            {
                ["Type"] = type,
                ["MessageTypeName"] = "",
                ["Payload"] = payload,
            }
        );

    /// <summary>Takes a seat at a match for a player of the house.</summary>
    public Seat Join(Guid match) => seats[match] = new(this, match);

    public async ValueTask DisposeAsync()
    {
        // Disposing a seat removes it from seats; Values is a snapshot, so the loop is not
        // disturbed. Completing the channels lets readers of Heard finish.
        foreach (var seat in seats.Values)
            seat.Dispose();
        await server.StopAsync(new MqttServerStopOptions());
        server.Dispose();
    }

    /// <summary>
    /// Passes through the publish handler like a client's message; the own mark lets it through
    /// there, even to an inbox.
    /// </summary>
    Task Publish(string topic, string payload) =>
        server.InjectApplicationMessage(
            new(
                new MqttApplicationMessageBuilder()
                    .WithTopic(topic)
                    .WithPayload(payload)
                    .WithQualityOfServiceLevel(MqttQualityOfServiceLevel.AtLeastOnce)
                    .Build()
            )
            {
                CustomSessionItems = own,
            }
        );

    // Whoever knows the token is the player. One connection, one player; patterns match no topic.
    bool MaySubscribe(string topic, IDictionary session)
    {
        if (IsTopic(Board, topic, out _))
            return true;
        if (
            !IsTopic(Inbox, topic, out var token)
            || players.IdOf(token) is not { } player
            || (session[Inbox] ?? topic) is not string held
            || held != topic
        )
            return false;

        session[Inbox] = topic;
        // Kept as the client spelled it: a Guid also parses in capitals, but MQTT topics are
        // case-sensitive, so a rebuilt topic might miss the subscription.
        inboxes[player] = topic;
        return true;
    }

    /// <summary>
    /// True only when all that follows the prefix is a hyphenated Guid, so a pattern such as
    /// "zubo/prd/o/b/#" fails.
    /// </summary>
    static bool IsTopic(string kind, string topic, out Guid id)
    {
        id = default;
        return topic.StartsWith(kind, StringComparison.Ordinal) && Guid.TryParseExact(topic[kind.Length..], "D", out id);
    }

    public sealed class Seat(Broker broker, Guid match) : IMatchBoard, IDisposable
    {
        /// <summary>
        /// Unbounded, so Hear never holds up the publish handler; after Dispose, TryWrite returns
        /// false and the message is dropped.
        /// </summary>
        readonly Channel<string> heard = Channel.CreateUnbounded<string>();

        public ChannelReader<string> Heard => heard.Reader;

        public void Hear(string message) => heard.Writer.TryWrite(message);

        public Task Say(string message) => broker.Publish($"{Board}{match}", message);

        public void Dispose()
        {
            broker.seats.TryRemove(match, out _);
            heard.Writer.TryComplete();
        }
    }
}
