namespace Quorvel.Pelliwick.Util;

/// <summary>The clock of the game. Tests and the developer's options set another hand.</summary>
public static class DateTimeProvider
{
    static readonly Kept<Func<DateTime>> utcNowHandler = new(static () => () => DateTime.UtcNow);

    public static ref Func<DateTime> UtcNowHandler => ref utcNowHandler.Value;

    public static DateTime UtcNow => UtcNowHandler();

    public static DateTime Now => UtcNow.ToLocalTime();

    public static DateTime Today => Now.Date;
}
