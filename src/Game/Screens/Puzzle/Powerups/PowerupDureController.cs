/*
 * Lets the player drag a power-up onto a cell, where it brings one letter. UpdateTileSelection
 * puts a pulsing ring on the cell in question, a drop reaches the target's listener through
 * FindPowerupDropListener, and AnimateAction plays the landing. The ring is switched through
 * SetRingVfxActive, which also keeps its tween.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Vfx;

/// <summary>The letter bug brings one right letter to a cell.</summary>
public sealed class PowerupDureController : PowerUpController
{
    const float Above = 45;

    static readonly SoundClip ActionSound = SoundManager.Effect("reveal_letter"),
        MovementSfx = SoundManager.Effect("tab_tick");

    Tween? ringing;

    public override PowerupType Type => PowerupType.REVEAL_LETTER;

    public override string InstructionText => "reveal_letter_tutorial_text";

    public override string TooltipText => "reveal_letter_tooltip";

    /// <summary>Marks the cell on which it would land.</summary>
    public required Element RingVfx { get; init; }

    /// <summary>Invites players who hesitate.</summary>
    public required TooltipController PowerUpTooltip { get; init; }

    public override bool FindPowerupDropListener(Element target)
    {
        // False means that the target has nothing that takes this power-up, so no drop has
        // happened.
        if (target.Get<IPowerupRevealLetterDropListener>() is not { } listener)
            return false;
        listener.OnPowerupDrop(this);
        return true;
    }

    /// <param name="place">The cell, on the screen.</param>
    /// <param name="eventCallback">The letter lands.</param>
    public void AnimateAction(Vector2 place, Action eventCallback, Action onComplete)
    {
        SetRingVfxActive(false);
        Element.WorldPosition = place;
        Fly(place + new Vector2(0, Above * Stage.Scale), 0.15);
        SoundManager.Instance?.PlaySound(ActionSound);
        // Act is not chained to the flight, so it begins while the short hop is still under way.
        Act(eventCallback, onComplete);
    }

    /// <summary>Shows that a letter would go to this cell, or that it would not.</summary>
    public void UpdateTileSelection(SlotController cell, bool effectActive)
    {
        RingVfx.WorldPosition = cell.Element.WorldCentre;
        SetRingVfxActive(effectActive, cell.ScaledX);
        if (effectActive)
            SoundManager.Instance?.PlaySound(MovementSfx);
    }

    public void SetRingVfxActive(bool active, float size = 1)
    {
        RingVfx.Active = active;
        // The old tween has to end before the scale is set, or it would go on writing the scale
        // beside the new one. With size 0.5 the ring swings between 0.5 and 0.54, 0.4 seconds each
        // way.
        VfxUtils.KillTween(ringing);
        RingVfx.Scale = new(size);
        if (active)
            ringing = RingVfx.ScaleTo(size * 1.08f, 0.4).Forever(LoopKind.BackAndForth);
    }

    public void ShowTooltip() => PowerUpTooltip.ShowTooltip();

    public void HideToolTip() => PowerUpTooltip.HideTooltip();

    protected override void Pressed(bool pressed)
    {
        if (!pressed)
            SetRingVfxActive(false);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        // The pulse loops for ever on a ring that was handed in from outside, so it is stopped
        // here.
        VfxUtils.KillTween(ringing);
    }
}
