/*
 * Connects MQTT clients to the server's broker through a web socket and checks who hears what,
 * while logins, matches and invitations are asked for over HTTP. A topic under i/p is the inbox of
 * the player with that token, one under o/b is the board of a match. Each Game gathers its
 * messages in a queue, and Next and News take them out in the order they came. A test therefore
 * has to read each message it causes, as one left over would turn up at the next check.
 */
namespace Quorvel.Pelliwick.Tests;

using System.Collections.Concurrent;
using MQTTnet;
using MQTTnet.Formatter;
using MQTTnet.Protocol;
using Quorvel.Qson;

public sealed class BrokerTests(RunningServer server) : IClassFixture<RunningServer>
{
    [Fact]
    public async Task A_game_sees_its_own_inbox_and_the_boards_it_knows()
    {
        var (me, other, match) = (await server.LogIn(), await server.LogIn(), Guid.NewGuid());
        using var game = await Connect();
        // Wildcards, the inbox of an unknown token, one without a token and the broker's own
        // topics are refused.
        foreach (
            var topic in new[]
            {
                "#",
                "zubo/prd/i/p/+",
                "zubo/#",
                $"zubo/prd/i/p/{Guid.NewGuid()}",
                "zubo/prd/i/p/",
                "$SYS/broker",
            }
        )
            Assert.Equal(MqttClientSubscribeResultCode.UnspecifiedError, await game.Subscribe(topic));
        Assert.Equal(MqttClientSubscribeResultCode.GrantedQoS1, await game.Subscribe($"zubo/prd/i/p/{me}"));
        // This token belongs to a real player, yet the connection has already taken an inbox of
        // its own and gets no second.
        Assert.Equal(MqttClientSubscribeResultCode.UnspecifiedError, await game.Subscribe($"zubo/prd/i/p/{other}"));
        // The match was never announced to the server: to know the id of a board is enough.
        Assert.Equal(MqttClientSubscribeResultCode.GrantedQoS1, await game.Subscribe($"zubo/prd/o/b/{match}"));

        using var opponent = await Connect();
        // Send waits for the broker's receipt, so the forged message would arrive before the
        // letter. That the letter comes first shows that it was dropped.
        await opponent.Send($"zubo/prd/i/p/{me}", "forged");
        await opponent.Send($"zubo/prd/o/b/{match}", "a letter");
        Assert.Equal("a letter", await game.Next());

        // Tell takes the public id of a player, not the token that names the inbox. The message
        // for the other player goes first, so it would be read first if it came to the wrong
        // inbox.
        await server.Broker.Tell((await server.Ask("Profile/Me", ("token", other)))["Id"].AsGuid(), new() { ["Type"] = 1 });
        await server.Broker.Tell((await server.Ask("Profile/Me", ("token", me)))["Id"].AsGuid(), new() { ["Type"] = 40 });
        Assert.Equal("""{"Type":40}""", await game.Next());
    }

    [Fact]
    public async Task Who_sends_too_much_at_once_is_thrown_out_and_the_others_play_on()
    {
        using var game = await Connect();
        using var opponent = await Connect();
        using var stranger = await Connect();
        var board = $"zubo/prd/o/b/{Guid.NewGuid()}";
        await game.Subscribe(board);
        // 100,000 characters cost the sender the connection, while 50,000 pass, so the limit lies
        // between. The board hears only the second message.
        await Assert.ThrowsAnyAsync<Exception>(() => stranger.Send(board, new string('x', 100_000)));
        await opponent.Send(board, new string('y', 50_000));
        Assert.StartsWith("y", await game.Next());
        Assert.False(stranger.Client.IsConnected);
    }

    [Fact]
    public async Task Strangers_meet_and_friends_answer_invitations()
    {
        using var ana = await Enter();
        using var ben = await Enter();
        var (asked, answered) = (Guid.NewGuid(), Guid.NewGuid());
        // The order counts: ana seeks first, so she is the master and stands first among the
        // players.
        await Seek(ana, "NewMatch", asked);
        await Seek(ben, "NewMatch", answered);
        var match = await ben.News(10);
        Assert.Equal([ana.Player, ben.Player], match["PlayersInfos"].AsRecords(static player => player["Id"].AsGuid()));
        Assert.Equal(
            (ana.Player, answered, 1),
            (match["Master"].AsGuid(), match["RequestId"].AsGuid(), match["LobbyType"].AsInt())
        );
        // Both get the same kind of message, but each with the id of their own request.
        Assert.Equal(asked, (await ana.News(10))["RequestId"].AsGuid());

        // What the first report says counts, even if the player goes on alone and loses.
        foreach (var winner in (Guid[])[ana.Player, ana.Player, ben.Player])
        {
            var end = await server.Ask(
                "Multiplayer/MatchEnded",
                ("token", ana.Token),
                ("match", match["Id"]!),
                ("winner", winner)
            );
            // The reports name ana twice and then ben, and each gets the answer of the first: a
            // streak of 1, neither raised nor lost.
            Assert.Equal((1, 0), (end["VersusCurrentAllTimeWinStreak"].AsInt(), end["Result"].AsInt()));
        }

        // Someone who did not play in the match cannot report its end.
        Assert.False(
            (
                await server.Post(
                    "Multiplayer/MatchEnded",
                    ("token", await server.LogIn()),
                    ("match", match["Id"]!),
                    ("winner", ana.Player)
                )
            ).Ok
        );

        // Friends hear of each other once, and not whenever one of them looks away for a moment.
        await server.Ask("Profile/AddFriend", ("token", ana.Token), ("friendId", ben.Player), ("mutual", "True"));
        // Ana comes, goes and comes back, and ben may hear of it once. A second message would pass
        // for the answer to Notify below and then push a 40 to where ben expects the 30.
        foreach (var sign in (string[])["Ping", "Offline", "Ping"])
            await server.Post("Profile/" + sign, ("token", ana.Token));
        Assert.Equal(ana.Player, (await ben.News(40))["Player"].AsGuid());

        // Who was called while away hears of it, if the caller is still there.
        Assert.True((await server.Post("Multiplayer/Notify", ("token", ana.Token), ("player", ben.Player))).Ok);
        // Ben signs three times, but ana hears of him once: her next message after this one has to
        // be the 31.
        for (var i = 0; i < 3; i++)
            await server.Post("Profile/Ping", ("token", ben.Token));
        Assert.Equal(ben.Player, (await ana.News(40))["Player"].AsGuid());
        Assert.Equal(ana.Player, (await ben.News(40))["Player"].AsGuid());

        await Seek(ana, "Invite", asked, ("player", ben.Player));
        Assert.Equal(ana.Player, (await ben.News(30))["Player"].AsGuid());
        // Only the invited player can accept, even if another knows the id of the request.
        var stranger = await server.Post(
            "Multiplayer/AcceptInvite",
            ("token", await server.LogIn()),
            ("lang", RunningServer.English),
            ("request", asked)
        );
        Assert.False(stranger.Ok);
        await Seek(ben, "DeclineInvite", asked);
        Assert.Equal(asked, (await ana.News(31))["RequestId"].AsGuid());
        // Once declined, the invitation is gone, and the invited player cannot accept it either.
        Assert.False(
            (
                await server.Post(
                    "Multiplayer/AcceptInvite",
                    ("token", ben.Token),
                    ("lang", RunningServer.English),
                    ("request", asked)
                )
            ).Ok
        );

        // The id of a declined request can be used again for a new one.
        await Seek(ana, "Invite", asked, ("player", ben.Player));
        await ben.News(30);
        await Seek(ben, "AcceptInvite", asked);
        // A match by invitation has lobby type 2, one between strangers had 1.
        Assert.Equal(2, (await ana.News(10))["LobbyType"].AsInt());

        // Subscribes to the inbox before the player does anything, so that no message is sent
        // while nobody listens.
        async Task<Game> Enter()
        {
            var game = await Connect();
            game.Token = await server.LogIn();
            game.Player = (await server.Ask("Profile/Me", ("token", game.Token)))["Id"].AsGuid();
            await game.Subscribe($"zubo/prd/i/p/{game.Token}");
            return game;
        }

        // Sends the fields that the routes of a match share and insists that the server agrees.
        // Refusals are therefore tested with Post directly.
        async Task Seek(Game game, string route, Guid request, params (string, object)[] more) =>
            Assert.True(
                (
                    await server.Post(
                        "Multiplayer/" + route,
                        [
                            ("token", game.Token),
                            ("lang", RunningServer.English),
                            ("appVersion", "1.50.0"),
                            ("request", request),
                            .. more,
                        ]
                    )
                ).Ok
            );
    }

    async Task<Game> Connect()
    {
        var game = new Game();
        await game.Client.ConnectAsync(
            new MqttClientOptionsBuilder()
                .WithWebSocketServer(socket => socket.WithUri($"ws{server.Address[4..]}mqtt"))
                .WithProtocolVersion(MqttProtocolVersion.V311)
                .Build()
        );
        return game;
    }

    /// <summary>
    /// A client with its token, its player's id and the messages it has received. The client adds
    /// them on its own threads while a test takes them out, which is why the queue is a
    /// BlockingCollection. It hands them out first in, first out.
    /// </summary>
    sealed class Game : IDisposable
    {
        readonly BlockingCollection<string> messages = [];

        public Game() =>
            Client.ApplicationMessageReceivedAsync += message =>
            {
                messages.Add(message.ApplicationMessage.ConvertPayloadToString());
                return Task.CompletedTask;
            };

        public Guid Token { get; set; }

        public Guid Player { get; set; }

        public IMqttClient Client { get; } = new MqttClientFactory().CreateMqttClient();

        public async Task<MqttClientSubscribeResultCode> Subscribe(string topic)
        {
            // One topic is asked for, so there has to be exactly one result. A refusal comes back
            // as a code and does not throw.
            var answer = await Client.SubscribeAsync(topic, MqttQualityOfServiceLevel.AtLeastOnce);
            return Assert.Single(answer.Items).ResultCode;
        }

        /// <summary>
        /// At this level of service the task ends only with the broker's receipt, so two awaited
        /// messages keep their order.
        /// </summary>
        public Task Send(string topic, string text) =>
            Client.PublishStringAsync(topic, text, MqttQualityOfServiceLevel.AtLeastOnce);

        /// <summary>
        /// TryTake blocks its thread, hence the task. After ten seconds without a message it
        /// throws, so a missing one fails the test and does not hang it.
        /// </summary>
        public Task<string> Next() =>
            Task.Run(() => messages.TryTake(out var message, TimeSpan.FromSeconds(10)) ? message : throw new TimeoutException());

        /// <summary>What the next message says, which has to be of this type.</summary>
        public async Task<Dictionary<string, object?>> News(int type)
        {
            // The message is taken out before its type is checked, so one of another type fails
            // the test at once and is not skipped.
            var message = JsonText.Read(await Next()).AsObject("message");
            Assert.Equal(type, message["Type"].AsInt());
            return message["Payload"].AsObject("payload");
        }

        public void Dispose() => Client.Dispose();
    }
}
