/*
 * Pairs players who search, invite each other or meet the house, and counts how their matches end.
 * AddTo binds the requests; searches and accepted invitations all lead to Begin, which records the
 * match and sends the news, and End later checks a result against that record. Most requests are
 * answered with null, as the news travels through the broker. Seekers, invitations and matches
 * live in memory only, under one lock that is released before anybody is told.
 */
namespace Quorvel.Pelliwick.Server.Versus;

using Quorvel.Pelliwick.Server.Content;
using Quorvel.Pelliwick.Server.Messages;
using Quorvel.Pelliwick.Server.Players;
using Quorvel.Pelliwick.Server.Secrets;
using Quorvel.Pelliwick.Server.Web;

/// <summary>Brings two players together, hands them a puzzle, and keeps who won.</summary>
sealed class Matches(PlayerStore players, Broker broker, House house, MatchPuzzles puzzles, Cipher cipher, SharedSecret secret)
{
    const int GameMode = 1;
    const int Stranger = 1,
        Friend = 2;
    const int MatchReady = 10,
        Timeout = 20,
        Invited = 30,
        Declined = 31;
    const int Won = 0,
        Lost = 1,
        Draw = 2;
    /// <summary>
    /// The limit holds for invitations and for matches separately.
    /// </summary>
    const int Remembered = 1000;

    /// <summary>Games give up after half a minute.</summary>
    static readonly TimeSpan LongestSearch = TimeSpan.FromSeconds(25);

    /// <summary>
    /// Guards the three collections below; hold it for every look and change.
    /// </summary>
    readonly Lock gate = new();
    /// <summary>
    /// Holds at most one seeker for a language, since the next one with that language takes the
    /// first out instead of joining.
    /// </summary>
    readonly List<Seeker> waiting = [];
    readonly Dictionary<Guid, Invitation> invitations = [];
    readonly Dictionary<Guid, Match> matches = [];

    public void AddTo(Routes routes)
    {
        routes.Post("Multiplayer/NewMatch", (call, player) =>
            Seek(new(player.Id, call.Id("request"), call.Language, Version(call)))
        );
        routes.Post("Multiplayer/CancelRequest", (call, player) =>
        {
            // The search's timer still runs, but no longer finds its seeker and ends without a
            // word.
            lock (gate)
                waiting.RemoveAll(seeker => seeker.Player == player.Id);
            return null;
        });
        routes.Post("Multiplayer/Invite", (call, player) =>
        {
            // Who has blocked the player does not hear of it, and so never answers.
            var invited = call.Id("player");
            return players.Get(invited)?.Friends.Blocked.Contains(player.Id) == true
                ? null
                : Invite(new(player.Id, call.Id("request"), call.Language, Version(call)), invited);
        });
        routes.Post("Multiplayer/AcceptInvite", (call, player) =>
        {
            // The guest answers with the host's request id, so the news to both carries the same
            // one. Take throws before Begin if the invitation is not this player's.
            var guest = new Seeker(player.Id, call.Id("request"), call.Language, Version(call));
            Begin(Friend, Take(guest.Request, player).Host, guest);
            return null;
        });
        routes.Post("Multiplayer/DeclineInvite", (call, player) =>
        {
            var host = Take(call.Id("request"), player).Host;
            broker.Tell(host.Player, Declined, new() { ["RequestId"] = host.Request });
            return null;
        });

        routes.Post("Multiplayer/Rematch", (_, _) => null);
        routes.Post("Multiplayer/NewPuzzle", (call, _) =>
        {
            // The hash covers the words, the token and sd in exactly this order and spacing, and
            // is checked before a puzzle is drawn.
            call.CheckHash($"{secret.Word("versus.1", 9)}{call.Id("token")}{call.Id("sd")} {secret.Word("versus.2", 13)}");
            return cipher.Encrypt(puzzles.New(call.Language).ToJsonString());
        });
        routes.Post("Multiplayer/MatchEnded", End);
    }

    /// <summary>
    /// Only what parses as a version reaches the other player: "2.10.3" stays as it is, "beta"
    /// becomes empty.
    /// </summary>
    static string Version(Call call) =>
        System.Version.TryParse(call.TextOrNone("appVersion"), out var version) ? $"{version}" : "";

    JsonNode? Seek(Seeker seeker)
    {
        Seeker? other;
        lock (gate)
        {
            // A new search replaces the player's earlier one, which also keeps anybody from being
            // paired with themselves. Finding and removing the other happens under the same lock,
            // so two seekers cannot both get the same partner.
            waiting.RemoveAll(one => one.Player == seeker.Player);
            other = waiting.Find(one => one.Language == seeker.Language);
            if (other is null)
                waiting.Add(seeker);
            else
                waiting.Remove(other);
        }

        // The search runs on by itself, and the request is answered at once. Whoever waited longer
        // becomes the host.
        if (other is null)
            _ = Search(seeker);
        else
            Begin(Stranger, other, seeker);
        return null;
    }

    async Task Search(Seeker seeker)
    {
        await Task.Delay(house.Patience ?? LongestSearch);
        lock (gate)
        {
            // Whoever removes the seeker first decides what becomes of the search: a partner, a
            // cancellation or this timer. Seekers are compared by value, request id included, so
            // an old timer leaves a newer search with another id alone.
            if (!waiting.Remove(seeker))
                return;
        }

        if (house.IsOpen)
            Begin(Stranger, seeker, house.Guest(seeker.Language));
        else
            broker.Tell(seeker.Player, Timeout, new() { ["RequestId"] = seeker.Request });
    }

    JsonNode? Invite(Seeker host, Guid invited)
    {
        // The house accepts at once, so no invitation is kept.
        if (house.IsOpen && house.Has(invited))
        {
            Begin(Friend, host, house.Guest(host.Language, invited));
            return null;
        }

        // Kept before the invited player hears of it, so that even a quick answer finds it.
        lock (gate)
            Keep(invitations, host.Request, new(host, invited));
        broker.Tell(
            invited,
            Invited,
            new()
            {
                ["Player"] = host.Player,
                ["Language"] = host.Language.Id,
                ["RequestId"] = host.Request,
                ["GameMode"] = GameMode,
                ["AppVersion"] = host.Version,
            }
        );
        return null;
    }

    /// <summary>An invitation is answered once, by whom it was meant for.</summary>
    Invitation Take(Guid request, Player player)
    {
        lock (gate)
        {
            // Removal comes last in the chain: a try by the wrong player leaves the invitation
            // open for the right one.
            return
                invitations.TryGetValue(request, out var invitation)
                && invitation.Invited == player.Id
                && invitations.Remove(request)
                ? invitation
                : throw new Refusal(AnswerStatus.Error, "This invitation is no longer open.");
        }
    }

    /// <summary>The host fetches the puzzle and has the first turn.</summary>
    void Begin(int lobby, Seeker host, Seeker guest)
    {
        var id = Guid.NewGuid();
        // Recorded before either player is told, so that a result cannot come for a match not yet
        // known.
        lock (gate)
            Keep(matches, id, new(host.Player, guest.Player, lobby));
        // The guest is served first; when the house plays, Join has been called before the host
        // learns the match's id.
        if (house.Has(guest.Player))
            house.Play(guest.Player, News(guest), broker.Join(id));
        else
            broker.Tell(guest.Player, MatchReady, News(guest));
        broker.Tell(host.Player, MatchReady, News(host));

        // Both read the same news except for RequestId, which is the reader's own. The language is
        // the host's, even if a guest accepted with another.
        JsonObject News(Seeker reader) =>
            new()
            {
                ["Id"] = id,
                ["RequestId"] = reader.Request,
                ["Language"] = host.Language.Id,
                ["Master"] = host.Player,
                ["PlayersInfos"] = new JsonArray([
                    .. new[] { host, guest }.Select(one => new JsonObject { ["Id"] = one.Player, ["AppVersion"] = one.Version }),
                ]),
                ["GameMode"] = GameMode,
                ["LobbyType"] = lobby,
            };
    }

    JsonObject End(Call call, Player player)
    {
        // Whoever is told first that the other one has left may play on alone: what counted stays.
        var id = call.Id("match");
        // The streaks below are read only after this, so that the answer includes the match just
        // counted.
        var result = player.Visit.Once(id, () => Count(player, id, call.IdOrNone("winner")));
        return new()
        {
            ["VersusAllTimeWinStreak"] = player.Versus.Best,
            ["VersusCurrentAllTimeWinStreak"] = player.Versus.Current,
            ["VersusWeekWinStreak"] = player.Versus.WeekBest,
            ["VersusCurrentWeekWinStreak"] = player.Versus.WeekCurrent,
            ["Result"] = result,
            ["Achievements"] = new JsonArray(),
        };
    }

    /// <summary>
    /// An empty winner means a draw, and a missing or unreadable one arrives as empty too. The
    /// match stays recorded, because the other player reports it as well.
    /// </summary>
    int Count(Player player, Guid id, Guid winner)
    {
        Match? match;
        lock (gate)
        {
            if (!matches.TryGetValue(id, out match) || !match.Has(player.Id) || !(winner == Guid.Empty || match.Has(winner)))
                throw new Refusal(AnswerStatus.Error, "The server does not know this match.");
        }

        // Matches between friends leave the streaks alone. One against the house counts if it came
        // from a search, as that begins with Stranger.
        if (match.Lobby == Stranger)
            player.Versus.Count(winner == player.Id, winner == Guid.Empty, player.Now);
        // Seen by the player who asks: if the host won, the host gets 0 and the guest 1; a draw
        // gives both 2.
        return winner == Guid.Empty ? Draw
            : winner == player.Id ? Won
            : Lost;
    }

    // What nobody asks for any more makes room.
    static void Keep<T>(Dictionary<Guid, T> things, Guid id, T thing)
    {
        // The caller holds the lock. Testing for equality is enough, because entries are added
        // only here, one at a time, and the count never passes the limit.
        if (things.Count == Remembered)
            things.Remove(things.Keys.First());
        things[id] = thing;
    }

    internal sealed record Seeker(Guid Player, Guid Request, ContentLanguage Language, string Version);

    sealed record Invitation(Seeker Host, Guid Invited);

    sealed record Match(Guid Host, Guid Guest, int Lobby)
    {
        public bool Has(Guid player) => player == Host || player == Guest;
    }
}
