/*
 * Sets up the settings menu as a whole and holds the helpers that the account, difficulty and
 * locale settings share. Created fills the sections from top to bottom, paints the ones that
 * remain and wires the buttons; Started then shows the hint arrow if one was asked for. The two
 * Add methods make a row and connect it to its handler, AddSwitch builds on them for plain device
 * settings, Picker opens a wheel and Ask puts a yes-or-no question. Plain switches store a change
 * on the spot, so closing the menu only reports it and saves nothing.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using Quorvel.Pelliwick.Service.Interface;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using static Quorvel.Pelliwick.Service.AnalyticsService;

/// <summary>All settings of the game. A change counts at once.</summary>
public sealed partial class SettingsMenuController : ModalMenuContentController
{
    static readonly Kept<bool> shouldShowHardModeArrow = new();

    /// <summary>The next settings menu points at the difficulty.</summary>
    public static ref bool ShouldShowHardModeArrow => ref shouldShowHardModeArrow.Value;

    public required Element SoundControls { get; init; }

    /// <summary>
    /// AddDifficulty destroys this section for players who get no track picker, so check Exists
    /// before using it afterwards.
    /// </summary>
    public required Element DifficultyControls { get; init; }

    public required Element PuzzleControls { get; init; }

    public required Element LocaleControls { get; init; }

    public required Element AccountControls { get; init; }

    public required DefaultButtonTemplate FaqButton { get; init; }

    public required DefaultButtonTemplate ResetProgressButton { get; init; }

    public required DefaultButtonTemplate ManageDataButton { get; init; }

    public required Button PrivacyPolicy { get; init; }

    public required Button TermsOfService { get; init; }

    /// <summary>The player's language as the server names it, like all that can be chosen.</summary>
    ILanguage Lang { get; } = Languages.GetLanguage(Languages.GetPlayerLanguage().Id) ?? Languages.GetPlayerLanguage();

    /// <summary>
    /// May be null; the sound and music switches then start off and the toggle sound is skipped.
    /// </summary>
    static SoundManager? Sounds => SoundManager.Instance;

    public override void Unload()
    {
        base.Unload();
        SettingsClose();
    }

    protected override void Created()
    {
        // Asks for a fresh look at the connection, since the handlers of several rows read
        // HasInternet later. Nobody waits for the answer here, hence the null.
        InternetService.Instance.CheckInternetNow(null);
        var device = PlayerService.GetDevice();
        // Sound and music take their position from the SoundManager and pass changes on to it as
        // well, so they are heard at once. The puzzle switches below take theirs from the device
        // and need no such step.
        AddSwitch(
            SoundControls,
            "settings_sound",
            "sound",
            ButtonPaint.Sky,
            Sounds?.Sound == true,
            PlayerService.UpdateSoundsEfx,
            SettingsSoundSwitch,
            static on => Sounds?.SetSound(on)
        );
        AddSwitch(
            SoundControls,
            "settings_music",
            "music",
            ButtonPaint.Pink,
            Sounds?.Music == true,
            PlayerService.UpdateMusic,
            SettingsMusicSwitch,
            static on => Sounds?.SetMusic(on)
        );
        // Stands before the puzzle switches, so that a hard mode switch becomes the first row of
        // that section, and before the painting, as it may remove the difficulty section.
        AddDifficulty(device);
        AddSwitch(
            PuzzleControls,
            "settings_skip_filled",
            "skip",
            ButtonPaint.Green,
            device.SkipFilledSlots,
            PlayerService.UpdateSkipFilledSlot,
            SettingsSkipFilledSquaresSwitch
        );
        AddSwitch(
            PuzzleControls,
            "settings_erase_wrong_word",
            "erase",
            ButtonPaint.Red,
            device.EraseWrongWord,
            PlayerService.UpdateEraseWrongWord,
            SettingsEraseWrongWordSwitch
        );
        AddSwitch(
            PuzzleControls,
            "settings_select_first_tile",
            "words",
            ButtonPaint.Orange,
            device.SelectFirstSlot,
            PlayerService.UpdateSelectFirstSlot,
            SettingsSelectFirstSlotSwitch
        );
        // Without haptics the row is left out, not shown as off.
        if (Util.Device.HasHapticFeedback())
            AddSwitch(
                PuzzleControls,
                "settings_haptic_feedback",
                "vibrate",
                ButtonPaint.Purple,
                device.HapticFeedBack,
                PlayerService.UpdateHapticFeedback,
                SettingsHapticFeedbackSwitch
            );
        AddLocale(device);
        AddAccount();
        // Runs after the sections are settled. A destroyed one has to be left out, or the stripes
        // would skip a shade: four sections run light, dark, light, dark.
        SettingsMenuTemplates.SetAlternatingColours(
            DifficultyControls.Exists
                ? [SoundControls, DifficultyControls, PuzzleControls, LocaleControls, AccountControls]
                : [SoundControls, PuzzleControls, LocaleControls, AccountControls]
        );

        FaqButton.Setup(Preset.MainActionMedium, Localizable.GetTranslation("settings_faq"), OnClickShowFaq);
        ResetProgressButton.Setup(
            Preset.MainActionMedium,
            Localizable.GetTranslation("settings_reset_progress"),
            OnClickResetProgress
        );
        ManageDataButton.Setup(Preset.DismissalMedium, Localizable.GetTranslation("settings_manage_data"), ShowManageData);
        PrivacyPolicy.OnClickCallback = () => OpenPage("PrivacyPolicy");
        TermsOfService.OnClickCallback = () => OpenPage("TermsOfService");
    }

    protected override void Started()
    {
        // The arrow needs hardModeRow, which Created has filled through AddDifficulty.
        if (!ShouldShowHardModeArrow)
            return;
        // Cleared before the arrow is shown, so one request gives one arrow, even if this player
        // has no row to point at.
        ShouldShowHardModeArrow = false;
        ShowHardModeArrow();
    }

    /// <summary>A setting of the device that is on or off.</summary>
    /// <param name="store">Keeps it for the next start.</param>
    /// <param name="tell">Tells the statistics.</param>
    /// <param name="apply">What else hears of it at once.</param>
    static void AddSwitch(
        Element section,
        string key,
        string icon,
        ButtonPaint paint,
        bool isOn,
        Action<bool> store,
        Action<SwitchState> tell,
        Action<bool>? apply = null
    ) => Add(section, key, icon, paint, isOn, on =>
        {
            tell(State(on));
            store(on);
            apply?.Invoke(on);
            // Comes after apply, so the click follows the new setting: turning sound off is
            // already in force here, and turning it on can be heard.
            Sounds?.PlayToggleSound();
        });

    /// <summary>
    /// Setup places the switch silently before it subscribes the handler, so the starting value
    /// does not count as a change. As it subscribes with +=, call it once for each row, or the
    /// handler would run twice.
    /// </summary>
    static SettingsMenuItemToggleController Add(
        Element section,
        string key,
        string icon,
        ButtonPaint paint,
        bool on,
        Action<bool> changed
    )
    {
        var row = section.Make(() => SettingsMenuTemplates.Toggle(key, icon, paint));
        row.Setup(key, changed, on);
        return row;
    }

    /// <summary>
    /// The key is translated by Setup, but choice is shown as it comes, so callers pass text that
    /// is ready for the player. The label showing it goes to pick on each click, which lets the
    /// handler write the new choice.
    /// </summary>
    static SettingsMenuItemDropdownController Add(Element section, string key, string choice, Action<Label> pick)
    {
        var row = section.Make(() => SettingsMenuTemplates.Dropdown(key));
        row.Setup(key, choice, pick);
        return row;
    }

    static SwitchState State(bool on) => on ? SwitchState.ON : SwitchState.OFF;

    void OnClickShowFaq()
    {
        SettingsFaq();
        // The page is made under the whole modal menu and not inside the scrolling content, so
        // ModalMenu must be set by the time of the click.
        ModalMenu!.Element.Make(FaqPageTemplate.Build).LoadFaq();
    }

    /// <summary>
    /// Resets nothing itself; it reports the click and leaves the question and its consequences to
    /// the modal.
    /// </summary>
    static void OnClickResetProgress()
    {
        SettingsResetProgress();
        AlertModalManager.Instance.ShowResetProgressModal();
    }

    static void ShowManageData()
    {
        SettingsManageData();
        ModalMenuManager.Instance.LoadManageData();
    }

    /// <summary>
    /// Adds the locale of the menu's language, so for French the query ends in lang=fr.
    /// </summary>
    void OpenPage(string page) => Links.Open(BaseService.LinkTo($"Terms/{page}?lang={Lang.Locale}"));

    /// <summary>A wheel over the whole menu.</summary>
    PickerController Picker() => ModalMenu!.Element.Make(PickerTemplate.Build);

    /// <param name="onNo">Answers closing too.</param>
    static void Ask(string identifier, string title, string text, string yes, Action onYes, string no, Action? onNo = null) =>
        AlertModalManager.Instance.ShowText(
            identifier,
            Localizable.GetTranslation(title),
            Localizable.GetTranslation(text),
            onNo,
            btn1Callback: onYes,
            btn1Text: Localizable.GetTranslation(yes),
            btn2Callback: onNo ?? (static () => { }),
            btn2Text: Localizable.GetTranslation(no)
        );
}
