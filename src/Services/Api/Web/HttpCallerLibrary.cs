/*
 * Carries posts and gets through Web.Send with the default limits of WebRequest. Each method
 * shapes the answer for its callback, as text, bytes or a bool, and adds a ServiceSupportCode
 * built from the whole WebAnswer, so state and fault reach the caller too.
 */
namespace Quorvel.Pelliwick.Service.Util.Http;

using Quorvel.Pelliwick.Service.Util.Interface.Http;
using Quorvel.Service.Interface;

/// <summary>The usual way to the server.</summary>
public sealed class HttpCallerLibrary(string noContent204Url) : IHttpCaller
{
    public string NoContent204Url { get; } = noContent204Url;

    public void PostForm(string url, IHttpData? data, Action<string?, IServiceSupportCode> callback) =>
        Post(url, data, HttpCallerContentType.Form, callback);

    public void PostJson(string url, IHttpData? data, Action<string?, IServiceSupportCode> callback) =>
        Post(url, data, HttpCallerContentType.Json, callback);

    public void GetBytes(string url, Action<byte[]?, IServiceSupportCode> callback) =>
        Web.Send(new(url), answer => callback(answer.Body, new ServiceSupportCode(answer)));

    public void GetString(string url, Action<string?, IServiceSupportCode> callback) =>
        Web.Send(new(url), answer => callback(answer.Text, new ServiceSupportCode(answer)));

    /// <summary>
    /// The bool comes from the answer's State; the status code travels in the support code.
    /// </summary>
    public void Get204(Action<bool, IServiceSupportCode> callback, bool silent) =>
        Web.Send(new(NoContent204Url), answer => callback(answer.State == RequestState.Finished, new ServiceSupportCode(answer)));

    /// <summary>
    /// The body is a delegate that Web calls when it builds the message, which may be after this
    /// method has returned, so data must stay unchanged until the callback. Null data sends an
    /// empty body.
    /// </summary>
    static void Post(
        string url,
        IHttpData? data,
        HttpCallerContentType contentType,
        Action<string?, IServiceSupportCode> callback
    ) =>
        Web.Send(
            new(url)
            {
                Method = HttpCallerMethod.Post,
                ContentType = contentType,
                Body = () => data?.DataAsBytes,
            },
            answer => callback(answer.Text, new ServiceSupportCode(answer))
        );
}
