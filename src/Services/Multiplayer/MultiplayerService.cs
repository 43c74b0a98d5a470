/*
 * Asks the server for a match, by search, invitation or acceptance, and waits for the result as a
 * message. Each of these methods sets requestId, builds a form and hands it to Ask, which
 * subscribes to the player's inbox topic, posts the form and then waits for a MatchReady or a
 * refusal that carries the same requestId. The field opening marks the stage before the broker has
 * answered, and inbox the stage after; Cancel chooses what to do from them. These fields describe
 * one request at a time.
 */
namespace Quorvel.Pelliwick.Service;

using Quorvel.CallbackResponse;
using Quorvel.CallbackResponse.Interface;
using Quorvel.Iot;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Service.DomainHelper;
using Quorvel.Pelliwick.Service.Interface;
using Quorvel.Pelliwick.Service.Model;
using Quorvel.Pelliwick.Service.Model.PuzzleMultiplayer.Message;
using Quorvel.Pelliwick.Service.Util;
using Quorvel.Pelliwick.Service.Util.Http;
using Quorvel.Service.Interface;
using Quorvel.Service.Model;

/// <summary>The server answers in the player's inbox, so that is listened to before it is asked.</summary>
public sealed partial class MultiplayerService : BaseService, IMultiplayerService, IService
{
    const string Controller = "Multiplayer";
    const string FindCode = ErrorCode.SERVICE_MULTIPLAYER_NEW_MATCH,
        InviteCode = ErrorCode.SERVICE_MULTIPLAYER_INVITE,
        AcceptCode = ErrorCode.SERVICE_MULTIPLAYER_ACCEPT_INVITE;

    readonly IIotClient iotClient = IotService.Instance.IotClient;
    IotSubscription? inbox;
    /// <summary>
    /// Set anew by each request and compared in Heard, so a late message about an earlier request
    /// is ignored.
    /// </summary>
    Guid requestId;

    /// <summary>Present while the inbox is being opened.</summary>
    CancellationTokenSource? opening;

    public void FindNewMatch(
        Action<IMatchFound> onMatchFound,
        Action onTimedOut,
        Action<ICallbackResponse> onError,
        Action onUpdateNeeded
    )
    {
        // Without a player the call ends here and none of the callbacks runs.
        if (PlayerService.GetPlayer() is not { } player)
            return;
        requestId = Guid.NewGuid();
        var form = PlayerService.FormOf(player);
        form.AddField("lang", LanguageService.GetLanguage()!.Id);
        form.AddField("countryCode", CountryService.GetCountry()!.CountryCode);
        form.AddField("gameMode", (int)MultiplayerGameMode.VERSUS);
        form.AddField("request", requestId);
        Ask(
            "/NewMatch",
            player.Token,
            form,
            FindCode,
            onMatchFound,
            MultiplayerMessageType.MatchMakingTimeout,
            onTimedOut,
            onError,
            onUpdateNeeded
        );
    }

    public void Invite(
        Guid opponent,
        Action<IMatchFound> onMatchFound,
        Action onDeclined,
        Action<ICallbackResponse> onError,
        Action onUpdateNeeded
    )
    {
        if (PlayerService.GetPlayer() is not { } player)
            return;
        requestId = Guid.NewGuid();
        var form = PlayerService.FormOf(player);
        form.AddField("lang", LanguageService.GetLanguage()!.Id);
        form.AddField("gameMode", (int)MultiplayerGameMode.VERSUS);
        form.AddField("request", requestId);
        form.AddField("player", opponent);
        Ask(
            "/Invite",
            player.Token,
            form,
            InviteCode,
            onMatchFound,
            MultiplayerMessageType.MultiplayerInviteDeclined,
            onDeclined,
            onError,
            onUpdateNeeded
        );
    }

    public void AcceptInvitation(
        IPlayInvitation invitation,
        Action<IMatchFound> onMatchFound,
        Action<ICallbackResponse> onError,
        Action onUpdateNeeded
    )
    {
        if (PlayerService.GetPlayer() is not { } player)
            return;
        // The id comes from the invitation instead of being new, because the MatchReady message is
        // matched against the request that the inviter started.
        requestId = invitation.RequestId;
        var form = PlayerService.FormOf(player);
        form.AddField("player", invitation.Opponent);
        form.AddField("opponentAppVersion", invitation.AppVersion.ToString());
        form.AddField("request", requestId);
        form.AddField("gameMode", (int)invitation.GameMode);
        form.AddField("lang", invitation.Language);
        Ask("/AcceptInvite", player.Token, form, AcceptCode, onMatchFound, null, null, onError, onUpdateNeeded);
    }

    public void CancelFindNewMatch()
    {
        // The server is told only if Cancel returns true. While the inbox is still being opened
        // nothing has been posted, so there is no request to withdraw.
        if (!Cancel() || PlayerService.GetPlayer() is not { } player)
            return;
        var form = PlayerService.FormOf(player);
        form.AddField("request", requestId);
        form.AddField("lang", LanguageService.GetLanguage()!.Id);
        Post(Controller + "/CancelRequest", form, static _ => { });
    }

    /// <summary>
    /// Stops the listening on this device; unlike CancelFindNewMatch, it posts nothing.
    /// </summary>
    public void CancelInvite() => Cancel();

    public void CancelAcceptInvitation() => Cancel();

    /// <summary>
    /// Needs no inbox and leaves requestId alone, so declining one invitation does not disturb a
    /// search in progress.
    /// </summary>
    public static void DeclineInvitation(IPlayInvitation invitation)
    {
        if (PlayerService.GetPlayer() is not { } player)
            return;
        var form = PlayerService.FormOf(player);
        form.AddField("player", invitation.Opponent);
        form.AddField("lang", invitation.Language);
        form.AddField("request", invitation.RequestId);
        Post(Controller + "/DeclineInvite", form, static _ => { });
    }

    /// <summary>Sends a friend who is not playing a message to the phone.</summary>
    public static void NotifyPlayer(Guid notifiedPlayer, PushNotificationType notificationType, Action<bool> callback)
    {
        if (PlayerService.GetPlayer() is not { } player)
        {
            // The caller still gets an answer when there is no player, unlike in the methods that
            // look for a match.
            callback(false);
            return;
        }
        var form = PlayerService.FormOf(player);
        form.AddField("player", notifiedPlayer);
        form.AddField("gameMode", (int)MultiplayerGameMode.VERSUS);
        form.AddField("notificationType", (int)notificationType);
        form.AddField("lang", LanguageService.GetLanguage()!.Id);
        Post(Controller + "/Notify", form, response => callback(response.Ok));
    }

    /// <summary>
    /// The parameters no and onNo belong together: the message type that means refusal for this
    /// request, and what to run then. AcceptInvitation passes null for both, so no refusal is
    /// listened for. The code parameter is the error code to report when the server gives none of
    /// its own.
    /// </summary>
    void Ask(
        string action,
        Guid token,
        WebForm form,
        string code,
        Action<IMatchFound> onMatchFound,
        MultiplayerMessageType? no,
        Action? onNo,
        Action<ICallbackResponse> onError,
        Action onUpdateNeeded
    )
    {
        // Kept in a local as well as in the field, so the callback below still reads its own
        // source after a newer request has replaced the field.
        var source = opening = new();
        iotClient.SubscribeAsync(
            IotService.Instance.TopicBuilder.TopicInPlayer(token),
            (subscription, _) =>
            {
                var cancelled = source.IsCancellationRequested;
                source.Dispose();
                // Cleared because the source is now disposed and a later Cancel must not call it.
                // The comparison leaves the source of a newer request in place.
                if (opening == source)
                    opening = null;
                // A cancelled request ends without a callback and before anything is posted.
                if (cancelled)
                    return;
                if (subscription is null)
                {
                    // Without an inbox the server's result could not be heard, so the form is not
                    // posted.
                    Fail(code);
                    return;
                }
                inbox = subscription;
                subscription.Subscribe(Heard);
                Post(Controller + action, form, Answered);
            },
            source.Token
        );

        void Answered(Response response)
        {
            // Sees the direct reply to the post. An accepted request brings no match here, since
            // that arrives through Heard; the reply matters when it is a failure, or when its
            // first record has VersionError set to true.
            if (!response.Ok)
            {
                CloseInbox();
                // A body that is not valid JSON cannot name an error, so the code of the action is
                // reported.
                Fail(response.ValidJson ? response.GetErrorCode(code) : code);
            }
            else if (
                response.Records is [var record, ..]
                && record.AsDictionary() is { } answer
                && answer.TryGetValue("VersionError", out var error)
                && error is true
            )
                onUpdateNeeded();
        }

        // Hears whatever is sent to the player's topic, including invitations and messages for
        // other requests; what matches neither branch is left alone.
        void Heard(byte[] payload)
        {
            var message = IotService.Read(payload);
            if (message.Type == (int)MultiplayerMessageType.MatchReady)
            {
                var match = IotService.Payload<MultiplayerMessagePayloadNewMatchResult>(message);
                if (match.RequestId != requestId)
                    return;
                // Closed before the callback runs, so a second MatchReady is not reported and the
                // callback can start a new request with inbox empty.
                CloseInbox();
                onMatchFound(match.ToDomain());
            }
            // Both ways to say no name the request alone.
            else if (
                no is not null
                && message.Type == (int)no
                && IotService.Payload<MultiplayerMessagePayloadInviteDeclined>(message).RequestId == requestId
            )
            {
                CloseInbox();
                // Cannot be null here, because a caller that passes a type in no also passes onNo.
                onNo!();
            }
        }

        void Fail(string code) => onError(new CallbackResponse(false, new SupportCode(code)));
    }

    /// <summary>Whether the server had been asked.</summary>
    bool Cancel()
    {
        // Between Ask and the broker's reply there is no subscription to close, so the token is
        // cancelled and the callback in Ask stops before posting.
        if (opening is not null)
        {
            opening.Cancel();
            return false;
        }
        CloseInbox();
        return true;
    }

    void CloseInbox()
    {
        if (inbox is null)
            return;
        // Closed by id and not by topic, because IotService listens on the same topic through a
        // subscription of its own.
        iotClient.Unsubscribe(inbox.Id);
        inbox = null;
    }
}
