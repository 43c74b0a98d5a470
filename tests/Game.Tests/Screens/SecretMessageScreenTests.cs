/*
 * Checks the screen where a player writes a secret message, sends it and copies its link. The
 * length rules are tested directly on ValidateMessage, the rest through the screen itself. The
 * base class ScreenTests supplies the player, the stored records and the prepared server answers,
 * which are keyed by request path. A test has to save the configuration and set its answers before
 * it opens the screen.
 */
namespace Quorvel.Pelliwick.Tests.Screens;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.SecretMessage;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Tests.Menus;
using static Quorvel.Pelliwick.Controller.SecretMessage.SecretMessageSceneController;

public sealed class SecretMessageScreenTests : ScreenTests
{
    /// <summary>
    /// Remaining is 0 here, so once this answer has come no message is left for the day. The id
    /// ends in 7, which is found again in the copied link.
    /// </summary>
    const string Accepted =
        """[{"Config":{"Enabled":true,"DailyLimit":5,"Remaining":0,"PuzzleNumberModalSecretMessageTutorial":[]},"SecretMessage":{"SecretMessagePuzzleId":"00000000-0000-0000-0000-000000000007","GenerationStatus":1}}]""";

    [Theory]
    [InlineData("HELLO", MessageValidationStates.SHORT_MESSAGE)]
    [InlineData("H E L L O", MessageValidationStates.SHORT_MESSAGE)]
    [InlineData("A B C D E F ", MessageValidationStates.OK)]
    [InlineData("AB CD EF GH IJ KL MN", MessageValidationStates.TOO_MANY_WORDS)]
    [InlineData("ABCDEFGHIJKLMNOPQRSTUVWX", MessageValidationStates.OK)]
    [InlineData("ABCDEFGHIJKLMNOPQRSTUVWXY", MessageValidationStates.LONG_MESSAGE)]
    public void Messages_have_a_length(string message, MessageValidationStates state) =>
        Assert.Equal(state, ValidateMessage(message));

    [Fact]
    public void A_message_is_written_sent_and_copied_as_long_as_some_are_left_for_today()
    {
        Save(new SecretMessageConfig { Enabled = true, RemainingPuzzles = 1 });
        Answers["SecretMessage/Send"] = Accepted;
        Open("SecretMessage");
        var screen = (SecretMessageSceneController)Controller.SceneController.Current!;
        Player.Type("OLA");
        Player.Tap("Finish");
        Assert.True(Player.Find("Warning").ActiveInTree);
        Player.Type("  MEU AMOR TODO MEU SEMPRE E SEMPRE");
        // The field stops at 24 letters, here 3 + 3 + 4 + 4 + 3 + 6 + 1, and drops the rest of
        // what is typed. Blanks are kept as typed.
        Assert.Equal("OLA  MEU AMOR TODO MEU SEMPRE E", screen.MessageText.Text);
        // Seven words would be refused, so the nine characters of the last two words and their
        // blanks are removed, which leaves five.
        for (var i = 0; i < 9; i++)
            Player.Press(Key.Backspace);
        Player.Tap("Finish");
        Player.PlayUntil(() => screen.CurrentSceneState == SceneState.SEND_MESSAGE);
        // The double blank after the first word is reduced to one, both on the screen and in the
        // request.
        Assert.Equal("OLA MEU AMOR TODO MEU", screen.SecretMessageSent.Text);
        Assert.EndsWith("resposta=OLA MEU AMOR TODO MEU", Sent("SecretMessage/Send"), StringComparison.Ordinal);
        // The player cannot close the screen before copying the link, as the button appears only
        // after that.
        Assert.False(screen.CloseButton.Element.ActiveInTree);
        Player.Tap("Copy");
        Assert.EndsWith("puzzleId=00000000-0000-0000-0000-000000000007", Clipboard.Text, StringComparison.Ordinal);
        Assert.True(screen.CloseButton.Element.ActiveInTree);

        // That was the last one for today.
        Player.Press(Key.Back);
        Player.PlayUntil(AlertModalManager.Instance.HasOpenedModals);
    }

    [Fact]
    public void The_button_at_the_corner_leaves()
    {
        Save(new SecretMessageConfig { Enabled = true, RemainingPuzzles = 1 });
        // The map is put below the screen first, so that the corner button has somewhere to return
        // to.
        Stage<MapSceneData>("Map");
        Open("Map");
        GameManager.Instance.LoadScene(new SecretMessageSceneData());
        Arrive("SecretMessage");
        Player.Tap("SettingsButton");
        Arrive("Map");
    }

    [Fact]
    public void Languages_without_messages_say_so()
    {
        Game.GetService<ILanguageService>().SetLanguage(BuiltInLanguages.AsPlayerLanguage("ja"));
        Open("SecretMessage");
        Assert.True(AlertModalManager.Instance.HasOpenedModals());
    }
}
