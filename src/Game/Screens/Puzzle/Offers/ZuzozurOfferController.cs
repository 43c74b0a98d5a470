/*
 * Wraps a RewardedContainerController in a panel with a close knob and moves it in and out along
 * X. Build makes the panel, Init sets the actions and parks it at the right, then Show and Hide
 * slide it. All slides share one tween, which also tells whether the panel is moving.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Vfx;

/// <summary>The panel of an offer, which slides in from the right.</summary>
public sealed class ZuzozurOfferController : Component
{
    const double AnimationDuration = 0.4;
    const float Width = RewardedContainerController.Width + 30;

    Tween? tween;

    public required RewardedContainerController RewardedController { get; init; }

    public required Button CloseButton { get; init; }

    bool IsAnimating => VfxUtils.TweenIsActive(tween);

    public static ZuzozurOfferController Build()
    {
        var (offer, close) = (
            RewardedContainerController.Build(Place.Fill),
            Kit.Knob("Close", Place.Corner(0, 1, 0, 0, -12, 12).About(0.5f, 0.5f), "close")
        );
        close.Element.Scale = new(0.7f);
        var panel = new ZuzozurOfferController { RewardedController = offer, CloseButton = close };
        _ = new Element("ZuzozurOffer", Place.Corner(1, 1, Width, RewardedContainerController.Height))
        {
            new Box
            {
                Fill = new([Colours.Parse("#7548ec"), Colour.Night400]),
                Corners = new(26, 0, 0, 26),
                Shadows = [new(0, 6, 0, 0, Colour.LipViolet), Shadow.Inner(0, 3, 0, 0, "#ffffff50")],
            },
            offer,
            close,
            panel,
        };
        return panel;
    }

    public void Init(int tokensRewarded, Action onClickClose, Action onClickWatch)
    {
        CloseButton.OnClickCallback = () => Answer(onClickClose);
        RewardedController.Display(tokensRewarded, () => Answer(onClickWatch));
        // Starts one panel width, 280, to the right of its resting place at 0, so Show has a way
        // to slide. Hide goes on to 310.
        Element.X = Width;
    }

    public void Show() => Slide(0);

    public void Hide() => Slide(Width + 30);

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void Answer(Action answer)
    {
        // Presses during a slide are dropped, so neither close nor watch can fire while the panel
        // comes or goes.
        if (!IsAnimating)
            answer();
    }

    void Slide(float x)
    {
        // A Hide during Show would otherwise leave two tweens pulling at the same X.
        VfxUtils.KillTween(tween);
        tween = Element.MoveXTo(x, AnimationDuration).With(Ease.InOutSine);
    }
}
