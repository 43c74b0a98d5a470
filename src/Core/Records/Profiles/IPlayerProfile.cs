/*
 * Describes player profiles at two levels of access. IPlayerProfile and the progress it exposes
 * can only be read, which suits code that shows a player. IMyProfile extends it with settable
 * members for the player's own settings, streaks and lists, so code holding one can pass it
 * wherever an IPlayerProfile is wanted.
 */
namespace Quorvel.Pelliwick.Domain.Interface;

public interface IProfileProgress
{
    int Mundo { get; }
    int Grupo { get; }
    int Fases { get; }
}

public interface IPlayerProfile
{
    Guid Id { get; }
    string? Code { get; }
    string? Username { get; }
    string? CurrentName { get; }
    Guid CurrentAvatar { get; }
    bool Online { get; }
    bool UseFacebookAvatar { get; }
    string? FacebookId { get; }
    string? FacebookName { get; }
    IProfileProgress ICurrentProgress { get; }
    int AllTimeBestWinStreak { get; }
    int LibraryLevel { get; }
}

public interface IMyProfile : IPlayerProfile
{
    bool ShowOnlineStatus { get; set; }
    bool HideFacebookProfile { get; set; }
    int WeekBestWinStreak { get; set; }
    int CurrentWinStreak { get; set; }
    List<Guid> PurchasedAvatars { get; set; }
    List<Guid> BlockList { get; set; }
    List<Guid> Friends { get; set; }
    List<Guid> FacebookFriends { get; set; }
    List<Guid> UnlockedProgressAvatars { get; set; }
    List<Guid> RecentMatches { get; set; }
}
