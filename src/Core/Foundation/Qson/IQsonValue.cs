namespace Quorvel.Qson.Interface;

using System.Diagnostics.CodeAnalysis;

/// <summary>A piece of a JSON document: a plain value, a document or an array.</summary>
public interface IQsonValue
{
    IQsonDocument AsQsonDocument();
    IQsonArray AsQsonArray();
    string? AsString();
    bool AsBool();
    Guid AsGuid();
    TimeSpan AsTimeSpan();
    DateTime AsDateTime();
    DateTimeOffset AsDateTimeOffset();
    byte[] AsByteArray();
    char AsChar();
    object? AsObject();
    Type AsType();
    int AsInt();
    uint AsUInt();
    byte AsByte();
    sbyte AsSByte();
    short AsShort();
    ushort AsUShort();
    long AsLong();
    ulong AsULong();
    float AsFloat();
    double AsDouble();
    decimal AsDecimal();
    bool IsNull { get; }
    bool IsQsonDocument([NotNullWhen(true)] out IQsonDocument? document);
    bool IsQsonArray([NotNullWhen(true)] out IQsonArray? array);
    bool IsPrimitive { get; }

    /// <summary>The value as a tree of maps, lists and scalars, the form that becomes JSON text.</summary>
    object? Unwrap();
}

/// <summary>Named members, in the order in which they were added.</summary>
public interface IQsonDocument : IQsonValue, IEnumerable<IQsonElement>
{
    IQsonValue Element(string name);
    void Remove(string name);
    void Add(string name, IQsonValue value);
    void Add(string name, IQsonElement element);

    /// <summary>Takes every primitive, which turns into a value by itself.</summary>
    void Add(string name, QsonValue value);
}

public interface IQsonArray : IQsonValue, IEnumerable<IQsonValue>
{
    IQsonValue ElementAt(int index);
    void Add(IQsonValue value);

    /// <summary>Takes every primitive, which turns into a value by itself.</summary>
    void Add(QsonValue value);
}

public interface IQsonElement
{
    string Name { get; set; }
    IQsonValue Value { get; set; }
}
