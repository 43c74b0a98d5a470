/*
 * Extends the public profile with the player's own settings, win streaks and lists. When a profile
 * is built from JSON, the base constructor reads the shared part first, and the device's own lists
 * start out empty. UpdateLocalInfo must then carry them over from the stored profile, or they are
 * lost once the new one replaces it.
 */
namespace Quorvel.Pelliwick.Domain;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>The player's own profile. The last four lists are known to this device alone.</summary>
public sealed class MyProfile : PlayerProfile, IMyProfile
{
    const int RecentMatchesKept = 5;

    public MyProfile() { }

    public MyProfile(Dictionary<string, object?> json)
        : base(json)
    {
        HideFacebookProfile = json["Anonymous"].AsBoolean();
        ShowOnlineStatus = json["ShowOnlineStatus"].AsBoolean();
        CurrentWinStreak = json["VersusCurrentWinStreak"].AsInt();
        WeekBestWinStreak = json["VersusWeekBestWinStreak"].AsInt();
        PurchasedAvatars = json["PurchasedAvatars"].AsGuids();
        // The only optional key here: without it the list stays empty, whereas a missing key above
        // throws.
        if (json.TryGetValue("BlockList", out var blocked))
            BlockList = blocked.AsGuids("BlockList");
    }

    public bool ShowOnlineStatus { get; set; } = true;
    public bool HideFacebookProfile { get; set; }
    public int WeekBestWinStreak { get; set; }
    public int CurrentWinStreak { get; set; }
    public List<Guid> PurchasedAvatars { get; set; } = [];
    public List<Guid> BlockList { get; set; } = [];
    public List<Guid> Friends { get; set; } = [];
    public List<Guid> FacebookFriends { get; set; } = [];
    public List<Guid> UnlockedProgressAvatars { get; set; } = [];

    /// <summary>The last opponents, the latest first.</summary>
    public List<Guid> RecentMatches { get; set; } = [];

    /// <summary>Takes what the server does not know over from the stored profile.</summary>
    public void UpdateLocalInfo(MyProfile? oldProfile)
    {
        if (oldProfile is null)
            return;
        // The list itself is taken over, not a copy, so a later change through either profile
        // shows in both. A null list becomes an empty one.
        Friends = oldProfile.Friends ?? [];
        FacebookFriends = oldProfile.FacebookFriends ?? [];
        UnlockedProgressAvatars = oldProfile.UnlockedProgressAvatars ?? [];
        RecentMatches = oldProfile.RecentMatches ?? [];
    }

    public void UpdateWinStreaks(IPlayerStats playerStats)
    {
        CurrentWinStreak = playerStats.CurrentAllTimeWinStreak;
        WeekBestWinStreak = playerStats.BestWeekWinStreak;
        AllTimeBestWinStreak = playerStats.BestAllTimeWinStreak;
    }

    public void AddFriend(Guid friend)
    {
        if (!Friends.Contains(friend))
            Friends.Add(friend);
    }

    public void RemoveFriend(Guid playerId) => Friends.Remove(playerId);

    public void AddPurchasedAvatar(Guid avatarId) => PurchasedAvatars.Add(avatarId);

    public void AddUnlockedProgressAvatar(Guid avatarId) => UnlockedProgressAvatars.Add(avatarId);

    public void EnqueueRecentMatch(Guid player)
    {
        // Removing first moves a known opponent to the front instead of listing him twice: A, B,
        // C, D, E with C becomes C, A, B, D, E.
        RecentMatches.Remove(player);
        RecentMatches.Insert(0, player);
        // One insertion adds at most one entry, so one removal is enough; a sixth entry drops the
        // oldest, at index 5.
        if (RecentMatches.Count > RecentMatchesKept)
            RecentMatches.RemoveAt(RecentMatchesKept);
    }
}
