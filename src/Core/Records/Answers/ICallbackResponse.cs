/*
 * Success, support code and value; "out" lets a response of a derived type pass as one of its base
 * type.
 */
namespace Quorvel.CallbackResponse.Interface;

public interface ICallbackResponse
{
    bool Ok { get; }
    ISupportCode SupportCode { get; }
}

public interface ICallbackResponse<out T> : ICallbackResponse
{
    T Response { get; }
}
