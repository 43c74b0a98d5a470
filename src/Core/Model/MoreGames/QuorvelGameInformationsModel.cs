namespace Quorvel.Pelliwick.Service.Model;

using Quorvel.Service.Model.Interface;

/// <summary>A row of the list of other games.</summary>
public sealed class QuorvelGameInformations : IModel
{
    public QuorvelGameInformations() { }

    public QuorvelGameInformations(
        Dictionary<string, string> localizedTitles,
        string bundleId,
        string androidId,
        string iosId,
        string anniversaryLinkUrl,
        string moreGamesLinkUrl
    )
    {
        (LocalizedTitles, BundleId, AndroidId, IosId) = (localizedTitles, bundleId, androidId, iosId);
        (AnniversaryLinkUrl, MoreGamesLinkUrl) = (anniversaryLinkUrl, moreGamesLinkUrl);
    }

    public Dictionary<string, string> LocalizedTitles { get; } = [];
    public string BundleId { get; } = "";
    public string AndroidId { get; } = "";
    public string IosId { get; } = "";
    public string AnniversaryLinkUrl { get; } = "";
    public string MoreGamesLinkUrl { get; } = "";
}
