/*
 * Gives access to a world's number without the rest of it.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

public interface IMundo
{
    int Numero { get; set; }
}
