/*
 * Picks the nags for the map by asking the services in turn, and moves the chosen ones in and out
 * together. Setup has to run before Show, for it fills the list that Show and Hide go through.
 * Each chosen nag gets the matching method of the click handler as its callback.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Domain;

/// <summary>Decides at each arrival which nags the map has. They go while the map is moved.</summary>
public sealed class MapNagController : Component
{
    /// <summary>
    /// Holds just the nags offered by the latest Setup; the others are not touched by Show or Hide.
    /// </summary>
    readonly List<BaseNagController> nags = [];

    public required BaseNagController SecretMessageNag { get; init; }

    public required DailyRewardNagController DailyRewardNag { get; init; }

    public required BaseNagController MultiplayerNag { get; init; }

    public required ClueScannerNagController ClueScannerNag { get; init; }

    public required BaseNagController AnniversaryNag { get; init; }

    public required CrosswordNagController CrosswordNag { get; init; }

    public IReadOnlyList<BaseNagController> NagControllers => nags;

    /// <summary>
    /// Hide the nags before calling this again: clearing the list forgets them without taking them
    /// off the map.
    /// </summary>
    public void Setup(Progresso progresso, IMapNagHandler clickHandler)
    {
        nags.Clear();
        // These two stand in the same place, so the message is considered only when there is no
        // clue scanner to offer.
        if (ClueScannerService.CanSeeClueScanner() is not null)
        {
            TellClueScannerAppeared();
            Offer(ClueScannerNag, clickHandler.OnClickClueScannerNag);
        }
        else if (SecretMessageService.CanSeeSecretMessageNag())
        {
            AnalyticsService.EncodedMessageAppeared();
            Offer(SecretMessageNag, clickHandler.OnClickSecretMessageNag);
        }
        if (!RewardService.ShouldDelayCollectBasedOnProgress(progresso))
        {
            Offer(DailyRewardNag, clickHandler.OnClickCollectNag);
            // Noted as soon as the nag is offered, before Show brings it in.
            RewardService.SetUserSawDailyPreviously();
        }
        if (AniversarioQuorvelService.CanSeeNag())
            Offer(AnniversaryNag, clickHandler.OnClickAnniversaryNag);
        if (new LiveOpsService().IsTodayCrosswordUnlocked(progresso.QuantidadeDePuzzlesCompletos))
            Offer(CrosswordNag, clickHandler.OnClickCrosswordsNag);
        if (new MultiplayerService().ShouldShowMultiplayerNag())
            Offer(MultiplayerNag, clickHandler.OnClickMultiplayerNag);
    }

    public void Show() => nags.ForEach(static nag => nag.EnterAnimation());

    public void Hide() => nags.ForEach(static nag => nag.HideAnimation());

    void Offer(BaseNagController nag, Action<BaseNagController> onClick)
    {
        nag.Setup(onClick);
        nags.Add(nag);
    }

    /// <summary>Once a day.</summary>
    static void TellClueScannerAppeared()
    {
        // Read once, so that the date compared and the date stored agree even around midnight.
        var now = DateTimeProvider.UtcNow;
        // Compares calendar days in UTC, not hours: 23:50 and 00:10 count as two days.
        if (UserDefaultsService.GetClueScannerLastDateShownMap().Date != now.Date)
        {
            if (ClueScannerNagController.IsRetry)
                AnalyticsService.CsAppearedRetry();
            else
                AnalyticsService.CsAppearedMap();
        }
        // Also written when nothing was reported; on the same day this changes the time but not
        // the date compared above.
        UserDefaultsService.SetClueScannerLastDateShownMap(now);
    }
}
