/*
 * Puts an explanation of the main word over the board, highlights the cells of it that are in
 * view, and makes the word glow letter by letter until the player presses the button. StartGuide
 * sets all of it up in one call and starts Glow, a loop with no end of its own. slotsMainWord must
 * hold at least one cell, since the first one gives the place to point at.
 */
namespace Quorvel.Pelliwick.Controller.JogadaGuiada;

using Quorvel.Pelliwick.Controller.Puzzle;

/// <summary>Shows that the blue letters spell one more word.</summary>
public sealed class JogadaGuiadaPalavraMaeController : Component
{
    const double LetterInterval = 0.06,
        Pause = 1;

    public required OverlayJogadaGuiadaController Overlay { get; init; }

    /// <summary>Spells the word on boards that have room for it.</summary>
    public required Element MainWordLine { get; init; }

    public void StartGuide(List<SlotController> slotsMainWord, bool secretMessagePuzzle, Action? onEndCallback = null)
    {
        const float Below = 18;
        var first = slotsMainWord[0].Element;
        Overlay.ShowBasicJogadaGuiada(
            first.WorldCentre - new System.Numerics.Vector2(0, Below) * first.WorldScale,
            Localizable.GetTranslation(
                secretMessagePuzzle ? "guide_tour_secret_message_balloon_text" : "guide_tour_screen_5_text_alternative"
            ),
            Overlay.Element,
            hideHand: secretMessagePuzzle
        );
        Overlay.SetupBalaoAnchors(new(0.05f, 0.24f), new(0.95f, 0.37f));
        // What has scrolled out of the board would lie over text and button.
        var board = first.GetAbove<ScrollView>();
        // Outside a ScrollView, board is null and the test null != false is true, so each cell is
        // highlighted.
        foreach (var cell in slotsMainWord)
            if (board?.Contains(cell.Element) != false)
                Overlay.HighlightObject(cell);
        if (MainWordLine.Active)
            Overlay.HighlightObject(MainWordLine);
        Overlay.ZuboHand.ToFront();
        Overlay.ShowButton(
            new(0.24f, 0.13f),
            new(0.76f, 0.21f),
            Localizable.GetTranslation("guide_tour_secret_message_button_text"),
            () =>
            {
                // The press can come in the middle of a round, so each cell is told to stop
                // glowing, lit or not.
                foreach (var cell in slotsMainWord)
                    cell.StopAnimarGlow();
                Overlay.HideAndDestroy(onEndCallback);
            },
            dismissAfterAction: true
        );
        Run(Glow());

        IEnumerator<Wait> Glow()
        {
            // Rounds alternate between lighting and dimming. With five cells a round takes 1 + 5 *
            // 0.06 = 1.3 seconds.
            for (var lit = true; ; lit = !lit)
            {
                yield return Wait.Seconds(Pause);
                foreach (var cell in slotsMainWord)
                {
                    if (lit)
                        cell.StartAnimarGlow();
                    else
                        cell.StopAnimarGlow();
                    yield return Wait.Seconds(LetterInterval);
                }
            }
        }
    }
}
