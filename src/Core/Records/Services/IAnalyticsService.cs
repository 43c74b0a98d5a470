/*
 * Declares what the game reports to analytics: language, country, push events and the uninstall
 * token, which is text or bytes by method.
 */
namespace Quorvel.Pelliwick.Service.Interface;

using Quorvel.Service.Interface;

public interface IAnalyticsService : IService
{
    void UpdateLanguage(ILanguage language);
    void UpdateCountry(ICountry country);
    void AppsFlyerUpdateServerUninstallToken(string token);
    void MultiplayerPushOpened();
    void GeneralPushAllowIos();
    void GeneralPush(string pushType);
    void AppsFlyerRegisterUninstall(byte[] token);
}
