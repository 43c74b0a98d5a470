namespace Quorvel.Pelliwick.Service.Model;

using System.Globalization;
using Quorvel.Service.Model;

/// <summary>An answer of the server, or what went wrong on the way to it.</summary>
public sealed class Response
{
    public Response() { }

    /// <summary>No answer could be read.</summary>
    public Response(int requestState, string? requestExceptionMessage, bool internet, int httpStatusCode)
    {
        RequestState = requestState;
        RequestExceptionMessage = requestExceptionMessage;
        Internet = internet;
        HttpStatusCode = httpStatusCode;
    }

    public Response(Dictionary<string, object?> json, int requestState, int httpStatusCode)
    {
        Ok = json["Ok"].AsBoolean();
        Status = (ResponseStatus)json["Status"].AsInt();
        Message = json["Message"].AsString();
        Records = json["Records"].AsList();
        RequestState = requestState;
        HttpStatusCode = httpStatusCode;
        ValidJson = true;
    }

    public bool Ok { get; set; }
    public ResponseStatus Status { get; set; } = ResponseStatus.Error;
    public string? Message { get; set; } = "";
    public List<object?>? Records { get; set; } = [];
    public int RequestState { get; set; } = 99;
    public string? RequestExceptionMessage { get; set; } = "";
    public int HttpStatusCode { get; set; } = 999;
    public bool Internet { get; set; }
    public bool ValidJson { get; set; }

    /// <summary>The server has understood and said no, so that asking again would not help.</summary>
    public bool IsRefusal => ValidJson && Status is ResponseStatus.Error or ResponseStatus.InputError;

    public static Response Default() => new();

    /// <summary>The code that an error dialog shows, such as 7003-03-0-200-1-0.</summary>
    public string GetErrorCode(string apiRequestCode) =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{apiRequestCode}-{RequestState:00}-{(Internet ? 1 : 0)}-{HttpStatusCode:000}-{(ValidJson ? 1 : 0)}-{(Ok ? 1 : 0)}"
        );
}
