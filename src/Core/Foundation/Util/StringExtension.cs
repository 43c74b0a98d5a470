namespace Quorvel.Pelliwick.Util;

using System.Globalization;

public static class StringExtension
{
    static readonly CultureInfo Turkish = CultureInfo.GetCultureInfo("tr-TR");

    // Turkish tells a dotted from a dotless i, in both cases.
    static CultureInfo Culture => PlayerLocale.Code == "tr" ? Turkish : CultureInfo.CurrentCulture;

    public static string ToUpperCurrentLanguage(this string text) => text.ToUpper(Culture);

    public static string ToLowerCurrentLanguage(this string text) => text.ToLower(Culture);
}
