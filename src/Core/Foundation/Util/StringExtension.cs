namespace Quorvel.Pelliwick.Util;

using System.Globalization;

public static class StringExtension
{
    static readonly CultureInfo Turkish = CultureInfo.GetCultureInfo("tr-TR");

    public static string ToUpperCurrentLanguage(this string text) => text.ToUpperIn(PlayerLocale.Code);

    public static string ToLowerCurrentLanguage(this string text) => text.ToLower(CultureOf(PlayerLocale.Code));

    public static string ToUpperIn(this string text, string locale) => IsUpper(text) ? text : text.ToUpper(CultureOf(locale));

    // Most letters are capitals already, which .NET is slow to find out: a world has thousands of them.
    static bool IsUpper(string text)
    {
        foreach (var letter in text)
            if (!char.IsUpper(letter))
                return false;
        return true;
    }

    // Turkish tells a dotted from a dotless i, in both cases: for its own words, and for no others on a Turkish device.
    static CultureInfo CultureOf(string locale) =>
        locale.Equals("tr", StringComparison.OrdinalIgnoreCase) ? Turkish : CultureInfo.InvariantCulture;
}
