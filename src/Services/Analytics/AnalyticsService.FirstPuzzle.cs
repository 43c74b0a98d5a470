/*
 * Follows the player through the guided first puzzle, one event for each step. The steps go
 * through TrackOnFirstRun, except for the two failed clicks on a power-up, which go through
 * TrackEvent.
 */
namespace Quorvel.Pelliwick.Service;

// The tour through the first puzzle.
public sealed partial class AnalyticsService
{
    public static void FrGuideTourStart() => TrackOnFirstRun(new("fr_guide_tour_start"));

    public static void FrGuideKeyboardSubset() => TrackOnFirstRun(new("fr_guide_keyboard_subset"));

    public static void FrGuideTourFirstLetter() => TrackOnFirstRun(new("fr_guide_tour_first_letter"));

    public static void FrGuideTourFirstWord() => TrackOnFirstRun(new("fr_guide_tour_first_word"));

    /// <summary>
    /// Sent by TrackEvent, so whatever TrackOnFirstRun holds back does not apply to this failure.
    /// </summary>
    public static void FrGuideTourPowerupClickFail() => TrackEvent(new("fr_guide_tour_powerup_click_fail"));

    public static void FrGuideTourPowerupDroppedWrong() => TrackOnFirstRun(new("fr_guide_tour_powerup_dropped_wrong"));

    public static void FrGuideTourPowerupComplete() => TrackOnFirstRun(new("fr_guide_tour_powerup_complete"));

    public static void FrGuideTourFinish() => TrackOnFirstRun(new("fr_guide_tour_finish"));

    public static void FrGamePlayBackButton() => TrackOnFirstRun(new("fr_game_play_back_button"));

    public static void FrFirstPuzzlePowerUpUsed() => TrackOnFirstRun(new("fr_first_puzzle_power_up_used"));

    public static void FrFirstPuzzlePowerupClickFail() => TrackEvent(new("fr_first_puzzle_powerup_click_fail"));

    /// <summary>
    /// The count is part of the name, which makes each count an event of its own: 3 sends
    /// "fr_first_puzzle_3_words".
    /// </summary>
    public static void FrFirstPuzzleXWords(int correctWords) => TrackOnFirstRun(new($"fr_first_puzzle_{correctWords}_words"));
}
