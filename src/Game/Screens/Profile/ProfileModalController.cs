/*
 * Fills the profile screen when it is created and reacts to its buttons. Created writes the
 * player's name, picture, library level and streaks, hides the panels for features that the player
 * cannot see, and starts the achievements. Started then places the social icon, for which Created
 * must already have decided whether it is shown. OnEntryCompleted runs the guided tour of the edit
 * button until it has been completed once. Pictures come through callbacks and may arrive after
 * the screen has gone.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using System.Globalization;
using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using ThumbnailType = Quorvel.Pelliwick.Controller.Modal.ProfileThumbnailTemplate.ThumbnailType;

/// <summary>The player's own profile, with all that was achieved.</summary>
public sealed class ProfileModalController : ModalMenuContentController
{
    const double FadeTime = 0.2;

    public required Label CurrentNameText { get; init; }

    /// <summary>Before a name that is known from the social network.</summary>
    public required Element FacebookIcon { get; init; }

    /// <summary>The name in the game, below that in the social network.</summary>
    public required Label UsernameText { get; init; }

    public required DefaultButtonTemplate FacebookButton { get; init; }

    public required ProfileThumbnailTemplate Thumbnail { get; init; }

    /// <summary>The world that the player has reached.</summary>
    public required Picture ProfileBackground { get; init; }

    public required Element LibraryStatusArea { get; init; }

    public required Label LibraryLevelAmount { get; init; }

    public required Element MultiplayerStatusArea { get; init; }

    public required Label CurrentWinStreakAmount { get; init; }

    public required Label WeeksBestStreakAmount { get; init; }

    public required Label AllTimeBestStreakAmount { get; init; }

    public required AchievementsMenuController Achievements { get; init; }

    public override void OnEntryCompleted()
    {
        // The mark set by End below keeps the tour from showing again.
        if (PlayerService.CompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_EDIT_PROFILE))
            return;
        var menu = ModalMenu!.Element;
        var tour = menu.Make(TourTemplates.Overlay);
        tour.Setup(
            menu,
            Thumbnail,
            Thumbnail.EditIcon.WorldCentre,
            new(0.2f, 0.45f),
            new(0.8f, 0.6f),
            Localizable.GetTranslation("jogada_guiada_edit_profile"),
            End,
            instantiateCopy: false,
            OverlayJogadaGuiadaController.FinalHandRotation
        );
        // Some come to collect a reward, which lies below.
        tour.SetupClickOnBackground(() => tour.HideAndDestroy(End));

        // Passed both to the tour and to the click on the background, so finishing it and
        // dismissing it count the same.
        static void End() => PlayerService.SetCompletedJogadaGuiada(JogadaGuiadaType.TUTORIAL_EDIT_PROFILE);
    }

    public override void Unload()
    {
        base.Unload();
        AnalyticsService.AchievementsClose();
    }

    protected override void Created()
    {
        // Without a local profile an empty one is used, so the screen still opens.
        var profile = PlayerProfileService.GetMyLocalProfile() ?? new();
        var connected = FacebookService.IsLoggedIn;
        // The social name gets its own line only if the player is logged in, does not hide it, and
        // has another name in the game. If both names are "Ana", icon and second line stay hidden.
        ShowPlayer(profile, connected && !profile.HideFacebookProfile && profile.CurrentName != profile.Username);
        FacebookButton.Setup(
            Preset.FacebookConnectSmall,
            Localizable.GetTranslation("facebook_button_connect"),
            OnClickConnectFacebook
        );
        FacebookButton.Element.Active = !connected;

        var library = GameManager.Instance.GetService<ILibraryService>();
        LibraryStatusArea.Active = library.ShouldShowLibraryFeatures();
        // A player without a library is shown at level 1.
        LibraryLevelAmount.Text = Number(library.GetPlayerBookLibrary()?.Level ?? 1);
        MultiplayerStatusArea.Active = MultiplayerService.CanSeeMultiplayerFeatures();
        // Alone it takes the whole row.
        if (!MultiplayerStatusArea.Active)
            LibraryStatusArea.Get<LayoutItem>()!.Flexible = Vector2.UnitX;
        CurrentWinStreakAmount.Text = Number(profile.CurrentWinStreak);
        WeeksBestStreakAmount.Text = Number(profile.WeekBestWinStreak);
        AllTimeBestStreakAmount.Text = Number(profile.AllTimeBestWinStreak);
        // The shared row goes when both panels are hidden, so this must come after both have been
        // switched.
        LibraryStatusArea.Parent!.Active = LibraryStatusArea.Active || MultiplayerStatusArea.Active;
        Achievements.SetupAchievements();
    }

    protected override void Started()
    {
        ModalMenu!.EnableVerticalScroll = true;
        // ShowPlayer has set this flag from Created.
        if (FacebookIcon.Active)
            Run(PlaceIcon());
    }

    /// <summary>Once the name has been laid out, it moves a little for the icon.</summary>
    IEnumerator<Wait> PlaceIcon()
    {
        const float Gap = 10;
        // The left edge of the written text is known only after a layout, hence the wait of one
        // frame.
        yield return Wait.Frame;
        FacebookIcon.X = CurrentNameText.WrittenLeft - Gap;
        // Half of what the icon adds keeps icon and name centred as a pair. An icon 32 wide with
        // the gap of 10 moves the name by 21, and the icon moves with it as its child.
        CurrentNameText.Element.X += (FacebookIcon.Width + Gap) / 2;
    }

    void ShowPlayer(MyProfile profile, bool social)
    {
        CurrentNameText.Text = profile.CurrentName ?? "";
        FacebookIcon.Active = UsernameText.Element.Active = social;
        UsernameText.Text = string.Format(
            CultureInfo.InvariantCulture,
            Localizable.GetTranslation("modal_player_profile_username"),
            profile.Username
        );
        Thumbnail.Setup(ThumbnailType.Edit, null, OnClickEditProfile, newAvatar: false);
        Thumbnail.ToggleNotificationStatus(PlayerProfileService.ShouldShowProfileNotifications(considerAchievements: false));
        // Inside this callback, social is the callback's own value and hides the parameter of
        // ShowPlayer.
        PlayerProfileService.GetCurrentPlayerAvatarInformations(
            (key, url, social) => Thumbnail.LazyLoadUserImage(key, url, social)
        );
        // Asks for the picture of the world reached in the current language. Show leaves the old
        // picture in place if none comes.
        PlayerProfileService.GetProfileBackgroundImage(
            PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id).Mundo,
            world => Show(ProfileBackground, world)
        );
    }

    /// <summary>
    /// Editing needs a connection. Without one the method hands itself to the message as the way to
    /// try again, so the check is made anew each time.
    /// </summary>
    void OnClickEditProfile()
    {
        if (InternetService.Instance.HasInternet())
            ModalMenuManager.Instance.LoadProfileUpdate(OnClickShop);
        else
            AlertModalManager.Instance.ShowNoInternetModal(static () => { }, OnClickEditProfile);
    }

    void OnClickConnectFacebook()
    {
        // Blocks a second login while one is running. Success loads the profile content again, and
        // the last callback makes the button usable once more.
        FacebookButton.Interactable = false;
        SocialLogin.Start(
            AnalyticsService.ThirdPartyLoginPlacement.Profile,
            () => ModalMenuManager.Instance.LoadProfile(OnClickShop, onlyUpdateModalContent: true),
            () => FacebookButton.Interactable = true
        );
    }

    /// <summary>Lets a picture appear that has come late, or not at all.</summary>
    internal static void Show(Picture picture, Sprite? sprite)
    {
        // The screen may have closed while the picture was loading, so the target is checked as
        // well as the sprite.
        if (sprite is null || !picture.Exists)
            return;
        picture.Sprite = sprite;
        picture.FadeTo(1, FadeTime);
    }

    static string Number(int number) => number.ToString(CultureInfo.InvariantCulture);
}
