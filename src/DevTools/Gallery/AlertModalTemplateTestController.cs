/*
 * Shows a screen with one button for each dialog of the game, so that every dialog can be opened
 * by hand. Init turns the pairs from List into buttons, and a click runs the action of its pair.
 * Most actions call the dialog manager directly; those that need a template, a book or made-up
 * rewards go through the helpers below. Callbacks do nothing or write to the log, except where a
 * welcome dialog leads to another scene. The only state kept between clicks is the counter for the
 * rewards dialog.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using System.Globalization;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.BookLibrary;
using Quorvel.Pelliwick.Controller.Events;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Controller.Modal.Content;
using Quorvel.Pelliwick.Controller.Modal.Feature;
using Quorvel.Pelliwick.Controller.PuzzlePack;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.View.BookLibrary;
using Quorvel.UI.Debug;
using static Quorvel.Pelliwick.Controller.Modal.AlertModalController;
using static Quorvel.Pelliwick.Controller.PuzzlePack.ModalInviteToFeatureController;

public sealed class AlertModalTemplateTestController : SceneController<AlertModalTemplateTestSceneData>
{
    /// <summary>
    /// The name under which this screen claims the overlay. Show and Hide have to use the same one,
    /// or the overlay would not be released.
    /// </summary>
    const string Owner = "AlertModalTemplateTest";

    /// <summary>
    /// How many kinds of reward the next dialog shows beyond the first. It may reach the number of
    /// kinds, and CollectRewards wraps it before use.
    /// </summary>
    int rewards;

    /// <summary>
    /// Has to be set when the controller is created, since Init fills it at once.
    /// </summary>
    public required BtnDebugContainerController Buttons { get; init; }

    /// <summary>
    /// Asks for the instance at each use instead of keeping it, so a replaced manager would be
    /// picked up.
    /// </summary>
    static AlertModalManager Dialogs => AlertModalManager.Instance;

    public override void Init(AlertModalTemplateTestSceneData data)
    {
        // The buttons appear in the order of the list. Only the actions are stored here; no dialog
        // is built until its button is clicked.
        foreach (var (title, show) in List())
            Buttons.CreateButton(title, show);
        new WhatsNewService().UpdateNewsFeed();
        // Comes last, so that the screen counts as ready only when its buttons exist.
        SetReady();
    }

    /// <summary>The daily chest would lie over the buttons.</summary>
    public override void ShowCollectModal(Action? onNothingToShow) { }

    (string Title, Action Show)[] List() =>
        [
            ("Back", OnBack),
            ("Modal Texto Simples", static () =>
                ShowSimple(
                    Dialogs.BuildText(
                        "Teste Modal - Texto Simples",
                        "modal com texto simples",
                        "texto simples",
                        ModalSize.REGULAR,
                        ModalBackground.OPAQUE
                    ),
                    "texto simples opt 1"
                )
            ),
            ("Modal Conteudo", static () =>
                ShowSimple(
                    Dialogs.BuildContent(
                        "Teste Modal - Conteudo",
                        "modal com conteudo",
                        DialogContents.Update,
                        ModalSize.REGULAR,
                        ModalBackground.OPAQUE
                    ),
                    "conteudo opt 1"
                )
            ),
            ("Rate My App", static () => RateMyAppController.Start(Nothing)),
            ("No Internet Com Retry", static () =>
                Dialogs.ShowNoInternetModal(Tell("no internet com retry OK"), Tell("no internet com retry RETRY"))
            ),
            ("No Internet Sem Retry", static () => Dialogs.ShowNoInternetModal(Tell("no internet sem retry OK"))),
            ("No Internet Só Retry", static () => Dialogs.ShowNoInternetModal(retryCallback: Tell("no internet só retry RETRY"))),
            ("No Internet After Update", static () =>
                Dialogs.ShowNoInternetAfterUpdateModal(retryCallback: Tell("no internet after update RETRY"), errorCode: "42")
            ),
            ("Erro Generico", static () => Dialogs.ShowError()),
            ("Manutencao", Dialogs.ShowMaintenance),
            ("Invite Friends", static () => Dialogs.ShowInviteFriends()),
            ("Facebook Login Specials", static () => Dialogs.ShowFacebookLoginSpecials(0, Nothing)),
            ("Update App", Dialogs.ShowUpdateModal),
            ("Settings", static () => ModalMenuManager.Instance.LoadSettings(false)),
            ("Profile", static () => ModalMenuManager.Instance.LoadProfile(ModalMenuManager.Instance.LoadShop, false)),
            ("Shop", ModalMenuManager.Instance.LoadShop),
            ("Age", static () => ModalAgeController.Show(null)),
            ("Puzzle Feedback", static () => ModalPuzzleFeedbackController.Show(null)),
            ("Modal Invite Easy Mode", () => Invite(ModalInviteType.EASIERMODE)),
            ("Modal Invite Hard Mode", () => Invite(ModalInviteType.HARDERMODE)),
            ("Modal Invite Generic", () => Invite(ModalInviteType.INFORMATIVE)),
            ("Modal Invite Clue Scanner", () => Invite(ModalInviteType.CLUESCANNER)),
            ("Modal New Packs", static () => Dialogs.ShowModalNewPacks()),
            ("Collect Tokens", static () => CollectModalManager.Instance.ShowDailyReward()),
            ("Collect Rewards", CollectRewards),
            ("Come Back", ModalComeBackForDailyRewardController.Present),
            ("Modal out of tokens for puzzle", static () => Dialogs.ShowModalOutOfTokensComplete(Nothing)),
            ("Modal out of coins", static () => Dialogs.ShowModalOutOfCoinsOnlyShop()),
            ("Modal unlock puzzle", static () => Dialogs.ShowModalUnlockPuzzle(10, Nothing, Nothing)),
            ("Modal Friend profile", static () => Dialogs.ShowModalOtherPlayerProfile(new())),
            ("Modal notify other player", static () => Dialogs.ShowModalNotifyOtherPlayer(new() { Username = "Test username" })),
            ("Multiplayer Random", static () => Dialogs.ShowModalMultiplayer()),
            ("Report Player", static () => Dialogs.ShowModalReportPlayer(new() { Username = "HEYO" })),
            ("Block Player", static () => Dialogs.ShowModalBlockUser(Nothing)),
            ("Tutorial secret message", static () => Dialogs.ShowModalSecretMessageTutorial("alert_modal_template_test")),
            ("Streak explanation", static () => Dialogs.ShowModalStreakExplanation()),
            ("Secret message received", static () => Dialogs.ShowModalSecretMessageReceived("", Nothing)),
            ("What's new", static () => Dialogs.ShowModalWhatsNew()),
            ("Recover Streak", static () => Dialogs.ShowModalRecoverStreak(static (_, _) => { })),
            ("Modal Anniversary", static () => Dialogs.ShowModalAnniversary(Nothing)),
            ("Notification", static () =>
                ModalNotificationController.AskIfWantNotify(ModalNotificationController.RegularModalType.DAILY)
            ),
            ("Notification off", static () => ModalNotificationController.AskIfReenableNotification()),
            ("Crossword locked", static () =>
                Dialogs.ShowModalCrosswordPuzzleLocked(
                    DateTimeProvider.Today.Year,
                    DateTimeProvider.Today.Month,
                    1,
                    0,
                    Nothing,
                    null
                )
            ),
            ("Reset progress", Dialogs.ShowResetProgressModal),
            ("Erase data", static () => Dialogs.ShowModalEraseData(Nothing)),
            ("Welcome Events", () => Welcome(WelcomeModalType.EVENTS, Nothing)),
            ("Welcome Today's Crossword", () =>
                Welcome(WelcomeModalType.TODAYSCROSSWORD, static () => GameManager.Instance.LoadScene(new EventsSceneData()))
            ),
            ("Welcome Book Library", () =>
                Welcome(WelcomeModalType.BOOKLIBRARY, static () =>
                    GameManager.Instance.LoadScene(new BookLibrarySceneData(false))
                )
            ),
            ("Book unlocked", ShowBookUnlocked),
            ("Buy book", BuyBook),
        ];

    /// <summary>
    /// For dialogs that want a callback when nothing should follow from it.
    /// </summary>
    static void Nothing() { }

    /// <summary>
    /// Returns an action instead of writing at once, so the line appears only when the dialog calls
    /// back. The text names the button taken: the dialog with retry logs a different line for OK
    /// and for RETRY.
    /// </summary>
    static Action Tell(string what) => () => Log.Write(what);

    /// <summary>
    /// Gives the dialog a single button that does nothing of its own, then presents it. A null
    /// style means DefaultButton; BuyBook passes another.
    /// </summary>
    static void ShowSimple(AlertModalController modal, string button, ModalButtonStyle? style = null)
    {
        modal.AddAction(button, style ?? DefaultButton, Nothing);
        Dialogs.Present(modal);
    }

    /// <summary>
    /// Puts up the overlay and then the invitation whose template belongs to the type. The close
    /// callback is what takes the overlay away again, so it must be handed over with every
    /// invitation.
    /// </summary>
    void Invite(ModalInviteType type)
    {
        OverlayController.Instance.Show(Owner);
        // The controller may sit anywhere below the template's root. First throws if the template
        // for this type holds none.
        SceneCanvas
            .Make(() => Templates.Make(ModalInviteByModalType(type)))
            .GetBelow<ModalInviteToFeatureController>()
            .First()
            .Show(type, static () => OverlayController.Instance.Hide(Owner), null);
    }

    /// <summary>One more each time, up to all kinds.</summary>
    void CollectRewards()
    {
        // The order decides which kinds come first: the first dialog has coins alone, and the last
        // kind appears only in the sixth.
        RewardType[] kinds =
        [
            RewardType.COIN,
            RewardType.POWERUP_REVEAL_LETTER,
            RewardType.POWERUP_REVEAL_WORD,
            RewardType.POWERUP_LETTERS_RAIN,
            RewardType.POWERUP_ANAGRAM,
            RewardType.Revu,
        ];
        // Wraps after the full set: once six kinds were shown the counter is 6, which becomes 0,
        // and the next dialog starts again with coins alone.
        rewards %= kinds.Length;
        // Each kind gets its position as its number, so the third dialog holds 1 coin, 2 of the
        // second kind and 3 of the third. The counter goes up only in the callback; until the
        // dialog calls it, another click shows the same set again.
        CollectModalManager.Instance.ShowWithRewards(
            ClaimType.REWARDED_AD,
            [.. kinds.Take(rewards + 1).Select(static (kind, i) => new ConsumableReward(kind, i + 1))],
            () => rewards++
        );
    }

    /// <summary>
    /// Builds the welcome dialog on the scene's canvas. Setup comes before Show, so that the dialog
    /// has its type and callback by the time it appears.
    /// </summary>
    void Welcome(WelcomeModalType type, Action onClose)
    {
        var welcome = SceneCanvas.Make(ModalWelcomeLiveOpsController.Build);
        welcome.Setup(type, onClose);
        welcome.Show();
    }

    /// <summary>
    /// Presents the first tutorial book as if it had just been unlocked, along with the player's
    /// library. Without any tutorial book the click has no effect.
    /// </summary>
    void ShowBookUnlocked()
    {
        var library = new LibraryService();
        if (library.GetTutorialBooks() is [var book, ..])
            SceneCanvas
                .Make(LibraryTemplates.BookUnlocked)
                .Setup(book, library.GetPlayerBookLibrary(), false, false, false, null);
    }

    /// <summary>
    /// Offers the first tutorial book at its price, in the look of its theme. The button is a
    /// dummy: ShowSimple gives it an empty action, so nothing is bought.
    /// </summary>
    static void BuyBook()
    {
        var library = new LibraryService();
        // The pattern needs at least one book and takes the first; with none, the method ends
        // before any dialog is built.
        if (library.GetTutorialBooks() is not [var book, ..])
            return;
        var modal = Dialogs.BuildContent(
            "Modal confirm buy book",
            Localizable.GetTranslation("modal_confirm_buy_book_title"),
            () => LibraryTemplates.Offer(book, library.GetBookTheme(book.BookThemeId)),
            ModalSize.REGULAR,
            ModalBackground.TRANSLUCENT
        );
        // The cover is loaded into the view inside the finished content, so this has to follow
        // BuildContent. Single insists on exactly one BookView and throws if the offer has none or
        // several.
        modal.Content!.GetBelow<BookView>().Single().LoadCover(book);
        // The price is the button's label, written the same way whatever the language of the
        // device.
        ShowSimple(modal, library.GetBookPrice(book).ToString(CultureInfo.InvariantCulture), RevuButton);
    }
}
