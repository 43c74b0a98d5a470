namespace Quorvel.Pelliwick.Controller.Shop;

using Quorvel.Pelliwick.Controller.Loading;

/// <summary>What the shop stands on: a screen of its own, or a dialog over another screen.</summary>
public interface IShopViewController
{
    const string Owner = "ShopModalViewController";

    void ShowFaq();

    void ShowOverlay() => OverlayController.Instance.Show(Owner);

    void HideOverlay() => OverlayController.Instance.Hide(Owner);
}
