/*
 * Builds the options menu and its two kinds of row. Menu makes the backdrop and an empty body;
 * OptionsMenuController.Setup then adds rows to that body through Toggle and Button. Both start
 * from Row, which gives the coloured chip and the text, and add their own control and controller.
 * Texts stay empty until the controller's Setup translates them.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

public static class OptionsMenuTemplates
{
    const float Width = 400,
        RowHeight = 84;

    /// <summary>To be written into the outline of a screen, over everything else.</summary>
    public static OptionsMenuController Menu()
    {
        var backdrop = new Clickable();
        var close = Kit.RoundButton("Close", Place.Corner(1, 1, 0, 0, 14, 20), small: true);
        // The height starts at 0 and grows with the rows, through FitHeight in the column layout.
        var body = new Element("Body", Place.Corner(1, 1, Width, 0, -26, -SafeAreaUtility.UnsafeAreaTop() - 76))
        {
            Kit.Panel(),
            new ColumnLayout
            {
                Stretch = true,
                FitHeight = true,
                Padding = new(24, 20, 24, 26),
            },
        };
        var menu = new OptionsMenuController
        {
            OptionsHolder = body,
            CloseButton = close,
            Backdrop = backdrop,
        };
        // The close button is a child of the body so that it keeps to its corner. Without this the
        // column would lay it out as one more row.
        close.Element.Add(new LayoutItem { Ignored = true });
        _ = new Element("OptionsMenu", Place.Fill)
        {
            new Element("Backdrop", Place.Fill)
            {
                new Box { Fill = "#10102a80" },
                backdrop,
            },
            body,
            menu,
        };
        body.Add(close);
        return menu;
    }

    public static OptionsMenuToggleController Toggle(string name, string icon, ButtonPaint paint)
    {
        // The right margin of 118 keeps the text clear of the switch, and matches that of Status.
        // A button row needs only 40, for its badge.
        var (row, text) = Row(name, icon, paint, 118);
        var toggle = new OptionsMenuToggleController
        {
            Toggle = Kit.Switch("Switch", Place.Corner(1, 0.5f, 0, 0)),
            Description = text,
            Status = Kit.Text("", 18, Colour.InkSoft, align: 0).On("Status", Place.Inset(70, 46, 118, 8)),
        };
        // Raises the lower edge of the description by 22, which leaves room for Status beneath it.
        text.Element.OffsetMin += new Vector2(0, 22);
        row.Add([toggle.Status, toggle.Toggle]);
        row.Add(toggle);
        return toggle;
    }

    public static OptionsMenuButtonController Button(string name, string icon, ButtonPaint paint)
    {
        var (row, text) = Row(name, icon, paint, 40);
        var button = new OptionsMenuButtonController
        {
            Button = new(),
            Description = text,
            Notification = Kit.Badge("Notification", Place.Corner(1, 0.5f, 0, 0)),
        };
        row.Add([button.Notification]);
        row.Add(button.Button);
        // Adding the controller to the row makes the row its Element, which is what Make puts into
        // the menu.
        row.Add(button);
        return button;
    }

    static (Element Row, Label Text) Row(string name, string icon, ButtonPaint paint, float right)
    {
        var text = Kit.Text("", 26, Colour.Ink, align: 0).On("Text", Place.Inset(70, 0, right, 0));
        text.AutoSize = true;
        // The width is 0 because the body's column stretches its rows to its own width.
        return (new(name, Place.Centre(0, RowHeight)) { Kit.Chip("Chip", Place.Corner(0, 0.5f, 0, 0), icon, paint), text }, text);
    }
}
