/*
 * Shows one numbered puzzle button and runs its two animations, growing in and ticking off. Init
 * sets the resting look; a caller may then use Hide before ShowAnimated, or HideTick before
 * ShowTick. Both animations go through Play and share one tween field, so starting one stops the
 * other.
 */
namespace Quorvel.Pelliwick.Controller.PuzzlePack;

using System.Globalization;
using Quorvel.Pelliwick.Vfx;

/// <summary>A puzzle of a pack, by its number.</summary>
public sealed class PackInternoButton : Component
{
    static readonly SoundClip TickSound = SoundManager.Effect("tab_tick");

    Tween? tween;

    public required Button Button { get; init; }

    public required Label LevelLabel { get; init; }

    public required ProgressBar ProgressBar { get; init; }

    public required Element TickGO { get; init; }

    /// <summary>Colours a solved one.</summary>
    public required Element DoneFace { get; init; }

    /// <param name="progress">How much of the puzzle is filled in, from 0 to 1.</param>
    public void Init(int level, float progress, bool complete, Action onClick)
    {
        LevelLabel.Text = level.ToString(CultureInfo.InvariantCulture);
        // A complete puzzle passes 0, which hides the bar whatever its progress says.
        ProgressBar.Show(complete ? 0 : progress);
        TickGO.Active = DoneFace.Active = complete;
        Button.OnClickCallback = onClick;
    }

    public void Hide() => Element.Scale = Vector2.Zero;

    public void ShowAnimated() => Play(Element.ScaleTo(1, 0.5).With(AnimationUtil.ShowTickSpringFunction(0.5)));

    /// <summary>
    /// Undoes what Init showed for a complete puzzle, so that ShowTick can bring it in.
    /// </summary>
    public void HideTick() => TickGO.Active = DoneFace.Active = false;

    public void ShowTick(Action callback)
    {
        TickGO.Active = DoneFace.Active = true;
        TickGO.Scale = Vector2.Zero;
        // The tick grows from 0.5 s to 1 s, with its sound at 0.6 s; the callback follows.
        Play(
            new Sequence()
                .Insert(0.5, TickGO.ScaleTo(1, 0.5).With(Ease.OutBounce))
                .CallAt(0.6, static () => SoundManager.Instance?.PlaySound(TickSound))
                .Then(callback)
        );
    }

    protected override void Destroyed() => VfxUtils.KillTween(tween);

    void Play(Tween next)
    {
        VfxUtils.KillTween(tween);
        tween = next;
    }
}
