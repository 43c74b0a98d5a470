/*
 * Shows the server's help page and keeps a static flag up meanwhile. LoadFaq wires the buttons,
 * shows the page and raises the flag. The close button and the way back both end in HideFaq.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

/// <summary>The help pages.</summary>
public sealed class FaqPageController : BackableBehaviour
{
    static readonly Kept<bool> isFaqOpen = new();

    /// <summary>No rewards are handed out meanwhile.</summary>
    public static bool IsFaqOpen => isFaqOpen.Value;

    public required PageView FaqWebView { get; init; }

    public required RoundButtonTemplate CloseButton { get; init; }

    public required DefaultButtonTemplate ContactArea { get; init; }

    public override ContextPriority Priority => ContextPriority.MODAL;

    public void LoadFaq()
    {
        CloseButton.Setup(RoundButtonTemplate.Preset.Close, HideFaq);
        ContactArea.Setup(
            DefaultButtonTemplate.Preset.MainActionMedium,
            Localizable.GetTranslation("contact_us"),
            OnClickContactArea
        );
        Show();
        isFaqOpen.Value = true;
        // Without a known language the English page is asked for. The page hides its own contact
        // link because ContactArea stands below it.
        FaqWebView.Load($"{BaseService.SERVER}faq?lang={LanguageService.GetLanguage()?.Locale ?? "en"}&hidecontact=true");
    }

    public void HideFaq()
    {
        Hide();
        // Hiding is not enough, as only Destroyed lowers the flag.
        Destroy();
    }

    public override void OnBack() => HideFaq();

    static void OnClickContactArea()
    {
        AnalyticsService.ContactUs("faq");
        EmailService.SendContactEmail();
    }

    // The page can also go together with the menu around it.
    protected override void Destroyed() => isFaqOpen.Value = false;
}
