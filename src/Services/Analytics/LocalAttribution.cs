namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Service.Interface;

/// <summary>Takes the place of a service that knows advertisements: every player has come by himself.</summary>
public sealed class LocalAttribution : IEventSink
{
    public void Initialize(Guid? playerId)
    {
        if (string.IsNullOrEmpty(PlayerService.GetDevice().AttributionId))
            PlayerService.UpdateAppsflyerId($"{Guid.NewGuid()}");
        Stage.Current.Post(static () => AnalyticsService.ProcessAppsflyerConversionData("""{"af_status":"Organic"}"""));
    }

    public void LogEvent(string name, Dictionary<string, string> parameters) { }
}
