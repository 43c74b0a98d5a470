/*
 * Plays the advertisement on top of the phase being left and pops itself afterwards; the Resume of
 * the phase beneath then exits the scene.
 */
namespace Quorvel.Pelliwick.State.Multiplayer;

using Quorvel.Pelliwick.State.Interface;

/// <summary>An advertisement on the way out.</summary>
public sealed class InterstitialState(GameplayStateContext context) : GameplayMultiplayerBaseState(context)
{
    public override void Initialize(IStateManager<GameplayMultiplayerBaseState, GameplayStateContext> manager)
    {
        base.Initialize(manager);
        Screen.InterstitialPlayingOverlay.Play(
            AdService.Instance.ShowAdForPlacementBackFromMPPuzzle,
            "OnClickEmergencyMpInterstitialCloseAd",
            IfStillHere(Manager.PopState)
        );
    }

    /// <summary>
    /// The base version would send the leave message again and push a second advertisement.
    /// </summary>
    public override void OnConfirmExit() { }
}
