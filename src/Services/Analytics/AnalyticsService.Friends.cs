/*
 * Reports what players do with profiles, avatars and friends, and the course of a match from the
 * search for an opponent to its end. Each method sends at most one event through TrackEvent;
 * origins, opponent types and match types are free texts that go out as the caller spells them.
 * Nothing links the events of one match, neither an id nor stored state. Event names often differ
 * from method names, so look up the string before searching the data.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Domain;

// Profiles, avatars, friends and the matches against them.
public sealed partial class AnalyticsService
{
    public static void PlayerProfileOpened(string origin) =>
        TrackEvent(new AnalyticsEvent("player_profile_opened").With("origin", origin));

    public static void UserProfileClicked() => TrackEvent(new("user_profile_clicked"));

    public static void PlayerProfileEdit() => TrackEvent(new("player_profile_edit"));

    public static void PlayerProfileEditUsername() => TrackEvent(new AnalyticsEvent("player_profile_edit_username").ToBackend());

    /// <summary>
    /// Takes the cost as a plain number and sends it only when something was paid; a free avatar
    /// has no "cost" at all rather than a 0.
    /// </summary>
    public static void AvatarUnlocked(AvatarUnlockMethod unlockMethod, Guid avatarId, int cost)
    {
        // An unlock without a known method is not reported.
        if (unlockMethod == AvatarUnlockMethod.UNKNOWN)
            return;
        var ev = new AnalyticsEvent("avatar_unlocked")
            .With("unlock_method", unlockMethod.ToDescriptionString())
            .With("avatar_id", avatarId);
        // The result of With is not kept, so this step counts on With changing ev itself.
        if (cost > 0)
            ev.With("cost", cost);
        TrackEvent(ev.ToBackend());
    }

    public static void ModalAvatarUnlocked(Guid avatarId) =>
        TrackEvent(new AnalyticsEvent("modal_avatar_unlocked").With("avatar_id", avatarId));

    /// <summary>
    /// Tells only whether the new picture is the one from Facebook; the avatar's id is not sent.
    /// </summary>
    public static void AvatarChanged(string origin, bool facebookPicture) =>
        TrackEvent(
            new AnalyticsEvent("avatar_changed").With("origin", origin).With("facebook_picture", facebookPicture).ToBackend()
        );

    public static void AddFriend(string origin) =>
        TrackEvent(new AnalyticsEvent("add_friend").With("origin", origin).ToBackend());

    public static void SearchFriendFail() => TrackEvent(new("search_friend_failed"));

    /// <summary>
    /// The event is called "invite_friends", without a hint of the tab.
    /// </summary>
    public static void SocialTabInviteFriends() => TrackEvent(new AnalyticsEvent("invite_friends").ToBackend());

    public static void FollowSocialMedia(string platform) =>
        TrackEvent(new AnalyticsEvent("follow_social_media").With("platform", platform).ToBackend());

    public static void BlockUser() => TrackEvent(new("mp_block_user"));

    public static void ModalNotifyFriend() => TrackEvent(new("modal_mp_notify_friend"));

    public static void MultiplayerPushSent() => TrackEvent(new AnalyticsEvent("multiplayer_push_sent").ToBackend());

    public static void MultiplayerPushOpened() => TrackEvent(new AnalyticsEvent("multiplayer_push_opened").ToBackend());

    public static void MpTutorialStarted() => TrackEvent(new("mp_tutorial_started"));

    public static void MpTutorialEnded() => TrackEvent(new("mp_tutorial_ended"));

    public static void ModalMpQuickPlay() => TrackEvent(new("modal_mp_quick_play"));

    /// <summary>
    /// Reports the start of the search as "mp_match_start". The match itself is reported by
    /// MultiplayerMatchStart under "mp_match_open", so the two are easily mixed up.
    /// </summary>
    public static void MultiplayerStartMatchmaking(string opponentType, string origin, string matchType) =>
        TrackEvent(
            new AnalyticsEvent("mp_match_start")
                .With("opponent_type", opponentType)
                .With("origin", origin)
                .With("match_type", matchType)
                .ToBackend()
        );

    public static void MultiplayerMatchCanceled() => TrackEvent(new("mp_match_cancel"));

    public static void MultiplayerConnectionFailed() => TrackEvent(new("mp_connection_failed"));

    public static void ModalMpUpdateNeeded() => TrackEvent(new("modal_mp_update_needed"));

    public static void ModalMpUpdateNeededAccept() => TrackEvent(new("modal_mp_update_needed_accept"));

    public static void ModalMpUpdateNeededDeny() => TrackEvent(new("modal_mp_update_needed_deny"));

    /// <summary>
    /// Sent as "mp_match_open". Unlike the search it has no origin, but it tells whether the player
    /// appears offline and how large the puzzle is.
    /// </summary>
    public static void MultiplayerMatchStart(
        string opponentType,
        string matchType,
        bool appearOffline,
        string puzzleDimensions
    ) =>
        TrackEvent(
            new AnalyticsEvent("mp_match_open")
                .With("opponent_type", opponentType)
                .With("match_type", matchType)
                .With("appear_offline", appearOffline)
                .With("puzzle_dimensions", puzzleDimensions)
                .ToBackend()
        );

    /// <summary>
    /// The place of the emoji is sent as given, so reordering the emojis changes what a number
    /// means.
    /// </summary>
    public static void MpUsedEmoji(int emojiIndex) =>
        TrackEvent(new AnalyticsEvent("used_emoji").With("emoji_index", emojiIndex).ToBackend());

    public static void MpPowerupLimitReached() => TrackEvent(new("mp_powerup_limit_reached"));

    /// <summary>
    /// Counts the dialog being shown; the player's choice to leave is MultiplayerMatchAbandoned.
    /// </summary>
    public static void MultiplayerModalAbandonMatch() => TrackEvent(new("modal_mp_match_abandoned"));

    /// <summary>
    /// The count given by the caller goes out under "cifras_completas", and the event name is that
    /// of the dialog with "_clicked" added.
    /// </summary>
    public static void MultiplayerMatchAbandoned(int cifrasCompletas) =>
        TrackEvent(new AnalyticsEvent("modal_mp_match_abandoned_clicked").With("cifras_completas", cifrasCompletas));

    /// <summary>
    /// The play-alone and end-alone dialogs each have a show and a click event, so the share of
    /// players who accept can be worked out from the two counts.
    /// </summary>
    public static void ModalMpMatchPlayAloneShow() =>
        TrackEvent(new AnalyticsEvent("modal_mp_match_play_alone_show").ToBackend());

    public static void ModalMpMatchPlayAloneClicked() =>
        TrackEvent(new AnalyticsEvent("modal_mp_match_play_alone_clicked").ToBackend());

    public static void ModalMpMatchEndAloneShow() => TrackEvent(new AnalyticsEvent("modal_mp_match_end_alone_show").ToBackend());

    public static void ModalMpMatchEndAloneClicked() =>
        TrackEvent(new AnalyticsEvent("modal_mp_match_end_alone_clicked").ToBackend());

    /// <summary>
    /// The coins are not passed in but read from the player at the time of the call, so calling
    /// before or after a reward is paid changes the number. Without a player 0 is sent, which looks
    /// the same as an empty wallet. Turns and points go out under "qtde_turnos" and "pontos".
    /// </summary>
    public static void MultiplayerMatchCompleted(
        bool firstPlayer,
        bool victory,
        int turns,
        int points,
        int currentStreak,
        string matchType,
        bool tablet
    ) =>
        // The blank belongs to the name by which the server knows it.
        TrackEvent(
            new AnalyticsEvent("mp_match_complete")
                .With("first_player ", firstPlayer)
                .With("victory", victory)
                .With("qtde_turnos", turns)
                .With("pontos", points)
                .With("current_coins", PlayerService.GetPlayer()?.Coins ?? 0)
                .With("current_streak", currentStreak)
                .With("match_type", matchType)
                .With("tablet", tablet)
                .ToBackend()
        );
}
