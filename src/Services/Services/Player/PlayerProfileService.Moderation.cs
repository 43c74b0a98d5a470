/*
 * Blocks, unblocks and reports players, and makes and reads the links by which a player invites
 * friends. Blocking, unblocking and listing share ChangeBlockList, which stores the list that the
 * server returns. Invitations need no request here: ShareAppInvite writes the player's id into a
 * link, and CheckReceivedPlayerInvitation reads it from the link that opened the game.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.Pelliwick.Service.Util;

// Players to be spared from, and players to be won.
public abstract partial class PlayerProfileService
{
    const string ACTION_BLOCK = PROFILECONTROLLER + "/Block";
    const string ACTION_UNBLOCK = PROFILECONTROLLER + "/Unblock";
    /// <summary>
    /// Ends with a slash because ReportUser appends the reason to the path.
    /// </summary>
    const string ACTION_REPORT = PROFILECONTROLLER + "/Report/";
    /// <summary>
    /// ShareAppInvite writes the path and the parameter name into the link, and
    /// CheckReceivedPlayerInvitation looks for the same two, so a change here also affects links
    /// that were already sent.
    /// </summary>
    const string APP_INVITE_DYNAMIC_LINK = "Share/FriendAppInvite",
        InviteHost = "friendappinvite",
        Inviter = "playerId";

    public static void BlockUser(Guid targetPlayerId, Action<bool, List<Guid>?> callback) =>
        ChangeBlockList(ACTION_BLOCK, targetPlayerId, callback);

    public static void UnblockUser(Guid targetPlayerId, Action<bool, List<Guid>?> callback) =>
        ChangeBlockList(ACTION_UNBLOCK, targetPlayerId, callback);

    /// <summary>
    /// Guid.Empty stands for no target, and ChangeBlockList then leaves the player field out.
    /// </summary>
    public static void ListBlockedUsers(Action<bool, List<Guid>?> callback) =>
        ChangeBlockList(ACTION_BLOCK + "/List", Guid.Empty, callback);

    public static void ReportUser(Guid targetPlayerId, ReportReason reason, Action<bool> callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(false);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("reportedPlayer", targetPlayerId);
        // Nothing is stored locally, so the callback depends on the response alone.
        Post(ACTION_REPORT + reason.ToDescriptionString(), form, response => callback(response.Ok));
    }

    /// <summary>
    /// Makes a link that brings a friend into the game; the callback gets success, the player's name and the link.
    /// </summary>
    public static void ShareAppInvite(Action<bool, string?, string?> callback)
    {
        if (GetMyLocalProfile() is not { } profile)
        {
            callback(false, null, null);
            return;
        }
        // Name and code are escaped in the link, since a name such as "Ana & Bo" would otherwise
        // end at the ampersand; it travels as Ana%20%26%20Bo. The callback gets the name
        // unescaped.
        var name = profile.CurrentName ?? "";
        callback(
            true,
            name,
            LinkTo(
                $"{APP_INVITE_DYNAMIC_LINK}?lang={LanguageService.GetLanguage()!.Locale}&{Inviter}={profile.Id}"
                    + $"&playerName={Uri.EscapeDataString(name)}&playerCode={Uri.EscapeDataString(profile.Code ?? "")}"
            )
        );
    }

    /// <summary>The id of the player whose invitation opened the game, once; empty without one.</summary>
    public static string CheckReceivedPlayerInvitation()
    {
        var inviter = DeepLinkService.GetParameterFromDeepLink(APP_INVITE_DYNAMIC_LINK, InviteHost, Inviter);
        // Clearing the link is what makes the invitation count once; a link without an inviter is
        // left alone.
        if (inviter != "")
            DeepLinkService.ClearDeepLink();
        return inviter;
    }

    /// <summary>The server owns the list, and answers with it.</summary>
    static void ChangeBlockList(string action, Guid target, Action<bool, List<Guid>?> callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            callback(false, null);
            return;
        }
        var form = PlayerService.FormOf(player);
        if (target != Guid.Empty)
            form.AddField("player", target);
        List<Guid>? blocked = null;
        Fetch(
            action,
            form,
            response =>
            {
                blocked = ParseRecord(response, 0)!["BlockList"].AsGuids();
                // Replaces the whole local list instead of adding or removing one id. Without a
                // local profile nothing is stored, but the caller still gets the list.
                ChangeMyProfile(profile => profile.BlockList = blocked);
            },
            (ok, _) => callback(ok, ok ? blocked : null)
        );
    }
}
