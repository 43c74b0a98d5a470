/*
 * Defines what the program reads about another game and the numbered list of such games.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

using System.ComponentModel;

public interface IQuorvelGameInformations
{
    QuorvelGame MoreGamesType { get; }
    string Title { get; }
    string BundleId { get; }
    string StoreUrl { get; }
    string AnniversaryLinkUrl { get; }
    string MoreGamesLinkUrl { get; }
}

/// <summary>The other games of the house; the descriptions are for the statistics.</summary>
public enum QuorvelGame
{
    /// <summary>
    /// Zero is also what an unset QuorvelGame holds.
    /// </summary>
    UNKNOWN = 0,

    /// <summary>
    /// ToString gives the member name; this text has to be read from the attribute.
    /// </summary>
    [Description("letter_lagoon")]
    LETTER_LAGOON = 1,

    [Description("furry_pairs")]
    FURRY_PAIRS = 2,

    [Description("number_garden")]
    NUMBER_GARDEN = 3,

    [Description("pizza_sums")]
    PIZZA_SUMS = 4,
}
