/*
 * Keeps one marker for a group and changes it as the player moves. Init stores the group, the
 * people and the click handler, and Dress then picks the look and asks for a picture, which comes
 * through a callback. RemovePlayer hands the marker to the friends who stay, and ArriveAt merges
 * in the marker already standing at the new group. Without the player the first friend is the
 * face, so Friends must then hold someone.
 */
namespace Quorvel.Pelliwick.Controller.Map;

using Quorvel.Pelliwick.Domain;
using Quorvel.Pelliwick.Vfx;

/// <summary>Shows who is at a group: the player, or a friend, with small pins behind for the others.</summary>
public sealed class MapPin : Component, IPointerClick
{
    static readonly Fill UserBackground = "#ad3d00",
        FriendBackground = "#331160",
        PictureBackground = Fill.Down("#8fe0ff", "#38c6ff");

    static readonly Sprite UserPin = "map/pin-player",
        FriendPin = "map/pin-friend";

    public required Picture PinImage { get; init; }

    public required Picture UserImage { get; init; }

    /// <summary>Behind the player's picture.</summary>
    public required Box UserBackdrop { get; init; }

    public required Element AdditionalPinHolder { get; init; }

    public required MapPinVfx MapPinVfx { get; init; }

    /// <summary>The player stands here.</summary>
    public bool IsPlayer { get; private set; }

    public List<PlayerProfile> Friends { get; private set; } = [];

    /// <summary>
    /// Null until Init has run, so GroupIndex can't be read before that.
    /// </summary>
    public LevelButton Button { get; private set; } = null!;

    public int GroupIndex => Button.GroupIdx;

    Action<MapPin>? OnClick { get; set; }

    public void Init(LevelButton groupButton, bool isPlayer, List<PlayerProfile> additionalPlayers, Action<MapPin> onClick)
    {
        (Button, IsPlayer, Friends, OnClick) = (groupButton, isPlayer, additionalPlayers, onClick);
        if (isPlayer)
            MapPinVfx.LoopAnimatePinUpdown();
        Dress();
        AddAdditionalPlayers(additionalPlayers);
    }

    /// <summary>Two at most are seen behind the pin itself.</summary>
    public void AddAdditionalPlayers(List<PlayerProfile> additionalPlayers)
    {
        // A friend's pin already shows Friends[0] as its face: 3 friends leave 2 others, or 3 if
        // the player is the face.
        var others = additionalPlayers.Count - (IsPlayer ? 0 : 1);
        // Counts down so that the farthest pin is added first and lies behind the nearer one.
        for (var i = Math.Min(others, 2); i > 0; i--)
            CreateChildPinWithOffset(i);
    }

    /// <summary>The player goes on; friends stay.</summary>
    public void RemovePlayer()
    {
        if (Friends.Count == 0)
        {
            Destroy();
            return;
        }
        IsPlayer = false;
        MapPinVfx.Stop();
        Dress();
        // The first friend has become the face, so one small pin is too many: 1 becomes 0, 2
        // become 1. From 3 friends on, two are still needed.
        if (Friends.Count <= 2)
            AdditionalPinHolder.Children[^1].Destroy();
    }

    /// <summary>Takes in the friends who are there already.</summary>
    public void ArriveAt(LevelButton button, MapPin? there)
    {
        Button = button;
        if (there is not { Exists: true })
            return;
        Friends = there.Friends;
        // Stands for the friend who was the face there, one step behind the small pins taken over.
        CreateChildPinWithOffset(there.AdditionalPinHolder.Children.Count + 1);
        // Copied first, since each move changes the list being walked. The move must also come
        // before Destroy, which would take the children along.
        foreach (var other in there.AdditionalPinHolder.Children.ToArray())
            other.SetParent(AdditionalPinHolder, keepPlace: true);
        there.Destroy();
    }

    public void RefreshPinImage(PlayerProfile? profile) => PlayerProfileService.GetProfileAvatarImage(profile, (picture, _) =>
        {
            // The picture may arrive after the pin is gone.
            if (Exists)
                ShowProfilePicture(picture);
        });

    void IPointerClick.PointerClick(PointerEvent pointer) => OnClick?.Invoke(this);

    void Dress()
    {
        PinImage.Sprite = IsPlayer ? UserPin : FriendPin;
        UserBackdrop.Fill = IsPlayer ? UserBackground : FriendBackground;
        // Hidden until a picture arrives, so that an old face never shows on the new backdrop.
        UserImage.Element.Active = false;
        RefreshPinImage(IsPlayer ? PlayerProfileService.GetMyLocalProfile() : Friends[0]);
    }

    void ShowProfilePicture(Sprite? sprite)
    {
        UserBackdrop.Fill = PictureBackground;
        UserImage.Sprite = sprite;
        UserImage.Element.Active = sprite is not null;
    }

    /// <summary>
    /// Pin 1 is shifted by -12 and 4, pin 2 by -24 and 8.
    /// </summary>
    void CreateChildPinWithOffset(int i) =>
        AdditionalPinHolder.Add(
            new Picture { Sprite = FriendPin, Touchable = false }.On(
                "AdditionalPin",
                Place.Corner(0.5f, 0, FriendPin.Size.X, FriendPin.Size.Y, -12 * i, 4 * i)
            )
        );
}
