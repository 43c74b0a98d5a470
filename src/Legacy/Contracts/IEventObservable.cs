namespace Quorvel.Event.Interface;

public interface IEventObservable<T>
{
    /// <summary>Listens until the result is disposed.</summary>
    IDisposable Subscribe(Action<T> action, Action? onCompleted = null);

    IEventObservable<TR> Select<TR>(Func<T, TR> selectFunc);
    IEventObservable<T> First();
}
