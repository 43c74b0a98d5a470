/*
 * Builds buttons and cards out of elements, each with a root, a Content element that sinks when
 * pressed, and a Button. PushButton, RoundButton, SignInButton and MoreGamesCard add a component
 * whose Setup brings the final look and click; Knob, InfoButton and PressCard have their look from
 * the start and return the bare Button. None of them gets a click here, so the caller attaches it.
 */
namespace Quorvel.Pelliwick.Controller.UI;

using SkiaSharp;

public static partial class Kit
{
    /// <param name="place">Its height comes with the size of the preset.</param>
    /// <param name="flexible">As wide as its text, and the place only its middle.</param>
    public static DefaultButtonTemplate PushButton(
        string name,
        Place place,
        DefaultButtonTemplate.Preset preset = default,
        string text = "",
        bool flexible = false,
        bool outline = true
    )
    {
        var (normal, pressed, seat) = (new Box(), new Box(), new Box());
        var label = new QuorText
        {
            Heavy = true,
            AutoSize = true,
            Balanced = true,
            LineSpacing = -16,
        }.On("Text", Place.Fill);
        // Has no size yet; SetButtonStyle gives it one. Its pivot is the right edge, which
        // UpdateButtonTransform counts on when it sets X.
        var icon = new Picture { Touchable = false, KeepAspect = true }.On("Icon", Place.Centre(0, 0).About(1, 0.5f));
        var content = new Element("Content", Place.Fill.About(0.5f, 1)) { icon, label };
        var sunk = pressed.On("Pressed").Hidden();
        var button = new Button
        {
            Normal = normal.On("Normal"),
            Sunk = sunk,
            Content = content,
        };
        var template = new DefaultButtonTemplate
        {
            Button = button,
            CanvasGroup = new(),
            Normal = normal,
            Pressed = pressed,
            Outline = seat.On("Outline"),
            Text = label,
            Icon = icon,
            ShowOutline = outline,
            FlexibleButton = flexible,
        };
        _ = new Element(name, place) { template.CanvasGroup, seat, normal, pressed, content, button, template };
        // Runs after the template was put into its element, whose width and seat the styling
        // reads. The argument is named because a bare null would fit both overloads.
        template.Setup(preset, text, onClick: null);
        return template;
    }

    public static RoundButtonTemplate RoundButton(
        string name,
        Place place,
        RoundButtonTemplate.Preset preset = default,
        bool small = false,
        bool outline = true
    )
    {
        var shape = small ? ButtonShape.RoundSmall : ButtonShape.Round;
        var (normal, pressed, seat) = (new Box(), new Box(), new Box());
        var icon = new Picture { Touchable = false, Shade = ButtonPaint.Green.Shade }.On(
            "Icon",
            Place.Centre(shape.Icon, shape.Icon)
        );
        var content = new Element("Content", Place.Inset(0, 0, 0, shape.Lip).About(0.5f, 1)) { icon };
        // ButtonPreset is only stored here; the template's Created paints it, and the urgency
        // waits for Setup.
        var template = new RoundButtonTemplate
        {
            Shape = shape,
            ButtonPreset = preset,
            ButtonNormal = normal,
            ButtonPressed = pressed,
            Icon = icon,
            Outline = seat,
            ShowOutline = outline,
            CanvasGroup = new(),
            Button = new()
            {
                Normal = normal.On("Normal", Place.Fill),
                Sunk = pressed.On("Pressed", Place.Fill).Hidden(),
                Content = content,
                Depth = shape.Sink,
            },
        };
        var button = new Element(name, place)
        {
            template.CanvasGroup,
            seat.On("Outline", Place.Inset(-ButtonShape.SeatWidth)),
            normal,
            pressed,
            content,
            template.Button,
            template,
        };
        // The shape decides the size, whatever the place brought.
        button.Size = new(2 * shape.Radius, shape.Height);
        return template;
    }

    /// <summary>The quiet round button at the edge of a screen, 52 × 56.</summary>
    public static Button Knob(string name, Place place, string icon, bool sound = true)
    {
        // Of the height of 56 the content takes 52, which with a radius of 26 makes a circle.
        // Depth is 3, so 1 of the lip is still seen when it is pressed.
        const float Lip = 4;
        var content = new Element("Content", Place.Inset(0, 0, 0, Lip))
        {
            new Box
            {
                Fill = new([Colours.Parse("#7548ec"), Colour.Night400]),
                Radius = 26,
                Shadows = [Shadow.Inner(0, 2, 0, 0, "#ffffff40")],
            },
            Icon(icon, Colour.Paper0).On("Icon", Place.Centre(34, 34)),
        };
        // It has no Normal or Sunk face, so a press shows only in the content moving over the lip.
        var button = new Button
        {
            Content = content,
            Depth = Lip - 1,
            PlaySound = sound,
        };
        new Element(name, place)
        {
            new Box { Fill = Colour.LipViolet, Radius = 26 },
            content,
            button,
        }.Size = new(52, 56);
        return button;
    }

    /// <summary>Tells more about what it stands on, 52 × 56.</summary>
    public static Button InfoButton(string name, Place place, ButtonPaint paint)
    {
        // There is no template behind this button, so its paint is settled here and no Setup
        // changes it later.
        var shape = ButtonShape.RoundSmall;
        var (normal, pressed) = (
            shape.Normal(paint).Box().On("Normal", Place.Fill),
            shape.Pressed(paint).Box().On("Pressed", Place.Fill).Hidden()
        );
        var content = new Element("Content", Place.Inset(0, 0, 0, shape.Lip).About(0.5f, 1))
        {
            Icon("info", paint.Ink).On("Icon", Place.Centre(shape.Icon, shape.Icon)),
        };
        var button = new Button
        {
            Normal = normal,
            Sunk = pressed,
            Content = content,
            Depth = shape.Sink,
        };
        new Element(name, place) { normal, pressed, content, button }.Size = new(2 * shape.Radius, shape.Height);
        return button;
    }

    public static SignInButton SignInButton(string name, Place place)
    {
        // Starts with the default preset and no text; the Setup of SignInButton brings the real
        // ones.
        var template = PushButton(name, place);
        var button = new SignInButton { Template = template };
        // Sits on the same element as the template it steers.
        template.Element.Add(button);
        return button;
    }

    /// <summary>A card that sinks into its lip while it is held.</summary>
    /// <param name="face">Its fill can change later.</param>
    public static Button PressCard(string name, Place place, out Box face, SKColor lip, params ReadOnlySpan<Element> parts)
    {
        // A held card sinks 6 of the 8, so 2 of its lip stay in view.
        const float Lip = 8,
            Sink = 6;
        face = new Paper { Fill = Colour.Paper0, Radius = 28 };
        var content = new Element("Content", Place.Inset(0, 0, 0, Lip).About(0.5f, 1)) { face };
        // Added after face, so that the parts lie over it.
        foreach (var part in parts)
            content.Add(part);
        var button = new Button { Content = content, Depth = Sink };
        // The lip is the Box on the root itself, and face sits one element deeper; MoreGamesCard
        // relies on that to find the lip.
        _ = new Element(name, place)
        {
            new Box { Fill = lip, Radius = 28 },
            content,
            button,
        };
        return button;
    }

    public static MoreGamesCard MoreGamesCard(string name, Place place)
    {
        var icon = new Picture { KeepAspect = true }.On("Icon", Place.Corner(0, 0.5f, 92, 92, 18));
        var text = Text("", 28, Colour.Paper0, heavy: true, align: 0).On("Name", Place.Inset(126, 0, 20, 0));
        text.AutoSize = true;
        // The colour of the lip holds only until the Setup of MoreGamesCard fills it anew.
        var button = PressCard(name, place, out var face, Colour.LipNight, icon, text);
        face.Shadows = [Shadow.Inner(0, 3, 0, 0, "#ffffff73")];
        var card = new MoreGamesCard
        {
            Background = face,
            Lip = button.Get<Box>()!,
            Icon = icon,
            Text = text,
            Button = button,
        };
        // Goes onto the root that PressCard made, so the card shares its element with the button.
        button.Element.Add(card);
        return card;
    }
}
