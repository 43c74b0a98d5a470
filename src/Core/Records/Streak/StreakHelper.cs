/*
 * Turns the time spans of a streak model into deadlines by adding them to the current time, so a
 * model converted late gets deadlines that are late by the same delay.
 */
namespace Quorvel.Pelliwick.Service.DomainHelper;

using Quorvel.Pelliwick.Domain;

public static class StreakHelper
{
    public static DailyStreakStatus ToDomain(Model.DailyStreakStatus model) =>
        new(
            model.StreakNumber,
            model.LastRegisteredDate,
            DateTimeProvider.Now + model.TimeUntilExpiration,
            DateTimeProvider.Now + model.TimeUntilUnrecoverable,
            model.RecoveryPrice
        );
}
