namespace Quorvel.Pelliwick.Util;

using System;
using System.Globalization;

public static class StringExtension
{
    static readonly CultureInfo Turkish = CultureInfo.GetCultureInfo("tr-TR");

    public static string ToUpperCurrentLanguage(this string text) => text.ToUpperIn(PlayerLocale.Code);

    public static string ToLowerCurrentLanguage(this string text) => text.ToLower(CultureOf(PlayerLocale.Code));

    public static string ToUpperIn(this string text, string locale) => text.ToUpper(CultureOf(locale));

    // Turkish tells a dotted from a dotless i, in both cases.
    static CultureInfo CultureOf(string locale) =>
        locale.Equals("tr", StringComparison.OrdinalIgnoreCase) ? Turkish : CultureInfo.CurrentCulture;
}
