/*
 * Posts JSON to the server's endpoints and hands back typed replies. Call adds the token and goes
 * on to CallSemToken, which wraps the callback for CallInterno; that adds the common fields, posts
 * from the pool and parses the answer. SetupLanguage has to come before any request and SetupToken
 * before Call, or they throw. Answers that concern the whole program go to Application instead of
 * the caller.
 */
namespace Quorvel.Service.Util;

using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Service.Util.Interface.Http;
using Quorvel.Qson.Interface;
using Quorvel.Service.Interface;
using Quorvel.Service.Util.Interface;
using Quorvel.Thread;

public sealed class ApiCaller(IHttpCaller httpCaller, string baseUrl, string appVersion, IApplication application) : IApiCaller
{
    public IHttpCaller HttpCaller { get; } = httpCaller;
    public string BaseUrl { get; } = baseUrl;
    public string AppVersion { get; } = appVersion;
    public IApplication Application { get; } = application;
    public string Language { get; private set; } = "";
    public Guid Token { get; private set; }
    /// <summary>
    /// May stay null; CallInterno then judges the connection by whether any text came back.
    /// </summary>
    public IInternetStatusUtil? InternetStatusUtil { get; private set; }
    public int DeviceType => 1;

    public int GetDeviceType() => DeviceType;

    public void SetupToken(Guid token) => Token = token;

    public void SetupLanguage(string language) => Language = language;

    public void SetInternetStatusUtil(IInternetStatusUtil internetService) => InternetStatusUtil = internetService;

    public void Call<T>(IApiEndpoint apiEndpoint, IHttpData? data, Action<T?, IServiceSupportCode> callback)
        where T : ApiResponse2 => CallSemToken(apiEndpoint, WithToken(data), callback);

    public void Call<T, T2>(
        IApiEndpoint apiEndpoint,
        IHttpData? data,
        Action<IServiceResponse<T2>> callback,
        Func<T?, IServiceSupportCode, IServiceResponse<T2>> transform
    )
        where T : ApiResponse2 => CallSemToken(apiEndpoint, WithToken(data), callback, transform);

    public void CallSemToken<T>(IApiEndpoint apiEndpoint, IHttpData? data, Action<T?, IServiceSupportCode> callback)
        where T : ApiResponse2 => CallInterno<T>(apiEndpoint, data, ThreadPool.SafeCallback(callback).Call);

    public void CallSemToken<T, T2>(
        IApiEndpoint apiEndpoint,
        IHttpData? data,
        Action<IServiceResponse<T2>> callback,
        Func<T?, IServiceSupportCode, IServiceResponse<T2>> transform
    )
        where T : ApiResponse2
    {
        var answer = ThreadPool.SafeCallback(callback);
        // The transform runs where the HTTP answer arrives, and its result alone goes through the
        // safe callback. Services store what they received inside it, so that is done before their
        // callback runs.
        CallInterno<T>(apiEndpoint, data, (reply, supportCode) => answer.Call(transform(reply, supportCode)));
    }

    /// <summary>
    /// An empty Guid means that no token was set. The throw happens on the caller's thread, before
    /// anything is sent.
    /// </summary>
    IHttpData WithToken(IHttpData? data) =>
        Token != Guid.Empty
            ? (data ?? new HttpData()).AddField("token", Token)
            : throw new InvalidOperationException("ApiCaller token not set.");

    void CallInterno<T>(IApiEndpoint apiEndpoint, IHttpData? data, Action<T?, IServiceSupportCode> callback)
        where T : ApiResponse2
    {
        // Checked before the pool takes over, so the one who asked gets the exception.
        if (string.IsNullOrWhiteSpace(Language))
            throw new InvalidOperationException("ApiCaller language not set.");
        ThreadPool.Run(() =>
        {
            // Runs later on the pool, so the language sent is the one set by then, not necessarily
            // the one at the time of the call.
            var body = (data ?? new HttpData())
                .AddField("lang", Language)
                .AddField("appVersion", AppVersion)
                .AddField("deviceType", DeviceType);
            HttpCaller.PostJson(BaseUrl + apiEndpoint.Url, body, Answered);
        });

        void Answered(string? text, IServiceSupportCode supportCode)
        {
            // Null when the text could not be parsed. Both checks below then let it pass, and the
            // caller gets null with the error in the support code.
            var reply = Read<T>(text, supportCode);
            // Comes before the refusal, so a message is shown even when the caller hears nothing.
            if (reply?.Msg is { } message && !string.IsNullOrWhiteSpace(message))
                ThreadPool.RunOnMainThread(() => Application.OnMessageReceived(message));
            // Ok false with MustUpdate runs OnNeedToUpdateApp and returns, so the caller's
            // callback is not called at all. Ok false with a status that Refusal does not know
            // goes to the caller as a reply. Nobody may therefore count on being called back for
            // each request.
            if (reply is { Ok: false } && Refusal(reply.Status) is { } refusal)
            {
                ThreadPool.RunOnMainThread(refusal);
                return;
            }
            supportCode.SetConnectionStatus(InternetStatusUtil?.InternetStatus() ?? text is not null);
            supportCode.SetApiEndpoint(apiEndpoint);
            callback(reply, supportCode);
        }
    }

    static T? Read<T>(string? text, IServiceSupportCode supportCode)
        where T : ApiResponse2
    {
        try
        {
            // A null result is turned into an exception so that it is recorded in the support code
            // like a parsing error.
            return Qson.ParseThenFromQson<T>(text) ?? throw new FormatException("an empty answer");
        }
        catch (Exception fault)
        {
            supportCode.JsonDeserializationError(fault);
            return null;
        }
    }

    /// <summary>What concerns the whole program rather than the one who asked.</summary>
    Action? Refusal(ResponseStatus2 status) =>
        status switch
        {
            ResponseStatus2.AuthenticationError => Application.InvalidPlayer,
            ResponseStatus2.MustUpdate => Application.OnNeedToUpdateApp,
            ResponseStatus2.Maintenance => Application.AppInMaintenance,
            _ => null,
        };
}
