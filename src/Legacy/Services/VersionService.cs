/*
 * Loads the version at launch, or creates one, and tells it which application version is running.
 * BootLaunch has to come before UpdateLastBootedVersion, which works on the object kept in
 * Version.
 */
namespace Quorvel.Service;

using Quorvel.Domain.Interface;
using Quorvel.Domain.Interface.Repository;
using Quorvel.Service.Interface;

/// <summary>Knows with which version the program was started.</summary>
public sealed class VersionService(ServiceUtils serviceUtils) : BaseService(serviceUtils), IVersionService
{
    public IVersion? Version { get; private set; }

    public void BootLaunch()
    {
        var session = SessionFactory.NewSession();
        Version = RepositoryFactory.Get<IVersionRepository>(session).Get();
        // Null means that the repository had none, so the new one starts from the running version.
        if (Version is null)
            Version = DomainFactory.Version.Create(ApplicationInfo.Version);
        else
            Version.SetCurrentApplicationVersion(ApplicationInfo.Version);
        session.Complete();
    }

    public void UpdateLastBootedVersion()
    {
        if (Version is null)
            throw new InvalidOperationException("The version is not known before BootLaunch.");
        // A fresh session, since BootLaunch has completed its own.
        var session = SessionFactory.NewSession();
        Version.UpdateLastBootedVersion();
        session.Save(Version);
        session.Complete();
    }
}
