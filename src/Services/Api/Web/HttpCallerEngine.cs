/*
 * Posts form or JSON bodies through Web.Send with the Plain setting, which closes the connection
 * after the request and turns automatic decompression off. Both public posts differ only in
 * content type and meet in Post, which hands the callback the answer's text and a support code.
 * The three Get methods throw NotImplementedException.
 */
namespace Quorvel.Pelliwick.Service.Util.Http;

using Quorvel.Pelliwick.Service.Util.Interface.Http;
using Quorvel.Service.Interface;

/// <summary>The plainest way to the server, for when the usual one is refused. It only posts.</summary>
public sealed class HttpCallerEngine(string noContent204Url) : IHttpCaller
{
    public string NoContent204Url { get; } = noContent204Url;

    public void PostForm(string url, IHttpData? data, Action<string?, IServiceSupportCode> callback) =>
        Post(url, data, HttpCallerContentType.Form, callback);

    public void PostJson(string url, IHttpData? data, Action<string?, IServiceSupportCode> callback) =>
        Post(url, data, HttpCallerContentType.Json, callback);

    public void Get204(Action<bool, IServiceSupportCode> callback, bool silent) => throw new NotImplementedException();

    public void GetBytes(string url, Action<byte[]?, IServiceSupportCode> callback) => throw new NotImplementedException();

    public void GetString(string url, Action<string?, IServiceSupportCode> callback) => throw new NotImplementedException();

    /// <summary>
    /// Null data sends an empty body. The timeout covers the whole exchange, reading the answer
    /// included. The support code carries state 0, the error as text, and status 0 when no answer
    /// arrived.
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
                Timeout = WebRequest.ConnectSeconds,
                Plain = true,
            },
            answer =>
                callback(answer.Text, new ServiceSupportCode(0, answer.Error, answer.Arrived, answer.Arrived ? answer.Status : 0))
        );
}
