/*
 * Opens the scanner and handles its modals, buttons and blocking of input. Init asks the service
 * for clues, and Begin sets up the keyboard, the panel and the first clue beneath the terms or the
 * welcome. From there the clues go round between solving and rating until the scanner is complete,
 * when ShowSingle gives its thanks and the button leads back. Answers of the service may come when
 * the screen has gone, so callbacks check Exists before they touch anything.
 */
namespace Quorvel.Pelliwick.Controller.ClueScanner;

using Quorvel.Pelliwick.Controller.Keyboard;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Vfx;
using Preset = Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate.Preset;
using Scanner = Quorvel.Pelliwick.Domain.ClueScanner;

/// <summary>The player solves new clues, one after the other, and says how they are.</summary>
public sealed partial class ClueScannerSceneController : SceneController<ClueScannerSceneData>
{
    /// <summary>
    /// Shared by the modals, the keyboard and the hiding of the panel, so that keyboard and panel
    /// change places in step.
    /// </summary>
    const float FadeTime = 0.25f;

    ILanguageService languages = null!;

    public required MenuTopController Top { get; init; }

    /// <summary>Is glad of every solved clue.</summary>
    public required ZuboSpineAnimation Zubo { get; init; }

    public required KeyboardController Keyboard { get; init; }

    /// <summary>
    /// Only fades the keyboard; whether it is there at all is up to Keyboard.Element.Active.
    /// </summary>
    public required Group KeyboardGroup { get; init; }

    /// <summary>Receives the row of the clue.</summary>
    public required Element CifraContainer { get; init; }

    /// <summary>
    /// Holds the light overlays that ShowRight lays over the cells.
    /// </summary>
    public required Element SlotAnimationContainer { get; init; }

    public required RateCifraController RateCifra { get; init; }

    public required Group ModalTerms { get; init; }

    public required Group ModalSingle { get; init; }

    public required Label ModalSingleText { get; init; }

    public required Label TextReviewCounter { get; init; }

    public required Label TextCifraHint { get; init; }

    public required DefaultButtonTemplate RevealBtn { get; init; }

    public required DefaultButtonTemplate SkipBtn { get; init; }

    public required DefaultButtonTemplate AgreeBtn { get; init; }

    public required DefaultButtonTemplate BackBtn { get; init; }

    public required DefaultButtonTemplate StartBtn { get; init; }

    public required DefaultButtonTemplate FinishBtn { get; init; }

    /// <summary>Lies over everything while nothing may be touched.</summary>
    public required Element InputBlocker { get; init; }

    /// <summary>
    /// Null until Begin, so nothing that reads it may run before the clues have arrived.
    /// </summary>
    public Scanner ClueScanner { get; private set; } = null!;

    /// <summary>
    /// Read from the element itself, so flag and blocker can't disagree.
    /// </summary>
    public bool InputBlocked => InputBlocker.Active;

    public override void Init(ClueScannerSceneData data)
    {
        languages = GetService<ILanguageService>();
        SoundManager.Instance?.SwitchMusic(Musics.GAMEPLAY_COOL, savePrevious: false);
        Top.SetTitle(Localizable.GetTranslation("cscan_title"));
        SetupButtons();
        ClueScannerService.GetCifrasToReview(
            (scanner, response) =>
            {
                // The player may have left while the request was running.
                if (!Exists)
                    return;
                // No scanner means that the request failed. The response can be missing as well,
                // and then the general code stands in for the server's.
                if (scanner is null)
                    ShowNoInternet(
                        response?.GetErrorCode(ErrorCode.CLUE_SCANNER_GET_CIFRAS_ERROR) ?? ErrorCode.CLUE_SCANNER_GET_CIFRAS_ERROR
                    );
                else if (scanner.Complete || scanner.Cifras.Count == 0)
                    SetReady(TellNothingToRate);
                else
                    Begin(scanner);
            }
        );
    }

    public void OnClickReadMore() => Links.Open(ClueScannerService.GetReadMoreUrl());

    void Begin(Scanner scanner)
    {
        // Must be set first, as the setup of the clue below reads it.
        ClueScanner = scanner;
        if (scanner.AgreementAccepted)
            ShowSingle(start: true, animated: false);
        else
            ShowTerms();
        // The answers are passed only for Asian languages, where SetupCifra later picks an
        // alphabet by the index of the clue.
        Keyboard.Setup(
            languages.GetPlayerLanguage(),
            this,
            languages.IsCurrentLanguageAsian() ? [.. scanner.Cifras.Select(static clue => clue.RespostaNormalizada)] : null
        );
        RateCifra.Init(this, complete: false);
        // Comes after the keyboard and the panel are set up, since it uses both. The clue thus
        // already lies ready behind the modal.
        SetupClueScanner();
        SetReady(Zubo.PlayPackComplete);
    }

    void SetupButtons()
    {
        RevealBtn.Setup(Preset.SecondaryActionSmall, Localizable.GetTranslation("cscan_review_btn_reveal"), OnClickReveal);
        SkipBtn.Setup(Preset.SkipSmallPink, Localizable.GetTranslation("cscan_review_btn_skip"), OnClickSkip);
        AgreeBtn.Setup(Preset.MainActionMedium, Localizable.GetTranslation("cscan_agreement_agree"), OnClickAcceptTerms);
        BackBtn.Setup(Preset.DismissalMedium, Localizable.GetTranslation("cscan_agreement_cancel"), OnClickDenyTerms);
        StartBtn.Setup(Preset.MainActionMedium, Localizable.GetTranslation("cscan_welcome_btn_continue"), OnClickOkIntro);
        FinishBtn.Setup(
            Preset.MainActionMedium,
            Localizable.GetTranslation("cscan_congratulations_btn_close"),
            OnClickOkThankYou
        );
        // Skip belongs to the review; ShowReviewMode brings it in.
        SkipBtn.Element.Active = false;
    }

    /// <summary>
    /// A plain switch, not a counter: one call with false releases the input, however many calls
    /// blocked it before.
    /// </summary>
    void BlockInput(bool block) => InputBlocker.Active = block;

    void ShowTerms()
    {
        AnalyticsService.CsModalDisclaimerAppeared();
        ModalTerms.Element.Active = true;
    }

    void OnClickAcceptTerms()
    {
        // Keeps the player from pressing again while the server is asked.
        BlockInput(true);
        ClueScannerService.Accept(
            (ok, response) =>
            {
                if (!Exists)
                    return;
                // Released on success and failure alike. After a failure the terms stay open
                // behind the error.
                BlockInput(false);
                if (!ok)
                {
                    ShowNoInternet(
                        response?.GetErrorCode(ErrorCode.CLUE_SCANNER_ACCEPT_ERROR) ?? ErrorCode.CLUE_SCANNER_ACCEPT_ERROR
                    );
                    return;
                }
                // Marked only once the server has agreed, so a failed request leaves the agreement
                // open.
                ClueScanner.Accept();
                AnalyticsService.CsModalDisclaimerAgree();
                ClueScannerService.EnteredClueScanner();
                HideModal(ModalTerms);
            }
        );
    }

    void OnClickDenyTerms()
    {
        AnalyticsService.CsModalDisclaimerBack();
        OnBack();
    }

    /// <param name="start">Welcomes the player; else thanks for the day's work.</param>
    void ShowSingle(bool start, bool animated)
    {
        if (start)
            AnalyticsService.CsModalWelcomeAppeared();
        else
            AnalyticsService.CsModalCongratsAppeared();
        // The prefix of both texts, for example "cscan_welcome_greeting" and "cscan_welcome_text".
        var key = start ? "cscan_welcome" : "cscan_congratulations";
        ModalSingleText.Text =
            $"{Localizable.GetTranslation(key + "_greeting")}\n\n<size=80%>{Localizable.GetTranslation(key + "_text")}";
        (StartBtn.Element.Active, FinishBtn.Element.Active) = (start, !start);
        ModalSingle.Element.Active = true;
        // Set in both cases, because HideModal leaves the group at 0 after the welcome, and the
        // same modal returns for the thanks.
        ModalSingle.Alpha = animated ? 0 : 1;
        // Without a fade this releases the input at once; with one, the callback below does so.
        // That also ends the block that the last rating began.
        BlockInput(animated);
        if (animated)
            ModalSingle.FadeTo(1, FadeTime).Then(() => BlockInput(false));
    }

    void OnClickOkIntro()
    {
        AnalyticsService.CsModalWelcomeClick();
        ClueScannerService.EnteredClueScanner();
        HideModal(ModalSingle);
    }

    void OnClickOkThankYou()
    {
        AnalyticsService.CsModalCongratsClick();
        OnBack();
    }

    /// <summary>
    /// The modal stays active until it is transparent, and the block keeps its buttons from being
    /// pressed a second time meanwhile.
    /// </summary>
    void HideModal(Group modal)
    {
        BlockInput(true);
        modal
            .FadeTo(0, FadeTime)
            .Then(() =>
            {
                modal.Element.Active = false;
                BlockInput(false);
            });
    }

    /// <summary>
    /// The screen has no clue to show, so the alert's callbacks lead back.
    /// </summary>
    void TellNothingToRate() =>
        AlertModalManager.Instance.ShowText(
            "cluescaner-zero-cifras",
            Localizable.GetTranslation("cscan_error_nothing_to_rate_title"),
            Localizable.GetTranslation("cscan_error_nothing_to_rate_text"),
            OnBack,
            btn1Callback: OnBack,
            btn1Text: Localizable.GetTranslation("pickerview_ok_button")
        );

    void ShowNoInternet(string code) => AlertModalManager.Instance.ShowNoInternetModal(OnBack, errorCode: code);
}
