/*
 * Holds a player's win streaks with the result of a match, and compares the current streaks with
 * the best ones. Only the constructor that takes the streaks sets Valid; the others leave it false
 * and the streaks at zero.
 */
namespace Quorvel.Pelliwick.Domain.PuzzleMultiplayer;

using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;

public sealed class PlayerStats : IPlayerStats
{
    public PlayerStats() { }

    /// <summary>What is known without the server's answer.</summary>
    public PlayerStats(MatchResult result) => MatchResult = result;

    public PlayerStats(
        int bestAllTimeWinStreak,
        int currentAllTimeWinStreak,
        int bestWeekWinStreak,
        int currentWeekWinStreak,
        MatchResult matchResult
    )
    {
        BestAllTimeWinStreak = bestAllTimeWinStreak;
        CurrentAllTimeWinStreak = currentAllTimeWinStreak;
        BestWeekWinStreak = bestWeekWinStreak;
        CurrentWeekWinStreak = currentWeekWinStreak;
        MatchResult = matchResult;
        Valid = true;
    }

    public int BestAllTimeWinStreak { get; }
    public int CurrentAllTimeWinStreak { get; }
    public int BestWeekWinStreak { get; }
    public int CurrentWeekWinStreak { get; }
    public MatchResult MatchResult { get; } = MatchResult.Draw;
    public int DisplayStreak => CurrentAllTimeWinStreak;
    public bool Valid { get; }

    /// <summary>
    /// An equal streak counts as the best, so 5 against 5 is true. While Valid is false this
    /// compares 0 with 0 and is true as well.
    /// </summary>
    public bool IsAllTimeBestStreak() => CurrentAllTimeWinStreak >= BestAllTimeWinStreak;

    public bool IsWeekBestStreak() => CurrentWeekWinStreak >= BestWeekWinStreak;
}
