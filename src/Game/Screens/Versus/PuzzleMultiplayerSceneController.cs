/*
 * Connects the scene's buttons and its opening data with the match controller, which does the real
 * work. Init hands over the invitation or the player to invite, and the match reports back when
 * the scene can be shown as ready. Both the back button and OnBack end in the state manager of the
 * match.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.Modal;

/// <summary>The screen of a match against another player.</summary>
public sealed class PuzzleMultiplayerSceneController : SceneController<PuzzleMultiplayerSceneData>
{
    public required PuzzleMultiplayerMatchController PuzzleMatchController { get; init; }

    public required OptionsMenuController OptionsMenuController { get; init; }

    public required Button BackButton { get; init; }

    public required Button SettingsButton { get; init; }

    protected override bool WelcomesPlayers => false;

    public override void Init(PuzzleMultiplayerSceneData data)
    {
        OptionsMenuController.Setup(OptionsMenuType.MP_PUZZLE);
        // Uses the same path as any other call of OnBack.
        BackButton.OnClickCallback = OnBack;
        SettingsButton.OnClickCallback = OptionsMenuController.Show;
        // The callback runs later, when the match calls it, and hands StartRelay to SetReady as a
        // method and not as a call.
        PuzzleMatchController.Setup(data.PlayInvitation, data.PlayerToInvite, () =>
            SetReady(PuzzleMatchController.MatchmakingController.MultiplayerHints.StartRelay)
        );
    }

    public override void ShowCollectModal(Action? onNothingToShow) { }

    /// <summary>What going back means depends on the phase of the match.</summary>
    public override void OnBack() => PuzzleMatchController.OnBackRequest();
}
