/*
 * Keeps one crown on the picture of the leading player. Show sets the target and then either lets
 * a hidden crown appear there or sends a visible one over in a jump, while ResultsTie puts it on
 * the tie place. Target and the tween are shared by these paths: Sit and Sparkle read target at
 * the moment they run, so it must be set before either is started. Hide shrinks the crown and
 * switches it off only when the shrinking has ended.
 */
namespace Quorvel.Pelliwick.Vfx.Multiplayer;

using Quorvel.Pelliwick.Controller;

/// <summary>The crown sits on whoever leads, and jumps over when that changes.</summary>
public sealed class MultiplayerCrownVfx : Component
{
    static readonly SoundClip CrownSwapSfx = SoundManager.Effect("crown_swap");
    static readonly Vector2 Squashed = new(1, 0.5f);

    Element? target;
    Tween? tween;

    public required Element Crown { get; init; }

    public required Particles StarParticle { get; init; }

    /// <summary>On the players' pictures.</summary>
    public required Element PlayerLeft { get; init; }

    /// <inheritdoc cref="PlayerLeft"/>
    public required Element PlayerRight { get; init; }

    /// <summary>The top of the jump.</summary>
    public required Element MiddleJump { get; init; }

    public required Element TiePlayer { get; init; }

    public void Show(bool isPlayer)
    {
        target = isPlayer ? PlayerLeft : PlayerRight;
        if (Crown.Active)
            JumpTo();
        else
            Appear();
    }

    public void Appear()
    {
        SoundManager.Instance?.PlaySound(CrownSwapSfx);
        if (Crown.Active || target is null)
            return;
        tween?.Kill(complete: true);
        Sit();
        Crown.Active = true;
        // Sit has just fitted the scale to the target, so it must be read here, before it is set
        // to zero, to serve as the end of the growth.
        var size = Crown.Scale;
        Crown.Scale = new(0);
        tween = new Sequence().Append(Crown.ScaleTo(size, 0.5).With(Ease.OutBack)).CallAt(0.3, Sparkle);
    }

    public void JumpTo()
    {
        if (target is null)
            return;
        SoundManager.Instance?.PlaySound(CrownSwapSfx);
        // A crown already this near to its target counts as sitting there, so a repeated call for
        // the same leader starts no jump.
        if (Vector2.Distance(Crown.WorldPosition, target.WorldPosition) < Stage.Scale)
            return;
        tween?.Kill(complete: true);
        // Off the picture but at the same spot, the crown can travel in world space; Sit hangs it
        // on the new picture at the end.
        Crown.SetParent(Element, keepPlace: true);
        var size = Crown.Scale;
        // It crouches until 0.1, rises until 0.35, falls until 0.6, is squashed by the landing
        // until 0.7 and has its shape back at 0.85, when Sit runs.
        tween = new Sequence()
            .Insert(0, Crown.ScaleTo(size * Squashed, 0.1))
            .Insert(0.1, Crown.ScaleTo(size, 0.15))
            .Insert(0.1, Crown.WorldMoveTo(MiddleJump.WorldPosition, 0.25).With(Ease.InSine))
            .Insert(0.35, Crown.WorldMoveTo(target.WorldPosition, 0.25).With(Ease.OutSine))
            .Insert(0.35, Crown.TurnTo(target.WorldRotation.Z, 0.25))
            .CallAt(0.5, Sparkle)
            .Insert(0.6, Crown.ScaleTo(size * Squashed, 0.1))
            .Insert(0.7, Crown.ScaleTo(size, 0.15))
            .Then(Sit);
    }

    public void Hide(bool showParticles, double duration)
    {
        if (!Crown.Active)
            return;
        tween?.Kill(complete: true);
        if (showParticles)
            Sparkle();
        tween = Crown.ScaleTo(0, duration).With(Ease.OutSine).Then(() => Crown.Active = false);
    }

    public void ResultsTie()
    {
        target = TiePlayer;
        // Appear does nothing more than play its sound for an active crown, so the crown is
        // switched off first.
        Crown.Active = false;
        Appear();
    }

    protected override void Created()
    {
        Updates = false;
        Crown.Active = false;
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void Sit()
    {
        // The scale makes the crown as wide as its target: a picture 120 wide and a crown 60 wide
        // give 2.
        Crown.SetParent(target!, keepPlace: false);
        (Crown.AnchoredPosition, Crown.Scale, Crown.Angle) = (Vector2.Zero, new(target!.Width / Crown.Width), 0);
    }

    void Sparkle()
    {
        StarParticle.Element.WorldPosition = target!.WorldPosition;
        StarParticle.Play();
    }
}
