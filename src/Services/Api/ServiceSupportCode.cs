/*
 * Records how one request went and renders it as six numbers joined by dashes. A constructor fills
 * in the transport result, from single values or from a WebAnswer; the endpoint, a JSON fault and
 * Ok are set afterwards, so Code() gives the full picture only once those are in.
 */
namespace Quorvel.Pelliwick.Service.Util;

using System.Globalization;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Service.Interface;

/// <summary>How one request went, as a text for support such as 009002-03-1-200-1-0.</summary>
public sealed class ServiceSupportCode : IServiceSupportCode
{
    public ServiceSupportCode() { }

    public ServiceSupportCode(Exception exception) => Exception = exception;

    public ServiceSupportCode(int requestState, string? requestExceptionMessage, bool internet, int httpStatusCode) =>
        (RequestState, RequestExceptionMessage, Internet, HttpStatusCode) = (
            requestState,
            requestExceptionMessage,
            internet,
            httpStatusCode
        );

    /// <summary>
    /// The fault itself goes to Exception, while RequestExceptionMessage stays at its empty
    /// default.
    /// </summary>
    public ServiceSupportCode(WebAnswer answer) =>
        (RequestState, Exception, Internet, HttpStatusCode) = ((int)answer.State, answer.Fault, answer.Arrived, answer.Status);

    public bool Ok { get; set; }
    public int RequestState { get; set; } = (int)Http.RequestState.Unknown;
    public int HttpStatusCode { get; set; } = WebAnswer.NoStatus;
    public bool Internet { get; set; }
    public int ApiRequestCode { get; set; }
    public string? RequestExceptionMessage { get; set; } = "";
    public Exception? JsonDeserializationException { get; set; }
    public Exception? Exception { get; set; }

    public bool HasInternet => Internet;

    public void SetApiEndpoint(IApiEndpoint apiEndpoint) => ApiRequestCode = apiEndpoint.Code;

    public void JsonDeserializationError(Exception e) => JsonDeserializationException = e;

    public void SetConnectionStatus(bool hasInternet) => Internet = hasInternet;

    /// <summary>
    /// Endpoint 9002, state 3, internet, status 200, no JSON fault and Ok still false give
    /// 009002-03-1-200-1-0. Widths are minimums, so longer numbers are not cut. The fifth part is 1
    /// as long as no JSON fault is recorded.
    /// </summary>
    public string Code() =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{ApiRequestCode:000000}-{RequestState:00}-{(Internet ? 1 : 0)}-{HttpStatusCode:000}-"
                + $"{(JsonDeserializationException is null ? 1 : 0)}-{(Ok ? 1 : 0)}"
        );
}
