/*
 * Wires up the game mode dialog: the card starts a match against anybody, the button leads to the
 * social scene, and both close the dialog through hideModal. Init does all of this, and starts the
 * tutorial as well if it has not been completed.
 */
namespace Quorvel.Pelliwick.Controller.Modal.Content;

using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Multiplayer;
using Quorvel.Pelliwick.Controller.Social;

/// <summary>Leads to a duel against anybody, or to the friends.</summary>
public sealed class ModalMultiplayerGameModeContentController : Component
{
    public required MultiplayerModeCardController MultiplayerModeCard { get; init; }

    public required DefaultButtonTemplate BtnPlayWithFriends { get; init; }

    /// <param name="dialog">What the tutorial covers.</param>
    public void Init(Element dialog, Action hideModal)
    {
        // Null leaves the card without a fixed opponent. The way is empty or "_jogada_guiada",
        // which is appended to the place that is logged.
        MultiplayerModeCard.Init(null, way =>
        {
            AnalyticsService.MultiplayerStartMatchmaking("random", "modal_multiplayer" + way, "versus");
            hideModal();
        });
        BtnPlayWithFriends.Setup(
            DefaultButtonTemplate.Preset.MainActionSmall,
            Localizable.GetTranslation("modal_multiplayer_game_mode_play_friends_btn"),
            () =>
            {
                hideModal();
                GameManager.Instance.ClearStackAndLoadScene(
                    new SocialSceneData(socialTabSelected: false),
                    preStack: [new HomeSceneData(), new MapSceneData()]
                );
            }
        );
        // The tap on the highlighted button marks this as completed; until then each Init explains
        // it again.
        if (!PlayerService.CompletedJogadaGuiada(JogadaGuiadaType.MODAL_PLAY_VERSUS_MODE))
            Run(Explain(dialog));
    }

    /// <summary>Once the dialog has come to rest.</summary>
    IEnumerator<Wait> Explain(Element dialog)
    {
        yield return Wait.Seconds(0.5);
        MultiplayerModeCard.SetupTutorial(dialog.Make(TourTemplates.Overlay), dialog);
    }
}
