/*
 * Runs the small menu of settings, sound switches and extra actions. Setup must come first: it
 * adds the rows that fit the OptionsMenuType and leaves the menu hidden. Show refreshes the
 * switches and the news badge before the menu appears, and the close button or a press on the
 * backdrop hides it. Music and sound changes go both to PlayerService and to the SoundManager,
 * while the news state is passed on to the top bar as well.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Controller.Home;
using static Quorvel.Pelliwick.Controller.Modal.ModalMenuManager;

public enum OptionsMenuType
{
    UNKNOWN = 0,

    /// <summary>On the screen of a puzzle that one solves alone.</summary>
    PUZZLE = 1,

    /// <summary>During a duel.</summary>
    MP_PUZZLE = 2,

    /// <summary>On the screens with tabs.</summary>
    COMMON = 3,
}

/// <summary>The small menu below the settings button.</summary>
public sealed class OptionsMenuController : BackableBehaviour
{
    readonly WhatsNewService news = new();
    /// <summary>
    /// Null until Setup has run.
    /// </summary>
    OptionsMenuToggleController? musicToggle,
        soundToggle;
    /// <summary>
    /// Stays null outside COMMON, and where there is no news to see.
    /// </summary>
    OptionsMenuButtonController? whatsNewButton;

    public required Element OptionsHolder { get; init; }

    public required RoundButtonTemplate CloseButton { get; init; }

    /// <summary>All around the menu.</summary>
    public required Clickable Backdrop { get; init; }

    /// <summary>Where a wrong word is reported; null where that cannot be.</summary>
    public Element? ReportWordBtn { get; private set; }

    public override ContextPriority Priority => ContextPriority.INTERNAL;

    public void Setup(OptionsMenuType type, Action? reportWordCallback = null, Action? restartPuzzleCallback = null)
    {
        CloseButton.Setup(RoundButtonTemplate.Preset.Close, Hide);
        // Handlers and rows are added, not replaced, so Setup is to run once for each menu. It is
        // the press that closes the menu, not the release.
        Backdrop.PressChanged += pressed =>
        {
            if (pressed)
                Hide();
        };
        // A duel gets only the two sound switches.
        if (type != OptionsMenuType.MP_PUZZLE)
            Add("settings", "settings", ButtonPaint.Purple, OnClickSettings);
        musicToggle = Add("music", ButtonPaint.Pink, OnMusicChanged);
        soundToggle = Add("sound", ButtonPaint.Sky, OnSoundEfxChanged);
        if (type == OptionsMenuType.COMMON)
        {
            if (news.CanSeeNews())
                whatsNewButton = Add("whats_new", "star", ButtonPaint.Green, OnClickWhatsNew);
            if (new MoreGamesService().CanSeeMoreGames())
                Add("more_games", "heart", ButtonPaint.Orange, OnClickMoreGames);
        }
        if (type == OptionsMenuType.PUZZLE)
        {
            ReportWordBtn = Add("report_words", "flag", ButtonPaint.Red, reportWordCallback);
            Add("restart", "retry", ButtonPaint.Orange, restartPuzzleCallback);
        }
        // Runs although the menu is about to be hidden, because it also marks the button in the
        // top bar.
        UpdateWhatsNewNotification();
        Hide();
    }

    public override void Show()
    {
        base.Show();
        // The values may have changed elsewhere since the menu was last open.
        UpdateMusicAndSoundState();
        UpdateWhatsNewNotification();
        Element.Active = true;
    }

    public override void Hide()
    {
        base.Hide();
        Element.Active = false;
    }

    public void UpdateMusicAndSoundState()
    {
        // Without a sound manager the switches keep the position they have.
        if (SoundManager.Instance is not { } sounds)
            return;
        musicToggle?.UpdateToggle(sounds.Music);
        soundToggle?.UpdateToggle(sounds.Sound);
    }

    /// <summary>Marks the news and the button that leads here, while there is something unread.</summary>
    public void UpdateWhatsNewNotification()
    {
        // Without a news row the mark in the top bar is left alone.
        if (whatsNewButton is null)
            return;
        var unread = news.HasUnreadNews();
        whatsNewButton.UpdateNotification(unread);
        GameManager.Instance.GetMenuTopController()?.ShowSettingsButtonNotification(unread);
    }

    OptionsMenuToggleController Add(string text, ButtonPaint paint, Action<bool> changed)
    {
        // One word serves as name, icon and end of the translation key: "music" gives
        // game_play_label_music.
        var toggle = OptionsHolder.Make(() => OptionsMenuTemplates.Toggle(text, text, paint));
        toggle.Setup("game_play_label_" + text, changed);
        return toggle;
    }

    /// <summary>
    /// Unlike the switches, these rows take an icon of their own, and their action may be null.
    /// </summary>
    OptionsMenuButtonController Add(string text, string icon, ButtonPaint paint, Action? onClick)
    {
        var button = OptionsHolder.Make(() => OptionsMenuTemplates.Button(text, icon, paint));
        button.Setup("game_play_label_" + text, onClick);
        return button;
    }

    void OnClickSettings()
    {
        AnalyticsService.GameplaySettingsSettings();
        ModalMenuManager.Instance.Load(MenuType.Settings, independent: false, onlyUpdateContent: false, onClickShop: null);
        Hide();
    }

    void OnClickWhatsNew()
    {
        Hide();
        AnalyticsService.SettingsWhatsNew();
        // Unread news is checked again when the window is dismissed, so that both marks can go
        // out.
        AlertModalManager.Instance.ShowModalWhatsNew(dismissAction: UpdateWhatsNewNotification);
    }

    static void OnClickMoreGames()
    {
        AnalyticsService.SettingsOurGames();
        MoreGamesController.Setup();
    }

    static void OnMusicChanged(bool on)
    {
        // The choice reaches the player's settings even when no sound manager exists to apply it.
        PlayerService.UpdateMusic(on);
        SoundManager.Instance?.SetMusic(on);
    }

    static void OnSoundEfxChanged(bool on)
    {
        PlayerService.UpdateSoundsEfx(on);
        SoundManager.Instance?.SetSound(on);
    }
}
