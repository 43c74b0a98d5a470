/*
 * Offers the whole way from object to text and back, with the IQsonValue tree in between. Both
 * directions should work on one class map, so that types met while writing are known by name while
 * reading.
 */
namespace Quorvel.Qson;

using Quorvel.Qson.Interface;

/// <summary>Joins the steps between an object and JSON text.</summary>
public sealed class QsonConverter(IQsonSerializer serializer, IQsonDeserializer deserializer, IQsonClassMap classMap)
    : IQsonConverter
{
    public QsonConverter()
        : this(new QsonClassMap(), new QsonTypes()) { }

    /// <summary>
    /// Exists to hand the same map and types to both sides.
    /// </summary>
    QsonConverter(QsonClassMap classMap, QsonTypes qsonTypes)
        : this(new QsonSerializer(classMap, qsonTypes), new QsonDeserializer(classMap, qsonTypes), classMap) { }

    public IQsonValue FromObject(object? thing, bool persistTypes) => serializer.Serialize(thing, persistTypes);

    /// <summary>
    /// A null result becomes default, so JSON null read as int gives 0 where the cast would throw.
    /// </summary>
    public T? FromQson<T>(IQsonValue value) => deserializer.Deserialize(value, typeof(T)) is { } thing ? (T)thing : default;

    public void RegisterType(Type type) => classMap.RegisterType(type);

    /// <summary>
    /// The text is read into plain objects first, and the serializer then wraps these as values.
    /// </summary>
    public IQsonValue Parse(string? json) => serializer.Serialize(JsonText.Read(json), persistTypes: false);

    public string Unparse(IQsonValue value) => JsonText.Write(value.Unwrap());

    public string FromObjectThenUnparse(object? thing, bool persistTypes) => Unparse(FromObject(thing, persistTypes));

    public T? ParseThenFromQson<T>(string? json) => FromQson<T>(Parse(json));
}
