namespace Quorvel.Pelliwick.Util;

/// <summary>The short code of the player's language, such as "en", for the boards and texts.</summary>
public static class PlayerLocale
{
    /// <summary>Set by the program once its languages are ready.</summary>
    public static Func<string> Source { get; set; } = () => "en";

    public static string Code => Source();
}
