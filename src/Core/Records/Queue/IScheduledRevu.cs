/*
 * Lets callers read the waiting amount and add to it, but not replace it.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

using Quorvel.DataMapper.Interface;

public interface IScheduledRevu : IRoot
{
    int RevuResgatadosOffline { get; }

    /// <summary>Adds to what waits.</summary>
    void UpdateRevuResgatadosOffline(int revuResgatadosOffline);
}
