/*
 * Holds the settings that say whether an optional dialog is on, and at which puzzles or days it
 * may come. The base class carries only the switch, and each sealed subclass adds its own
 * thresholds. ModalConfigs builds the set: the push reminder from the server's JSON, the others
 * from numbers written in the game. These are plain values; the decision to show a dialog is left
 * to their readers.
 */
namespace Quorvel.Pelliwick.Domain;

public class ModalConfig
{
    /// <summary>
    /// Leaves Enabled false, so a config made without arguments is off until somebody sets it.
    /// </summary>
    public ModalConfig() { }

    public ModalConfig(bool enabled) => Enabled = enabled;

    public bool Enabled { get; set; }
}

/// <summary>The reminder to come back for the daily reward.</summary>
public sealed class ModalConfigPushNotification : ModalConfig
{
    public ModalConfigPushNotification() { }

    public ModalConfigPushNotification(List<int> notificationDays, bool enabled)
        : base(enabled) => NotificationDays = notificationDays;

    /// <summary>
    /// Both keys must be present, as the indexer throws KeyNotFoundException for a missing one.
    /// "Enabled" is read first, because base arguments are evaluated before the body.
    /// </summary>
    public ModalConfigPushNotification(Dictionary<string, object?> json)
        : base(json["Enabled"].AsBoolean()) => NotificationDays = json["NotificationDays"].AsInts();

    /// <summary>
    /// These days hold only for an object made without arguments; the other constructors replace
    /// the list.
    /// </summary>
    public List<int> NotificationDays { get; set; } = [1, 5, 15];
}

public sealed class ModalConfigFacebookLoginSpecial : ModalConfig
{
    public ModalConfigFacebookLoginSpecial() { }

    public ModalConfigFacebookLoginSpecial(List<int> showPuzzles, bool enabled)
        : base(enabled) => ShowPuzzles = showPuzzles;

    public List<int> ShowPuzzles { get; set; } = [];
}

public sealed class ModalConfigFeedback : ModalConfig
{
    public ModalConfigFeedback() { }

    public ModalConfigFeedback(List<int> showPuzzles, bool enabled)
        : base(enabled) => ShowPuzzles = showPuzzles;

    public List<int> ShowPuzzles { get; set; } = [];
}

public sealed class ModalConfigInviteEasyModeWhenUserIsStruggling : ModalConfig
{
    /// <summary>
    /// The preference that remembers a player who went to the settings from here; the invitation then stays away.
    /// </summary>
    public static readonly string KEY_MODAL_INVITE_DIFFICULTY_EASY_MODE_CLICKED_GO_TO_SETTINGS =
        "15430B7C-C3F6-4572-A718-A63B05B128F9";

    public ModalConfigInviteEasyModeWhenUserIsStruggling() { }

    /// <summary>
    /// ModalConfigs passes puzzles 2, 4 and 6 with a threshold of 7.
    /// </summary>
    public ModalConfigInviteEasyModeWhenUserIsStruggling(List<int> showPuzzles, int tokensThreshold, bool enabled)
        : base(enabled) => (ShowPuzzles, TokensThreshold) = (showPuzzles, tokensThreshold);

    public List<int> ShowPuzzles { get; set; } = [];

    /// <summary>Coins spent on a puzzle that tell of a struggle.</summary>
    public int TokensThreshold { get; set; }
}

public sealed class ModalConfigRateMyApp : ModalConfig
{
    public ModalConfigRateMyApp() { }

    /// <summary>
    /// ModalConfigs passes 25 and 125 here, single numbers where the other dialogs take a list.
    /// </summary>
    public ModalConfigRateMyApp(int showPuzzle, int remindAfter, bool enabled)
        : base(enabled) => (ShowPuzzle, RemindAfter) = (showPuzzle, remindAfter);

    public int ShowPuzzle { get; set; }
    public int RemindAfter { get; set; }
}

public sealed class ModalConfigSecretMessageTutorial : ModalConfig
{
    public ModalConfigSecretMessageTutorial() { }

    public ModalConfigSecretMessageTutorial(List<int> puzzlesToShow, bool enabled)
        : base(enabled) => PuzzlesToShow = puzzlesToShow;

    public List<int> PuzzlesToShow { get; set; } = [];
}
