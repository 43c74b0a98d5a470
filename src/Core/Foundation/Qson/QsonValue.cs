/*
 * Wraps one raw object and converts it on the way in and out. The implicit operators keep booleans
 * and most numbers boxed in their own type and turn the other primitives into text; the As methods
 * read that raw object back, by cast, by Convert or by parsing Text. The invariant culture is used
 * throughout, so the device's language does not change the result. QsonDocument and QsonArray
 * derive from this class, and the tests and casts near the end tell them from single values.
 */
namespace Quorvel.Qson;

using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Quorvel.Qson.Interface;

/// <summary>
/// One value in the form in which JSON text holds it: null, a boolean, a number or a text.
/// Every primitive turns into one by itself; the read operations turn it back.
/// </summary>
public class QsonValue : IQsonValue
{
    /// <summary>
    /// Null, a boxed primitive or a string; a document hands its dictionary to the protected
    /// constructor instead.
    /// </summary>
    readonly object? value;

    public QsonValue() { }

    protected QsonValue(object? value) => this.value = value;

    static CultureInfo Culture => CultureInfo.InvariantCulture;

    public static implicit operator QsonValue(string? value) => new((object?)value);

    public static implicit operator QsonValue(bool value) => new(value);

    public static implicit operator QsonValue(Guid value) => new(value.ToString());

    public static implicit operator QsonValue(TimeSpan value) => new(value.ToString("c", Culture));

    /// <summary>
    /// The round-trip format keeps the full fraction of a second and whether the time is UTC, local
    /// or neither.
    /// </summary>
    public static implicit operator QsonValue(DateTime value) => new(value.ToString("o", Culture));

    public static implicit operator QsonValue(DateTimeOffset value) => new(value.ToString("o", Culture));

    /// <summary>
    /// A null array becomes a null value, for which IsNull is true, rather than a fault.
    /// </summary>
    public static implicit operator QsonValue(byte[]? value) => new(value is null ? null : Convert.ToBase64String(value));

    public static implicit operator QsonValue(char value) => new(value.ToString());

    public static implicit operator QsonValue(Type? value) => new(value is null ? null : NameOf(value));

    public static implicit operator QsonValue(int value) => new(value);

    public static implicit operator QsonValue(uint value) => new(value);

    public static implicit operator QsonValue(byte value) => new(value);

    public static implicit operator QsonValue(sbyte value) => new(value);

    public static implicit operator QsonValue(short value) => new(value);

    public static implicit operator QsonValue(ushort value) => new(value);

    public static implicit operator QsonValue(long value) => new(value);

    public static implicit operator QsonValue(ulong value) => new(value);

    public static implicit operator QsonValue(float value) => new(value);

    public static implicit operator QsonValue(double value) => new(value);

    /// <summary>
    /// Held as text, unlike the other numbers, and AsDecimal accepts nothing but text: on a value
    /// that holds a double it throws.
    /// </summary>
    public static implicit operator QsonValue(decimal value) => new(value.ToString("g", Culture));

    public string? AsString() => (string?)value;

    /// <summary>
    /// A plain unboxing: neither null nor the text "true" is converted; both throw.
    /// </summary>
    public bool AsBool() => (bool)value!;

    public Guid AsGuid() => Guid.Parse(Text);

    public TimeSpan AsTimeSpan() => TimeSpan.Parse(Text, Culture);

    /// <summary>
    /// Goes through DateTime, so the moment is kept but the result carries the local offset: 12:00
    /// +02:00 read on a device set to UTC gives 10:00 +00:00.
    /// </summary>
    public DateTimeOffset AsDateTimeOffset() => DateTime.Parse(Text, Culture);

    public byte[] AsByteArray() => Convert.FromBase64String(Text);

    public char AsChar() => Text[0];

    public object? AsObject() => value;

    /// <summary>
    /// Convert accepts any boxed number and numeric text as well. Null gives 0, 2.5 gives 2 because
    /// halves go to the even neighbour, and a number out of range throws an OverflowException.
    /// </summary>
    public int AsInt() => Convert.ToInt32(value, Culture);

    public uint AsUInt() => Convert.ToUInt32(value, Culture);

    public byte AsByte() => Convert.ToByte(value, Culture);

    public sbyte AsSByte() => Convert.ToSByte(value, Culture);

    public short AsShort() => Convert.ToInt16(value, Culture);

    public ushort AsUShort() => Convert.ToUInt16(value, Culture);

    public long AsLong() => Convert.ToInt64(value, Culture);

    public ulong AsULong() => Convert.ToUInt64(value, Culture);

    public float AsFloat() => Convert.ToSingle(value, Culture);

    public double AsDouble() => Convert.ToDouble(value, Culture);

    public decimal AsDecimal() => decimal.Parse(Text, Culture);

    /// <summary>In local time when the text names a zone; older servers write /Date(milliseconds)/.</summary>
    public DateTime AsDateTime() =>
        Text.StartsWith("/Date(", StringComparison.Ordinal)
            ? DateTime.UnixEpoch.AddMilliseconds(double.Parse(string.Concat(Text.Where(char.IsAsciiDigit)), Culture))
            : DateTime.Parse(Text, Culture);

    // The name comes from outside: it may only choose among the types of the game, and loads nothing.
    public Type AsType() =>
        Array.Find(typeof(QsonValue).Assembly.GetTypes(), type => NameOf(type) == Text) ?? throw new TypeLoadException(Text);

    /// <summary>
    /// Throws an InvalidCastException when the value is of another kind; IsQsonDocument asks first.
    /// </summary>
    public IQsonDocument AsQsonDocument() => (QsonDocument)this;

    public IQsonArray AsQsonArray() => (QsonArray)this;

    public bool IsNull => value is null;

    /// <summary>
    /// True for a null value too.
    /// </summary>
    public bool IsPrimitive => this is not (QsonDocument or QsonArray);

    public bool IsQsonDocument([NotNullWhen(true)] out IQsonDocument? document) => (document = this as QsonDocument) is not null;

    public bool IsQsonArray([NotNullWhen(true)] out IQsonArray? array) => (array = this as QsonArray) is not null;

    public virtual object? Unwrap() => value;

    /// <summary>
    /// Null and a raw value that is not a string both end in an InvalidCastException.
    /// </summary>
    string Text => (string?)value ?? throw new InvalidCastException("no value");

    /// <summary>
    /// Used for writing as well as for the search in AsType, so a change of this form makes names
    /// already stored unreadable.
    /// </summary>
    static string NameOf(Type type) => $"{type.FullName}, {type.Assembly.GetName().Name}";
}
