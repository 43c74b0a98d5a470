namespace Quorvel.CallbackResponse.Interface;

/// <summary>A short text that tells support how a request went.</summary>
public interface ISupportCode
{
    string Code();
}
