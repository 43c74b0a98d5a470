/*
 * Builds objects from a value tree, led by the requested type rather than by the value.
 * Deserialize chooses the branch, and the dictionary, collection and object methods call it again
 * for their contents. The class map supplies constructors and properties, and IQsonTypes converts
 * the simple types.
 */
namespace Quorvel.Qson;

using System.Collections;
using Quorvel.Qson.Interface;

/// <summary>Documents to objects of the type that is asked for.</summary>
public sealed class QsonDeserializer(IQsonClassMap classMap, IQsonTypes qsonTypes) : IQsonDeserializer
{
    static readonly Type[] Dictionaries = [typeof(Dictionary<,>), typeof(IDictionary<,>)];
    static readonly Type[] Collections = [typeof(List<>), typeof(IList<>), typeof(Stack<>), typeof(Queue<>)];

    public object? Deserialize(IQsonValue value, Type type)
    {
        // Comes first, so null is accepted for any type here; a List<int> still refuses it when
        // the item is added.
        if (value.IsNull)
            return null;
        if (type == typeof(object))
            return value.Unwrap();
        if (qsonTypes.IsPrimitive(type))
            return DeserializePrimitive(value, type);
        if (type.IsAssignableTo(typeof(IQsonValue)))
            return value;
        // Only the exact generic definitions listed above match. Other types, a subclass of
        // List<T> included, are read as objects with named members.
        var shape = type.IsGenericType ? type.GetGenericTypeDefinition() : null;
        if (Dictionaries.Contains(shape))
            return DeserializeDictionary(value, type);
        if (Collections.Contains(shape))
            return DeserializeCollection(value.AsQsonArray(), type);
        return DeserializeObject(value.AsQsonDocument(), type);
    }

    object? DeserializePrimitive(IQsonValue value, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (!type.IsEnum)
            return qsonTypes.FromQson(value, type);
        // Only named values pass: with members 1 and 2, a stored 3 throws, even for a flags enum.
        var member = Enum.ToObject(type, value.AsInt());
        return Enum.IsDefined(type, member)
            ? member
            : throw new ArgumentException("nao encontrou o valor do enum " + type.FullName);
    }

    IDictionary DeserializeDictionary(IQsonValue value, Type type)
    {
        var (keyType, valueType) = (type.GetGenericArguments()[0], type.GetGenericArguments()[1]);
        var map = classMap.ConstructDictionary(type);
        // Takes two forms: a document, whose names serve as keys and so need a string key type, or
        // an array of pairs, where [[1,"a"],[2,"b"]] gives the keys 1 and 2. A repeated key makes
        // Add throw.
        if (value.IsQsonDocument(out var document))
        {
            foreach (var element in document)
                map.Add(element.Name, Deserialize(element.Value, valueType));
        }
        else if (value.IsQsonArray(out var pairs))
        {
            foreach (var pair in pairs.Select(pair => pair.AsQsonArray()))
                map.Add(Deserialize(pair.ElementAt(0), keyType)!, Deserialize(pair.ElementAt(1), valueType));
        }
        else
            throw new FormatException("DeserializeDictionary wrong format");
        return map;
    }

    object DeserializeCollection(IQsonArray array, Type type)
    {
        // Items are gathered in a List<T> first, since Stack<T> and Queue<T> have no IList.Add.
        var items = classMap.ConstruirListaVaziaDoTipoGenerico(type);
        var itemType = type.GetGenericArguments()[0];
        foreach (var value in array)
            items.Add(Deserialize(value, itemType));
        return classMap.ConstructCollectionWithItems(type, items);
    }

    object DeserializeObject(IQsonDocument document, Type type)
    {
        // "_t" is read only when the requested type is abstract; a concrete type is built as
        // asked, even if the document names a subclass.
        if (type.IsAbstract)
            type = classMap.FindType(document.Element("_t").AsString()!, type);
        var thing = classMap.Construct(type);
        foreach (var element in document)
        {
            // Unknown, removed and read-only names are skipped, and properties that the document
            // lacks keep what the constructor gave them. ShouldDeserialize also ensures that Type
            // is not null.
            if (
                element.Name != "_t"
                && classMap.TryGetProperty(type, element.Name, out var property)
                && property.ShouldDeserialize
            )
                property.SetValue(thing, Deserialize(element.Value, property.Type!));
        }
        return thing;
    }
}
