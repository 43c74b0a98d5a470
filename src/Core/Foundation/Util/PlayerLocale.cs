namespace Quorvel.Pelliwick.Util;

using System.Globalization;

/// <summary>The short code of the player's language, such as "en", for the boards and texts.</summary>
public static class PlayerLocale
{
    static readonly Kept<Func<string>> source = new(static () => () => "en");

    /// <summary>Set by the program once its languages are ready.</summary>
    public static ref Func<string> Source => ref source.Value;

    public static string Code => Source();

    /// <summary>How numbers are written for the player to read.</summary>
    public static CultureInfo Culture => CultureInfo.GetCultureInfo(Code);

    /// <summary>The order in which the player looks for names.</summary>
    public static StringComparer Order => StringComparer.Create(Culture, ignoreCase: false);
}
