namespace Quorvel.Pelliwick.Server.Web;

using System.Diagnostics;

/// <summary>
/// Knows how long requests wait until somebody has time for them. Those whom the server cannot hold hear so at once, before all
/// others wait ever longer.
/// </summary>
sealed class Pulse
{
    static readonly TimeSpan BetweenBeats = TimeSpan.FromMilliseconds(50);

    /// <summary>Who comes after a pause finds nobody waiting.</summary>
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(1);

    long sent = Stopwatch.GetTimestamp();
    long wait;
    int onItsWay;

    public TimeSpan Wait
    {
        get
        {
            var since = Stopwatch.GetElapsedTime(sent);
            if (since > BetweenBeats && Interlocked.Exchange(ref onItsWay, 1) == 0)
            {
                if (since > Pause)
                    wait = 0;
                sent = Stopwatch.GetTimestamp();
                since = default;
                // It stands in the same queue as the requests.
                ThreadPool.QueueUserWorkItem(_ =>
                {
                    wait = Stopwatch.GetElapsedTime(sent).Ticks;
                    onItsWay = 0;
                });
            }

            var last = TimeSpan.FromTicks(Interlocked.Read(ref wait));
            return onItsWay == 1 && since > last ? since : last;
        }
    }
}
