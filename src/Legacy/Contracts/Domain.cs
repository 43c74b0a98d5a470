/*
 * Describes the records the game keeps about the player's language, country, settings, device and
 * program version, and the factories that create some of them. A player's locale holds only the
 * ids of its language and country, so the records themselves have to be looked up elsewhere. State
 * is read through getters and changed through methods.
 */
namespace Quorvel.Domain.Interface;

using Quorvel.DataMapper.Interface;

public interface ICountry : IRoot
{
    string Codigo { get; }
    string Name { get; }
    bool DefaultCountry { get; }
}

public interface ILanguage : IRoot
{
    string Codigo { get; }
    string Name { get; }
    bool DefaultLanguage { get; }
}

/// <summary>What the player has chosen, by the ids of the records.</summary>
public interface IPlayerLocale : IRoot
{
    Guid Language { get; }

    /// <summary>The empty id when none was chosen.</summary>
    Guid Country { get; }

    /// <summary>The country is to be chosen again out of the server's list.</summary>
    bool RefreshCountry { get; }

    void SetRefreshCountry(bool refresh);
    void SetCountry(Guid country);
    void SetLanguage(Guid language);
}

public interface IVersion : IRoot
{
    string CurrentApplicationVersion { get; }
    bool CanBePlayedOffline { get; }
    bool FirstBoot { get; }
    void UpdateLastBootedVersion();
    void SetCurrentApplicationVersion(string currentApplicationVersion);
}

public interface IDevice : IRoot
{
    DateTime DateCreated { get; }
    int CohortDay { get; }
}

public interface IDeviceAnalytics : IRoot
{
    /// <summary>The days of play that are to be told of.</summary>
    List<int> VerificaDiasParaEvento(IDevice device);
}

public interface IBaseSettings : IRoot
{
    bool MusicOn { get; }
    bool SfxOn { get; }
    bool HapticsOn { get; }
    float MusicVolume { get; }
    float SfxVolume { get; }
    /// <summary>
    /// Takes no target value, so a caller that wants music on must look at MusicOn first; the same
    /// holds for effects and haptics.
    /// </summary>
    void ToggleMusic();
    void ToggleSfx();
    void ToggleHaptics();
    void ChangeMusicVolume(float volume);
    void ChangeSfxVolume(float volume);
}

public interface IDomainFactory
{
    IVersionFactory Version { get; set; }
    ILanguageFactory Language { get; set; }
    ICountryFactory Country { get; set; }
    IPlayerLocaleFactory PlayerLocale { get; set; }
}

public interface IVersionFactory
{
    IVersion Create(string currentApplicationVersion);
}

public interface ILanguageFactory
{
    ILanguage Create(Guid id, string codigo, string name, bool defaultLanguage);
}

public interface ICountryFactory
{
    /// <summary>
    /// Takes no id, unlike ILanguageFactory.Create, so the caller cannot choose the one that
    /// IPlayerLocale.SetCountry will need.
    /// </summary>
    ICountry Create(string codigo, string name, bool defaultCountry);
}

public interface IPlayerLocaleFactory
{
    /// <summary>
    /// Only the language is given here; a country has to follow through SetCountry.
    /// </summary>
    IPlayerLocale Create(Guid language);
}
