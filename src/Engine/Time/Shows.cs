namespace Quorvel.Engine;

/// <summary>Has times in which there is nothing to do but to watch.</summary>
public interface IShow
{
    /// <summary>Whether it is such a time now.</summary>
    bool Plays { get; }
}

/// <summary>
/// Whoever touches the screen or presses a key while a show plays has seen enough: the rest of it runs out at once, and all that
/// it does is done.
/// </summary>
sealed class Shows
{
    /// <summary>In one frame passes most of a second: too fast to wait for, and just slow enough to see where things go.</summary>
    const int StepsAFrame = 20;

    public const double Step = 1 / 30.0;

    readonly List<IShow> known = [];
    int stepsLeft;

    /// <summary>The player has seen enough, and there is still something to run out.</summary>
    public bool RunOut { get; private set; }

    public void Add(IShow show) => known.Add(show);

    public void Remove(IShow show) => known.Remove(show);

    public void Hurry() => RunOut = AnyPlays();

    /// <summary>A new frame begins.</summary>
    public void Begin() => stepsLeft = StepsAFrame;

    /// <summary>Whether the frame goes on for one more step.</summary>
    public bool GoesOn()
    {
        if (RunOut && !AnyPlays())
            RunOut = false;
        return RunOut && stepsLeft-- > 0;
    }

    bool AnyPlays()
    {
        foreach (var show in known)
            if (show.Plays)
                return true;
        return false;
    }
}
