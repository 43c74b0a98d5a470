/*
 * Reports hard mode, offers to change the difficulty track, actual track changes, heavy use of
 * tokens and the choice of keyboard. Hard mode and keyboard events are built by WithPlayer, which
 * adds puzzle, track, language and country from ParametersCache. The offers to change track are
 * sent bare. Track changes take their names from GetDifficultyTrackAnalyticsName, so its results
 * end up both in event names and in parameter values.
 */
namespace Quorvel.Pelliwick.Service;

// How hard the puzzles are, and which keyboard the player likes.
public sealed partial class AnalyticsService
{
    /// <summary>
    /// Sends the difficulty as a number, while the track events below send it as text; the two
    /// cannot be compared directly.
    /// </summary>
    public static void ModalFeedbackAppeared(PuzzleDifficulty puzzleDifficulty) =>
        TrackEvent(new AnalyticsEvent("modal_feedback_appeared").With("puzzle_difficulty", (int)puzzleDifficulty).ToBackend());

    public static void ModalHardModeAppeared() => TrackEvent(WithPlayer("modal_hard_mode_appeared"));

    public static void ModalHardModeAppearedClicked() => TrackEvent(WithPlayer("modal_hard_mode_appeared_clicked"));

    public static void HardModeOn() => TrackEvent(WithPlayer("hard_mode_on"));

    public static void HardModeOff() => TrackEvent(WithPlayer("hard_mode_off"));

    public static void HardModeDesistiu() => TrackEvent(WithPlayer("hard_mode_desistiu"));

    public static void ModalEasierTrackAppeared() => TrackEvent(new("modal_easier_track_appeared"));

    public static void ModalEasierTrackAppearedClicked() => TrackEvent(new("modal_easier_track_appeared_clicked"));

    public static void ModalHarderTrackAppeared() => TrackEvent(new("modal_harder_track_appeared"));

    public static void ModalHarderTrackAppearedClicked() => TrackEvent(new("modal_harder_track_appeared_clicked"));

    public static void ModalChangeTrackInformative() => TrackEvent(new("modal_change_track_informative"));

    public static void ModalChangeTrackInformativeClicked() => TrackEvent(new("modal_change_track_informative_clicked"));

    public static void ModalConfirmTrackChangeAppeared() => TrackEvent(new("modal_confirm_track_change_appeared"));

    public static void HeavyTokenUser(int currentCoins) =>
        TrackEvent(new AnalyticsEvent("heavy_token_user").With("current_coins", currentCoins).ToBackend());

    /// <summary>
    /// Only the old track is sent, since the new one is already in the event name.
    /// </summary>
    public static void HeavyTokenUserTriggerVeryEasy(PuzzleDifficulty oldDifficulty) =>
        TrackEvent(
            new AnalyticsEvent("heavy_token_user_trigger_very_easy")
                .With("old_track", GetDifficultyTrackAnalyticsName(oldDifficulty))
                .ToBackend()
        );

    /// <summary>
    /// One change makes two events, one for the track entered and one for the track left, each
    /// naming the other. Equal values are not filtered out, so call it only for a real change.
    /// </summary>
    public static void SendDifficultyTrackChangedEvents(PuzzleDifficulty newDifficulty, PuzzleDifficulty oldDifficulty)
    {
        // With no known earlier track there is nothing to switch off, so neither event is sent.
        if (oldDifficulty == PuzzleDifficulty.UNKNOWN)
            return;
        // If the two descriptions were "easy" and "hard" for old and new, the events would be
        // "diff_hard_track_on" with old_track "easy" and "diff_easy_track_off" with new_track
        // "hard".
        var (newName, oldName) = (GetDifficultyTrackAnalyticsName(newDifficulty), GetDifficultyTrackAnalyticsName(oldDifficulty));
        TrackEvent(new AnalyticsEvent($"diff_{newName}_track_on").With("old_track", oldName).ToBackend());
        TrackEvent(new AnalyticsEvent($"diff_{oldName}_track_off").With("new_track", newName).ToBackend());
    }

    /// <summary>
    /// Four difficulties have a name of their own, taken from their description; every other value
    /// shares the fallback. A new difficulty needs an arm here, or its change is sent as
    /// "diff_unexpected_difficulty_track_on".
    /// </summary>
    public static string GetDifficultyTrackAnalyticsName(PuzzleDifficulty difficulty) =>
        difficulty switch
        {
            PuzzleDifficulty.NEW_VERYEASY
            or PuzzleDifficulty.NEW_EASY
            or PuzzleDifficulty.NEW_MEDIUM
            or PuzzleDifficulty.NEW_HARD => difficulty.ToDescriptionString(),
            _ => "unexpected_difficulty",
        };

    public static void KeyboardAzerty() => TrackEvent(WithPlayer("keyboard_azerty"));

    public static void KeyboardQwerty() => TrackEvent(WithPlayer("keyboard_qwerty"));

    /// <summary>
    /// The values are read from ParametersCache when the event is built, so the cache must be
    /// current before a caller reports a change.
    /// </summary>
    static AnalyticsEvent WithPlayer(string name) =>
        new AnalyticsEvent(name)
            .With("puzzle", ParametersCache.PuzzleNumber)
            .With("track", ParametersCache.DificuldadeDoPuzzle)
            .With("language", ParametersCache.Language)
            .With("country", ParametersCache.Country)
            .ToBackend();
}
