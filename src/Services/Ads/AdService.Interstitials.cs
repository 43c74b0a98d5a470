/*
 * Decides when a full-screen advertisement may come between two screens, and shows it. For each
 * placement, CanSee asks whether the player and the config allow it, CanShow adds the rest since
 * the last one, and ShowAd asks CanShow again before it shows anything. Placements share one time,
 * lastTimeAdShowedForInterstitialRule, so an advertisement at one of them delays the others too.
 * The way into a puzzle has a further rule, fed by a queue that EndGoingToPuzzlePlcmtQueueCycle
 * moves on after each solved puzzle.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Domain;
using static Quorvel.Pelliwick.Domain.PlayerDna.BuyerMode;

// Advertisements between two screens. After one the player has peace for a while; who has bought something always has.
public sealed partial class AdService
{
    /// <summary>New players see none before this puzzle.</summary>
    const int FirstPuzzleWithInterstitials = 4;

    static AdConfig? Config => ConfigService.GetAdConfig();

    /// <summary>
    /// Reads the progress in the current language, so a language must be set before this is used.
    /// </summary>
    static Progresso Progress => PlayerService.CarregarProgressoLocal(LanguageService.GetLanguage()!.Id);

    public bool CanSeeInterstitials()
    {
        if (
            PlayerService.GetPlayer() is null
            || GrupoABService.GetNullable() is null
            || DnaService.Get() is not { VeInter: true } dna
            || !GrupoABService.CanSeeInterstitial()
        )
            return false;
        // Map and multiplayer puzzles count together for UNKNOWN: puzzle number 3 and one
        // multiplayer puzzle make 4, which is enough. A status not listed here sees none.
        return dna.BuyerStatus switch
        {
            NOT_BUYER or OLD_BUYER => true,
            UNKNOWN => Progress.NumeroDoPuzzle + (PlayerMetricsService.GetPlayerMetrics()?.MultiplayerPuzzlesCompleted ?? 0)
                >= FirstPuzzleWithInterstitials,
            _ => false,
        };
    }

    public bool CanSeePlacementBackFromPuzzle() => Config?.BackFromPuzzle.Active == true && CanSeeInterstitials();

    public bool CanSeePlacementBackFromPackPuzzle() => Config?.BackFromPackPuzzle.Active == true && CanSeeInterstitials();

    public bool CanSeePlacementBackFromMPPuzzle() => Config?.BackFromMPPuzzle.Active == true && CanSeeInterstitials();

    public bool CanSeePlacementBackFromCrosswordPuzzle() =>
        Config?.BackFromCrosswordPuzzle.Active == true && CanSeeInterstitials();

    public bool CanSeePlacementGoingToPuzzle() =>
        Config?.GoingToPuzzle.Active == true && GrupoABService.CanSeePlacementGoingToPuzzle() && CanSeeInterstitials();

    public bool CanShowPlacementBackFromPuzzle() =>
        CanShow(CanSeePlacementBackFromPuzzle(), AdPlacement.BACK_FROM_PUZZLE, Config?.BackFromPuzzle.Tde);

    public bool CanShowPlacementBackFromPackPuzzle() =>
        CanShow(CanSeePlacementBackFromPackPuzzle(), AdPlacement.BACK_FROM_PACK_PUZZLE, Config?.BackFromPackPuzzle.Tde);

    public bool CanShowPlacementBackFromMPPuzzle() =>
        CanShow(CanSeePlacementBackFromMPPuzzle(), AdPlacement.BACK_FROM_MP_PUZZLE, Config?.BackFromMPPuzzle.Tde);

    public bool CanShowPlacementBackFromCrosswordPuzzle() =>
        CanShow(
            CanSeePlacementBackFromCrosswordPuzzle(),
            AdPlacement.BackFromCrosswordPuzzle,
            Config?.BackFromCrosswordPuzzle.Tde
        );

    /// <summary>On the way into a puzzle only if the last puzzles went by with few interruptions.</summary>
    public bool CanShowPlacementGoingToPuzzle()
    {
        // The config can't be null after the first test, because CanSeePlacementGoingToPuzzle is
        // true only with one.
        if (!CanSeePlacementGoingToPuzzle() || Config!.GoingToPuzzle is not { } config || !HasRested(config.Tde))
            return false;
        // Compares interruptions per hundred puzzles with the limit. With 5 puzzles considered and
        // 1 interruption the value is 20, so a limit of 30 lets the advertisement through and a
        // limit of 20 does not. A queue that is still too short gives no. The 100f keeps the
        // fraction, which whole numbers would cut off.
        return PlayerMetricsService.GetPlayerMetrics()?.GoingToPuzzlePlcmtRuleControlQueue is { } last
            && last.Count >= config.PuzzlesConsiderados
            && last.Sum() * 100f / config.PuzzlesConsiderados < config.LimiteSeInferiorDeveMostrar;
    }

    /// <summary>
    /// Asks CanShow itself, so a caller needs no check of its own. False means that nothing was
    /// shown, and the caller can go on to the next screen.
    /// </summary>
    public bool ShowAdForPlacementBackFromPuzzle(IAdServiceInterstitialEventHandler handler) =>
        CanShowPlacementBackFromPuzzle() && ShowInterstitial(handler, AdPlacement.BACK_FROM_PUZZLE);

    public bool ShowAdForPlacementBackFromPackPuzzle(IAdServiceInterstitialEventHandler handler) =>
        CanShowPlacementBackFromPackPuzzle() && ShowInterstitial(handler, AdPlacement.BACK_FROM_PACK_PUZZLE);

    public bool ShowAdForPlacementBackFromMPPuzzle(IAdServiceInterstitialEventHandler handler) =>
        CanShowPlacementBackFromMPPuzzle() && ShowInterstitial(handler, AdPlacement.BACK_FROM_MP_PUZZLE);

    public bool ShowAdForPlacementBackFromCrosswordPuzzle(IAdServiceInterstitialEventHandler handler) =>
        CanShowPlacementBackFromCrosswordPuzzle() && ShowInterstitial(handler, AdPlacement.BackFromCrosswordPuzzle);

    public bool ShowAdForPlacementGoingToPuzzle(IAdServiceInterstitialEventHandler handler) =>
        CanShowPlacementGoingToPuzzle() && ShowInterstitial(handler, AdPlacement.GOING_TO_PUZZLE);

    /// <summary>None after a puzzle at which the player is asked to rate the game.</summary>
    public bool ShowAdForPlacementBackFromClassicPuzzle(
        PuzzleType puzzleType,
        int mapProgress,
        IAdServiceInterstitialEventHandler handler
    ) =>
        puzzleType switch
        {
            PuzzleType.PACK => ShowAdForPlacementBackFromPackPuzzle(handler),
            PuzzleType.MAP => !ModalConfigService.ShouldShowModalRateMyApp(Progress.QuantidadeDePuzzlesCompletos)
                && ShowAdForPlacementBackFromPuzzle(handler),
            _ => false,
        };

    /// <summary>Counts the interruptions of the next puzzle apart from those of this one, which was just solved.</summary>
    public void EndGoingToPuzzlePlcmtQueueCycle(int world, int group, int level)
    {
        if (PlayerMetricsService.GetPlayerMetrics() is null)
            return;
        // A player who sees no interstitials has no interruptions worth counting, so the queue
        // starts afresh instead of carrying old values along.
        if (!CanSeeInterstitials())
        {
            PlayerMetricsService.ResetGoingToPuzzlePlcmtQueue();
            return;
        }
        // Closes the solved puzzle's entry. The length passed is the same number that
        // CanShowPlacementGoingToPuzzle asks for, so the two must stay in step.
        PlayerMetricsService.AddAndRemoveValuesIfNeededFromGoingToPuzzlePlcmtQueue(
            Config?.GoingToPuzzle.PuzzlesConsiderados ?? 0
        );
        // A request to rate the game counts as an interruption too. It has to come after the call
        // above, or it would fall to the puzzle just solved. The sum turns a place on the map into
        // a running number: world 1, group 2, level 3 gives 100 + 10 + 3 - 99 = 14.
        if (ModalConfigService.ShouldShowModalRateMyApp(world * 100 + group * 5 + level - 99))
            PlayerMetricsService.IncrementCurrentValueInGoingToPuzzlePlcmtQueue();
    }

    /// <summary>Who has bought something sees none, but is counted as if.</summary>
    public void WouldHaveSeenInterstitialIfNotBuyer(AdPlacement interstitialPlacement)
    {
        // Uses the rest time of BACK_FROM_PUZZLE whichever placement was passed.
        if (Config is not { } config || !HasRested(config.BackFromPuzzle.Tde))
            return;
        // Placements not named here, such as GOING_TO_PUZZLE, are never counted for buyers.
        var active = interstitialPlacement switch
        {
            AdPlacement.BACK_FROM_PUZZLE => config.BackFromPuzzle.Active,
            AdPlacement.BACK_FROM_PACK_PUZZLE => config.BackFromPackPuzzle.Active,
            AdPlacement.BACK_FROM_MP_PUZZLE => config.BackFromMPPuzzle.Active,
            _ => false,
        };
        // The same conditions as in CanSeeInterstitials, but with a buyer where that one wants a
        // non-buyer.
        if (
            !active
            || PlayerService.GetPlayer() is null
            || GrupoABService.GetNullable() is null
            || DnaService.Get() is not { VeInter: true } dna
            || !GrupoABService.CanSeeInterstitial()
            || !dna.IsBuyer()
        )
            return;
        // Setting the time as well keeps the count true to life: a second call within the rest
        // time ends at the top, just as a real advertisement would have been held back.
        PlayerMetricsService.WatchedAd();
        UpdateLastTimeAdShowedForInterstitialRule();
    }

    public void UpdateLastTimeAdShowedForInterstitialRule() => lastTimeAdShowedForInterstitialRule.Value = DateTimeProvider.Now;

    /// <summary>
    /// The limit itself is enough: with 60 seconds, the answer turns true at exactly 60.
    /// </summary>
    static bool HasRested(int seconds) =>
        DateTimeProvider.Now - LastTimeAdShowedForInterstitialRule >= TimeSpan.FromSeconds(seconds);

    /// <summary>
    /// Not a pure question: when the player can't see the placement, it may count an advertisement
    /// and move the shared time. The seconds are read only when canSee is true, and then the config
    /// that holds them is there.
    /// </summary>
    bool CanShow(bool canSee, AdPlacement placement, int? seconds)
    {
        if (!canSee)
            WouldHaveSeenInterstitialIfNotBuyer(placement);
        return canSee && HasRested(seconds!.Value);
    }
}
