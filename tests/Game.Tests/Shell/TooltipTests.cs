/*
 * Checks when a tooltip comes and goes, and that its bubble stays on a stage 640 wide. It starts
 * hidden, OnElementClick shows it, and the tests read the alpha of its group after playing some
 * time.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using Quorvel.Pelliwick.Controller.UI;

public sealed class TooltipTests : IDisposable
{
    readonly Player player = new();
    readonly TooltipController tooltip = Kit.Tooltip("Tooltip", Place.Centre(0, 0));

    public TooltipTests() => player.Show(new Element("Page", Place.Fill) { tooltip });

    [Fact]
    public void It_goes_three_seconds_after_the_last_call()
    {
        Assert.Equal(0, tooltip.CanvasGroup.Alpha);
        tooltip.OnElementClick("one");
        player.Play(2);
        tooltip.OnElementClick("two");
        // Now 4.9 s after the first call but 2.9 s after the second, so the second must have
        // started the three seconds anew. The next 0.7 s cover the rest and the fading.
        player.Play(2.9);
        Assert.Equal(1, tooltip.CanvasGroup.Alpha);
        player.Play(0.7);
        Assert.Equal(0, tooltip.CanvasGroup.Alpha);
        Assert.False(tooltip.CanvasGroup.CatchesTouches);
    }

    [Fact]
    public void A_touch_hides_it_once_it_is_there()
    {
        tooltip.OnElementClick("Solve three more puzzles to open this shelf");
        player.Play(0.2);
        // At 0.2 s the touch comes too early and is ignored; the same touch half a second later
        // hides the tooltip.
        player.Tap("Bubble");
        player.Play(0.5);
        Assert.Equal(1, tooltip.CanvasGroup.Alpha);
        player.Tap("Bubble");
        player.Play(0.5);
        Assert.Equal(0, tooltip.CanvasGroup.Alpha);
    }

    [Fact]
    public void Its_text_stays_on_the_screen_wherever_it_points()
    {
        foreach (var x in (float[])[10, 320, 630])
        {
            tooltip.OnElementClick("Solve three more puzzles to open this shelf", x);
            player.Step();
            Assert.Equal(x, tooltip.Element.WorldPosition.X, 0.01);
            // The tooltip itself points exactly at x while its bubble moves inwards: one 300 wide,
            // for instance, must keep its centre between 150 and 490, even for x = 10.
            Assert.InRange(tooltip.Bubble.WorldCentre.X, tooltip.Bubble.Width / 2, 640 - tooltip.Bubble.Width / 2);
        }
    }

    public void Dispose() => player.Dispose();
}
