/*
 * Sets the contracts between the steps from objects to JSON text and back. The serializer and
 * deserializer work between objects and IQsonValue trees, the class map tells them what a type
 * holds and how to build it, and the converter and IQsonifier join these steps with the text.
 */
namespace Quorvel.Qson.Interface;

using System.Collections;
using System.Diagnostics.CodeAnalysis;

public interface IQsonTypes
{
    bool IsPrimitive(Type type);
    object? FromQson(IQsonValue value, Type type);
    IQsonValue ToQson(object thing);
}

public interface IQsonClassMap
{
    List<IQsonClassMapProperty> PropertiesForType(Type type);
    /// <summary>
    /// Resolves a short type name to a type that can be assigned to the target.
    /// </summary>
    Type FindType(string className, Type target);
    object Construct(Type type);
    IDictionary ConstructDictionary(Type type);
    IList ConstruirListaVaziaDoTipoGenerico(Type type);
    /// <summary>
    /// May return the given list itself when it already fits the type, so the caller should not go
    /// on using it separately.
    /// </summary>
    object ConstructCollectionWithItems(Type type, IList items);
    bool TryGetProperty(Type type, string name, [NotNullWhen(true)] out IQsonClassMapProperty? property);
    void RegisterType(Type type);
}

public interface IQsonClassMapProperty
{
    string Name { get; }
    Type? Type { get; }
    bool Removed { get; }
    /// <summary>
    /// Setting a removed or read-only property does nothing in QsonClassMapProperty, while an
    /// ignored one with a setter throws.
    /// </summary>
    void SetValue(object thing, object? value);
    object? GetValue(object thing);
    bool ShouldSerialize { get; }
    void SetRemoved();
    bool ShouldDeserialize { get; }
}

public interface IQsonSerializer
{
    IQsonValue Serialize(object? thing, bool persistTypes);
}

public interface IQsonDeserializer
{
    object? Deserialize(IQsonValue value, Type type);
}

public interface IQsonConverter
{
    IQsonValue FromObject(object? thing, bool persistTypes);
    T? FromQson<T>(IQsonValue value);
    void RegisterType(Type type);
    IQsonValue Parse(string? json);
    string Unparse(IQsonValue value);
    string FromObjectThenUnparse(object? thing, bool persistTypes);
    T? ParseThenFromQson<T>(string? json);
}

public interface IQsonifier
{
    IQsonValue FromDomainObject(object? thing);
    IQsonValue FromObject(object? thing);
    T? FromQson<T>(IQsonValue value);
    IQsonValue Parse(string? json);
    string Unparse(IQsonValue value);
    string FromObjectThenUnparse(object? thing, bool persistTypes);
    T? ParseThenFromQson<T>(string? json);
}
