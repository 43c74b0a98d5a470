/*
 * Puts together the element tree of an empty dialog and hands its parts to an
 * AlertModalController. Build makes the pieces first, then the controller that refers to them, and
 * last the root element that holds them all, so a caller reaches the whole tree through the
 * returned controller. Title, content and buttons are left for that controller to fill.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

/// <summary>The frame of every dialog: a paper with a band for its title, and below it a row for buttons.</summary>
static class AlertModalTemplate
{
    /// <summary>
    /// Across uses this width for both the paper and the button row, which keeps them aligned.
    /// </summary>
    const float Width = 576,
        BandHeight = 90;

    public static AlertModalController Build()
    {
        // The side margins take 168 of the 576, which leaves 408 for the title. It does not wrap,
        // so a long one depends on AutoSize to fit.
        var title = new Label
        {
            Size = 36,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Shade = (Colour.LipViolet, 0, 3),
            Margin = new(84, 0, 84, 4),
        };
        // The second margin keeps the height of the picture and 16 more free above the words; a
        // change to the picture's height carries over to the text.
        var text = new Label
        {
            Size = 27,
            AutoSize = true,
            Balanced = true,
            Colour = Colour.Ink,
            Margin = new(20, DialogPicture.Height + 16, 20, 0),
        }.On("DefaultText", Place.Fill);
        // A child of the text's element, so the picture comes and goes with the default text.
        text.Element.Add(DialogPicture.Zubo());
        // It begins a little below the band.
        var (scroll, window) = (new ScrollView { Content = text }, new Clip { Margin = new(24, 24, 24, 0) });
        var content = new Element("Content", Place.Inset(24, 24, 24, -28)) { window, scroll, text };
        var close = Kit.RoundButton("Close", Place.Corner(1, 1, 0, 0, 12, 20));
        var band = new Box
        {
            Fill = new([Colours.Parse("#7548ec"), Colour.Night400]),
            Corners = new(44, 44, 0, 0),
            Shadows = [Shadow.Inner(0, 3, 0, 0, "#ffffff59"), new(0, -5, 0, 0, Colour.LipViolet, true)],
        };
        // The height given is 0: the template settles the width of the dialog but not how tall it
        // becomes. The band's element is caught in head on the way, because the controller needs
        // it below.
        var container = new Element("Modal", Across(0, 0, 0))
        {
            new Element("Paper", Place.Fill)
            {
                Kit.Panel(),
                new Element("Band", Place.Top(0, BandHeight)) { band, title }.As(out var head),
                content,
            },
            close,
        };
        var buttons = new Element("Buttons", Across(0, 96, -19))
        {
            new Group(),
            new RowLayout { Spacing = 20, Align = new(0.5f, 0) },
        };
        var contact = Contact();
        var background = new Box
        {
            Fill = new([Colours.Parse("#34129ce0"), Colours.Parse("#10102aeb")], Radial: true) { ToCorner = true },
        };
        var modal = new AlertModalController
        {
            Background = background,
            Title = title,
            Band = head,
            DefaultText = text,
            ContentContainer = content,
            ModalContainer = container,
            ButtonsContainer = buttons,
            BtnClose = close,
            BtnContact = contact,
            ScrollRect = scroll,
            ScrollWindow = window,
        };
        // Joining the root is what gives the controller its element. It has to happen before the
        // return, as BuildModalController uses modal.Element at once.
        _ = new Element("AlertModal", Place.Fill) { background, new TouchArea(), container, buttons, contact, modal };
        return modal;
    }

    /// <summary>
    /// Gives the same point, half the width at height low, twice, so the size is fixed and does not
    /// stretch with the parent. The button row becomes 576 by 96, moved by -19.
    /// </summary>
    static Place Across(float low, float height, float down) =>
        new(new(0.5f, low), new(0.5f, low), new(0.5f, 1), new(0, down), new(Width, height));

    static Button Contact()
    {
        // Has no width of its own; FitContent takes it from the label, so the row can centre icon
        // and words together. A label 120 wide makes a row of 32 + 10 + 120 = 162 within the 320
        // of the button.
        var text = new Element("Text", Place.Centre(0, 48))
        {
            new Label
            {
                Text = Localizable.GetTranslation("contact_us"),
                Size = 24,
                Colour = Colour.NightSoft,
                Wrap = false,
            },
            new FitContent(),
        };
        var content = new Element("Content", Place.Fill)
        {
            new RowLayout { Align = new(0.5f), Spacing = 10 },
            Kit.Icon("mail", Colour.NightSoft).On("Icon", Place.Centre(32, 32)),
            text,
        };
        var button = new Button { Content = content, Depth = 2 };
        _ = new Element("Contact", Place.Corner(0.5f, 0, 320, 48, 0, 180)) { new TouchArea(), content, button };
        return button;
    }
}
