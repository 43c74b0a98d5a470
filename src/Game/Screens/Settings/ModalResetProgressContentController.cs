/*
 * Makes the player hold a button for three seconds before progress is reset or personal data is
 * erased. Setup chooses texts and action, and the dialog reports the button through
 * UpdateButtonPressStatus. Update fills the bar, and once it is full hides the buttons, shows the
 * overlay and runs the action. The service's reply ends in Answer, which either shows the success
 * text and restarts the game, or raises an alert.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Vfx;

/// <summary>Asks for what cannot be undone: the button of its dialog must be held until a bar is full.</summary>
public sealed class ModalResetProgressContentController : Component
{
    public enum ResetType
    {
        PROGRESS,
        DATA,
    }

    public const float HOLD_DOWN_TIME = 3;

    const string Owner = "ModalResetProgress";

    /// <summary>
    /// This and the two actions are null until Setup, which must run before a press is reported, as
    /// a full bar uses them.
    /// </summary>
    Group? buttonHolder;
    Action<bool>? closeModal;
    Action? onConfirm;
    /// <summary>
    /// The part of the bar that is full, from 0 to 1. Only Fill writes it, so that field and bar
    /// agree.
    /// </summary>
    float filled;
    /// <summary>
    /// `done` stops Update from the moment of confirming until ResetModalElements, so one hold
    /// sends one request.
    /// </summary>
    bool pressed,
        done;
    Tween? tween;

    public required ProgressBar ProgressBar { get; init; }

    /// <summary>The warning.</summary>
    public required Group BeforeContent { get; init; }

    /// <summary>Shown once it is done.</summary>
    public required Group AfterContent { get; init; }

    public required Label BeforeText { get; init; }

    public required Label AfterText { get; init; }

    public static Element Build()
    {
        // The warning leaves 64 free at its foot, as the bar reaches up to 22 + 36 = 58.
        var (before, after) = (
            Kit.Text("", 25, Colour.Ink).On("Text", Place.Inset(10, DialogPicture.SmallHeight + 8, 10, 64)),
            Kit.Text("", 30, Colour.Ink, heavy: true).On("Text", Place.Inset(10, DialogPicture.SmallHeight + 8, 10, 20))
        );
        (before.AutoSize, before.Balanced, after.AutoSize) = (true, true, true);
        var bar = Kit.Bar("Progress", Place.Bottom(22, 32, 36), onPaper: true);
        var content = new ModalResetProgressContentController
        {
            ProgressBar = bar,
            BeforeContent = new(),
            AfterContent = new() { Alpha = 0 },
            BeforeText = before,
            AfterText = after,
        };
        return new("HoldToConfirm", Place.Fill)
        {
            DialogPicture.SmallZubo(),
            new Element("Before", Place.Fill) { content.BeforeContent, before, bar },
            new Element("After", Place.Fill) { content.AfterContent, after },
            content,
        };
    }

    /// <param name="buttonHolder">The buttons of the dialog; they go when the bar is full.</param>
    /// <param name="closeModal">Closes the dialog; takes whether nothing was done.</param>
    /// <param name="onConfirm">Runs when the request is on its way.</param>
    public void Setup(Group buttonHolder, Action<bool> closeModal, ResetType type, Action onConfirm)
    {
        (this.buttonHolder, this.closeModal) = (buttonHolder, closeModal);
        // The joined delegate runs the request first and then the caller's action, without waiting
        // for the reply.
        this.onConfirm = (type == ResetType.DATA ? EraseData : ResetProgress) + onConfirm;
        var (before, after) =
            type == ResetType.DATA
                ? ("erase_data_confirm_warning", "erase_data_success")
                : ("modal_reset_progress_text", "modal_reset_progress_success");
        (BeforeText.Text, AfterText.Text) = (Localizable.GetTranslation(before), Localizable.GetTranslation(after));
        Fill(0);
    }

    public void UpdateButtonPressStatus(bool buttonPressed) => pressed = buttonPressed;

    /// <summary>The player may try again.</summary>
    public void ResetModalElements()
    {
        // The reply can come after the dialog has gone, so its buttons may no longer exist.
        if (buttonHolder is { Exists: true })
            buttonHolder.Element.Active = true;
        pressed = done = false;
        Fill(0);
    }

    protected override void Update()
    {
        if (done)
            return;
        if (filled < 1)
        {
            // At 60 frames a second each frame adds 1/180, and letting go drops the bar to 0 at
            // once. The frame that fills it returns as well; the next one confirms, even if the
            // button was released in between.
            if (pressed || filled > 0)
                Fill(pressed ? filled + (float)Stage.Time.Delta / HOLD_DOWN_TIME : 0);
            return;
        }
        // It is set before the action runs, so that a reply that comes at once can clear it again
        // through ResetModalElements.
        done = true;
        buttonHolder!.Element.Active = false;
        OverlayController.Instance.Show(Owner);
        onConfirm!();
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void ResetProgress() =>
        PlayerService.ResetarProgresso(
            (ok, response) => Answer(ok, response, ErrorCode.RESETPROGRESSMODAL_RESETPROGRESS, ResetModalElements)
        );

    void EraseData()
    {
        AnalyticsService.ModalEraseDataConfAppearedClicked();
        PlayerService.ErasePersonalData(
            (ok, response) =>
            {
                if (ok)
                    AnalyticsService.DataErased();
                // A failed erasure closes the dialog and reports that nothing was done, whereas a
                // failed reset keeps it open for another try.
                Answer(ok, response, ErrorCode.RESETPROGRESSMODAL_ERASEDATA, () => closeModal!(true));
            }
        );
    }

    /// <summary>
    /// The overlay goes in either case, before an alert or the success text appears. The alert
    /// shows the response's own error code if there is a response, and otherwise `code`.
    /// </summary>
    void Answer(bool ok, Response? response, string code, Action onFailure)
    {
        OverlayController.Instance.Hide(Owner);
        if (ok)
            AnimateModalElements(GameManager.Instance.Restart);
        else
            AlertModalManager.Instance.ShowNoInternetModal(onFailure, errorCode: response?.GetErrorCode(code) ?? code);
    }

    void AnimateModalElements(Action onComplete)
    {
        VfxUtils.KillTween(tween);
        // The warning is gone at 0.25 seconds and the success text is full at 0.55, which leaves
        // about 1.45 seconds to read it. The dialog closes before the restart.
        tween = new Sequence()
            .Insert(0, BeforeContent.FadeTo(0, 0.25))
            .Insert(0.3, AfterContent.FadeTo(1, 0.25))
            .CallAt(2, () =>
            {
                closeModal!(false);
                onComplete();
            });
    }

    /// <summary>
    /// A long frame can add more than is left, so the value is cut at 1.
    /// </summary>
    void Fill(float part) => ProgressBar.Value = filled = MathF.Min(1, part);
}
