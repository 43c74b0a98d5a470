/*
 * Swipes, taps and waits on a carousel 500 wide, then checks which page stands in the middle and
 * which page numbers its callback reported. The constructor shows an empty carousel, and each test
 * fills it through Setup before acting on it. The list shown collects the callback's numbers in
 * order, so it also reveals turns that should not have happened.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using System.Numerics;
using Quorvel.Pelliwick.Controller.Carousel;

public sealed class CarouselTests : IDisposable
{
    const float Width = 500;

    readonly Player player = new();
    readonly CarouselController carousel = CarouselTemplate.Build("Carousel", Place.Centre(Width, 300));
    readonly List<int> shown = [];

    public CarouselTests() => player.Show(carousel);

    /// <summary>
    /// The swipes start from page 1. A way of 60 falls back to it and 160 turns one page, while
    /// 660, more than a whole width, ends on the same page as 160.
    /// </summary>
    [Theory]
    [InlineData(-60, 1)]
    [InlineData(-160, 2)]
    [InlineData(-Width - 160, 2)]
    [InlineData(60, 1)]
    [InlineData(160, 0)]
    [InlineData(Width + 160, 0)]
    public void A_swipe_turns_the_page_when_it_is_long_enough(float way, int page)
    {
        Setup(3);
        carousel.ShowTab(1);
        player.Play(1);
        var middle = carousel.Element.WorldCentre;
        player.Drag(middle, middle + new Vector2(way, 0), 20);
        player.Play(1);
        Assert.Equal(page, carousel.CurrentItemIndex);
        Assert.Equal(middle.X, player.Find($"Page {page}").WorldCentre.X, 0.1);
    }

    [Fact]
    public void It_turns_by_itself_until_somebody_else_does()
    {
        Setup(3, byItself: true);
        player.Play(19);
        Assert.Equal([1, 2, 0], shown);
        // By itself the carousel wraps from page 2 to 0. Called by hand it stops at the last page
        // but still reports it, hence 1, 2, 2. The next 20 seconds add nothing, as the calls ended
        // the automatic turning.
        carousel.SelectNextTab();
        carousel.SelectNextTab();
        carousel.SelectNextTab();
        player.Play(20);
        Assert.Equal([1, 2, 0, 1, 2, 2], shown);
    }

    [Fact]
    public void Nobody_skips_a_page_by_pressing_while_it_comes_by_itself()
    {
        Setup(3, byItself: true);
        player.Play(6.2);
        // This call falls into the automatic turn to page 1 and is dropped. Once the turn is over,
        // the same call is answered at once.
        carousel.SelectNextTab();
        player.Play(1);
        Assert.Equal([1], shown);
        carousel.SelectNextTab();
        Assert.Equal([1, 2], shown);
    }

    [Fact]
    public void A_dot_leads_to_its_page()
    {
        Setup(3, byItself: true);
        player.Tap(player.Find("Dots").Children[2]);
        // Long enough for several automatic turns, so the lone 2 shows that tapping a dot ends
        // them too.
        player.Play(20);
        Assert.Equal([2], shown);
    }

    [Fact]
    public void A_single_page_stays_where_it_is()
    {
        Setup(1, byItself: true);
        var middle = carousel.Element.WorldCentre;
        player.Drag(middle, middle - new Vector2(300, 0));
        player.Play(10);
        Assert.Equal(middle.X, player.Find("Page 0").WorldCentre.X, 0.1);
        Assert.Empty(player.Find("Dots").Children);
        Assert.Empty(shown);
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The contents share one name; the "Page 0", "Page 1" elements the tests look for come from
    /// the carousel itself.
    /// </summary>
    void Setup(int pages, bool byItself = false)
    {
        var contents = new List<Element>();
        for (var i = 0; i < pages; i++)
            contents.Add(new("Content", Place.Fill) { new Box { Fill = "#ffffff" } });
        carousel.Setup(contents, byItself, shown.Add);
    }
}
