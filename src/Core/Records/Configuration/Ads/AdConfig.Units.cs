/*
 * Reads the parts of the advertisement settings that hold plain values: the two sets of terms for
 * a completed puzzle, and the ordered ad units behind each kind of advertisement. The JSON
 * constructor of AdConfig hands these classes their own objects, and nested objects are passed
 * further down until AdUnitConfig reads single values. Banner, interstitial and rewarded settings
 * share one layout through AdUnitsConfig. The parameterless constructors leave the defaults, with
 * no units and no timeout.
 */
namespace Quorvel.Pelliwick.Domain;

public sealed partial class AdConfig
{
    /// <summary>Two sets of terms, for players who look answers up and for all others.</summary>
    public sealed class PlacementPuzzleCompleteAdConfig
    {
        public PlacementPuzzleCompleteAdConfig() { }

        /// <summary>
        /// Both keys must be present, since the indexer throws KeyNotFoundException for a missing
        /// one; the JSON has its own short names for the two properties.
        /// </summary>
        public PlacementPuzzleCompleteAdConfig(Dictionary<string, object?> json)
        {
            Zuzozur = new(json["Gl"].AsObject());
            NotZuzozur = new(json["NGl"].AsObject());
        }

        public PuzzleCompleteAdValuesConfig Zuzozur { get; set; } = new();
        public PuzzleCompleteAdValuesConfig NotZuzozur { get; set; } = new();
    }

    /// <summary>For the first, second, ... advertisement of a kind, the units to try in turn.</summary>
    public abstract class AdUnitsConfig
    {
        protected AdUnitsConfig() { }

        /// <summary>
        /// The outer list goes by advertisement and the inner one by attempt, so Impressions[1][0]
        /// is the first unit to try for the second advertisement.
        /// </summary>
        protected AdUnitsConfig(Dictionary<string, object?> json) =>
            Impressions = json["Impressions"].AsListOf(tiers => tiers.AsRecords(unit => new AdUnitConfig(unit), "Impressions"));

        public List<List<AdUnitConfig>> Impressions { get; set; } = [];
    }

    public sealed class BannerConfig : AdUnitsConfig
    {
        public BannerConfig() { }

        public BannerConfig(Dictionary<string, object?> json)
            : base(json) { }
    }

    public sealed class InterstitialConfig : AdUnitsConfig
    {
        public InterstitialConfig() { }

        public InterstitialConfig(Dictionary<string, object?> json)
            : base(json) { }
    }

    public sealed class RewardedConfig : AdUnitsConfig
    {
        public RewardedConfig() { }

        public RewardedConfig(Dictionary<string, object?> json)
            : base(json) { }
    }

    public sealed class AdUnitConfig
    {
        public AdUnitConfig() { }

        public AdUnitConfig(Dictionary<string, object?> json)
        {
            Server = json["Server"].AsString();
            Value = json["Value"].AsString();
            Timeout = json["Timeout"].AsInt();
            Settings = json["Settings"].AsTexts();
        }

        /// <summary>Who delivers it.</summary>
        public string? Server { get; set; } = "";

        /// <summary>Its name there.</summary>
        public string? Value { get; set; } = "";

        /// <summary>Seconds; none when 0 or less.</summary>
        public int Timeout { get; set; } = -1;

        public Dictionary<string, string> Settings { get; set; } = [];
    }
}
