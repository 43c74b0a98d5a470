namespace Quorvel.DataMapper.Interface;

/// <summary>Anything that lies in the database.</summary>
public interface IPersistable;

public interface IIdentity : IPersistable
{
    Guid Id { get; }
}

/// <summary>A record with a collection of its own.</summary>
public interface IRoot : IIdentity;

/// <summary>A part of a record that has an identity of its own.</summary>
public interface IAggregate : IIdentity;

/// <summary>A part of a record without identity.</summary>
public interface IValueObject : IPersistable;
