namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Logging;
using static Quorvel.Pelliwick.Controller.ResourcesHash;

/// <summary>Opens the menus that lie over a whole screen: one at a time, and the shop on top of it.</summary>
public sealed class ModalMenuManager : Component
{
    static readonly Kept<ModalMenuManager?> instance = new();

    public enum MenuType
    {
        Settings,
        Shop,
        Profile,
        ProfileUpdate,
        ManageData,
    }

    const string Owner = "modal_menu_manager";

    bool loading;

    public static ModalMenuManager Instance
    {
        get
        {
            if (instance.Value is not { Exists: true })
                GameManager.Instance.Element.Add((instance.Value = new()).On("ModalMenuManager"));
            return instance.Value;
        }
    }

    public ModalMenuTemplateController? ModalMenuTemplate
    {
        get => field is { Exists: true } ? field : null;
        private set;
    }

    public IShopMenu? ShopMenu { get; private set; }

    /// <summary>A menu has been shown since the last <see cref="Unload"/>.</summary>
    public bool Opened { get; private set; }

    /// <param name="onlyUpdateContent">Takes the place of the menu that is open.</param>
    public void LoadSettings(bool onlyUpdateContent) => Load(MenuType.Settings, false, onlyUpdateContent, null);

    public void LoadProfile(Action? onClickShop, bool onlyUpdateModalContent) =>
        Load(MenuType.Profile, false, onlyUpdateModalContent, onClickShop);

    public void LoadProfileUpdate(Action? onClickShop) => Load(MenuType.ProfileUpdate, false, true, onClickShop);

    public void LoadManageData() => Load(MenuType.ManageData, false, true, null);

    public void LoadShop() => Load(MenuType.Shop, true, false, null);

    /// <param name="independent">Lies over a menu that is open, as the shop does.</param>
    public void Load(MenuType menu, bool independent, bool onlyUpdateContent, Action? onClickShop)
    {
        var path = PathOf(menu);
        if (loading || !independent && !onlyUpdateContent && ModalMenuTemplate is not null)
            return;
        if (!Templates.Has(path))
        {
            CrashReports.NonFatal("LoadMenu failed", "There is no menu named " + path);
            return;
        }
        if (!independent)
            ModalMenuTemplate?.PrepareChangeContent();
        if (!onlyUpdateContent)
        {
            SoundManager.Instance?.SwitchMusic(Musics.SETTINGS, savePrevious: true);
            OverlayController.Instance.Show(Owner);
        }
        Run(Open());

        IEnumerator<Wait> Open()
        {
            loading = true;
            var content = Templates.Load(path);
            yield return Wait.For(content);
            if (independent)
            {
                // It tells how the player's invitations fare.
                ShareService.AppInviteRefresh(_ => OpenShop(content.Result));
                yield break;
            }
            loading = false;
            var template = ModalMenuTemplate ??= GameManager.Instance.Layers.Menus.Make(ModalMenuTemplates.Menu);
            if (!onlyUpdateContent)
                OverlayController.Instance.Hide(Owner);
            Opened = true;
            if (onlyUpdateContent)
                template.ChangeContent(content.Result, TitleOf(menu), onClickShop);
            else
                template.Show(content.Result, TitleOf(menu), onClickShop);
        }
    }

    /// <summary>Closes whatever is open.</summary>
    /// <param name="reactivateScene">Tells the screen below.</param>
    public void Unload(bool reactivateScene)
    {
        ModalMenuTemplate?.Unload(reactivateScene);
        ModalMenuTemplate = null;
        ShopMenu?.Unload(reactivateScene);
        ShopMenu = null;
        Opened = false;
    }

    /// <summary>The shop takes the cover away itself once it is to be seen.</summary>
    void OpenShop(Element shop)
    {
        loading = false;
        GameManager.Instance.Layers.Menus.Add(shop);
        ShopMenu = shop.GetBelow<IShopMenu>().First();
        ShopMenu.Show();
    }

    static string PathOf(MenuType menu) =>
        menu switch
        {
            MenuType.Settings => Template.MenuSettings,
            MenuType.Shop => Template.ModalShop,
            MenuType.Profile => Template.MenuProfile,
            MenuType.ProfileUpdate => Template.MenuProfileUpdate,
            MenuType.ManageData => Template.MenuManageData,
            _ => throw new ArgumentOutOfRangeException(nameof(menu)),
        };

    static string TitleOf(MenuType menu) =>
        menu switch
        {
            MenuType.Profile => Localizable.GetTranslation("modal_profile_title"),
            MenuType.ProfileUpdate => Localizable.GetTranslation("modal_profile_update_title"),
            MenuType.ManageData => Localizable.GetTranslation("settings_manage_data").ToUpperCurrentLanguage(),
            _ => Localizable.GetTranslation("settings_title"),
        };
}
