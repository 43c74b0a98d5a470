namespace Quorvel.Pelliwick.Vfx;

/// <summary>Ends and asks after tweens that may not be there.</summary>
public static class VfxUtils
{
    public static void KillTween(Tween? tween) => tween?.Kill();

    public static bool TweenIsActive(Tween? tween) => tween is { Alive: true };
}
