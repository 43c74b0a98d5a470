namespace Quorvel.Pelliwick.Util;

using System.Globalization;
using System.Runtime.CompilerServices;

/// <summary>Lists and maps that a record cannot do without, read whole or not at all.</summary>
public static partial class JsonObjectExtension
{
    public static List<T> AsRecords<T>(
        this object? value,
        Func<Dictionary<string, object?>, T> read,
        [CallerArgumentExpression(nameof(value))] string field = ""
    ) => value.AsListOf(item => read(item.AsObject(field)), field);

    public static List<int> AsInts(this object? value, [CallerArgumentExpression(nameof(value))] string field = "") =>
        value.AsListOf(item => item.AsInt(field), field);

    public static List<Guid> AsGuids(this object? value, [CallerArgumentExpression(nameof(value))] string field = "") =>
        value.AsListOf(item => item.AsGuid(field), field);

    public static List<string> AsStrings(this object? value, [CallerArgumentExpression(nameof(value))] string field = "") =>
        value.AsListOf(item => item.AsString(field) ?? "", field);

    /// <summary>An object whose members are named by numbers: <c>{"1":3}</c>.</summary>
    public static Dictionary<int, int> AsIntsByNumber(
        this object? value,
        [CallerArgumentExpression(nameof(value))] string field = ""
    ) => value.ByNumber(item => item.AsInt(field), field);

    /// <inheritdoc cref="AsIntsByNumber"/>
    public static Dictionary<int, Guid> AsGuidsByNumber(
        this object? value,
        [CallerArgumentExpression(nameof(value))] string field = ""
    ) => value.ByNumber(item => item.AsGuid(field), field);

    /// <summary>An object whose values are texts, or numbers and flags that are kept as texts.</summary>
    public static Dictionary<string, string> AsTexts(
        this object? value,
        [CallerArgumentExpression(nameof(value))] string field = ""
    )
    {
        var texts = new Dictionary<string, string>();
        foreach (var (name, text) in value.AsObject(field))
            texts.Add(name, text.AsTextForm(field));
        return texts;
    }

    public static TimeSpan AsTimeSpan(this object? value, [CallerArgumentExpression(nameof(value))] string field = "") =>
        Convert(value.AsTextForm(field), field, static text => TimeSpan.Parse(text, CultureInfo.InvariantCulture));

    static string AsTextForm(this object? value, string field) =>
        value switch
        {
            null => throw new ArgumentNullException(field),
            string or long or double or bool => System.Convert.ToString(value, CultureInfo.InvariantCulture)!,
            _ => throw Wrong(field, "a text"),
        };

    static Dictionary<int, T> ByNumber<T>(this object? value, Func<object?, T> read, string field)
    {
        var items = new Dictionary<int, T>();
        foreach (var (name, item) in value.AsObject(field))
        {
            if (!items.TryAdd(name.AsInt(field), read(item)))
                throw new ArgumentException($"{field} has {name} twice");
        }
        return items;
    }
}
