namespace Quorvel.Pelliwick.Controller.Launch;

using Quorvel.CallbackResponse.Interface;
using Quorvel.Pelliwick.Service.Model;

/// <summary>Something that the game cannot begin without, and how to get it.</summary>
/// <param name="FixFunc">Calls back once: with success, or with the code to show.</param>
sealed record LaunchCheckable(string Name, Func<bool> CheckIfOkFunc, Action<Action<bool, string>> FixFunc)
{
    public LaunchCheckable(string name, Func<bool> check, Action<Action<bool, Response?>> fix, string errorCodeIfFail)
        : this(name, check, done => fix((ok, response) => done(ok, response?.GetErrorCode(errorCodeIfFail) ?? errorCodeIfFail)))
    { }

    public LaunchCheckable(string name, Func<bool> check, Action<Action<ICallbackResponse>> fix)
        : this(name, check, done => fix(response => done(response.Ok, response.SupportCode.Code()))) { }
}
