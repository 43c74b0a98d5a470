/*
 * Lets the player choose country, language and, while the language is French, the keyboard, each
 * through a picker over the menu. A picker answers with an index, so each method keeps the array
 * its names were made from and looks the choice up there. A new country reloads the current world
 * and a new language loads its progress, and both end in a restart; the keyboard is simply stored.
 * The language also asks for confirmation first.
 */
namespace Quorvel.Pelliwick.Controller.Modal;

using System.Globalization;
using Quorvel.Pelliwick.Controller.Loading;
using Quorvel.Pelliwick.Service.Interface;
using static Quorvel.Pelliwick.Service.AnalyticsService;
using Device = Quorvel.Pelliwick.Domain.Device;

// Country, language and, for the French, the keyboard.
public sealed partial class SettingsMenuController
{
    /// <summary>
    /// The first entry doubles as the default in NameOf, and the order is that of the picker.
    /// </summary>
    static readonly (string Layout, string Name)[] Keyboards = [("en", "QWERTY"), ("fr", "AZERTY")];

    static ICountryService Countries => GameManager.Instance.GetService<ICountryService>();

    /// <summary>
    /// Has to be static: the initialiser of Lang uses it, and a C# initialiser cannot reach
    /// instance members.
    /// </summary>
    static ILanguageService Languages => GameManager.Instance.GetService<ILanguageService>();

    void AddLocale(Device device)
    {
        Add(LocaleControls, "settings_country", Countries.GetPlayerCountry().Name.ToUpperCurrentLanguage(), PickCountry);
        Add(LocaleControls, "settings_language", Lang.Nome.ToUpperCurrentLanguage(), PickLanguage);
        // Decided once, when the menu is made. That is enough, since a change of language restarts
        // the game.
        if (Lang.Locale == "fr")
            Add(LocaleControls, "settings_keyboard", NameOf(device), PickKeyboard);
    }

    /// <summary>
    /// A layout of "fr" gives AZERTY; one that is unset or not in the list falls back to QWERTY.
    /// </summary>
    static string NameOf(Device device) =>
        Keyboards.FirstOrDefault(one => one.Layout == device.PreferedKeyboardLayout, Keyboards[0]).Name;

    void PickCountry(Label choice)
    {
        if (!InternetService.Instance.HasInternet())
        {
            AlertModalManager.Instance.ShowNoInternetModal(static () => { }, errorCode: ErrorCode.SETTINGS_COUNTRY_NOINTERNET);
            return;
        }
        // Sorted in the order of the player's locale and held as an array, so that the index from
        // the picker points at the same country whose name was shown.
        ICountry[] countries = [.. Countries.List().OrderBy(static country => country.Name, PlayerLocale.Order)];
        Picker()
            .Setup(
                Localizable.GetTranslation("pickerview_country_text"),
                [.. countries.Select(static country => country.Name)],
                Countries.GetPlayerCountry().Name,
                chosen =>
                {
                    var country = countries[chosen];
                    SettingsChangeCountry(country.Name);
                    choice.Text = country.Name.ToUpperCurrentLanguage();
                    // The country is set before settings are reset and the world is loaded, as
                    // both are meant to follow the new one.
                    Countries.SetCountry(country);
                    ConfigService.ResetSettings();
                    ReloadWorld();
                }
            );
    }

    /// <summary>The worlds of another country have other clues.</summary>
    void ReloadWorld()
    {
        OverlayController.Instance.Show(Owner);
        // The number of the world is read from the local progress, so the player comes back to the
        // same world. The language's stored summary is deleted before the load, so that none made
        // for the old country is left.
        var world = PlayerService.CarregarProgressoLocal(Lang.Id).Mundo;
        PuzzleService.DeleteMundoResumoByLanguage(Lang);
        PuzzleService.CarregarMundo(
            world,
            static (_, _) =>
            {
                OverlayController.Instance.Hide(Owner);
                GameManager.Instance.Restart();
            },
            null
        );
    }

    void PickLanguage(Label choice)
    {
        ILanguage[] languages = [.. Languages.List().OrderBy(static language => language.Nome, PlayerLocale.Order)];
        Picker()
            .Setup(
                Localizable.GetTranslation("pickerview_language_text"),
                [.. languages.Select(static language => language.Nome)],
                Lang.Nome,
                chosen =>
                {
                    SettingsChangeLanguage(languages[chosen].Nome);
                    // The label is handed over as an action, because it may change only once the
                    // player has agreed and a connection is there; until then it keeps the old
                    // language.
                    SetNewLanguage(languages[chosen], () => choice.Text = languages[chosen].Nome.ToUpperCurrentLanguage());
                }
            );
    }

    void SetNewLanguage(ILanguage lang, Action onNewLanguageSet)
    {
        // Choosing the current language again ends here, with no question and no restart, though
        // the choice has already been tracked.
        if (lang.Id == Lang.Id)
            return;
        Ask(
            "Change Language",
            "modal_change_language_title",
            "modal_change_language_text_iphone",
            "modal_change_language_right_button",
            Change,
            "modal_change_language_left_button"
        );

        void Change()
        {
            if (!InternetService.Instance.HasInternet())
            {
                AlertModalManager.Instance.ShowNoInternetModal(
                    static () => { },
                    errorCode: ErrorCode.SETTINGS_LANGUAGE_NOINTERNET
                );
                return;
            }
            // What is set from now on belongs to the new language; nothing of the old one may be tapped meanwhile.
            OverlayController.Instance.Show(Owner);
            // Must come before the progress is loaded, so that CarregarProgresso works for the new
            // language and not for the old one.
            LanguageChange.Begin(lang);
            PlayerService.CarregarProgresso(progress =>
            {
                // Labels later crash reports with the language and the player's place in it. The
                // invariant culture writes the numbers alike for every player.
                CrashlyticsSetKey("Language", lang.Nome);
                CrashlyticsSetKey("Mundo", progress.Mundo.ToString(CultureInfo.InvariantCulture));
                CrashlyticsSetKey("Grupo", progress.GrupoDeFases.ToString(CultureInfo.InvariantCulture));
                CrashlyticsSetKey("NumeroDoPuzzle", progress.NumeroDoPuzzle.ToString(CultureInfo.InvariantCulture));
                GameManager.Instance.Restart();
            });
            onNewLanguageSet();
        }
    }

    /// <summary>
    /// Needs neither connection nor restart. The device is read anew at each opening, so the wheel
    /// starts at the layout chosen last.
    /// </summary>
    void PickKeyboard(Label choice) =>
        Picker()
            .Setup(
                Localizable.GetTranslation("pickerview_keyboard_text"),
                [.. Keyboards.Select(static keyboard => keyboard.Name)],
                NameOf(PlayerService.GetDevice()),
                chosen =>
                {
                    choice.Text = Keyboards[chosen].Name;
                    PlayerService.UpdatePreferedKeyboardLayout(Keyboards[chosen].Layout);
                }
            );
}
