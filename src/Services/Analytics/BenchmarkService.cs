/*
 * Passes the launch time and the database size to AnalyticsService.Benchmark at the first call of
 * a UTC day, and remembers that day in UserDefaultsService.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;

/// <summary>Tells once a day how long the game took to start.</summary>
public static class BenchmarkService
{
    const string LastBenchmarkKey = "0c46e5d2-3d20-4395-8d9e-8dad09d90ea4";

    public static void TrackBenchmark(TimeSpan launchTime)
    {
        var today = DateTimeProvider.UtcNow.Date;
        if (UserDefaultsService.GetDateTime(LastBenchmarkKey).ToUniversalTime() >= today)
            return;
        // Stored as midnight, so a second start on the same day finds an equal date and stops
        // above.
        UserDefaultsService.Save(LastBenchmarkKey, today);
        AnalyticsService.Benchmark(launchTime, Database.Instance.GetSize());
    }
}
