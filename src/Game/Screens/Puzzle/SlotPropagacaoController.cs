/*
 * Carries a letter in an arc to a target cell, reports the landing, fades and destroys itself. One
 * of the Setup overloads must run first, and the element must have a parent before
 * AnimarPropagacao, which converts the target into the parent's coordinates. The element moves to
 * the target while Tile rises and falls inside it; LateUpdate follows Tile to steer the trail as
 * long as flies is true.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>A letter that leaps from a solved answer, or falls from the sky, into a cell.</summary>
public sealed class SlotPropagacaoController : Component
{
    const double JumpTime = 0.65,
        VanishTime = 0.25;

    static readonly SoundClip[] LandSounds =
    [
        .. Array.ConvertAll([1, 2, 3], static number => SoundManager.Effect($"letter_lands_{number}")),
    ];

    Element target = null!;
    Vector2 before;
    bool flies;

    public required Label Letter { get; init; }

    public required Element Tile { get; init; }

    public required Group Group { get; init; }

    public required Picture Trail { get; init; }

    public required Particles TrailParticles { get; init; }

    /// <param name="origin">Where it starts on the screen.</param>
    public void Setup(Vector2 origin, SlotController slotTarget) =>
        Setup(origin, slotTarget, new(slotTarget.ScaledX, slotTarget.ScaledY), slotTarget.Slot.LetraCorreta);

    /// <summary>
    /// Takes the letter the target holds now, not its right one, so the target has to be filled
    /// before this call.
    /// </summary>
    public void Setup(SlotController slotOrigin, SlotController slotTarget) =>
        Setup(
            slotOrigin.Element.WorldCentre,
            slotTarget,
            new(slotTarget.ScaledX, slotTarget.ScaledY),
            slotTarget.Slot.LetraPreenchida
        );

    /// <param name="scale">Of the cells.</param>
    public void Setup(Vector2 origin, Element slotTarget, Vector2 scale, string letter)
    {
        target = slotTarget;
        Element.Scale = scale;
        Element.WorldPosition = origin;
        Letter.Text = letter.ToUpperCurrentLanguage();
    }

    public void AnimarPropagacao(Action onComplete)
    {
        // Its layer lies over the rows and scrolls with them.
        var end = Element.Parent!.ToLocal(target.WorldCentre);
        // Longer ways get higher arcs: a distance of 200 gives 46 + 32 = 78, reached at t = 0.5.
        var height = 46 + 0.16f * Vector2.Distance(Element.LocalPosition, end);
        // Mirrors the tilt for flights to the left. The tile leans one way, then the other, and is
        // upright on landing.
        var lean = end.X < Element.LocalPosition.X ? 1 : -1;
        (flies, before) = (true, Tile.WorldPosition);
        TrailParticles.Play();
        Element.LocalMoveTo(end, JumpTime);
        this.Progress(JumpTime, t =>
            {
                Tile.AnchoredPosition = new(0, 4 * height * t * (1 - t));
                Tile.Scale = new(1 + 0.22f * MathF.Sin(t * MathF.PI));
                Tile.Angle = lean * 14 * MathF.Sin(t * 2 * MathF.PI);
            })
            .With(Ease.Linear)
            .Then(Land);

        void Land()
        {
            // Must come first: LateUpdate would otherwise keep setting the trail's alpha against
            // the fade below.
            flies = false;
            TrailParticles.Stop();
            SoundManager.Instance?.RandomizeSfx(LandSounds);
            // Called at touchdown, while the tile is still visible and about to vanish.
            onComplete();
            Trail.FadeTo(0, 0.1);
            Tile.ScaleTo(1.3f, VanishTime);
            Group.FadeTo(0, VanishTime).Then(() => this.RunDelayed(0.4, Destroy));
        }
    }

    /// <summary>The trail points back to where the letter was a moment ago.</summary>
    protected override void LateUpdate()
    {
        // A frame without elapsed time would divide by zero below.
        if (!flies || Stage.Time.Delta <= 0)
            return;
        var now = Tile.WorldPosition;
        var way = (now - before) / (Stage.Scale * Stage.Time.Delta);
        before = now;
        Trail.Element.WorldPosition = now;
        Trail.Element.Angle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        // Full strength from 900 units a second; at 450 the trail has alpha 0.5 and a length of
        // 1.05.
        var speed = Math.Clamp(way.Length() / 900, 0, 1);
        Trail.Alpha = speed;
        Trail.Element.Scale = new(0.7f + speed * 0.7f, 0.9f);
    }
}
