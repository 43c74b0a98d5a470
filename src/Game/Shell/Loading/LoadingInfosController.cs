namespace Quorvel.Pelliwick.Controller.Loading;

/// <summary>Version and player, small at the lower edge, for the support.</summary>
public sealed class LoadingInfosController : Component
{
    const float Distance = 100;

    static readonly Kept<Func<Guid?>> playerId = new(static () => () => null);

    public required Label Infos { get; init; }

    /// <summary>The id of the player, or null before the first login.</summary>
    public static ref Func<Guid?> PlayerId => ref playerId.Value;

    public void Setup(Element parent)
    {
        Infos.Text = "Ver." + DeviceInfo.Version + (PlayerId() is { } id ? $"\n<size=83%>{id}" : "");
        Element.SetParent(parent, keepPlace: false);
        Element.OffsetMin = Element.OffsetMin with { Y = SafeAreaUtility.UnsafeAreaBottom() + Distance };
    }
}
