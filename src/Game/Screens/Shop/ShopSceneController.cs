/*
 * Hosts the shop as a scene with the shared menu bars. Init starts the ShopController with itself
 * as host and shows the title once the scene is ready. OnBack undoes the bars' shop state before
 * it leaves.
 */
namespace Quorvel.Pelliwick.Controller.Shop;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.NavigationBar;
using static Quorvel.Pelliwick.Controller.NavigationBar.NavigationBarController;

/// <summary>The shop as a screen of its own.</summary>
public sealed class ShopSceneController : SceneController<ShopSceneData>, IShopViewController
{
    public required MenuBars Bars { get; init; }

    public required ShopController Shop { get; init; }

    public override void Init(ShopSceneData data)
    {
        SoundManager.Instance?.SwitchMusic(Musics.SETTINGS, savePrevious: true);
        // The shop is open already.
        Bars.Top.RegisterShopClickListener(static () => { });
        // The column ends with padding as high as the navigation bar, so the last items can scroll
        // clear of it.
        Shop.Init(this, (int)Bars.Navigation.GetActualHeight());
        Bars.Top.ShowTitle(false, false);
        Bars.Top.ShowBackButton(false, false);
        SetReady(() => Bars.Top.ShowTitle(true, true));
    }

    public override void OnBack()
    {
        TellOfBack();
        Bars.Top.ShowTitle(false, true);
        Bars.Top.ShowBackButton(false, true);
        Bars.Navigation.SelectButton(NavigationBarButton.Map);
        // The bars are carried over the transition, so their title, back button and selection must
        // be changed before this call.
        GameManager.Instance.ExitScene(keepOnTransition: Bars);
    }

    public void ShowFaq() => SceneCanvas.Make(FaqPageTemplate.Build).LoadFaq();
}
