/*
 * Offers the game its settings, version, connection, language and country as services, most of
 * which are also bootable. Boot methods fill the properties that start as null, so those must not
 * be read earlier. Work that may need the server answers through a callback with a service
 * response.
 */
namespace Quorvel.Service.Interface;

using Quorvel.Boot.Interface;
using Quorvel.Domain.Interface;

public interface IBaseSettingsService : IService
{
    bool MusicOn { get; }
    bool SfxOn { get; }
    bool HapticsOn { get; }
    float MusicVolume { get; }
    float SfxVolume { get; }
    void ToggleMusic();
    void ToggleSfx();
    void ToggleHaptics();
    void ChangeMusicVolume(float volume);
    void ChangeSfxVolume(float volume);
    /// <summary>
    /// Kept apart from the volume setters, so a slider can change the volume many times and ask for
    /// saving once.
    /// </summary>
    void PersistVolumeChanges();
}

public interface IVersionService : IService, IBootable
{
    /// <summary>Null until <see cref="BootLaunch"/>.</summary>
    IVersion? Version { get; }

    void UpdateLastBootedVersion();
    void BootLaunch();
}

/// <summary>
/// Ok is the zero value, so an unset field reads as Ok.
/// </summary>
public enum InternetState
{
    Ok,
    NotOk,
}

public interface IInternetService : IService, IBootable
{
    InternetState InternetState { get; }
    void BootPreConsent();
    bool HasInternet();
}

public interface IBaseLanguageService : IService, IBootable
{
    /// <summary>Null until <see cref="OfflineBoot"/>, which comes first.</summary>
    ILanguage? Language { get; }

    /// <summary>Null until the server or the storage was asked.</summary>
    IList<ILanguage>? AvailableLanguages { get; }

    void OfflineBoot();
    void OnlineBoot(Action<IServiceResponse<bool>> callback);
    void GetAvailableLanguages(Action<IServiceResponse<IList<ILanguage>?>> callback);
    void ChangeLanguage(ILanguage language);
}

public interface IBaseCountryService : IService, IBootable
{
    /// <summary>Null until a launch went well.</summary>
    ICountry? Country { get; }

    void BootLaunch(Action<IServiceResponse<bool>> callback);
    void GetCountries(Action<IServiceResponse<IList<ICountry>?>> callback);
    /// <summary>
    /// Reports its outcome through the callback, whereas ChangeLanguage gives none.
    /// </summary>
    void ChangeCountry(ICountry country, Action<IServiceResponse<bool>> callback);
}
