/*
 * Builds the controls with which a player answers: a switch, a choice out of a group, a line for
 * text and a button that opens a choice. Each method makes the drawn parts, hands them to the
 * component that reacts to input, and puts all of it into a new element with the given name and
 * place. The caller gets the component back, not the element. The two toggles are painted by a
 * local function Show, which runs once by hand and then whenever Turned is raised.
 */
namespace Quorvel.Pelliwick.Controller.UI;

public static partial class Kit
{
    /// <summary>On or off, 104 × 56.</summary>
    public static Toggle Switch(string name, Place place, bool on = false)
    {
        const double Time = 0.22;
        var track = new Box { Radius = 28, Shadows = [Shadow.Inner(0, 4, 0, 0, "#2a0a662e")] };
        var knob = new Box
        {
            Fill = Fill.Down("#ffffff", "#ece8ff"),
            Radius = 24,
            Touchable = false,
        }.On("Knob", Place.At(4, 3, 48, 48));
        var (tick, cross) = (
            Icon("tick", Colour.Paper0).On("On", Place.At(14, 15, 28, 28)),
            Icon("close", Colour.Paper0).On("Off", Place.At(63, 17, 24, 24))
        );
        var toggle = new Toggle();
        toggle.SetSilently(on);
        toggle.Turned += Show;
        // Paints the first state by hand, because the toggle was set before Show began to listen.
        Show(on);
        var element = new Element(name, place) { track, tick, cross, knob, toggle };
        // Set after the place, so the size is 104 × 56 whatever the place says.
        element.Size = new(104, 56);
        return toggle;

        void Show(bool turnedOn)
        {
            track.Fill = turnedOn ? Colour.Mint : "#b9b2de";
            knob.Shadows = [new(0, 4, 0, 0, turnedOn ? Colour.LipMint : Colours.Parse("#8f86c4"))];
            (tick.Element.Active, cross.Element.Active) = (turnedOn, !turnedOn);
            // The middle of the knob, which is 48 wide: 4 + 24 = 28 when off, 104 - 4 - 24 = 76
            // when on, so 4 stay free at either end.
            var x = turnedOn ? 76 : 28;
            // Slides only while the toggle is active in the tree; otherwise the knob is put at its
            // end at once.
            if (toggle.ActiveInTree)
                knob.Element.MoveXTo(x, Time).With(Ease.OutBackBy(2.5f));
            else
                knob.Element.X = x;
        }
    }

    /// <summary>One of several answers, 80 high.</summary>
    public static Toggle Choice(string name, ToggleGroup group, string text)
    {
        // Takes 44 + 18 = 62 from the right edge. The text keeps 76 free there, so 14 lie between
        // them.
        var tick = new Element("Tick", Place.Corner(1, 0.5f, 44, 44, -18))
        {
            new Box { Fill = ButtonPaint.Green.Face, Radius = 22 },
            Icon("tick", Colour.Paper0).On("Icon", Place.Centre(28, 28)),
        };
        var card = new Box { Fill = Colour.Paper1, Radius = 24 };
        var toggle = new Toggle { Group = group };
        toggle.Turned += Show;
        // Starts out painted as not chosen; from here on the look follows Turned.
        Show(false);
        _ = new Element(name, Place.Centre(0, 80))
        {
            card,
            Text(text, 27, Colour.Ink, align: 0).Do(static text => text.AutoSize = true).On("Text", Place.Inset(28, 0, 76, 0)),
            tick,
            toggle,
        };
        return toggle;

        void Show(bool on)
        {
            tick.Active = on;
            // The ring is 3 wide in both states and changes only its colour, so the card does not
            // seem to grow when chosen.
            card.Shadows = [new(0, 0, 0, 3, on ? Colour.Mint : Colour.Lavender200, true)];
        }
    }

    /// <summary>A line to type into, 72 high.</summary>
    public static Field TextField(string name, Place place, string placeholder = "", int maxLength = int.MaxValue)
    {
        var text = Text("", 26, Colour.Ink, align: 0).On("Text", Place.Fill);
        var hint = Text(placeholder, 26, Colour.Lavender500, align: 0).On("Placeholder", Place.Fill);
        var field = new Field
        {
            Label = text,
            Placeholder = hint,
            MaxLength = maxLength,
        };
        var line = new Box { Fill = Colour.Paper0, Radius = 24 };
        // Begins 32 in, past the icon of 24, which leaves 8 between them.
        var note = Text("", 20, Colour.Wrong, align: 0).On("Text", Place.Inset(32, 0, 0, 0));
        // Text and hint share a clipped room, 22 in from both sides, so a long line is cut there
        // and does not run over the rounded edge. The note lies below the line, outside the height
        // of the control, so a screen has to leave space for it.
        _ = new Element(name, place)
        {
            line,
            new Element("Room", Place.Inset(22, 0, 22, 0)) { new Clip(), text, hint },
            new Element("Note", Place.Bottom(-38, 28, 18))
            {
                Icon("info", Colour.Wrong).On("Icon", Place.Corner(0, 0.5f, 24, 24)),
                note,
            },
            field,
            new FieldFrame
            {
                Field = field,
                Line = line,
                Note = note,
            },
        };
        return field;
    }

    /// <summary>Opens a choice, 72 high.</summary>
    public static Button DropDown(string name, Place place, out Label text)
    {
        // Handed out without a text: the caller writes the current choice into it.
        text = new Label
        {
            Size = 26,
            Heavy = true,
            Colour = Colour.Night600,
            AutoSize = true,
            Wrap = false,
        }.On("Text", Place.Inset(60, 0, 60, 0));
        var content = new Element("Content", Place.Inset(0, 0, 0, 6).About(0.5f, 1))
        {
            text,
            Icon("down", Colour.Night400).On("Arrow", Place.Corner(1, 0.5f, 32, 32, -24)),
        };
        // The lip shrinks from 9 to 4 when pressed. Depth below is the difference, 5, so that the
        // content sinks as far as the face; change the three together.
        var (normal, sunk) = (Face(9).On("Normal", Place.Fill), Face(4).On("Pressed", Place.Fill).Hidden());
        var button = new Button
        {
            Normal = normal,
            Sunk = sunk,
            Content = content,
            Depth = 5,
        };
        _ = new Element(name, place) { normal, sunk, content, button };
        return button;

        static Box Face(float lip) =>
            new()
            {
                Fill = Fill.Down("#ffffff", "#f4f1ff"),
                Radius = 24,
                Shadows =
                [
                    new(0, 0, 0, 3, Colour.Lavender200, true),
                    new(0, -lip, 0, 0, Colour.Lavender200, true),
                    new(0, 9 - lip, 0, 0, Colour.Lavender200, true),
                ],
            };
    }
}
