namespace Quorvel.Pelliwick.Controller.Shop;

using System;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.Modal.Collect;
using Quorvel.Pelliwick.Service.Model;

/// <summary>What the shop stands on: a screen of its own, or a dialog over another screen.</summary>
public interface IShopViewController
{
    const string Owner = "ShopModalViewController";

    void ShowFaq();

    void ShowOverlay() => OverlayController.Instance.Show(Owner);

    void HideOverlay() => OverlayController.Instance.Hide(Owner);

    void ShowCollectModalForFacebookLogin(Action<bool, Response?> onComplete) => CollectModalManager.Instance.ClaimAndShow(ClaimType.FACEBOOK_LOGIN, onComplete);
}
