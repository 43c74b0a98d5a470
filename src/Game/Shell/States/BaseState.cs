/*
 * Gives the states of a flow a shared base: the context, the manager and a breadcrumb at each turn
 * of their life. An override that leaves out the base call loses the breadcrumb, and in Initialize
 * the Manager too.
 */
namespace Quorvel.Pelliwick.State;

using System.Runtime.CompilerServices;
using Quorvel.Pelliwick.Logging;
using Quorvel.Pelliwick.State.Interface;

public abstract class BaseState<TState, TStateContext>(TStateContext context) : IState<TState, TStateContext>
    where TStateContext : class
{
    protected TStateContext Context { get; } = context ?? throw new ArgumentNullException(nameof(context));

    /// <summary>
    /// Null until Initialize has run, so a constructor can't push, pop or swap states.
    /// </summary>
    protected IStateManager<TState, TStateContext> Manager { get; private set; } = null!;

    /// <summary>A short name of the flow, for the log.</summary>
    protected abstract string Name { get; }

    public virtual void Initialize(IStateManager<TState, TStateContext> manager)
    {
        Tell();
        Manager = manager;
    }

    public virtual IStateExitValue Cleanup()
    {
        Tell();
        return new StateExitValue(GetType(), null);
    }

    public virtual void Suspend() => Tell();

    public virtual void Resume(IStateExitValue exitValue) => Tell();

    /// <summary>
    /// The compiler fills in the step with the name of the calling method, such as Suspend.
    /// </summary>
    void Tell([CallerMemberName] string step = "") => CrashReports.Breadcrumb($"[{Name}] {step}: {GetType().Name}");
}
