namespace Quorvel.Pelliwick.Service;

using System.Globalization;
using Quorvel.Pelliwick.Controller;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Api;
using ConsumableReward = Quorvel.Pelliwick.Domain.ConsumableReward;
using PlayerRefresh = Quorvel.Pelliwick.Domain.PlayerRefresh;

/// <summary>Hands links on to friends, and collects what they bring.</summary>
public abstract class ShareService : BaseService
{
    const string CONTROLLER = "Share";
    const string ACTION_REFRESH = CONTROLLER + "/AppInviteRefresh";
    const string ACTION_ACCEPT = CONTROLLER + "/AppInviteAccept";
    const string ACTION_CLAIM = CONTROLLER + "/AppInviteClaim";
    const string ACTION_CLAIM_INVITED = CONTROLLER + "/AppInviteClaimInvited";
    const int CacheSeconds = 300;

    static readonly Kept<DateTime> cacheTime = new();
    static readonly Kept<PlayerAppInvite?> appInviteRefreshCache = new();

    static ref PlayerAppInvite? AppInviteRefreshCache => ref appInviteRefreshCache.Value;

    public static PlayerAppInvite? GetAppInviteFromCache() => AppInviteRefreshCache;

    public static void ClearAppInvite() => AppInviteRefreshCache = null;

    /// <summary>How the player's invitations fare; null when the server does not tell.</summary>
    public static void AppInviteRefresh(Action<PlayerAppInvite?> callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(null);
            return;
        }
        if (AppInviteRefreshCache is { } known && DateTimeProvider.UtcNow < cacheTime.Value.AddSeconds(CacheSeconds))
        {
            callback(known);
            return;
        }
        Fetch(
            ACTION_REFRESH,
            PlayerService.FormOf(player),
            static response => Keep(ParseRecord(response, 0)!),
            (ok, _) => callback(ok ? AppInviteRefreshCache : null)
        );
    }

    /// <summary>Tells the server who brought this player; true when a reward waits.</summary>
    /// <param name="inviterPlayerId">Known from links that name the player; <paramref name="invite"/> is for all others.</param>
    /// <param name="unheard">Called as well when an answer was lost, so that all of it has to be tried again.</param>
    public static void AppInviteAccept(string invite, Action<bool> callback, string inviterPlayerId, Action? unheard = null)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(false);
            return;
        }
        var named = !string.IsNullOrWhiteSpace(inviterPlayerId);
        var code = named ? inviterPlayerId : invite;
        var (secret, device) = (SharedSecret.Current, DeviceInfo.GetIdentifierForVendor());
        var form = PlayerService.FormOf(player);
        form.AddField(named ? "inviterPlayerId" : "invite", code);
        form.AddField("hardwareid", device);
        form.AddField(
            "hash",
            MD5Helper.CalculateMD5Hash(
                $"{player.Token}{secret.Word("invite.1", 7)}{code}{secret.Word("invite.2", 7)}{device}"
                    + $"{secret.Word("invite.3", 1)}"
            )
        );
        var rewarded = false;
        Fetch(
            ACTION_ACCEPT,
            form,
            response => rewarded = Keep(ParseRecord(response, 0)!).HasInvitedReward,
            (ok, response) =>
            {
                if (ok && Guid.TryParse(inviterPlayerId, out var inviter))
                    PlayerProfileService.AddFriend(inviter, mutual: false, (added, friend) =>
                    {
                        // A gift speaks for itself.
                        if (added && !rewarded)
                            Root.Tell("new_friend", friend!.CurrentName);
                        else if (!added && !InternetService.Instance.HasInternet())
                            unheard?.Invoke();
                    });
                else if (response?.IsRefusal == true)
                    Root.Tell("unknown_sender");
                else if (!ok)
                    unheard?.Invoke();
                callback(rewarded);
            }
        );
    }

    /// <summary>Collects the coins for friends who came; the number is that of the friends.</summary>
    public static void AppInviteClaim(Action<PlayerAppInvite?, List<ConsumableReward>?, int, Response?> callback) =>
        Claim(ACTION_CLAIM, callback);

    /// <summary>Collects the coins for having come.</summary>
    public static void AppInviteClaimInvited(Action<PlayerAppInvite?, List<ConsumableReward>?, Response?> callback) =>
        Claim(ACTION_CLAIM_INVITED, (invite, rewards, _, response) => callback(invite, rewards, response));

    /// <summary>Looks whether an invitation has opened or installed the game.</summary>
    /// <param name="consumeIfSuccess">Shows the reward at once.</param>
    public static void CheckAppInvite(bool consumeIfSuccess)
    {
        if (PlayerService.GetPlayer() is null)
            return;
        var link = DeepLinkService.GetDeepLink();
        var invite = UserDefaultsService.GetInviteReferrer();
        if (invite != "")
            UserDefaultsService.ClearInviteReferrer();
        else
            invite = CheckDeepLinkForAppInvite();
        var inviter = invite == "" ? PlayerProfileService.CheckReceivedPlayerInvitation() : "";
        if (invite == "" && inviter == "")
            return;
        AnalyticsService.CrashlyticsLog($"[ShareService] invite found {invite}{inviter}");
        AppInviteAccept(
            invite,
            rewarded =>
            {
                if (rewarded && consumeIfSuccess)
                    Root.ShowInvitationReward();
            },
            inviter,
            () => DeepLinkService.PutBack(link)
        );
    }

    /// <summary>False when the player has to learn yet why nothing was handed on.</summary>
    public static void AppInvite(Action<bool> callback)
    {
        if (PublicAddress is null)
        {
            Root.Tell("playing_alone");
            callback(true);
            return;
        }
        PlayerProfileService.ShareAppInvite(
            (success, name, link) =>
            {
                if (success)
                    ShareText(
                        Localizable.GetTranslation("app_invite_share_subject"),
                        string.Format(CultureInfo.InvariantCulture, Localizable.GetTranslation("app_invite_share_body"), name)
                            + "\n"
                            + link
                    );
                callback(success);
            }
        );
    }

    public static void SecretMessageInvite(string secretMessagePuzzleUrl) =>
        ShareText(
            Localizable.GetTranslation("secret_message_share_message_subject"),
            GetSecretMessageShareText(secretMessagePuzzleUrl)
        );

    public static string GetSecretMessageShareText(string secretMessagePuzzleUrl) =>
        Localizable.GetTranslation("secret_message_share_message_body") + "\n" + secretMessagePuzzleUrl;

    /// <param name="onClosed">Gets true when the text was handed on.</param>
    public static void ShareText(string subject, string body, Action<bool>? onClosed = null)
    {
        var window = new ShareWindow(
            subject,
            body,
            Localizable.GetTranslation("share_title"),
            Localizable.GetTranslation("share_copy"),
            Localizable.GetTranslation("share_mail"),
            Localizable.GetTranslation("share_copied")
        );
        window.Closed += shared => onClosed?.Invoke(shared);
        Root.Show(window);
    }

    /// <summary>Any web address can carry a code, but of the game's own links only one kind.</summary>
    static string CheckDeepLinkForAppInvite()
    {
        if (
            !Uri.TryCreate(DeepLinkService.GetDeepLink(), UriKind.Absolute, out var link)
            || link is { Scheme: DeepLinkService.OwnScheme, Host: not "appinvite" }
        )
            return "";
        var code = DeepLinkService.ParseQueryString(link).GetValueOrDefault("invite", "");
        if (code != "")
            DeepLinkService.ClearDeepLink();
        return code;
    }

    static PlayerAppInvite Keep(Dictionary<string, object?> record)
    {
        cacheTime.Value = DateTimeProvider.UtcNow;
        return AppInviteRefreshCache = new(record);
    }

    static void Claim(string action, Action<PlayerAppInvite?, List<ConsumableReward>?, int, Response?> callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(null, null, 0, null);
            return;
        }
        (PlayerAppInvite? Invite, List<ConsumableReward>? Rewards, int Friends) won = default;
        FetchOnce(
            action,
            action,
            PlayerService.FormOf(player),
            response =>
            {
                var record = ParseRecord(response, 0)!;
                var coins = new ConsumableReward(RewardType.COIN, record["Coins"].AsInt());
                PlayerService.RefreshPlayer(new PlayerRefresh(record["Player"].AsObject()));
                won = (Keep(record["AppInvite"].AsObject()), [coins], record.GetValueOrDefault("Friends", 0).AsInt());
            },
            (_, response) => callback(won.Invite, won.Rewards, won.Friends, response)
        );
    }
}
