/*
 * Wraps a fixed text as a support code; EmptySupportCode passes an empty one.
 */
namespace Quorvel.CallbackResponse;

using Quorvel.CallbackResponse.Interface;

public class SupportCode(string code) : ISupportCode
{
    public string Code() => code;
}

public class EmptySupportCode() : SupportCode("");
