namespace Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

/// <summary>How a versus match ended for the player.</summary>
public interface IPlayerStats
{
    int BestAllTimeWinStreak { get; }
    int CurrentAllTimeWinStreak { get; }
    int BestWeekWinStreak { get; }
    int CurrentWeekWinStreak { get; }
    MatchResult MatchResult { get; }
    int DisplayStreak { get; }

    /// <summary>The numbers come from the server.</summary>
    bool Valid { get; }

    bool IsAllTimeBestStreak();
    bool IsWeekBestStreak();
}

public enum MatchResult
{
    Winner = 0,
    Loser = 1,
    Draw = 2,
}
