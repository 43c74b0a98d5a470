/*
 * Maps repository interfaces to constructors and makes a new repository on each call.
 * RegisterRepository checks a pair and keeps its constructor; Create looks that up by T, so
 * registration has to come first.
 */
namespace Quorvel.Pelliwick.DataMapper;

using System.Reflection;
using Quorvel.Pelliwick.DataMapper.Interface;

public interface IRepositoryFactory
{
    T Create<T>(ISession session);
}

/// <summary>Knows which class reads the records behind an interface.</summary>
public sealed class RepositoryFactory : IRepositoryFactory
{
    readonly Dictionary<Type, ConstructorInfo> constructors = [];

    public void RegisterRepository(Type interfaceType, Type concreteType)
    {
        if (!interfaceType.IsInterface)
            throw new InvalidOperationException($"O tipo '{interfaceType.FullName}' não é uma interface");
        if (concreteType.IsInterface)
            throw new InvalidOperationException($"O tipo '{concreteType.FullName}' não deveria ser uma interface");
        if (!concreteType.IsAssignableTo(interfaceType))
            throw new InvalidOperationException(
                $"O tipo '{concreteType.FullName}' não herda da interface '{interfaceType.FullName}'"
            );
        // The lookup finds only a public constructor whose single parameter is ISession, the one
        // argument that Create passes.
        if (
            !concreteType.IsClass
            || concreteType.IsAbstract
            || concreteType.GetConstructor([typeof(ISession)]) is not { } constructor
        )
            throw new InvalidOperationException($"O tipo '{concreteType.FullName}' não é instanciável");
        // Add throws when the interface is registered already, so a second registration cannot
        // replace the first.
        constructors.Add(interfaceType, constructor);
    }

    /// <summary>
    /// An unregistered T throws KeyNotFoundException. DoNotWrapExceptions lets a constructor's own
    /// exception reach the caller without a TargetInvocationException around it.
    /// </summary>
    public T Create<T>(ISession session) =>
        (T)constructors[typeof(T)].Invoke(BindingFlags.DoNotWrapExceptions, null, [session], null);
}
