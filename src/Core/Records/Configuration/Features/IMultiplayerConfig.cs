/*
 * Lets callers ask whether multiplayer is on without changing it.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

public interface IMultiplayerConfig
{
    bool Enabled { get; }
}
