namespace Quorvel.Engine;

/// <summary>What happens when a tween has reached its end and has loops left.</summary>
public enum LoopKind
{
    /// <summary>From the start again.</summary>
    Restart,

    /// <summary>Back, and forth again.</summary>
    BackAndForth,

    /// <summary>On from where it ended.</summary>
    Increment,
}

/// <summary>
/// Something that changes over time. It plays from the frame after it was made, unless it was put into a sequence.
/// </summary>
public abstract class Tween
{
    internal Sequence? Holder;

    /// <summary>Seconds played, the delay included.</summary>
    double position;

    bool begun,
        completed;

    protected Tween() => Stage.Current.Tweens.Add(this);

    /// <summary>Seconds of one loop.</summary>
    public double Length { get; protected set; }

    /// <summary>Seconds from the delay to the end of the last loop; infinity when it never ends.</summary>
    public double Duration => Delay + (Loops < 0 ? double.PositiveInfinity : Length * Math.Max(1, Loops));

    /// <summary>Seconds before the first loop.</summary>
    public double Delay { get; set; }

    /// <summary>How often it plays; -1 for ever.</summary>
    public int Loops { get; set; } = 1;

    public LoopKind LoopKind { get; set; }

    public Ease Ease { get; set; }

    public float Speed { get; set; } = 1;

    /// <summary>Its name; an <see cref="Animator"/> plays it by that.</summary>
    public string? Id { get; set; }

    /// <summary>Stays usable when it has ended.</summary>
    public bool Kept { get; set; }

    /// <summary>Until it was killed, or has ended and is not kept.</summary>
    public bool Alive { get; private set; } = true;

    /// <summary>Alive and moving.</summary>
    public bool Playing => Alive && !Paused && !completed && Holder is null;

    public bool Paused { get; private set; }

    /// <summary>Plays towards its start.</summary>
    public bool Backwards { get; private set; }

    /// <summary>The element or component that it moves; when that is gone, nothing is done any more.</summary>
    public object? Target { get; set; }

    public Action? Started { get; set; }

    public Action? Stepped { get; set; }

    public Action? Completed { get; set; }

    public Action? Killed { get; set; }

    protected int Loop { get; private set; }

    /// <summary>Whether what it moves still exists.</summary>
    protected bool TargetExists =>
        Target switch
        {
            Element element => element.Exists,
            Component component => component.Exists,
            _ => true,
        };

    public Tween Pause()
    {
        Paused = true;
        return this;
    }

    /// <summary>Goes on towards the end.</summary>
    public Tween Play()
    {
        (Paused, Backwards) = (false, false);
        Wake();
        return this;
    }

    /// <summary>Goes back from where it stands to its start.</summary>
    public Tween PlayBackwards()
    {
        (Paused, Backwards, completed) = (false, true, false);
        Wake();
        return this;
    }

    public Tween Restart()
    {
        Rewind();
        return Play();
    }

    /// <summary>Stops where it stands; with <paramref name="complete"/> it jumps to its end and tells of it first.</summary>
    public void Kill(bool complete = false)
    {
        if (!Alive)
            return;
        if (complete)
            Complete();
        if (!Alive)
            return;
        Alive = false;
        Killed?.Invoke();
    }

    /// <summary>
    /// Jumps to the end, with the callbacks on the way when <paramref name="callbacks"/> is set, and calls <see
    /// cref="Completed"/>.
    /// </summary>
    public void Complete(bool callbacks = false)
    {
        if (!Alive || double.IsInfinity(Duration))
            return;
        Seek(Duration, callbacks);
        End();
    }

    /// <summary>Jumps back to the start.</summary>
    public void Rewind()
    {
        completed = false;
        if (begun)
            Seek(0, false);
        position = 0;
    }

    /// <summary>Forgets what it began with: it will play from how things stand then.</summary>
    internal virtual void Forget() => (position, begun, completed, Loop) = (0, false, false, 0);

    /// <summary>Moves on by a frame.</summary>
    internal void Step(double seconds)
    {
        if (!TargetExists)
        {
            Kill();
            return;
        }
        seconds *= Speed;
        var to = Backwards ? Math.Max(0, position - seconds) : Math.Min(Duration, position + seconds);
        Seek(to, true);
        if (!Alive)
            return;
        Stepped?.Invoke();
        if (!Backwards && position >= Duration)
            End();
        else if (Backwards && position <= 0)
            Paused = true;
    }

    /// <summary>Moves the picture from the present time to another.</summary>
    internal void Seek(double to, bool callbacks)
    {
        if (!TargetExists)
        {
            position = to;
            return;
        }
        if (!begun)
        {
            if (to < Delay)
            {
                position = to;
                return;
            }
            begun = true;
            Loop = 0;
            Begin();
            if (callbacks)
                Started?.Invoke();
        }
        var last = Loops < 0 ? int.MaxValue : Math.Max(1, Loops) - 1;
        var inner = Math.Max(0, to - Delay);
        var loop = Length <= 0 ? last : (int)Math.Min(last, inner / Length);
        if (Length <= 0 && Loops < 0)
            loop = 0;
        while (Loop < loop && Alive)
        {
            Render(Turned(Loop) ? 0 : Length, callbacks, !Turned(Loop));
            Loop++;
            NextLoop(Loop);
            if (LoopKind != LoopKind.BackAndForth)
                Reset();
        }
        while (Loop > loop && Alive)
        {
            Render(Turned(Loop) ? Length : 0, callbacks, Turned(Loop));
            Loop--;
            NextLoop(Loop);
        }
        var time = Math.Min(Length, inner - loop * Length);
        if (Length <= 0)
            time = 0;
        var turned = Turned(loop);
        if (Alive)
            Render(turned ? Length - time : time, callbacks, to >= position != turned);
        position = to;
    }

    /// <summary>Takes the values to start from.</summary>
    protected abstract void Begin();

    /// <summary>Shows the state at a time of one loop.</summary>
    protected abstract void Render(double time, bool callbacks, bool forwards);

    /// <summary>Goes back to the start of a loop, silently.</summary>
    protected virtual void Reset() { }

    protected virtual void NextLoop(int loop) { }

    internal void Finish(bool callbacks)
    {
        if (completed)
            return;
        completed = true;
        if (callbacks)
            Completed?.Invoke();
    }

    internal void Unfinish() => completed = false;

    void End()
    {
        if (completed)
            return;
        completed = true;
        Completed?.Invoke();
        // The callback may have started it again.
        if (completed && !Kept)
            Alive = false;
    }

    bool Turned(int loop) => LoopKind == LoopKind.BackAndForth && loop % 2 == 1;

    void Wake()
    {
        if (Holder is null && Alive)
            Stage.Current.Tweens.Add(this);
    }
}
