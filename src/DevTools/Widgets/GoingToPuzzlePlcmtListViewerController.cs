/*
 * Refreshes a label once a second with the state of the placement rule. The player's queue is read
 * anew each time.
 */
namespace Quorvel.UI.Debug;

using Quorvel.Pelliwick.Util.Ad;

/// <summary>Tells how near the advertisement on the way to a puzzle is.</summary>
public sealed class GoingToPuzzlePlcmtListViewerController : Component
{
    public required Label Text { get; init; }

    protected override void Started() => Run(Tell());

    IEnumerator<Wait> Tell()
    {
        // Configuration and permission are read only once, so later changes to them do not show.
        var config = ConfigService.GetAdConfig()?.GoingToPuzzle ?? new();
        var canSee = AdService.Instance.CanSeeInterstitials() && GrupoABService.CanSeePlacementGoingToPuzzle();
        var head =
            $"GtP config: Can see: {canSee}\nPuzzles considerados: {config.PuzzlesConsiderados}\nLimite: "
            + $"{config.LimiteSeInferiorDeveMostrar}\nStatus: ";
        while (true)
        {
            // The value is a percentage: a queue that sums to 3, with 10 puzzles considered, gives
            // 30.
            var queue = PlayerMetricsService.GetPlayerMetrics()?.GoingToPuzzlePlcmtRuleControlQueue ?? [];
            Text.Text =
                $"{head}{string.Join(", ", queue)}\nPuzzles jogados: {queue.Count}; Valor: "
                + $"{queue.Sum() * 100f / config.PuzzlesConsiderados}";
            yield return Wait.Seconds(1);
        }
    }
}
