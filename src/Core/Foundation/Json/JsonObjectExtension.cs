namespace Quorvel.Pelliwick.Util;

using System.Globalization;
using System.Runtime.CompilerServices;

/// <summary>
/// The one place that decides how a parsed JSON value becomes a field of a record.
/// What fails names the field, as the caller wrote it: <c>json["Id"]</c>.
/// A missing key refuses the whole record. So whatever a record gets anew is read as
/// <c>json.GetValueOrDefault("Level", 1).AsInt()</c>: an older server does not know it.
/// </summary>
public static partial class JsonObjectExtension
{
    public static int AsInt(this object? value, [CallerArgumentExpression(nameof(value))] string field = "") =>
        value is long and >= int.MinValue and <= int.MaxValue and var whole
            ? (int)whole
            : Convert(value, field, static value => System.Convert.ToInt32(value, CultureInfo.InvariantCulture));

    public static long AsInt64(this object? value, [CallerArgumentExpression(nameof(value))] string field = "") =>
        value is long whole
            ? whole
            : Convert(value, field, static value => System.Convert.ToInt64(value, CultureInfo.InvariantCulture));

    public static float AsFloat(this object? value, [CallerArgumentExpression(nameof(value))] string field = "") =>
        (float)Convert(value, field, static value => System.Convert.ToDouble(value, CultureInfo.InvariantCulture));

    public static bool AsBoolean(this object? value, [CallerArgumentExpression(nameof(value))] string field = "") =>
        value is bool flag ? flag : throw Wrong(field, "true or false");

    public static string? AsString(this object? value, [CallerArgumentExpression(nameof(value))] string field = "") =>
        value is null or string ? (string?)value : throw Wrong(field, "a text");

    /// <summary>A text that the record cannot do without.</summary>
    public static string AsText(this object? value, [CallerArgumentExpression(nameof(value))] string field = "") =>
        value.AsString(field) ?? throw new ArgumentNullException(field);

    public static List<object?>? AsList(this object? value, [CallerArgumentExpression(nameof(value))] string field = "") =>
        value is null or List<object?> ? (List<object?>?)value : throw Wrong(field, "a list");

    /// <summary>A list that the record cannot do without.</summary>
    public static List<T> AsListOf<T>(
        this object? value,
        Converter<object?, T> read,
        [CallerArgumentExpression(nameof(value))] string field = ""
    ) => (value.AsList(field) ?? throw new ArgumentNullException(field)).ConvertAll(read);

    public static Dictionary<string, object?>? AsDictionary(
        this object? value,
        [CallerArgumentExpression(nameof(value))] string field = ""
    ) => value is null or Dictionary<string, object?> ? (Dictionary<string, object?>?)value : throw Wrong(field, "an object");

    /// <summary>An object that the record cannot do without.</summary>
    public static Dictionary<string, object?> AsObject(
        this object? value,
        [CallerArgumentExpression(nameof(value))] string field = ""
    ) => value.AsDictionary(field) ?? throw new ArgumentNullException(field);

    public static Guid AsGuid(this object? value, [CallerArgumentExpression(nameof(value))] string field = "") =>
        Guid.TryParse(value.AsText(field), out var id) ? id : throw new FormatException(field + " is no identifier");

    /// <summary>Every digit of the text, read as milliseconds since 1970 in UTC.</summary>
    public static DateTime AsDateTime(this object? value, [CallerArgumentExpression(nameof(value))] string field = "") =>
        Convert(value.AsText(field), field, static text =>
            DateTime.UnixEpoch.AddMilliseconds(
                double.Parse(string.Concat(text.Where(char.IsNumber)), CultureInfo.InvariantCulture)
            )
        );

    static TTo Convert<TFrom, TTo>(TFrom value, string field, Func<TFrom, TTo> convert)
    {
        try
        {
            return convert(value);
        }
        catch (FormatException fault)
        {
            throw new FormatException($"{field}: {fault.Message}", fault);
        }
        catch (OverflowException fault)
        {
            throw new OverflowException($"{field}: {fault.Message}", fault);
        }
        catch (InvalidCastException fault)
        {
            throw new InvalidCastException($"{field}: {fault.Message}", fault);
        }
    }

    static InvalidCastException Wrong(string field, string wanted) => new($"{field} is not {wanted}");
}
