/*
 * Plays the social screen and the invitations to a duel against prepared server answers. The
 * constructor gives the player a profile, two friends and a multiplayer config, and the tests then
 * open the map and go on from there. An answer is set before the tap that makes the game ask for
 * it, and WaitFor comes before the checks that depend on the request. Sent gives back the request
 * text, so the tests check what was asked as well as what is shown.
 */
namespace Quorvel.Pelliwick.Tests.Menus;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Controller.Social;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

public sealed class SocialScreenTests : ScreenTests, IDisposable
{
    readonly Guid ana = Guid.NewGuid(),
        ben = Guid.NewGuid(),
        eva = Guid.NewGuid();

    public SocialScreenTests()
    {
        // Both neighbours of the social screen are staged empty, so arriving there needs nothing
        // but the scene itself.
        Stage<MapSceneData>("Map");
        Stage<PuzzleMultiplayerSceneData>("PuzzleMultiplayer");
        MultiplayerService.UpdateConfig(new() { Enabled = true });
        Save(new PlayerGrupoAB(new() { ["Multiplayer"] = 2L }));
        Save(
            new MyProfile
            {
                Id = Guid.NewGuid(),
                Username = "Zoë",
                Code = "ZZZZZZZ",
                BlockList = [],
            }
        );
        PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_SOCIAL_AREA);
        // With two dollar signs only double braces insert a value, and the single ones stay as
        // JSON.
        Answers["Profile/Friends"] = $$"""[{"Friends":[{{Json(ana, "Ana")}},{{Json(ben, "Ben")}}]}]""";
        // Ben alone is online, which is why he is expected before Ana although the friends answer
        // names her first.
        Answers["Profile/Friends/OnlineStatus"] = $$"""[{"Friends":[{"Id":"{{ben}}","Online":true}]}]""";
    }

    /// <summary>
    /// Implementing the interface again makes a call through IDisposable land here. The inner
    /// Dispose() is the inherited method and not this one, so nothing recurses, and the config is
    /// put back to its defaults before the base cleans up.
    /// </summary>
    void IDisposable.Dispose()
    {
        MultiplayerService.UpdateConfig(new());
        Dispose();
    }

    static string Json(Guid id, string name) => Samples.Profile(id, ("Username", name));

    /// <summary>
    /// Joins the names in the order in which the rows are found, so comparing this text checks the
    /// sorting as well as the contents.
    /// </summary>
    string Names =>
        string.Join(
            ' ',
            Player
                .Find("FriendsScroll/Content/Friends")
                .GetBelow<ProfileListItemController>()
                .Select(static row => row.Player.CurrentName)
        );

    /// <summary>
    /// The map is opened first and the social screen loaded over it, which gives the stack "Social
    /// Map". The extra second comes after the screen is already visible.
    /// </summary>
    void OpenScreen(bool socialTab = true)
    {
        Open("Map");
        GameManager.Instance.LoadScene(new SocialSceneData(socialTab));
        Arrive("Social");
        Player.Play(1);
    }

    [Fact]
    public void Who_is_there_comes_first_and_a_code_finds_somebody_new()
    {
        OpenScreen(socialTab: false);
        Assert.Equal("Ben Ana", Names);

        // Six characters only bring up the note, and seven are sent. The request holds just
        // ABCDEFG, so the refused text does not stay in front of the new one, and small letters
        // are turned into capitals.
        Player.Tap("Search/Other/Code");
        Player.Type("abcdef");
        Player.Tap("Search/Other/Search");
        Assert.True(Player.Find("Search/Other/Code/Note").Active);
        Player.Type("abcdefg");
        Answers["Profile/Get"] = $"[{Json(eva, "Eva")}]";
        Player.Tap("Search/Other/Search");
        WaitFor("Profile/Get");
        Assert.Equal("code=ABCDEFG", Sent("Profile/Get"));

        Answers["Profile/AddFriend"] = $"[{Json(eva, "Eva")}]";
        Player.Tap("Search/Card/Player/Button");
        WaitFor("Profile/AddFriend");
        Assert.Equal(("Ben Ana Eva", $"friendId={eva}&mutual=True"), (Names, Sent("Profile/AddFriend")));
    }

    [Fact]
    public void The_first_duel_is_explained_and_then_played()
    {
        OpenScreen();
        // The first card is Ben's, as the invited player at the end shows.
        Player.Tap(Player.Find("MiniFriends/List").GetBelow<FriendCardController>().First().DefaultButton);
        Player.Play(1);
        // The tap has not left the social screen yet: an explanation lies over it, and closing
        // that modal is what leads on to the duel.
        Assert.Equal("Social Map", Stack);
        Player.Tap(AlertModalManager.Instance.OpenedModals[^1].BtnClose);
        Arrive("PuzzleMultiplayer");
        Assert.Equal(ben, ((PuzzleMultiplayerSceneData)GameManager.SceneStack.Peek()).PlayerToInvite);
    }

    /// <summary>
    /// One modal, kept in profile, is followed through both states. Its secondary action first asks
    /// for confirmation in a modal on top, reached as OpenedModals[^1], and once the player is
    /// blocked the same button unblocks without a further tap. Blocked and the friend area change
    /// in opposite directions each time.
    /// </summary>
    [Fact]
    public void A_player_who_is_blocked_can_be_reported_and_forgiven()
    {
        OpenScreen();
        var profile = AlertModalManager.Instance.ShowModalOtherPlayerProfile(PlayerProfileService.GetPlayerProfile(ana)!);
        Player.Play(1);
        Player.Tap(profile.SecondaryAction);
        Player.Play(1);
        // The answer carries the whole new block list: Ana's id here, and an empty list when she
        // is forgiven.
        Answers["Profile/Block"] = $$"""[{"BlockList":["{{ana}}"]}]""";
        Player.Tap(AlertModalManager.Instance.OpenedModals[^1].ButtonsContainer.Children[0]);
        WaitFor("Profile/Block");
        Assert.Equal((true, false), (profile.Blocked, profile.FriendAreaContainer.Active));

        Player.Tap("Reasons/multiplayer_report_player_reason_4");
        Answers["Profile/Report/Cheating"] = "[]";
        Player.Tap(AlertModalManager.Instance.OpenedModals[^1].ButtonsContainer.Children[0]);
        WaitFor("Profile/Report/Cheating");
        Answers["Profile/Unblock"] = """[{"BlockList":[]}]""";
        Player.Tap(profile.SecondaryAction);
        WaitFor("Profile/Unblock");
        Assert.Equal((false, true), (profile.Blocked, profile.FriendAreaContainer.Active));
    }

    [Fact]
    public void Who_invites_waits_behind_others_until_one_is_accepted()
    {
        // Marks the versus tutorial as done, unlike in the test of the first duel, where an
        // explanation has to be closed before the scene changes.
        PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_VERSUS_MODE);
        Open("Map");
        foreach (var (friend, name) in ((Guid, string)[])[(ana, "Ana"), (ben, "Ben"), (eva, "Eva")])
        {
            // Each invitation names its sender only by id, so the profile answer is changed to
            // match before the invitation is shown.
            Answers["Profile/Get"] = $"[{Json(friend, name)}]";
            SceneController.Current!.ShowMultiplayerInvitation(
                new PlayInvitation(Guid.NewGuid(), friend, Language, MultiplayerGameMode.VERSUS, "1.0")
            );
            Player.Play(1);
        }
        Assert.StartsWith("Ana", Player.Find("Banner/Text").Get<Label>()!.Text);
        // The loop left Eva's profile as the answer, but Ben is the next in the queue, so his must
        // be in place before Ana is turned down.
        Answers["Profile/Get"] = $"[{Json(ben, "Ben")}]";
        Player.Tap("Banner/Buttons/Reject");
        WaitFor("Multiplayer/DeclineInvite");
        Assert.StartsWith($"player={ana}", Sent("Multiplayer/DeclineInvite"));

        Player.Play(1);
        Assert.StartsWith("Ben", Player.Find("Banner/Text").Get<Label>()!.Text);
        Player.Tap("Banner/Buttons/Accept");
        Arrive("PuzzleMultiplayer");
        // Ana's refusal was the first request, so the second one is Eva's: accepting Ben declines
        // whoever still waits behind him.
        WaitFor("Multiplayer/DeclineInvite", times: 2);
        Assert.StartsWith($"player={eva}", Sent("Multiplayer/DeclineInvite"));
        Assert.Equal(ben, ((PuzzleMultiplayerSceneData)GameManager.SceneStack.Peek()).PlayInvitation!.Opponent);
    }

    [Fact]
    public void Without_duels_one_list_is_left()
    {
        // Replaces the enabled config of the constructor before the screen is opened. The tabs are
        // then gone, and the social list is fully opaque even though the screen was asked for its
        // other tab.
        MultiplayerService.UpdateConfig(new());
        OpenScreen(socialTab: false);
        Assert.Equal(
            (false, 1f),
            (
                ((SocialSceneController)SceneController.Current!).SocialSceneVfx.TabsRect.Active,
                Player.Find("SocialScroll").Get<Group>()!.Alpha
            )
        );
        Assert.True(Player.Find("SocialScroll/Content/Community/Invite").ActiveInTree);
    }
}
