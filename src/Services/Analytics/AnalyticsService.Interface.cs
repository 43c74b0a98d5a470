namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Service.Interface;

// For the services that are handed to each other.
public sealed partial class AnalyticsService : IAnalyticsService
{
    void IAnalyticsService.UpdateLanguage(ILanguage language) => UpdateLanguage();

    void IAnalyticsService.UpdateCountry(ICountry country) => UpdateCountry();

    // Uninstalling is told by the shops of telephones alone.
    void IAnalyticsService.AppsFlyerUpdateServerUninstallToken(string token) { }

    void IAnalyticsService.AppsFlyerRegisterUninstall(byte[] token) { }

    void IAnalyticsService.MultiplayerPushOpened() => MultiplayerPushOpened();

    void IAnalyticsService.GeneralPushAllowIos() => GeneralPushAllowIos();

    void IAnalyticsService.GeneralPush(string pushType) => GeneralPush(pushType);
}
