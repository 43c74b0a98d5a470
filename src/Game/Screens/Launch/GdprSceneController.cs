/*
 * Shows the consent text, lets the player read the terms and the privacy policy, and sends the
 * consent to the server. Init() fills in the texts and buttons, then Arrive() brings the modal in.
 * OpenPage() and ClosePage() share openPage, which also tells OnBack() what to close. Accepting
 * runs SendGdprServiceAccept(), which restarts the game on success and offers itself as the retry
 * on failure.
 */
namespace Quorvel.Pelliwick.Controller.Launch;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Vfx;

/// <summary>Asks for consent to the terms. The only way on is to give it.</summary>
public sealed class GdprSceneController : SceneController<GdprSceneData>
{
    /// <summary>
    /// Key for the overlay; Show() and Hide() must be given the same one.
    /// </summary>
    const string Owner = nameof(GdprSceneController);
    const double ArrivalTime = 0.75;

    Tween? tween;
    Element? openPage;
    bool newUser;

    public required ZuboSpineAnimation Zubo { get; init; }

    public required Group Modal { get; init; }

    public required DefaultButtonTemplate AcceptBtn { get; init; }

    public required Button BtnTerms { get; init; }

    public required Button BtnPrivacy { get; init; }

    public required Label TextTitle { get; init; }

    public required Label TextMain { get; init; }

    public required Label TextFooter { get; init; }

    public required Label TextUserId { get; init; }

    public override void Init(GdprSceneData data)
    {
        var player = PlayerService.GetPlayer();
        // Without a player this is a first consent; with one, the terms have changed. It picks the
        // main text and goes along with the analytics events.
        newUser = player is null;
        // Must be read before SetModalGdprShown() below, or the first showing would be reported as
        // a repeat.
        if (UserDefaultsService.GetModalGdprShown())
            AnalyticsService.ModalGdprAppeared(newUser);
        else
            AnalyticsService.ModalGdprAppearedFirstTime(newUser);
        UserDefaultsService.SetModalGdprShown();

        TextTitle.Text = ServerStringService.GetString("modal_gdpr_title");
        TextMain.Text = ServerStringService.GetString(newUser ? "modal_gdpr_text" : "modal_gdpr_text_update");
        TextFooter.Text = ServerStringService.GetString("modal_gdpr_footer_android");
        TextUserId.Text = player is null ? "" : $"{player.Id}";
        Prepare(BtnTerms, "modal_gdpr_terms_link", "TermsOfService");
        Prepare(BtnPrivacy, "modal_gdpr_pp_link", "PrivacyPolicy");
        AcceptBtn.Setup(
            DefaultButtonTemplate.Preset.MainActionMedium,
            ServerStringService.GetString("modal_gdpr_btn_accept"),
            OnBtnAcceptClick
        );
        Arrive();
    }

    /// <summary>
    /// Does nothing, and does not call onNothingToShow either.
    /// </summary>
    public override void ShowCollectModal(Action? onNothingToShow) { }

    public override void OnBack()
    {
        // Back closes an open page first. With none open it closes the window, so it is no way
        // around the consent.
        if (openPage is null)
            Window.Current?.Close();
        else
            ClosePage();
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void Prepare(Button button, string text, string page)
    {
        var title = ServerStringService.GetString(text);
        button.Element.GetBelow<Label>().First().Text = title;
        // The title is fixed now, but the language is read at the click. GetLanguage() must have a
        // value by then.
        button.OnClickCallback = () =>
            OpenPage(title, $"{BaseService.SERVER}Terms/{page}?lang={LanguageService.GetLanguage()!.Locale}");
    }

    void OpenPage(string title, string address)
    {
        // Setting openPage is what turns OnBack() from closing the window to closing the page.
        SceneCanvas.Add(openPage = PageTemplate.Build("Reader", title, out var page, out var close));
        close.Setup(RoundButtonTemplate.Preset.Close, ClosePage);
        page.Load(address);
    }

    void ClosePage()
    {
        // A second call finds null and does nothing.
        openPage?.Destroy();
        openPage = null;
    }

    /// <summary>
    /// Moves the modal and footer off their places and hides them before SetReady(), so that they
    /// are not seen at rest first; the callback then brings them back.
    /// </summary>
    void Arrive()
    {
        var (modal, footer) = (Modal.Element, TextFooter.Element);
        // A tenth of the modal's height serves both. With a height of 600 and a place of -85, the
        // modal starts at -145.
        var way = modal.Height / 10;
        var (modalY, footerY) = (modal.Y, footer.Y);
        (modal.Y, footer.Y) = (modalY - way, footerY - way);
        Modal.Alpha = TextFooter.Alpha = 0;
        AcceptBtn.PrepareAnimateIn();
        SetReady(() =>
        {
            const double Start = 0.25;
            // All four parts begin at 0.25 and last 0.75, so they end together after 1 second.
            tween = new Sequence()
                .Insert(Start, modal.MoveYTo(modalY, ArrivalTime))
                .Insert(Start, footer.MoveYTo(footerY, ArrivalTime))
                .Insert(Start, TextFooter.FadeTo(1, ArrivalTime))
                .Insert(Start, Modal.FadeTo(1, ArrivalTime));
            AcceptBtn.AnimateIn(1.25f);
            Zubo.PlayPackComplete();
        });
    }

    void OnBtnAcceptClick()
    {
        AnalyticsService.ModalGdprAccepted(newUser);
        SendGdprServiceAccept();
    }

    /// <summary>
    /// Kept apart from the click so that a retry sends the consent again without a second
    /// ModalGdprAccepted event.
    /// </summary>
    void SendGdprServiceAccept()
    {
        OverlayController.Instance.Show(Owner);
        GdprService.Accept(
            (ok, response) =>
            {
                // Comes before the result is looked at, so the overlay goes away on failure too
                // and does not stay up with the alert.
                OverlayController.Instance.Hide(Owner);
                if (ok)
                {
                    GameManager.Instance.Restart();
                    return;
                }
                CrashReports.Breadcrumb("[GdprSceneController] Gdpr accept fail.");
                AlertModalManager.Instance.ShowNoInternetModal(
                    retryCallback: SendGdprServiceAccept,
                    errorCode: response?.GetErrorCode(ErrorCode.LAUNCH_GDPRSERVICE_ACCEPT) ?? ErrorCode.LAUNCH_GDPRSERVICE_ACCEPT
                );
            }
        );
    }
}
