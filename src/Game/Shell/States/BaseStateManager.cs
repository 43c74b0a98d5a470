/*
 * Moves a flow forward and back on a stack of states. A push suspends the state it covers, and a
 * pop hands the exit value of the leaving state to the one below. Each finished move leaves at
 * least one state, so the last can be swapped but not popped.
 */
namespace Quorvel.Pelliwick.State;

using Quorvel.Pelliwick.State.Interface;

public delegate void OnStateChangedDebug(string state);

/// <summary>A stack of states of which only the top one is active.</summary>
public abstract class BaseStateManager<TState, TStateContext> : IStateManager<TState, TStateContext>
    where TState : class, IState<TState, TStateContext>
{
    readonly Stack<TState> stateStack = new();
    OnStateChangedDebug? onStateChangedDebug;

    protected BaseStateManager(TState baseState) => Enter(baseState);

    public TState? CurrentState() => stateStack.TryPeek(out var state) ? state : null;

    /// <summary>
    /// With A, B and C on the stack and D new, C cleans up, B resumes and cleans up, A resumes and
    /// cleans up, then D starts.
    /// </summary>
    public virtual void ClearStack(TState newState)
    {
        while (stateStack.Count > 1)
            PopState();
        SwapState(newState);
    }

    public virtual void PopState()
    {
        if (stateStack.Count < 2)
            throw new InvalidOperationException("the last state has none below it to return to");
        var exitValue = stateStack.Peek().Cleanup();
        stateStack.Pop();
        stateStack.Peek().Resume(exitValue);
        TellChange();
    }

    public virtual void PushState(TState newState)
    {
        CurrentState()?.Suspend();
        Enter(newState);
    }

    public virtual void SwapState(TState newState)
    {
        // The exit value is dropped and the state below isn't resumed, as the new state covers it
        // at once.
        stateStack.Peek().Cleanup();
        stateStack.Pop();
        Enter(newState);
    }

    public virtual void SetOnStateChangedDebugDelegate(OnStateChangedDebug? d)
    {
        onStateChangedDebug = d;
        TellChange();
    }

    void Enter(TState state)
    {
        // Pushed before Initialize, so that a state which pushes another from there ends up below
        // it.
        stateStack.Push(state);
        state.Initialize(this);
        TellChange();
    }

    void TellChange() => onStateChangedDebug?.Invoke(stateStack.Peek().GetType().Name);
}
