/*
 * Hands the octopus to an anagram listener it is dropped on; AnimateAction then plays its action,
 * whose event launches the Dome that carries both callbacks.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>The octopus leaves only the letters of one answer on the keyboard.</summary>
public sealed class PowerupAnagramController : PowerUpController
{
    static readonly SoundClip ActionSound = SoundManager.Effect("power_up_lands");

    public override PowerupType Type => PowerupType.ANAGRAM;

    public override string InstructionText => "anagram_keyboard_tutorial_text";

    public override string TooltipText => "anagram_keyboard_tooltip";

    public required AnagramDome Dome { get; init; }

    public override bool FindPowerupDropListener(Element target)
    {
        if (target.Get<IPowerupAnagramDropListener>() is not { } listener)
            return false;
        listener.OnPowerupDrop(this);
        // True ends the base class's search through the elements under the drop point.
        return true;
    }

    /// <param name="eventCallback">Its letters have reached the keyboard.</param>
    public void AnimateAction(Action eventCallback, Action onComplete)
    {
        SoundManager.Instance?.PlaySound(ActionSound);
        // Act gets null because the Dome reports completion, not the octopus's own animation. The
        // start position is read when the event fires.
        Act(() => Dome.AnimateDome(Element.WorldPosition, eventCallback, onComplete), null);
    }
}
