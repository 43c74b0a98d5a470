namespace Quorvel.DataMapper.Interface;

using Quorvel.Domain.Interface.Repository;

public interface ISessionFactory
{
    ISession NewSession();
}

/// <summary>
/// A unit of work. What it saves and removes lasts once it is complete; one that only reads need not be completed.
/// A record read through one may be saved through another.
/// </summary>
public interface ISession
{
    IRepository<T> GetRepository<T>()
        where T : IRoot;
    void Save(IRoot obj);
    void Complete();
    void Remove(IRoot obj);
}

public interface IRepository<T>
    where T : IRoot
{
    T? FirstOrDefault(Func<T, bool> query);
    List<T> Where(Func<T, bool> query, int? skip = null, int? limit = null);
    List<T> ListAll();
    int Count(Func<T, bool> query);
}

public interface IRepositoryFactory
{
    void RegisterRepository(Type interfaceType, Type concreteType);

    /// <summary>A repository that reads through this session.</summary>
    T Get<T>(ISession session)
        where T : IDomainRepository;
}
