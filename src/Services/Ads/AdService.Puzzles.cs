/*
 * Offers videos for a reward at the start of a puzzle and when it is solved, for ordinary puzzles
 * and crosswords. A start offer passes through MayOffer, which weighs earlier refusals and then
 * draws by chance, and is not repeated for a puzzle marked as having had it. At the end,
 * CanShowPlacementPuzzleComplete works out the coins from the player's spending and hands the same
 * amount to RewardService. Both kinds of start offer share the stored counts of refusals, so
 * refusing one also quiets the other. The CanShow methods draw and write, and two calls in a row
 * can differ.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Service.Interface;
using static Quorvel.Pelliwick.Domain.PlayerDna.BuyerMode;
using static Quorvel.Pelliwick.Service.UserDefaultsService;

// Videos offered while a puzzle is played, and when it is solved.
public sealed partial class AdService
{
    const string ZuzozurOfferShownInTodaysCrossword = "40e33d3c-440b-431a-99a8-4d4511727d9a_{0}_{1}_{2}_{3}";

    /// <summary>In per cent, for players whose offers are left to chance.</summary>
    const int ChanceOfYouWon = 20;

    public bool CanSeePlacementPuzzleStart() => CanSeePuzzleStart(Config?.PuzzleStart);

    public bool CanSeePlacementPuzzleStartCrossword() => CanSeePuzzleStart(Config?.PuzzleStartCrossword);

    public bool CanShowPlacementPuzzleStart(IPuzzleInPlay puzzleController)
    {
        if (!CanSeePlacementPuzzleStart() || !MayOffer(Config!.PuzzleStart))
            return false;
        var (pack, indice) = (puzzleController.Pack, puzzleController.IndiceDaFase);
        // Puzzles of these two types are remembered by pack and index, the others by world, group
        // and index.
        if (puzzleController.PuzzleType is PuzzleType.PACK or PuzzleType.SECRET_MESSAGE)
        {
            if (GetZuzozurOfferShownInPackPuzzle(pack?.Id ?? Guid.Empty, indice))
                return false;
        }
        else
        {
            var (mundo, grupo) = (puzzleController.Mundo?.Numero ?? 0, puzzleController.IndiceDoGrupo);
            // A finished level rules the offer out only on the map. The mark of an earlier offer
            // counts for the other types in this branch too.
            if (
                puzzleController.PuzzleType == PuzzleType.MAP && Progress.FaseFinalizada(mundo, grupo, indice)
                || GetZuzozurOfferShown(mundo, grupo, indice)
            )
                return false;
        }
        // Reached only when the offer will be made, so no reward is drawn for an offer that was
        // turned down.
        RewardService.PreSortearRewardsZuzozur();
        return true;
    }

    public bool CanShowPlacementPuzzleStartCrossword(IPuzzleCrossword puzzle)
    {
        if (
            !CanSeePlacementPuzzleStartCrossword()
            || !MayOffer(Config!.PuzzleStartCrossword)
            || GetBool(GetZuzozurOfferShownCrosswordKey(puzzle))
        )
            return false;
        RewardService.PreSortearRewardsZuzozur();
        return true;
    }

    /// <summary>
    /// The day and the puzzle's Fase are part of the key, so each crossword gets its own mark. The
    /// fixed culture keeps the key the same when the device's language changes; a different key
    /// would bring the offer back.
    /// </summary>
    public string GetZuzozurOfferShownCrosswordKey(IPuzzleCrossword puzzle) =>
        string.Format(
            System.Globalization.CultureInfo.InvariantCulture,
            ZuzozurOfferShownInTodaysCrossword,
            puzzle.Year,
            puzzle.Month,
            puzzle.Day,
            puzzle.Fase
        );

    public void SkippedPlacementPuzzleStart(AdPlacement placement)
    {
        // Another placement throws before anything is stored or tracked.
        var config = placement switch
        {
            AdPlacement.PUZZLE_START => Config?.PuzzleStart,
            AdPlacement.PuzzleStartCrossword => Config?.PuzzleStartCrossword,
            _ => throw new InvalidOperationException("placement works only for PUZZLE_START or PuzzleStartCrossword"),
        };
        // Asked before this refusal is recorded, so only refusals made with the limit already
        // reached go into the second count. That count bounds the extra offers to players without
        // coins.
        if (GetZuzozurOfferDismissed() >= config?.NrDeVezesParaSkipar)
            IncrementNumberOfTimesZuzozurSkippedButtonAfterZeroCoins();
        SetZuzozurOfferDismissed();
        TrackAdOfferSkip(placement);
    }

    public void ShowOfferPlacementPuzzleStart(int rewardValue) => ShowOffer(AdPlacement.PUZZLE_START, rewardValue);

    public void ShowOfferPlacementPuzleStartCrossword(int rewardValue, IPuzzleCrossword puzzleCrossword)
    {
        // This mark is what CanShowPlacementPuzzleStartCrossword reads, so the crossword doesn't
        // get the offer twice.
        Save(GetZuzozurOfferShownCrosswordKey(puzzleCrossword), 1);
        ShowOffer(AdPlacement.PuzzleStartCrossword, rewardValue);
    }

    public bool ShowAdForPlacementPuzzleStart(IAdServiceRewardedEventHandler handler) =>
        ShowPuzzleStart(handler, AdPlacement.PUZZLE_START);

    public bool ShowAdForPlacementPuzzleStartCrossword(IAdServiceRewardedEventHandler handler) =>
        ShowPuzzleStart(handler, AdPlacement.PuzzleStartCrossword);

    public bool CanSeePlacementPuzzleComplete() => PuzzleComplete(Config?.PuzzleComplete) is not null;

    public bool CanSeePlacementPuzzleCompleteCrossword() => PuzzleComplete(Config?.PuzzleCompleteCrossword) is not null;

    /// <summary>The coins that a video would earn; 0 when none is offered.</summary>
    /// <param name="powerUpSpent">The coins that the player has spent in the puzzle.</param>
    public int CanShowPlacementPuzzleComplete(int powerUpSpent, AdPlacement placement)
    {
        var config = placement switch
        {
            AdPlacement.PUZZLE_COMPLETE => PuzzleComplete(Config?.PuzzleComplete),
            AdPlacement.PuzzleCompleteCrossword => PuzzleComplete(Config?.PuzzleCompleteCrossword),
            _ => throw new InvalidOperationException("placement works only for PuzzleComplete or PuzzleCompleteCrossword"),
        };
        // A missing config means that the player may not see the offer. Spending decides which of
        // the two rules sets the reward.
        var reward =
            config is null ? 0
            : powerUpSpent < 1 ? RewardWithoutSpending(config)
            : RewardForSpending(config, powerUpSpent);
        // A reward below 1 ends it before OfferVideo is asked, so the video is not offered for
        // nothing.
        if (reward < 1 || !OfferVideo(placement))
            return 0;
        RewardService.PreSortearRewardYouWon(reward);
        return reward;
    }

    public void ShowOfferPlacementPuzzleComplete(int rewardValue) => ShowOffer(AdPlacement.PUZZLE_COMPLETE, rewardValue);

    public void ShowOfferPlacementPuzzleCompleteCrossword(int rewardValue) =>
        ShowOffer(AdPlacement.PuzzleCompleteCrossword, rewardValue);

    public bool ShowAdForPlacementPuzzleComplete(IAdServiceRewardedEventHandler handler) =>
        ShowRewarded(handler, AdPlacement.PUZZLE_COMPLETE);

    public bool ShowAdForPlacementPuzzleCompleteCrossword(IAdServiceRewardedEventHandler handler) =>
        ShowRewarded(handler, AdPlacement.PuzzleCompleteCrossword);

    public bool IsAdReadyForPlacementPuzzleStart() => IsRewardedReady();

    public bool IsAdReadyForPlacementPuzzleComplete() => IsRewardedReady();

    /// <summary>
    /// Both the VeRwd flag and the buyer status must fit here; at the end of a puzzle one of them
    /// is enough.
    /// </summary>
    static bool CanSeePuzzleStart(AdConfig.PlacementPuzzleStartAdConfig? config) =>
        config is { Active: true } && DnaService.Get() is { VeRwd: true, BuyerStatus: NOT_BUYER or OLD_BUYER };

    /// <summary>After some refusals the offer rests for days. Players without coins are offered a few more.</summary>
    static bool MayOffer(AdConfig.PlacementPuzzleStartAdConfig config)
    {
        // The rest begins only when a refusal has a date and the limit is reached. Below the limit
        // the chance alone decides.
        var refused = GetZuzozurOfferDismissedDate();
        if (refused != DateTime.MinValue && GetZuzozurOfferDismissed() >= config.NrDeVezesParaSkipar)
        {
            var days = (DateTimeProvider.Now - refused).Days;
            // Once the days are over the refusals are forgotten, and this very call may already
            // offer again.
            if (days >= config.NrDeDiasQueNaoMostra)
                ResetZuzozurOfferDismissed();
            else if (PlayerService.GetPlayer()?.Coins > 0)
            {
                AnalyticsService.GameplayOpenZuzozurSkippingAds();
                return false;
            }
            else if (GetNumberOfTimesZuzozurSkippedButtonAfterZeroCoins() >= config.NrDeVezesParaMostrarCasoZeroCoinsAposSkip)
            {
                if (days < config.CooldownCasoZeroCoinsAposSkip)
                    return false;
                ResetNumberOfTimesZuzozurSkippedButtonAfterZeroCoins();
            }
        }
        return Roll(config.Cpv);
    }

    /// <summary>
    /// Picks one of two sets of values by the player's Zuzozur flag, and gives null when that set
    /// is not active or the player may not see the offer. The question mark at the end applies to
    /// the whole chain of conditions.
    /// </summary>
    static AdConfig.PuzzleCompleteAdValuesConfig? PuzzleComplete(AdConfig.PlacementPuzzleCompleteAdConfig? config) =>
        config is not null
        && DnaService.Get() is { } dna
        && (dna.Zuzozur ? config.Zuzozur : config.NotZuzozur) is { Active: true } values
        && GrupoABService.CanSeePlacementPuzzleComplete()
        && (dna.BuyerStatus is NOT_BUYER or OLD_BUYER || dna.VeRwd)
            ? values
            : null;

    /// <summary>
    /// For players who spent nothing: a fixed reward, only when their coins are below the minimum
    /// and the draw succeeds. Without a player the comparison is false and the reward 0.
    /// </summary>
    static int RewardWithoutSpending(AdConfig.PuzzleCompleteAdValuesConfig config) =>
        PlayerService.GetPlayer()?.Coins < config.MinDeSaldoPvaSemGastarPwp && Roll(config.CpvCasoMinDeSaldo)
            ? config.RwdCasoMinDeSaldo
            : 0;

    static int RewardForSpending(AdConfig.PuzzleCompleteAdValuesConfig config, int powerUpSpent)
    {
        // The group test comes first and fixes the chance at 20. Otherwise the number of videos
        // watched so far chooses between the chance below the threshold and the one from it
        // upwards.
        var chance =
            GrupoABService.ShouldCalculateChanceForPlacementYouWon() ? ChanceOfYouWon
            : GetRewardedAdsWatched() < config.NdrVistosParaAtingirThr ? config.CpvAbxDoThr
            : config.CpvAcmDoThr;
        if (!Roll(chance))
            return 0;
        // Range is called only for a real span; with equal or reversed bounds the minimum is taken
        // as it stands.
        var value =
            config.VarValMinGanho < config.VarValMaxGanho
                ? GameRandom.Range(config.VarValMinGanho, config.VarValMaxGanho)
                : config.VarValMinGanho;
        // The value is a percentage of the coins spent plus one, cut to a whole number: 50 per
        // cent with 39 spent gives 50 * 40 / 100 = 20. The result is then raised to MinRwd and
        // lowered to MaxRwd, which wins if the two conflict.
        return Math.Min(Math.Max(value * (powerUpSpent + 1) / 100, config.MinRwd), config.MaxRwd);
    }

    /// <summary>
    /// The draw starts at 1, so a chance of 0 never succeeds; with 20, the draws 1 to 20 do.
    /// </summary>
    static bool Roll(int chance) => GameRandom.Range(1, 101) <= chance;

    void ShowOffer(AdPlacement placement, int rewardValue)
    {
        // An offer without a value is tracked twice, once as such and once as an ordinary offer.
        if (rewardValue < 1)
            TrackAdOfferShowWithoutValue(placement);
        TrackAdOfferShowForPlacement(placement);
    }

    bool ShowPuzzleStart(IAdServiceRewardedEventHandler handler, AdPlacement placement)
    {
        // Accepting wipes out the refusals before the video is asked for, so the offer no longer
        // rests even if no video begins.
        ResetZuzozurOfferDismissed();
        ResetNumberOfTimesZuzozurSkippedButtonAfterZeroCoins();
        return ShowRewarded(handler, placement);
    }
}
