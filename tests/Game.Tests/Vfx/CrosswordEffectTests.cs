/*
 * Checks the effects and layouts around the crossword cards on a single empty page that each test
 * fills for itself. The first two tests advance the player's time to follow cards that close a gap
 * and a list that scrolls to a clue. The other two compare finished measures: letter spacing by
 * language, and sizes that follow from the width at hand. Many expected numbers can be worked out
 * from the sizes given when the elements are built, so changing one of those means recomputing the
 * result.
 */
namespace Quorvel.Pelliwick.Tests.Vfx;

using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.View;

public sealed class CrosswordEffectTests : IDisposable
{
    readonly Player player = new();
    readonly Element page = new("Page", Place.Fill);
    int called;

    public CrosswordEffectTests() => player.Show(page);

    public void Dispose() => player.Dispose();

    [Fact]
    public void Solved_crosswords_leave_and_the_next_ones_take_their_places()
    {
        var (content, before, moving) = (
            new Element("Content", Place.Top(0, 200)) { new RowLayout { Spacing = 10 } },
            new Element("Before", Place.Top(0, 200)),
            new Element("Moving", Place.Top(0, 200))
        );
        var (timer, hint) = (
            new Element("Timer", Place.Centre(200, 200)),
            new Label().On("Hint", Place.Centre(100, 40)).Hidden()
        );
        var cards = Enumerable
            .Range(0, 3)
            .Select(static number =>
            {
                var (play, tick) = (new Element("Play", Place.Centre(60, 60)), new Element("Tick", Place.Centre(60, 60)));
                tick.Active = false;
                return new Element($"{number}", Place.Centre(120, 200))
                {
                    play,
                    tick,
                    new CrosswordCardVfx { PlayButtonCanvas = play, CompleteIcon = tick },
                };
            })
            .ToList();
        content.Add(cards);
        content.Add([timer, hint]);
        // GapToClose is the distance from one card to the next, 120 of width plus the row's
        // spacing of 10. If either changes, this must too, or the cards would jump when the row
        // takes them back.
        var effect = new TodayCrosswordContentVfx
        {
            CrosswordsInContainer = before,
            MoveCardsContainer = moving,
            NewCrosswordInTimerCard = timer,
            Content = content,
            ArchiveHint = hint,
            GapToClose = 130,
        };
        page.Add([content, before, moving, effect.On("Effect")]);
        player.Step();
        // Taken before Play, which removes the solved card from this very list: afterwards
        // cards[1] is the former third card.
        var (leaving, places) = (cards[1], cards.ConvertAll(static card => card.WorldCentre.X));

        effect.Play(cards, 1, () => called++);
        player.Play(1);
        // While the effect runs, the cards before the solved one and those after it, with the
        // timer, hang in two other containers. Only the solved card stays in the row, and the next
        // line proves that the change of parent moved nothing on the screen.
        Assert.Equal((before, leaving.Parent, moving), (cards[0].Parent, content, timer.Parent));
        Assert.Equal([places[0], places[2]], cards.Select(static card => card.WorldCentre.X));
        Assert.True(leaving.Find("Tick")!.Active);
        player.Play(2.35);
        Assert.Equal(0, called);
        // What was moved stands already where the row wants it.
        Assert.Equal(places[1], cards[1].WorldCentre.X, 1f);
        // The callback falls between 3.35 and 3.45 seconds. By then the solved card is destroyed
        // and the moved one is back in the row, in the place that was left.
        player.Play(0.1);
        Assert.Equal((1, false, content), (called, leaving.Exists, cards[1].Parent));
        Assert.Equal(places[1], cards[1].WorldCentre.X, 0.01);

        effect.Play(cards, 0, () => called++);
        player.Play(3.5);
        effect.Play(cards, 0, () => called++);
        player.Play(3.45);
        // Once the last card is gone the hint becomes active, but at the callback it is still
        // fully transparent; it needs up to another second to appear.
        Assert.Equal((3, 0, true, 0f), (called, cards.Count, hint.Element.ActiveInTree, hint.Alpha));
        player.Play(1);
        Assert.Equal(1, hint.Alpha);
    }

    [Fact]
    public void The_list_follows_the_clue_as_far_as_it_goes()
    {
        var (list, bar) = (new Element("List", Place.Top(0, 1000)), new Box());
        var view = new ScrollView { Content = list };
        var effect = new CrosswordTabScrollVfx
        {
            ScrollRect = view,
            Viewport = new("Size", Place.Fill),
            Content = list,
            ScrollBar = bar.On("Bar"),
            ScrollThreshold = 0.1f,
            TimeToDisappear = 1,
        };
        page.Add(new Element("Room", Place.Centre(300, 400)) { view, list, effect.Viewport, bar, effect });
        player.Play(2);
        // The list aims to put the target in the middle of the 400 high view, so 450 becomes 450 -
        // 200 = 250. The result is held between 0 and 1000 - 400 = 600: a target of 100 gives 0
        // rather than -100, and 990 gives 600 rather than 790.
        foreach (var (target, place) in ((float, float)[])[(-450, 250), (-100, 0), (-990, 600), (-300, 100)])
        {
            effect.ScrollToPosition(target);
            player.Play(0.3);
            Assert.Equal(place, list.Y);
        }
        Assert.Equal(1, bar.Alpha, 0.001);
        player.Play(1.6);
        Assert.Equal(0, bar.Alpha);
        // A shift this small does not bring the faded bar back.
        list.Y += 50;
        player.Play(0.3);
        Assert.Equal(0, bar.Alpha);
        (list.Height, list.Y) = (300, 0);
        // At 300 the list is shorter than the view, so there is nowhere to scroll and it stays at
        // 0, although centring the target would ask for 90.
        effect.ScrollToPosition(-290);
        player.Play(0.5);
        Assert.Equal(0, list.Y);
    }

    /// <summary>
    /// All start from size 40 and spacing 5: German gets smaller letters and tighter lines, Russian
    /// only tighter lines, and Japanese keeps both.
    /// </summary>
    [Theory]
    [InlineData("de", -11, 33)]
    [InlineData("ru", -20, 40)]
    [InlineData("ja", 5, 40)]
    public void Clues_are_set_as_their_letters_need_it(string language, float spacing, float size)
    {
        // A static setting that SetupCifraTextPhoneLayout depends on, so it has to be in place
        // before that call.
        PlayerLocale.Source = () => language;
        var text = new Label { Size = 40, LineSpacing = 5 };
        new CifraHintView { CurrentCifraHintText = text }.SetupCifraTextPhoneLayout();
        Assert.Equal((spacing, size), (text.LineSpacing, text.Size));
    }

    [Fact]
    public void Cards_share_the_width()
    {
        var layout = new GridLayout { Padding = new(20, 0, 20, 0), Spacing = 30 };
        var grid = new GridView
        {
            GridLayoutGroup = layout,
            GridColums = 3,
            CardWidth = 100,
            CardHeight = 150,
        };
        var (items, holder) = (
            new List<GridLayoutElement> { new() },
            new Element("Grid", Place.Centre(1000, 500)) { layout, grid }
        );
        holder.Add(new Element("Card") { items[0] });
        page.Add(holder);
        grid.Setup(items);
        // Widened only after Setup, to show that the cells follow the holder. Of 700, the padding
        // takes 40 and two gaps take 60, which leaves 600 for three columns of 200; the height
        // keeps the card's 100 to 150 and becomes 300.
        holder.Width = 700;
        player.Step();
        Assert.Equal(new(200, 300), layout.Cell);
        holder.Destroy();
        player.Step();
        // The grid empties the very list it was given, so a caller cannot go on using the elements
        // after the holder is destroyed.
        Assert.Empty(items);

        // The story is 500 wide in a list of 1000, so it is scaled by 2. The card must then ask
        // for 400 of height, twice the story's 200, instead of the 0 it starts with.
        var story = new Element("Story", Place.Centre(500, 200)) { new UIScaler() };
        var card = new Element("News")
        {
            new LayoutItem { Preferred = new(-1, 0) },
            story,
            new WhatsNewCardView { Container = story },
        };
        page.Add(
            new Element("List", Place.Centre(1000, 900))
            {
                new ColumnLayout { Stretch = true },
                card,
            }
        );
        player.Step(2);
        Assert.Equal((400f, 2f), (card.Height, story.Scale.X));
    }
}
