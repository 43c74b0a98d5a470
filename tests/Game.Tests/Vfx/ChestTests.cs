/*
 * Plays the chest's scenes on a stage whose time moves only when a test tells it to, and checks
 * poses, sounds, callbacks and places at chosen moments. The constructor layers a full-size
 * button, the chest's holder, the tray and the sound manager on one page, so a tap that the chest
 * lets through is counted below it. Most tests go through Open, which sets up a chest with five
 * solved puzzles and sends out coins, and then advance the player in small spans. Expected values
 * come in pairs just before and just after an event, so a change in timing fails the test that
 * names it.
 */
namespace Quorvel.Pelliwick.Tests.Vfx;

using System.Numerics;
using Quorvel.Pelliwick.Controller.Chest;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Controller.UI;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Figures;
using Player = Quorvel.Engine.Player;

public sealed class ChestTests : IDisposable
{
    /// <summary>
    /// Serves as the tray and as its item at once: GetRewardController returns this same object
    /// whatever the type, so amounts of different rewards land in one list.
    /// </summary>
    sealed class Tray : Component, ICollectTray, ICollectTrayItem
    {
        public List<int> Counted { get; } = [];

        public void Setup(List<ConsumableReward>? rewards) { }

        public ICollectTrayItem GetRewardController(RewardType reward) => this;

        public void BackgroundBlink() { }

        public void Increment(int amount) => Counted.Add(amount);
    }

    /// <summary>
    /// Hooks into the chest's two end signals and writes them down as text. One comparison of the
    /// list then checks that both came, in which order, how often and with which flag.
    /// </summary>
    sealed class Chest : BaseChestController
    {
        public List<string> Told { get; } = [];

        protected override void Created()
        {
            OnRewardsOut = () => Told.Add("out");
            OnCompleteRewardsOut = second => Told.Add($"floats {second}");
        }
    }

    readonly Player player = new();
    readonly Tray tray = new Tray().On("Tray", Place.Top(0, 80));
    readonly Element behind;
    readonly Chest chest;
    /// <summary>
    /// Grows only when a tap reaches the button beneath the chest, which shows whether the chest
    /// took the tap or let it pass.
    /// </summary>
    int tapsBehind;

    public ChestTests()
    {
        var button = new Clickable();
        button.Clicked += () => tapsBehind++;
        behind = new("Behind", Place.Fill) { button };
        var holder = new Element("Chest", Place.Fill);
        // The tray is handed to the parts here, although it joins the page separately and above
        // the holder; Init runs only after the whole page is shown.
        chest = new() { Parts = ChestTemplates.Furnish(holder, tray) };
        holder.Add(chest);
        player.Show(
            new Element("Page", Place.Fill)
            {
                behind,
                holder,
                tray,
                new SoundManager().Do(static sounds => sounds.Init(sounds: true, music: false)),
            }
        );
        chest.Init();
    }

    IEnumerable<string> Sounds => player.Stage.Sound.Played;

    /// <summary>
    /// Null while the skull plays no motion, so comparing it with a name fails plainly instead of
    /// throwing.
    /// </summary>
    string? Pose => chest.Parts.Skull.Current()?.Name;

    public void Dispose()
    {
        player.Dispose();
    }

    /// <summary>
    /// The number of the pose is one above the solved puzzles, and a puzzle solved just now is left
    /// out: three solved give 04, but 03 when the third is new. The narrow width of 500 shrinks the
    /// skull to 0.799, while 700 leaves it at full size.
    /// </summary>
    [Theory]
    [InlineData(0, false, "01_puzzle_charge", 500, 0.799)]
    [InlineData(3, false, "04_puzzle_charge", 700, 1)]
    [InlineData(3, true, "03_puzzle_charge", 700, 1)]
    [InlineData(5, false, "06_jump_chest_completed", 700, 1)]
    [InlineData(5, true, "05_puzzle_charge", 700, 1)]
    public void It_stands_still_as_far_as_it_is_charged(int solved, bool justSolved, string pose, float width, float scale)
    {
        chest.Setup(startVisible: false, solved, justSolved, width);
        player.Play(2);
        // Two seconds on, the track has still not completed. The third value shows that five
        // solved puzzles are enough to open the chest, even when the last one was solved just now.
        Assert.Equal((pose, 0, solved == 5), (Pose, chest.SkullTrack!.IsComplete ? 1 : 0, chest.CanBeOpened));
        Assert.Equal(scale, chest.Parts.Skull.Element.Scale.X, 0.001);
        Assert.Equal(0, chest.Parts.Skull.Alpha);
    }

    [Fact]
    public void Prizes_come_out_one_by_one_and_float_at_their_places()
    {
        Open(3);
        Assert.Equal("08a_prizes_coming_out_abrir", Pose);
        Assert.Equal(2, Sounds.Count());
        // The wait is taken from the figure's own motion data, so it follows the moment of the
        // kick if that motion changes. Stopping 0.05 seconds short proves that no prize shows
        // before it.
        player.Play(chest.Parts.Skull.MomentOf(ChestFigure.Opens, ChestFigure.Kicked) - 0.05);
        Assert.Equal(0, chest.Rewards[0].Element.Scale.X);
        player.Play(1.9);
        Assert.Equal("08b_prizes_coming_out_middle", Pose);
        player.Play(1.8);
        Assert.Equal("08c_prizes_coming_out_final", Pose);
        player.Play(1.7);
        // The last prize is still on its way, so neither signal may have come; 0.4 seconds later
        // both have, in this order.
        Assert.Empty(chest.Told);
        player.Play(0.4);
        Assert.Equal(["out", "floats False"], chest.Told);
        Assert.Equal(("09_empty_float_idle", 4), (Pose, Sounds.Count()));
        // Rounded to three places because the anchors are floats. The middle prize is also checked
        // to hang more than 50 higher than its neighbours, which share one height.
        Assert.Equal([0.2f, 0.4f, 0.6f], chest.Rewards.Select(static prize => MathF.Round(prize.Element.AnchorMin.X, 3)));
        Assert.Equal(HeightOf(chest.Rewards[0]), HeightOf(chest.Rewards[2]), 0.5);
        Assert.True(HeightOf(chest.Rewards[1]) > HeightOf(chest.Rewards[0]) + 50);
        Assert.Equal(320, chest.Rewards[1].Element.WorldCentre.X, 0.5);

        // Whatever becomes of the window, they stay above the chest.
        player.Stage.Resize(320, 568);
        // Six seconds of floating must not carry the prize away: 284 to 426 is from half to three
        // quarters of the new height of 568. Its centre moves from 320 to 160, half the window's
        // width both times.
        player.Play(6);
        Assert.Equal(160, chest.Rewards[1].Element.WorldCentre.X, 0.5);
        Assert.InRange(HeightOf(chest.Rewards[1]), 284, 426);
    }

    /// <summary>
    /// Only the sixth prize gives way, and only if a revealed word is among them: six with the word
    /// show five, six coins show six, and five with the word stay five.
    /// </summary>
    [Theory]
    [InlineData(6, true, 5)]
    [InlineData(6, false, 6)]
    [InlineData(5, true, 5)]
    [InlineData(0, false, 0)]
    public void Six_prizes_make_room(int count, bool withWord, int shown)
    {
        var rewards = Enumerable.Repeat(RewardType.COIN, count).Select(static type => new ConsumableReward(type, 10)).ToList();
        // Changes the second reward, so a case with the word needs at least two of them.
        if (withWord)
            rewards[1].Item = RewardType.POWERUP_REVEAL_WORD;
        chest.Setup(startVisible: true, 5, false, 640);
        chest.Parts.Skull.TimeScale = 1;
        chest.RewardsOut(rewards);
        Assert.Equal(shown, chest.Rewards.Count);
        if (count > 0)
            return;
        // Without prizes both signals must still come, here within two steps, or whoever waits for
        // them would wait for ever.
        player.Step(2);
        Assert.Equal(["out", "floats False"], chest.Told);
    }

    [Fact]
    public void A_tap_brings_out_the_rest_at_once_for_those_who_may()
    {
        Open(4);
        player.Play(2);
        player.Tap(new Vector2(320, 700));
        // Skipping is not allowed yet, so the tap falls through to the button and adds no sound to
        // the two of the opening.
        Assert.Equal((1, 2), (tapsBehind, Sounds.Count()));

        SkipChestAnimationController.CanSkipChestAnimations = static () => true;
        // Clears away the prizes of the first opening, so that the checks below see only the four
        // of the second. Looping over a copy keeps the loop valid even if a prize leaves the list
        // as it is destroyed.
        foreach (var prize in chest.Rewards.ToArray())
            prize.Destroy();
        chest.Rewards.Clear();
        Open(4);
        player.Play(3.2);
        player.Tap(new Vector2(320, 700));
        // The chest took this tap, so the count behind stays at one. The sounds add up over both
        // openings: two from the first and five from the second.
        Assert.Equal((1, 2 + 5), (tapsBehind, Sounds.Count()));
        // A single pair, although the chest was opened twice: the first opening was cut short by
        // the second and reports nothing later.
        Assert.Equal(["out", "floats False"], chest.Told);
        Assert.All(chest.Rewards, static prize => Assert.Equal(1.2f, prize.Element.Scale.X, 0.01));
        // With everything out there is nothing left to skip, and the tap passes through again.
        player.Tap(new Vector2(320, 700));
        Assert.Equal(2, tapsBehind);
    }

    [Fact]
    public void A_prize_flies_into_the_tray_and_is_counted_there()
    {
        Open(1);
        player.Play(4);
        var done = 0;
        // The tray must count the 25 coins that Open put into the reward, not the 7 passed here.
        // Counting falls between 0.45 and 0.75 seconds, and the callback follows by 1.15.
        chest.Rewards[0].PocketAnimation(7, () => done++);
        player.Play(0.45);
        Assert.Empty(tray.Counted);
        player.Play(0.3);
        Assert.Equal([25], tray.Counted);
        Assert.Equal(tray.Element.WorldCentre.Y, HeightOf(chest.Rewards[0]), 1f);
        player.Play(0.4);
        Assert.Equal(1, done);
    }

    [Fact]
    public void A_solved_puzzle_sends_its_energy_to_the_lock()
    {
        var (bar, tick, ball) = (
            Kit.Bar("Bar", Place.Centre(200, 32, -100, -400)),
            new Element("Tick", Place.Centre(40, 40)),
            ChestTemplates.EnergyBall()
        );
        behind.Add([bar, tick, ball]);
        var arrived = 0;
        bar.Value = 0.3f;
        // The bar fills and the sound plays within 1.02 seconds, and the ball reaches the lock
        // between 2.12 and 2.24. The ball's element stays active for a while after the callback
        // and is switched off only between 3.94 and 4.04.
        ball.PlayFull(bar, bar, tick, bar.Element.WorldPosition, chest.GetLockPosition(), () => arrived++);
        player.Play(1.02);
        Assert.Equal((1f, "glow_to_chest"), (bar.Value, Sounds.Single()));
        player.Play(1.1);
        Assert.Equal(0, arrived);
        player.Play(0.12);
        Assert.Equal(1, arrived);
        Assert.True(Vector2.Distance(chest.GetLockPosition(), ball.EnergyBallRect.WorldPosition) < 1);
        player.Play(1.7);
        Assert.True(ball.Element.Active && !bar.Element.Active && tick.Scale == Vector2.One);
        player.Play(0.1);
        Assert.False(ball.Element.Active);

        // Without a chest nothing flies, and a flight can be broken off.
        ball.PlayOnlyFill(bar, bar, tick, () => arrived++);
        // The callback comes here too, but the sound count stays at one and the ball ends
        // inactive.
        player.Play(3.2);
        Assert.Equal((2, 1, false), (arrived, Sounds.Count(), ball.Element.Active));
        ball.PlayFull(bar, bar, tick, default, default, () => arrived++);
        player.Play(1.6);
        // Stopped after 1.6 seconds, before the ball would arrive, so the callback must stay out
        // for good and the ball must be left invisible.
        ball.KillTween();
        player.Play(3);
        Assert.Equal((2, 0f), (arrived, ball.EnergyCanvas.Alpha));
    }

    static float HeightOf(Component prize) => prize.Element.WorldCentre.Y;

    /// <summary>
    /// Five solved puzzles make the chest one that can be opened. The time scale is set after Setup
    /// so that Setup cannot override it, and the single step lets the opening begin before the
    /// caller looks.
    /// </summary>
    void Open(int prizes)
    {
        chest.Setup(startVisible: true, 5, false, 640);
        chest.Parts.Skull.TimeScale = 1;
        chest.RewardsOut([.. Enumerable.Range(0, prizes).Select(static _ => new ConsumableReward(RewardType.COIN, 25))]);
        player.Step();
    }
}
