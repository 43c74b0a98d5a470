/*
 * Supplies the serializer options for records. The resolver describes a type when it is first
 * needed and passes that description through two modifiers: OpenToPrivateAccess adds the setters
 * and constructors that are not public, and NameSubtypes registers the classes that may stand in
 * for a base type. Cultures go through a converter of their own.
 */
namespace Quorvel.Pelliwick.DataMapper;

using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Quorvel.DataMapper.Interface;

/// <summary>
/// Records as JSON with all their public properties, also those that only the record itself can set.
/// What a member of interface or base type really is, its short type name tells, so that classes can move.
/// </summary>
static class DocumentJson
{
    const BindingFlags AnyAccess = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// Has to stand above RecordTypes, because static fields are initialised in the order of the
    /// text.
    /// </summary>
    static readonly Assembly[] RecordAssemblies = [typeof(IPersistable).Assembly, typeof(DocumentJson).Assembly];

    /// <summary>
    /// Only classes that can be created without arguments count; a subtype without such a
    /// constructor is not registered under its base.
    /// </summary>
    static readonly Type[] RecordTypes =
    [
        .. RecordAssemblies.SelectMany(assembly => assembly.GetTypes())
            .Where(type => type is { IsClass: true, IsAbstract: false, ContainsGenericParameters: false } && type.GetConstructor(AnyAccess, []) is not null),
    ];

    /// <summary>
    /// NaN and the infinities are written as strings, since JSON numbers cannot express them.
    /// </summary>
    public static JsonSerializerOptions Options { get; } = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new CultureConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { OpenToPrivateAccess, NameSubtypes } },
    };

    static void OpenToPrivateAccess(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object) return;
        foreach (var property in type.Properties)
        {
            // Passes over properties that can be set already and those with no setter at all. What
            // remains is like "public int Level { get; private set; }", which would otherwise be
            // written but not read back.
            if (property.Set is not null || property.AttributeProvider is not PropertyInfo { SetMethod: { } setter }) continue;
            var invoker = MethodInvoker.Create(setter);
            property.Set = (record, value) => invoker.Invoke(record, value);
        }
        // Reached by types whose parameterless constructor is not public; for a public one the
        // resolver has filled in CreateObject itself.
        if (type.CreateObject is null && !type.Type.IsAbstract && type.Type.GetConstructor(AnyAccess, []) is { } constructor)
            type.CreateObject = () => constructor.Invoke(null);
    }

    static void NameSubtypes(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object || !RecordAssemblies.Contains(type.Type.Assembly)) return;
        // The type itself is left out, so a base class that is not abstract is written without
        // "_t" and read back as itself.
        var subtypes = RecordTypes.Where(record => record != type.Type && record.IsAssignableTo(type.Type)).ToList();
        if (subtypes.Count == 0) return;
        type.PolymorphismOptions = new() { TypeDiscriminatorPropertyName = "_t" };
        // The short name ends up in stored files: renaming a class makes its old records
        // unreadable, and two subtypes of one base must not share a name.
        foreach (var subtype in subtypes) type.PolymorphismOptions.DerivedTypes.Add(new(subtype, subtype.Name));
    }

    sealed class CultureConverter : JsonConverter<CultureInfo>
    {
        /// <summary>
        /// Null does not get here, as the serializer handles it before it asks this converter.
        /// </summary>
        public override CultureInfo Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => CultureInfo.GetCultureInfo(reader.GetString()!);

        public override void Write(Utf8JsonWriter writer, CultureInfo value, JsonSerializerOptions options) => writer.WriteStringValue(value.Name);
    }
}
