namespace Quorvel.Pelliwick.Controller;

using Quorvel.Pelliwick.Controller.MenuTop;

// What others change in the top bar of the open screen, if it has one.
public sealed partial class GameManager
{
    public MenuTopController? GetMenuTopController() => FindByTag<MenuTopController>("MenuTop");

    public void SetMenuTopTitle(string title) => GetMenuTopController()?.SetTitle(title);

    public void DisplayMenuTopFeatureIcon(bool visible) => GetMenuTopController()?.ShowFeatureIcon(visible);

    public void UpdateMenuTopProfileAvatar() => GetMenuTopController()?.UpdateProfileAvatar();

    public void UpdateMenuTopProfileNotifications() => GetMenuTopController()?.UpdateProfileNotifications();
}
