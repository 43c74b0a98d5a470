/*
 * Builds, shows and tears down one dialog. Build clears it and sets its title, size and default
 * close action; the Add methods then fill it, and Show brings it to the front. The close button
 * and the back key both run OnCloseCallback, and it shares Act with the ordinary buttons: log, run
 * the action, then hide if asked to. Hide takes the dialog off AlertModalManager, destroys it and
 * runs OnDismissCallback last.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Vfx;

/// <summary>One dialog: a text or a content of its own, with buttons below. It is shown at most once.</summary>
public sealed class AlertModalController : BackableBehaviour
{
    /// <summary>SCROLL fills the screen and has no buttons.</summary>
    public enum ModalSize
    {
        REGULAR,
        TALL,
        TALLEST,
        SCROLL,
    }

    public enum ModalBackground
    {
        OPAQUE,
        TRANSLUCENT,
    }

    public static readonly ModalButtonStyle DefaultButton = new(DefaultButtonTemplate.Preset.MainActionMedium),
        FacebookButton = new(DefaultButtonTemplate.Preset.FacebookConnect),
        CancelButton = new(DefaultButtonTemplate.Preset.CancelMedium),
        DismissalButton = new(DefaultButtonTemplate.Preset.DismissalMedium),
        RevuButton = new(DefaultButtonTemplate.Preset.RevuMedium);

    const float WidestButton = 400,
        TitleMargin = 30;

    /// <summary>
    /// Kept so that Disabled can stop the animation that Enabled starts.
    /// </summary>
    Tween? entry;

    public required Box Background { get; init; }

    public required Label Title { get; init; }

    /// <summary>Holds the title; without one the content takes its room.</summary>
    public required Element Band { get; init; }

    public required Label DefaultText { get; init; }

    /// <summary>Holds <see cref="DefaultText"/> and <see cref="Content"/>.</summary>
    public required Element ContentContainer { get; init; }

    public required Element ModalContainer { get; init; }

    public required Element ButtonsContainer { get; init; }

    public required RoundButtonTemplate BtnClose { get; init; }

    public required Button BtnContact { get; init; }

    public required ScrollView ScrollRect { get; init; }

    public required Clip ScrollWindow { get; init; }

    /// <summary>What the close button and the back key do.</summary>
    public Action? OnCloseCallback { get; private set; }

    /// <summary>Runs once the dialog is gone.</summary>
    public Action? OnDismissCallback { get; set; }

    /// <summary>Null in a dialog with a text.</summary>
    public Element? Content { get; private set; }

    public override ContextPriority Priority => ContextPriority.MODAL;

    /// <summary>
    /// Call it before the Add methods, since it destroys the buttons and content already there and
    /// replaces the close action. It returns the dialog itself, so calls can be chained.
    /// </summary>
    public AlertModalController Build(string modalIdentifier, string title, ModalSize modalStyle, ModalBackground modalBackground)
    {
        CrashReports.Breadcrumb($"[ALERTMODAL] Build {modalIdentifier} content modal");
        DefaultText.Text = "";
        DefaultText.Element.Active = false;
        // The children are copied to an array first, because destroying them while walking the
        // live collection could upset the loop.
        foreach (var old in ContentContainer.Children.Where(child => child != DefaultText.Element).ToArray())
            old.Destroy();
        Content = null;
        BtnContact.Element.Active = false;
        ButtonsContainer.DestroyChildren();
        Title.Text = title;
        // Until a caller sets an action of its own, closing only hides the dialog.
        AddCloseAction(null);
        AdjustSize(modalStyle);
        Band.Active = title != "";
        if (!Band.Active)
        {
            // Has to follow AdjustSize, which would set the upper anchor back, to 0.85 for REGULAR
            // for example. The text takes over the title's size and weight.
            ContentContainer.AnchorMax = ContentContainer.AnchorMax with { Y = 1 };
            (DefaultText.Size, DefaultText.Heavy) = (Title.Size, true);
        }
        // OPAQUE leaves the fill as it is.
        if (modalBackground == ModalBackground.TRANSLUCENT)
            Background.Fill = Colour.Dim;
        return this;
    }

    public AlertModalController AddContentAsText(string content)
    {
        DefaultText.Text = content;
        DefaultText.Element.Active = true;
        return this;
    }

    public AlertModalController AddContentAsObject(Func<Element> content)
    {
        // Callers fetch their controller from Content, so this must run before they do.
        Content = ContentContainer.Make(content);
        Content.Active = true;
        ScrollRect.Content = Content;
        return this;
    }

    /// <summary>Adds a button to the right of the others.</summary>
    public DefaultButtonTemplate AddAction(
        string text,
        ModalButtonStyle buttonStyle,
        Action? onClick,
        bool closeAfterClick = true
    )
    {
        // One button leads on; whatever comes after it refuses, and steps back.
        var refuses = buttonStyle == DefaultButton && ButtonsContainer.Children.Any(Leads);
        // The new button is made only after the check above, so it is not counted itself. A first
        // DefaultButton keeps its preset and a second one gets that of DismissalButton; a
        // DefaultButton that follows only dismissal buttons still leads.
        var button = AddButton();
        button.Setup((refuses ? DismissalButton : buttonStyle).Preset, text, () => Act(text, onClick, closeAfterClick));
        return button;

        static bool Leads(Element button) => button.Get<DefaultButtonTemplate>()!.ButtonPreset != DismissalButton.Preset;
    }

    /// <summary>Adds a button for what cannot be undone.</summary>
    /// <param name="holdCallback">Hears true when the button is pressed and false when it is let go, and decides when the dialog
    /// closes.</param>
    public void AddActionWithHold(string text, ModalButtonStyle buttonStyle, Action<bool> holdCallback) =>
        AddButton().Setup((buttonStyle == DefaultButton ? CancelButton : buttonStyle).Preset, text, holdCallback);

    /// <summary>
    /// A later call replaces the earlier action. With preventCloseOnClick the action has to hide
    /// the dialog itself.
    /// </summary>
    public void AddCloseAction(Action? onClose, bool preventCloseOnClick = false)
    {
        OnCloseCallback = () => Act("Close Button", onClose, !preventCloseOnClick);
        BtnClose.Setup(OnCloseCallback);
    }

    public void AddDismissedAction(Action? onDismiss) => OnDismissCallback = onDismiss;

    /// <summary>Offers to write to the makers.</summary>
    public void ShowContactUs(string errorCode, bool isConnected)
    {
        BtnContact.Element.Active = true;
        BtnContact.Clicked += () =>
        {
            AnalyticsService.ContactUs("alerta");
            EmailService.SendErrorContactEmail(errorCode, isConnected);
        };
    }

    /// <summary>Lets a sheet that scrolls end right below its content, where that is on the screen.</summary>
    public void FitSheet(float contentHeight)
    {
        const float Above = 110,
            Below = 40,
            Top = 0.96f;
        // With a screen of 1000 and a content of 400, the height is 110 + 400 + 40 = 550, below
        // the limit of 960 - 40 = 920. The sheet then spans 0.41 to 0.96, and its content ends at
        // 1 - 86 / 550, about 0.84.
        var (screen, height) = (ModalContainer.Parent!.Height, Above + contentHeight + Below);
        // Goes back to the full sheet first, so content that has grown too tall since the last
        // call gets all the room again and scrolls.
        AdjustSize(ModalSize.SCROLL);
        if (height > Top * screen - Below)
            return;
        SpanUpwards(ModalContainer, (Top - height / screen, Top));
        SpanUpwards(ContentContainer, (0, 1 - (Above - 24) / height));
    }

    /// <summary>Leaves only the buttons below as a way out.</summary>
    public void BlockCloseActions()
    {
        BtnClose.Element.Active = false;
        // The title need not keep clear of it.
        Title.Margin = Title.Margin with { Left = TitleMargin, Right = TitleMargin };
        // With no callback OnBack does nothing. AddCloseAction would set one again, so block only
        // after it.
        OnCloseCallback = null;
    }

    public override void Show()
    {
        base.Show();
        Tell("show()");
        Element.Active = true;
        Element.ToFront();
        SceneController.Current?.OnAlertModalOpened();
    }

    public override void Hide()
    {
        // An answer may come when the player has closed the dialog already.
        if (!Exists)
            return;
        base.Hide();
        Tell("hide()");
        Element.Active = false;
        // Removal comes before Destroy, so the manager does not keep a dialog that is gone.
        AlertModalManager.Instance.RemoveModal(this);
        SceneController.Current?.OnAlertModalClosed();
        Destroy();
        // Runs last, so a callback that opens another dialog finds this one already removed.
        OnDismissCallback?.Invoke();
    }

    public override void OnBack() => OnCloseCallback?.Invoke();

    protected override void Enabled()
    {
        const double Time = 0.35;
        // Dialog and buttons start at 0.85 and grow to full size together in 0.35 seconds; OutBack
        // carries them slightly past 1 before they settle.
        ModalContainer.Scale = ButtonsContainer.Scale = new(0.85f);
        entry = new Sequence()
            .Append(ModalContainer.ScaleTo(1, Time).With(Ease.OutBack))
            .Join(ButtonsContainer.ScaleTo(1, Time).With(Ease.OutBack));
    }

    /// <summary>
    /// Stops the tween from scaling elements of a dialog that is no longer enabled.
    /// </summary>
    protected override void Disabled() => VfxUtils.KillTween(entry);

    /// <summary>
    /// Covers a dialog destroyed without Hide. After Hide it asks for the removal a second time, so
    /// RemoveModal must accept a dialog it no longer holds.
    /// </summary>
    protected override void Destroyed()
    {
        if (GameManager.Instance.Exists)
            AlertModalManager.Instance.RemoveModal(this);
    }

    void Act(string button, Action? action, bool close)
    {
        var name = Title.Text != "" ? Title.Text : Content?.Name;
        CrashReports.Breadcrumb($"[ALERTMODAL] {name} - {button} clicked for Alert {TitleOrUnknown}");
        // Runs before Hide, so an action that opens another dialog does so while this one is still
        // there. If the action hides this dialog itself, the Exists check in Hide makes the second
        // call harmless.
        action?.Invoke();
        if (close)
            Hide();
    }

    DefaultButtonTemplate AddButton()
    {
        // Counts the button about to be made, so the widths below are shared among all of them.
        var number = ButtonsContainer.Children.Count + 1;
        var button = ButtonsContainer.Make(() => Kit.PushButton("Button" + number, Place.Default));
        // In a container 1000 wide with a spacing of 20, three buttons get (1000 - 40) / 3 = 320
        // each; two would get 490 and are held at 400.
        var width = MathF.Min(
            WidestButton,
            (ButtonsContainer.Width - (number - 1) * ButtonsContainer.Get<RowLayout>()!.Spacing) / number
        );
        // The share shrinks with each new button, so the older ones are resized too.
        foreach (var one in ButtonsContainer.Children)
            one.Width = width;
        return button;
    }

    void AdjustSize(ModalSize size)
    {
        var scrolls = size == ModalSize.SCROLL;
        ButtonsContainer.Active = !scrolls;
        ScrollRect.Active = ScrollWindow.Active = scrolls;
        // Each pair is a lower and an upper anchor, as fractions of the parent's height: REGULAR,
        // the default case, spans 0.34 to 0.87. SCROLL reaches below the parent's lower edge, and
        // keeps the anchor of the buttons because they are hidden.
        var (container, buttonsTop, content) = size switch
        {
            ModalSize.TALL => ((0.25f, 0.91f), 0.225f, (0.08f, 0.88f)),
            ModalSize.TALLEST => ((0.05f, 0.91f), 0.225f, (0.08f, 0.91f)),
            ModalSize.SCROLL => ((-0.125f, 0.96f), ButtonsContainer.AnchorMax.Y, (0.12f, 0.93f)),
            _ => ((0.34f, 0.87f), 0.33f, (0.08f, 0.85f)),
        };
        SpanUpwards(ModalContainer, container);
        SpanUpwards(ContentContainer, content);
        ButtonsContainer.AnchorMax = ButtonsContainer.AnchorMax with { Y = buttonsTop };
    }

    /// <summary>
    /// Moves only the vertical anchors; the horizontal ones are carried over.
    /// </summary>
    static void SpanUpwards(Element element, (float Low, float High) anchors) =>
        (element.AnchorMin, element.AnchorMax) = (
            element.AnchorMin with
            {
                Y = anchors.Low,
            },
            element.AnchorMax with
            {
                Y = anchors.High,
            }
        );

    string TitleOrUnknown => Title.Text != "" ? Title.Text : "UNKNOWN";

    void Tell(string what) => CrashReports.Breadcrumb($"[ALERTMODAL] Alert modal {Title.Text} {what}");
}
