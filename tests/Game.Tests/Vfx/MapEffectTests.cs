/*
 * Checks the clouds over the map and the bars that give way while it is scrolled. Both tests read
 * the state shortly before and after an effect should end, and use the shared counter to see
 * whether its callback came. The cloud test compares the shader's offset with the area that blocks
 * input, since the two move at different times.
 */
namespace Quorvel.Pelliwick.Tests.Vfx;

using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.Vfx.Map;
using Quorvel.Pelliwick.View.Map;

public sealed class MapEffectTests : IDisposable
{
    readonly Player player = new();
    readonly Element page = new("Page", Place.Fill);
    int called;

    public MapEffectTests() => player.Show(page);

    public void Dispose() => player.Dispose();

    [Fact]
    public void Clouds_lie_over_what_is_ahead_and_roll_back()
    {
        var clouds = page.Make(MapTemplates.Clouds);
        Assert.False(clouds.Element.Active);
        clouds.Setup(new(2400, 1136), 0, 5);
        Assert.Equal((0f, 60f), (clouds.Image.Effect!["_UV"], Left()));
        clouds.Setup(new(2400, 1136), 5, 5);
        // Five times the width of the picture, in the measure of the shader.
        Assert.Equal((20f, 2460f), (clouds.Image.Effect!["_UV"], Left()));

        clouds.Setup(new(2400, 1136), 1, 5);
        clouds.RevealMap(2, () => called++);
        // The block jumps to its goal at once, 2 x 480 + 60 = 1020, while the picture needs about
        // 1.5 seconds to roll to 8.
        Assert.Equal(1020, Left());
        player.Play(1.45);
        Assert.Equal(0, called);
        player.Play(0.1);
        Assert.Equal((1, 8f), (called, clouds.Image.Effect!["_UV"]));
        // A second set of clouds must not see this value, so the effect's settings may not be
        // shared between instances.
        Assert.NotEqual(8, page.Make(MapTemplates.Clouds).Image.Effect!["_UV"]);

        // Measures from the left edge of the clouds to the left edge of the blocked area, whatever
        // place the clouds have on the page.
        float Left() =>
            MathF.Round(
                clouds.InputBlockRect.WorldCentre.X
                    - clouds.InputBlockRect.Width / 2
                    - (clouds.Element.WorldCentre.X - clouds.Element.Width / 2)
            );
    }

    [Fact]
    public void The_bars_come_back_once_the_map_rests()
    {
        var (top, bar, ui) = (new Element("Top", Place.Top(0, 72)), new Element("Bar", Place.Bottom(0, 100)), new Group());
        var effect = new MapScrollVfx
        {
            UiContainer = ui,
            MenuTopRect = top,
            NavBarRect = bar,
        };
        page.Add(new Element("Ui", Place.Fill) { ui, top, bar, effect });
        effect.Hide();
        Assert.False(ui.CatchesTouches);
        player.Play(0.3);
        effect.Show(() => called++);
        player.Play(0.6);
        // Show holds back first: after 0.6 seconds the bars are still pushed out by their own
        // heights, 72 up and 100 down.
        Assert.Equal((0f, 72f, -100f), (ui.Alpha, top.Y, bar.Y));
        player.Play(0.3);
        // Dragged again before it was all there.
        effect.Hide();
        player.Play(2);
        Assert.Equal((0, 0f, false), (called, ui.Alpha, ui.CatchesTouches));
        effect.Show(() => called++);
        player.Play(1.45);
        Assert.Equal((1, 1f, 0f, 0f, true), (called, ui.Alpha, top.Y, bar.Y, ui.CatchesTouches));
    }
}
