/*
 * Tests the profile opened from the map's top bar: collecting an achievement, editing name and
 * picture, and putting off a newly unlocked picture. The constructor stores the player's profile
 * with one of two avatars chosen and opens the map, so every test starts from there. Server
 * replies come from `Answers`, and the tests compare what the screen shows with what was sent or
 * stored.
 */
namespace Quorvel.Pelliwick.Tests.Menus;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.NavigationBar;
using Quorvel.Pelliwick.Domain;

public sealed class ProfileMenuTests : ScreenTests
{
    static readonly Guid Fox = Guid.NewGuid(),
        Owl = Guid.NewGuid();

    public ProfileMenuTests()
    {
        Stage<MapSceneData>("Map", static () => MenuBars.Of(NavigationBarController.NavigationBarButton.Map));
        Save(
            new MyProfile
            {
                Id = Guid.NewGuid(),
                Username = "Ana",
                CurrentAvatar = Fox,
            }
        );
        Save(new Avatar { Id = Fox, UnlockMethod = 1 });
        Save(new Avatar { Id = Owl, UnlockMethod = 1 });
        Open("Map");
    }

    /// <summary>
    /// The id is built from the number of coins, so the same amount gives the same id. That is how
    /// the claimed version with 20 coins is matched with the unclaimed one listed earlier.
    /// </summary>
    static string Achieved(string id, int coins, bool claimed = false) =>
        Samples.Achievement(id, ("Id", new Guid(coins, 0, 0, new byte[8])), ("Claimed", claimed), ("CoinsReward", coins));

    void OpenProfile()
    {
        Player.Tap("MenuTop/Profile");
        Player.Play(2);
    }

    [Fact]
    public void An_achievement_is_collected_in_the_profile()
    {
        Answers["Achievement/List"] =
            $"[{Achieved("achievement.puzzle.[10]", 20)},{Achieved("achievement.world.[56]", 30)},{Achieved("achievement.facebookconnect", 40)}]";
        OpenProfile();
        // Three achievements are sent, but one row is shown; the reply to the claim below concerns
        // the one with 20 coins.
        var row = Assert.Single(Player.Find("Achievements/List").Children);
        // The first tap ends what is explained on the first visit.
        Player.Tap(row.Find("Claim")!.WorldCentre);
        Player.Tap(row.Find("Claim")!);
        Player.Play(1);
        // No reply is set for the claim yet, so the button stays and a dialog has to be closed
        // first. After the reply is set, the same button works.
        Assert.True(row.Find("Claim")!.Active);
        Player.Tap("Button1");

        Answers["Achievement/ClaimReward"] =
            $$"""[{"Achievements":[{{Achieved("achievement.puzzle.[10]", 20, claimed: true)}}],"Player":{{Wallet}}}]""";
        Player.Tap(row.Find("Claim")!);
        Player.Play(1);
        Assert.Equal((false, true), (row.Find("Claim")!.Active, row.Find("Done")!.Active));
        Assert.Equal(40, PlayerService.GetPlayer()!.Coins);
    }

    [Fact]
    public void Name_and_picture_count_once_they_are_saved()
    {
        OpenProfile();
        Player.Tap("Thumbnail");
        Player.Play(2);
        Player.Tap("NameArea/Name");
        // This name is refused with a note beside the field, and nothing is sent. The shorter one
        // typed next takes its place instead of being added to it.
        Player.Type("Anastasia the Second");
        Player.Tap("Save");
        Assert.True(Player.Find("NameArea/Name/Note").Active);
        Assert.DoesNotContain(Game.Server.Requests, static request => request.Path == "/Profile/Edit");

        Player.Tap("NameArea/Name");
        Player.Type("Nastasia");
        // Fox is the current avatar, so an unselected tile is needed to change it; the last one is
        // Owl, as the request confirms.
        var other = Player
            .Find("Avatars")
            .GetBelow<ProfileThumbnailTemplate>()
            .Last(static tile => tile.Type == ProfileThumbnailTemplate.ThumbnailType.Unselected);
        Player.Tap(other.Element);
        Player.Tap("Save");
        WaitFor("Profile/Edit");
        // The flag is sent twice, in two spellings of its value, and the comparison covers the
        // whole body, so order and spelling both count.
        Assert.Equal($"Username=Nastasia&UseFacebookAvatar=False&avatar={Owl}&UseFacebookAvatar=false", Sent("Profile/Edit"));
        Player.Tap("Button1");
        GameManager.Instance.Back();
        Player.Play(2);
        // Sending alone does not change the name: without a reply set here for the edit, the menu
        // still shows the old one.
        Assert.Equal("Ana", Player.Find("Player/Picture/Name").Get<Label>()!.Text);
    }

    [Fact]
    public void A_new_picture_that_is_put_off_waits_in_the_editor()
    {
        var gone = 0;
        var show = GameManager.Instance.Layers.Menus.Make(ProfileTemplates.PictureUnlocked);
        show.Setup(PlayerProfileService.GetLocalAvatars(true)[0], null, () => gone++, Player.Find("MenuTop/Profile"));
        show.Show();
        Player.Play(4);
        Player.Tap("Later");
        Player.Play(2);
        // "Later" runs the callback once and hides the dialog, but the avatar still counts as new.
        Assert.Equal((1, false, true), (gone, show.Element.Active, PlayerProfileService.UserHasNewAvatars()));
    }
}
