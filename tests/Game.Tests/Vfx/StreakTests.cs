/*
 * Checks the row of streak days, the block around it and the badge that ticks off a day. The first
 * two tests set states one after another on the same objects, since what is kept between two
 * setups matters as much as how it looks. The badge test runs on time and checks that the callback
 * comes at the right moment, or not at all once the badge is gone.
 */
namespace Quorvel.Pelliwick.Tests.Vfx;

using Quorvel.Pelliwick.View;
using static Quorvel.Pelliwick.View.PuzzleStreakCardView;

public sealed class StreakTests : IDisposable
{
    readonly Player player = new();
    readonly Element page = new("Page", Place.Fill);

    public StreakTests() => player.Show(page);

    public void Dispose() => player.Dispose();

    [Fact]
    public void Days_stand_side_by_side_and_keep_their_cards()
    {
        var bar = page.Make(static () => StreakTemplates.Bar(Place.Centre(880, 88)));
        bar.Setup([Preset.Blank, Preset.Completed, Preset.Selected, .. Enumerable.Repeat(Preset.Disabled, 6)], 4);
        var cards = bar.Cards.ToArray();
        // The blank card uses up no number: it shows 4 like the first real day after it, and
        // counting goes on from there.
        Assert.Equal(["4", "4", "5", "6"], cards.Take(4).Select(static card => card.NumberText.Text));
        Assert.Equal([105f, 105f], cards.Take(2).Select(static card => card.Rect.Width));
        // Centres lie 110 apart, 105 of width and a gap of 5, so the ninth is at -175 + 8 x 110 =
        // 705.
        Assert.Equal([-175f, -65f, 705f], new[] { 0, 1, 8 }.Select(i => MathF.Round(cards[i].Rect.WorldCentre.X)));
        Assert.Equal((false, true), (cards[0].Card.Active, cards[1].Checkmark.ActiveInTree));

        bar.Setup([Preset.Prize, Preset.PrizeOpened, .. Enumerable.Repeat(Preset.Disabled, 7)], 1);
        // The same number of presets keeps the same card objects, and an empty list leaves them
        // alone too. Only another number, seven below, replaces them and destroys the old ones.
        Assert.Equal(cards, bar.Cards);
        Assert.True(
            cards[0].Card.Active
                && cards[0].PrizeClosed.ActiveInTree
                && !cards[0].PrizeOpened.ActiveInTree
                && cards[1].PrizeOpened.ActiveInTree
        );
        bar.Setup([], 1);
        Assert.Equal(cards, bar.Cards);
        bar.Setup([.. Enumerable.Repeat(Preset.Selected, 7)], 1);
        Assert.Equal((7, false), (bar.Element.Children.Count, cards[0].Exists));
    }

    [Fact]
    public void The_parts_of_the_block_make_room_for_each_other()
    {
        var block = StreakTemplates.Block(Place.Top(0, 0));
        page.Add(
            new Element("List", Place.Top(0, 600))
            {
                new ColumnLayout { Stretch = true },
                block,
            }
        );
        player.Step(2);
        block.ShowComeBackTomorrow(false);
        player.Step();
        var (height, asked) = (block.Element.Height, block.FinishPuzzleContainer);
        // The request lies directly under the bar, with the inner padding between them; places
        // count downwards as negative numbers.
        Assert.Equal(block.StreakBarContainer.Y - block.StreakBarContainer.Height - block.InnerPadding, asked.Y);
        block.StreakBarContainer.Height += 40;
        block.ShowComeBackTomorrow(true);
        player.Step();
        // Only the 40 added to the bar show in the block's height: switching to the other message
        // costs or frees no room by itself.
        Assert.Equal(height + 40, block.Element.Height);
        Assert.False(asked.Active);
    }

    /// <summary>
    /// The seconds run from the end of the badge's entrance, which takes 0.5. Without a prize the
    /// callback must be missing at 1.95 and there by 2.05; a prize makes it three seconds later.
    /// </summary>
    [Theory]
    [InlineData(false, 1.5)]
    [InlineData(true, 4.5)]
    public void The_badge_ticks_off_a_day_and_may_open_a_prize(bool prize, double seconds)
    {
        var (nag, called) = (page.Make(static () => StreakTemplates.Nag(Place.Corner(0, 0.5f, 0, 0))), 0);
        nag.Setup(7, isCompleted: true);
        // A completed day starts fully outside the left edge and has to be brought in with Show,
        // while an uncompleted one, further below, already stands at 0.
        Assert.True(nag.Rect.X <= -nag.Rect.Width);
        nag.Show(() => nag.PlayPuzzleStreak(() => called++, prize));
        player.Play(0.5 + seconds - 0.05);
        Assert.Equal((0, 0f), (called, nag.Rect.X));
        player.Play(0.1);
        Assert.Equal((1, prize, !prize), (called, nag.PrizeOpened.Active, nag.CardRect.Active));
        player.Play(1.5);
        Assert.False(nag.PrizeParticle.Element.Active);

        nag.Setup(8, isCompleted: false);
        Assert.Equal(("8", 0f, false), (nag.NumberText.Text, nag.Rect.X, nag.Checkmark.Active));
        nag.PlayPuzzleStreak(() => called++, prize);
        player.Play(1);
        // Destroyed after one second, earlier than the shorter of the two runs would end, so no
        // second callback may come.
        nag.Destroy();
        player.Play(5);
        Assert.Equal(1, called);
    }
}
