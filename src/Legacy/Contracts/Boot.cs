namespace Quorvel.Boot.Interface;

using Quorvel.CallbackResponse.Interface;

/// <summary>A service with something to do at the start.</summary>
public interface IBootable;

/// <summary>A step of the start: it ends at once, or calls back.</summary>
public interface IBootObject
{
    IBootable Bootable { get; }
    Action<Action<ICallbackResponse>> BootActionWithCallback { get; }
    Action BootAction { get; }
}
