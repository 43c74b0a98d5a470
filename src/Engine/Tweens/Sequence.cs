/*
 * Plays child tweens and calls at set times within one loop of a Tween. The building methods fill
 * items in order of time and grow Length; Tween.Seek then reaches Render, which seeks each child
 * to its local time and runs the calls passed since now. A tween with a Holder no longer counts as
 * Playing, so the sequence moves it and raises its callbacks.
 */
namespace Quorvel.Engine;

/// <summary>Tweens, waits and calls on one time line.</summary>
public sealed class Sequence : Tween
{
    readonly record struct Item(double At, Tween? Tween, Action? Call);

    readonly List<Item> items = [];
    /// <summary>
    /// now is the time last rendered; -1 lies before 0, so that a call at 0 still counts as passed
    /// on the first render.
    /// </summary>
    double lastStart,
        now = -1;

    public Sequence() => Ease = Ease.Linear;

    /// <summary>After all that was added before.</summary>
    public Sequence Append(Tween tween) => Insert(Length, tween);

    /// <summary>Beside what was added last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    /// <summary>At this time from the start.</summary>
    public Sequence Insert(double at, Tween tween)
    {
        if (tween.Holder is not null)
            throw new InvalidOperationException("the tween already stands in a sequence");
        if (double.IsInfinity(tween.Duration))
            throw new ArgumentException("a tween without an end cannot stand in a sequence");
        tween.Holder = this;
        lastStart = at;
        Put(new(at, tween, null));
        // Duration is read here, so the delay and loops of the tween must be set before it goes
        // in.
        Length = Math.Max(Length, at + tween.Duration);
        return this;
    }

    public Sequence Wait(double seconds)
    {
        // Join now starts with the wait and Append after it: after a 1 s tween and Wait(2), they
        // start at 1 and 3.
        lastStart = Length;
        Length += seconds;
        return this;
    }

    /// <summary>Moves all that was added so far behind a wait.</summary>
    public Sequence WaitFirst(double seconds)
    {
        for (var i = 0; i < items.Count; i++)
            items[i] = items[i] with { At = items[i].At + seconds };
        lastStart += seconds;
        Length += seconds;
        return this;
    }

    /// <summary>Calls after all that was added before.</summary>
    public Sequence Call(Action action) => CallAt(Length, action);

    /// <summary>Calls at this time from the start.</summary>
    public Sequence CallAt(double at, Action action)
    {
        Put(new(at, null, action));
        Length = Math.Max(Length, at);
        return this;
    }

    /// <summary>
    /// Nothing to take here: each child takes its start values when it is first sought past its
    /// delay, so a later one starts from where an earlier one left off.
    /// </summary>
    protected override void Begin() { }

    protected override void Render(double time, bool callbacks, bool forwards)
    {
        // Forwards runs the calls after before up to time, backwards those from time up to but
        // without before, so a call at the turning point does not run twice.
        var before = now;
        now = time;
        if (forwards)
        {
            for (var i = 0; i < items.Count && Alive; i++)
            {
                var (at, tween, call) = items[i];
                if (at > time)
                    break;
                if (tween is not null)
                {
                    var end = at + tween.Duration;
                    if (end <= before || !tween.Alive)
                        continue;
                    // A large step may pass the end, so the time is held there: a 2 s tween at 1,
                    // with time 4, is sought to 2 and finishes.
                    tween.Seek(Math.Min(time, end) - at, callbacks);
                    if (time >= end)
                        tween.Finish(callbacks);
                    else if (callbacks)
                        tween.Stepped?.Invoke();
                }
                else if (callbacks && at > before)
                    call!();
            }
            return;
        }
        // The latest item goes first, so that the earliest tween has the last word on a property
        // that several of them change.
        for (var i = items.Count - 1; i >= 0 && Alive; i--)
        {
            var (at, tween, call) = items[i];
            if (tween is not null)
            {
                if (at > before || !tween.Alive)
                    continue;
                tween.Unfinish();
                tween.Seek(Math.Clamp(time - at, 0, tween.Duration), callbacks);
            }
            else if (callbacks && at >= time && at < before)
                call!();
        }
        if (time <= 0)
            now = -1;
    }

    internal override void Forget()
    {
        base.Forget();
        now = -1;
        foreach (var item in items)
            item.Tween?.Forget();
    }

    protected override void Reset()
    {
        for (var i = items.Count - 1; i >= 0; i--)
            items[i].Tween?.Rewind();
        now = -1;
    }

    void Put(Item item)
    {
        // Items at the same time keep the order in which they were added.
        var place = items.Count;
        while (place > 0 && items[place - 1].At > item.At)
            place--;
        items.Insert(place, item);
    }
}
