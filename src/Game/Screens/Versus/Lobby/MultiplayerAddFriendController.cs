/*
 * Shows whether the opponent is a friend already and, if not, lets the player add them by the
 * button or from an explaining overlay. Setup has to come first, because it makes the service and
 * looks up the friendship that Show and IgnoredAddFriend read. The button and the overlay both
 * lead to AddFriend, which sends the request and corrects the picture once the answer is in.
 */
namespace Quorvel.Pelliwick.Controller.PuzzleMultiplayer;

using Quorvel.Pelliwick.Controller.JogadaGuiada;
using Quorvel.Pelliwick.Vfx.Multiplayer;

/// <summary>Offers to make a friend of the opponent. Who never takes the offer gets it explained once.</summary>
public sealed class MultiplayerAddFriendController : Component
{
    MultiplayerService service = null!;
    bool isPlayerFriend;
    Guid playerId;

    public required MultiplayerAddFriendVfx AddFriendVfx { get; init; }

    public required RoundButtonTemplate AddFriendBtn { get; init; }

    public void Setup(Guid playerId)
    {
        service = new();
        this.playerId = playerId;
        isPlayerFriend = PlayerProfileService.IsPlayerFriend(playerId);
        AddFriendVfx.Setup();
        AddFriendBtn.Setup(AddFriend);
    }

    public void Show()
    {
        AddFriendVfx.Show(isPlayerFriend);
        // A friend gets no explanation; for others the service decides whether it is still due.
        if (!isPlayerFriend && service.ShouldShowTutorialAddFriend())
            Explain();
    }

    public void AddFriend()
    {
        // Adding a friend counts as having seen the explanation, whether it came from the button
        // or the overlay.
        service.EndMatchFriendAddedTutorialSeen();
        // The friend is shown before the request is answered; a refusal turns the picture back
        // below.
        AddFriendVfx.Show(isPlayerFriend: true);
        PlayerProfileService.AddFriend(playerId, mutual: false, (added, _) =>
        {
            // The field follows the answer even if this component is gone by then, but the effect
            // is only touched while it exists.
            isPlayerFriend = added;
            if (added)
                AnalyticsService.AddFriend("match_end");
            else if (Exists)
                AddFriendVfx.Show(isPlayerFriend: false);
        });
    }

    public void IgnoredAddFriend()
    {
        if (!isPlayerFriend)
            service.IgnoredEndMatchAddFriend();
    }

    void Explain()
    {
        var canvas = SceneController.Current!.SceneCanvas;
        var overlay = canvas.Make(TourTemplates.Overlay);
        overlay.Setup(
            canvas,
            AddFriendBtn,
            AddFriendBtn.Element.WorldCentre,
            new(0.125f, 0.25f),
            new(0.875f, 0.35f),
            Localizable.GetTranslation("jogada_guiada_add_friend"),
            AddFriend,
            instantiateCopy: false,
            OverlayJogadaGuiadaController.FinalHandRotation,
            hideHand: true,
            showButton: true,
            btnAnchorMin: new(0.3f, 0.125f),
            btnAnchorMax: new(0.7f, 0.225f),
            btnText: Localizable.GetTranslation("jogada_guiada_add_friend_dismiss"),
            onClickButton: service.EndMatchFriendAddedTutorialSeen
        );
    }
}
