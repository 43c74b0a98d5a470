/*
 * Finds players, keeps their lists of friends and blocked players, and tells friends when someone
 * comes online. Friendship is one-sided: Join adds to the first player's list, and a mutual one
 * takes a second call the other way round. A route that changes another player than the caller
 * hands that one to Visit.Keep. Pings move ThereUntil, the moment up to which a player counts as
 * there, and from its old value decide whether friends or waiting callers get a message through
 * the broker.
 */
namespace Quorvel.Pelliwick.Server.Players;

using Quorvel.Pelliwick.Server.Messages;
using Quorvel.Pelliwick.Server.Web;

/// <summary>Lets players find each other, keep each other as friends, and keep others away.</summary>
sealed class Friends(PlayerStore players, Profiles profiles, Events events, Broker broker)
{
    const int MostAtOnce = 500,
        FriendIsOnline = 40;

    /// <summary>Who was away for less has not come anew.</summary>
    static readonly TimeSpan Absence = TimeSpan.FromMinutes(10);

    static readonly string[] Reports = ["UserName", "InappropriateLanguage", "Harassment", "Cheating", "Other", "Unknown"];

    public void AddTo(Routes routes)
    {
        routes.Post("Profile/Get", (call, _) =>
        {
            // The first field present decides, in the order id, member, code. A code is found even
            // when typed in small letters or with blanks around it.
            var found =
                call.Has("playerId") ? players.Get(call.Id("playerId"))
                : call.Has("facebookId") ? players.WithMember(call.Text("facebookId"))
                : players.WithCode(call.Text("code").Trim().ToUpperInvariant());
            return profiles.Public(call, found ?? throw new Refusal(AnswerStatus.Error, "There is no such player."));
        });
        routes.Post("Profile/Friends", (call, player) =>
        {
            // Members without a player here, and those that Join turns down, are passed over in
            // silence.
            foreach (var member in call.Texts("facebookIds").Take(MostAtOnce))
                if (players.WithMember(member) is { } friend)
                    Join(player, friend);
            return new JsonObject
            {
                ["Friends"] = new JsonArray([
                    .. player
                        .Friends.Players.Select(players.Get)
                        .OfType<Player>()
                        .Select(friend => profiles.Public(call, friend)),
                ]),
            };
        });
        routes.Post("Profile/Friends/OnlineStatus", (call, _) =>
            new JsonObject
            {
                ["Friends"] = new JsonArray([
                    .. call.Texts("ids")
                        .Take(MostAtOnce)
                        .Select(id => Guid.TryParse(id, out var known) ? players.Get(known) : throw Refusal.Wrong("ids"))
                        .OfType<Player>()
                        .Select(other => new JsonObject { ["Id"] = other.Id, ["Online"] = other.SeemsOnline }),
                ]),
            }
        );
        routes.Post("Profile/AddFriend", (call, player) =>
        {
            var friend = Other(call, player, "friendId");
            if (!Join(player, friend))
                throw new Refusal(AnswerStatus.Error, "These two do not want to meet.");
            // Join the other way round writes to the friend's list, so the friend has to be kept
            // as well.
            if (call.Flag("mutual") && Join(friend, player))
                player.Visit.Keep(friend);
            return profiles.Public(call, friend);
        });
        routes.Post("Profile/RemoveFriend", (call, player) =>
        {
            // The id need not belong to a known player: it is taken off the list all the same, and
            // the answer then holds null.
            var id = call.Id("friendId");
            player.Friends.Players.Remove(id);
            return new JsonObject { ["Unfollowed"] = players.Get(id) is { } former ? profiles.Public(call, former) : null };
        });

        routes.Post("Profile/Block", (call, player) =>
        {
            var other = Other(call, player, "player");
            player.Friends.Blocked.Add(other.Id);
            player.Friends.Players.Remove(other.Id);
            // Blocking ends the friendship on both sides; the other player is kept only if their
            // list has changed. Unblocking does not bring the friendship back.
            if (other.Friends.Players.Remove(player.Id))
                player.Visit.Keep(other);
            return Blocked(player);
        });
        routes.Post("Profile/Unblock", (call, player) =>
        {
            player.Friends.Blocked.Remove(call.Id("player"));
            return Blocked(player);
        });
        routes.Post("Profile/Block/List", (_, player) => Blocked(player));
        // The reason is part of the address, so there is one route for each.
        foreach (var reason in Reports)
        {
            routes.Post("Profile/Report/" + reason, (call, player) =>
            {
                events.Write("report", reason, $"{Other(call, player, "reportedPlayer").Id}");
                return null;
            });
        }

        // Three cases: who is still there hears of callers; who comes back more than ten minutes
        // after ThereUntil is announced to friends, if they show themselves online; who comes back
        // after, say, three minutes causes no message, and callers wait for the next ping.
        routes.Post("Profile/Ping", (_, player) =>
        {
            // The game listens by its second sign of life.
            if (player.ThereUntil > player.Now)
                TellOfCallers(player);
            else if (player.ShowsOnline && player.Now - player.ThereUntil > Absence)
                TellFriends(player);
            // Set last, since both cases above judge by the old value.
            player.ThereUntil = player.Now + Player.Silence;
            return null;
        });
        routes.Post("Profile/Offline", (_, player) =>
        {
            // Never moved forward: for a player who is gone already, that would make the absence
            // look shorter to the next ping.
            if (player.ThereUntil > player.Now)
                player.ThereUntil = player.Now;
            return null;
        });
        // There is no phone to send a message to: the friend hears of it in the game.
        routes.Post("Multiplayer/Notify", (call, player) =>
        {
            var friend = Other(call, player, "player");
            // A blocked caller gets the same answer as others and so does not learn of the block.
            // Add is false for a caller who waits already, and then nothing has to be kept.
            if (!friend.Friends.Blocked.Contains(player.Id) && friend.Friends.Callers.Add(player.Id))
                player.Visit.Keep(friend);
            return null;
        });
    }

    void TellFriends(Player player)
    {
        // Only those who have the player on their own list too are told; an id without a player is
        // skipped.
        foreach (var id in player.Friends.Players)
            if (players.Get(id)?.Friends.Players.Contains(player.Id) == true)
                player.Visit.Afterwards(() => TellThatIsThere(player, id));
    }

    void TellOfCallers(Player player)
    {
        // Callers who have gone offline meanwhile get no message, yet Clear drops them with the
        // rest. Each message holds its own caller, so clearing the list does not touch those under
        // way.
        foreach (var caller in player.Friends.Callers.Select(players.Get).OfType<Player>().Where(caller => caller.SeemsOnline))
            player.Visit.Afterwards(() => TellThatIsThere(caller, player.Id));
        player.Friends.Callers.Clear();
    }

    void TellThatIsThere(Player player, Guid listener) =>
        broker.Tell(listener, FriendIsOnline, new() { ["Player"] = player.Id, ["Username"] = player.Name });

    /// <summary>False when one of them has blocked the other.</summary>
    public static bool Join(Player player, Player friend)
    {
        // Nobody can befriend themselves, and a block by either side is enough to refuse.
        if (player.Id == friend.Id || player.Friends.Blocked.Contains(friend.Id) || friend.Friends.Blocked.Contains(player.Id))
            return false;
        // Keeps the list free of doubles. An existing friend still gives true: the result says
        // that the two are friends, not that the list has changed.
        if (!player.Friends.Players.Contains(friend.Id))
            player.Friends.Players.Add(friend.Id);
        return true;
    }

    /// <summary>
    /// Refuses the player's own id as well as an unknown one, so the routes that use it can count
    /// on a second, existing player.
    /// </summary>
    Player Other(Call call, Player player, string field) =>
        call.Id(field) is var id && id != player.Id && players.Get(id) is { } other ? other : throw Refusal.Wrong(field);

    static JsonObject Blocked(Player player) => new() { ["BlockList"] = new JsonArray([.. player.Friends.Blocked]) };
}
