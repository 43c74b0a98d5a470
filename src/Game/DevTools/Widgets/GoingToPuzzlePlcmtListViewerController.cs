namespace Quorvel.UI.Debug;

using System;
using System.Collections.Generic;
using System.Linq;
using Quorvel.Engine;
using Quorvel.Pelliwick.Domain;

/// <summary>Tells how near the advertisement on the way to a puzzle is.</summary>
public sealed class GoingToPuzzlePlcmtListViewerController : Component
{
    public required Label Text { get; init; }

    public required AdConfig.PlacementGoingToPuzzleAdConfig Config { get; init; }

    /// <summary>Whether the player is one who may see it at all.</summary>
    public required Func<bool> CanSee { get; init; }

    /// <summary>What the player did in the last puzzles.</summary>
    public required Func<PlayerMetrics> Metrics { get; init; }

    protected override void Started() => Run(Tell());

    IEnumerator<Wait> Tell()
    {
        var head = $"GtP config: Can see: {CanSee()}\nPuzzles considerados: {Config.PuzzlesConsiderados}\nLimite: {Config.LimiteSeInferiorDeveMostrar}\nStatus: ";
        while (true)
        {
            var queue = Metrics().GoingToPuzzlePlcmtRuleControlQueue;
            Text.Text = $"{head}{string.Join(", ", queue)}\nPuzzles jogados: {queue.Count}; Valor: {queue.Sum() * 100f / Config.PuzzlesConsiderados}";
            yield return Wait.Seconds(1);
        }
    }
}
