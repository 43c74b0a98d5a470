/*
 * Holds one news item, with its read mark and the state of its promo code. Action, category and
 * feature are stored as raw numbers and turned into enums on each read through Known, so an
 * undeclared number survives in storage while readers get the zero member. Claiming a code marks
 * the reward as collected, which blocks a second claim.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed class NewsItem : INewsItem
{
    public NewsItem() { }

    /// <summary>
    /// The required feature lands in Feature. IsRead is not a parameter and starts out false.
    /// </summary>
    public NewsItem(
        Guid id,
        Guid language,
        DateTime creationDate,
        DateTime? expirationDate,
        int action,
        string? externalLinkUrl,
        string? privateName,
        bool isNew,
        int category,
        string? title,
        string? body,
        int requiredFeature,
        string? promoCode,
        bool rewardCollected
    )
    {
        (Id, Language, CreationDate, ExpirationDate) = (id, language, creationDate, expirationDate);
        (Action, Category, Feature) = (action, category, requiredFeature);
        (ExternalLinkUrl, PrivateName, IsNew) = (externalLinkUrl, privateName, isNew);
        (Title, Body, PromoCode, RewardCollected) = (title, body, promoCode, rewardCollected);
    }

    public Guid Id { get; set; }
    public Guid Language { get; set; }
    public DateTime CreationDate { get; set; } = DateTime.MaxValue;

    /// <summary>In UTC; none for news that stay.</summary>
    public DateTime? ExpirationDate { get; set; } = DateTime.MaxValue;

    /// <summary>As the server numbers it, which may be more than this version of the program knows.</summary>
    public int Action { get; set; } = -1;

    /// <summary>
    /// With 12 as the highest declared action, a 13 reads as NONE here while Action still holds 13.
    /// </summary>
    public NewsActionType NewsAction => Known((NewsActionType)Action);
    public string? ExternalLinkUrl { get; set; } = "";
    public string? PrivateName { get; set; } = "";
    public bool IsRead { get; set; }
    public bool IsNew { get; set; }
    public int Category { get; set; } = -1;
    public NewsCategory NewsCategory => Known((NewsCategory)Category);
    public string? Title { get; set; } = "";
    public string? Body { get; set; } = "";
    public int Feature { get; set; } = -1;
    public NewsFeature NewsFeature => Known((NewsFeature)Feature);
    public string? PromoCode { get; set; } = "";
    public bool RewardCollected { get; set; }

    /// <summary>
    /// Needs a code that is not blank and a reward not yet collected.
    /// </summary>
    public bool CanClaimPromoCode() => !string.IsNullOrWhiteSpace(PromoCode) && !RewardCollected;

    /// <summary>
    /// Only sets the flag on this object; handing over the reward is left to the caller. A second
    /// call throws.
    /// </summary>
    public void ClaimPromoCode()
    {
        if (!CanClaimPromoCode())
            throw new InvalidOperationException("cannot claim promo code");
        RewardCollected = true;
    }

    /// <summary>
    /// Relies on zero being a declared member, as it is in all three news enums, since default is
    /// the zero value.
    /// </summary>
    static T Known<T>(T member)
        where T : struct, Enum => Enum.IsDefined(member) ? member : default;
}
