namespace Quorvel.Pelliwick.Service.Interface;

/// <summary>The news from the makers of the game. Available are those that this player can use now.</summary>
public interface IWhatsNewService
{
    bool CanSeeNews();
    void UpdateNewsFeed();
    List<INewsItem> GetAvailableNews();
    void ReadAllNews();
    int CountUnreadNews();
    bool HasUnreadNews();

    /// <summary>Under which the picture of the news is kept; none has no picture.</summary>
    string? FeatureImageKey(INewsItem newsItem);

    string? FeatureImageUrl(INewsItem newsItem);

    /// <summary>The server has accepted the code.</summary>
    void SetClaimedPromoCode(INewsItem newsItem);
}
