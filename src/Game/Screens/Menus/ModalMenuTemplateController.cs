namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Vfx;

/// <summary>The frame of the full-screen menus. It slides up with the first one, and the next ones take its place.</summary>
public sealed class ModalMenuTemplateController : FullScreenMenu
{
    const float Overshoot = 0.5f;

    ModalMenuContentController? content;
    Guid contentChangeInputId;

    public required Label ModalTitle { get; init; }

    public required ScrollView ScrollView { get; init; }

    /// <summary>What slides.</summary>
    public required Element Container { get; init; }

    /// <summary>Less wide than a wide tablet, as is the header.</summary>
    public required Element Panel { get; init; }

    public required Element Header { get; init; }

    public required Group ContentCanvasGroup { get; init; }

    public required Group Background { get; init; }

    public required RoundButtonTemplate CloseButton { get; init; }

    public bool EnableVerticalScroll
    {
        set => ScrollView.Vertical = value;
    }

    /// <summary>The first menu.</summary>
    public void Show(Element menu, string modalTitle, Action? onClickShop)
    {
        Show();
        if (Device.IsTablet && Device.IsWide)
        {
            Span(Panel, 0.04f);
            Span(Header, 0.03f);
        }
        var block = InputBlocker.BlockInput();
        VfxUtils.KillTween(Moving);
        Background.Alpha = 1;
        Container.Y = -Container.Height;
        Moving = new Sequence()
            .Insert(0.1, Container.MoveYTo(0, 0.3).With(Ease.OutBackBy(Overshoot)))
            .Then(() =>
            {
                InputBlocker.UnblockInput(block);
                content?.OnEntryCompleted();
            });
        CrashReports.Breadcrumb("[MODAL] Load called for Modal: " + modalTitle);
        SetContent(menu, modalTitle, onClickShop);
        SceneController.Current?.OnModalMenuOpened();
    }

    /// <summary>Takes touches until the next menu is there.</summary>
    public void PrepareChangeContent() => contentChangeInputId = InputBlocker.BlockInput();

    /// <summary>Another menu in the place of this one.</summary>
    public void ChangeContent(Element menu, string modalTitle, Action? onClickShop)
    {
        VfxUtils.KillTween(Moving);
        Background.Alpha = 1;
        Moving = new Sequence()
            .Append(ModalTitle.FadeTo(0, 0.3))
            .Join(ContentCanvasGroup.FadeTo(0, 0.3))
            .Call(() =>
            {
                content?.Unload();
                SetContent(menu, modalTitle, onClickShop);
            })
            .Wait(0.05)
            .Append(ModalTitle.FadeTo(1, 0.6))
            .Join(ContentCanvasGroup.FadeTo(1, 0.6))
            .Then(() =>
            {
                InputBlocker.UnblockInput(contentChangeInputId);
                content?.OnEntryCompleted();
            });
    }

    protected override Tween Leave()
    {
        content?.Unload();
        return new Sequence()
            .Append(Container.MoveYTo(-Container.Height, 0.3).With(Ease.InBackBy(Overshoot)))
            .Join(Background.FadeTo(0, 0.3));
    }

    public void OnClickClose()
    {
        if (content is null)
            Hide();
        else
            content.OnBackFromTemplate(HideWhen);
    }

    public override void OnBack()
    {
        if (InputBlocker.IsInputBlocked)
            return;
        CrashReports.Breadcrumb("[MODAL] Back called for Modal: " + ModalTitle.Text);
        OnClickClose();
    }

    protected override void Created() => CloseButton.Setup(RoundButtonTemplate.Preset.Close, OnClickClose);

    void HideWhen(bool mayClose)
    {
        if (mayClose)
            Hide();
    }

    void SetContent(Element menu, string modalTitle, Action? onClickShop)
    {
        ScrollView.Content.DestroyChildren();
        content = menu.GetBelow<ModalMenuContentController>().First();
        content.Init(this, onClickShop);
        ScrollView.Content.Add(menu);
        ScrollView.StopMovement();
        ScrollView.Content.Y = 0;
        ModalTitle.Text = modalTitle;
    }

    static void Span(Element element, float margin) =>
        (element.AnchorMin, element.AnchorMax) = (
            element.AnchorMin with
            {
                X = margin,
            },
            element.AnchorMax with
            {
                X = 1 - margin,
            }
        );
}
