/*
 * Checks the player's own profile and the rules for which avatars may be worn. StoreAvatars puts
 * one free, one purchasable and one progress avatar into the database, and IsBlocked asks the
 * service about them by id. The tests then change what the rules depend on, which is the stored
 * profile, the progress or the server's answer, and ask again. Profile builds the server's side,
 * where the list of purchased avatars is the part that matters.
 */
namespace Quorvel.Pelliwick.Tests.Services;

using System.Text.Json.Nodes;
using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.Domain;

public sealed class ProfileTests : ServiceTests
{
    readonly Guid free = Guid.NewGuid(),
        dear = Guid.NewGuid(),
        earned = Guid.NewGuid();

    /// <summary>
    /// The bought list is always written, even when empty, so an answer built here can also take
    /// purchases away.
    /// </summary>
    static string Profile(Guid avatar, params Guid[] bought) =>
        $"[{Samples.OwnProfile(("Avatar", avatar), ("PurchasedAvatars", new JsonArray([.. bought])))}]";

    void StoreAvatars()
    {
        Save(new Avatar { Id = free, UnlockMethod = 1 });
        Save(new Avatar { Id = dear, UnlockMethod = 2 });
        // Opens at world 2, group 1, the exact position that the progress saved in the avatar test
        // reaches.
        Save(
            new Avatar
            {
                Id = earned,
                UnlockMethod = 4,
                ProgressUnlockWorldNumber = 2,
                ProgressUnlockGroupIndex = 1,
            }
        );
    }

    /// <summary>
    /// StoreAvatars must have run before, because Find gives null for an id that is not stored and
    /// the ! only quiets the compiler.
    /// </summary>
    static bool IsBlocked(Guid id) =>
        PlayerProfileService.IsAvatarBlocked(PlayerProfileService.GetLocalAvatars(true).Find(avatar => avatar.Id == id)!);

    [Fact]
    public void An_edited_profile_keeps_what_only_this_device_knows()
    {
        var friend = Guid.NewGuid();
        Save(
            new MyProfile
            {
                Id = Guid.NewGuid(),
                Friends = [friend],
                PurchasedAvatars = [dear],
            }
        );
        // With nothing to change the request still goes out, carrying no fields of its own, and
        // fails because no answer is prepared yet.
        Assert.False(
            Ask(static callback => PlayerProfileService.EditMyProfile("", Guid.Empty, null, null, null, ok => callback(ok, null)))
        );
        Assert.Equal("", Sent("Profile/Edit"));
        Answers["Profile/Edit"] = Profile(free);
        Assert.True(
            Ask(callback => PlayerProfileService.EditMyProfile("Ana", free, true, null, false, ok => callback(ok, null)))
        );
        // Choosing an avatar adds its own UseFacebookAvatar=false after the value passed by the
        // caller, so the field appears twice. The null argument sends nothing.
        Assert.Equal(
            $"Username=Ana&UseFacebookAvatar=True&avatar={free}&UseFacebookAvatar=false&ShowOnlineStatus=False",
            Sent("Profile/Edit")
        );
        var profile = Stored<MyProfile>().Single();
        // The friend stays although the profile was rewritten from the answer. The purchased list
        // does follow the server: its empty list replaces the one that held dear.
        Assert.Equal(("Ana", friend, 0), (profile.CurrentName, profile.Friends.Single(), profile.PurchasedAvatars.Count));
    }

    [Fact]
    public void Avatars_are_free_bought_or_earned_in_any_language()
    {
        StoreAvatars();
        Answers["Profile/Me"] = Profile(free);
        Assert.True(Ask(PlayerProfileService.CreateMyProfile));
        Assert.Equal((false, true, true), (IsBlocked(free), IsBlocked(dear), IsBlocked(earned)));

        // The progress is saved under a random language id, which shows that it need not be the
        // current language.
        Save(new Progresso(Guid.NewGuid()) { Mundo = 2, GrupoDeFases = 1 });
        Assert.False(IsBlocked(earned));
        // The index 1 matches the avatar's ProgressUnlockGroupIndex. The avatar is already usable
        // here, but remains listed until UnlockProgressAvatar has been called for it.
        Assert.Equal(earned, PlayerProfileService.AvatarsToBeUnlockedInWorld(2)[1].Id);
        PlayerProfileService.UnlockProgressAvatar(PlayerProfileService.AvatarsToBeUnlockedInWorld(2)[1]);
        Assert.Empty(PlayerProfileService.AvatarsToBeUnlockedInWorld(2));

        bool Buy() => Ask(callback => PlayerProfileService.BuyAvatar(dear, ok => callback(ok, null)));
        // The envelope says Ok, but the purchase names a different avatar from the one asked for,
        // so the buy must count as failed.
        Answers["Avatar/Buy"] = $$"""[{"AvatarPurchase":{"AvatarId":"{{Guid.Empty}}"},"PlayerRefresh":{{Wallet}}}]""";
        Assert.False(Buy());
        Answers["Avatar/Buy"] = $$"""[{"AvatarPurchase":{"AvatarId":"{{dear}}"},"PlayerRefresh":{{Wallet}}}]""";
        Assert.True(Buy());
        Assert.Equal((false, 40), (IsBlocked(dear), PlayerService.GetPlayer()!.Coins));
        Assert.Contains($"batches avatar_unlocked unlock_method=tokens avatar_id={dear} cost=10", Events);
    }

    [Fact]
    public void An_avatar_that_the_player_may_not_have_is_replaced()
    {
        // Without stored avatars or a profile there is nothing to validate, so no request may
        // leave.
        PlayerProfileService.ValidateEquippedAvatar();
        Assert.Empty(Game.Server.Requests);
        StoreAvatars();
        Save(new MyProfile { Id = Guid.NewGuid(), CurrentAvatar = dear });
        Answers["Profile/Edit"] = Profile(free);
        PlayerProfileService.ValidateEquippedAvatar();
        // The call has no callback to wait on, so the test watches for the request and lets its
        // answer be stored. Otherwise the second validation would still see the blocked avatar.
        WaitFor("Profile/Edit");
        Assert.Equal($"avatar={free}&UseFacebookAvatar=false", Sent("Profile/Edit"));
        PlayerProfileService.ValidateEquippedAvatar();
        Assert.Single(Game.Server.Requests);
        Database.Instance.DeleteAll<Avatar>();
        Assert.False(PlayerProfileService.CheckAvatars());
    }
}
