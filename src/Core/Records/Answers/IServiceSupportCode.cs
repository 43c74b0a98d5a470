namespace Quorvel.Service.Interface;

using Quorvel.CallbackResponse.Interface;

/// <summary>What is known of one request to the server.</summary>
public interface IServiceSupportCode : ISupportCode
{
    bool HasInternet { get; }
    int HttpStatusCode { get; }
    void SetApiEndpoint(IApiEndpoint apiEndpoint);
    void JsonDeserializationError(Exception e);
    void SetConnectionStatus(bool hasInternet);
}
