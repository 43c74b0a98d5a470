/*
 * Stands in the place of a request's support code when there was no request. The read members give
 * fixed values, and the members that would record something about a request throw, so it must not
 * be handed to code that carries one out.
 */
namespace Quorvel.Service;

using Quorvel.CallbackResponse;
using Quorvel.Service.Interface;

/// <summary>The support code of an answer that no request was needed for.</summary>
public sealed class EmptyServiceSupportCode : EmptySupportCode, IServiceSupportCode
{
    public bool HasInternet => false;

    public int HttpStatusCode => 0;

    public void SetApiEndpoint(IApiEndpoint apiEndpoint) =>
        throw new InvalidOperationException("EmptySupportCode can't handle api endpoint");

    public void JsonDeserializationError(Exception e) =>
        throw new InvalidOperationException("EmptySupportCode can't handle json errors");

    public void SetConnectionStatus(bool hasInternet) =>
        throw new InvalidOperationException("EmptySupportCode can't handle connect state");
}
