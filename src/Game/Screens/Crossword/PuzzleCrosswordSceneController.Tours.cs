/*
 * Shows the guided steps of a first crossword, each as an overlay with a balloon, raised copies of
 * the things explained and, mostly, a pointing hand. The public methods choose text, balloon place
 * and target, and Explain builds the overlay. There is one overlay at a time, kept in a field
 * until ClearJogadaGuiadaOverlay removes it.
 */
namespace Quorvel.Pelliwick.Controller.Crossword;

using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

// What is explained on the first crossword. The board stays visible above the cover.
public sealed partial class PuzzleCrosswordSceneController
{
    const double TimeToRead = 1.5,
        FadeTime = 1;

    OverlayJogadaGuiadaController? overlay;

    public void SetupJogadaGuiadaSelectSlot(ICifraCrosswordTransform cifra, Vector2 cell, Action onComplete)
    {
        var slot = PuzzleCrosswordController.GetCifraController(cifra).SlotsControllers[cell].Element;
        // The balloon is 0.11 of the height: on a phone it reaches from 0.31 to 0.42, on a tablet
        // from 0.1 to 0.21.
        var below = PuzzleCrosswordController.TabletLayout ? 0.1f : 0.31f;
        Explain("crossword_jogada_guiada_selecionar_slot", new(0.05f, below), new(0.95f, below + 0.11f), slot, onComplete);
    }

    public void SetupFirstStepJogadaGuiadaSelectCifraPhone(Action onComplete) => ExplainClue(onComplete);

    /// <summary>Shows for a moment what the tap has done.</summary>
    public void SetupSecondStepJogadaGuiadaSelectCifraPhone(Action onComplete)
    {
        // Without a callback there is no hand and nothing to tap; time alone ends this step, after
        // 1.5 + 1 = 2.5 seconds. The overlay lets touches through meanwhile, and though faded out
        // it still exists until it is cleared.
        ExplainClue(null);
        overlay!.OverlayCanvasGroup.CatchesTouches = false;
        _ = new Sequence { Target = this }
            .Wait(TimeToRead)
            .Append(overlay.OverlayCanvasGroup.FadeTo(0, FadeTime))
            .Then(onComplete);
    }

    /// <summary>
    /// Needs the tablet layout and a selected clue, since both are taken for granted here.
    /// </summary>
    public void SetupJogadaGuiadaSelectCifraTablet(Action onComplete) =>
        Explain(
            "crossword_jogada_guiada_selecionar_cifra_tablet",
            new(0.1f, 0.1f),
            new(0.9f, 0.2f),
            PuzzleCrosswordController.Tabs!.SelectedItem!.Element,
            onComplete
        );

    public void ClearJogadaGuiadaOverlay()
    {
        overlay?.Destroy();
        overlay = null;
    }

    void ExplainClue(Action? onComplete) =>
        Explain(
            "crossword_jogada_guiada_selecionar_cifra_phone",
            new(0.1f, 0.04f),
            new(0.9f, 0.14f),
            PuzzleCrosswordController.CifraHintButton.Element,
            onComplete
        );

    /// <param name="onComplete">Runs when the player taps where the hand points; without it there is no hand.</param>
    void Explain(string text, Vector2 balloonMin, Vector2 balloonMax, Element target, Action? onComplete)
    {
        // Removes the previous step first, or its overlay would remain with nothing left to refer
        // to it.
        ClearJogadaGuiadaOverlay();
        overlay = Modals.Make(TourTemplates.Overlay);
        overlay.ShowBasicJogadaGuiada(target.WorldCentre, Localizable.GetTranslation(text), Modals, hideHand: onComplete is null);
        overlay.SetupBalaoAnchors(balloonMin, balloonMax);
        overlay.HighlightObject(PuzzleCrosswordController.Panel, orderIndex: 1);
        // The tap is caught by the mirror of the target and not by the target itself, whose own
        // click handler is not called from here. Index 2 puts it above the panel at 1.
        var tapped = overlay.HighlightObject(target, orderIndex: 2).Get<Mirror>()!;
        if (onComplete is null)
            return;
        tapped.Touchable = true;
        tapped.Clicked += onComplete;
    }
}
