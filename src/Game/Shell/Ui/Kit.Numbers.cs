/*
 * Builds what shows amounts: badges and tags that grow with their text, the tray of coins, and
 * progress bars with or without a level. The methods return the label or controller through which
 * the caller changes the value later, while the drawn parts around it stay as built. Handing a
 * part to a controller's property does not place it on the screen, so each part is also added to
 * an element. Bar is put together from BarFrame and BarFill, and LevelBar from Bar and a tilted
 * badge.
 */
namespace Quorvel.Pelliwick.Controller.UI;

public static partial class Kit
{
    /// <summary>The red dot that says that something waits, or how much; as wide as that.</summary>
    public static Label Badge(string name, Place place, string text = "!")
    {
        var label = new Label
        {
            Text = text,
            Size = 22,
            Heavy = true,
            Wrap = false,
        };
        // The radius of 19 is half the least size of 38, so a short text gives a circle. With 9 of
        // padding on each side, a text up to 20 wide keeps it round; one 30 wide makes it 30 + 18
        // = 48 wide.
        _ = new Element(name, place)
        {
            new Box
            {
                Fill = Fill.Down("#ff6f75", "#ee3542"),
                Radius = 19,
                Shadows = [new(0, 0, 0, 4, Colour.Paper0)],
                Touchable = false,
            },
            label,
            new FitContent { Min = new(38), Padding = new(9, 0, 9, 0) },
        };
        return label;
    }

    /// <summary>A pink word such as "NEW", as wide as that.</summary>
    public static Label Tag(string name, Place place, string text)
    {
        var label = new Label
        {
            Text = text,
            Size = 19,
            Heavy = true,
            Wrap = false,
            LetterSpacing = 0.5f,
        };
        // Only the height has a least value, 34; a text 50 wide gives 50 + 26 = 76. The paper ring
        // is drawn twice, once moved by 4, so that it also goes around the lip.
        _ = new Element(name, place)
        {
            new Box
            {
                Fill = ButtonPaint.Pink.Face,
                Radius = 12,
                Shadows = [new(0, 4, 0, 0, Colour.LipPink), new(0, 4, 0, 4, Colour.Paper0), new(0, 0, 0, 4, Colour.Paper0)],
                Touchable = false,
            },
            label,
            new FitContent { Min = new(0, 34), Padding = new(13, 0, 13, 0) },
        };
        return label;
    }

    /// <summary>The player's coins, with a button that leads to more, 160 × 44.</summary>
    public static TokenTrayController TokenTray(string name, Place place)
    {
        var shape = ButtonShape.Plus;
        var plus = new Element("Plus", Place.Corner(1, 1, 2 * shape.Radius, shape.Height, -4, -3));
        // Both faces are there from the start, and the pressed one is hidden until the button
        // needs it.
        var (normal, sunk) = (
            shape.Normal(ButtonPaint.Green).Box().On("Normal", Place.Fill),
            shape.Pressed(ButtonPaint.Green).Box().On("Pressed", Place.Fill).Hidden()
        );
        // Keeps the height of the lip free, so that the plus is centred on the face and not on the
        // whole button.
        var content = new Element("Content", Place.Inset(0, 0, 0, shape.Lip).About(0.5f, 1))
        {
            Icon("plus", Colour.Paper0).On("Icon", Place.Centre(shape.Icon, shape.Icon)),
        };
        plus.Add([normal, sunk, content]);
        // The coin starts at -4 and is 48 wide, so it ends at 44, just where the room for the
        // number begins. The same 44 on the right keeps the number off the plus.
        var display = new TokenDisplayController
        {
            TokenDisplay = new()
            {
                Size = 24,
                Heavy = true,
                AutoSize = true,
                Wrap = false,
            },
        }.On("Tokens", Place.Inset(44, 0, 44, 0));
        display.Element.Tag = "TokenDisplay";
        // The controller only refers to the label; it has to be added to the element to be seen.
        display.Element.Add(display.TokenDisplay);
        var tray = new TokenTrayController
        {
            TokenDisplay = display,
            Button = new()
            {
                Normal = normal,
                Sunk = sunk,
                Content = content,
                Depth = shape.Sink,
            },
        };
        // The button was made inside the tray's initializer and belongs to no element yet, so it
        // is added here beside the tray.
        _ = new Element(name, place)
        {
            new Box
            {
                Fill = Colour.Night900,
                Radius = 22,
                Shadows = [Shadow.Of(0, 0, 0, 3, "#ffffff1f")],
            },
            new Picture { Sprite = "coin" }.On("Coin", Place.At(-4, -2, 48, 48)),
            display,
            plus,
            tray.Button,
            tray,
        };
        return tray;
    }

    /// <summary>A bar that fills from the left, 32 high; it lies on night, or on paper.</summary>
    public static ProgressBar Bar(string name, Place place, bool onPaper = false)
    {
        // Spans the whole bar and sits in a window whose corners are cut with 16, half the height
        // of 32, so the fill never sticks out of the round ends. The label stays outside the
        // window and is not cut.
        var filled = BarFill().On("Fill", Place.Fill);
        // On night the text is light and outlined, to stay readable over both the dark ground and
        // the yellow fill.
        var label = new Label
        {
            Size = 20,
            Heavy = true,
            Wrap = false,
            Colour = onPaper ? Colour.Ink : Colour.Paper0,
            Outline = onPaper ? null : (Colour.Night800, 5),
        }.On("Text", Place.Fill);
        var bar = new ProgressBar { Fill = filled, Text = label };
        _ = new Element(name, place)
        {
            BarFrame(onPaper),
            new Element("Window", Place.Fill)
            {
                new Clip { Radius = 16 },
                filled,
            },
            label,
            bar,
        };
        return bar;
    }

    /// <summary>What a bar lies in.</summary>
    public static Box BarFrame(bool onPaper = false) =>
        new()
        {
            Fill = onPaper ? Colour.Lavender200 : Colour.Night900,
            Radius = 16,
            Shadows = onPaper
                ? [Shadow.Inner(0, 4, 0, 0, "#2a0a6626")]
                : [Shadow.Inner(0, 4, 0, 0, "#00000055"), Shadow.Of(0, 0, 0, 4, "#ffffff1f")],
        };

    /// <summary>The yellow part of a bar.</summary>
    public static Box BarFill() =>
        new()
        {
            Fill = Fill.Down("#ffe94a", "#ffb800"),
            Radius = 16,
            Shadows = [Shadow.Inner(0, -5, 0, 0, "#f08a00"), Shadow.Inner(0, 3, 0, 0, "#fff9c2")],
        };

    /// <summary>The player's level at the left end of a bar.</summary>
    /// <param name="level">Shows the number.</param>
    public static Element LevelBar(string name, Place place, out ProgressBar bar, out Label level)
    {
        // Begins 44 in, while the badge is 68 wide, so the badge covers the first 24 of the bar.
        bar = Bar("Bar", Place.Inset(44, 0, 0, 0));
        // The margin of 5 below lifts the number off the badge's lip.
        level = new Label
        {
            Size = 34,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Margin = new(8, 0, 8, 5),
        };
        // Turns about its own middle, so the tilt set below does not shift it.
        var badge = new Element("Level", Place.Corner(0, 0.5f, 68, 68).About(0.5f, 0.5f))
        {
            new Box
            {
                Fill = ButtonPaint.Pink.Face,
                Radius = 24,
                Shadows =
                [
                    new(0, -6, 0, 0, Colour.LipPink, true),
                    Shadow.Inner(0, 3, 0, 0, "#ffffff73"),
                    new(0, 0, 0, 4, Colour.Paper0),
                ],
            },
            level,
        };
        badge.Angle = 6;
        return new(name, place) { bar, badge };
    }
}
