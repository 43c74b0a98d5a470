namespace Quorvel.Engine;

/// <summary>Plays the tweens of a stage, in the order in which they were made.</summary>
public sealed class Tweener(Stage stage)
{
    readonly List<Tween> tweens = [];
    readonly HashSet<Tween> known = [];

    internal int Count => tweens.Count;

    /// <summary>Whether any tween moves.</summary>
    public bool Busy
    {
        get
        {
            foreach (var tween in tweens)
                if (tween.Playing)
                    return true;
            return false;
        }
    }

    /// <summary>Brings every tween that has an end to it; calls timed inside a sequence are left out.</summary>
    public void CompleteAll()
    {
        foreach (var tween in tweens.ToArray())
            if (tween.Playing && !double.IsInfinity(tween.Duration))
                tween.Complete();
    }

    internal void Add(Tween tween)
    {
        if (known.Add(tween))
            tweens.Add(tween);
        stage.Wake?.Invoke();
    }

    internal void Step(double seconds)
    {
        var count = tweens.Count;
        var gone = false;
        for (var i = 0; i < count; i++)
        {
            var tween = tweens[i];
            if (tween.Playing)
            {
                try
                {
                    tween.Step(seconds);
                }
                catch (Exception fault)
                {
                    tween.Kill();
                    Log.Fault(tween.Target is null ? "a tween" : $"a tween of {tween.Target}", fault);
                }
            }
            gone |= !tween.Playing;
        }
        if (!gone)
            return;
        foreach (var tween in tweens)
            if (!tween.Playing)
                known.Remove(tween);
        tweens.RemoveAll(static tween => !tween.Playing);
    }
}
