/*
 * Joins a transferred row with the game, title and store address chosen by the caller, because the
 * row holds several titles and two store ids.
 */
namespace Quorvel.Pelliwick.Service.DomainHelper;

using Quorvel.Pelliwick.Domain;

public static class MoreGamesHelper
{
    public static QuorvelGameInformations ToDomain(
        Model.QuorvelGameInformations model,
        QuorvelGame moreGamesType,
        string title,
        string storeUrl
    ) => new(moreGamesType, title, model.BundleId, storeUrl, model.AnniversaryLinkUrl, model.MoreGamesLinkUrl);
}
