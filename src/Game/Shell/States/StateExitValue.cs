/*
 * Carries the type of the state that left, and optional data, to the one resumed.
 */
namespace Quorvel.Pelliwick.State;

using Quorvel.Pelliwick.State.Interface;

public class StateExitValue(Type sourceState, object? data) : IStateExitValue
{
    public virtual Type SourceState { get; } = sourceState;

    public virtual object? Data { get; } = data;
}
