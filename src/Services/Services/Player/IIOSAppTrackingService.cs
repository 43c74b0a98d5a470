/*
 * Lets callers ask whether to show the tracking authorization request.
 */
namespace Quorvel.Pelliwick.Service.Interface;

using Quorvel.Service.Interface;

public interface IIOSAppTrackingService : IService
{
    bool ShouldShowRequestTrackingAuthorizationModal();
}
