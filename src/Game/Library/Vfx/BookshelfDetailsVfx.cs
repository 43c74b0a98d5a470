/*
 * Runs two animations that do not disturb each other, each with its own tween: a hand that taps in
 * a loop, and a slide from one shelf to the next. Setup must run before TutorialAnimation, since
 * it supplies the hand. It also hides the incoming containers; BookshelfAnimation only moves them,
 * so StartBookshelfAnimation has to switch them on.
 */
namespace Quorvel.Pelliwick.Vfx.BookLibrary;

/// <summary>Slides from one open shelf to the next, and points at the button that does so.</summary>
public sealed class BookshelfDetailsVfx : Component
{
    const float HandSize = 0.87f;
    const double SlideTime = 1;

    Tween? handTween,
        scrollTween;

    public required Element TopContainerAnimation { get; init; }

    public required Element BottomContainerAnimation { get; init; }

    public Element TutorialClickingHand { get; private set; } = null!;

    public void Setup(Element tutorialHand)
    {
        TopContainerAnimation.Active = BottomContainerAnimation.Active = false;
        TutorialClickingHand = tutorialHand;
    }

    /// <param name="handPosition">What the hand taps.</param>
    public void TutorialAnimation(Element handPosition, float handRotation)
    {
        // The loop has no end of its own, so it must be killed before a new one moves the same
        // hand.
        VfxUtils.KillTween(handTween);
        var (hand, goal) = (TutorialClickingHand, handPosition.WorldCentre);
        hand.Active = true;
        (hand.WorldPosition, hand.Scale, hand.Angle) = (goal, new(HandSize), handRotation);
        // Gives the hand's own upward direction, one unit long: 0 degrees leads to (0, 1) and 90
        // degrees to (-1, 0). The hand draws back along it, however it is turned.
        var (sin, cos) = MathF.SinCos(handRotation * MathF.PI / 180);
        // One round takes 1.4 seconds, 0.7 away and 0.7 back. It ends at the goal with HandSize,
        // just as it began, so the loop shows no jump.
        handTween = new Sequence { Target = this }
            .Insert(0, hand.WorldMoveTo(goal + new Vector2(-sin, cos), 0.7).With(Ease.OutSine))
            .Insert(0.7, hand.WorldMoveTo(goal, 0.7).With(Ease.InCirc))
            .Insert(0, hand.ScaleTo(1, 0.1).With(Ease.OutCirc))
            .Insert(0.9, hand.ScaleTo(HandSize, 0.1).With(Ease.InSine))
            .Forever();
    }

    public void StartBookshelfAnimation() => TopContainerAnimation.Active = BottomContainerAnimation.Active = true;

    /// <param name="distanceToMove">To the right of the shelf that leaves, from where the next one comes; below zero to the
    /// left.</param>
    public void BookshelfAnimation(Element topContainer, Element bottomContainer, float distanceToMove, Action? callback)
    {
        VfxUtils.KillTween(scrollTween);
        // With a distance of 800 the next shelf starts at 800 and goes to 0 while the old one goes
        // to -800. Equal times and lengths keep them side by side.
        TopContainerAnimation.X = BottomContainerAnimation.X = distanceToMove;
        scrollTween = new Sequence { Target = this }
            .Append(TopContainerAnimation.MoveXTo(0, SlideTime))
            .Join(BottomContainerAnimation.MoveXTo(0, SlideTime))
            .Join(topContainer.MoveXTo(-distanceToMove, SlideTime))
            .Join(bottomContainer.MoveXTo(-distanceToMove, SlideTime))
            .Call(() => callback?.Invoke());
    }

    protected override void Destroyed()
    {
        VfxUtils.KillTween(scrollTween);
        VfxUtils.KillTween(handTween);
    }
}
