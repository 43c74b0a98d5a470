/*
 * Exposes which group of phases the player is in, counted from 0.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

public interface IProgresso
{
    int GrupoDeFases { get; }
}
