/*
 * Gives the program one shared entry to the mapping and passes each call on to the converter,
 * keeping no state of its own beyond it. Setup must run before Instance is used.
 */
namespace Quorvel.Qson;

using Quorvel.Qson.Interface;

/// <summary>The mapping between objects and JSON that the whole program shares.</summary>
public sealed class Qsonifier(IQsonConverter converter) : IQsonifier
{
    static readonly Kept<IQsonifier> instance = new();

    /// <summary>Null until <see cref="Setup"/>.</summary>
    public static IQsonifier Instance => instance.Value;

    /// <summary>
    /// Returns what it stores; a later call replaces the shared instance.
    /// </summary>
    public static IQsonifier Setup(IQsonifier qsonifier) => instance.Value = qsonifier;

    /// <summary>
    /// Asks for types to be persisted, which FromObject does not.
    /// </summary>
    public IQsonValue FromDomainObject(object? thing) => converter.FromObject(thing, persistTypes: true);

    public IQsonValue FromObject(object? thing) => converter.FromObject(thing, persistTypes: false);

    public T? FromQson<T>(IQsonValue value) => converter.FromQson<T>(value);

    public IQsonValue Parse(string? json) => converter.Parse(json);

    public string Unparse(IQsonValue value) => converter.Unparse(value);

    public string FromObjectThenUnparse(object? thing, bool persistTypes) => converter.FromObjectThenUnparse(thing, persistTypes);

    public T? ParseThenFromQson<T>(string? json) => converter.ParseThenFromQson<T>(json);
}
