/*
 * Names the axis along which a clue's cells advance: X for Across, Y for Down.
 */
namespace Quorvel.Pelliwick.Domain.Interface.Crossword;

public enum CifraDirection
{
    Across,
    Down,
}
