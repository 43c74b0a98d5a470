/*
 * Service answers whose success, in the generic form, is derived from the value and not passed in.
 */
namespace Quorvel.Service;

using Quorvel.CallbackResponse;
using Quorvel.Service.Interface;

public class ServiceResponse(bool ok, IServiceSupportCode serviceSupportCode)
    : CallbackResponse(ok, serviceSupportCode),
        IServiceResponse
{
    /// <summary>
    /// Hides the base property to offer the richer type; both hold the same object.
    /// </summary>
    public new IServiceSupportCode SupportCode { get; } = serviceSupportCode;
}

/// <summary>Went well when the value is true, or is there at all.</summary>
public sealed class ServiceResponse<T>(T response, IServiceSupportCode serviceSupportCode)
    : ServiceResponse(IsOk(response), serviceSupportCode),
        IServiceResponse<T>
{
    public ServiceResponse(T response)
        : this(response, new EmptyServiceSupportCode()) { }

    public T Response { get; } = response;

    /// <summary>
    /// Runs before the base constructor. An empty list is a success, null is a failure, and a
    /// ServiceResponse of int throws, as a number does not say whether the call went well.
    /// </summary>
    static bool IsOk(T response) =>
        response switch
        {
            bool flag => flag,
            _ when !typeof(T).IsValueType => response is not null,
            _ => throw new ArgumentException("Não pode haver service response de tipos primitivos que não seja bool"),
        };
}
