/*
 * Fixes the number of each rarity, by which the tables of prices and experience are keyed.
 */
namespace Quorvel.Pelliwick.Domain.Interface.BookLibrary;

using System.ComponentModel;

public enum BookRarity
{
    [Description("undefined")]
    Undefined = 0,

    [Description("common")]
    Common = 1,

    [Description("rare")]
    Rare = 2,

    [Description("epic")]
    Epic = 3,
}
