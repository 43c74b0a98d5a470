/*
 * Shows a labelled count that springs up with a sound after a delay. The label itself holds the
 * count, so there is no second copy to keep in step. Show keeps its tween in a property, for
 * callers that want to follow it.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Vfx;

/// <summary>A number of which a player can be proud.</summary>
public sealed class PlayerStatDisplayController : Component
{
    static readonly SoundClip NewRecordSfx = SoundManager.Effect("new_record");

    public required Label IdentifierText { get; init; }

    public required Label CounterText { get; init; }

    public int Count
    {
        // Reads the number back from the text, so Count must have been set, or the text be a whole
        // number, or parsing throws.
        get => int.Parse(CounterText.Text, PlayerLocale.Culture);
        set => CounterText.Text = value.ToString(PlayerLocale.Culture);
    }

    public string TextLabel
    {
        set => IdentifierText.Text = value;
    }

    public Tween? Tween { get; private set; }

    /// <summary>Springs up.</summary>
    public void Show(double delay)
    {
        Element.Active = true;
        // The scale is read before it is set to zero, because it is the size to which the element
        // springs back.
        var size = Element.Scale;
        VfxUtils.KillTween(Tween);
        Element.Scale = new(0);
        Tween = new Sequence()
            .Wait(delay)
            .Call(() => SoundManager.Instance?.PlaySound(NewRecordSfx))
            .Append(Element.ScaleTo(size, 0.5).With(Ease.OutBack));
    }
}
