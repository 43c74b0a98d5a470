/*
 * Sends requests to the game's server through the current HTTP caller and hands the parsed answers
 * to callbacks. Token and language must be set first: Call and CallWithJson need both,
 * CallSemToken just the language. Answered wraps each callback, parses the text, tells the status
 * listener about failed authentication, missing internet and bad requests, and may switch to the
 * fallback caller for later requests.
 */
namespace Quorvel.Pelliwick.Service.Util.Api;

using Quorvel.Logging;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Pelliwick.Service.Util.Interface.Api;
using Quorvel.Pelliwick.Service.Util.Interface.Http;
using Quorvel.Qson.Interface;
using Quorvel.Service.Interface;

/// <summary>Asks the game's server over the usual road, and over the fallback once a request was called bad.</summary>
public sealed class ApiCaller : IApiCaller
{
    public ApiCaller(
        IHttpCaller httpCaller,
        IHttpCaller httpCallerFallback,
        IApiResponseStatusListener apiResponseStatusListener,
        string baseUrl,
        string appVersion,
        string deviceType
    )
    {
        BaseUrl = Filled(baseUrl, nameof(baseUrl));
        AppVersion = Filled(appVersion, nameof(appVersion));
        DeviceType = Filled(deviceType, nameof(deviceType));
        HttpCaller = httpCaller ?? throw new ArgumentNullException(nameof(httpCaller));
        HttpCallerFallback = httpCallerFallback ?? throw new ArgumentNullException(nameof(httpCallerFallback));
        ApiResponseStatusListener = apiResponseStatusListener
            ?? throw new ArgumentNullException(nameof(apiResponseStatusListener));
        CurrentHttpCaller = httpCaller;
    }

    public IHttpCaller HttpCaller { get; }
    public IHttpCaller HttpCallerFallback { get; }
    public IApiResponseStatusListener ApiResponseStatusListener { get; }
    public string BaseUrl { get; }
    public string AppVersion { get; }
    public string DeviceType { get; }
    public string Language { get; set; } = "";
    public Guid Token { get; set; }
    public IHttpCaller CurrentHttpCaller { get; set; }

    /// <summary>
    /// Refuses the empty Guid, which AddToken takes to mean that no token was set.
    /// </summary>
    public void SetupToken(Guid token) =>
        Token = token != Guid.Empty ? token : throw new ArgumentException("Value cannot be null or empty.", nameof(token));

    public void SetupLanguage(string language) => Language = Filled(language, nameof(language));

    /// <summary>
    /// Adds language, device type and app version to data itself, so an object passed in ends up
    /// with more fields. Null becomes a new form.
    /// </summary>
    public void CallSemToken<T>(IApiEndpoint apiEndpoint, IHttpData? data, Action<T?, IServiceSupportCode> callback)
        where T : ApiResponse2
    {
        AddRequiredData(data ??= new HttpDataForm());
        CurrentHttpCaller.PostForm(BaseUrl + apiEndpoint.Url, data, Answered(apiEndpoint, callback));
    }

    public void Call<T>(IApiEndpoint apiEndpoint, IHttpData? data, Action<T?, IServiceSupportCode> callback)
        where T : ApiResponse2
    {
        // Creates the form here and not in CallSemToken, so the token and the fields added there
        // end up in the same object.
        AddToken(data ??= new HttpDataForm());
        CallSemToken(apiEndpoint, data, callback);
    }

    public void CallWithJson<T>(IApiEndpoint apiEndpoint, IHttpData? data, Action<T?, IServiceSupportCode> callback)
        where T : ApiResponse2
    {
        // Adds the common fields itself, since going through CallSemToken would post a form, not
        // JSON.
        AddToken(data ??= new HttpData());
        AddRequiredData(data);
        CurrentHttpCaller.PostJson(BaseUrl + apiEndpoint.Url, data, Answered(apiEndpoint, callback));
    }

    /// <summary>
    /// Affects requests made from now on; no method of this class goes back to the usual caller.
    /// </summary>
    public void SwitchToFallBack() => CurrentHttpCaller = HttpCallerFallback;

    void AddToken(IHttpData data)
    {
        if (Token == Guid.Empty)
            throw new InvalidOperationException("ApiCaller token not set.");
        data.AddField("token", Token);
    }

    void AddRequiredData(IHttpData data)
    {
        // The language starts empty, so a call before SetupLanguage throws here, before anything
        // is sent.
        if (string.IsNullOrWhiteSpace(Language))
            throw new InvalidOperationException("ApiCaller language not set.");
        data.AddField("androidLang", Language).AddField("deviceType", DeviceType).AddField("appVersion", AppVersion);
    }

    /// <summary>
    /// Turns a callback for a typed answer into one for raw text. The callback gets the answer or
    /// null, but after an authentication error it isn't called and the listener alone hears of it.
    /// </summary>
    Action<string?, IServiceSupportCode> Answered<T>(IApiEndpoint apiEndpoint, Action<T?, IServiceSupportCode> callback)
        where T : ApiResponse2
    {
        return (text, supportCode) => Take(text, supportCode).Forget();

        async Task Take(string? text, IServiceSupportCode supportCode)
        {
            T? answer = null;
            try
            {
                // An answer parsed to null is turned into a fault, so the caller gets null
                // together with a recorded reason.
                answer = await Background.Run(() => Qson.ParseThenFromQson<T>(text))
                    ?? throw new FormatException("an empty answer");
                if (answer is { Ok: false, Status: ResponseStatus2.AuthenticationError })
                {
                    ApiResponseStatusListener.OnAuthenticationError();
                    return;
                }
            }
            catch (Exception fault)
            {
                // Matters if the listener above throws after answer was set; a parsing fault
                // leaves it null already.
                answer = null;
                this.E(fault);
                supportCode.JsonDeserializationError(fault);
            }
            if (!supportCode.HasInternet)
                ApiResponseStatusListener.OnRequestFailedBeacauseNoInternet();
            // The switch serves the next request; this one isn't repeated, and its callback still
            // runs below.
            if (supportCode.HttpStatusCode == 400)
            {
                SwitchToFallBack();
                ApiResponseStatusListener.OnBadRequest();
            }
            // Set before the callback, so the receiver's support code already has the endpoint.
            supportCode.SetApiEndpoint(apiEndpoint);
            callback(answer, supportCode);
        }
    }

    static string Filled(string value, string name) =>
        string.IsNullOrWhiteSpace(value) ? throw new ArgumentException("Value cannot be null or whitespace.", name) : value;
}
