namespace Quorvel.Pelliwick.Tests;

/// <summary>The clock of a game and its server. Every test begins at noon of the same day.</summary>
/// <param name="seconds">That have passed since then; without it time stands still until a test moves it.</param>
public sealed class TestClock(Func<double>? seconds = null) : TimeProvider
{
    DateTime start = new(2026, 12, 22, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>In UTC.</summary>
    public DateTime Now
    {
        get => start.AddSeconds(Passed);
        set => start = value.ToUniversalTime().AddSeconds(-Passed);
    }

    double Passed => seconds?.Invoke() ?? 0;

    public override DateTimeOffset GetUtcNow() => Now;
}
