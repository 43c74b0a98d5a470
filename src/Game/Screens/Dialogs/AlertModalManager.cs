/*
 * Builds dialogs, fits them with buttons and tracks which are open. ShowText and ShowContent build
 * one through BuildModalController and pass it to FurnishAndShow, which adds the actions and ends
 * in Present. Whoever calls a Build method directly has to furnish the dialog and call Present.
 * Present and RemoveModal keep OpenedModals in step with what is active, and the back key goes to
 * the last entry of that list.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal.Content;
using Quorvel.Pelliwick.Logging;
using static AlertModalController;

/// <summary>Makes the dialogs of the whole game and keeps them on a stack: only the one on top is seen.</summary>
public sealed partial class AlertModalManager : Component
{
    static readonly Kept<AlertModalManager?> instance = new();

    public static AlertModalManager Instance
    {
        get
        {
            // The pattern fails for null as well as for a manager that no longer exists, so the
            // first call and a call after its destruction both make a new one. The new manager
            // starts with an empty OpenedModals.
            if (instance.Value is not { Exists: true })
                GameManager.Instance.Element.Add((instance.Value = new()).On("AlertModalManager"));
            return instance.Value;
        }
    }

    /// <summary>The oldest first.</summary>
    public List<AlertModalController> OpenedModals { get; } = [];

    /// <summary>Makes a dialog that is not shown before <see cref="Present"/>.</summary>
    /// <param name="modalIdentifier">Names it in the crash reports.</param>
    public AlertModalController BuildModalController(
        string modalIdentifier,
        string title,
        ModalSize modalSize,
        ModalBackground modalBackground
    )
    {
        var modal = AlertModalTemplate.Build();
        // Switched off before it joins the layer, so that a dialog still being furnished is not
        // active there.
        modal.Element.Active = false;
        GameManager.Instance.Layers.Alerts.Add(modal);
        return modal.Build(modalIdentifier, title, modalSize, modalBackground);
    }

    public AlertModalController BuildText(
        string modalIdentifier,
        string title,
        string content,
        ModalSize modalSize,
        ModalBackground modalBackground
    ) => BuildModalController(modalIdentifier, title, modalSize, modalBackground).AddContentAsText(content);

    public AlertModalController BuildContent(
        string modalIdentifier,
        string title,
        Func<Element> content,
        ModalSize modalSize,
        ModalBackground modalBackground
    ) => BuildModalController(modalIdentifier, title, modalSize, modalBackground).AddContentAsObject(content);

    /// <summary>
    /// Returns the dialog unshown; the caller still has to call Present.
    /// </summary>
    public AlertModalController BuildSimpleCard(string modalIdentifier, string title, string cardText)
    {
        var modal = BuildContent(
            modalIdentifier,
            title,
            ModalSimpleCardController.Build,
            ModalSize.REGULAR,
            ModalBackground.TRANSLUCENT
        );
        // Content is there because BuildContent has just filled it, and the lookup relies on
        // ModalSimpleCardController.Build putting its controller on that element.
        var card = modal.Content!.Get<ModalSimpleCardController>()!;
        card.Init(cardText);
        // The card gets the dialog's own Hide, so it can close the dialog it lies in.
        card.Setup(modal.Hide);
        return modal;
    }

    /// <summary>Shows a dialog on top of those that are open.</summary>
    public void Present(AlertModalController modal)
    {
        // The cover of a screen that cannot get ready would lie over the dialog that says so.
        if (SceneController.Current is { Ready: false } && !GameManager.Instance.SceneLoading)
            PreloaderController.Instance.Hide(null, animated: false);
        // With A open and B presented, B is shown, then AddModal turns A off and the list reads A,
        // B.
        modal.Show();
        AddModal(modal);
    }

    /// <param name="btn1HoldCallback">Hears when the first button is pressed and let go; its click then does nothing.</param>
    public AlertModalController ShowText(
        string modalIdentifier,
        string title,
        string contentText,
        Action? btnCloseCallback = null,
        bool showBtnContact = false,
        string errorCode = "",
        bool isConnected = false,
        Action? btn1Callback = null,
        Action? btn2Callback = null,
        Action? btn3Callback = null,
        string btn1Text = "",
        string btn2Text = "",
        string btn3Text = "",
        bool isFacebook = false,
        Action<bool>? btn1HoldCallback = null,
        bool btn1CloseAfterClick = true,
        bool btn2CloseAfterClick = true,
        bool btn3CloseAfterClick = true
    ) =>
        FurnishAndShow(
            BuildText(modalIdentifier, title, contentText, ModalSize.REGULAR, ModalBackground.OPAQUE),
            btnCloseCallback,
            showBtnContact,
            errorCode,
            isConnected,
            isFacebook,
            btn1HoldCallback,
            (btn1Text, btn1Callback, btn1CloseAfterClick),
            (btn2Text, btn2Callback, btn2CloseAfterClick),
            (btn3Text, btn3Callback, btn3CloseAfterClick)
        );

    /// <inheritdoc cref="ShowText"/>
    public AlertModalController ShowContent(
        string modalIdentifier,
        string title,
        Func<Element> content,
        Action? btnCloseCallback = null,
        bool showBtnContact = false,
        string errorCode = "",
        bool isConnected = false,
        bool isFacebook = false,
        Action? btn1Callback = null,
        Action? btn2Callback = null,
        Action? btn3Callback = null,
        string btn1Text = "",
        string btn2Text = "",
        string btn3Text = "",
        Action<bool>? btn1HoldCallback = null,
        bool btn1CloseAfterClick = true,
        bool btn2CloseAfterClick = true,
        bool btn3CloseAfterClick = true,
        bool tallModal = false
    ) =>
        FurnishAndShow(
            BuildContent(modalIdentifier, title, content, tallModal ? ModalSize.TALL : ModalSize.REGULAR, ModalBackground.OPAQUE),
            btnCloseCallback,
            showBtnContact,
            errorCode,
            isConnected,
            isFacebook,
            btn1HoldCallback,
            (btn1Text, btn1Callback, btn1CloseAfterClick),
            (btn2Text, btn2Callback, btn2CloseAfterClick),
            (btn3Text, btn3Callback, btn3CloseAfterClick)
        );

    public bool HasOpenedModals() => OpenedModals.Count > 0;

    /// <summary>Forgets all dialogs. What is on the screen stays there, but no longer takes the back key.</summary>
    public void RemoveAll()
    {
        // Afterwards a RemoveModal for one of these dialogs finds nothing in the list and so wakes
        // no other dialog.
        foreach (var modal in OpenedModals)
            ContextManager.RemoveContext(modal);
        OpenedModals.Clear();
    }

    public void OnBackClick()
    {
        // Left before the check, so a back key without any open dialog is on record too.
        CrashReports.Breadcrumb("[ALERTMODAL] Back called for AlertModal");
        if (HasOpenedModals())
            OpenedModals[^1].OnBack();
    }

    public void AddModal(AlertModalController modal)
    {
        // At this point the last entry is still the former top. Were the new dialog added first,
        // it would switch itself off here.
        if (HasOpenedModals())
            OpenedModals[^1].Element.Active = false;
        OpenedModals.Add(modal);
    }

    /// <summary>Takes a dialog off the stack, and shows the one that is on top then.</summary>
    public void RemoveModal(AlertModalController modal)
    {
        // Nothing is activated unless the dialog was really in the list. With A, B, C open,
        // removing C brings back B, while removing A only sets C active, which it is already.
        if (OpenedModals.Remove(modal) && HasOpenedModals())
            OpenedModals[^1].Element.Active = true;
    }

    /// <summary>
    /// The common end of ShowText and ShowContent. Every action is added before Present, so the
    /// dialog appears complete, and the same dialog is returned for the caller to keep.
    /// </summary>
    AlertModalController FurnishAndShow(
        AlertModalController modal,
        Action? onClose,
        bool showContact,
        string errorCode,
        bool isConnected,
        bool isFacebook,
        Action<bool>? onHold,
        params ReadOnlySpan<(string Text, Action? OnClick, bool Closes)> buttons
    )
    {
        // The index is the place in the parameters, not among the buttons shown. If the first is
        // skipped, the second does not inherit the Facebook style or the hold.
        for (var i = 0; i < buttons.Length; i++)
        {
            var (text, onClick, closes) = buttons[i];
            // A button needs both a callback and a text that is not blank. This holds for a hold
            // button too: without btn1Callback it is left out, although that callback is not used
            // for it.
            if (onClick is null || string.IsNullOrWhiteSpace(text))
                continue;
            var style = i == 0 && isFacebook ? FacebookButton : DefaultButton;
            // Neither the click callback nor the closing flag reaches a hold button, so
            // btn1CloseAfterClick has no effect here.
            if (i == 0 && onHold is not null)
                modal.AddActionWithHold(text, style, onHold);
            else
                modal.AddAction(text, style, onClick, closes);
        }
        if (onClose is not null)
            modal.AddCloseAction(onClose);
        // The error code and the connection state are used only here; without the contact button
        // they are ignored.
        if (showContact)
            modal.ShowContactUs(errorCode, isConnected);
        Present(modal);
        return modal;
    }
}
