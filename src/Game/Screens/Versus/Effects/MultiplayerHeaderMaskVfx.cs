namespace Quorvel.Pelliwick.Vfx.Multiplayer;

/// <summary>Rays behind the player who begins, and shade over the other one's half.</summary>
public sealed class MultiplayerHeaderMaskVfx : Component
{
    const double FadeTime = 0.3;

    /// <summary>Shown when the player on this device begins.</summary>
    public required Element PlayerLeft { get; init; }

    public required Element PlayerRight { get; init; }

    public required Group CanvasGroup { get; init; }

    public void ShowStartingPlayer(bool isPlayerTurn)
    {
        (PlayerLeft.Active, PlayerRight.Active) = (isPlayerTurn, !isPlayerTurn);
        CanvasGroup.FadeTo(1, FadeTime);
    }

    public void HideStartingPlayer() => CanvasGroup.FadeTo(0, FadeTime);

    protected override void Created()
    {
        Updates = false;
        CanvasGroup.Alpha = 0;
    }
}
