namespace Quorvel.Pelliwick.Util;

/// <summary>The strips of the screen that notches and system bars take. A window has none.</summary>
public static class SafeAreaUtility
{
    /// <summary>Height of the upper strip in canvas units.</summary>
    public static float UnsafeAreaTop() => 0;

    /// <summary>Height of the lower strip in canvas units.</summary>
    public static float UnsafeAreaBottom() => 0;
}
