/*
 * Makes a button of an icon and a text that can shrink to a round badge and grow back. Make
 * assembles the element tree and returns the component; CurlUp hides the text, remembers the width
 * and the icon's place and animates both; Straighten puts them back. Whether the text is active
 * tells the two states apart, so nothing else should switch it.
 */
namespace Quorvel.Pelliwick.Controller;

/// <summary>A button with an icon that curls up into a badge when it is chosen.</summary>
public sealed class VerdictButton : Component
{
    /// <summary>
    /// Measures from before the curl; they hold meaningful values only while Text is inactive.
    /// </summary>
    float width,
        iconX;

    public required Button Button { get; init; }

    public required Group Group { get; init; }

    public required Element Text { get; init; }

    public required Element Icon { get; init; }

    public static VerdictButton Make(string name, Place place, string icon, string text, ButtonPaint paint, ButtonShape shape)
    {
        const float Gap = 10;
        var (normal, pressed) = (
            shape.Normal(paint).Box().On("Normal", Place.Fill),
            shape.Pressed(paint).Box().On("Pressed", Place.Fill).Hidden()
        );
        var label = new Label
        {
            Text = text,
            Size = shape.Icon * 0.75f,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Colour = paint.Ink,
            Shade = paint.Shade,
            Align = new(0.5f),
        }.On("Text", Place.Inset(shape.Icon + 2 * Gap, 0, Gap, 0));
        var picture = Kit.Icon(icon, paint.Ink).On("Icon", Place.Centre(shape.Icon, shape.Icon));
        // The text is centred, so its left end moves with its length, and the icon must follow at
        // each rebuild. If the writing starts at -40 and the icon is 40 wide, its centre goes to
        // -40 - 10 - 20 = -70.
        label.Rebuilt += () => picture.Element.X = label.Element.X + label.WrittenLeft - Gap - shape.Icon / 2;
        var content = new Element("Content", Place.Inset(0, 0, 0, shape.Lip).About(0.5f, 1)) { label, picture };
        var button = new VerdictButton
        {
            Button = new()
            {
                Normal = normal,
                Sunk = pressed,
                Content = content,
                Depth = shape.Sink,
            },
            Group = new(),
            Text = label,
            Icon = picture,
        };
        _ = new Element(name, place)
        {
            button.Group,
            shape.Seat(Colour.SeatPaper).Box().On("Seat", Place.Inset(-ButtonShape.SeatWidth)),
            normal,
            pressed,
            content,
            button.Button,
            button,
        };
        // Has to come after the tree is built, for the button has no Element before that. It
        // replaces whatever height the place gave.
        button.Element.Height = shape.Height;
        return button;
    }

    /// <summary>Takes back what <see cref="CurlUp"/> did.</summary>
    public void Straighten()
    {
        // A button that never curled has no saved measures; going on would set its width to 0.
        if (Text.Active)
            return;
        (Element.Width, Icon.X, Text.Active) = (width, iconX, true);
    }

    /// <summary>Leaves a round badge with the icon.</summary>
    public Tween CurlUp(double seconds)
    {
        // Straighten must run before a second curl, or the narrowed width would be saved as the
        // one to return to.
        Text.Active = false;
        (width, iconX) = (Element.Width, Icon.X);
        return Element
            .Progress(seconds, part =>
            {
                // The width runs towards the height, which makes the badge as wide as it is high:
                // from 220 with a height of 60 it passes 140 at half way and ends at 60. Meanwhile
                // the icon slides to the centre.
                Element.Width = width + (Element.Height - width) * part;
                Icon.X = iconX * (1 - part);
            })
            .With(Ease.OutQuad);
    }
}
