namespace Quorvel.Pelliwick.Util;

using System;
using System.Collections.Generic;
using System.Globalization;
using System.Text;

/// <summary>The one place that decides how a parsed JSON value becomes a field of a record.</summary>
public static class JsonObjectExtension
{
    public static int AsInt(this object? value) => Convert.ToInt32(value, CultureInfo.CurrentCulture);

    public static long AsInt64(this object? value) => Convert.ToInt64(value, CultureInfo.CurrentCulture);

    public static float AsFloat(this object? value) => (float)Convert.ToDouble(value, CultureInfo.InvariantCulture);

    public static bool AsBoolean(this object? value) => value is bool flag ? flag : throw new InvalidCastException("not a boolean");

    public static string? AsString(this object? value) => (string?)value;

    public static List<object?>? AsList(this object? value) => (List<object?>?)value;

    public static Dictionary<string, object?>? AsDictionary(this object? value) => (Dictionary<string, object?>?)value;

    public static Guid AsGuid(this object? value) => Guid.Parse((string)value!);

    /// <summary>Every digit of the text, read as milliseconds since 1970 in UTC.</summary>
    public static DateTime AsDateTime(this object? value)
    {
        ArgumentNullException.ThrowIfNull(value);
        var digits = new StringBuilder();
        foreach (var letter in (string)value)
            if (char.IsNumber(letter)) digits.Append(letter);
        return DateTime.UnixEpoch.AddMilliseconds(double.Parse(digits.ToString(), CultureInfo.CurrentCulture));
    }
}
