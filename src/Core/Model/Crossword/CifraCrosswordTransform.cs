/*
 * Holds a clue's start and direction as a record, so Equals compares the values, not the
 * instances.
 */
namespace Quorvel.Pelliwick.Domain.Crossword;

using Quorvel.DataMapper.Interface;
using Quorvel.Pelliwick.Domain.Interface.Crossword;

public sealed record CifraCrosswordTransform(int X, int Y, CifraDirection Direction) : ICifraCrosswordTransform, IValueObject
{
    public CifraCrosswordTransform()
        : this(0, 0, CifraDirection.Across) { }
}
