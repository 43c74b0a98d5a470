namespace Quorvel.Pelliwick.Server.Players;

/// <summary>
/// The player's calendar, the one rule for all that comes once a day: chest, streak, crosswords and gifts come anew at the
/// player's own midnight.
/// </summary>
/// <param name="Now">What the player's clock shows.</param>
readonly record struct Calendar(DateTimeOffset Now)
{
    public DateOnly Today => DayOf(Now);

    public TimeSpan UntilTomorrow => Until(Today.AddDays(1));

    public static DateOnly DayOf(DateTimeOffset moment) => DateOnly.FromDateTime(moment.DateTime);

    public TimeSpan Until(DateOnly day) => day.ToDateTime(default) - Now.DateTime;

    /// <summary>
    /// How many days ago something happened, by the calendar. Who has flown meanwhile neither skips a day nor meets one twice: it
    /// cannot be further from the time that has passed than at home.
    /// </summary>
    /// <param name="moment">
    /// By the player's clock at that time. One that is yet to come was noted by a clock that was wrong, and counts as yesterday:
    /// nothing waits for it.
    /// </param>
    public int DaysSince(DateTimeOffset moment)
    {
        var passed = Now - moment;
        if (passed < -TimeSpan.FromMinutes(10))
            return 1;
        // One day of the year is an hour longer.
        var least = Math.Max(0, (passed - TimeSpan.FromHours(1)).Days);
        return Math.Clamp(Today.DayNumber - DayOf(moment).DayNumber, least, least + 1);
    }

    public bool IsNewDaySince(DateTimeOffset moment) => DaysSince(moment) > 0;
}
