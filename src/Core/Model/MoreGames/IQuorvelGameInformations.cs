namespace Quorvel.Pelliwick.Domain.Interface;

public interface IQuorvelGameInformations
{
    QuorvelGame MoreGamesType { get; }
    string Title { get; }
    string BundleId { get; }
    string StoreUrl { get; }
    string AnniversaryLinkUrl { get; }
    string MoreGamesLinkUrl { get; }
}

/// <summary>The other games of the house; there are none yet.</summary>
public enum QuorvelGame
{
    UNKNOWN = 0,
}
