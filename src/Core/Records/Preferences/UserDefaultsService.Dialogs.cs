/*
 * Remembers which dialogs, screens and features the player has already met, so that callers can
 * decide whether to show them again. Each fact is a getter and a setter around one key of the
 * shared preference store, and the key texts are the link to values already saved on devices:
 * change one and the old value is no longer found. Some getters test only that the key exists,
 * others read the value, so a new setter has to suit the getter it serves. Map dialogs build their
 * keys from the dialog and the player's progress.
 */
namespace Quorvel.Pelliwick.Service;

// What was shown to the player, and where the player has been.
public static partial class UserDefaultsService
{
    const string RateRemindLater = "rate_prompt_remind_later";
    const string RateNeverShow = "rate_prompt_never_show";
    const string ModalGdprShown = "modal_gdpr_shown";
    const string PackBuyer = "player_is_pack_buyer";
    const string PackNagSeen = "last_seen_time__map_packs_nag";
    const string EnteredPackCollections = "player_has_entered_pack_collection_screen";
    const string InviteFriendsViewed = "invite_friends_modal_viewed_date";
    const string InviteReferrer = "invite_referrer";
    const string ClueScannerUsed = "clue_scanner_last_date_used";
    const string ClueScannerHidden = "clue_scanner_last_date_hidden";
    const string ClueScannerShownMap = "clue_scanner_last_date_shown_map";
    const string ClueScannerSeenOnce = "clue_scanner_seen_modal_once";
    const string ClueScannerBlocked = "clue_scanner_times_blocked";

    /// <summary>Dialogs of the map that come once at each progress.</summary>
    public enum MapModals
    {
        FACEBOOKSPECIALS = 0,
        PUZZLEFEEDBACK = 1,
        RATEMYAPP = 3,
        /// <summary>
        /// Has no key in GetKeyForMapModal, so showing it is never noted and ShouldShowModal always
        /// agrees to it; the caller needs its own condition for when to stop asking.
        /// </summary>
        AGE = 5,
    }

    /// <summary>
    /// An empty result means "not tracked", and both methods below rely on that. A new dialog that
    /// should come once per progress needs its own arm here.
    /// </summary>
    public static string GetKeyForMapModal(MapModals modal) =>
        modal switch
        {
            MapModals.FACEBOOKSPECIALS => "shown_map_modal_facebookspecials",
            MapModals.PUZZLEFEEDBACK => "shown_map_modal_puzzlefeedback",
            MapModals.RATEMYAPP => "shown_map_modal_ratemyapp",
            _ => "",
        };

    public static void RememberModalWasShown(MapModals modal, int puzzlesCompleted)
    {
        // With RATEMYAPP at 12 puzzles this saves 1 under "shown_map_modal_ratemyapp_12". At 13
        // puzzles the key is another one, so the dialog may come again.
        if (GetKeyForMapModal(modal) is not "" and var key)
            Save($"{key}_{puzzlesCompleted}", 1);
    }

    public static bool ShouldShowModal(MapModals modal, int puzzlesCompleted) =>
        GetKeyForMapModal(modal) is var key && (key == "" || GetInt($"{key}_{puzzlesCompleted}", 0) == 0);

    /// <summary>
    /// The presence of the key is the answer, whatever its value; saving 0 would not take it back,
    /// only deleting the key would.
    /// </summary>
    public static bool GetRatePromptRemindLater() => HasKey(RateRemindLater);

    public static void SetRatePromptRemindLater() => Save(RateRemindLater, 1);

    public static bool GetRatePromptNeverShow() => HasKey(RateNeverShow);

    public static void SetRatePromptToNeverShow() => Save(RateNeverShow, 1);

    public static bool GetModalGdprShown() => GetBool(ModalGdprShown);

    public static void SetModalGdprShown() => Save(ModalGdprShown, 1);

    public static bool GetPlayerIsPackBuyer() => GetBool(PackBuyer);

    public static void SetPlayerIsPackBuyer() => Save(PackBuyer, 1);

    /// <summary>
    /// Whole hours, rounded down: 7199 seconds give 1. With nothing stored the subtraction starts
    /// from 0, so the result is the hours since the epoch, large enough to pass any ordinary
    /// waiting time.
    /// </summary>
    public static int GetHoursSinceLastPackNagShow() => (TimeUtil.GetTimeSinceEpoch() - GetInt(PackNagSeen, 0)) / 3600;

    public static void SetPackNagSeen() => SetLastCallTime(PackNagSeen);

    public static bool HasPlayerEnteredPackCollectionScreen() => GetBool(EnteredPackCollections);

    public static void SetPlayerEnteredPackCollectionScreen() => Save(EnteredPackCollections, 1);

    /// <summary>The world at which the free content of a language ended, or -1.</summary>
    public static int GetFreeContentComplete(string language) => GetInt("free_content_complete_" + language, -1);

    public static void SetFreeContentComplete(int world, string language) => Save("free_content_complete_" + language, world);

    /// <summary>
    /// Returns "-1" when the dialog was never viewed, so callers must test for that before reading
    /// the text as a date.
    /// </summary>
    public static string GetLastDateInviteFriendsModalWasViewed() => Store.GetString(InviteFriendsViewed, "-1");

    public static void SetLastDateInviteFriendsModalWasViewed(string date) => Save(InviteFriendsViewed, date);

    public static string GetInviteReferrer() => GetString(InviteReferrer);

    public static void ClearInviteReferrer() => DeleteKey(InviteReferrer);

    public static DateTime GetClueScannerLastDateUsed() => GetDateTime(ClueScannerUsed);

    public static void SetClueScannerLastDateUsed(DateTime date) => SaveNow(ClueScannerUsed, date);

    public static DateTime GetClueScannerLastDateHidden() => GetDateTime(ClueScannerHidden);

    public static void SetClueScannerLastDateHidden(DateTime date) => SaveNow(ClueScannerHidden, date);

    public static DateTime GetClueScannerLastDateShownMap() => GetDateTime(ClueScannerShownMap);

    public static void SetClueScannerLastDateShownMap(DateTime date) => SaveNow(ClueScannerShownMap, date);

    public static bool GetClueScannerSeenModalInPuzzle(int puzzle) => HasKey($"clue_scanner_seen_modal_in_puzzle_{puzzle}");

    /// <summary>
    /// One key per puzzle, so these pile up as the player goes on; the note for "ever seen" is a
    /// separate key with its own setter.
    /// </summary>
    public static void SetClueScannerSeenModalInPuzzle(int puzzle) => Save($"clue_scanner_seen_modal_in_puzzle_{puzzle}", 1);

    public static bool GetClueScannerSeenModalOnce() => HasKey(ClueScannerSeenOnce);

    public static void SetClueScannerSeenModalOnce() => Save(ClueScannerSeenOnce, 1);

    public static int GetClueScannerTimesBlocked() => GetInt(ClueScannerBlocked, 0);

    public static void IncrementClueScannerTimesBlocked() => Increment(ClueScannerBlocked);
}
