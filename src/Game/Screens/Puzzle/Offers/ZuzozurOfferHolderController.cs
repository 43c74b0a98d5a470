namespace Quorvel.Pelliwick.Controller.Puzzle;

using Quorvel.Engine;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface;
using Quorvel.Pelliwick.Service;
using Quorvel.Pelliwick.Util;
using Quorvel.Pelliwick.Util.Ad;
using static Quorvel.Pelliwick.Service.AdService;

/// <summary>Offers coins for a video to a player who has been at a puzzle for a while.</summary>
public sealed class ZuzozurOfferHolderController : Component
{
    const int Attempts = 3;
    const double SecondsBetweenAttempts = 10, SecondsToRead = 12;

    PuzzleController board = null!;
    AdConfig.PlacementPuzzleStartAdConfig config = null!;
    ZuzozurOfferController? panel;
    RewardedOffer? offer;
    Routine? showRoutine, hideRoutine;

    public void Init(PuzzleController puzzleController)
    {
        board = puzzleController;
        if (DnaService.Get() is { Zuzozur: true }) AnalyticsService.GameplayOpenZuzozur();
        if (!AdService.Instance.CanShowPlacementPuzzleStart(board))
        {
            Element.Destroy();
            return;
        }
        config = ConfigService.GetAdConfig()!.PuzzleStart;
        Wait(config.TdeMin + GameRandom.Current.NextDouble() * (config.TdeMax - config.TdeMin), 1);
    }

    /// <summary>The player leaves, or has solved the puzzle.</summary>
    public void HideOrPreventShow()
    {
        showRoutine?.Stop();
        if (hideRoutine is null) return;
        Hide();
    }

    void Wait(double seconds, int attempt) => showRoutine = this.RunDelayed(seconds, () => Show(attempt));

    void Show(int attempt)
    {
        var ads = AdService.Instance;
        if (board.AnimandoPuzzleComplete) return;
        if (attempt == 1) ads.TrackAdOfferShowCountForPlacement(AdPlacement.PUZZLE_START);
        if (!ads.IsAdReadyForPlacementPuzzleStart())
        {
            if (attempt < Attempts) Wait(SecondsBetweenAttempts, attempt + 1);
            else ads.TrackAdOfferFailNotReady(AdPlacement.PUZZLE_START);
            return;
        }
        if (!InternetService.Instance.HasInternet())
        {
            ads.TrackAdOfferFailNoNet(AdPlacement.PUZZLE_START);
            return;
        }
        var coins = RewardService.GetRewardsForZuzozur()?.AmountOfRewards() ?? 0;
        offer = new()
        {
            Placement = AdPlacement.PUZZLE_START, Play = ads.ShowAdForPlacementPuzzleStart, Claim = RewardService.ClaimAdRewardZuzozurRecent, Later = (ClaimRewardType.ZUZOZUR, 0), ErrorCode = "7315",
            IsDue = static status => status is RewardedAdStatus.WATCHED or RewardedAdStatus.FAILED, OnEnd = Leave,
        };
        panel = Element.Make(ZuzozurOfferController.Build);
        panel.Init(coins, Ignored, offer.Watch);
        panel.Show();
        ads.ShowOfferPlacementPuzzleStart(coins);
        if (board.Pack is { } pack) UserDefaultsService.SetZuzozurOfferShownInPackPuzzle(pack.Id, board.IndiceDaFase);
        else UserDefaultsService.SetZuzozurOfferShown(board.Mundo!.Numero, board.IndiceDoGrupo, board.IndiceDaFase);
        hideRoutine = this.RunDelayed(config.Dnt + SecondsToRead, Ignored);
    }

    void Ignored()
    {
        if (!offer!.Taken) AdService.Instance.SkippedPlacementPuzzleStart(AdPlacement.PUZZLE_START);
        Hide();
    }

    void Hide()
    {
        hideRoutine?.Stop();
        hideRoutine = null;
        panel!.Hide();
    }

    /// <summary>The player may have left the screen during the video.</summary>
    void Leave()
    {
        if (Exists) Element.Destroy();
    }
}
