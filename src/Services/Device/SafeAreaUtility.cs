namespace Quorvel.Pelliwick.Util;

/// <summary>The strips of the screen that notches and system bars take. A window has none.</summary>
public static class SafeAreaUtility
{
    static readonly Kept<(float Top, float Bottom)> strips = new();

    /// <summary>Pretends to be a screen with such strips, their heights in canvas units.</summary>
    public static void Setup(float unsafeTop, float unsafeBottom) => strips.Value = (unsafeTop, unsafeBottom);

    /// <summary>Height of the upper strip in canvas units.</summary>
    public static float UnsafeAreaTop() => strips.Value.Top;

    /// <summary>Height of the lower strip in canvas units.</summary>
    public static float UnsafeAreaBottom() => strips.Value.Bottom;
}
