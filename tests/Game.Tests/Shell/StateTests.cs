/*
 * Checks the order in which a state manager begins, suspends, resumes and ends the states on its
 * stack. The states share the list told as their context and write their type name with each
 * event, while shown collects the names the manager reports.
 */
namespace Quorvel.Pelliwick.Tests.Shell;

using Quorvel.Pelliwick.State;
using Quorvel.Pelliwick.State.Interface;

public sealed class StateTests
{
    class Flow(List<string> told) : BaseState<Flow, List<string>>(told)
    {
        /// <summary>
        /// Appears in neither list: the manager and the exit value give the type names, such as
        /// "B".
        /// </summary>
        protected override string Name => "Test";

        public override void Initialize(IStateManager<Flow, List<string>> manager)
        {
            base.Initialize(manager);
            Context.Add(GetType().Name + " begins");
        }

        public override IStateExitValue Cleanup()
        {
            Context.Add(GetType().Name + " ends");
            return base.Cleanup();
        }

        public override void Suspend() => Context.Add(GetType().Name + " waits");

        public override void Resume(IStateExitValue exitValue) =>
            Context.Add($"{GetType().Name} goes on after {exitValue.SourceState.Name}");
    }

    sealed class A(List<string> told) : Flow(told);

    sealed class B(List<string> told) : Flow(told);

    sealed class C(List<string> told) : Flow(told);

    sealed class Manager(Flow first) : BaseStateManager<Flow, List<string>>(first);

    readonly List<string> told = [],
        shown = [];
    readonly Manager manager;

    public StateTests()
    {
        manager = new(new A(told));
        manager.SetOnStateChangedDebugDelegate(shown.Add);
    }

    [Fact]
    public void States_lie_on_each_other()
    {
        manager.PushState(new B(told));
        // A swap ends B and begins C without waking A, which goes on only after the pop. A is then
        // the last state, and popping it throws.
        manager.SwapState(new C(told));
        manager.PopState();
        Assert.Equal(["A begins", "A waits", "B begins", "B ends", "C begins", "C ends", "A goes on after C"], told);
        Assert.Equal(["A", "B", "C", "A"], shown);
        Assert.Throws<InvalidOperationException>(manager.PopState);
    }

    [Fact]
    public void All_can_be_left_one_after_the_other()
    {
        manager.PushState(new B(told));
        manager.PushState(new C(told));
        told.Clear();
        shown.Clear();
        // Leaves from the top down, and each state beneath is resumed before it is ended in its
        // turn. The new B then stands alone, so a pop throws.
        manager.ClearStack(new B(told));
        Assert.Equal(["C ends", "B goes on after C", "B ends", "A goes on after B", "A ends", "B begins"], told);
        Assert.Equal(["B", "A", "B"], shown);
        Assert.Throws<InvalidOperationException>(manager.PopState);
    }
}
