/*
 * Turns achievement identifiers into analytics events, once when an achievement is earned and once
 * when its reward is collected. Both entry points compare the identifier with five puzzle
 * milestones and otherwise ask WorldOf for a world number. Earned events also go to AppsFlyer;
 * collected milestones go to the backend instead. An earned achievement that matches neither form
 * sends nothing.
 */
namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using System.Text.RegularExpressions;

// What the player achieved, and the rewards for it.
public sealed partial class AnalyticsService
{
    /// <summary>
    /// The highest world number that gets events; WorldOf returns null above it.
    /// </summary>
    const int WorldsWithEvents = 55;

    /// <summary>Tells of the great ones among the achievements.</summary>
    public static void AchievementEarned(string achivementsIdentifier)
    {
        // The match is exact, so a milestone such as 25 puzzles falls to the default branch, where
        // WorldOf finds no world and nothing is sent.
        switch (achivementsIdentifier)
        {
            case "achievement.puzzle.[1]":
                AchievementsSolveFirstPuzzle();
                break;
            case "achievement.puzzle.[10]":
                AchievementsSolveTenthPuzzle();
                break;
            case "achievement.puzzle.[50]":
                AchievementsSolveFiftiethPuzzle();
                break;
            case "achievement.puzzle.[150]":
                AchievementsSolveHundredFiftiethPuzzle();
                break;
            case "achievement.puzzle.[500]":
                AchievementsSolveFiveHundredthPuzzle();
                break;
            default:
                if (WorldOf(achivementsIdentifier) is { } world)
                    AchievementsCompleteWorld(world);
                break;
        }
    }

    public static void AchievementsCollected(string achievementId, string achievementIdentifier)
    {
        // Sent for every collected achievement, with its id; the identifier only decides whether a
        // second, more specific event follows.
        TrackEvent(new AnalyticsEvent("achievements_collected").With("achievement_id", achievementId));
        switch (achievementIdentifier)
        {
            case "achievement.puzzle.[1]":
                AchievementsSolveFirstPuzzleCollected();
                break;
            case "achievement.puzzle.[10]":
                AchievementsSolveTenthPuzzleCollected();
                break;
            case "achievement.puzzle.[50]":
                AchievementsSolveFiftiethPuzzleCollected();
                break;
            case "achievement.puzzle.[150]":
                AchievementsSolveHundredFiftiethPuzzleCollected();
                break;
            case "achievement.puzzle.[500]":
                AchievementsSolveFiveHundredthPuzzleCollected();
                break;
            default:
                // World 12 sends the event with world_name "12", after the general one above.
                if (WorldOf(achievementIdentifier) is { } world)
                    AchievementsCompleteWorldCollected(world);
                break;
        }
    }

    /// <summary>
    /// Firebase gets the long name and AppsFlyer the short one, "1_puzzle". The names are reporting
    /// keys and must stay as they are for the counts to continue.
    /// </summary>
    public static void AchievementsSolveFirstPuzzle() =>
        TrackEvent(new AnalyticsEvent("achievements_solve_1o_puzzle").ToAppsFlyer(appsFlyerName: "1_puzzle"));

    public static void AchievementsSolveTenthPuzzle() =>
        TrackEvent(new AnalyticsEvent("achievements_solve_10_puzzles").ToAppsFlyer(appsFlyerName: "10_puzzles"));

    public static void AchievementsSolveFiftiethPuzzle() =>
        TrackEvent(new AnalyticsEvent("achievements_solve_50_puzzles").ToAppsFlyer(appsFlyerName: "50_puzzles"));

    public static void AchievementsSolveHundredFiftiethPuzzle() =>
        TrackEvent(new AnalyticsEvent("achievements_solve_150_puzzles").ToAppsFlyer(appsFlyerName: "150_puzzles"));

    public static void AchievementsSolveFiveHundredthPuzzle() =>
        TrackEvent(new AnalyticsEvent("achievements_solve_500_puzzles").ToAppsFlyer(appsFlyerName: "500_puzzles"));

    /// <summary>
    /// No separate AppsFlyer name is given, so both receive the same one. The world travels as a
    /// parameter, not in the event name.
    /// </summary>
    public static void AchievementsCompleteWorld(string worldName) =>
        TrackEvent(new AnalyticsEvent("achievements_complete_world").With("world_name", worldName).ToAppsFlyer());

    public static void AchievementsSolveFirstPuzzleCollected() =>
        TrackEvent(new AnalyticsEvent("achievements_solve_1o_puzzle_collected").ToBackend());

    public static void AchievementsSolveTenthPuzzleCollected() =>
        TrackEvent(new AnalyticsEvent("achievements_solve_10_puzzles_collected").ToBackend());

    public static void AchievementsSolveFiftiethPuzzleCollected() =>
        TrackEvent(new AnalyticsEvent("achievements_solve_50_puzzles_collected").ToBackend());

    public static void AchievementsSolveHundredFiftiethPuzzleCollected() =>
        TrackEvent(new AnalyticsEvent("achievements_solve_150_puzzles_collected").ToBackend());

    public static void AchievementsSolveFiveHundredthPuzzleCollected() =>
        TrackEvent(new AnalyticsEvent("achievements_solve_500_puzzles_collected").ToBackend());

    /// <summary>
    /// Unlike the puzzle milestones, this is not marked for the backend.
    /// </summary>
    public static void AchievementsCompleteWorldCollected(string worldName) =>
        TrackEvent(new AnalyticsEvent("achievements_complete_world_collected").With("world_name", worldName));

    public static void AchievementsClose() => TrackEvent(new("achievements_close"));

    /// <summary>
    /// Gives the number as text: "achievement.world.[12]" yields "12", while
    /// "achievement.world.[56]" matches but exceeds the limit and yields null. Parsing cannot
    /// overflow, because the pattern lets through two digits at most.
    /// </summary>
    static string? WorldOf(string identifier) =>
        WorldPattern().Match(identifier) is { Success: true } world
        && int.Parse(world.Groups[1].ValueSpan, CultureInfo.InvariantCulture) <= WorldsWithEvents
            ? world.Groups[1].Value
            : null;

    /// <summary>
    /// Accepts 1 to 99 without a leading zero, so "[0]" and "[07]" fail. The \z allows no trailing
    /// line break, which $ would.
    /// </summary>
    [GeneratedRegex(@"^achievement\.world\.\[([1-9][0-9]?)\]\z")]
    private static partial Regex WorldPattern();
}
