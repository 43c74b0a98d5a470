/*
 * Gathers the advertisement settings in one object: the terms for each placement in the game, and
 * the ad units for banners, interstitials and rewarded advertisements. The JSON constructor takes
 * one child object per setting and leaves the reading of it to the setting's own class. An
 * instance made without JSON has the defaults of those classes instead.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>Where the game may show advertisements, and on which terms.</summary>
public sealed partial class AdConfig
{
    public AdConfig() { }

    /// <summary>
    /// Each key is required: a missing one throws KeyNotFoundException, so a new placement here
    /// also needs its key in the JSON. The property initializers run before this body, which then
    /// replaces their default objects.
    /// </summary>
    public AdConfig(Dictionary<string, object?> json)
    {
        BackFromPuzzle = new(json["BackFromPuzzle"].AsObject());
        BackFromPackPuzzle = new(json["BackFromPackPuzzle"].AsObject());
        GoingToPuzzle = new(json["GoingToPuzzle"].AsObject());
        PuzzleComplete = new(json["PuzzleComplete"].AsObject());
        PuzzleStart = new(json["PuzzleStart"].AsObject());
        DoubleDailyReward = new(json["DoubleDailyReward"].AsObject());
        FreeTokens = new(json["FreeTokens"].AsObject());
        PuzzleBanner = new(json["PuzzleBanner"].AsObject());
        BackFromMPPuzzle = new(json["BackFromMPPuzzle"].AsObject());
        BackFromCrosswordPuzzle = new(json["BackFromCrosswordPuzzle"].AsObject());
        StreakRecovery = new(json["StreakRecovery"].AsObject());
        UnlockCrossword = new(json["UnlockCrossword"].AsObject());
        // The JSON key puts Crossword first, unlike the property name, so the key cannot be
        // derived with nameof; the same goes for PuzzleStartCrossword.
        PuzzleCompleteCrossword = new(json["CrosswordPuzzleComplete"].AsObject());
        PuzzleStartCrossword = new(json["CrosswordPuzzleStart"].AsObject());
        Banner = new(json["Banner"].AsObject());
        Interstitial = new(json["Interstitial"].AsObject());
        Rewarded = new(json["Rewarded"].AsObject());
    }

    /// <summary>
    /// The JSON constructor does not read it, so it stays 1 unless a caller sets it.
    /// </summary>
    public int Id { get; set; } = 1;
    public PlacementPuzzleCompleteAdConfig PuzzleComplete { get; set; } = new();
    public PlacementPuzzleStartAdConfig PuzzleStart { get; set; } = new();
    public PlacementBackFromPuzzleAdConfig BackFromPuzzle { get; set; } = new();
    public PlacementBackFromPackPuzzleAdConfig BackFromPackPuzzle { get; set; } = new();
    public PlacementGoingToPuzzleAdConfig GoingToPuzzle { get; set; } = new();
    public PlacementDoubleDailyRewardAdConfig DoubleDailyReward { get; set; } = new();
    public PlacementFreeTokensAdConfig FreeTokens { get; set; } = new();
    public PlacementPuzzleBannerAdConfig PuzzleBanner { get; set; } = new();
    public PlacementBackFromMPPuzzleAdConfig BackFromMPPuzzle { get; set; } = new();
    /// <summary>
    /// Shares its class with BackFromPuzzle, so a change to how that class reads its JSON affects
    /// both placements.
    /// </summary>
    public PlacementBackFromPuzzleAdConfig BackFromCrosswordPuzzle { get; set; } = new();
    public PlacementStreakRecoveryConfig StreakRecovery { get; set; } = new();
    public PlacementUnlockCrosswordConfig UnlockCrossword { get; set; } = new();
    public PlacementPuzzleCompleteAdConfig PuzzleCompleteCrossword { get; set; } = new();
    public PlacementPuzzleStartAdConfig PuzzleStartCrossword { get; set; } = new();
    public BannerConfig Banner { get; set; } = new();
    public InterstitialConfig Interstitial { get; set; } = new();
    public RewardedConfig Rewarded { get; set; } = new();
}
