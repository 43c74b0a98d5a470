/*
 * Shows the daily streak on the events screen and explains it on a tap. Build wraps the finished
 * block with a click area and an info button. Setup works out the state from the local status,
 * fills the view and wires both clicks to the same explanation. Its confirm button leads on to a
 * puzzle, using the State that Setup stored and the crossword callback it was given.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleStreak;

using Quorvel.Pelliwick.Controller.Home;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.View;

/// <summary>The daily streak on the events screen.</summary>
public sealed class PuzzleStreakController : Component
{
    /// <summary>
    /// Two more slots than a period, so the next prize usually fits without adding days.
    /// </summary>
    const int EXIBITION_INTERVAL = 9;

    readonly StreakService streak = new();
    Action? onClickGoToCrossword;

    public required PuzzleStreakView PuzzleStreakView { get; init; }

    public required Button InformationButton { get; init; }

    /// <summary>All of the block.</summary>
    public required Clickable PuzzleStreakButton { get; init; }

    /// <summary>
    /// Valid only after Setup; it is not refreshed when the day changes while the screen is open.
    /// </summary>
    public StreakState State { get; private set; }

    public static PuzzleStreakController Build()
    {
        var block = StreakTemplates.Block(Place.Centre(0, 0));
        var (whole, info) = (new Clickable(), Kit.InfoButton("Info", Place.Corner(1, 1, 0, 0, -16, -10), ButtonPaint.Pink));
        var controller = new PuzzleStreakController
        {
            PuzzleStreakView = block,
            InformationButton = info,
            PuzzleStreakButton = whole,
        };
        block.Element.Add(whole);
        block.Element.Add(controller);
        // Relies on the block having an element named "Head"; renaming it in the template would
        // break this line.
        block.Element.Find("Head")!.Add(info);
        return controller;
    }

    /// <param name="onClickGoToCrossword">Plays today's crossword, for who has no other puzzle left.</param>
    public void Setup(Action onClickGoToCrossword)
    {
        this.onClickGoToCrossword = onClickGoToCrossword;
        var status = streak.GetLocalDailyStreakInfo();
        // The order matters: a streak that needs recovery counts as lost before the date is looked
        // at. Otherwise the date of the last registered puzzle tells whether today is still open.
        State =
            status.NeedsToBeRecovered() ? StreakState.STREAK_LOST
            : DateTimeProvider.IsNewDaySince(status.LastRegisteredDate) ? StreakState.NOT_COMPLETED_TODAY
            : StreakState.COMPLETED_TODAY;
        PuzzleStreakView.ShowComeBackTomorrow(State == StreakState.COMPLETED_TODAY);
        // Always 1 to 7 for a streak of 0 or more: 5 leaves 2, while 0 and 7 both leave 7. It is
        // passed twice, once to choose the wording for the number and once to fill it in.
        var left = PuzzleStreakBarController.STREAK_PERIOD - status.StreakNumber % PuzzleStreakBarController.STREAK_PERIOD;
        var lost = State == StreakState.STREAK_LOST;
        PuzzleStreakView.SetPuzzleToGoText(
            lost
                ? Localizable.GetTranslation("events_puzzle_streak_lost")
                : string.Format(PlayerLocale.Culture, Localizable.GetTranslation("events_puzzle_streak_days_to_go", left), left),
            lost
        );
        PuzzleStreakView.StreakBarView.Init(EXIBITION_INTERVAL, status.StreakNumber, State, alwaysShowNextGift: true);
        PuzzleStreakView.NotifyButtonActive = false;
        // Only a tap on the info button is counted in analytics; a tap on the block explains
        // without counting.
        InformationButton.OnClickCallback = () =>
        {
            AnalyticsService.DailyStreakIClicked();
            Explain();
        };
        PuzzleStreakButton.Clicked += Explain;
    }

    void Explain() => AlertModalManager.Instance.ShowModalStreakExplanation(OnClickStreakLetsGo);

    void OnClickStreakLetsGo()
    {
        // Today's puzzle is done, so the button only closes the explanation.
        if (State == StreakState.COMPLETED_TODAY)
            return;
        if (
            !streak.ShouldRedirectToAdventurePuzzleAfterTutorial(
                out var puzzle,
                out var mundo,
                out var progress,
                out var indiceFase
            )
        )
        {
            // There is no adventure puzzle to send the player to, so today's crossword takes its
            // place.
            onClickGoToCrossword?.Invoke();
            return;
        }
        // The out values are used with "!" because the check above returned true. The stack is
        // replaced, with home and map placed under the puzzle.
        GameManager.Instance.ClearStackAndLoadScene(
            new PuzzleSceneData(puzzle!, mundo!, ((Domain.Progresso)progress!).GrupoDeFases, indiceFase, 0),
            preStack: [new HomeSceneData(), new MapSceneData(progress!)]
        );
    }
}
