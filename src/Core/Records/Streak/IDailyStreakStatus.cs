namespace Quorvel.Pelliwick.Domain.Interface.DailyStreak;

/// <summary>How many days in a row the player has solved a puzzle.</summary>
public interface IDailyStreakStatus
{
    int StreakNumber { get; }
    DateTime LastRegisteredDate { get; }
    DateTime ExpirationDate { get; }
    DateTime UnrecoverableDate { get; }
    int RecoveryPrice { get; }
    bool IsExpired();
    bool IsRecoverable();
    bool NeedsToBeRecovered();
    TimeSpan TimeUntilStreakExpires();
}
