namespace Quorvel.Pelliwick.Util;

/// <summary>The strips of the screen that notches and system bars take. A window has none.</summary>
public static class SafeAreaUtility
{
    static float top,
        bottom;

    /// <summary>Pretends to be a screen with such strips, their heights in canvas units.</summary>
    public static void Setup(float unsafeTop, float unsafeBottom) => (top, bottom) = (unsafeTop, unsafeBottom);

    /// <summary>Height of the upper strip in canvas units.</summary>
    public static float UnsafeAreaTop() => top;

    /// <summary>Height of the lower strip in canvas units.</summary>
    public static float UnsafeAreaBottom() => bottom;
}
