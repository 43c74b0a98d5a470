namespace Quorvel.Pelliwick.Controller.NavigationBar;

using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Controller.Modal;
using static NavigationBarController;

/// <summary>The bars of a screen that has a tab. They are ready when the head of the screen hears its Init.</summary>
public sealed class MenuBars : Component
{
    public required MenuTopController Top { get; init; }

    public required NavigationBarController Navigation { get; init; }

    /// <summary>Opened by the settings button, unless the head of the screen answers that itself.</summary>
    public required OptionsMenuController Options { get; init; }

    /// <summary>To be written into the outline of a screen, after what lies below the bars.</summary>
    /// <param name="title">The key of its title; null leaves that to the screen.</param>
    public static MenuBars Of(NavigationBarButton tab, string? title = null)
    {
        var bars = new MenuBars
        {
            Top = MenuTopTemplates.Bar(),
            Navigation = NavigationBarTemplates.Bar(),
            Options = OptionsMenuTemplates.Menu(),
            Tab = tab,
            Title = title,
        };
        _ = new Element("MenuBars", Place.Fill) { bars.Navigation, bars.Top, bars.Options, bars };
        return bars;
    }

    NavigationBarButton Tab { get; init; }

    string? Title { get; init; }

    protected override void Started()
    {
        Options.Setup(OptionsMenuType.COMMON);
        Top.OptionsMenu = Options;
        Navigation.Setup(Element, Top);
        Navigation.SelectButton(Tab);
        if (Title is not null)
            Top.SetTitle(Localizable.GetTranslation(Title));
        Top.RegisterShopClickListener(Navigation.GoToShop);
    }
}
