/*
 * Keeps the list of avatars and decides which of them the player may wear. UpdateAvatarConfig
 * downloads the config and the avatars into the local database, and the queries read them back
 * through short sessions. A purchase is settled by the server before it is noted locally, while an
 * avatar earned by progress is written to the local profile without a request here. Local changes
 * to the player's own profile go through ChangeMyProfile, which the friend and block list code
 * uses too.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using PlayerRefresh = Quorvel.Pelliwick.Domain.PlayerRefresh;

// Avatars: free ones, bought ones, and those that the player earns on the way.
public abstract partial class PlayerProfileService
{
    const string AVATARCONTROLLER = "Avatar";
    const string ACTION_BUY_AVATAR = AVATARCONTROLLER + "/Buy";
    const string ACTION_AVATAR_CONFIG = AVATARCONTROLLER + "/Config";

    /// <summary>
    /// A constant, so that it can stand as a pattern in IsAvatarBlocked, where value 3 passes just
    /// like EMBEDDED.
    /// </summary>
    const AvatarUnlockMethod AlsoFree = (AvatarUnlockMethod)3;

    public static bool CheckAvatars() => GetLocalAvatars(true).Count > 0;

    public static void UpdateAvatarConfig(Action<bool, Response?>? callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback?.Invoke(false, null);
            return;
        }
        Fetch(
            ACTION_AVATAR_CONFIG,
            PlayerService.FormOf(player),
            static response =>
            {
                var record = ParseRecord(response, 0)!;
                var config = new AvatarConfig(record["Config"].AsObject());
                var avatars = record["Avatars"].AsRecords(static avatar => new Avatar(avatar));
                ValidateEquippedAvatar();
                // Parsing is done by now, so a record that throws there leaves the stored config
                // and avatars as they were. Both are replaced in one Together call because
                // DefaultAvatarId in the config points into the avatar list.
                Database.Instance.Store.Together(() =>
                {
                    using var session = new Session();
                    session.ReplaceAll([config]);
                    session.ReplaceAll(avatars);
                });
            },
            callback
        );
    }

    public static AvatarConfig GetAvatarConfig()
    {
        using var session = new Session();
        // Until a config has been stored, a fresh one stands in, so callers need no null check.
        return new AvatarConfigRepository(session).GetAvatarConfig() ?? new();
    }

    public static Avatar? GetDefaultAvatar()
    {
        using var session = new Session();
        return new AvatarRepository(session).GetAvatar(GetAvatarConfig().DefaultAvatarId);
    }

    public static List<Avatar> GetLocalAvatars(bool considerPacks)
    {
        using var session = new Session();
        return new AvatarRepository(session).GetPlayerAvatars();
    }

    /// <summary>
    /// Without a local profile a TOKENS avatar counts as blocked, since null is not true. For
    /// PROGRESS the puzzle itself is enough: with NumeroDoPuzzle 41, a player at 40 is blocked and
    /// one at 41 is not. An unlock method without its own case is blocked.
    /// </summary>
    public static bool IsAvatarBlocked(Avatar avatar) =>
        avatar.UnlockMethodEnum switch
        {
            AvatarUnlockMethod.EMBEDDED or AlsoFree => false,
            AvatarUnlockMethod.TOKENS => GetMyLocalProfile()?.PurchasedAvatars.Contains(avatar.Id) != true,
            AvatarUnlockMethod.PROGRESS => PlayerService.MostAdvancedProgressPuzzleNumber() < avatar.NumeroDoPuzzle,
            _ => true,
        };

    /// <summary>Puts another avatar in the place of one that the player may not have.</summary>
    public static void ValidateEquippedAvatar()
    {
        var avatars = GetLocalAvatars(true);
        if (avatars.Count == 0 || GetMyLocalProfile() is not { } profile)
            return;
        // An equipped id that is missing from the local list is treated like a blocked avatar, and
        // goes on to the replacement.
        if (avatars.Find(avatar => avatar.Id == profile.CurrentAvatar) is { } equipped && !IsAvatarBlocked(equipped))
            return;
        // The configured default comes first, then the first EMBEDDED avatar; with neither, the
        // profile stays as it is.
        if (
            (GetDefaultAvatar() ?? avatars.Find(static avatar => avatar.UnlockMethodEnum == AvatarUnlockMethod.EMBEDDED))
            is not { } replacement
        )
            return;
        EditMyProfile(null, replacement.Id, null, null, null, static ok =>
        {
            if (ok)
                AnalyticsService.AvatarChanged("automatic", false);
        });
    }

    public static void BuyAvatar(Guid avatarId, Action<bool> callback) =>
        PowerupService.ConsumirPowerupsAgendados(_ =>
        {
            if (PlayerService.GetPlayer() is not { } player)
            {
                callback(false);
                return;
            }
            var form = PlayerService.FormOf(player);
            form.AddField("avatarId", avatarId);
            var bought = false;
            Fetch(
                ACTION_BUY_AVATAR,
                form,
                response =>
                {
                    var record = ParseRecord(response, 0)!;
                    var avatar = record["AvatarPurchase"].AsObject()["AvatarId"].AsGuid();
                    // An empty id in the answer means that nothing was bought: bought stays false
                    // although the request itself went through.
                    if (avatar == Guid.Empty)
                        return;
                    PlayerService.RefreshPlayer(new PlayerRefresh(record["PlayerRefresh"].AsObject()));
                    ChangeMyProfile(profile => profile.AddPurchasedAvatar(avatar));
                    AnalyticsService.AvatarUnlocked(AvatarUnlockMethod.TOKENS, avatarId, GetAvatarConfig().AvatarCost);
                    // Set last, after player and profile are updated, because the callback reports
                    // this flag and not the success of the request.
                    bought = true;
                },
                (_, _) => callback(bought)
            );
        });

    public static bool ShouldUnlockAvatar(Avatar avatar)
    {
        // Progress is kept by language, so a language must be chosen before this is called.
        var progress = PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id);
        return avatar.UnlockMethodEnum == AvatarUnlockMethod.PROGRESS
            && progress.Mundo >= avatar.ProgressUnlockWorldNumber
            && progress.GrupoDeFases >= avatar.ProgressUnlockGroupIndex;
    }

    /// <summary>
    /// Does not check the progress itself; ShouldUnlockAvatar answers that. The id noted here is
    /// what makes AvatarsToBeUnlockedInWorld leave the avatar out later.
    /// </summary>
    public static void UnlockProgressAvatar(Avatar avatar)
    {
        AnalyticsService.AvatarUnlocked(AvatarUnlockMethod.PROGRESS, avatar.Id, 0);
        ChangeMyProfile(profile => profile.AddUnlockedProgressAvatar(avatar.Id));
    }

    /// <summary>The avatars that wait for the player in this world, by the index of their group.</summary>
    public static Dictionary<int, Avatar> AvatarsToBeUnlockedInWorld(int world)
    {
        using var session = new Session();
        var furthest = PlayerService.MostAdvancedProgressPuzzleNumber();
        var unlocked = GetMyLocalProfile()?.UnlockedProgressAvatars ?? [];
        // With the furthest puzzle at 40, an avatar at 40 still waits and one at 39 is dropped.
        // DistinctBy keeps the first avatar of a group, since ToDictionary throws on a repeated
        // key.
        return new AvatarRepository(session)
            .AvatarsUnlockedInWorld(world)
            .Where(avatar => !unlocked.Contains(avatar.Id) && avatar.NumeroDoPuzzle >= furthest)
            .DistinctBy(static avatar => avatar.ProgressUnlockGroupIndex)
            .ToDictionary(static avatar => avatar.ProgressUnlockGroupIndex);
    }

    public static bool UserHasNewAvatars() => GetLocalAvatars(true).Exists(static avatar => avatar.New);

    public static bool ShouldShowProfileNotifications(bool considerAchievements) =>
        UserHasNewAvatars()
        || considerAchievements && AchievementService.CountClaimableAchievements(LanguageService.GetNumberOfWorlds()) > 0;

    /// <summary>
    /// Loads the stored profile, changes it and saves it whole. Without a local profile the change
    /// is dropped silently, so callers cannot tell from here whether it was applied.
    /// </summary>
    static void ChangeMyProfile(Action<MyProfile> change)
    {
        if (GetMyLocalProfile() is not { } profile)
            return;
        change(profile);
        Database.Instance.Save(profile);
    }
}
