/*
 * Reads the tutorial configuration from the local database, with a session opened for that single
 * query.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain.Tutorial;

public abstract class TutorialConfigService : BaseService
{
    public static TutorialConfigs? GetTutorialConfigs()
    {
        using var session = new Session();
        return new TutorialConfigRepository(session).Get();
    }
}
