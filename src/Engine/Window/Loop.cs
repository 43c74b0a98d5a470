namespace Quorvel.Engine;

using System.Diagnostics;

/// <summary>Runs a stage in real time, and sleeps while it has nothing to do.</summary>
public abstract class Loop
{
    const double FrameTime = 1 / 60.0,
        DozingFrameTime = 0.5,
        LongestFarewell = 2,
        LongestSleep = 30,
        MachineSlept = 60;

    double clock,
        due;
    DateTime lastTurn;
    bool dozing;
    int asleep;
    volatile bool closing;

    static double Now => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    /// <summary>Ends the loop, from any thread; a second call does not wait for what wants to end well.</summary>
    public void Close()
    {
        closing = true;
        WakeUp();
    }

    /// <summary>Plays the stage until the loop is closed.</summary>
    public void Run(Stage stage)
    {
        stage.Wake = WakeSleeper;
        stage.PauseChanged += Doze;
        clock = Now;
        lastTurn = DateTime.UtcNow;
        while (!closing)
            Turn(stage, LongestSleep);
        closing = false;
        Hide();
        Doze(false);
        stage.Quit();
        for (var end = Now + LongestFarewell; !stage.MayEnd && !closing && Now < end; )
            Turn(stage, FrameTime);
        stage.PauseChanged -= Doze;
        stage.Wake = null;
    }

    /// <summary>Waits, at most this long, for an event or a call of <see cref="WakeUp"/>.</summary>
    protected abstract void Sleep(double seconds);

    protected abstract void WakeUp();

    /// <summary>Hands over the events that have come.</summary>
    protected abstract void TakeEvents(Stage stage);

    /// <summary>Shows the stage; returns the seconds between two pictures when the screen paces them, else 0.</summary>
    protected abstract double Show(Stage stage);

    /// <summary>The player sees the end now, while the last work is still being done.</summary>
    protected abstract void Hide();

    void Turn(Stage stage, double longestSleep)
    {
        Interlocked.Exchange(ref asleep, 1);
        var pause = Math.Min(stage.SecondsToSleep(), longestSleep);
        if (pause > 0)
        {
            Sleep(pause);
            asleep = 0;
            var rested = Math.Min(Now - clock, pause);
            clock += rested;
            stage.Rest(rested);
            NoticeSleepOfMachine(stage, pause);
            TakeEvents(stage);
            return;
        }
        asleep = 0;
        TakeEvents(stage);
        for (var left = due - Now; left > 0 && !closing; left = due - Now)
        {
            Sleep(left);
            TakeEvents(stage);
        }
        NoticeSleepOfMachine(stage, 0);
        var now = Now;
        stage.Frame(now - clock);
        clock = now;
        if (dozing)
            due = now + DozingFrameTime;
        // What the screen paces is held back here only where that fails.
        else if (stage.NeedsDrawing && Show(stage) is > 0 and var pace)
            due = now + pace * 0.75;
        else
            due = Math.Max(due + FrameTime, now);
    }

    void Doze(bool paused) => (dozing, due) = (paused, 0);

    void WakeSleeper()
    {
        if (Interlocked.Exchange(ref asleep, 0) == 1)
            WakeUp();
    }

    /// <summary>
    /// A machine that slept comes back like a window that was minimised: connections are old, and a new day may have begun.
    /// </summary>
    void NoticeSleepOfMachine(Stage stage, double planned)
    {
        // The clock of the frames may have stood still meanwhile, the one on the wall has not.
        var away = (DateTime.UtcNow - lastTurn).TotalSeconds - planned;
        lastTurn = DateTime.UtcNow;
        if (dozing || away < MachineSlept)
            return;
        stage.SetPaused(true);
        stage.SetPaused(false);
    }
}
