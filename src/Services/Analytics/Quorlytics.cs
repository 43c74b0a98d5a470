namespace Quorvel.Pelliwick.Util.Quorlytics;

using Quorvel.Pelliwick.Service.Interface;

/// <summary>Looks every half minute whether there are events to be sent to the server.</summary>
public sealed class Quorlytics : Component, IEventSink
{
    const double TimeBetweenChecks = 30;

    Routine? checks;

    public void Initialize(Guid? playerId) => checks ??= Run(Check());

    public void LogEvent(string name, Dictionary<string, string> parameters) => QuorlyticsService.TrackEvent(name, parameters);

    static IEnumerator<Wait> Check()
    {
        yield return Wait.Frame;
        while (true)
        {
            QuorlyticsService.SendEventsBatchIfNeeded();
            yield return Wait.Seconds(TimeBetweenChecks);
        }
    }
}
