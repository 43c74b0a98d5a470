namespace Quorvel.Pelliwick.DataMapper;

using System.Globalization;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

/// <summary>
/// Stored records as text: their public properties that anyone can set, and the private ones marked <see
/// cref="JsonIncludeAttribute"/>. What the text lacks keeps the value that the record's constructor gives it.
/// </summary>
public static class RecordJson
{
    static readonly JsonSerializerOptions Options = new()
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepWhatCanBeSet, NameTypesBehindInterfaces } },
        Converters = { new CultureConverter() },
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    static readonly Kept<Func<byte[]>> secretKey = new(static () =>
        () => throw new InvalidOperationException("no key for credentials")
    );

    /// <summary>
    /// The 32 bytes that credentials are enciphered with; set by the program, which keeps them out of the database.
    /// </summary>
    public static ref Func<byte[]> SecretKey => ref secretKey.Value;

    public static string Write(object record) => JsonSerializer.Serialize(record, record.GetType(), Options);

    public static T Read<T>(string text) =>
        JsonSerializer.Deserialize<T>(text, Options) ?? throw new FormatException("an empty record");

    static void KeepWhatCanBeSet(JsonTypeInfo type)
    {
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            var property = type.Properties[i];
            if (property.Get is null || property.Set is not null || property.AttributeProvider is not PropertyInfo declared)
                continue;
            if (declared.SetMethod is null)
                type.Properties.RemoveAt(i);
            else
                property.Set = declared.SetValue;
        }
    }

    /// <summary>A short name, which stays good when the class moves; only classes of this program can be named.</summary>
    static void NameTypesBehindInterfaces(JsonTypeInfo type)
    {
        if (!type.Type.IsInterface || type.Kind != JsonTypeInfoKind.Object)
            return;
        var records = type
            .Type.Assembly.GetTypes()
            .Where(record => record is { IsClass: true, IsAbstract: false } && record.IsAssignableTo(type.Type))
            .ToList();
        if (records.Count == 0)
            return;
        type.PolymorphismOptions = new() { TypeDiscriminatorPropertyName = "_t" };
        foreach (var record in records)
            type.PolymorphismOptions.DerivedTypes.Add(new(record, record.Name));
    }

    sealed class CultureConverter : JsonConverter<CultureInfo>
    {
        public override CultureInfo Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            CultureInfo.GetCultureInfo(reader.GetString() ?? "");

        public override void Write(Utf8JsonWriter writer, CultureInfo culture, JsonSerializerOptions options) =>
            writer.WriteStringValue(culture.Name);
    }
}
