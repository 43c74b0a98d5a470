namespace Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>The cloud rains right letters all over the board.</summary>
public sealed class PowerupRainController : PowerUpController
{
    static readonly SoundClip FlightSound = SoundManager.Effect("power_up_flies"),
        ActionSound = SoundManager.Effect("letter_rain");

    public override PowerupType Type => PowerupType.LETTERS_RAIN;

    public override string InstructionText => "letter_rain_tutorial_text";

    public override string TooltipText => "letter_rain_tooltip";

    public override bool FindPowerupDropListener(Element target)
    {
        if (target.Get<IPowerupLetterRainDropListener>() is not { } listener)
            return false;
        listener.OnPowerupDrop(this);
        return true;
    }

    /// <param name="place">From where it rains, on the screen.</param>
    /// <param name="eventCallback">The first letters fall, from this point of the screen.</param>
    public void AnimateAction(Vector2 place, Action<Vector2> eventCallback, Action onComplete)
    {
        SoundManager.Instance?.PlaySound(FlightSound);
        Fly(place, 0.5)
            .Then(() =>
                Act(
                    () =>
                    {
                        SoundManager.Instance?.PlaySound(ActionSound);
                        eventCallback(Element.WorldPosition + new Vector2(0, 25 * Stage.Scale));
                    },
                    onComplete
                )
            );
    }
}
