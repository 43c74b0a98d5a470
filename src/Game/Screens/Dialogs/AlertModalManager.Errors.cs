/*
 * Puts failures and notices into dialogs. The no-internet methods all end in
 * ShowNoInternetModalGeneric, which, like ShowError, adds the state of the connection to the error
 * code and asks ShouldShowBtnContact whether to offer contact. Those two share LastErrorCode, so a
 * repeat counts across both kinds of dialog. The notices about updates, maintenance and a full
 * disk only choose texts and buttons, and leave that code alone.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Modal.Content;

// What went wrong, in words. The same code twice in a row lets the player write to the makers.
public sealed partial class AlertModalManager
{
    /// <summary>The code of the last error that was shown.</summary>
    public string? LastErrorCode { get; private set; }

    /// <summary>
    /// Looked up at each use, so the text is not fixed when the class is loaded.
    /// </summary>
    static string Ok => Localizable.GetTranslation("pickerview_ok_button");

    /// <param name="okCallback">Answers closing too. Without either callback there is no dialog.</param>
    public void ShowNoInternetModal(Action? okCallback = null, Action? retryCallback = null, string errorCode = "") =>
        ShowNoInternetModalGeneric(okCallback, retryCallback, errorCode: errorCode);

    public void ShowNoInternetModalCustomText(
        Action? okCallback = null,
        Action? retryCallback = null,
        string? customText = null,
        string errorCode = ""
    ) => ShowNoInternetModalGeneric(okCallback, retryCallback, differentMessage: customText, errorCode: errorCode);

    /// <summary>For the first start of a new version, which has to fetch something.</summary>
    public void ShowNoInternetAfterUpdateModal(Action? okCallback = null, Action? retryCallback = null, string errorCode = "") =>
        ShowNoInternetModalGeneric(
            okCallback,
            retryCallback,
            Localizable.GetTranslation("error_no_internet_post_update_title"),
            Localizable.GetTranslation("error_no_internet_post_update_text_velmo"),
            errorCode
        );

    /// <summary>
    /// With both callbacks, button 1 retries and button 2 is OK, which also answers closing. With
    /// only okCallback, button 1 is OK. With only retryCallback, button 1 retries, closing retries
    /// too, and btn2Callback stays null.
    /// </summary>
    public void ShowNoInternetModalGeneric(
        Action? okCallback = null,
        Action? retryCallback = null,
        string? title = null,
        string? differentMessage = null,
        string errorCode = ""
    )
    {
        if (okCallback is null && retryCallback is null)
            return;
        // Taken once, so the analytics, the dialog's name and its content report the same state.
        // Code E1 becomes E1y with a connection and E1n without.
        var (connected, mark) = Connection();
        AnalyticsService.ModalNtwErrorApprd(errorCode + mark);
        var retry = Localizable.GetTranslation("bottom_menu_retry_button");
        var modal = ShowContent(
            $"No Internet ({errorCode}{mark})",
            title ?? Localizable.GetTranslation("modal_network_title"),
            ModalNoInternetContentController.Build,
            okCallback ?? retryCallback,
            showBtnContact: ShouldShowBtnContact(errorCode),
            errorCode: errorCode,
            isConnected: connected,
            btn1Callback: retryCallback ?? okCallback,
            btn1Text: retryCallback is null ? Ok : retry,
            btn2Callback: retryCallback is null ? null : okCallback,
            btn2Text: Ok
        );
        // A full server takes precedence over the caller's own message. Where neither applies,
        // null goes to the content.
        var message = BaseService.ServerIsFull ? Localizable.GetTranslation("error_server_full") : differentMessage;
        modal.Content!.Get<ModalNoInternetContentController>()!.Setup(errorCode, message, mark);
    }

    public void ShowError(Action? callback = null, string errorCode = "")
    {
        var (connected, mark) = Connection();
        var text = Localizable.GetTranslation("error_generic_velmo");
        // A blank code adds nothing to the text. Code E1 without a connection adds "(error: E1n)",
        // and the no-break space keeps the code on the same line as the word before it.
        if (!string.IsNullOrWhiteSpace(errorCode))
            text += $" (error:\u00a0{errorCode}{mark})";
        // The callback answers both closing and the OK button. DoNothing takes its place on the
        // button when it is null.
        ShowText(
            $"Error ({errorCode}{mark})",
            Localizable.GetTranslation("modal_network_title"),
            text,
            callback,
            showBtnContact: ShouldShowBtnContact(errorCode),
            errorCode: errorCode,
            isConnected: connected,
            btn1Callback: callback ?? DoNothing,
            btn1Text: Ok
        );
    }

    /// <summary>Remembers the code, and tells whether it was the last one too.</summary>
    public bool ShouldShowBtnContact(string errorCode)
    {
        // Compare before storing, or every code would look repeated. The codes A, A, B, A give
        // false, true, false, false. Call this once per error, since a second call for the same
        // one returns true. The code comes without the connection mark, so losing the connection
        // in between does not hide a repeat.
        var again = LastErrorCode == errorCode;
        LastErrorCode = errorCode;
        return again;
    }

    /// <summary>Tells that a new version has more worlds.</summary>
    public void ShowUpdateModal() =>
        ShowContent(
            "Update app",
            Localizable.GetTranslation("modal_more_levels_title"),
            DialogContents.Update,
            btn1Callback: static () =>
            {
                AnalyticsService.ModalMorePuzzlesUpdateBt();
                StorePage.Open();
            },
            btn1Text: Localizable.GetTranslation("modal_more_levels_right_button"),
            btn2Callback: AnalyticsService.ModalMorePuzzlesNotNowBt,
            btn2Text: Localizable.GetTranslation("modal_more_levels_left_button")
        );

    /// <summary>Tells, in the server's words, that this version is too old.</summary>
    public void ShowMustUpdate(string message) =>
        ShowText(
            "force_update",
            "Pelliwick",
            message,
            btn1Callback: StorePage.Open,
            btn1Text: Localizable.GetTranslation("modal_more_levels_right_button")
        );

    public void ShowMaintenance() =>
        ShowText(
            "Maintenance",
            Localizable.GetTranslation("modal_network_title"),
            Localizable.GetTranslation("error_maintenance_velmo"),
            btn1Callback: DoNothing,
            btn1Text: Ok
        );

    public void ShowDiskFull() =>
        ShowText(
            "Disk full",
            Localizable.GetTranslation("modal_network_title"),
            Localizable.GetTranslation("error_disk_full"),
            btn1Callback: DoNothing,
            btn1Text: Ok
        );

    /// <summary>
    /// Given to OK buttons that have no work of their own, so that ShowText receives a callback and
    /// not null.
    /// </summary>
    static void DoNothing() { }

    /// <summary>
    /// The flag and its mark come from a single query, so they cannot disagree.
    /// </summary>
    static (bool Connected, string Mark) Connection()
    {
        var connected = InternetService.Instance.HasInternet();
        return (connected, connected ? "y" : "n");
    }
}
