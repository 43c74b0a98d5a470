/*
 * Flies a copy of a Revu picture to the library icon, which pops up to receive it. PlayAnimation
 * takes size, place and sprite from the given picture, so the caller can hide that one right away,
 * as RevuNagVfx does. Created sets the hidden state from which the sequence starts.
 */
namespace Quorvel.Pelliwick.Vfx.BookLibrary;

/// <summary>Lets the Revu of a full bar fly to the library.</summary>
public sealed class RevuCollectVfx : Component
{
    /// <summary>
    /// The icon's resting height. It rises from here to 0, and the last step brings it back for the
    /// next run.
    /// </summary>
    const float LibraryBelow = -30;

    Tween? tween;

    public required Element RevuRect { get; init; }

    public required Picture RevuIcon { get; init; }

    public required Picture Glow { get; init; }

    public required Particles ParticleTrail { get; init; }

    public required Particles ParticleExplosion { get; init; }

    public required Element LibraryIcon { get; init; }

    /// <param name="revuIconRect">From where the Revu set off.</param>
    public void PlayAnimation(Picture revuIconRect, Action? callback)
    {
        (RevuRect.Size, RevuRect.WorldPosition, RevuRect.Scale) = (
            revuIconRect.Element.Size,
            revuIconRect.Element.WorldPosition,
            Vector2.One
        );
        RevuIcon.Sprite = revuIconRect.Sprite;
        Glow.Element.Active = RevuRect.Active = true;
        var goal = LibraryIcon.WorldPosition;
        VfxUtils.KillTween(tween);
        // The glow comes and goes until 0.8 seconds, when the icon appears. The flight lasts from
        // 1 to 2, and the Revu begins to shrink at 1.8, so it vanishes into the icon. The icon is
        // gone at 2.5 and thus sinks unseen from 3.5 on; the callback waits for that, until 4.
        tween = new Sequence { Target = this }
            .Insert(0, Glow.FadeTo(1, 0.3))
            .Insert(0.3, RevuRect.PunchScale(0.1f, 0.5))
            .Insert(0.3, Glow.FadeTo(0, 0.5))
            .CallAt(0.8, ParticleTrail.Play)
            .Insert(0.8, LibraryIcon.ScaleTo(1, 0.3))
            .Insert(0.8, LibraryIcon.MoveYTo(0, 0.5))
            .Insert(1, RevuRect.WorldMoveXTo(goal.X, 1).With(Ease.OutQuad))
            .Insert(1, RevuRect.WorldMoveYTo(goal.Y, 1).With(Ease.Linear))
            .Insert(1.8, RevuRect.ScaleTo(0, 0.3))
            .CallAt(1.8, ParticleExplosion.Play)
            .Insert(2, LibraryIcon.PunchScale(0.1f, 0.5))
            .Insert(2, LibraryIcon.ScaleTo(0, 0.5))
            .Insert(3.5, LibraryIcon.MoveYTo(LibraryBelow, 0.5))
            .Then(() => callback?.Invoke());
    }

    protected override void Created()
    {
        // PlayAnimation fades and scales from these values but does not set them itself.
        Glow.Alpha = 0;
        Glow.Element.Active = RevuRect.Active = false;
        (LibraryIcon.AnchoredPosition, LibraryIcon.Scale) = (new(0, LibraryBelow), Vector2.Zero);
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);
}
