namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Service.Interface;

/// <summary>No system but one asks its user before an application may follow them.</summary>
public sealed class IOSAppTrackingService : IIOSAppTrackingService
{
    static readonly Kept<Action?> launchSceneCallback = new();

    public static ref Action? LaunchSceneCallback => ref launchSceneCallback.Value;

    public static bool IsTrackingAllowed() => true;

    public bool ShouldShowRequestTrackingAuthorizationModal() => false;
}
