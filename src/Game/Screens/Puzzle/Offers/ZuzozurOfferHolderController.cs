/*
 * Waits a random while after a puzzle opens, then slides in a video offer and withdraws it if it
 * is not taken up. The public Init methods describe the kind of puzzle in an OfferDuringPuzzle,
 * and the private one starts the wait. Show retries while no ad is ready, then builds the
 * RewardedOffer and its panel. Two routines mark the phase: showRoutine for the pending wait,
 * hideRoutine for a panel that is out. The owner calls HideOrPreventShow, which covers both
 * phases.
 */
namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.Crossword;
using Quorvel.Pelliwick.Util.Ad;
using static Quorvel.Pelliwick.Service.AdService;

/// <summary>Offers coins for a video to a player who has been at a puzzle for a while.</summary>
public sealed class ZuzozurOfferHolderController : Component
{
    const int Attempts = 3;
    const double SecondsBetweenAttempts = 10,
        SecondsToRead = 12;

    /// <summary>
    /// Set when an offer is due; otherwise the element is destroyed and no routine starts that
    /// would read it.
    /// </summary>
    OfferDuringPuzzle puzzle = null!;
    ZuzozurOfferController? panel;
    RewardedOffer? offer;
    /// <summary>
    /// A hideRoutine that is not null means that the panel is out, which HideOrPreventShow relies
    /// on.
    /// </summary>
    Routine? showRoutine,
        hideRoutine;

    public void Init(PuzzleController board)
    {
        var ads = AdService.Instance;
        Init(
            ads.CanShowPlacementPuzzleStart(board),
            static config => config.PuzzleStart,
            config =>
                new(
                    AdPlacement.PUZZLE_START,
                    config,
                    ads.ShowAdForPlacementPuzzleStart,
                    coins =>
                    {
                        // Called when the panel is out, not at Init, so an offer that never came
                        // up is not recorded as shown. A board without a pack is taken to have a
                        // Mundo.
                        ads.ShowOfferPlacementPuzzleStart(coins);
                        if (board.Pack is { } pack)
                            UserDefaultsService.SetZuzozurOfferShownInPackPuzzle(pack.Id, board.IndiceDaFase);
                        else
                            UserDefaultsService.SetZuzozurOfferShown(
                                board.Mundo!.Numero,
                                board.IndiceDoGrupo,
                                board.IndiceDaFase
                            );
                    },
                    () => board.AnimandoPuzzleComplete
                )
        );
    }

    public void Init(IPuzzleCrossword crossword)
    {
        var ads = AdService.Instance;
        Init(
            ads.CanShowPlacementPuzzleStartCrossword(crossword),
            static config => config.PuzzleStartCrossword,
            config =>
                new(
                    AdPlacement.PuzzleStartCrossword,
                    config,
                    ads.ShowAdForPlacementPuzzleStartCrossword,
                    coins => ads.ShowOfferPlacementPuzleStartCrossword(coins, crossword),
                    crossword.IsComplete
                )
        );
    }

    /// <summary>The player leaves, or has solved the puzzle.</summary>
    public void HideOrPreventShow()
    {
        // Stops a wait or a retry still pending. If the panel was never shown, or has been hidden
        // already, the null hideRoutine ends the call here.
        showRoutine?.Stop();
        if (hideRoutine is null)
            return;
        Hide();
    }

    void Init(
        bool isDue,
        Func<AdConfig, AdConfig.PlacementPuzzleStartAdConfig> choose,
        Func<AdConfig.PlacementPuzzleStartAdConfig, OfferDuringPuzzle> offerFor
    )
    {
        if (DnaService.Get() is { Zuzozur: true })
            AnalyticsService.GameplayOpenZuzozur();
        if (!isDue)
        {
            Element.Destroy();
            return;
        }
        var config = choose(ConfigService.GetAdConfig()!);
        puzzle = offerFor(config);
        // Picks an even spread between the limits: with TdeMin 20 and TdeMax 40, a draw of 0.25
        // waits 25 seconds.
        Wait(config.TdeMin + GameRandom.Current.NextDouble() * (config.TdeMax - config.TdeMin), 1);
    }

    void Wait(double seconds, int attempt) => showRoutine = this.RunDelayed(seconds, () => Show(attempt));

    void Show(int attempt)
    {
        var ads = AdService.Instance;
        // Asked again at each attempt, because the puzzle may have been solved during the wait.
        if (puzzle.IsOver())
            return;
        // Retries belong to the same offer, so it is counted once.
        if (attempt == 1)
            ads.TrackAdOfferShowCountForPlacement(puzzle.Placement);
        if (!ads.IsAdReadyForPlacementPuzzleStart())
        {
            // Three attempts in all: after the first wait, then 10 and 20 seconds later. The
            // failure is tracked at the last one only.
            if (attempt < Attempts)
                Wait(SecondsBetweenAttempts, attempt + 1);
            else
                ads.TrackAdOfferFailNotReady(puzzle.Placement);
            return;
        }
        // Unlike a missing ad, missing internet ends the offer without a retry.
        if (!InternetService.Instance.HasInternet())
        {
            ads.TrackAdOfferFailNoNet(puzzle.Placement);
            return;
        }
        // Without a known reward the amount is 0, which makes the panel hide its coins.
        var coins = RewardService.GetRewardsForZuzozur()?.AmountOfRewards() ?? 0;
        offer = new()
        {
            Placement = puzzle.Placement,
            Play = puzzle.Play,
            Claim = RewardService.ClaimAdRewardZuzozurRecent,
            Later = (ClaimRewardType.ZUZOZUR, 0),
            ErrorCode = ErrorCode.CLAIM_REWARD_PUZZLE_START_CLAIM_FAILED,
            IsDue = static status => status is RewardedAdStatus.WATCHED or RewardedAdStatus.FAILED,
            OnEnd = Leave,
        };
        panel = Element.Make(ZuzozurOfferController.Build);
        panel.Init(coins, Ignored, offer.Watch);
        panel.Show();
        puzzle.NoteShown(coins);
        // The panel leaves by itself: with a Dnt of 3 it goes after 15 seconds.
        hideRoutine = this.RunDelayed(puzzle.Config.Dnt + SecondsToRead, Ignored);
    }

    void Ignored()
    {
        // Reached by the close knob and by the timeout. An offer the player has taken up is not a
        // skipped one, though its panel still has to go.
        if (!offer!.Taken)
            AdService.Instance.SkippedPlacementPuzzleStart(puzzle.Placement);
        Hide();
    }

    void Hide()
    {
        // Stops the timeout, so that closing by hand is not followed by a second Ignored. The
        // element stays alive, since a video that was started still reports to the offer; Leave
        // destroys it.
        hideRoutine?.Stop();
        hideRoutine = null;
        panel!.Hide();
    }

    /// <summary>The player may have left the screen during the video.</summary>
    void Leave()
    {
        if (Exists)
            Element.Destroy();
    }

    /// <summary>What differs between the kinds of puzzles.</summary>
    sealed record OfferDuringPuzzle(
        AdPlacement Placement,
        AdConfig.PlacementPuzzleStartAdConfig Config,
        Func<IAdServiceRewardedEventHandler, bool> Play,
        Action<int> NoteShown,
        Func<bool> IsOver
    );
}
