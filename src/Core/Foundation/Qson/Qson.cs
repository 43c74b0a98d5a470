/*
 * Gives static access to the mapping by forwarding to Qsonifier.Instance, and keeps no state of
 * its own.
 */
namespace Quorvel.Qson.Interface;

/// <summary>The shared mapping between objects and JSON.</summary>
public static class Qson
{
    /// <summary>Like <see cref="FromObject"/>, with the name of each record's type.</summary>
    public static IQsonValue FromDomainObject(object? thing) => Qsonifier.Instance.FromDomainObject(thing);

    public static IQsonValue FromObject(object? thing) => Qsonifier.Instance.FromObject(thing);

    public static T? FromQson<T>(IQsonValue value) => Qsonifier.Instance.FromQson<T>(value);

    public static IQsonValue Parse(string? json) => Qsonifier.Instance.Parse(json);

    public static string Unparse(IQsonValue value) => Qsonifier.Instance.Unparse(value);

    /// <summary>
    /// Pass true for persistTypes if the text is to be read back as an abstract type, because
    /// QsonDeserializer then needs the "_t" member to choose the concrete one.
    /// </summary>
    public static string FromObjectThenUnparse(object? thing, bool persistTypes) =>
        Qsonifier.Instance.FromObjectThenUnparse(thing, persistTypes);

    public static T? ParseThenFromQson<T>(string? json) => Qsonifier.Instance.ParseThenFromQson<T>(json);
}
