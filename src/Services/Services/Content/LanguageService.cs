/*
 * Passes questions about the language on to the registered ILanguageService, and combines the
 * locale with experiment groups and countries to decide which features exist in it. Before a
 * language is set the locale is null, so the checks on it answer no.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Interface;

/// <summary>The player's language, for the static services and the screens, and what there is in that language.</summary>
public abstract class LanguageService : BaseService
{
    static ILanguageService Service => GetService<ILanguageService>();

    static string? Locale => GetLanguage()?.Locale;

    public static Language? GetLanguage() => (Language?)Service.GetPlayerLanguage();

    public static Language? GetLanguageCache() => GetLanguage();

    public static int GetNumberOfWorlds() => Service.GetNumberOfWorlds();

    public static bool IsCurrentLanguageAsian() => Service.IsCurrentLanguageAsian();

    public static bool DoesCurrentLanguageUseNimbus() => Service.DoesCurrentLanguageUseNimbus();

    public static bool PacksPagosDisponiveis() => Locale is "en" or "de";

    public static bool PacksPagosDisponiveisComGrupoAB() => PacksPagosDisponiveis();

    public static bool CanSeeMultiplayerFeatures() => Locale is "en" or "pt" or "fr";

    /// <summary>
    /// English and German have the tab whatever the group is. Another language must not be Asian,
    /// and the crossword experiment must allow it.
    /// </summary>
    public static bool CanSeeEventsTab() =>
        PacksPagosDisponiveis() || !IsCurrentLanguageAsian() && GrupoABService.SeeTodayCrossword();

    public static bool HardModeAvailable()
    {
        var manyTracks = GrupoABService.CanSeeMultiDifficultyTracks();
        if (!manyTracks && !GrupoABService.CanSeeHardModeToggle())
            return false;
        var settings = ConfigService.GetGlobalSettings();
        // Missing settings, or no entry for this language, leave null here and end in a no below.
        var countries = (
            manyTracks ? settings?.MultiDifficultyModeEnabledCountries : settings?.HardModeEnabledCountries
        )?.FirstOrDefault(static language => language.Language == GetLanguage()?.Id);
        var country = CountryService.GetCountry()?.CountryCode;
        // Being disabled wins over being enabled, and an empty Enabled list means every country
        // that is not disabled.
        return countries is not null
            && country is not null
            && !countries.Disabled.Contains(country)
            && (countries.Enabled.Count == 0 || countries.Enabled.Contains(country));
    }
}
