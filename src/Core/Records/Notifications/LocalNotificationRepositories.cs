/*
 * Gives read access to the two kinds of stored reminders, those with a delay and those for a date.
 * Each repository takes a session, leaves the storage to BaseRepository and returns its records by
 * their interface, so callers do not depend on the stored class.
 */
namespace Quorvel.Pelliwick.DataMapper.Repository;

using Quorvel.Pelliwick.DataMapper.Interface;
using Quorvel.Pelliwick.Domain;

public interface ILocalNotificationRepository : IDomainRepository
{
    IEnumerable<ILocalNotification> FindAll();
}

public sealed class LocalNotificationRepository(ISession session)
    : BaseRepository<LocalNotification>(session),
        ILocalNotificationRepository
{
    public IEnumerable<ILocalNotification> FindAll() => Collection.FindAll();
}

public interface ILocalNotificationLibraryRepository : IDomainRepository
{
    IEnumerable<ILocalNotificationLibrary> FindAll();
}

public sealed class LocalNotificationLibraryRepository(ISession session)
    : BaseRepository<LocalNotificationLibrary>(session),
        ILocalNotificationLibraryRepository
{
    public IEnumerable<ILocalNotificationLibrary> FindAll() => Collection.FindAll();
}
