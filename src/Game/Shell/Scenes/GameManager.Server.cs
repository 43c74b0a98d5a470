namespace Quorvel.Pelliwick.Controller;

using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.Service.Util.Interface.Api;

// What the way to the server asks of the game, and tells it.
public sealed partial class GameManager : IApplicationRoot, IApiResponseStatusListener
{
    bool IApplicationRoot.ShouldUseLowQualityMaps => Device.ShouldUseLowQualityMaps();

    void IApplicationRoot.SignOut() => Services.SignOut();

    void IApplicationRoot.ForgetConsent() => Services.ForgetConsent();

    void IApiResponseStatusListener.OnAuthenticationError()
    {
        // Only players ask on this road; the one who asked may have left since.
        if (PlayerService.CheckLocal())
            BaseService.DeleteThis(true);
    }

    void IApiResponseStatusListener.OnRequestFailedBeacauseNoInternet() => InternetService.Instance.StartCheckInternetRoutine();

    void IApiResponseStatusListener.OnBadRequest()
    {
        CrashReports.Breadcrumb("[ApiCaller] bad request error.");
        CrashReports.NonFatal(BaseService.BadRequest, BaseService.BadRequest);
        CrashReports.Breadcrumb("back from crash " + BaseService.BadRequest);
    }

    void IApiResponseStatusListener.OnMaintenance() { }

    void IApiResponseStatusListener.OnMustUpdate() { }

    void IApiResponseStatusListener.OnMessageReceived(string msg) => throw new NotSupportedException();
}
