namespace Quorvel.Pelliwick.Controller.UI;

using Quorvel.Engine;

public static partial class Kit
{
    /// <param name="place">Its height comes with the size of the preset.</param>
    /// <param name="flexible">As wide as its text, and the place only its middle.</param>
    public static DefaultButtonTemplate PushButton(string name, Place place, DefaultButtonTemplate.Preset preset = default, string text = "", bool flexible = false, bool outline = true)
    {
        var (normal, pressed, seat) = (new Box(), new Box(), new Box());
        var label = new QuorText { Heavy = true, AutoSize = true, Balanced = true, LineSpacing = -16 }.On("Text", Place.Fill);
        var icon = new Picture { Touchable = false, KeepAspect = true }.On("Icon", Place.Centre(0, 0).About(1, 0.5f));
        var content = new Element("Content", Place.Fill.About(0.5f, 1)) { icon, label };
        var sunk = pressed.On("Pressed").Hidden();
        var button = new Button { Normal = normal.On("Normal"), Sunk = sunk, Content = content };
        var template = new DefaultButtonTemplate
        {
            Button = button, CanvasGroup = new(), Normal = normal, Pressed = pressed, Outline = seat.On("Outline"), Text = label, Icon = icon, ShowOutline = outline, FlexibleButton = flexible,
        };
        _ = new Element(name, place) { template.CanvasGroup, seat, normal, pressed, content, button, template };
        template.Setup(preset, text, onClick: null);
        return template;
    }

    public static RoundButtonTemplate RoundButton(string name, Place place, RoundButtonTemplate.Preset preset = default, bool small = false, bool outline = true)
    {
        var shape = small ? ButtonShape.RoundSmall : ButtonShape.Round;
        var (normal, pressed, seat) = (new Box(), new Box(), new Box());
        var icon = new Picture { Touchable = false, Shade = ButtonPaint.Green.Shade }.On("Icon", Place.Centre(shape.Icon, shape.Icon));
        var content = new Element("Content", Place.Inset(0, 0, 0, shape.Lip).About(0.5f, 1)) { icon };
        var template = new RoundButtonTemplate
        {
            Shape = shape, ButtonPreset = preset, ButtonNormal = normal, ButtonPressed = pressed, Icon = icon, Outline = seat, ShowOutline = outline, CanvasGroup = new(),
            Button = new() { Normal = normal.On("Normal", Place.Fill), Sunk = pressed.On("Pressed", Place.Fill).Hidden(), Content = content, Depth = shape.Sink },
        };
        var button = new Element(name, place) { template.CanvasGroup, seat.On("Outline", Place.Inset(-ButtonShape.SeatWidth)), normal, pressed, content, template.Button, template };
        button.Size = new(2 * shape.Radius, shape.Height);
        return template;
    }
}
