/*
 * Shows what the Box component can draw: pressable buttons, a panel of single effects and two
 * moving bars. Build stacks the three by fixed offsets, while the buttons are made from a table of
 * colours and restyle themselves when pressed. The panel holds still samples, and only the buttons
 * and bars change after building.
 */
namespace Quorvel.Pelliwick.DevTools.Gallery;

using System.Numerics;
using Quorvel.Engine;
using SkiaSharp;

/// <summary>Boxes: buttons to press, and what gradients, shadows and glints can make.</summary>
static class BoxPage
{
    /// <summary>
    /// Gives the face its gradient from Light to Dark, and Lip is the edge that shows beneath it.
    /// Text is also the name of the element.
    /// </summary>
    static readonly (string Text, string Light, string Dark, string Lip)[] Buttons =
    [
        ("Play", "#25c48f", "#109a6c", "#0b7a57"), ("Delete", "#ff6f75", "#e8333f", "#b51f33"), ("Connect", "#4880ee", "#2450b0", "#16357c"),
        ("Not now", "#8a5cf6", "#5a2bd0", "#34129c"), ("Invite", "#ff7fbd", "#ef3f8f", "#c42a78"), ("Collect", "#fff06a", "#ffcf00", "#dd9200"),
    ];

    public static Element Build()
    {
        // Two columns of 276 with 24 between them make 576. The six buttons fill three rows, 3 *
        // 96 + 2 * 20 = 328 of the 350 high area; a fourth row would run into the panel, which
        // begins at 374.
        var buttons = new Element("Buttons", Place.Top(10, 350, margin: 32)) { new GridLayout { Cell = new(276, 96), Spacing = 24, RowSpacing = 20, Columns = 2 } };
        foreach (var (text, light, dark, lip) in Buttons) buttons.Add(Button(text, light, dark, lip));

        var panel = new Element("Panel", Place.Top(374, 400, margin: 32))
        {
            new Box { Fill = "#ffffff", Radius = 44, Shadows = [Shadow.Of(0, 10, 0, 0, "#bdb2ee")] },
            Toggle(32, 34, on: true), Toggle(156, 34, on: false),
            new Element("Field", Place.At(290, 26, 254, 72)) { new Box { Fill = "#ffffff", Radius = 24, Shadows = [Shadow.Inner(0, 0, 0, 3, "#d9d4ff"), Shadow.Inner(0, 7, 0, 0, "#efecff")] } },
            new Element("Scene", Place.At(32, 124, 250, 240))
            {
                new Box { Fill = Fill.Round("#7d4df2", "#4319b4").At(0, 0.75f) with { Centre = new(0.5f, 0.6f), ToCorner = true }, Radius = 30 },
                new Element("Glow", Place.Centre(190, 190)) { new Box { Fill = Fill.Round("#fff7c8", "#ffe06699", "#ffe06600").At(0, 0.45f, 1) } },
            },
            new Element("Soft", Place.At(316, 136, 100, 100)) { new Box { Fill = "#ffffff", Radius = 24, Shadows = [Shadow.Of(0, 8, 24, 0, "#2a0a6680")] } },
            new Element("Pressed", Place.At(440, 136, 100, 100)) { new Box { Fill = "#f1eeff", Radius = 24, Shadows = [Shadow.Inner(0, 6, 14, 0, "#2a0a6680")] } },
            new Element("Corners", Place.At(316, 262, 100, 100)) { new Box { Fill = Fill.Down("#8fe0ff", "#38c6ff") with { Angle = 45 }, Corners = new(50, 50, 50, 14) } },
            new Element("Ring", Place.At(440, 262, 100, 100)) { new Box { Fill = "#38c6ff", Radius = 50, Shadows = [Shadow.Of(0, 0, 0, 6, "#ffde00"), Shadow.Of(0, 6, 0, 6, "#dd9200")] } },
        };
        return new("Boxes", Place.Fill) { buttons, panel, Bar(812), Bar(868) };
    }

    static Element Button(string text, string light, string dark, string lip)
    {
        // Chosen by the text itself: the bright yellow face needs dark letters with a light shade,
        // so renaming this entry in the table would turn its letters white.
        var yellow = text == "Collect";
        // Ends 10 above the bottom of the button, so the lip behind it stays visible there.
        var face = new Box { Radius = 36 }.On("Face", Place.Inset(0, 0, 0, 10));
        var label = new Label { Text = text, Size = 34, Heavy = true, Colour = yellow ? Colours.Parse("#3b008a") : SKColors.White, Shade = (Colours.Parse(yellow ? "#ffffff80" : "#00000038"), 0, 2) };
        label.On("Text", Place.Inset(0, 0, 0, 10));
        var button = new Clickable();
        button.PressChanged += Show;
        // The event comes only with a change, so the resting look is set here once. The face and
        // the label must have been given their elements by On before this, since Show moves both.
        Show(false);
        return new(text, Place.Centre(276, 96)) { new Box { Fill = lip, Radius = 36, Shadows = [Shadow.Of(0, 0, 0, 5, "#14003f47")] }, face, label, button };

        void Show(bool pressed)
        {
            // Pressed, the face loses its gradient and glints and is shaded from inside, as if it
            // lay deeper.
            face.Fill = pressed ? dark : Fill.Down(light, dark);
            face.Shadows = pressed ? [Shadow.Inner(0, 4, 0, 0, "#00000024")] : [Shadow.Inner(0, 3, 0, 0, "#ffffff73"), Shadow.Inner(0, -3, 0, 0, "#ffffff1f")];
            face.Glints = pressed ? [] : [Glint.Of(40, 14, 13, 4.5f), Glint.Of(62, 14, 4.5f, 4.5f)];
            // The face is 10 shorter than the button, so its centre rests 5 above the middle.
            // Pressed it goes to -2, which is 7 lower, and 3 of the lip remain.
            var sunk = new Vector2(0, pressed ? -2 : 5);
            (face.Element.AnchoredPosition, label.Element.AnchoredPosition) = (sunk, sunk);
        }
    }

    /// <summary>
    /// A picture of a switch in one fixed state, with nothing to click. The knob keeps 4 from
    /// either end: it begins at 4 when off, and when on it ends at 52 + 48 = 100 of 104.
    /// </summary>
    static Element Toggle(float left, float top, bool on) => new("Toggle", Place.At(left, top, 104, 56))
    {
        new Box { Fill = on ? "#18b07f" : "#b9b2de", Radius = 28, Shadows = [Shadow.Inner(0, 4, 0, 0, "#2a0a662e")] },
        new Element("Knob", Place.At(on ? 52 : 4, 3, 48, 48)) { new Box { Fill = Fill.Down("#ffffff", "#ece8ff"), Radius = 24, Shadows = [Shadow.Of(0, 4, 0, 0, on ? "#0b7a57" : "#8f86c4")] } },
    };

    /// <summary>A bar that fills for ever: its box is drawn anew while it moves.</summary>
    static Element Bar(float top)
    {
        // Begins 32 wide, twice its radius, so that even the shortest filling has round ends.
        var fill = new Element("Filled", Place.Left(0, 32)) { new Box { Fill = Fill.Down("#ffe94a", "#ffb800"), Radius = 16, Shadows = [Shadow.Inner(0, 3, 0, 0, "#fff9c2"), Shadow.Inner(0, -5, 0, 0, "#f08a00")] } };
        // The place also sets the pace, so the two bars drift apart: 812 / 200 is 4.06 seconds one
        // way and 868 / 200 is 4.34.
        fill.SizeTo(new(576, 0), top / 200).Forever(LoopKind.BackAndForth);
        return new("Bar", Place.Top(top, 32, margin: 32))
        {
            new Box { Fill = "#14003f", Radius = 16, Shadows = [Shadow.Inner(0, 4, 0, 0, "#00000055"), Shadow.Of(0, 0, 0, 4, "#ffffff1f")] },
            fill,
        };
    }
}
