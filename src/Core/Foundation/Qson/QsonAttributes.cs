namespace Quorvel.Qson.Interface.Attributes;

/// <summary>Never written, and a fault when it is read.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class IgnoreAttribute : Attribute;

/// <summary>Written although nothing can set it.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class PersistAttribute : Attribute;

/// <summary>Names that older texts still hold and that are skipped.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RemovedPropertiesAttribute(params string[] names) : Attribute
{
    public IReadOnlyList<string> RemovedProperties { get; } = names;
}
