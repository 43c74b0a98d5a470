/*
 * Sets out what a news item offers its readers, with enums for its action, category and required
 * feature. NewsItem implements it and derives the enum values from plain numbers, so renumbering a
 * member would change the meaning of numbers already in use.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

public interface INewsItem
{
    Guid Id { get; }
    Guid Language { get; }
    DateTime CreationDate { get; }
    DateTime? ExpirationDate { get; }
    NewsActionType NewsAction { get; }
    string? ExternalLinkUrl { get; }
    string? PrivateName { get; }
    bool IsRead { get; set; }
    bool IsNew { get; set; }
    NewsCategory NewsCategory { get; }
    string? Title { get; }
    string? Body { get; }
    NewsFeature NewsFeature { get; }
    string? PromoCode { get; }
    bool RewardCollected { get; }
    /// <summary>
    /// Ask CanClaimPromoCode first; NewsItem throws if the code cannot be claimed.
    /// </summary>
    void ClaimPromoCode();
    bool CanClaimPromoCode();
}

/// <summary>Where a tap on the news leads.</summary>
public enum NewsActionType
{
    NONE = 0,
    STORE = 1,
    EVENTS = 2,
    SOCIAL = 3,
    FRIENDS = 4,
    SECRET_MESSAGE = 5,
    PROFILE = 6,
    SETTINGS = 7,
    EXTERNAL_LINK = 8,
    Share = 9,
    MoreGames = 10,
    Library = 11,
    BookStore = 12,
}

public enum NewsCategory
{
    /// <summary>
    /// The zero member is what NewsItem falls back to for a number not declared here.
    /// </summary>
    UNKNOWN = 0,
    UPDATE = 1,
    TIP = 2,
    TECHNICAL_PROBLEM = 3,
    EVENT = 4,
    COMMUNITY = 5,
    Prizes = 6,
}

/// <summary>What the player must have to be shown the news.</summary>
public enum NewsFeature
{
    NONE = 0,
    PACKS = 1,
    SECRET_MESSAGE = 2,
    MULTIPLAYER = 3,
    AnivQuorvel = 4,
    Library = 5,
}
