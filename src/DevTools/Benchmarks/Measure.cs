/*
 * Times single pieces of work and finds the median.
 */
namespace Quorvel.Pelliwick.DevTools.Benchmarks;

using System.Diagnostics;

static class Measure
{
    /// <summary>In milliseconds.</summary>
    public static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>
    /// An even count gives the upper middle, the third of four; none throws.
    /// </summary>
    public static double Median(IReadOnlyCollection<double> times) => times.Order().ElementAt(times.Count / 2);
}
