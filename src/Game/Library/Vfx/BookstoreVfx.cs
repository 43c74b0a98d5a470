/*
 * Fades the grid in whenever the component is enabled, and flies a prize to its end point on
 * request. Enabled also leaves the prize inactive at scale zero, from which RevuAnimation lets it
 * grow. Both animations use the one tween field.
 */
namespace Quorvel.Pelliwick.Vfx.BookLibrary;

/// <summary>Fades the books of the store in, and lets free Revu fly to the player's others.</summary>
public sealed class BookstoreVfx : Component
{
    const double FadeDuration = 0.3;

    Tween? tween;

    public required Group GridCanvasGroup { get; init; }

    public required Element Prize { get; init; }

    public required Particles ExplosionParticles { get; init; }

    public required Element RevuAnimationEndPoint { get; init; }

    /// <param name="startPosition">On the screen, in pixels.</param>
    public void RevuAnimation(Vector2 startPosition, Action? onComplete)
    {
        var goal = RevuAnimationEndPoint.WorldCentre;
        Prize.Active = true;
        Prize.WorldPosition = startPosition;
        VfxUtils.KillTween(tween);
        // The prize grows until 0.7 seconds, flies until 1.2 and shrinks until 1.7, when the
        // callback comes. X slows down while Y moves evenly, which bends the path into a curve.
        tween = new Sequence { Target = this }
            .Append(Prize.ScaleTo(1, 0.7))
            .Append(Prize.WorldMoveXTo(goal.X, 0.5).With(Ease.OutCirc))
            .Join(Prize.WorldMoveYTo(goal.Y, 0.5).With(Ease.Linear))
            .Call(ExplosionParticles.Play)
            .Append(Prize.ScaleTo(0, 0.5).With(Ease.OutCirc))
            .Then(() => onComplete?.Invoke());
    }

    protected override void Enabled()
    {
        GridCanvasGroup.Alpha = 0;
        tween = GridCanvasGroup.FadeTo(1, FadeDuration).With(Ease.InQuad);
        Prize.Scale = Vector2.Zero;
        Prize.Active = false;
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);
}
