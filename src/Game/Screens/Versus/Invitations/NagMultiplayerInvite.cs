/*
 * Shows invitations and friend notices one by one in a banner that slides in from above. The
 * notice on display stays at the head of the queue until it is dealt with. Queue starts Show,
 * which fetches the profile and slides the banner in; a tap or the timeout then leads through Hide
 * to Play or GoOn. Play drops the rest and loads the match, GoOn takes the next notice or destroys
 * the banner. Invitations that are passed over are declined.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using System.Globalization;
using Quorvel.Pelliwick.Controller.Modal;
using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Domain.Interface.PuzzleMultiplayer;
using Quorvel.Pelliwick.Vfx;
using static Quorvel.Pelliwick.Controller.UI.DefaultButtonTemplate;
using ThumbnailType = Quorvel.Pelliwick.Controller.Modal.ProfileThumbnailTemplate.ThumbnailType;

/// <summary>
/// A banner over whatever screen is open: somebody wants to play, or a friend has come. The others wait behind it.
/// </summary>
public sealed class NagMultiplayerInvite : Component
{
    const float AboveScreen = 300;
    const double SlideTime = 0.5;
    const float Patience = 30;

    static readonly Kept<NagMultiplayerInvite?> instance = new();

    readonly Queue<(Guid PlayerId, IPlayInvitation? Invitation)> waiting = [];
    Routine? closing;
    Tween? sliding;

    /// <summary>
    /// Makes a new banner on the current scene's canvas when there is none or the last one is gone,
    /// so a scene must be open.
    /// </summary>
    public static NagMultiplayerInvite Instance =>
        instance.Value is { Exists: true } known
            ? known
            : instance.Value = SceneController.Current!.SceneCanvas.Make(DuelTemplates.Invitation);

    public required ProfileThumbnailTemplate ProfileThumbnail { get; init; }

    /// <summary>Only an invitation shows it.</summary>
    public required Element VersusImage { get; init; }

    public required Label Text { get; init; }

    public required DefaultButtonTemplate AcceptBtn { get; init; }

    public required DefaultButtonTemplate RejectBtn { get; init; }

    public required Element AnimRect { get; init; }

    /// <summary>Plays against this player if they have asked for it, and tells whether they had.</summary>
    public static bool AcceptInvitationIfExists(Guid playerId)
    {
        if (instance.Value is not { Exists: true })
            return false;
        // Without a match this gives a default tuple, whose Invitation is null, and the check
        // below covers it. Friend notices are skipped.
        var asked = instance.Value.waiting.FirstOrDefault(notice => notice.PlayerId == playerId && notice.Invitation is not null);
        if (asked.Invitation is null)
            return false;
        instance.Value.Play(asked);
        return true;
    }

    public void QueueInvitation(IPlayInvitation invitation) => Queue(invitation.Opponent, invitation);

    public void QueueInvitation(IFriendIsOnline notice) => Queue(notice.Player, null);

    protected override void Destroyed()
    {
        VfxUtils.KillTween(sliding);
        // Play and the last GoOn leave the queue empty, so this reaches just the invitations still
        // unanswered when the banner goes.
        Decline(waiting);
    }

    void Queue(Guid player, IPlayInvitation? invitation)
    {
        waiting.Enqueue((player, invitation));
        // With more than one waiting, a notice is already being handled and GoOn will get to this
        // one.
        if (waiting.Count == 1)
            Show();
    }

    void Show()
    {
        // Peeks rather than dequeues: Queue reads the count to see whether the banner is busy, and
        // AcceptInvitationIfExists must still find this notice.
        var notice = waiting.Peek();
        AnimRect.Y = AboveScreen;
        PlayerProfileService.GetPublicProfileFromBackend(notice.PlayerId, null, null, (_, found) =>
        {
            if (!Exists)
                return;
            // Without a name the question would make no sense.
            if ((found ?? PlayerProfileService.GetPlayerProfile(notice.PlayerId)) is { } player)
                Show(player, notice);
            else
                GoOn();
        });
    }

    void Show(PlayerProfile player, (Guid PlayerId, IPlayInvitation? Invitation) notice)
    {
        ProfileThumbnail.ShowPlayer(player, ThumbnailType.Unselected);
        VersusImage.Active = notice.Invitation is not null;
        var (text, yes, no) = notice.Invitation is null
            ? ("mp_nag_friend_online", "friends_play", "multiplayer_report_player_not_now")
            : ("mp_nag_received_invite", "secret_message_received_accept_btn", "decline");
        Text.Text = string.Format(CultureInfo.InvariantCulture, Localizable.GetTranslation(text), player.CurrentName);
        AcceptBtn.Setup(Preset.MainActionSmall, Localizable.GetTranslation(yes), () =>
            Hide(() => VersusTutorial.Before(() => Play(notice)))
        );
        RejectBtn.Setup(Preset.CancelSmall, Localizable.GetTranslation(no), () => Hide(GoOn));
        Slide(0);
        // Silence for thirty seconds counts as a no. Hide stops this timer when a button is tapped
        // first.
        closing = this.RunDelayed(Patience, () => Hide(GoOn));
    }

    void Hide(Action then)
    {
        closing?.Stop();
        Slide(AboveScreen).Then(then);
    }

    Tween Slide(float y)
    {
        VfxUtils.KillTween(sliding);
        return sliding = AnimRect.MoveYTo(y, SlideTime);
    }

    /// <summary>The others will have to wait for another day.</summary>
    void Play((Guid PlayerId, IPlayInvitation? Invitation) chosen)
    {
        if (!Exists)
            return;
        // The filter is lazy and reads the queue while Decline runs, so Clear must come after it.
        // With A, B and C waiting and B chosen, A and C are declined.
        Decline(waiting.Where(other => other != chosen));
        waiting.Clear();
        GameManager.Instance.LoadScene(
            chosen.Invitation is { } invitation ? new PuzzleMultiplayerSceneData(invitation) : new(chosen.PlayerId)
        );
        Element.Destroy();
    }

    void GoOn()
    {
        Decline([waiting.Dequeue()]);
        if (waiting.Count > 0)
            Show();
        else
            Element.Destroy();
    }

    static void Decline(IEnumerable<(Guid PlayerId, IPlayInvitation? Invitation)> notices)
    {
        // OfType leaves out nulls, so friend notices pass through without an answer being sent.
        foreach (var invitation in notices.Select(static notice => notice.Invitation).OfType<IPlayInvitation>())
            MultiplayerService.DeclineInvitation(invitation);
    }
}
