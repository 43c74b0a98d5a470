namespace Quorvel.Pelliwick.State.Interface;

/// <summary>A step of a flow that can go deeper and come back.</summary>
public interface IState<TState, TStateContext>
{
    void Initialize(IStateManager<TState, TStateContext> manager);

    /// <summary>Leaves for good, with what the state below may want to know.</summary>
    IStateExitValue Cleanup();

    void Suspend();

    void Resume(IStateExitValue exitValue);
}

public interface IStateManager<TState, TStateContext>
{
    void PushState(TState newState);

    void PopState();

    void SwapState(TState newState);

    /// <summary>Leaves every state, one after the other, and begins anew with this one.</summary>
    void ClearStack(TState newState);
}

public interface IStateExitValue
{
    Type SourceState { get; }

    object? Data { get; }
}
