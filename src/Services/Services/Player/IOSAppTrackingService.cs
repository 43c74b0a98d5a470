namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Service.Interface;

/// <summary>No system but one asks its user before an application may follow them.</summary>
public sealed class IOSAppTrackingService : IIOSAppTrackingService
{
    public static Action? LaunchSceneCallback { get; set; }

    public static bool IsTrackingAllowed() => true;

    public bool ShouldShowRequestTrackingAuthorizationModal() => false;
}
