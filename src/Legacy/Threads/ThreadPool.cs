/*
 * Gives static access to the installed ThreadController, for code that holds no reference to it.
 * Init has to come first, since the calls go straight to that controller. Plain actions are passed
 * on as they are, while routines are wrapped in a RoutineWaiter and begun by Start on the main
 * thread. The SafeCallback methods note the kind of the current thread, so that a callback can
 * return to it.
 */
namespace Quorvel.Thread;

/// <summary>Work on other threads, on the main one and across frames, by way of the installed controller.</summary>
public static class ThreadPool
{
    static readonly TimeSpan Now = TimeSpan.Zero;

    static readonly Kept<ThreadController> threadController = new();

    /// <summary>
    /// Returned by reference, so that the assignment in Init replaces the kept controller itself.
    /// </summary>
    public static ref ThreadController ThreadController => ref threadController.Value;

    public static void Init(ThreadController controller)
    {
        if (ThreadController is { } before)
        {
            // Its Destroyed drops the tasks that have not begun, so work asked of the former
            // controller does not carry over.
            before.Destroy();
            Log.Write("[ThreadController.Init] Resetting ThreadController");
        }
        ThreadController = controller;
    }

    public static bool IsMainThread() => ThreadController.IsMainThread();

    public static void Run(Action action) => Run(Now, action);

    public static void Run(TimeSpan delay, Action action) => ThreadController.Run(delay, action);

    public static void RunOnMainThread(Action action) => RunOnMainThread(Now, action);

    /// <summary>Runs it at once where that is the main thread already and there is no delay.</summary>
    public static void RunOnMainThread(TimeSpan delay, Action action) => ThreadController.RunOnMainThread(delay, action);

    /// <summary>Calls back after a time on the game's clock; never once the controller is gone.</summary>
    public static void RunOnGameTime(TimeSpan delay, Action callback)
    {
        // The pattern fails on null too, so before Init the call is dropped without an exception.
        if (ThreadController is not { Exists: true })
            return;
        // Made here, on the thread that asks; inside the routine it would note the main thread
        // instead.
        var waiter = new RoutineWaiter(ThreadController, SafeCallback(callback));
        Start(() => waiter.Run(delay));
    }

    public static void RunRoutine(IEnumerator<Wait> routine) => Start(new RoutineWaiter(routine, ThreadController).Run);

    /// <summary>
    /// Without a routine the callback comes as soon as the waiter runs.
    /// </summary>
    public static void WaitRoutine(IEnumerator<Wait>? routine, Action callback) =>
        Start(new RoutineWaiter(routine, ThreadController, SafeCallback(callback)).Run);

    public static SafeCallback SafeCallback(Action callback) => new(callback, IsMainThread());

    public static SafeCallback<T> SafeCallback<T>(Action<T> callback) => new(callback, IsMainThread());

    public static SafeCallback<T1, T2> SafeCallback<T1, T2>(Action<T1, T2> callback) => new(callback, IsMainThread());

    public static SafeCallback<T1, T2, T3> SafeCallback<T1, T2, T3>(Action<T1, T2, T3> callback) => new(callback, IsMainThread());

    public static SafeCallback<T1, T2, T3, T4> SafeCallback<T1, T2, T3, T4>(Action<T1, T2, T3, T4> callback) =>
        new(callback, IsMainThread());

    static void Start(Func<IEnumerator<Wait>> routine)
    {
        // Taken before the change of thread, so that an Init in between does not part the routine
        // from the controller its waiter holds.
        var controller = ThreadController;
        RunOnMainThread(() => controller.Run(routine()));
    }
}
