namespace Quorvel.Pelliwick.Controller.Social;

using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Controller.Modal.Content;
using Quorvel.Pelliwick.Domain;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using StatusType = Quorvel.Pelliwick.Controller.Modal.ProfileThumbnailTemplate.StatusType;
using ThumbnailType = Quorvel.Pelliwick.Controller.Modal.ProfileThumbnailTemplate.ThumbnailType;

/// <summary>Another player, as a card or a row: picture, name, and what one can do together.</summary>
public abstract class PlayerView : Component
{
    ModalFriendsProfileContentController? openProfile;

    public required ProfileThumbnailTemplate Thumbnail { get; init; }

    public required Label UserNameText { get; init; }

    public required DefaultButtonTemplate DefaultButton { get; init; }

    public PlayerProfile Player { get; private set; } = new();

    /// <summary>Where it stands, for the events.</summary>
    public string Origin { get; protected set; } = "";

    public Action<Guid>? OnClickGoToMatch { get; protected set; }

    /// <summary>Shows what is known of the player by now.</summary>
    public void Refresh()
    {
        if (PlayerProfileService.GetPlayerProfile(Player.Id) is not { } profile)
            return;
        ShowPlayer(profile);
        openProfile?.RefreshOnlineStatus();
    }

    protected virtual void ShowPlayer(PlayerProfile player)
    {
        Player = player;
        Thumbnail.ShowPicture(player);
        UserNameText.Text = player.CurrentName ?? "";
        Thumbnail.SetOnlineStatus(player.Online ? StatusType.Online : StatusType.Offline);
    }

    /// <param name="onClick">For a tap on the picture.</param>
    protected void Show(PlayerProfile player, Action? onClick)
    {
        Thumbnail.Setup(ThumbnailType.Unselected, null, onClick, newAvatar: false);
        ShowPlayer(player);
    }

    protected void OpenProfile() =>
        openProfile = AlertModalManager.Instance.ShowModalOtherPlayerProfile(Player, refreshInfoFromBackend: true, () =>
            openProfile = null
        );

    /// <summary>Who is there is invited to play; others are told that somebody would like to.</summary>
    protected void OfferMatch(Preset notify)
    {
        if (Player.Online)
            DefaultButton.Setup(Preset.MainActionSmall, Localizable.GetTranslation("friends_play"), Play);
        else
            DefaultButton.Setup(notify, Localizable.GetTranslation("friend_notify"), () =>
                AlertModalManager.Instance.ShowModalNotifyOtherPlayer(Player)
            );
    }

    void Play()
    {
        AnalyticsService.MultiplayerStartMatchmaking("invite", Origin, "versus");
        OnClickGoToMatch?.Invoke(Player.Id);
    }
}
