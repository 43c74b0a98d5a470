/*
 * Keeps the player's friends in step with the server and answers questions about them from the
 * local database. The own profile holds lists of ids, and the profiles behind them are stored
 * separately, so a change usually saves the other player's profile first and the id after it.
 * Requests follow one pattern: build a form for the player, store the answer in the first handler,
 * and report to the caller in the second through a captured variable. RefreshFriends decides
 * whether the server is asked and whether the social network is read before that.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Util;

// The player's friends, found by a code or in the social network, and whether they are there.
public abstract partial class PlayerProfileService
{
    const string ACTION_FRIENDS = PROFILECONTROLLER + "/Friends";
    const string ACTION_ONLINE_STATUS = ACTION_FRIENDS + "/OnlineStatus";
    const string ACTION_ADD_FRIEND = PROFILECONTROLLER + "/AddFriend";
    const string ACTION_REMOVE_FRIEND = PROFILECONTROLLER + "/RemoveFriend";

    public static List<PlayerProfile> GetFriendProfiles() => GetProfilesFromIds(GetMyLocalProfile()?.Friends ?? []);

    /// <summary>The last opponents, the latest first.</summary>
    public static List<PlayerProfile> GetRecentMatchesProfiles() => GetProfilesFromIds(GetMyLocalProfile()?.RecentMatches ?? []);

    /// <summary>
    /// Counts ids, not profiles. GetFriendProfiles leaves out ids without a stored profile, so its
    /// list can be shorter than this number.
    /// </summary>
    public static int CountLocalFriends() => GetMyLocalProfile()?.Friends.Count ?? 0;

    /// <summary>
    /// Comparing with true turns a missing local profile into a plain no.
    /// </summary>
    public static bool IsPlayerFriend(Guid playerId) => GetMyLocalProfile()?.Friends.Contains(playerId) == true;

    public static bool IsPlayerFacebookFriend(Guid playerId) => GetMyLocalProfile()?.FacebookFriends.Contains(playerId) == true;

    /// <summary>
    /// Asks the server every five minutes at most; in between, and whenever it fails, the callback gets the friends known here.
    /// </summary>
    public static void RefreshFriends(Action<List<PlayerProfile>> callback, bool forceRefresh)
    {
        // The checks run from cheap to costly: the local list inside the waiting time, the server
        // alone without a login, and the social network followed by the server with one.
        // forceRefresh skips the waiting time but not the login check.
        if (!forceRefresh && !UserDefaultsService.ShouldUpdateFriends())
            callback(GetFriendProfiles());
        else if (!FacebookService.IsLoggedIn)
            GetFriendsFromBackend(null, callback);
        else
            FacebookService.GetUserFriends(
                (friends, _) =>
                {
                    // A failed or empty answer from the social network ends here with the local
                    // friends; the server is not asked then.
                    if (friends is not { Count: > 0 })
                        callback(GetFriendProfiles());
                    else
                        GetFriendsFromBackend(
                            [
                                .. friends
                                    .OfType<Dictionary<string, object?>>()
                                    .Select(static friend => friend.GetValueOrDefault("id") as string)
                                    .OfType<string>()
                                    .Where(static id => id != ""),
                            ],
                            callback
                        );
                }
            );
    }

    /// <param name="facebookIds">Friends in the social network; null when the player is not logged in there.</param>
    public static void GetFriendsFromBackend(List<string>? facebookIds, Action<List<PlayerProfile>> callback)
    {
        // Without a player the answer is an empty list, not the local friends as after a failed
        // request.
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback([]);
            return;
        }
        var form = PlayerService.FormOf(player);
        // Null leaves the field out, which differs from sending a list without entries.
        if (facebookIds is not null)
            form.AddField("facebookIds", facebookIds);
        List<PlayerProfile>? friends = null;
        Fetch(
            ACTION_FRIENDS,
            form,
            response =>
            {
                var received = ParseRecord(response, 0)!["Friends"].AsRecords(static friend => new PlayerProfile(friend));
                // Profiles and id lists are written in one Together call, so that the new ids and
                // the profiles they point to are stored as one step.
                Database.Instance.Store.Together(() =>
                {
                    received.ForEach(Database.Instance.Save);
                    ChangeMyProfile(profile =>
                    {
                        // The received list replaces the old one, so a friend whom the server no
                        // longer names disappears. If it sends A with FacebookId 7 and B without
                        // one, and facebookIds holds 7, Friends becomes A and B and
                        // FacebookFriends just A. When facebookIds is null, FacebookFriends ends
                        // up empty.
                        profile.Friends = received.ConvertAll(static friend => friend.Id);
                        profile.FacebookFriends =
                        [
                            .. received
                                .Where(friend => facebookIds?.Contains(friend.FacebookId ?? "") == true)
                                .Select(static friend => friend.Id),
                        ];
                    });
                });
                // Reached after the answer has been stored, so a failed request does not start a
                // new waiting time.
                UserDefaultsService.SetUpdateTimeForFacebookFriends();
                friends = received;
            },
            (_, _) => callback(friends ?? GetFriendProfiles())
        );
    }

    /// <summary>After a login to the social network, or the end of one.</summary>
    public static void SyncProfileAfterFacebookStatusChange(Action? callback) =>
        RefreshMyProfile(FacebookService.IsLoggedIn, false, (_, _) =>
            RefreshFriends(_ => callback?.Invoke(), forceRefresh: true)
        );

    /// <param name="mutual">The other player gets a friend too.</param>
    public static void AddFriend(Guid friendId, bool mutual, Action<bool, PlayerProfile?>? callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback?.Invoke(false, null);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("friendId", friendId);
        form.AddField("mutual", $"{mutual}");
        PlayerProfile? friend = null;
        Fetch(
            ACTION_ADD_FRIEND,
            form,
            response =>
            {
                friend = new(ParseRecord(response, 0)!);
                // The profile is saved before its id joins the list, because GetFriendProfiles
                // skips an id that has no stored profile.
                Database.Instance.Save(friend);
                ChangeMyProfile(profile => profile.AddFriend(friend.Id));
            },
            (ok, _) => callback?.Invoke(ok, ok ? friend : null)
        );
    }

    public static void RemoveFriend(Guid friendId, Action<bool, PlayerProfile?> callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(false, null);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("friendId", friendId);
        PlayerProfile? former = null;
        Fetch(
            ACTION_REMOVE_FRIEND,
            form,
            response =>
            {
                // The server may accept the request without naming the former friend. Nothing is
                // changed locally then, and former stays null as a sign for the second handler.
                if (ParseRecord(response, 0)!.GetValueOrDefault("Unfollowed").AsDictionary() is not { } unfollowed)
                    return;
                former = new(unfollowed);
                Database.Instance.Save(former);
                // Takes the id out of the list; the profile itself stays stored and can still be
                // found by GetPlayerProfile.
                ChangeMyProfile(profile => profile.RemoveFriend(former.Id));
            },
            (ok, _) =>
            {
                // Success without a name leaves the local list out of date, so the whole list is
                // fetched before the caller hears of it. The caller then gets true with no
                // profile.
                if (ok && former is null)
                    RefreshFriends(_ => callback(true, null), forceRefresh: true);
                else
                    callback(ok, former);
            }
        );
    }

    /// <summary>Asks who of the friends and last opponents is there.</summary>
    public static void UpdatePlayersOnlineStatus(Action<bool>? callback)
    {
        if (PlayerService.GetPlayer() is not { } player || GetMyLocalProfile() is not { } profile)
        {
            callback?.Invoke(false);
            return;
        }
        var form = PlayerService.FormOf(player);
        // Union drops repeated ids: friends A and B with opponents B and C are asked about as A, B
        // and C.
        form.AddField("ids", profile.Friends.Union(profile.RecentMatches).ToList());
        Fetch(
            ACTION_ONLINE_STATUS,
            form,
            static response =>
            {
                foreach (
                    var status in ParseRecord(response, 0)!
                        ["Friends"]
                        .AsRecords(static status => (Id: status["Id"].AsGuid(), Online: status["Online"].AsBoolean()))
                )
                {
                    // A status carries just an id and a flag, too little to make a profile from,
                    // so players without a stored profile are passed over.
                    if (GetPlayerProfile(status.Id) is not { } known)
                        continue;
                    known.Online = status.Online;
                    Database.Instance.Save(known);
                }
            },
            (ok, _) => callback?.Invoke(ok)
        );
    }

    /// <summary>A sign of life.</summary>
    public static void Ping()
    {
        if (PlayerService.GetPlayer() is not { } player)
            return;
        var form = PlayerService.FormOf(player);
        // The ids come from the stored profiles of the social network friends, so a friend without
        // a stored profile is not sent.
        form.AddField(
            "FacebookIds",
            GetProfilesFromIds(GetMyLocalProfile()?.FacebookFriends ?? []).ConvertAll(static friend => friend.FacebookId ?? "")
        );
        Post(PROFILECONTROLLER + "/Ping", form, static _ => { });
    }

    /// <summary>The player leaves.</summary>
    public static void Offline()
    {
        if (PlayerService.GetPlayer() is { } player)
            Post(PROFILECONTROLLER + "/Offline", PlayerService.FormOf(player), static _ => { });
    }

    /// <summary>
    /// Changes the local profile without a request here. From then on UpdatePlayersOnlineStatus
    /// asks about this opponent too.
    /// </summary>
    public static void EnqueueRecentMatch(Guid opponentId) => ChangeMyProfile(profile => profile.EnqueueRecentMatch(opponentId));
}
