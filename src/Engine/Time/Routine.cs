/*
 * Drives iterators that yield a Wait each time they pause. Start runs the first step at once;
 * afterwards Run checks each wait and calls Step when it is over, once with frameEnd false and
 * once with true for the two groups of waits. NextDue tells how long nothing needs to run.
 * Stopping only clears Running and leaves the owner's list; the runner drops the routine at the
 * end of its next Run.
 */
namespace Quorvel.Engine;

/// <summary>Steps that run across frames.</summary>
public sealed class Routine
{
    internal readonly Component Owner;
    internal readonly IEnumerator<Wait> Steps;
    internal Wait Wait;
    /// <summary>
    /// On the clock of the wait: real time for RealSeconds, otherwise game time.
    /// </summary>
    internal double Due;
    internal int SinceFrame;

    internal Routine(Component owner, IEnumerator<Wait> steps) => (Owner, Steps) = (owner, steps);

    public bool Running { get; internal set; } = true;

    public void Stop()
    {
        if (!Running)
            return;
        Running = false;
        Owner.Routines?.Remove(this);
    }
}

/// <summary>Moves the routines of a stage on.</summary>
sealed class RoutineRunner(Stage stage)
{
    readonly List<Routine> routines = [];

    public int Count => routines.Count;

    public Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        (owner.Routines ??= []).Add(routine);
        // May already end the routine, which then never enters the list.
        Step(routine);
        if (routine.Running)
            routines.Add(routine);
        return routine;
    }

    /// <summary>Runs every routine whose wait is over.</summary>
    public void Run(bool frameEnd)
    {
        // Steps may start routines, which are appended during the loop; they wait for the next
        // Run. Removal comes after the loop so that the indices hold.
        var count = routines.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = routines[i];
            if (routine.Running && routine.Wait.Of == Wait.Kind.FrameEnd == frameEnd && IsOver(routine))
                Step(routine);
        }
        routines.RemoveAll(static routine => !routine.Running);
    }

    /// <summary>The stage time of the next thing to do, or infinity.</summary>
    public double NextDue()
    {
        var next = double.PositiveInfinity;
        foreach (var routine in routines)
        {
            if (!routine.Running)
                continue;
            // Game time is converted to real time: with Real 50, Now 10, Due 12 and Speed 0.5 the
            // result is 54. A routine waiting for a running one adds nothing, as that one has its
            // own entry. Zero means at once.
            next = Math.Min(
                next,
                routine.Wait.Of switch
                {
                    Wait.Kind.Seconds => stage.Time.RealAt(routine.Due),
                    Wait.Kind.RealSeconds => routine.Due,
                    Wait.Kind.Routine => ((Routine)routine.Wait.Thing!).Running ? double.PositiveInfinity : 0,
                    Wait.Kind.Task => ((Task)routine.Wait.Thing!).IsCompleted ? 0 : double.PositiveInfinity,
                    _ => 0,
                }
            );
        }
        return next;
    }

    bool IsOver(Routine routine) =>
        routine.Wait.Of switch
        {
            Wait.Kind.Frame => stage.FrameNumber > routine.SinceFrame,
            Wait.Kind.FrameEnd => true,
            Wait.Kind.Seconds => stage.Time.Now >= routine.Due,
            Wait.Kind.RealSeconds => stage.Time.Real >= routine.Due,
            Wait.Kind.Until => ((Func<bool>)routine.Wait.Thing!)(),
            Wait.Kind.Routine => !((Routine)routine.Wait.Thing!).Running,
            _ => ((Task)routine.Wait.Thing!).IsCompleted,
        };

    void Step(Routine routine)
    {
        try
        {
            if (!routine.Steps.MoveNext())
            {
                routine.Stop();
                return;
            }
        }
        catch (Exception fault)
        {
            routine.Stop();
            Log.Fault(routine.Owner.Element.Path, fault);
            return;
        }
        var wait = routine.Wait = routine.Steps.Current;
        // A Frame wait begun in frame 7 is over from frame 8 on, however often Run is called in
        // between.
        routine.SinceFrame = stage.FrameNumber;
        routine.Due = wait.Of == Wait.Kind.RealSeconds ? stage.Time.Real + wait.Amount : stage.Time.Now + wait.Amount;
        // NextDue gives infinity for a pending task, so its end posts an empty callback to the
        // stage.
        if (wait is { Of: Wait.Kind.Task, Thing: Task { IsCompleted: false } task })
            task.ContinueWith(static (_, stage) => ((Stage)stage!).Post(static () => { }), stage, TaskScheduler.Default);
    }
}
