/*
 * Shows one invitation and reports what the player does with it. Show picks the texts and the
 * analytics event through Describe, fills the buttons and fades the dialog in. The three click
 * handlers report the choice and end in Hide, which fades the dialog out and leaves the rest to
 * Close, where OnClose runs and the object is destroyed. Type and ModalNameForAnalytics are set by
 * Show and decide later what a click reports and where it leads.
 */
namespace Quorvel.Pelliwick.Controller.PuzzlePack;

using Quorvel.Pelliwick.Controller.ClueScanner;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Vfx;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using static Quorvel.Pelliwick.Service.AnalyticsService;

/// <summary>Invites the player to what the game can do for them: other puzzles, or new clues.</summary>
public sealed class ModalInviteToFeatureController : BackableBehaviour
{
    public enum ModalInviteType
    {
        UNKNOWN,
        EASYPACKS,
        EASIERMODE,
        HARDERMODE,
        CLUESCANNER,
        INFORMATIVE,
    }

    const double FadeDuration = 0.5;

    /// <summary>
    /// True from the first Hide on. The buttons can still be pressed during the half second of
    /// fading, and this keeps a second click from reporting again or closing twice.
    /// </summary>
    bool closing;

    public required Group CanvasGroup { get; init; }

    public required Label TitleText { get; init; }

    public required Label ContentText { get; init; }

    public required DefaultButtonTemplate GotoBtn { get; init; }

    public required DefaultButtonTemplate NotNowBtn { get; init; }

    public required RoundButtonTemplate CloseBtn { get; init; }

    public ModalInviteType Type { get; private set; }

    public string ModalNameForAnalytics { get; private set; } = "";

    /// <summary>
    /// Holds the current fade, in or out, so that Hide and Destroyed can stop it.
    /// </summary>
    public Tween? Tween { get; private set; }

    public Action? OnClose { get; private set; }

    public override ContextPriority Priority => ContextPriority.MODAL;

    static bool HasTracks => GrupoABService.CanSeeMultiDifficultyTracks();

    /// <summary>The template to load for an invitation; empty where there is none.</summary>
    public static string ModalInviteByModalType(ModalInviteType type) =>
        type switch
        {
            ModalInviteType.EASYPACKS or ModalInviteType.INFORMATIVE => ResourcesHash.Template.ModalInviteToFeatureGeneric,
            ModalInviteType.EASIERMODE => ResourcesHash.Template.ModalInviteToFeatureEasier,
            ModalInviteType.HARDERMODE => ResourcesHash.Template.ModalInviteToFeatureHarder,
            ModalInviteType.CLUESCANNER => ResourcesHash.Template.ModalInviteToFeatureClueScanner,
            _ => "",
        };

    /// <param name="onClose">Runs once the dialog has faded away.</param>
    public void Show(ModalInviteType type, Action? onFadeComplete, Action? onClose)
    {
        (Type, OnClose) = (type, onClose);
        if (type is ModalInviteType.EASYPACKS)
        {
            // Nobody is invited to these packs any more, but whoever asks waits for an answer.
            onFadeComplete?.Invoke();
            // Runs onClose and destroys the object at once. The dialog has not been shown at this
            // point, so there is nothing to fade.
            Close();
            return;
        }
        Show();
        // Throws for UNKNOWN, which has no texts, just as ModalInviteByModalType has no template
        // for it.
        var (name, title, text, appeared) = Describe(type);
        ModalNameForAnalytics = name;
        TitleText.Text = Localizable.GetTranslation(title);
        ContentText.Text = Localizable.GetTranslation(text);
        CloseBtn.Setup(RoundButtonTemplate.Preset.Close, OnClickClose);
        GotoBtn.Setup(
            Preset.MainActionMedium,
            Localizable.GetTranslation(type is ModalInviteType.CLUESCANNER ? "cscan_modal_btn_ok" : "modal_difficulty_settings"),
            OnClickGoToSettings
        );
        NotNowBtn.Setup(Preset.DismissalMedium, Localizable.GetTranslation("modal_difficulty_later"), OnClickNotNow);
        // Starts from transparent, or the dialog would stand there in full before the fade in.
        CanvasGroup.Alpha = 0;
        Tween = CanvasGroup.FadeTo(1, FadeDuration).Then(() => onFadeComplete?.Invoke());
        appeared();
    }

    /// <summary>
    /// Starts the fade out and returns at once; OnClose and the destruction follow half a second
    /// later.
    /// </summary>
    public override void Hide()
    {
        if (closing)
            return;
        closing = true;
        base.Hide();
        // The dialog may be closed while it is still fading in, and two fades would then pull the
        // same alpha in opposite directions.
        VfxUtils.KillTween(Tween);
        Tween = CanvasGroup.FadeTo(0, FadeDuration).Then(Close);
    }

    /// <summary>
    /// Leads to the clue scanner for CLUESCANNER and to the settings for the other types that are
    /// shown.
    /// </summary>
    public void OnClickGoToSettings()
    {
        if (closing)
            return;
        if (Type is ModalInviteType.CLUESCANNER)
        {
            CsModalInviteLetsGo();
            GameManager.Instance.LoadScene(new ClueScannerSceneData());
            Hide();
            return;
        }
        // Easier mode and the informative invitation are also noted in ModalConfigService; harder
        // mode is not.
        if (Type is ModalInviteType.EASIERMODE)
            ModalConfigService.ModalInviteEasyModeClickedOnGoToSettings();
        if (Type is ModalInviteType.INFORMATIVE)
            ModalConfigService.ModalInviteInformativeClickedOnGoToSettings();
        // Set before LoadSettings, so that the settings menu finds it when it opens.
        SettingsMenuController.ShouldShowHardModeArrow = true;
        // Mirrors the choice of event in Describe, so that each click pairs with its appearance.
        // Without tracks one event serves all types. With them the last branch means EASIERMODE:
        // CLUESCANNER has returned above, and EASYPACKS never gets as far as having buttons.
        if (!HasTracks)
            ModalHardModeAppearedClicked();
        else if (Type is ModalInviteType.INFORMATIVE)
            ModalChangeTrackInformativeClicked();
        else if (Type is ModalInviteType.HARDERMODE)
            ModalHarderTrackAppearedClicked();
        else
            ModalEasierTrackAppearedClicked();
        Hide();
        ModalMenuManager.Instance.LoadSettings(false);
    }

    public void OnClickNotNow()
    {
        if (closing)
            return;
        if (Type is ModalInviteType.CLUESCANNER)
            CsModalInviteNotNow();
        else
            ModalPacksNotNow(ModalNameForAnalytics);
        Hide();
    }

    public void OnClickClose()
    {
        if (closing)
            return;
        if (Type is ModalInviteType.CLUESCANNER)
            CsModalInviteClose();
        else
            ModalPacksClose(ModalNameForAnalytics);
        Hide();
    }

    /// <summary>
    /// Covers destruction from outside in the middle of a fade, whose callbacks would otherwise
    /// reach a dialog that is gone.
    /// </summary>
    protected override void Destroyed() => VfxUtils.KillTween(Tween);

    /// <summary>
    /// Chooses by type and by whether the player has difficulty tracks. HARDERMODE, for example, is
    /// reported as "HarderMode" with tracks and as "HardMode" without, and the texts change with
    /// it. INFORMATIVE keeps its texts and changes the event alone, while CLUESCANNER ignores the
    /// tracks.
    /// </summary>
    static (string Name, string Title, string Text, Action Appeared) Describe(ModalInviteType type) =>
        (type, HasTracks) switch
        {
            (ModalInviteType.EASIERMODE, true) => (
                "EasierMode",
                "modal_invite_change_easy_title",
                "modal_invite_change_text",
                ModalEasierTrackAppeared
            ),
            (ModalInviteType.EASIERMODE, false) => (
                "EasyMode",
                "modal_difficulty_easier_title",
                "modal_difficulty_easier_text",
                ModalHardModeAppeared
            ),
            (ModalInviteType.HARDERMODE, true) => (
                "HarderMode",
                "modal_invite_change_hard_title",
                "modal_invite_change_text",
                ModalHarderTrackAppeared
            ),
            (ModalInviteType.HARDERMODE, false) => (
                "HardMode",
                "modal_difficulty_harder_title",
                "modal_difficulty_harder_text",
                ModalHardModeAppeared
            ),
            (ModalInviteType.CLUESCANNER, _) => ("ClueScanner", "cscan_modal_title", "cscan_modal_text", CsModalInviteAppeared),
            (ModalInviteType.INFORMATIVE, var tracks) => (
                "Informative",
                "modal_invite_change_generic_title",
                "modal_invite_change_text",
                tracks ? ModalChangeTrackInformative : ModalHardModeAppeared
            ),
            _ => throw new ArgumentOutOfRangeException(nameof(type)),
        };

    /// <summary>
    /// Reached at the end of the fade out, or directly from Show for EASYPACKS. The callback comes
    /// first, while the dialog still exists.
    /// </summary>
    void Close()
    {
        OnClose?.Invoke();
        Destroy();
    }
}
