/*
 * Pulses a warning and loops its sound while Playing is true. Playing guards both methods, so
 * repeated calls neither restart the sound and the pulse nor fade out twice. The sound loop
 * belongs to the shared SoundManager and must therefore be stopped here, also when the component
 * is destroyed.
 */
namespace Quorvel.Pelliwick.Vfx.Multiplayer;

using Quorvel.Pelliwick.Controller;

/// <summary>Warns that the turn is nearly over.</summary>
public sealed class MultiplayerTimeAlertVfx : Component
{
    static readonly SoundClip TimeAlertSfx = SoundManager.Effect("time_alert");

    Tween? tween;

    public required Group CanvasGroup { get; init; }

    public bool Playing { get; private set; }

    public void PlayAlertAnimation()
    {
        if (Playing)
            return;
        Playing = true;
        SoundManager.Instance?.PlaySoundLoop(TimeAlertSfx);
        VfxUtils.KillTween(tween);
        CanvasGroup.Alpha = 0;
        // One second up and one second down, until the tween is killed.
        tween = CanvasGroup.FadeTo(1, 1).Forever(LoopKind.BackAndForth);
    }

    public void StopAlertAnimation()
    {
        if (!Playing)
            return;
        Playing = false;
        SoundManager.Instance?.StopSoundLoop();
        VfxUtils.KillTween(tween);
        tween = CanvasGroup.FadeTo(0, 0.3);
    }

    protected override void Created()
    {
        Updates = false;
        CanvasGroup.Alpha = 0;
    }

    protected override void Destroyed()
    {
        VfxUtils.KillTween(tween);
        // StopSoundLoop names no clip, so it is called only while this alert has its own loop
        // running.
        if (Playing)
            SoundManager.Instance?.StopSoundLoop();
    }
}
