/*
 * Describes one mapped property and decides whether it is written, read or skipped. An entry is
 * built either from a reflected property or from the bare name of one that is gone, in which case
 * property is null and Removed is true.
 */
namespace Quorvel.Qson;

using System.Reflection;
using Quorvel.Qson.Interface;
using Quorvel.Qson.Interface.Attributes;

public sealed class QsonClassMapProperty : IQsonClassMapProperty
{
    readonly PropertyInfo? property;
    readonly bool ignored;
    readonly bool persisted;

    public QsonClassMapProperty(PropertyInfo property)
    {
        this.property = property;
        Name = property.Name;
        ignored = property.IsDefined(typeof(IgnoreAttribute));
        persisted = property.IsDefined(typeof(PersistAttribute));
    }

    /// <summary>A property that a record once had.</summary>
    public QsonClassMapProperty(string name) => (Name, Removed) = (name, true);

    public string Name { get; }

    public Type? Type => property?.PropertyType;

    public bool Removed { get; private set; }

    /// <summary>
    /// Looks for a setter of whatever visibility, so private set and init count as writable.
    /// </summary>
    public bool ReadOnly => property?.SetMethod is null;

    /// <summary>
    /// Removed is not consulted: a property that still exists but is marked removed is written, yet
    /// skipped on reading.
    /// </summary>
    public bool ShouldSerialize =>
        property is not null && !ignored && (!ReadOnly || persisted) && !property.PropertyType.IsAssignableTo(typeof(Delegate));

    public bool ShouldDeserialize => !Removed && !ReadOnly;

    public void SetRemoved() => Removed = true;

    public object? GetValue(object thing) => property!.GetValue(thing, BindingFlags.DoNotWrapExceptions, null, null, null);

    public void SetValue(object thing, object? value)
    {
        // Comes before the ignored check, so an ignored property without a setter is skipped
        // silently and only one with a setter throws.
        if (!ShouldDeserialize)
            return;
        if (ignored)
            throw new InvalidOperationException($"property {Name} nao deveria existir no serializado");
        property!.SetValue(thing, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }
}
