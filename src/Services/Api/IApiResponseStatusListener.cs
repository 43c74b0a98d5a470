namespace Quorvel.Pelliwick.Service.Util.Interface.Api;

/// <summary>Hears of answers that concern the whole game.</summary>
public interface IApiResponseStatusListener
{
    void OnMessageReceived(string msg);
    void OnAuthenticationError();
    void OnMaintenance();
    void OnMustUpdate();
    void OnRequestFailedBeacauseNoInternet();
    void OnBadRequest();
}
