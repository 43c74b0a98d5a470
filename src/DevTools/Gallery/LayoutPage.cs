/*
 * Shows the layout helpers at work on one page: free strips at the top and bottom, a column with
 * scaled, copied and cut parts, a relay of texts and a long list. Build makes an empty page and
 * lets the local function Fill add everything to it. The notch button changes the unsafe areas,
 * empties the page and calls Fill again, so all content must be added inside Fill to come back.
 * The other methods each build one section for it.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Util.Scroll;
using Quorvel.Pelliwick.Util.UI;

/// <summary>What keeps a screen in order on every device: strips to leave free, a column, scaled and copied places.</summary>
static class LayoutPage
{
    public static Element Build()
    {
        // This element stays the same for the life of the page, since the caller holds it; only
        // its children are replaced.
        var page = new Element("Layouts", Place.Fill);
        Fill();
        return page;

        void Fill()
        {
            // Made ahead of the column because both the copy and the resize button refer to it.
            // Each Fill makes a new one and new users of it, so none is left pointing at a
            // destroyed element. It starts 200 wide, so the first click on the button takes it to
            // 320 and the next one back to 200.
            var source = new Element("Source", Place.At(20, 250, 200, 60).About(0, 0.5f))
            {
                new Box { Fill = Colour.Mint, Radius = 16 },
                Kit.Text("Source", 20, Colour.Paper0),
            };
            page.Add(
                new Element("Column", Place.Fill)
                {
                    new ResponsiveContainer { OffsetLeft = 20, OffsetRight = 20 },
                    new Box { Fill = "#ffffff1f", Radius = 20 },
                    Kit.Text("A column as wide as a phone", 20, Colour.NightSoft).On("Text", Place.Bottom(10, 30)),
                    new Element("Parent", Place.Top(20, 90, 20))
                    {
                        new Box { Fill = "#ffffff1f", Radius = 16 },
                        new Element("Scaled", Place.Centre(300, 200))
                        {
                            new Box { Fill = Colour.Pink, Radius = 30 },
                            Kit.Text("Scaled to fit", 36, Colour.Paper0),
                            new UIScaler(),
                        },
                    },
                    new Element("Texts", Place.Top(130, 100, 20))
                    {
                        new RowLayout { Spacing = 20, Align = new(0.5f) },
                        Background("Short"),
                        Background("A longer text"),
                        new EllipsizeText
                        {
                            Text = "This one is cut where its room ends",
                            Size = 22,
                            Align = new(0, 0.5f),
                        }.On("Cut", Place.Centre(180, 40)),
                    },
                    source,
                    new Element("Copy")
                    {
                        new Box { Fill = "#ffde0060", Radius = 16 },
                        new CopyRectTransform { CopyFrom = source },
                    },
                    Plain
                        .Button("Resize", () => source.SizeTo(new(source.Width > 250 ? 200 : 320, 60), 0.5), 160)
                        .Do(static button => button.Element.AnchoredPosition = new(180, 230)),
                    Relay(),
                    List(),
                    new Label
                    {
                        Text =
                            "<link=https://example.org><color=#38c6ff>A link</color></link> and <link=file:///etc>one "
                            + "that is not opened</link>",
                        Rich = true,
                        Size = 20,
                    }
                        .On("Links", Place.Bottom(60, 40))
                        .Do(static label => label.Element.Add(new OpenHyperlinks())),
                }
            );
            // Draws one frame for each of the two alignments. The box has a clear fill and only an
            // inner yellow edge, and it is not touchable, because it covers the whole page and
            // must leave clicks to the column.
            foreach (
                var align in (System.ReadOnlySpan<SafeAreaComponent.VerticalOptions>)
                    [SafeAreaComponent.VerticalOptions.Top, SafeAreaComponent.VerticalOptions.Bottom]
            )
                page.Add(
                    new Element($"{align}", Place.Fill)
                    {
                        new SafeAreaComponent { VerticalAlign = align },
                        new Box
                        {
                            Fill = "#00000000",
                            Shadows = [Shadow.Inner(0, 0, 0, 3, "#ffde00")],
                            Touchable = false,
                        },
                    }
                );
            page.Add(
                Plain
                    .Button("A notch, or none", () =>
                    {
                        // Each side is switched by its own present value: 0 becomes 44 at the top
                        // and 28 at the bottom, and anything above 0 becomes 0. The values are
                        // held by SafeAreaUtility and not by the page, so they outlast the
                        // rebuild.
                        SafeAreaUtility.Setup(
                            SafeAreaUtility.UnsafeAreaTop() > 0 ? 0 : 44,
                            SafeAreaUtility.UnsafeAreaBottom() > 0 ? 0 : 28
                        );
                        // Comes after Setup so that the new content is built with the new areas in
                        // place. This also destroys the button being clicked, which Fill then does
                        // not bring back by itself unless it adds it, as it does here.
                        page.DestroyChildren();
                        Fill();
                    })
                    .Do(static button => button.Element.AnchoredPosition = new(0, -360))
            );
        }
    }

    static Element Background(string text)
    {
        // Too narrow for its text on purpose of the demo: with wrapping off the text stays on one
        // line, and the width of the background is left to the component below.
        var label = new QuorText
        {
            Text = text,
            Size = 22,
            Wrap = false,
            Colour = Colour.Ink,
        }.On("Text", Place.Centre(10, 40));
        // Starts with no width; ResizeTextBackground gets both this and the label, so they must be
        // the same instances that are added to the element.
        var back = new Element("Back", Place.Centre(0, 44))
        {
            new Box { Fill = Colour.Yellow, Radius = 22 },
        };
        return new("Background", Place.Centre(170, 50))
        {
            back,
            label,
            new ResizeTextBackground
            {
                Background = back,
                Text = label,
                BackgroundOffset = 36,
            },
        };
    }

    static Element Relay()
    {
        var text = Kit.Text("", 24, Colour.Paper0);
        var relay = new AutoRelayTextController { LoadingText = text };
        // The texts are handed over before the relay starts, which happens only when the element
        // does. Until then the label is empty.
        relay.Init(["One text after the other,", "each for three seconds and a half,", "and from the beginning."]);
        return new("Relay", Place.Top(330, 40)) { text, relay, new AtStart(relay.StartRelay) };
    }

    static Element List()
    {
        var list = new Element("List", Place.Top(0, 0))
        {
            new ColumnLayout
            {
                Spacing = 8,
                FitHeight = true,
                Stretch = true,
            },
        };
        // With 200 rows of 50 and gaps of 8 the list is 200 * 50 + 199 * 8 = 11592 high, far more
        // than the view of 330, so there is a long way to scroll and brake. Even and odd rows
        // differ slightly in shade to make the movement visible.
        for (var i = 0; i < 200; i++)
            list.Add(
                new Element($"{i}", Place.Centre(100, 50))
                {
                    new Box { Fill = i % 2 == 0 ? "#ffffff33" : "#ffffff22", Radius = 12 },
                    Kit.Text($"A list that brakes, {i}", 20, Colour.Paper0),
                }
            );
        return new("View", Place.Top(390, 330, 20))
        {
            new Clip(),
            new ScrollView { Content = list, DecelerationRate = 0.6f },
            new SmoothScrollHelper(),
            list,
        };
    }
}
