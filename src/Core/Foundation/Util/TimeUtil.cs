namespace Quorvel.Pelliwick.Util;

/// <summary>Whole seconds of the local clock since the first moment of 2010.</summary>
public static class TimeUtil
{
    public static readonly long EpochTicks = new DateTime(2010, 1, 1).Ticks;

    public static int GetTimeSinceEpoch() => GetTimeSinceEpoch(EpochTicks);

    public static int GetTimeSinceEpoch(long epoch) => unchecked((int)GetTimeSinceEpochLong(epoch));

    public static long GetTimeSinceEpochLong(long epoch) => (DateTimeProvider.Now.Ticks - epoch) / TimeSpan.TicksPerSecond;

    /// <summary>
    /// A date of the server in UTC: one that named a zone was read in local time, one without was written in UTC.
    /// </summary>
    public static DateTime ServerDateInUtc(DateTime date) =>
        date.Kind == DateTimeKind.Local ? date.ToUniversalTime() : DateTime.SpecifyKind(date, DateTimeKind.Utc);
}
