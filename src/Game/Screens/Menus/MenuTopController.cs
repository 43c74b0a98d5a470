namespace Quorvel.Pelliwick.Controller.MenuTop;

using Quorvel.Pelliwick.Controller.Crossword;
using Quorvel.Pelliwick.Controller.Map;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Puzzle;
using Quorvel.Pelliwick.Controller.PuzzlePack;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Util.UI;
using Quorvel.Pelliwick.Vfx;
using Quorvel.Pelliwick.View;
using static Quorvel.Pelliwick.Service.AnalyticsService;

/// <summary>The bar at the top of a screen: way back, title, coins, the player's picture and the settings.</summary>
public sealed class MenuTopController : Component, IProfileBadge
{
    const float BackButtonRoom = 51;

    static readonly Kept<bool> badgeFreeVisible = new();

    readonly AdService ads = AdService.Instance;

    /// <summary>The promise of free coins is on the screen, and need not make its entrance on the next one.</summary>
    public static bool BadgeFreeVisible => badgeFreeVisible.Value;

    public required MenuTopView MenuTopView { get; init; }

    public required MenuTopVfx MenuTopVfx { get; init; }

    public required TokenTrayController Coins { get; init; }

    public required Element BadgeHolder { get; init; }

    public required Element SettingsButtonNotification { get; init; }

    public required Button ProfileThumbnail { get; init; }

    public required LazyCacheImage ProfilePicture { get; init; }

    public required Element ProfileNotification { get; init; }

    /// <summary>What the settings button opens; the whole settings where there is none.</summary>
    public OptionsMenuController? OptionsMenu { get; set; }

    /// <summary>What the shop button does in place of opening the shop over the screen.</summary>
    public Action? OnClickShop { get; private set; }

    /// <summary>Shows the player's new picture elsewhere on the screen.</summary>
    public Action? ProfileAvatarUpdated { get; set; }

    public Button BackButton => MenuTopView.BackButton;

    public Button SettingsButton => MenuTopView.SettingsButton;

    public Element RectTransform => MenuTopView.Rect;

    /// <summary>Where flying coins land.</summary>
    public Element CoinsHolderRect => MenuTopView.CoinsRect;

    public Label TitleText => MenuTopView.TitleText;

    static Type? Screen => SceneController.Current?.DataType;

    bool CanShowBadge =>
        DuringPuzzle ? ads.CanShowBadgeMenuTopGameplayForPlacementFreeTokens() : ads.CanShowBadgeMenuTopForPlacementFreeTokens();

    static bool DuringPuzzle => Screen == typeof(PuzzleSceneData) || Screen == typeof(PuzzleCrosswordSceneData);

    public void SetTitle(string title) => TitleText.Text = title;

    public void ShowTitle(bool show, bool animated) => MenuTopVfx.ShowTitle(show, animated);

    public void ShowBackButton(bool show, bool animated)
    {
        MenuTopVfx.ShowBackButton(show, animated);
        // On a phone the title takes its place.
        if (!Device.IsTablet)
            TitleText.Element.OffsetMin = TitleText.Element.OffsetMin with { X = show ? 0 : -BackButtonRoom };
    }

    public void ShowSettingsButton(bool show) => SettingsButton.Element.Active = show;

    public void ShowSettingsButtonNotification(bool show) => SettingsButtonNotification.Active = show;

    public void ShowFeatureIcon(bool visible) => MenuTopView.ShowFeatureIcon(visible);

    public void RegisterShopClickListener(Action action) => OnClickShop = action;

    public Element GetProfileThumbnailRectTransform() => ProfileThumbnail;

    public void UpdateProfileAvatar()
    {
        PlayerProfileService.GetCurrentPlayerAvatarInformations(
            (key, url, facebookAvatar) =>
                ProfilePicture.Prepare(
                    key,
                    url,
                    null,
                    null,
                    doAnimate: true,
                    enableImageOnLoad: true,
                    disableImageOnFail: false,
                    facebookAvatar
                )
        );
        ProfileAvatarUpdated?.Invoke();
    }

    public void UpdateProfileNotifications() =>
        ProfileNotification.Active = PlayerProfileService.ShouldShowProfileNotifications(true);

    protected override void Created() => ads.OnRewardedAdAvailabilityChanged += UpdateBadgeFree;

    protected override void Enabled()
    {
        ShowCoins();
        UpdateProfileNotifications();
    }

    protected override void Started()
    {
        SettingsButton.OnClickCallback = OnClickSettings;
        BackButton.OnClickCallback = ContextManager.Back;
        ProfileThumbnail.OnClickCallback = OnClickProfile;
        Coins.Setup(OnShopClick);
        MenuTopView.Setup();
        UpdateProfileAvatar();

        if (DuringPuzzle)
            badgeFreeVisible.Value = false;
        if (CanShowBadge)
            DisplayBadgeFree();
        else
            badgeFreeVisible.Value = false;
    }

    protected override void Destroyed() => ads.OnRewardedAdAvailabilityChanged -= UpdateBadgeFree;

    static void ShowCoins()
    {
        if (PlayerService.GetPlayer() is { } player)
            GameManager.Instance.UpdateTokenDisplays(player.Coins);
    }

    void UpdateBadgeFree(object? sender, AdService.RewardedAdAvailabilityChangedEventArgs change)
    {
        var show = change.Available && CanShowBadge;
        if (show && !BadgeHolder.Active)
            DisplayBadgeFree();
        else
            badgeFreeVisible.Value = BadgeHolder.Active = show;
    }

    void DisplayBadgeFree()
    {
        BadgeHolder.Active = true;
        MenuTopView.SelectRewardBadge(DuringPuzzle || UserDefaultsService.GetSeesMapBadgeAsPlay());
        if (!BadgeFreeVisible)
            MenuTopVfx.AnimateFree();
        badgeFreeVisible.Value = true;
    }

    void OnShopClick()
    {
        if (BadgeFreeVisible && !DuringPuzzle && !UserDefaultsService.GetSeesMapBadgeAsPlay())
            UserDefaultsService.SetSeesMapBadgeAsPlay();
        BtStore(BadgeFreeVisible);
        (FreeTokensBtnOrigin Origin, Action Track)? visit = Screen switch
        {
            { } map when map == typeof(MapSceneData) => (FreeTokensBtnOrigin.MAP, MapStore),
            { } pack when pack == typeof(PuzzlePackSceneData) => (FreeTokensBtnOrigin.PACKS, PcDetailStore),
            { } packs when packs == typeof(PuzzlePackCollectionSceneData) => (FreeTokensBtnOrigin.PACKS, PcListStore),
            _ when DuringPuzzle => (FreeTokensBtnOrigin.GAMEPLAY, GameplayStore),
            _ => null,
        };
        if (visit is var (origin, track))
        {
            StatePlcmtFreeTokensBtnOrigin = origin;
            track();
        }
        if (OnClickShop is not null)
            OnClickShop();
        else
            ModalMenuManager.Instance.LoadShop();
    }

    void OnClickSettings()
    {
        if (SceneController.Current is IOptionsMenuEventsHandler screen)
            screen.OnClickOptionsMenu();
        else if (OptionsMenu is not null)
            OptionsMenu.Show();
        else
            ModalMenuManager.Instance.LoadSettings(false);
    }

    void OnClickProfile()
    {
        if (Screen == typeof(MapSceneData))
            MapAchievements();
        else if (DuringPuzzle)
            GameplayAchievements();
        else if (Screen == typeof(PuzzlePackCollectionSceneData))
            PcListAchievements();
        else if (Screen == typeof(PuzzlePackSceneData))
            PcDetailAchievements();
        ModalMenuManager.Instance.LoadProfile(OnClickShop, false);
        PlayerProfileOpened("top menu");
    }
}
