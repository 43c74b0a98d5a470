/*
 * Exercises dialogs of the alert manager over an open map: a tutorial in pages, a secret message,
 * a puzzle sold for coins and the news. Callbacks write to `told`, which shows what was reported
 * and in which order. Server replies are prepared in `Answers` beforehand, the secret message as
 * an encrypted text within a list, as the client decrypts it.
 */
namespace Quorvel.Pelliwick.Tests.Menus;

using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Util.Api;
using Quorvel.Qson;
using static Quorvel.Pelliwick.Service.SecretMessageService;

/// <summary>Dialogs that explain, sell and tell what is new.</summary>
public sealed class OfferDialogTests : ScreenTests
{
    readonly List<string> told = [];

    public OfferDialogTests()
    {
        Stage<MapSceneData>("Map");
        Open("Map");
    }

    static AlertModalManager Dialogs => AlertModalManager.Instance;

    [Fact]
    public void A_tutorial_is_accepted_on_its_last_page()
    {
        // Nothing is reported on the first two pages. The tap on the third closes the dialog, and
        // "closed" comes before "accepted".
        Dialogs.ShowModalStreakExplanation(() => told.Add("accepted"), () => told.Add("closed"));
        for (var page = 0; page < 3; page++)
        {
            Player.Play(0.6);
            Assert.Empty(told);
            Player.Tap("Button1");
        }
        Assert.Equal(["closed", "accepted"], told);
    }

    /// <summary>
    /// Each status must lead to its own title. For GENERATED the reply does hold a puzzle, yet the
    /// message still cannot be opened and the language is given as the reason.
    /// </summary>
    [Theory]
    [InlineData(SecretMessagePuzzleGenerationStatus.GENERATING, "generating_puzzle")]
    [InlineData(SecretMessagePuzzleGenerationStatus.ERROR, "unavailable_puzzle")]
    [InlineData(SecretMessagePuzzleGenerationStatus.GENERATED, "language_error")]
    public void A_secret_message_that_cannot_be_opened_tells_why_and_the_game_goes_on(
        SecretMessagePuzzleGenerationStatus status,
        string reason
    )
    {
        var id = Guid.NewGuid();
        var puzzle = status == SecretMessagePuzzleGenerationStatus.GENERATED ? Samples.Puzzle(id, id) : "null";
        Answers["SecretMessage/GetPuzzle"] = JsonText.Write(
            new List<object?>
            {
                Crypto.Encrypt(
                    $$"""{"Config":{"Enabled":true,"DailyLimit":5,"Remaining":2,"PuzzleNumberModalSecretMessageTutorial":[]},"SecretMessage":{"SecretMessagePuzzleId":"{{id}}","GenerationStatus":{{(int)status}} },"Puzzle":{{puzzle}} }"""
                ),
            }
        );
        Dialogs.ShowModalSecretMessageReceived($"{id}", () => told.Add("on"));
        Player.Play(0.5);
        Player.Tap("Button1");
        // The first dialog closes at the tap, while the reason appears once the reply has been
        // handled; between the two no dialog is open, hence the wait.
        Assert.False(Dialogs.HasOpenedModals());
        Player.PlayUntil(static () => Dialogs.HasOpenedModals());
        Assert.Equal(Localizable.GetTranslation($"secret_message_modal_{reason}_title"), Dialogs.OpenedModals[^1].Title.Text);
        GameManager.Instance.Back();
        // The game goes on through a single "on", after the dialog with the reason is closed.
        Assert.Equal(["on"], told);
    }

    [Fact]
    public void A_puzzle_opens_when_its_coins_have_been_paid_and_not_before()
    {
        // A price of 30 is more than the player has, so the dialog reports the lack of coins and
        // closes. The price of 20 further down can be paid.
        Dialogs.ShowModalUnlockPuzzle(30, () => told.Add("open"), () => told.Add("no coins"), () => told.Add("closed"));
        Player.Play(0.5);
        Player.Tap("Unlock");
        Assert.Equal(["no coins", "closed"], told);

        told.Clear();
        Dialogs.ShowModalUnlockPuzzle(20, () => told.Add("open"), null, () => told.Add("closed"));
        Player.Play(0.5);
        Player.Tap("Unlock");
        // While the payment is still being shown, neither back nor a second tap has an effect.
        // `told` stays empty until the dialog is gone, and then "open" stands there once, so the
        // puzzle is not opened twice.
        GameManager.Instance.Back();
        Player.Tap("Unlock");
        Assert.Empty(told);
        Player.PlayUntil(static () => !Dialogs.HasOpenedModals());
        Assert.Equal(["open", "closed"], told);
    }

    [Fact]
    public void A_single_new_item_is_shown_at_once_and_its_gift_is_collected_once()
    {
        // Of two stored items one is new. That one is opened directly instead of the list, and
        // being shown is enough for it to count as read.
        News("old", isNew: false, code: "");
        News("gift", isNew: true, code: "ZUBO123");
        Answers["Reward/Claim/RedeemCode"] =
            $$"""[{"PlayerRefresh":{{Wallet}},"Reward":{"ChestContents":[{"Item":1,"Count":20}],"ResultType":1} }]""";
        Dialogs.ShowModalWhatsNew(autoOpened: true);
        Player.Play(0.5);
        Assert.Equal("gift", Player.Find("ExpandedCard/Title").Get<Label>()!.Text);
        Assert.False(new WhatsNewService().HasUnreadNews());
        Player.Tap("CollectReward");
        // The pattern also covers the time before the modal exists, when the property is still
        // null.
        Player.PlayUntil(static () => CollectModalManager.Instance.CollectModal is { BtnCollect.BlocksRaycasts: true });
        GameManager.Instance.Back();
        Player.PlayUntil(static () => CollectModalManager.Instance.CollectModal is null);
        Player.Play(0.1);
        // The button must still exist but be hidden, so that the gift cannot be collected again
        // from the open item.
        Assert.False(Player.Stage.Root.Find("CollectReward")!.ActiveInTree);
        // The list is reached from the single item by its own button, since the dialog did not
        // begin there.
        Player.Tap("MoreNews");
        Player.Play(1);
        Assert.True(Player.Find("Cards/Card").ActiveInTree);
    }

    /// <summary>
    /// A fresh id for each item keeps the two as separate entries. An empty code stands for news
    /// without a gift.
    /// </summary>
    static void News(string title, bool isNew, string code) =>
        Save(
            new NewsItem(
                Guid.NewGuid(),
                Language,
                DateTime.UtcNow,
                null,
                (int)NewsActionType.NONE,
                "",
                title,
                isNew,
                (int)NewsCategory.TIP,
                title,
                "",
                0,
                code,
                false
            )
        );
}
