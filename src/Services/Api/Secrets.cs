namespace Quorvel.Pelliwick.Service.Util;

using System.Text.RegularExpressions;

/// <summary>Hides what would let somebody else play as this player.</summary>
public static partial class Secrets
{
    const string Hidden = "***";

    /// <summary>The text of a form or of JSON, without the values of its tokens.</summary>
    public static string Mask(string text) => JsonMember().Replace(FormField().Replace(text, "$1" + Hidden), $"$1\"{Hidden}\"");

    [GeneratedRegex("""((?:^|&)[^=&"]*(?:token|recoveryguid)[^=&"]*=)[^&]*""", RegexOptions.IgnoreCase)]
    private static partial Regex FormField();

    [GeneratedRegex("""("[^"]*(?:token|recoveryguid)[^"]*"\s*:\s*)(?:"(?:[^"\\]|\\.)*"|[^,}\]\s]+)""", RegexOptions.IgnoreCase)]
    private static partial Regex JsonMember();
}
