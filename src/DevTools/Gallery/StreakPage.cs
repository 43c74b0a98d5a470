/*
 * Steps the streak block and bars through three sample states and replays the badge for a finished
 * day. Build lays out the page, and two local functions do the work: Show writes the chosen state
 * into the block and the paper bar, and Tick counts up the day and plays the badge. Both run once
 * at the start and again from the buttons, sharing the state and day variables.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.View;
using static Quorvel.Pelliwick.View.PuzzleStreakCardView;

/// <summary>The daily streak in all its states, and the badge that ticks off a day.</summary>
static class StreakPage
{
    /// <summary>
    /// Nine days for each state, because the block takes the whole row and the paper bar the seven
    /// in the middle. The position counts too: Show treats index 1, "Done", as the state in which
    /// today's puzzle is finished.
    /// </summary>
    static readonly (string Name, string Text, bool Lost, Preset[] Days)[] States =
    [
        (
            "To do",
            "3 more days to the treasure!",
            false,
            [
                Preset.Completed,
                Preset.Completed,
                Preset.Selected,
                Preset.Disabled,
                Preset.Prize,
                Preset.Disabled,
                Preset.Disabled,
                Preset.Disabled,
                Preset.Disabled,
            ]
        ),
        (
            "Done",
            "2 more days to the treasure!",
            false,
            [
                Preset.Blank,
                Preset.Completed,
                Preset.Completed,
                Preset.Disabled,
                Preset.Prize,
                Preset.Disabled,
                Preset.Disabled,
                Preset.Disabled,
                Preset.Disabled,
            ]
        ),
        (
            "Lost",
            "Your flame went out!",
            true,
            [
                Preset.PrizeOpened,
                Preset.Completed,
                Preset.StreakLost,
                Preset.Disabled,
                Preset.Disabled,
                Preset.Disabled,
                Preset.Disabled,
                Preset.Prize,
                Preset.Disabled,
            ]
        ),
    ];

    public static Element Build()
    {
        var page = new Element("Streak", Plain.Page);
        var block = StreakTemplates.Block(Place.Top(0, 0, 24));
        var nag = StreakTemplates.Nag(Place.Corner(0, 0.5f, 0, 0, 0, -170));
        var onPaper = StreakTemplates.Bar(Place.Across(0, 62, 6), onPaper: true);
        // Tick raises the day before using it, so the badge begins with 7.
        var (state, day) = (0, 6);
        page.Add(
            new Element("List", Place.Top(20, 400, 24))
            {
                new ColumnLayout { Spacing = 24, Stretch = true },
                block,
                new Element("Paper", Place.Centre(0, 170)) { Kit.Panel(), onPaper },
            }
        );
        page.Add(nag);
        page.Add(
            new Element("Acts", Place.Bottom(30, 140, 24))
            {
                new GridLayout
                {
                    Cell = new(184, 60),
                    Spacing = 20,
                    RowSpacing = 16,
                    Columns = 3,
                },
                Plain.Button(
                    "Next state",
                    () =>
                    {
                        // Wraps around after the last state: 0, 1, 2, then 0.
                        state = (state + 1) % States.Length;
                        Show();
                    },
                    184
                ),
                Plain.Button("A day", () => Tick(false), 184),
                Plain.Button("A prize", () => Tick(true), 184),
                Plain.Button("Away", () => nag.Hide(), 184),
            }
        );
        page.Add(
            new AtStart(() =>
            {
                Show();
                Tick(false);
            })
        );
        return page;

        void Show()
        {
            var (_, text, lost, days) = States[state];
            block.SetPuzzleToGoText(text, lost);
            // Bound to the index and not to the name, so moving "Done" within States means
            // changing this number as well.
            block.ShowComeBackTomorrow(state == 1);
            block.StreakBarView.Setup([.. days], 3);
            // Drops the first and the last of the nine days. The second argument rises from 3 to 4
            // along with the dropped first day, so both bars stay aligned.
            onPaper.Setup([.. days.Skip(1).Take(7)], 4);
        }

        void Tick(bool prize)
        {
            // The day goes up with each press, for a prize too, and never goes back while the page
            // lives. The badge is set up before it is shown, and the streak animation is started
            // from the callback given to Show.
            nag.Setup(++day, isCompleted: true);
            nag.Show(() => nag.PlayPuzzleStreak(null, prize));
        }
    }
}
