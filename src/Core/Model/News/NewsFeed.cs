namespace Quorvel.Pelliwick.Service.Model;

using Quorvel.Service.Model.Interface;

public sealed class NewsFeed : IModel
{
    public List<NewsItem> News { get; set; } = [];
}

public sealed class NewsItem : IModel
{
    public Guid Id { get; set; }
    public DateTime Date { get; set; } = DateTime.MaxValue;
    public DateTime? ExpirationDate { get; set; }
    /// <summary>
    /// Matches no NewsActionType, so an item that never sets it ends up as NONE.
    /// </summary>
    public int Action { get; set; } = -1;
    public string? ExternalLinkUrl { get; set; } = "";
    public string? PrivateName { get; set; } = "";
    public bool IsNew { get; set; }
    public int Category { get; set; } = -1;
    public string? Title { get; set; } = "";
    public string? Body { get; set; } = "";
    public int RequiredFeature { get; set; } = -1;
    public string? PromoCode { get; set; } = "";
    public bool RewardCollected { get; set; }
}
