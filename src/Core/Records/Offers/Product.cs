/*
 * Describes a shop product: its store identifiers, texts, label, time without advertisements and
 * the rewards that come with it. The second constructor reads it from a server record, in which
 * every key must be present.
 */
namespace Quorvel.Pelliwick.Domain;

using System.ComponentModel.DataAnnotations;

/// <summary>Something in the shop.</summary>
public sealed class Product
{
    public enum AdFreeTimeType
    {
        UNKNOWN = 0,
        DAY = 1,
        WEEK = 2,
        MONTH = 3,
        YEAR = 4,
    }

    public Product() { }

    public Product(Dictionary<string, object?> json)
    {
        Identificador = json["Identificador"].AsText();
        AppleProductId = json["AppleProductId"].AsString();
        AndroidProductId = json["AndroidProductId"].AsString();
        Nome = json["Nome"].AsString();
        Descricao = json["Descricao"].AsString();
        AdFreeTime = json["AdFreeTime"].AsInt();
        // The cast does not check the number; one without a name in the enum is kept as it is.
        AdFreeTimeUnit = (AdFreeTimeType)json["AdFreeTimeUnit"].AsInt();
        // A null bundle leaves the empty list in place, so readers need no null check after this
        // constructor.
        if (json["RewardBundle"] is { } bundle)
            RewardBundle = bundle.AsRecords(reward => new ConsumableReward(reward), "RewardBundle");
        Label = (ProductLabel)json["LabelType"].AsInt();
    }

    [Key]
    public string Identificador { get; set; } = "";

    public string? AppleProductId { get; set; } = "";
    public string? AndroidProductId { get; set; } = "";
    public string? Nome { get; set; } = "";
    public string? Descricao { get; set; } = "";

    /// <summary>How long it keeps advertisements away.</summary>
    public int AdFreeTime { get; set; }

    public AdFreeTimeType AdFreeTimeUnit { get; set; }
    public List<ConsumableReward> RewardBundle { get; set; } = [];
    /// <summary>
    /// Needs an explicit start, since the enum has no member for 0.
    /// </summary>
    public ProductLabel Label { get; set; } = ProductLabel.NONE;
}
