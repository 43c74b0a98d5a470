/*
 * Decides whether a banner may stand above a puzzle, and passes the orders to show, display, hide,
 * dismiss and destroy it on to CascataBanner. CanShowPlacementPuzzleBanner makes the full check,
 * from the kind of puzzle to the net and a loaded banner, while ShowAdForPlacementPuzzleBanner
 * checks nothing itself. The handler given there stays in bannerEventHandler until the banner is
 * dismissed.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Util.Ad;
using static Quorvel.Pelliwick.Domain.PlayerDna.BuyerMode;

// The strip above a puzzle.
public sealed partial class AdService
{
    /// <summary>
    /// A player whose status is UNKNOWN passes at once here; interstitials ask such a player for
    /// some solved puzzles first.
    /// </summary>
    public bool CanSeeBanner() =>
        PlayerService.GetPlayer() is not null
        && GrupoABService.GetNullable() is not null
        && DnaService.Get() is { BuyerStatus: NOT_BUYER or OLD_BUYER or UNKNOWN };

    public bool CanSeePlacementPuzzleBanner() => Config?.PuzzleBanner.Active == true && CanSeeBanner();

    public bool CanDisplayPlacementPuzzleBanner() => CanSeeBanner();

    public bool CanShowPlacementPuzzleBanner(PuzzleType puzzleType, bool jogadaGuiada)
    {
        // A request that ends here leaves no trace in the counts. Past this line it is counted,
        // and then tracked as shown or as failed.
        if (puzzleType == PuzzleType.PACK || jogadaGuiada || !CanSeePlacementPuzzleBanner())
            return false;
        TrackAdShowCountForPlacement(AdType.BANNER, AdPlacement.PUZZLE_BANNER, false);
        var ready = InternetService.Instance.HasInternet() && IsBannerReady();
        if (ready)
            TrackAdShowForPlacement(AdType.BANNER, AdPlacement.PUZZLE_BANNER, false);
        else
            TrackAdShowFailForPlacement(AdType.BANNER, AdPlacement.PUZZLE_BANNER);
        return ready;
    }

    public bool ShowAdForPlacementPuzzleBanner(IAdServiceBannerEventHandler handler)
    {
        TrackAdShowForPlacement(AdType.BANNER, AdPlacement.PUZZLE_BANNER, false);
        bannerEventHandler = handler;
        return CascataBanner.Instance.Show(AdPlacement.PUZZLE_BANNER);
    }

    public void DisplayAdForPlacementPuzzleBanner() => CascataBanner.Instance.Display(AdPlacement.PUZZLE_BANNER);

    public void HideAdForPlacementPuzzleBanner() => CascataBanner.Instance.Hide();

    /// <summary>
    /// Hiding alone keeps the handler for a later display; only this lets go of it.
    /// </summary>
    public void DismissAdForPlacementPuzzleBanner()
    {
        CascataBanner.Instance.Hide();
        CascataBanner.Instance.Dismiss();
        bannerEventHandler = null;
    }

    public void DestroyBanner() => CascataBanner.Instance.Destroy();

    public bool IsBannerReady() => CascataBanner.Instance.IsReady();

    public float GetBannerHeightForAdaptativeBanner() => Network.BannerHeight;
}
