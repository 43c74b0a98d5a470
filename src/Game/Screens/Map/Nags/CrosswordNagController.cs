/*
 * Setup decides once which moment to count down to, and EnterAnimation writes the time left into
 * the bubble, then the call to play. A new day's puzzles are therefore noticed at the next Setup.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Domain.Interface.TodaysCrossword;

/// <summary>Invites to the crosswords of the day; once they are solved it counts down to the next ones.</summary>
public sealed class CrosswordNagController : LivelyNagController
{
    DateTime nextPuzzleDate;

    public override void Setup(Action<BaseNagController> callback)
    {
        base.Setup(callback);
        // With no puzzles at hand or one phase unsolved this is the year 1, so the time left is
        // negative and there is nothing to wait for.
        nextPuzzleDate =
            new PuzzleCrosswordService().GetLocalTodaysPuzzles() is { } today
            && today.Fases.All(static fase => fase.Status == CrosswordStatus.Completo)
                ? today.ExpirationDate
                : default;
    }

    public override void EnterAnimation()
    {
        base.EnterAnimation();
        // Ends the countdown of an earlier entry, or two would write to the same label.
        StopRoutines();
        Parts.Text.Colour = Colour.Paper0;
        Run(
            Countdown.Run(
                () => nextPuzzleDate - DateTimeProvider.UtcNow,
                left => Parts.Text.Text = left,
                () =>
                {
                    Parts.Text.Colour = Colour.Yellow;
                    Parts.Text.Text = Localizable.GetTranslation("todays_crossword_nag_play");
                }
            )
        );
    }
}
