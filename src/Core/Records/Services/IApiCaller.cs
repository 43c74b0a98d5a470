namespace Quorvel.Pelliwick.Service.Util.Interface.Api;

using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util.Interface.Http;
using Quorvel.Service.Interface;

/// <summary>Asks the game's server. Callbacks come on the main thread, without an answer when none could be read.</summary>
public interface IApiCaller
{
    void SetupToken(Guid token);
    void SetupLanguage(string language);
    void CallSemToken<T>(IApiEndpoint apiEndpoint, IHttpData? data, Action<T?, IServiceSupportCode> callback)
        where T : ApiResponse2;
    void Call<T>(IApiEndpoint apiEndpoint, IHttpData? data, Action<T?, IServiceSupportCode> callback)
        where T : ApiResponse2;
    void CallWithJson<T>(IApiEndpoint apiEndpoint, IHttpData? data, Action<T?, IServiceSupportCode> callback)
        where T : ApiResponse2;
}
