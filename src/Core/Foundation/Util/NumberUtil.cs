/*
 * Shortens large numbers for display and gives the endings of English ordinals. ToDisplayableValue
 * sorts the amount into a class, and Divisor gives the scale for it.
 */
namespace Quorvel.Pelliwick.Util;

using System.Globalization;

public static class NumberUtil
{
    public enum NumberClass
    {
        None,
        Thousands,
        Millions,
        Billions,
    }

    /// <summary>
    /// Negative numbers fall into None, so the caller passes the amount without its sign.
    /// </summary>
    public static NumberClass GetNumberClass(long n) =>
        n switch
        {
            > 999_999_999 => NumberClass.Billions,
            > 999_999 => NumberClass.Millions,
            > 999 => NumberClass.Thousands,
            _ => NumberClass.None,
        };

    /// <summary>1234567 as "1.23M", in the way the culture writes numbers; never rounded up.</summary>
    public static string ToDisplayableValue(long value, string locale, bool showPrefix)
    {
        // Decimal, because the absolute value of long.MinValue does not fit in a long; the next
        // line sorts that one case by hand.
        var amount = Math.Abs((decimal)value);
        var numberClass = amount > long.MaxValue ? NumberClass.Billions : GetNumberClass((long)amount);
        var divisor = Divisor(numberClass);
        // Cuts after two decimals: 1,999,999 gives 199.9999, then 199, then 1.99.
        var shown = decimal.Truncate(amount / divisor * 100) / 100;
        var text = string.Format(CultureInfo.GetCultureInfo(locale), divisor == 1 ? "{0:###,##0}" : "{0:##0.00}", shown);
        var suffix = numberClass switch
        {
            NumberClass.Millions => "M",
            NumberClass.Billions => "B",
            _ => "",
        };
        return (value < 0 && showPrefix ? "-" : "") + text + suffix;
    }

    public static bool HasDecimalPart(long value, NumberClass numberClass)
    {
        var divisor = Divisor(numberClass);
        return divisor > 1 && value % divisor > divisor / 100;
    }

    /// <summary>
    /// The tens digit is tested first, so 11, 12, 13 and 112 take "th" while 22 takes "nd".
    /// </summary>
    public static string OrdinalSuffix(int n) =>
        (n / 10 % 10, n % 10) switch
        {
            (1, _) => "th",
            (_, 1) => "st",
            (_, 2) => "nd",
            (_, 3) => "rd",
            _ => "th",
        };

    /// <summary>
    /// Thousands have the divisor 1 and are therefore shown in full, 12345 as "12,345" in English.
    /// </summary>
    static long Divisor(NumberClass numberClass) =>
        numberClass switch
        {
            NumberClass.Millions => 1_000_000,
            NumberClass.Billions => 1_000_000_000,
            _ => 1,
        };
}
