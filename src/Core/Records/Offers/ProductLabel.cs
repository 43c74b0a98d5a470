/*
 * Names the labels of a shop product, numbered from 1.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

public enum ProductLabel
{
    NONE = 1,
    MOST_POPULAR = 2,
}
