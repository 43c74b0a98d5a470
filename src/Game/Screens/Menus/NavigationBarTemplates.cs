/*
 * Builds the elements of the navigation bar and wires them into their controllers. Bar makes the
 * empty row with its tooltip; NavigationBarController.Setup later fills that row by calling Tab
 * and Separator through Make. Nothing here sets texts, widths or click actions, so a bar or tab is
 * not ready for use until its controller's Setup has run.
 */
namespace Quorvel.Pelliwick.Controller.NavigationBar;

public static class NavigationBarTemplates
{
    /// <summary>
    /// Shared by the bar, its tabs and the separators, so that they line up.
    /// </summary>
    const float Height = 100;

    /// <param name="features">Null leaves that to the services.</param>
    public static NavigationBarController Bar(INavigationFeatures? features = null)
    {
        var tabs = new Element("Tabs", Place.Top(0, Height)) { new RowLayout { Align = new(0.5f, 0) } };
        var toolTip = Kit.Tooltip("Tooltip", Place.Corner(0.5f, 1, 0, 0, 0, 14));
        var bar = new NavigationBarController
        {
            ButtonsContainer = tabs,
            ToolTip = toolTip,
            Features = features ?? new NavigationFeatures(),
        };
        new Element("NavigationBar", Place.Bottom(0, Height)) { Kit.TabBar(), tabs, toolTip, bar }.Tag = "NavigationBar";
        return bar;
    }

    public static NavigationBarButtonController Tab()
    {
        var icon = new Picture { KeepAspect = true, Touchable = false }.On("Icon", Place.Centre(60, 60));
        var padlock = new Element("Padlock", Place.Centre(38, 38, 24, -20))
        {
            new Box
            {
                Fill = Fill.Down("#ffffff", "#e6e0ff"),
                Radius = 19,
                Shadows = [new(0, 3, 0, 0, Colour.LipPaper)],
                Touchable = false,
            },
            Kit.Icon("lock", Colour.Night400).On("Icon", Place.Centre(24, 24)),
        };
        // The group is put on an element first, because the light is then added to that element.
        var light = new Group().On("Light", Place.Across(112, 8, 16));
        light.Element.Add(Kit.TabLight());
        var text = Kit.Text("", 24, Colour.Night600, heavy: true).On("Text", Place.Across(30, 14));
        (text.AutoSize, text.Wrap) = (true, false);
        var tab = new NavigationBarButtonController
        {
            Icon = icon,
            Padlock = padlock,
            BgSelected = light,
            Text = text,
            Button = new(),
            NotificationText = Kit.Badge("Notification", Place.Centre(38, 38, 29, 22), "1"),
        };
        // The width of 0 is replaced in the tab's Setup. The button comes after the visible pieces
        // and spans the tab, so a tap counts wherever it falls; the controller is added too, so
        // that its Element is this tab.
        _ = new Element("Tab", Place.Centre(0, Height)) { light, icon, padlock, text, tab.NotificationText, tab.Button, tab };
        return tab;
    }

    /// <summary>A thin line that takes no room.</summary>
    public static Element Separator() =>
        new("Separator", Place.Centre(0, Height))
        {
            new Box
            {
                Fill = "#ffffff17",
                Radius = 1,
                Touchable = false,
            }.On("Line", Place.Centre(2, 44)),
        };
}
