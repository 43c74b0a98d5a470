namespace Quorvel.Pelliwick.Vfx.Multiplayer;

/// <summary>Beside the opponent's picture: a button to become friends, or the sign that they are.</summary>
public sealed class MultiplayerAddFriendVfx : Component
{
    public required Element Checkmark { get; init; }

    public required Element AddButton { get; init; }

    public void Setup() => Checkmark.Active = AddButton.Active = false;

    public void Show(bool isPlayerFriend) => (Checkmark.Active, AddButton.Active) = (isPlayerFriend, !isPlayerFriend);
}
