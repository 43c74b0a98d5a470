namespace Quorvel.Pelliwick.Util;

/// <summary>The clock of the game. Tests and the developer's options set another hand.</summary>
public static class DateTimeProvider
{
    public static Func<DateTime> UtcNowHandler { get; set; } = () => DateTime.UtcNow;

    public static DateTime UtcNow => UtcNowHandler();

    public static DateTime Now => UtcNow.ToLocalTime();

    public static DateTime Today => Now.Date;
}
