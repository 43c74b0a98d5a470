/*
 * Turns a tap on the card into a match. Init has to come first: it stores the opponent and the
 * callback, sets up the button and asks for the player's avatar. A tap on the button, or on the
 * tutorial's highlight, goes through OnClickPlayVersus, which puts the versus tutorial in front if
 * it has not been seen, and ends in Play.
 */
namespace Quorvel.Pelliwick.Controller.Multiplayer;

using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Controller.PuzzleMultiplayer;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Util.UI;

/// <summary>The way into a duel.</summary>
public sealed class MultiplayerModeCardController : Component
{
    /// <summary>
    /// Does nothing until Init replaces it, so Play can call it without a null check.
    /// </summary>
    Action<string> clickCallback = static _ => { };

    public required DefaultButtonTemplate BtnPlayVersus { get; init; }

    public required LazyCacheImage Player { get; init; }

    /// <summary>Nobody's when it is anybody's turn to answer.</summary>
    public Guid OpponentId { get; private set; }

    /// <param name="clickCallback">A match begins; hears "_jogada_guiada" when it was explained before, and else nothing.</param>
    public void Init(PlayerProfile? opponentProfile, Action<string> clickCallback)
    {
        (OpponentId, this.clickCallback) = (opponentProfile?.Id ?? Guid.Empty, clickCallback);
        BtnPlayVersus.Setup(
            DefaultButtonTemplate.Preset.SpecialActionSmall,
            Localizable.GetTranslation("social_match_card_title"),
            OnClickPlayVersus
        );
        PlayerProfileService.GetCurrentPlayerAvatarInformations(
            (key, url, social) =>
                Player.Prepare(key, url, null, null, doAnimate: true, enableImageOnLoad: true, disableImageOnFail: false, social)
        );
    }

    /// <summary>Points at the button until it is tapped.</summary>
    /// <param name="parent">What is covered around it.</param>
    public void SetupTutorial(OverlayJogadaGuiadaController overlay, Element parent) =>
        overlay.Setup(
            parent,
            BtnPlayVersus,
            BtnPlayVersus.Element.WorldCentre,
            new(0.1f, 0.2f),
            new(0.9f, 0.36f),
            Localizable.GetTranslation("jogada_guiada_modal_multiplayer_versus"),
            () =>
            {
                PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.MODAL_PLAY_VERSUS_MODE);
                OnClickPlayVersus();
            },
            instantiateCopy: true,
            OverlayJogadaGuiadaController.FinalHandRotation
        );

    void OnClickPlayVersus()
    {
        // Play is handed over as onOk, so it runs when the tutorial is read to the end. Closing it
        // early starts no match but still marks it as seen, and the next tap plays directly.
        if (VersusTutorial.Seen)
            Play("");
        else
            VersusTutorial.Show(() => Play("_jogada_guiada"));
    }

    void Play(string way)
    {
        // An empty id means no particular opponent; any other id is passed on to the scene.
        GameManager.Instance.LoadScene(OpponentId == Guid.Empty ? new PuzzleMultiplayerSceneData() : new(OpponentId));
        clickCallback(way);
    }
}
