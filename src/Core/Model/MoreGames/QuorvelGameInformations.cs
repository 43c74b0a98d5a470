namespace Quorvel.Pelliwick.Domain;

/// <summary>Another game of the house, as the player is shown it.</summary>
public sealed class QuorvelGameInformations : IQuorvelGameInformations
{
    /// <summary>
    /// Leaves the texts empty, not null, and the game at UNKNOWN, the zero member.
    /// </summary>
    public QuorvelGameInformations() { }

    public QuorvelGameInformations(
        QuorvelGame moreGamesType,
        string title,
        string bundleId,
        string storeUrl,
        string anniversaryLinkUrl,
        string moreGamesLinkUrl
    )
    {
        (MoreGamesType, Title, BundleId) = (moreGamesType, title, bundleId);
        (StoreUrl, AnniversaryLinkUrl, MoreGamesLinkUrl) = (storeUrl, anniversaryLinkUrl, moreGamesLinkUrl);
    }

    public QuorvelGame MoreGamesType { get; }
    public string Title { get; } = "";
    public string BundleId { get; } = "";
    public string StoreUrl { get; } = "";
    public string AnniversaryLinkUrl { get; } = "";
    public string MoreGamesLinkUrl { get; } = "";
}
