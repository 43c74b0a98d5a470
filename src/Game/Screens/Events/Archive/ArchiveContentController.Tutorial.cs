/*
 * Lays a tour over the archive that explains one locked card. Setup starts it and Clear takes it
 * down, both by way of the shared field tour. Tapping the card and pressing the button both go
 * through End, which marks the tutorial as seen before the overlay is removed.
 */
namespace Quorvel.Pelliwick.Controller.CrosswordArchive;

using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.View.Crossword;

// Points at a crossword of the past, once.
public sealed partial class ArchiveContentController
{
    OverlayJogadaGuiadaController? tour;

    IEnumerator<Wait> Tutorial(CrosswordArchiveCardView card)
    {
        // The cards have only just been made, so two frames pass before the card's position is
        // read below.
        yield return Wait.FrameEnd;
        yield return Wait.FrameEnd;
        // Clear may have destroyed the card during the wait.
        if (!card.Exists)
            yield break;
        tour = SceneController.Current!.SceneCanvas.Make(TourTemplates.Overlay);
        tour.ShowBasicJogadaGuiada(default, Localizable.GetTranslation("crossword_archive_tutorial"), hideHand: true);
        tour.HighlightObject(card);
        // The card's own action is passed on to follow the tour, while the button ends it with
        // none.
        tour.SetupObjectClick(card.CardButton, () => End(card.CardButton.Button.OnClickCallback), instantiate: false);
        // Balloon and button keep away from the card: for one above the middle they take the
        // heights 0.27 to 0.525, otherwise 0.57 to 0.824.
        var high = card.Element.WorldCentre.Y > tour.Overlay.WorldCentre.Y;
        tour.SetupBalaoAnchors(new(0.166f, high ? 0.395f : 0.694f), new(0.834f, high ? 0.525f : 0.824f));
        tour.ShowButton(
            new(0.3f, high ? 0.27f : 0.57f),
            new(0.7f, high ? 0.35f : 0.65f),
            Localizable.GetTranslation("crossword_archive_tutorial_btn"),
            () => End(null),
            dismissAfterAction: true
        );

        void End(Action? then)
        {
            crosswords.TutorialArchiveSeen();
            tour.HideAndDestroy(then);
        }
    }
}
