/*
 * Flies a figure from a given point to a target element and relays its animation's event: Created
 * subscribes to the figure, and AnimateDome stores the callback which that subscription invokes.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>A whirl of letters that flies from the octopus to the keyboard.</summary>
public sealed class AnagramDome : Component
{
    static readonly SoundClip FlightSound = SoundManager.Effect("power_up_flies"),
        ActionSound = SoundManager.Effect("anagram");

    Action? eventCallback;

    public required Figure Skull { get; init; }

    public required Element TargetTransform { get; init; }

    /// <param name="origin">Where it starts on the screen.</param>
    public void AnimateDome(Vector2 origin, Action eventCallback, Action onComplete)
    {
        this.eventCallback = eventCallback;
        Element.Active = true;
        Element.ToFront();
        Element.WorldPosition = origin;
        SoundManager.Instance?.PlaySound(FlightSound);
        Element.WorldMoveTo(TargetTransform.WorldCentre, 0.8667);
        // The end hangs on the animation, not on the 0.8667-second flight, and onComplete runs
        // while the element is still active.
        Skull.Play("domo_circular").Completed += () =>
        {
            onComplete();
            Element.Active = false;
        };
    }

    protected override void Created() =>
        Skull.Told += _ =>
        {
            SoundManager.Instance?.PlaySound(ActionSound);
            // Still null before AnimateDome first runs, when an event only plays the sound.
            eventCallback?.Invoke();
        };
}
