namespace Quorvel.Pelliwick.Vfx.Multiplayer;

/// <summary>A mark of interrogation in the place of an opponent who is still being looked for.</summary>
public sealed class MultiplayerSearchPlayerVfx : Component
{
    const float Below = -124;

    /// <summary>The placeholder; it covers the picture.</summary>
    public required Element Seeker { get; init; }

    /// <summary>The picture that rises in its place.</summary>
    public required Picture ProfileImage { get; init; }

    public required Element Mask { get; init; }

    public void SearchPlayer() => (Element.Active, Seeker.Active, Mask.Active) = (true, true, false);

    public void ShowPlayer(Sprite? sprite)
    {
        if (sprite is not null)
            ProfileImage.Sprite = sprite;
        Mask.Active = true;
        ProfileImage.Element.Y = Below;
        ProfileImage.Element.MoveYTo(0, 0.5).With(Ease.OutBack).Then(HideSearch);
    }

    public void HideSearch() => Element.Active = false;
}
