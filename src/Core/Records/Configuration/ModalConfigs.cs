namespace Quorvel.Pelliwick.Domain;

/// <summary>
/// When the map offers its dialogs, by the number of puzzles solved. The server rules one of them; the others are the game's own.
/// </summary>
public sealed class ModalConfigs
{
    public ModalConfigs() { }

    public ModalConfigs(Dictionary<string, object?> json)
    {
        ModalConfigPushNotification = new(json["ModalEnablePush"].AsObject());
        ModalConfigFacebookLoginSpecial = new([5, 16, 86], enabled: true);
        ModalConfigFeedback = new([11, 26, 91], enabled: true);
        ModalConfigInviteEasyModeWhenUserIsStruggling = new([2, 4, 6], tokensThreshold: 7, enabled: true);
        ModalConfigRateMyApp = new(showPuzzle: 25, remindAfter: 125, enabled: true);
        ModalConfigSecretMessageTutorial = new([17], enabled: true);
    }

    public ModalConfigFacebookLoginSpecial ModalConfigFacebookLoginSpecial { get; set; } = new();
    public ModalConfigPushNotification ModalConfigPushNotification { get; set; } = new();
    public ModalConfigFeedback ModalConfigFeedback { get; set; } = new();
    public ModalConfigInviteEasyModeWhenUserIsStruggling ModalConfigInviteEasyModeWhenUserIsStruggling { get; set; } = new();
    public ModalConfigRateMyApp ModalConfigRateMyApp { get; set; } = new();
    public ModalConfigSecretMessageTutorial ModalConfigSecretMessageTutorial { get; set; } = new();
    public int Id { get; set; } = 1;
}
