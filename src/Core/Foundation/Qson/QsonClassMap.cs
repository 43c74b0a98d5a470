/*
 * Works out by reflection which properties of a type can be mapped, and builds objects,
 * dictionaries and collections for the deserializer. Of is the way to a type's map: it calls Map
 * on the first request and keeps the result in a shared concurrent dictionary. That dictionary is
 * also what FindType searches, so a type must have been registered or mapped before its name can
 * be resolved.
 */
namespace Quorvel.Qson;

using System.Collections;
using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using Quorvel.Qson.Interface;
using Quorvel.Qson.Interface.Attributes;

/// <summary>The record types met so far: what of them travels, in which order, and how to make one.</summary>
public sealed class QsonClassMap : IQsonClassMap
{
    const BindingFlags Instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    readonly ConcurrentDictionary<Type, MappedType> types = [];

    /// <summary>
    /// Abstract types and interfaces are passed over, as Map would throw for them.
    /// </summary>
    public void RegisterType(Type type)
    {
        if (!type.IsAbstract)
            Of(type);
    }

    public List<IQsonClassMapProperty> PropertiesForType(Type type) => [.. Of(type).Properties.Values];

    public bool TryGetProperty(Type type, string name, [NotNullWhen(true)] out IQsonClassMapProperty? property) =>
        Of(type).Properties.TryGetValue(name, out property);

    /// <summary>
    /// Takes non-public constructors too. What the constructor throws arrives as itself, not inside
    /// a TargetInvocationException.
    /// </summary>
    public object Construct(Type type) => Of(type).Constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, null, null);

    /// <summary>The one known type of this short name that can stand where the target is expected.</summary>
    public Type FindType(string className, Type target)
    {
        var named = types.Keys.Where(type => type.Name == className).ToList();
        if (named.Count == 0)
            throw new KeyNotFoundException(className);
        // Throws when no type of that name fits the target, and also when two do, for example
        // same-named classes from different namespaces.
        return named.Single(target.IsAssignableFrom);
    }

    /// <summary>
    /// An interface cannot be instantiated, so IDictionary&lt;string, int&gt; yields a
    /// Dictionary&lt;string, int&gt;.
    /// </summary>
    public IDictionary ConstructDictionary(Type type) =>
        (IDictionary)
            Activator.CreateInstance(
                type.IsInterface ? typeof(Dictionary<,>).MakeGenericType(type.GetGenericArguments()) : type
            )!;

    public IList ConstruirListaVaziaDoTipoGenerico(Type type) =>
        (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(type.GetGenericArguments()[0]))!;

    public object ConstructCollectionWithItems(Type type, IList items)
    {
        // List<T> and IList<T> get the list itself. Queue<T> and Stack<T> are built from it by
        // their constructors; a stack made from 1, 2, 3 has 3 on top.
        if (type.IsInstanceOfType(items))
            return items;
        return type.IsInterface
            ? throw new InvalidOperationException("unknown collection interface to construct")
            : Activator.CreateInstance(type, items)!;
    }

    MappedType Of(Type type) => types.GetOrAdd(type, Map);

    static MappedType Map(Type type)
    {
        if (type.IsAbstract)
            throw new KeyNotFoundException(type.FullName);
        var constructor = type.GetConstructor(Instance, [])
            ?? throw new InvalidOperationException(type.Name + " Construtor padrão do objeto não encontrado");
        var properties = new OrderedDictionary<string, IQsonClassMapProperty>();
        var removed = new List<string>();
        // Goes from the type up to its bases, so derived properties come first. Each level is read
        // on its own because reflection on a derived type does not return the private properties
        // of its bases.
        for (var level = type; level is not null && level != typeof(object); level = level.BaseType)
        {
            // Reflection promises no order; the tokens count in the order of declaration.
            var declared = level
                .GetProperties(Instance | BindingFlags.DeclaredOnly)
                .Where(property => property.GetMethod is { IsAbstract: false } && property.GetIndexParameters().Length == 0)
                .OrderBy(property => property.MetadataToken);
            foreach (var property in declared)
                properties.Add(property.Name, new QsonClassMapProperty(property));
            removed.AddRange(level.GetCustomAttribute<RemovedPropertiesAttribute>(inherit: false)?.RemovedProperties ?? []);
        }
        // Runs after the walk, when the real properties are known. A name that still has a
        // property is marked removed, and any other gets an entry without one.
        foreach (var name in removed)
        {
            if (properties.TryGetValue(name, out var property))
                property.SetRemoved();
            else
                properties.Add(name, new QsonClassMapProperty(name));
        }
        return new(constructor, properties);
    }

    sealed record MappedType(ConstructorInfo Constructor, OrderedDictionary<string, IQsonClassMapProperty> Properties);
}
