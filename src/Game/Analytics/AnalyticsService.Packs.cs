namespace Quorvel.Pelliwick.Service;

// The packs of puzzles.
public sealed partial class AnalyticsService
{
    public static void UnlockedPacksTab() => TrackEvent(new("packs_unlocked"));
}
