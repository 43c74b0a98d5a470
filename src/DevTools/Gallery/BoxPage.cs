/*
 * Builds a gallery page of fixed samples for fills, round corners and shadows, with two moving
 * bars under them. Build sets the samples on a white panel by position, not by a layout, and
 * leaves the two repeated shapes to Toggle and Bar. Nothing is kept between calls: a call makes a
 * new tree and returns its root. The samples take no input, so what they show is settled while the
 * tree is built.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

/// <summary>What gradients, shadows and round corners can make.</summary>
static class BoxPage
{
    public static Element Build()
    {
        var panel = new Element("Panel", Place.Top(20, 400, margin: 32))
        {
            new Box
            {
                Fill = "#ffffff",
                Radius = 44,
                Shadows = [Shadow.Of(0, 10, 0, 0, "#bdb2ee")],
            },
            Toggle(32, 34, on: true),
            Toggle(156, 34, on: false),
            new Element("Field", Place.At(290, 26, 254, 72))
            {
                new Box
                {
                    Fill = "#ffffff",
                    Radius = 24,
                    Shadows = [Shadow.Inner(0, 0, 0, 3, "#d9d4ff"), Shadow.Inner(0, 7, 0, 0, "#efecff")],
                },
            },
            new Element("Scene", Place.At(32, 124, 250, 240))
            {
                new Box
                {
                    Fill = Fill.Round("#7d4df2", "#4319b4").At(0, 0.75f) with { Centre = new(0.5f, 0.6f), ToCorner = true },
                    Radius = 30,
                },
                new Element("Glow", Place.Centre(190, 190))
                {
                    new Box { Fill = Fill.Round("#fff7c8", "#ffe06699", "#ffe06600").At(0, 0.45f, 1) },
                },
            },
            new Element("Soft", Place.At(316, 136, 100, 100))
            {
                new Box
                {
                    Fill = "#ffffff",
                    Radius = 24,
                    Shadows = [Shadow.Of(0, 8, 24, 0, "#2a0a6680")],
                },
            },
            new Element("Pressed", Place.At(440, 136, 100, 100))
            {
                new Box
                {
                    Fill = "#f1eeff",
                    Radius = 24,
                    Shadows = [Shadow.Inner(0, 6, 14, 0, "#2a0a6680")],
                },
            },
            new Element("Corners", Place.At(316, 262, 100, 100))
            {
                new Box { Fill = Fill.Down("#8fe0ff", "#38c6ff") with { Angle = 45 }, Corners = new(50, 50, 50, 14) },
            },
            new Element("Ring", Place.At(440, 262, 100, 100))
            {
                new Box
                {
                    Fill = "#38c6ff",
                    Radius = 50,
                    Shadows = [Shadow.Of(0, 0, 0, 6, "#ffde00"), Shadow.Of(0, 6, 0, 6, "#dd9200")],
                },
            },
        };
        // The panel covers 20 to 420 from the top, so the bars at 470 and 530, both 32 high, stay
        // clear of it and of each other. A taller panel means moving them too.
        return new("Boxes", Plain.Page) { panel, Bar(470), Bar(530) };
    }

    /// <summary>
    /// The state is drawn once from the flag and nothing here changes it later. The knob is 48 wide
    /// in a track of 104: at left 4 when off, and at 52 when on, where it ends at 100 and leaves
    /// the same 4 on the right.
    /// </summary>
    static Element Toggle(float left, float top, bool on) =>
        new("Toggle", Place.At(left, top, 104, 56))
        {
            new Box
            {
                Fill = on ? "#18b07f" : "#b9b2de",
                Radius = 28,
                Shadows = [Shadow.Inner(0, 4, 0, 0, "#2a0a662e")],
            },
            new Element("Knob", Place.At(on ? 52 : 4, 3, 48, 48))
            {
                new Box
                {
                    Fill = Fill.Down("#ffffff", "#ece8ff"),
                    Radius = 24,
                    Shadows = [Shadow.Of(0, 4, 0, 0, on ? "#0b7a57" : "#8f86c4")],
                },
            },
        };

    /// <summary>A bar that fills for ever: its box is drawn anew while it moves.</summary>
    static Element Bar(float top)
    {
        var fill = new Element("Filled", Place.Left(0, 32))
        {
            new Box
            {
                Fill = Fill.Down("#ffe94a", "#ffb800"),
                Radius = 16,
                Shadows = [Shadow.Inner(0, 3, 0, 0, "#fff9c2"), Shadow.Inner(0, -5, 0, 0, "#f08a00")],
            },
        };
        // The duration comes from the bar's position, so the two bars drift out of step: 470 / 120
        // is about 3.9 and 530 / 120 about 4.4. The width 576 is a plain number, not read from the
        // parent; with the two margins of 32 it makes 640, so a change of margin needs a change
        // here.
        fill.SizeTo(new(576, 0), top / 120).Forever(LoopKind.BackAndForth);
        return new("Bar", Place.Top(top, 32, margin: 32))
        {
            new Box
            {
                Fill = "#14003f",
                Radius = 16,
                Shadows = [Shadow.Inner(0, 4, 0, 0, "#00000055"), Shadow.Of(0, 0, 0, 4, "#ffffff1f")],
            },
            fill,
        };
    }
}
