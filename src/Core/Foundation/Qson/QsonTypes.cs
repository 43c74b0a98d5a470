/*
 * Keeps the table of types that become a single Qson value, with a function for each direction.
 * IsPrimitive, ToQson and FromQson all find their entry through Row, which folds nullables,
 * enumerations and Type objects onto the listed types. A type for which IsPrimitive is false has
 * no entry, and converting it throws.
 */
namespace Quorvel.Qson;

using Quorvel.Qson.Interface;

/// <summary>One kind of value that JSON holds as a single piece.</summary>
public sealed record QsonTypesParser(Func<object, IQsonValue> ToQson, Func<IQsonValue, object?> FromQson)
{
    /// <summary>
    /// Wraps two typed functions so that the table can hold them under one untyped signature. The
    /// cast unboxes, so the thing must really be a T: a boxed long does not pass for an int.
    /// </summary>
    internal static QsonTypesParser Of<T>(Func<T, QsonValue> toQson, Func<IQsonValue, T> fromQson) =>
        new(thing => toQson((T)thing), value => fromQson(value));
}

/// <summary>Which types are written as a single value, and how they are read back.</summary>
public sealed class QsonTypes : IQsonTypes
{
    /// <summary>
    /// The first function of each row only looks like an identity: it must return a QsonValue, so
    /// the implicit conversion for that type runs. A new row needs such a conversion and a matching
    /// read operation.
    /// </summary>
    public IReadOnlyDictionary<Type, QsonTypesParser> Conversores { get; } =
        new Dictionary<Type, QsonTypesParser>
        {
            [typeof(string)] = QsonTypesParser.Of<string?>(value => value, value => value.AsString()),
            [typeof(bool)] = QsonTypesParser.Of<bool>(value => value, value => value.AsBool()),
            [typeof(Guid)] = QsonTypesParser.Of<Guid>(value => value, value => value.AsGuid()),
            [typeof(TimeSpan)] = QsonTypesParser.Of<TimeSpan>(value => value, value => value.AsTimeSpan()),
            [typeof(DateTime)] = QsonTypesParser.Of<DateTime>(value => value, value => value.AsDateTime()),
            [typeof(DateTimeOffset)] = QsonTypesParser.Of<DateTimeOffset>(value => value, value => value.AsDateTimeOffset()),
            [typeof(byte[])] = QsonTypesParser.Of<byte[]>(value => value, value => value.AsByteArray()),
            [typeof(char)] = QsonTypesParser.Of<char>(value => value, value => value.AsChar()),
            [typeof(Type)] = QsonTypesParser.Of<Type>(value => value, value => value.AsType()),
            [typeof(int)] = QsonTypesParser.Of<int>(value => value, value => value.AsInt()),
            [typeof(uint)] = QsonTypesParser.Of<uint>(value => value, value => value.AsUInt()),
            [typeof(byte)] = QsonTypesParser.Of<byte>(value => value, value => value.AsByte()),
            [typeof(sbyte)] = QsonTypesParser.Of<sbyte>(value => value, value => value.AsSByte()),
            [typeof(short)] = QsonTypesParser.Of<short>(value => value, value => value.AsShort()),
            [typeof(ushort)] = QsonTypesParser.Of<ushort>(value => value, value => value.AsUShort()),
            [typeof(long)] = QsonTypesParser.Of<long>(value => value, value => value.AsLong()),
            [typeof(ulong)] = QsonTypesParser.Of<ulong>(value => value, value => value.AsULong()),
            [typeof(float)] = QsonTypesParser.Of<float>(value => value, value => value.AsFloat()),
            [typeof(double)] = QsonTypesParser.Of<double>(value => value, value => value.AsDouble()),
            [typeof(decimal)] = QsonTypesParser.Of<decimal>(value => value, value => value.AsDecimal()),
        };

    public bool IsPrimitive(Type type) => Conversores.ContainsKey(Row(type));

    /// <summary>An enumeration is written as its number, which must be an int.</summary>
    public IQsonValue ToQson(object thing) => Conversores[Row(thing.GetType())].ToQson(thing);

    /// <summary>
    /// Null is caught only for nullable value types. A null value read as int? gives null, while
    /// read as int it reaches AsInt and gives 0. An enumeration comes back as a boxed int, not as
    /// its member.
    /// </summary>
    public object? FromQson(IQsonValue value, Type type) =>
        value.IsNull && Nullable.GetUnderlyingType(type) is not null ? null : Conversores[Row(type)].FromQson(value);

    /// <summary>
    /// Finds the key of the table: int? gives int, and DayOfWeek? gives int as well, because the
    /// nullable is taken off before the test for an enumeration. A Type object's own class derives
    /// from Type, hence the test for assignability.
    /// </summary>
    static Type Row(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        return type.IsEnum ? typeof(int)
            : type.IsAssignableTo(typeof(Type)) ? typeof(Type)
            : type;
    }
}
