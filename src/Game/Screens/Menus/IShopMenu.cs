namespace Quorvel.Pelliwick.Controller.Modal;

/// <summary>The shop, as it lies over a screen.</summary>
public interface IShopMenu
{
    void Show();

    void Unload(bool reactivateScene);
}
