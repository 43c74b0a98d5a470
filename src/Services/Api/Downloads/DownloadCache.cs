namespace Quorvel.Pelliwick.Service;

using System.Data.Common;
using Quorvel.Logging;

/// <summary>What the caches of downloaded files have in common.</summary>
static class DownloadCache
{
    public static readonly long Epoch = new DateTime(2001, 1, 1).Ticks;

    /// <summary>Whole seconds of local time since 2001.</summary>
    public static int Now => TimeUtil.GetTimeSinceEpoch(Epoch);

    /// <summary>Without room on the disk the game goes on, and downloads again next time.</summary>
    public static void TryKeep(string owner, Action keep)
    {
        try
        {
            keep();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or DbException)
        {
            Log.E(owner, fault);
        }
    }
}
