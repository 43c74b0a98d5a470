/*
 * Answers, for each dialog, whether to show it now, from the stored ModalConfigs, experiment
 * groups and what the player did before. A dialog whose settings are missing or disabled stays
 * hidden, where it has settings of its own. The methods that note a click or a display write to
 * the user defaults, and the matching check reads that back, so the caller must call them for a
 * dialog to stop coming.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.DataMapper;
using Quorvel.Pelliwick.DataMapper.Repository;
using Quorvel.Pelliwick.Domain;
using static Quorvel.Pelliwick.Domain.ModalConfigInviteEasyModeWhenUserIsStruggling;
using static Quorvel.Pelliwick.Service.UserDefaultsService;

/// <summary>Decides which dialogs the map shows, by the number of puzzles that the player has solved.</summary>
public abstract class ModalConfigService : BaseService
{
    /// <summary>
    /// Names entries in the user defaults; with another value, a choice made earlier would be
    /// forgotten and the dialog would return.
    /// </summary>
    const string KEY_MODAL_INVITE_DIFFICULTY_INFORMATIVE_CLICKED_GO_TO_SETTINGS = "BA7ADC14-D14A-40AF-A1A9-476216EE7ED2";
    const string KEY_MODAL_NOTIFICATION_SHOWED_LAST_LEVEL = "6D1630D3-FF4D-42CE-8A48-E4B0CFF02DC3";

    public static ModalConfigs? GetModalConfigs()
    {
        using var session = new Session();
        return new ModalConfigRepository(session).Get();
    }

    /// <summary>
    /// A last world of -1 means there is nothing to compare with. From world 3 to 4 it shows, from
    /// 4 to 4 it does not.
    /// </summary>
    public static bool ShouldShowModalPackComplete(int lastProgressWorld, int progressoMundo) =>
        lastProgressWorld != -1 && lastProgressWorld < progressoMundo;

    public static bool ShouldShowModalFacebookLoginSpecial(int puzzleCompleted) =>
        GetModalConfigs()?.ModalConfigFacebookLoginSpecial is { Enabled: true } config
        && config.ShowPuzzles.Contains(puzzleCompleted)
        && ShouldShowModal(MapModals.FACEBOOKSPECIALS, puzzleCompleted)
        && !FacebookService.IsLoggedIn;

    /// <summary>
    /// Just the first entry of NotificationDays counts: with 3 and 7, it shows at three dailies
    /// collected and not at seven. An empty list matches nothing. The stored number keeps it from
    /// showing twice for the same count.
    /// </summary>
    public static bool ShouldShowModalComeBackForDailyReward(int amountOfDailiesCollected) =>
        GetModalConfigs()?.ModalConfigPushNotification is { Enabled: true, NotificationDays: [var first, ..] }
        && first == amountOfDailiesCollected
        && GetInt(KEY_MODAL_NOTIFICATION_SHOWED_LAST_LEVEL, 0) != amountOfDailiesCollected;

    /// <summary>
    /// Must get the same number that the check was asked with, or the dialog shows again.
    /// </summary>
    public static void ModalComeBackForDailyRewardDisplayed(int day) => Save(KEY_MODAL_NOTIFICATION_SHOWED_LAST_LEVEL, day);

    public static bool ShouldShowModalFeedback(int puzzleCompleted) =>
        GetModalConfigs()?.ModalConfigFeedback is { Enabled: true } config
        && config.ShowPuzzles.Contains(puzzleCompleted)
        && ShouldShowModal(MapModals.PUZZLEFEEDBACK, puzzleCompleted);

    /// <summary>The last two puzzles were dear, or the two before the last.</summary>
    public static bool ShouldShowModalInviteEasyModeWhenUserIsStruggling(int puzzleCompleted)
    {
        // Two dear puzzles in a row are needed, so a count of 0 or 1 is turned away along with
        // players already on the easiest level.
        if (
            GetModalConfigs()?.ModalConfigInviteEasyModeWhenUserIsStruggling is not { Enabled: true } config
            || !config.ShowPuzzles.Contains(puzzleCompleted)
            || puzzleCompleted <= 1
            || !GrupoABService.CanSeeMultiDifficultyTracks()
            || PlayerService.IsCurrentDifficultyEasiest()
            || GetBool(KEY_MODAL_INVITE_DIFFICULTY_EASY_MODE_CLICKED_GO_TO_SETTINGS)
        )
            return false;
        var dear = PlayerMetricsService
            .GetPlayerMetrics()
            ?.TokensUsedLast5Puzzles.Select(tokens => tokens >= config.TokensThreshold)
            .ToList();
        // With a threshold of 50, spending 0, 0, 60, 70, 10 matches the second pattern, while 60,
        // 70, 0, 10, 0 matches neither. Missing metrics give null, which matches neither as well.
        return dear is [.., true, true] or [.., true, true, _];
    }

    public static void ModalInviteEasyModeClickedOnGoToSettings() =>
        Save(KEY_MODAL_INVITE_DIFFICULTY_EASY_MODE_CLICKED_GO_TO_SETTINGS, true);

    /// <summary>
    /// With ShowPuzzle 20 and RemindAfter 40, it can show at 20 unless the player asked for a
    /// reminder, and at 40 in either case. Choosing never to see it rules out both.
    /// </summary>
    public static bool ShouldShowModalRateMyApp(int puzzleCompleted) =>
        GetModalConfigs()?.ModalConfigRateMyApp is { Enabled: true } config
        && !GetRatePromptNeverShow()
        && (puzzleCompleted == config.RemindAfter || puzzleCompleted == config.ShowPuzzle && !GetRatePromptRemindLater())
        && ShouldShowModal(MapModals.RATEMYAPP, puzzleCompleted);

    public static bool ShouldShowModalAge(bool returnedFromPuzzle, int puzzleCompleted) =>
        returnedFromPuzzle && PlayerService.CanSeeModalIdade(puzzleCompleted);

    public static bool ShouldShowModalClueScanner(int puzzleCompleted) =>
        ClueScannerService.ShouldShowModalInvite(puzzleCompleted);

    /// <summary>The player could write secret messages, and does not know it yet.</summary>
    public static bool ShouldShowModalSecretMessageTutorial(int puzzleCompleted) =>
        GetModalConfigs()?.ModalConfigSecretMessageTutorial is { Enabled: true }
        && SecretMessageService.CanOfferSecretMessage()
        && SecretMessageService.GetSecretMessageConfig().PuzzleNumberModalSecretMessageTutorial.Contains(puzzleCompleted)
        && !SecretMessageService.UserKnowsAboutSecretMessage();

    /// <summary>
    /// Has no list of puzzles, so it can come up at any count until the player goes to the settings
    /// from it.
    /// </summary>
    public static bool ShouldShowModalInviteInformative() =>
        GrupoABService.CanSeeMultiDifficultyTracks() && !GetBool(KEY_MODAL_INVITE_DIFFICULTY_INFORMATIVE_CLICKED_GO_TO_SETTINGS);

    public static void ModalInviteInformativeClickedOnGoToSettings() =>
        Save(KEY_MODAL_INVITE_DIFFICULTY_INFORMATIVE_CLICKED_GO_TO_SETTINGS, true);
}
