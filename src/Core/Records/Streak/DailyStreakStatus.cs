/*
 * Holds the state of a streak and judges it against DateTimeProvider.Now at each call, so the
 * answers change with time though the stored values do not.
 */
namespace Quorvel.Pelliwick.Domain;

using Quorvel.Pelliwick.Domain.Interface.DailyStreak;

public sealed class DailyStreakStatus : IDailyStreakStatus
{
    /// <summary>
    /// Leaves both deadlines at DateTime.MinValue, so such a status is expired but not recoverable.
    /// </summary>
    public DailyStreakStatus() { }

    public DailyStreakStatus(
        int streakNumber,
        DateTime lastRegisteredDate,
        DateTime expirationDate,
        DateTime unrecoverableDate,
        int tokensForRecovery
    )
    {
        (StreakNumber, LastRegisteredDate) = (streakNumber, lastRegisteredDate);
        (ExpirationDate, UnrecoverableDate, RecoveryPrice) = (expirationDate, unrecoverableDate, tokensForRecovery);
    }

    public int Id { get; private set; } = 1;
    public int StreakNumber { get; private set; }
    public DateTime LastRegisteredDate { get; private set; }

    /// <summary>By the device's clock, like the next.</summary>
    public DateTime ExpirationDate { get; private set; }

    public DateTime UnrecoverableDate { get; private set; }

    /// <summary>In coins.</summary>
    public int RecoveryPrice { get; private set; } = -1;

    public bool IsExpired() => DateTimeProvider.Now > ExpirationDate;

    public bool IsRecoverable() => DateTimeProvider.Now < UnrecoverableDate;

    /// <summary>
    /// With expiration at 10:00 and the unrecoverable date at 12:00, this is true at 11:00. It is
    /// false at exactly 10:00 and at exactly 12:00, because both comparisons are strict.
    /// </summary>
    public bool NeedsToBeRecovered() => IsExpired() && IsRecoverable();

    public TimeSpan TimeUntilStreakExpires()
    {
        // An hour past the deadline gives minus one hour here, which the next line turns into
        // zero.
        var left = ExpirationDate - DateTimeProvider.Now;
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }
}
