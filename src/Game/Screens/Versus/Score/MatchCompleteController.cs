/*
 * Fades in the container below the results and lets the quit button enter only when that fade has
 * ended.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

/// <summary>The way out below the results.</summary>
public sealed class MatchCompleteController : Component
{
    public required Group InitialContainer { get; init; }

    public required DefaultButtonTemplate IniQuitBtn { get; init; }

    public void Setup()
    {
        // Both the container and the button are put in their starting state before the fade
        // begins.
        InitialContainer.Alpha = 0;
        IniQuitBtn.PrepareAnimateIn();
        InitialContainer.FadeTo(1, 0.3).Then(() => IniQuitBtn.AnimateIn());
    }

    public void RemoveElement() => Destroy();
}
