namespace Quorvel.Pelliwick.Service.Util.Interface;

/// <summary>What the preferences ask of the rest of the game.</summary>
public interface IPreferenceSources
{
    int VersionCode { get; }
    string DeviceId { get; }
    string? PlayerToken { get; }
    string? LanguageId { get; }
    string CountryCode { get; }
    string? SocialAccessToken { get; }
    void SetUserSawDailyPreviously();
    void SaveToCloud(string value, string key);
    void DeleteCloud();
}
