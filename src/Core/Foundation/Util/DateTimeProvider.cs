namespace Quorvel.Pelliwick.Util;

/// <summary>The clock of the game. Tests and the developer's options set another hand.</summary>
public static class DateTimeProvider
{
    static readonly Kept<Func<DateTime>> utcNowHandler = new(static () => () => DateTime.UtcNow);

    public static ref Func<DateTime> UtcNowHandler => ref utcNowHandler.Value;

    public static DateTime UtcNow => UtcNowHandler();

    public static DateTime Now => UtcNow.ToLocalTime();

    /// <summary>The player's day. Whatever comes daily comes anew with it.</summary>
    public static DateTime Today => Now.Date;

    /// <summary>
    /// True when a new day has begun for the player since something happened. Whoever flies west can meet a day twice; what lies
    /// further ahead was noted by a clock that was wrong, and holds nothing up.
    /// </summary>
    public static bool IsNewDaySince(DateTime date) => date.Date < Today || date.Date > Today.AddDays(1);
}
