/*
 * Leads the player through two states, writing a message and passing on its link. Keys change the
 * typed text, ShowMessage puts it in the letter, and OnClickFinish validates and formats it before
 * SendSecretMessage asks the service for a puzzle. Success stores the link and turns to
 * SEND_MESSAGE, where the share and copy buttons use it; a failure leaves the text for another
 * try. Init must come first, as it wires the buttons and enters EDIT_MESSAGE.
 */
namespace Quorvel.Pelliwick.Controller.SecretMessage;

using System.ComponentModel;
using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Vfx;
using Preset = Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate.Preset;

/// <summary>The player writes a message, and sends the puzzle in which it is hidden.</summary>
public sealed class SecretMessageSceneController
    : SceneController<SecretMessageSceneData>,
        IKeyboardHandler,
        IOptionsMenuEventsHandler
{
    /// <summary>
    /// Blanks do not count as letters. The two sixes must change together, because OnClickFinish
    /// puts LowerMessageLetterLimit into both warnings.
    /// </summary>
    const int LowerMessageLetterLimit = 6,
        UpperMessageLetterLimit = 24,
        MaximumAmountOfWordsPerMessage = 6;
    /// <summary>
    /// A placeholder translation must exist for each number from 1 up to this one.
    /// </summary>
    const int Examples = 3;
    const double FadeTime = 0.25;
    /// <summary>
    /// Show and Hide of the overlay must name the same owner.
    /// </summary>
    const string Owner = nameof(SecretMessageSceneController);

    public enum SceneState
    {
        EDIT_MESSAGE,
        SEND_MESSAGE,
    }

    /// <summary>The descriptions are the keys of the warnings.</summary>
    public enum MessageValidationStates
    {
        /// <summary>
        /// ValidateMessage never returns it; it is only the enum's default value.
        /// </summary>
        UNKNOWN,
        OK,

        [Description("secret_message_creation_least_letter_amount")]
        SHORT_MESSAGE,
        /// <summary>
        /// It has no description, and OnClickFinish sets no text for it. The key handler takes
        /// nothing more once 24 letters are typed.
        /// </summary>
        LONG_MESSAGE,

        [Description("secret_message_creation_max_number_words")]
        TOO_MANY_WORDS,
    }

    /// <summary>
    /// The text is kept raw, with blanks as they were typed, and is emptied when editing begins.
    /// The link is set only when the service has made a puzzle.
    /// </summary>
    string typed = "",
        dynamicLinkToPuzzle = "";
    Tween? fade;

    public required MenuTopController Top { get; init; }

    public required ZuboSpineAnimation Zubo { get; init; }

    public required KeyboardController KeyboardController { get; init; }

    public required Element CreateMessageContent { get; init; }

    public required Element SendMessageContent { get; init; }

    public required Group MessageBackgroundCanvasGroup { get; init; }

    /// <summary>Begins to write when it is tapped.</summary>
    public required Clickable MessageArea { get; init; }

    public required Label MessageText { get; init; }

    public required Caret Caret { get; init; }

    public required Label ExampleText { get; init; }

    public required Label RulesViolationWarning { get; init; }

    public required Label SecretMessageSent { get; init; }

    public required TooltipController CopiedTooltipController { get; init; }

    public required DefaultButtonTemplate FinishButton { get; init; }

    public required DefaultButtonTemplate ShareButton { get; init; }

    public required DefaultButtonTemplate CopyButton { get; init; }

    public required DefaultButtonTemplate CloseButton { get; init; }

    /// <summary>
    /// It changes as the last step of ChangeSceneState, so it keeps its old value when an alert
    /// stops the change.
    /// </summary>
    public SceneState CurrentSceneState { get; private set; }

    /// <summary>As it is sent: one blank between words.</summary>
    public string MessageFormatted { get; private set; } = "";

    public override void Init(SecretMessageSceneData data)
    {
        Top.SetTitle(Localizable.GetTranslation("secret_message_feature_title"));
        var languages = GetService<ILanguageService>();
        // The others offer the letters of known answers alone, so nobody writes messages in them.
        if (!languages.IsCurrentLanguageAsian())
            KeyboardController.Setup(languages.GetPlayerLanguage(), this, hasSpacebar: true);
        FinishButton.Setup(
            Preset.MainActionMedium,
            Localizable.GetTranslation("secret_message_creation_finish_btn"),
            OnClickFinish
        );
        ShareButton.Setup(Preset.MainActionMedium, Localizable.GetTranslation("secret_message_share_btn"), OnClickShare);
        CopyButton.Setup(
            Preset.SecondaryActionSmall,
            Localizable.GetTranslation("secret_message_share_copy_link_btn"),
            OnClickCopyLink
        );
        CloseButton.Setup(Preset.DismissalSmall, Localizable.GetTranslation("secret_message_share_close_btn"), BackToMap);
        MessageArea.Clicked += OnClickMessageArea;
        ChangeSceneState(SceneState.EDIT_MESSAGE);
        SetReady(Zubo.PlayHomeAnimation);
    }

    public override void OnBack()
    {
        if (CurrentSceneState == SceneState.EDIT_MESSAGE)
        {
            BackToMap();
            return;
        }
        // Until the letter has faded out the state is still SEND_MESSAGE, so a second press comes
        // here again and must replace the running fade.
        VfxUtils.KillTween(fade);
        // The state changes while the letter is invisible, a quarter of a second after the press,
        // so the player does not see its words swapped.
        fade = new Sequence()
            .Append(MessageBackgroundCanvasGroup.FadeTo(0, FadeTime))
            .Call(() => ChangeSceneState(SceneState.EDIT_MESSAGE))
            .Append(MessageBackgroundCanvasGroup.FadeTo(1, FadeTime));
    }

    /// <summary>The button at the corner leaves at once, also where the way back leads to the message.</summary>
    void IOptionsMenuEventsHandler.OnClickOptionsMenu() => BackToMap();

    /// <summary>
    /// An empty key takes off the last character, and does nothing to an empty text. At 24 letters
    /// even a blank is refused; below that, blanks are not limited, since FormatMessage folds them
    /// later.
    /// </summary>
    void IKeyboardHandler.OnKeyBoardKeyClick(string key)
    {
        if (key == "")
            typed = typed[..Math.Max(0, typed.Length - 1)];
        else if (LetterCount(typed) < UpperMessageLetterLimit)
            typed += key;
        // Deleting the last character brings the example back and hides the caret.
        ShowMessage(writing: typed != "");
    }

    protected override void Destroyed() => VfxUtils.KillTween(fade);

    /// <summary>
    /// Letters are checked before words, so an empty message is SHORT_MESSAGE. Words are counted by
    /// the blanks between them: six words have five blanks and pass, while "a b c d e f g" has
    /// seven letters and six blanks and gives TOO_MANY_WORDS.
    /// </summary>
    public static MessageValidationStates ValidateMessage(string message) =>
        LetterCount(message) switch
        {
            < LowerMessageLetterLimit => MessageValidationStates.SHORT_MESSAGE,
            > UpperMessageLetterLimit => MessageValidationStates.LONG_MESSAGE,
            _ when FormatMessage(message).Count(static letter => letter == ' ') >= MaximumAmountOfWordsPerMessage =>
                MessageValidationStates.TOO_MANY_WORDS,
            _ => MessageValidationStates.OK,
        };

    /// <summary>
    /// Drops blanks at the ends and folds the rest: "  hi   there " becomes "hi there". A text of
    /// blanks alone becomes empty.
    /// </summary>
    public static string FormatMessage(string message) =>
        string.Join(' ', message.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    static int LetterCount(string message) => message.Count(static letter => letter != ' ');

    /// <summary>
    /// Both checks for editing come before anything is changed, so an early return leaves the text,
    /// the contents and the state as they were. The alert then leads back to the map.
    /// </summary>
    void ChangeSceneState(SceneState newSceneState)
    {
        var editing = newSceneState == SceneState.EDIT_MESSAGE;
        if (editing)
        {
            // This is asked again on the way back from sending, when a message has just been made.
            if (!SecretMessageService.CanCreateSecretMessagePuzzle())
            {
                Tell(
                    "Secret message daily limit reached",
                    "secret_message_modal_daily_limit_text",
                    ErrorCode.SECRET_MESSAGE_DAILY_LIMIT_REACHED,
                    BackToMap
                );
                return;
            }
            if (BaseService.PublicAddress is null)
            {
                Tell("Secret message without readers", "playing_alone_text", "", BackToMap, "playing_alone_title");
                return;
            }
            RulesViolationWarning.Element.Active = false;
            typed = "";
            ExampleText.Text = Localizable.GetTranslation(
                $"secret_message_creation_placeholder_text_{Stage.Random.Next(Examples) + 1}"
            );
            ShowMessage(writing: false);
        }
        else
        {
            SecretMessageSent.Text = MessageFormatted;
            ExampleText.Element.Active = false;
            // It comes back once the player has pressed share or copy.
            CloseButton.Element.Active = false;
        }
        CreateMessageContent.Active = KeyboardController.Element.Active = editing;
        SendMessageContent.Active = SecretMessageSent.Element.Active = !editing;
        MessageText.Element.Active = editing;
        CurrentSceneState = newSceneState;
    }

    /// <summary>
    /// `writing` is not the same as having text: a tap on the empty letter passes true, which hides
    /// the example and shows the caret. The text is set first, so the caret finds the new text when
    /// it is switched on.
    /// </summary>
    void ShowMessage(bool writing)
    {
        MessageText.Text = typed;
        ExampleText.Element.Active = !writing;
        Caret.Element.Active = writing;
    }

    void OnClickMessageArea()
    {
        // A visible example means that writing has not begun; later taps change nothing.
        if (ExampleText.Element.Active)
            ShowMessage(writing: true);
    }

    void OnClickFinish()
    {
        // Both calls stand before the validation, so presses with a refused message are reported
        // too.
        AnalyticsService.EncodedMessageFinish();
        SecretMessageService.RegisterPlayerClickedFinish();
        var state = ValidateMessage(typed);
        RulesViolationWarning.Element.Active = state != MessageValidationStates.OK;
        if (state == MessageValidationStates.OK)
        {
            // It is stored in the property because a retry calls SendSecretMessage directly,
            // without validating again.
            MessageFormatted = FormatMessage(typed);
            SendSecretMessage();
        }
        else if (state is MessageValidationStates.SHORT_MESSAGE or MessageValidationStates.TOO_MANY_WORDS)
            // The least letters and the most words are the same number.
            RulesViolationWarning.Text = string.Format(
                PlayerLocale.Culture,
                Localizable.GetTranslation(state.ToDescriptionString()),
                LowerMessageLetterLimit
            );
    }

    void SendSecretMessage()
    {
        if (!InternetService.Instance.HasInternet())
        {
            ShowNoInternet();
            return;
        }
        OverlayController.Instance.Show(Owner);
        // On failure, a response without internet offers a retry. No response at all, or a failure
        // while there is internet, gives the general alert, after which the player can press
        // finish again.
        SecretMessageService.CreateSecretMessagePuzzle(MessageFormatted, (ok, link, response) =>
        {
            // The overlay must go before the check of Exists, or it would stay up when the player
            // has left the scene meanwhile.
            OverlayController.Instance.Hide(Owner);
            if (!Exists)
                return;
            if (ok)
            {
                dynamicLinkToPuzzle = link!;
                ChangeSceneState(SceneState.SEND_MESSAGE);
            }
            else if (response is null || InternetService.Instance.HasInternet())
                Tell(
                    "Secret message puzzle not generated",
                    "secret_message_modal_puzzle_not_generated",
                    ErrorCode.SECRET_MESSAGE_SEND_ERROR,
                    static () => { }
                );
            else
                ShowNoInternet();
        });
    }

    /// <summary>
    /// `title` and `text` are translation keys, while `name` is passed on untranslated. The code is
    /// empty for the alert about playing alone.
    /// </summary>
    static void Tell(string name, string text, string code, Action after, string title = "secret_message_modal_title") =>
        AlertModalManager.Instance.ShowText(
            name,
            Localizable.GetTranslation(title),
            Localizable.GetTranslation(text),
            after,
            errorCode: code,
            btn1Callback: after,
            btn1Text: Localizable.GetTranslation("pickerview_ok_button")
        );

    /// <summary>
    /// The retry is SendSecretMessage itself, which checks the connection anew, so this alert can
    /// return until there is one.
    /// </summary>
    void ShowNoInternet() =>
        AlertModalManager.Instance.ShowNoInternetModalCustomText(
            static () => { },
            SendSecretMessage,
            Localizable.GetTranslation("secret_message_modal_send_no_internet"),
            ErrorCode.SECRET_MESSAGE_SEND_NO_INTERNET
        );

    void OnClickShare()
    {
        ShareService.SecretMessageInvite(dynamicLinkToPuzzle);
        // No result of the sharing is looked at; the press is enough to offer the way out.
        CloseButton.Element.Active = true;
        AnalyticsService.EncodedMessageShare("native_share");
    }

    void OnClickCopyLink()
    {
        // The clipboard gets the share text made around the link.
        Clipboard.Text = ShareService.GetSecretMessageShareText(dynamicLinkToPuzzle);
        AnalyticsService.EncodedMessageShare("copy_link");
        CopiedTooltipController.OnElementClick(Localizable.GetTranslation("secret_message_share_link_copied_tooltip"));
        CloseButton.Element.Active = true;
    }

    /// <summary>
    /// It calls the base on purpose: this class's own OnBack would return to the editor from
    /// SEND_MESSAGE, and would call itself without end from EDIT_MESSAGE.
    /// </summary>
    void BackToMap() => base.OnBack();
}
