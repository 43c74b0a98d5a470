namespace Quorvel.Pelliwick.Service.Interface;

/// <summary>The bar at the top of a screen, as far as it tells of news in the player's profile.</summary>
public interface IProfileBadge
{
    void UpdateProfileNotifications();
}
