/*
 * Runs a short lesson in holding a clue down, laid over the puzzle in Overlay. BeginHintZoomTour
 * swaps the clue's Held callback for one of its own and passes presses on the highlighted copy to
 * the clue itself. Both ways out, the button and a real hold, put the old callback back and record
 * the tour as completed.
 */
namespace Quorvel.Pelliwick.Controller.JogadaGuiada;

using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Vfx;

/// <summary>Shows on a tablet how a clue is read in large letters; it ends when the player has done so.</summary>
public sealed class HintZoomController : Component
{
    const double FadeTime = 0.2;

    public required OverlayJogadaGuiadaController Overlay { get; init; }

    public required CifraQuestionController HighlightedQuestion { get; init; }

    public void BeginHintZoomTour()
    {
        var question = HighlightedQuestion.Element;
        Overlay.ShowBasicJogadaGuiada(
            question.WorldCentre,
            Localizable.GetTranslation("guide_tour_hint_zoom_text"),
            Overlay.Element
        );
        Overlay.SetupBalaoAnchors(new(0.05f, 0.3f), new(0.95f, 0.42f));
        var (touch, zoom) = (new Clickable(), HighlightedQuestion.Held);
        Overlay.HighlightObject(question, cloneBlocksRaycast: true).Add(touch);
        Overlay.ZuboHand.ToFront();
        // Who does not hold it down has seen enough, too.
        Overlay.ShowButton(
            new(0.24f, 0.13f),
            new(0.76f, 0.21f),
            Localizable.GetTranslation("guide_tour_secret_message_button_text"),
            () =>
            {
                HighlightedQuestion.Held = zoom;
                PlayerService.CompletarJogadaGuiadaHintZoom();
                Overlay.HideAndDestroy(null);
            },
            dismissAfterAction: true
        );
        // Held(false) is only passed on. The first Held(true) restores the old callback before
        // finishing, so a later hold does not complete the tour again.
        HighlightedQuestion.Held = held =>
        {
            zoom?.Invoke(held);
            if (!held)
                return;
            HighlightedQuestion.Held = zoom;
            FinishHintZoomTour();
        };
        // A short press leaves the wrapper in Held, so letting go keeps the lesson open. After a
        // hold, Held equals zoom again and letting go destroys the overlay.
        touch.PressChanged += pressed =>
        {
            HighlightedQuestion.Press(pressed);
            // The overlay has the finger until that leaves.
            if (!pressed && HighlightedQuestion.Held == zoom)
                Overlay.HideAndDestroy(null);
        };
    }

    public void FinishHintZoomTour()
    {
        Overlay.OverlayCanvasGroup.FadeTo(0, FadeTime);
        PlayerService.CompletarJogadaGuiadaHintZoom();
    }
}
