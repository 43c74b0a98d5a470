namespace Quorvel.Pelliwick.Util;

public static class RoutineExtensions
{
    /// <summary>
    /// Calls back once after this much game time. It ends without a call when it is stopped or its owner is gone.
    /// </summary>
    public static Routine RunDelayed(this Component owner, double seconds, Action callback)
    {
        return owner.Run(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(seconds);
            callback();
        }
    }
}
