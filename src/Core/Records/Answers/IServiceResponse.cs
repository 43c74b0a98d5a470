namespace Quorvel.Service.Interface;

using Quorvel.CallbackResponse.Interface;

/// <summary>What a service hands to its callbacks.</summary>
public interface IServiceResponse : ICallbackResponse
{
    new IServiceSupportCode SupportCode { get; }
}

public interface IServiceResponse<out T> : IServiceResponse, ICallbackResponse<T>;
