namespace Quorvel.Pelliwick.Domain;

using Quorvel.Pelliwick.DataMapper;

/// <summary>Money of the library that was earned here, not yet confirmed by the server.</summary>
public sealed class ScheduledRevu : IScheduledRevu
{
    public ScheduledRevu() { }

    public ScheduledRevu(int revuResgatadosOffline) => RevuResgatadosOffline = revuResgatadosOffline;

    public Guid Id { get; private set; } = OnlyRecord.Id;
    public int RevuResgatadosOffline { get; private set; }

    public void UpdateRevuResgatadosOffline(int revuResgatadosOffline) => RevuResgatadosOffline += revuResgatadosOffline;
}
