namespace Quorvel.Service.Util.Interface;

using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util.Interface.Http;
using Quorvel.Service.Interface;

/// <summary>
/// Asks the server. The callback comes on the kind of thread that asked, without an answer when none could be read, and not at
/// all when the server turned the whole program away: then the application hears of it. A body belongs to one call.
/// </summary>
public interface IApiCaller
{
    void SetupToken(Guid token);
    void SetupLanguage(string language);
    void SetInternetStatusUtil(IInternetStatusUtil internetService);
    void CallSemToken<T>(IApiEndpoint apiEndpoint, IHttpData? data, Action<T?, IServiceSupportCode> callback)
        where T : ApiResponse2;

    /// <param name="transform">Makes the result out of the answer, on the thread on which that arrives.</param>
    void CallSemToken<T, T2>(
        IApiEndpoint apiEndpoint,
        IHttpData? data,
        Action<IServiceResponse<T2>> callback,
        Func<T?, IServiceSupportCode, IServiceResponse<T2>> transform
    )
        where T : ApiResponse2;

    void Call<T, T2>(
        IApiEndpoint apiEndpoint,
        IHttpData? data,
        Action<IServiceResponse<T2>> callback,
        Func<T?, IServiceSupportCode, IServiceResponse<T2>> transform
    )
        where T : ApiResponse2;

    void Call<T>(IApiEndpoint apiEndpoint, IHttpData? data, Action<T?, IServiceSupportCode> callback)
        where T : ApiResponse2;
}

public interface IInternetStatusUtil
{
    bool InternetStatus();
}

public interface IHttpDataFactory
{
    IHttpData Create();
}
