/*
 * Plays the entry and exit of the modal for a finished world and starts the next world when the
 * exit has run. Init has to come first, as it stores both actions, sets up the buttons and makes
 * the group and the picture transparent; Show then plays the entry. The continue and close buttons
 * both lead to Hide, which plays the exit and ends with the action that leads on. Sharing only
 * calls its own action and leaves the modal open.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Vfx;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;

/// <summary>Celebrates a finished world with its picture. Whatever closes it leads on.</summary>
public sealed class ModalPackCompleteController : BackableBehaviour
{
    static readonly SoundClip Fanfare = SoundManager.Effect("world_complete");

    /// <summary>
    /// Both are null until Init, and the exit and the share button use them without a check.
    /// </summary>
    Action onClickShare = null!,
        onGoToNextWorld = null!;
    /// <summary>
    /// The entry at first, later the exit. One field is enough because Hide kills the entry before
    /// it stores the exit.
    /// </summary>
    Tween? tween;
    /// <summary>
    /// Set by the first Hide and not set back, so one instance can be closed once.
    /// </summary>
    bool closing;

    public required Group CanvasGroup { get; init; }

    public required Label WorldNameLabel { get; init; }

    public required Picture WorldThumbImage { get; init; }

    public required DefaultButtonTemplate ShareBtn { get; init; }

    public required DefaultButtonTemplate ContinueBtn { get; init; }

    public required RoundButtonTemplate CloseBtn { get; init; }

    public required Element HeaderBg { get; init; }

    public required Element ModalBg { get; init; }

    public required Element WorldHolder { get; init; }

    public required Label ModalTitle { get; init; }

    public required ZuboSpineAnimation ZuboAnimation { get; init; }

    public override ContextPriority Priority => ContextPriority.INTERNAL;

    Element Zubo => ZuboAnimation.Element;

    public void Init(Sprite? shareImage, Action onClickShare, Action onGoToNextWorld)
    {
        (this.onClickShare, this.onGoToNextWorld) = (onClickShare, onGoToNextWorld);
        WorldThumbImage.Sprite = shareImage;
        WorldThumbImage.Alpha = 0;
        ShareBtn.Setup(Preset.FacebookOnlyMedium, Localizable.GetTranslation("modal_pack_complete_share"), OnShareClick);
        ContinueBtn.Setup(Preset.MainActionMedium, Localizable.GetTranslation("modal_pack_complete_continue"), Hide);
        CloseBtn.Setup(Hide);
        ShareBtn.PrepareAnimateIn();
        ContinueBtn.PrepareAnimateIn();
        CanvasGroup.Alpha = 0;
    }

    public void Show(string worldName)
    {
        base.Show();
        WorldNameLabel.Text = worldName;
        SoundManager.Instance?.PlaySound(Fanfare);
        ShareBtn.AnimateIn(0.6f);
        ContinueBtn.AnimateIn(0.75f);
        (HeaderBg.Scale, ModalBg.Scale, WorldHolder.Scale, ModalTitle.Alpha) = (Vector2.UnitX, Vector2.UnitX, Vector2.UnitX, 0);
        // These two grow from a point, while the panels above start at full width and unfold in
        // height only.
        CloseBtn.Element.Scale = Zubo.Scale = Vector2.Zero;
        // The first number is the start of each step, so the steps overlap. The close button comes
        // last, from 0.9 to 1.2.
        var show = new Sequence()
            .Insert(0, CanvasGroup.FadeTo(1, 0.3))
            .Insert(0, HeaderBg.ScaleYTo(1, 0.5).With(Ease.OutBack))
            .Insert(0.15, ModalBg.ScaleYTo(1, 0.5).With(Ease.OutBack))
            .Insert(0.15, WorldHolder.ScaleYTo(1, 0.5).With(Ease.OutBack))
            .Insert(0.3, ModalTitle.FadeTo(1, 0.3))
            .CallAt(0.45, ZuboAnimation.PlayPackComplete)
            .Insert(0.45, Zubo.ScaleTo(1, 0.1))
            .Insert(0.9, CloseBtn.Element.ScaleTo(1, 0.3).With(Ease.OutBack));
        // Without a picture the alpha stays at the 0 that Init gave it, so no empty frame fades
        // in.
        if (WorldThumbImage.Sprite is not null)
            show.Insert(0.4, WorldThumbImage.FadeTo(1, 0.3));
        tween = show;
    }

    public override void Hide()
    {
        // A second tap during the exit would otherwise start it afresh and put off the next world.
        if (closing)
            return;
        closing = true;
        base.Hide();
        ShareBtn.AnimateOut(0.1f);
        ContinueBtn.AnimateOut(0.2f);
        // The player may close before the entry has ended; both sequences would then pull at the
        // same scales and alphas.
        VfxUtils.KillTween(tween);
        // Runs the entry roughly backwards: contents first, then the panels, the header last. The
        // last steps run from 0.6 to 0.8, and only then does the next world follow.
        tween = new Sequence()
            .Insert(0, CloseBtn.Element.ScaleTo(0, 0.2))
            .Insert(0, WorldThumbImage.FadeTo(0, 0.3))
            .Insert(0, Zubo.ScaleTo(0, 0.3).With(Ease.InBack))
            .Insert(0.3, WorldHolder.ScaleYTo(0, 0.2).With(Ease.InBack))
            .Insert(0.3, ModalBg.ScaleYTo(0, 0.3).With(Ease.InBack))
            .Insert(0.6, ModalTitle.FadeTo(0, 0.2))
            .Insert(0.6, HeaderBg.ScaleYTo(0, 0.2))
            .Insert(0.6, CanvasGroup.FadeTo(0, 0.2))
            .Then(onGoToNextWorld);
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void OnShareClick()
    {
        AnalyticsService.ShareWorldCompleteBt();
        onClickShare();
    }
}
