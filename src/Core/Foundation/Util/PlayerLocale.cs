namespace Quorvel.Pelliwick.Util;

/// <summary>The short code of the player's language, such as "en", for the boards and texts.</summary>
public static class PlayerLocale
{
    static readonly Kept<Func<string>> source = new(static () => () => "en");

    /// <summary>Set by the program once its languages are ready.</summary>
    public static ref Func<string> Source => ref source.Value;

    public static string Code => Source();
}
