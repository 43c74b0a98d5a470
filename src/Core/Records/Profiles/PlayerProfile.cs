/*
 * Holds the part of a profile that is the same for every player, and is the base of MyProfile. It
 * is filled from JSON or, through the empty constructor, from the defaults and the setters.
 */
namespace Quorvel.Pelliwick.Domain;

/// <summary>A player as others see them.</summary>
public class PlayerProfile : IPlayerProfile
{
    public PlayerProfile() { }

    /// <summary>
    /// Each key read here must be present, since the dictionary's indexer throws on a missing one.
    /// </summary>
    public PlayerProfile(Dictionary<string, object?> json)
    {
        Id = json["Id"].AsGuid();
        Code = json["Code"].AsString();
        Username = json["Username"].AsString();
        CurrentAvatar = json["Avatar"].AsGuid();
        Online = json["Online"].AsBoolean();
        UseFacebookAvatar = json["UseFacebookAvatar"].AsBoolean();
        FacebookId = json["FacebookId"].AsString();
        FacebookName = json["FacebookName"].AsString();
        CurrentProgress = new(json["Progresso"].AsObject());
        AllTimeBestWinStreak = json["VersusAllTimeBestWinStreak"].AsInt();
        LibraryLevel = json["Level"].AsInt();
    }

    public Guid Id { get; set; }

    /// <summary>By which friends find the player.</summary>
    public string? Code { get; set; } = "";

    public string? Username { get; set; } = "";
    public Guid CurrentAvatar { get; set; }
    public bool Online { get; set; }
    public bool UseFacebookAvatar { get; set; }
    public string? FacebookId { get; set; } = "";
    public string? FacebookName { get; set; } = "";
    public ProfileProgress CurrentProgress { get; set; } = new();
    public int AllTimeBestWinStreak { get; set; }
    public int LibraryLevel { get; set; } = 1;

    /// <summary>
    /// A Facebook name wins over the username whenever it is neither null nor empty;
    /// UseFacebookAvatar has no say in it.
    /// </summary>
    public string? CurrentName => string.IsNullOrEmpty(FacebookName) ? Username : FacebookName;
    /// <summary>
    /// The same object as CurrentProgress, seen through an interface without setters.
    /// </summary>
    public IProfileProgress ICurrentProgress => CurrentProgress;
}
