/*
 * Plays the chest's course by hand: Solve charges it by one puzzle, an Open button brings out a
 * chosen number of prizes, and Collect sends them off. TrialChest derives from the game's chest
 * controller and adds the entry points the buttons need. Build holds the count of solved puzzles
 * and joins chest, energy ball, progress bar and tick. Prepare comes before each charge or
 * opening, because it clears what the last one left behind.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Controller.Chest;
using Quorvel.Pelliwick.Vfx.Figures;

/// <summary>Five solved puzzles charge the chest; then it opens, and its prizes are collected.</summary>
static class ChestPage
{
    sealed class TrialChest : BaseChestController
    {
        /// <summary>
        /// Read while the object is constructed, so it holds the earlier rule before Created
        /// replaces it. The rule is static and outlives the page, which is why Destroyed puts it
        /// back.
        /// </summary>
        readonly Func<bool> canSkipBefore = SkipChestAnimationController.CanSkipChestAnimations;

        protected override void Created() => SkipChestAnimationController.CanSkipChestAnimations = static () => true;

        protected override void Destroyed()
        {
            base.Destroyed();
            SkipChestAnimationController.CanSkipChestAnimations = canSkipBefore;
        }

        /// <summary>
        /// Brings the chest to a given count from any state. Old prizes are destroyed before the
        /// list is cleared, since clearing alone would leave them on the page, and the idle
        /// sequence is stopped before Setup runs.
        /// </summary>
        public void Prepare(int solved, bool justSolved = false)
        {
            foreach (var prize in Rewards)
                prize.Destroy();
            Rewards.Clear();
            CurrentIdleSequence?.Kill();
            Setup(startVisible: true, solved, justSolved, BASE_WIDTH);
        }

        /// <summary>
        /// Handed to the energy ball as its callback. The sound index is one less than the
        /// progress, so progress 1 plays entry 0 and progress must be at least 1 here. The leap is
        /// hooked to the end of the skull's track when the chest can be opened.
        /// </summary>
        public void Charge()
        {
            Parts.Skull.TimeScale = 1;
            SoundManager.Instance?.PlaySound(SfxsChestCounter[AnimationProgress - 1]);
            if (CanBeOpened)
                SkullTrack!.Completed += Jump;
        }

        public void Open(int prizes)
        {
            Parts.Skull.TimeScale = 1;
            RewardsOut(TrialTray.Prizes(prizes));
        }

        public void Collect()
        {
            for (var i = 0; i < Rewards.Count; i++)
            {
                // The copies matter because the callback runs later: i is shared by the whole loop
                // and would have moved on by then. Prize 0 starts at once and prize 3 after 0.75.
                var (prize, place) = (Rewards[i], i);
                prize.Progress(0.25 * i, static _ => { }).Then(() => prize.PocketAnimation(place, null));
            }
        }

        void Jump()
        {
            Parts.Skull.Play(ChestFigure.Leaps);
            Parts.Skull.Queue(ChestFigure.Floats, loop: true);
            SoundManager.Instance?.PlaySound(SfxChestComplete);
        }
    }

    public static Element Build()
    {
        var solved = 0;
        var page = new Element("Treasure", Plain.Page);
        var tray = TrialTray.Build();
        var holder = new Element("Chest", Place.Fill);
        var chest = new TrialChest { Parts = ChestTemplates.Furnish(holder, tray) };
        holder.Add(chest);
        var ball = ChestTemplates.EnergyBall();
        var bar = Kit.Bar("Bar", Place.Corner(0, 0.5f, 300, 32, 28).About(0.5f, 0.5f), onPaper: true);
        var tick = new Picture { Sprite = "map/badge-tick" }.On("Tick", Place.Corner(0, 0.5f, 54, 57, 150));
        var row = new Element("Row", Place.Top(110, 80, 24)) { Kit.Card(), bar, tick };
        page.Add([row, tray, holder, ball]);
        page.Add(
            new Element("Prizes", Place.Bottom(20, 100, margin: 24))
            {
                new GridLayout
                {
                    // Solve, six Open buttons and Collect make eight, so two rows: 2 x 46 plus 8
                    // is the 100 given to the element. A ninth button would need more height.
                    Cell = new(136, 46),
                    Spacing = 16,
                    RowSpacing = 8,
                    Columns = 4,
                },
                Plain.Button("Solve", Solve, 136),
                Enumerable.Range(1, 6).Select(count => Plain.Button($"Open {count}", () => Open(count), 136).Element),
                Plain.Button("Collect", chest.Collect, 136),
            }
        );
        page.Add(
            new AtStart(() =>
            {
                // Init runs once, ahead of the first Prepare; the buttons call Prepare again but
                // not Init.
                chest.Init();
                chest.Prepare(0);
                NextPuzzle();
            })
        );
        return page;

        void NextPuzzle()
        {
            (row.Active, tick.Element.Active, bar.Element.Active, bar.Value) = (true, false, true, 0.7f);
        }

        void Solve()
        {
            // Counts 1 to 5 and then starts over: 0 gives 1, 4 gives 5, 5 gives 1.
            solved = solved % 5 + 1;
            // Ends a flight still under way, so quick taps do not leave two running. The chest is
            // then prepared before its lock position is read as the target of the new flight.
            ball.KillTween();
            NextPuzzle();
            chest.Prepare(solved, justSolved: true);
            ball.PlayFull(bar, bar, tick, bar.Element.WorldPosition, chest.GetLockPosition(), chest.Charge);
        }

        void Open(int prizes)
        {
            row.Active = false;
            // A full charge of five is set whatever the count says, and the count itself stays:
            // after two solved puzzles and an opening, Solve goes on with the third.
            chest.Prepare(5);
            chest.Open(prizes);
        }
    }
}
