/*
 * Builds the element tree that full-screen menus share and hands back its controller. Menu makes
 * the title, close button, header, scrolling panel and container, gives them to a
 * ModalMenuTemplateController, and last puts that controller into the root beside them. The title
 * has no text yet and the content holds nothing but its column layout, so the user of the
 * controller fills both.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Loading;

static class ModalMenuTemplates
{
    const float HeaderHeight = 112;

    /// <summary>Head and frame of every full-screen menu.</summary>
    public static ModalMenuTemplateController Menu()
    {
        var title = new Label
        {
            Size = 40,
            Heavy = true,
            AutoSize = true,
            Wrap = false,
            Shade = (Colours.Parse("#14003f80"), 0, 3),
        }.On("Title", Place.Inset(110, 0, 110, 0));
        var close = Kit.RoundButton("Close", Place.Corner(1, 1, 0, 0, -20, -14));
        // The panel below is inset by the same sum, HeaderHeight plus the unsafe area, so the two
        // meet edge to edge. Change one and the other must follow.
        var header = new Element("Header", Place.Top(SafeAreaUtility.UnsafeAreaTop(), HeaderHeight)) { title, close };
        var content = new Element("Content", Place.Top(0, 0))
        {
            new ColumnLayout { Stretch = true, FitHeight = true },
        };
        var faded = new Group();
        var panel = new Element("Panel", Place.Inset(0, HeaderHeight + SafeAreaUtility.UnsafeAreaTop(), 0, 0))
        {
            new Clip(),
            faded,
            new TouchArea(),
            content,
        };
        var scroll = new ScrollView { Content = content };
        panel.Add(scroll);
        var container = new Element("Container", Place.Fill)
        {
            new Box { Fill = Fill.Down("#3b008a", "#1d005e") },
            panel,
            header,
        };
        var background = new Group();
        var blocker = new InputBlockerController().On("InputBlocker", Place.Fill).Hidden();
        blocker.Element.Add(new TouchArea());
        var menu = new ModalMenuTemplateController
        {
            ModalTitle = title,
            ScrollView = scroll,
            InputBlocker = blocker,
            Container = container,
            Panel = panel,
            Header = header,
            ContentCanvasGroup = faded,
            Background = background,
            CloseButton = close,
        };
        // No variable keeps the root. It is reached through the Element of the returned
        // controller, which is why the menu itself has to be among the children.
        _ = new Element("ModalMenu", Place.Fill) { background, new TouchArea(), container, blocker, menu };
        return menu;
    }
}
