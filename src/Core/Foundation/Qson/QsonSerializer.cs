/*
 * Turns an object graph into Qson values by walking it depth first. Serialize picks a form for
 * each thing, and the helpers for maps, collections and objects call it again for what they hold,
 * handing persistTypes down unchanged. The type table decides what is a single value, and the
 * class map names the properties of the rest.
 */
namespace Quorvel.Qson;

using System.Collections;
using System.Runtime.CompilerServices;
using Quorvel.Qson.Interface;

/// <summary>Objects to documents.</summary>
public sealed class QsonSerializer(IQsonClassMap classMap, IQsonTypes qsonTypes) : IQsonSerializer
{
    public IQsonValue Serialize(object? thing, bool persistTypes)
    {
        // A record that holds itself shall end in a fault, not end the program.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        // The order of the cases matters. Strings and byte arrays are enumerable, so the primitive
        // test must come before IEnumerable, and so must IDictionary, or a map would be written as
        // a plain list. A ready IQsonValue goes in as it is, without a copy.
        return thing switch
        {
            null => new QsonValue(),
            IQsonValue value => value,
            _ when qsonTypes.IsPrimitive(thing.GetType()) => qsonTypes.ToQson(thing),
            IDictionary map => SerializeDictionary(map, persistTypes),
            IEnumerable items => SerializeCollection(items, persistTypes),
            _ => SerializeObject(thing, persistTypes),
        };
    }

    QsonValue SerializeDictionary(IDictionary map, bool persistTypes)
    {
        // The key type is read from the map's own class, so that class must be generic with the
        // key first.
        if (map.GetType().GetGenericArguments()[0] == typeof(string))
        {
            var document = new QsonDocument();
            foreach (DictionaryEntry entry in map)
                document.Add((string)entry.Key, Serialize(entry.Value, persistTypes));
            return document;
        }
        // Names in a document are strings, so other keys become pairs: { 1: "a", 2: "b" } gives
        // [[1, "a"], [2, "b"]].
        var pairs = new QsonArray();
        foreach (DictionaryEntry entry in map)
            pairs.Add(new QsonArray([Serialize(entry.Key, persistTypes), Serialize(entry.Value, persistTypes)]));
        return pairs;
    }

    QsonArray SerializeCollection(IEnumerable items, bool persistTypes)
    {
        var array = new QsonArray();
        foreach (var item in items)
            array.Add(Serialize(item, persistTypes));
        // A stack counts from its top, and is filled again from its bottom.
        if (items.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(Stack<>))
            array.Reverse();
        return array;
    }

    QsonDocument SerializeObject(object thing, bool persistTypes)
    {
        var document = new QsonDocument();
        // Added before the properties, so the type name comes first in the document.
        if (persistTypes)
            document.Add("_t", thing.GetType().Name);
        foreach (var property in classMap.PropertiesForType(thing.GetType()))
            if (property.ShouldSerialize)
                document.Add(property.Name, Serialize(property.GetValue(thing), persistTypes));
        return document;
    }
}
