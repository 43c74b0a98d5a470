/*
 * Shows the shop as a dialog over the current scene. Show readies the top bar, starts the
 * ShopController with itself as host and fades in, first the dialog and then its content. Leave
 * supplies the fade out, and ReactivateScene wakes the scene underneath. The scene is put to sleep
 * only while the dialog covers it.
 */
namespace Quorvel.Pelliwick.Controller.Shop;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Controller.MenuTop;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Vfx;

/// <summary>The shop over another screen.</summary>
public sealed class ShopModalViewController : FullScreenMenu, IShopViewController, IShopMenu
{
    /// <summary>
    /// In seconds, for each fade. Opening has two in a row, so it takes 1.5 s.
    /// </summary>
    const double FadeDuration = 0.75;
    const int BottomPadding = 30;

    public required Group CanvasGroup { get; init; }

    public required Group ContentHolder { get; init; }

    public required MenuTopController MenuTop { get; init; }

    public required ShopController Shop { get; init; }

    public override void Show()
    {
        SoundManager.Instance?.SwitchMusic(Musics.SETTINGS, savePrevious: true);
        MenuTop.SetTitle(Localizable.GetTranslation("store_title"));
        MenuTop.ShowBackButton(true, true);
        MenuTop.ShowSettingsButton(false);
        MenuTop.RegisterShopClickListener(static () => { });
        Shop.Init(this, BottomPadding);
        base.Show();
        // Both groups start invisible, and input stays off until the last fade has ended.
        CanvasGroup.Alpha = ContentHolder.Alpha = 0;
        CanvasGroup.Interactable = false;
        // The order matters: the scene beneath is deactivated only once the dialog is opaque, or
        // it would disappear in plain sight.
        Moving = new Sequence { Target = this }
            .Append(CanvasGroup.FadeTo(1, FadeDuration))
            .Call(static () =>
            {
                OverlayController.Instance.Hide("modal_menu_manager");
                SceneController.Current?.DeactivateScene();
            })
            .Append(ContentHolder.FadeTo(1, FadeDuration))
            .Then(() => CanvasGroup.Interactable = true);
        CrashReports.Breadcrumb("[MODAL] Load called for Shop");
        SceneController.Current?.OnModalMenuOpened();
    }

    protected override void ReactivateScene()
    {
        SceneController.Current?.ActivateScene();
        base.ReactivateScene();
        // Comes last, when the scene is active again, so that its displays take in coins earned in
        // the shop.
        GameManager.Instance.UpdateTokenDisplays();
    }

    protected override Tween Leave()
    {
        AnalyticsService.ShopClose();
        // The fade starts from full, whatever alpha the opening had reached, and input goes off
        // before it begins.
        CanvasGroup.Alpha = 1;
        CanvasGroup.Interactable = false;
        return CanvasGroup.FadeTo(0, FadeDuration);
    }

    public override void OnBack()
    {
        CrashReports.Breadcrumb("[MODAL] Back called for Shop");
        Hide();
    }

    public void ShowFaq() => Element.Make(FaqPageTemplate.Build).LoadFaq();
}
