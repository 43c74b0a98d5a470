/*
 * Carries the outcome of a call to its callback, fixed at construction: success, a support code
 * and, in the generic form, a value.
 */
namespace Quorvel.CallbackResponse;

using Quorvel.CallbackResponse.Interface;

public class CallbackResponse(bool ok, ISupportCode supportCode) : ICallbackResponse
{
    public bool Ok { get; } = ok;

    public ISupportCode SupportCode { get; } = supportCode;
}

public class CallbackResponse<T>(bool ok, ISupportCode supportCode, T response)
    : CallbackResponse(ok, supportCode),
        ICallbackResponse<T>
{
    public T Response { get; } = response;
}
