namespace Quorvel.Pelliwick.Controller.Modal;

using System.Globalization;
using Quorvel.Pelliwick.Domain;

/// <summary>What a player has achieved, a row each.</summary>
public sealed class ProfilePlayerStatsController : Component
{
    public const float Corner = 28;

    public required Element LibraryLevel { get; init; }

    public required Label LibraryLevelCount { get; init; }

    public required Label VictoryStreakCount { get; init; }

    public required Box VictoryStreakBackground { get; init; }

    public void Setup(bool canSeeLibrary, PlayerProfile playerProfile, int libraryLevel)
    {
        LibraryLevel.Active = canSeeLibrary;
        LibraryLevelCount.Text = libraryLevel.ToString(CultureInfo.InvariantCulture);
        VictoryStreakCount.Text = playerProfile.AllTimeBestWinStreak.ToString(CultureInfo.InvariantCulture);
        // Alone it is a card, and otherwise the lower end of one.
        var upper = canSeeLibrary ? 0 : Corner;
        VictoryStreakBackground.Corners = new(upper, upper, Corner, Corner);
    }
}
