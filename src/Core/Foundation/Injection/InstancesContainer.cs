namespace Quorvel.Pelliwick.Injection;

/// <summary>The services of the game, each under exactly the type it was bound to.</summary>
public sealed class InstancesContainer
{
    public Dictionary<Type, object?> Container { get; } = [];

    public void Bind<T>(T instance) => Container[typeof(T)] = instance;

    public T Resolve<T>() =>
        Container.TryGetValue(typeof(T), out var instance)
            ? (T)instance!
            : throw new ContainerResolveUnregisteredTypeException("no biding for " + typeof(T).FullName);
}

public sealed class ContainerResolveUnregisteredTypeException(string message) : Exception(message);
