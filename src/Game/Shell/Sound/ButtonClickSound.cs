/*
 * Plays a sound at each click of the button on the same element, looking up the sound manager once
 * at the start.
 */
namespace Quorvel.Pelliwick.Util;

using Quorvel.Pelliwick.Controller;

/// <summary>Gives a plain button its click.</summary>
public sealed class ButtonClickSound : Component
{
    public SoundClip? CustomSound { get; init; }

    protected override void Started()
    {
        if (SoundManager.Instance is not { } sounds || Get<Clickable>() is not { } button)
            return;
        // The clip is chosen at each click, and PlaySound keeps quiet while effects are off.
        button.Clicked += () => sounds.PlaySound(CustomSound ?? sounds.DefaultClickSound);
    }
}
