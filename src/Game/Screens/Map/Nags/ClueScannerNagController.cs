namespace Quorvel.Pelliwick.Controller.Map;

public sealed class ClueScannerNagController : BaseNagController
{
    /// <summary>The player was invited before and did not come.</summary>
    public static bool IsRetry => UserDefaultsService.GetClueScannerTimesBlocked() > 0;

    protected override void OnClickNag()
    {
        if (IsRetry)
            AnalyticsService.CsAppearedRetryClick();
        else
            AnalyticsService.CsClickMap();
        base.OnClickNag();
    }
}
