namespace Quorvel.Pelliwick.Controller.Puzzle;

using System;
using System.Collections.Generic;
using Quorvel.Engine;
using Quorvel.Pelliwick.Util;

// Now and then a power-up stirs, so that it is not forgotten.
public sealed partial class PuzzleController
{
    const double IdleTime = 20;

    bool discardIdleTimer;

    public void SetupIdlePowerupCorotines()
    {
        var powerups = PowerupContainers.FindAll(static powerup => powerup is { Blocked: false, Element.Active: true });
        if (powerups.Count > 0) Run(Stir(powerups));
    }

    /// <summary>Leaves out the next time.</summary>
    public void ResetPowerupIdleTimer() => discardIdleTimer = true;

    IEnumerator<Wait> Stir(List<PowerupContainerController> waiting)
    {
        PowerupContainerController? last = null;
        while (true)
        {
            yield return Wait.Seconds(IdleTime);
            if (discardIdleTimer)
            {
                discardIdleTimer = false;
                continue;
            }
            if (waiting.Count > 0)
            {
                var next = waiting[GameRandom.Range(0, Math.Max(1, waiting.Count - 1))];
                waiting.Remove(next);
                if (last is not null) waiting.Add(last);
                last = next;
            }
            last!.AnimateIdle();
        }
    }
}
