namespace Quorvel.Engine;

/// <summary>The clocks of a stage, in seconds since it began.</summary>
public sealed class GameTime
{
    /// <summary>The longest step of game time; a machine that slept does not jump ahead.</summary>
    public const double LongestStep = 0.1;

    /// <summary>Game time; it stands still while <see cref="Speed"/> is 0.</summary>
    public double Now { get; private set; }

    /// <summary>Real time, whatever the speed.</summary>
    public double Real { get; private set; }

    /// <summary>Game seconds since the last frame.</summary>
    public float Delta { get; private set; }

    /// <summary>How fast game time runs beside real time.</summary>
    public float Speed { get; set; } = 1;

    internal void Advance(double seconds)
    {
        Real += seconds;
        Delta = (float)(Math.Min(seconds, LongestStep) * Speed);
        Now += Delta;
    }

    /// <summary>Lets game time run ahead of real time.</summary>
    internal void Skip(double seconds)
    {
        Delta = (float)(seconds * Speed);
        Now += Delta;
    }

    internal void Rest(double seconds)
    {
        Real += seconds;
        Now += seconds * Speed;
    }

    internal double RealAt(double gameTime) => Speed > 0 ? Real + (gameTime - Now) / Speed : double.PositiveInfinity;
}
