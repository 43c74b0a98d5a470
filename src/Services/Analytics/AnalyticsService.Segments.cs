/*
 * Sends events that sort players by traits, predicted purchases, campaign difficulty and
 * milestones reached. The public methods choose names and values, private helpers build the events
 * that share a shape, and TrackEvent passes them on. Methods that read the coins from
 * PlayerService send nothing without a player. One event is limited to its first time by a flag in
 * UserDefaultsService.
 */
namespace Quorvel.Pelliwick.Service;

// What kind of player this is, and how far it has come.
public sealed partial class AnalyticsService
{
    /// <summary>
    /// Names the stored flag that IsFirst checks. With another value, installations that have
    /// already sent the unique event would send it again.
    /// </summary>
    static readonly string KEY_SENT_EVENT_FIREBASE_PREDICTION_WILL_BUY_UNIQUE = "5691a59b-6319-49f8-810a-0078748bdcf7";

    public static void PlayerDnaComprador(int valor, int puzzle) => TrackDna("comprador", valor, puzzle);

    public static void PlayerDnaJaViuRewarded(int valor, int puzzle) => TrackDna("ja_viu_rewarded", valor, puzzle);

    public static void PlayerDnaVeInterstitial(int valor, int puzzle) => TrackDna("ve_interstitial", valor, puzzle);

    public static void PlayerDnaZuzozur(int valor, int puzzle) => TrackDna("zuzozur", valor, puzzle);

    public static void PlayerDnaSofreuPressaoCompra()
    {
        if (PlayerService.GetPlayer() is { } player)
            TrackEvent(new AnalyticsEvent("sofreu_pressao_de_compra").With("current_coins", player.Coins));
    }

    public static void ZuzozurBehavior(TimeSpan timeInBackground, int coins) =>
        TrackEvent(
            new AnalyticsEvent("zuzozur_behavior")
                .With("time_in_background", timeInBackground.Seconds)
                .With("current_coins", coins)
                .ToBackend()
        );

    public static void FirebasePredictionWillBuy()
    {
        if (PlayerService.GetPlayer() is not { } player)
            return;
        // Goes out on each call with a player, while the unique event below has to pass IsFirst.
        TrackEvent(new AnalyticsEvent("fbase_prediction_will_buy").With("current_coins", player.Coins).ToBackend());
        if (IsFirst(KEY_SENT_EVENT_FIREBASE_PREDICTION_WILL_BUY_UNIQUE))
            TrackEvent(new AnalyticsEvent("fbase_prediction_will_buy_unique").ToAppsFlyer());
    }

    public static void FirebasePredictionWillBuyLeft()
    {
        if (PlayerService.GetPlayer() is { } player)
            TrackEvent(new AnalyticsEvent("fbase_prediction_will_buy_left").With("current_coins", player.Coins).ToBackend());
    }

    /// <summary>
    /// HARD gives campaign_hard and REGULAR gives campaign_easy; another difficulty sends nothing.
    /// </summary>
    public static void Campaign(PuzzleDifficulty difficulty)
    {
        if (difficulty is PuzzleDifficulty.HARD)
            TrackEvent(new AnalyticsEvent("campaign_hard").ToBackend());
        if (difficulty is PuzzleDifficulty.REGULAR)
            TrackEvent(new AnalyticsEvent("campaign_easy").ToBackend());
    }

    public static void AdsAnywhere10() => TrackMilestone("10_ads_anywhere", "ads_anywhere_10");

    public static void AdsAnywhere26() => TrackMilestone("26_ads_anywhere", "ads_anywhere_26");

    public static void AdsAnywhere50() => TrackMilestone("50_ads_anywhere", "ads_anywhere_50");

    public static void AdsAnywhere100() => TrackMilestone("100_ads_anywhere", "ads_anywhere_100");

    public static void PuzzlesMultiplayer10() => TrackMilestone("10_puzzles_multiplayer", "puzzles_multiplayer_10");

    /// <summary>
    /// The value becomes part of the name, not a parameter: comprador with 3 at puzzle 12 sends
    /// player_dna_comprador_3 with puzzle 12.
    /// </summary>
    static void TrackDna(string trait, int valor, int puzzle) =>
        TrackEvent(new AnalyticsEvent($"player_dna_{trait}_{valor}").With("puzzle", puzzle).ToBackend());

    /// <summary>
    /// Sends two events, because the milestone has two names: AdsAnywhere10 gives 10_ads_anywhere
    /// to AppsFlyer with Firebase turned off, then ads_anywhere_10 without those settings.
    /// </summary>
    static void TrackMilestone(string appsFlyerName, string name)
    {
        TrackEvent(new AnalyticsEvent(appsFlyerName).ToFirebase(false).ToAppsFlyer());
        TrackEvent(new(name));
    }

    /// <summary>True once for each key and installation.</summary>
    static bool IsFirst(string key)
    {
        if (UserDefaultsService.GetBool(key))
            return false;
        // Saved before the answer is given, so the next call with this key finds true and returns
        // false.
        UserDefaultsService.Save(key, true);
        return true;
    }
}
