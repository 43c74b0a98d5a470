/*
 * Plays an advertisement and pops itself afterwards; the state beneath sees this type in Resume
 * and leaves the screen.
 */
namespace Quorvel.Pelliwick.State.Crossword;

using Quorvel.Pelliwick.State.Interface;

/// <summary>An advertisement on the way out.</summary>
public sealed class InterstitialCrosswordState(CrosswordGameplayStateContext context) : CrosswordGameplayBaseState(context)
{
    public override void Initialize(IStateManager<CrosswordGameplayBaseState, CrosswordGameplayStateContext> manager)
    {
        base.Initialize(manager);
        Screen.InterstitialPlayingOverlay.Play(
            AdService.Instance.ShowAdForPlacementBackFromCrosswordPuzzle,
            "OnClickEmergencyMpInterstitialCloseAd",
            IfStillHere(Manager.PopState)
        );
    }

    /// <summary>
    /// The inherited handler would push a second advertisement on top of this one.
    /// </summary>
    public override void OnBackRequest() { }
}
