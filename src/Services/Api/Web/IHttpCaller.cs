namespace Quorvel.Pelliwick.Service.Util.Interface.Http;

using Quorvel.Service.Interface;

/// <summary>Carries requests. The callback comes once, on the thread that asked, without an answer when there was none.</summary>
public interface IHttpCaller
{
    void PostJson(string url, IHttpData? data, Action<string?, IServiceSupportCode> callback);
    void Get204(Action<bool, IServiceSupportCode> callback, bool silent);
    void GetBytes(string url, Action<byte[]?, IServiceSupportCode> callback);
    void GetString(string url, Action<string?, IServiceSupportCode> callback);
    void PostForm(string url, IHttpData? data, Action<string?, IServiceSupportCode> callback);
}
