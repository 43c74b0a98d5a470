namespace Quorvel.Pelliwick.View.BookLibrary;

/// <summary>A part of the library, which can be missing, and the light that it gives off when it is new.</summary>
public sealed class LibraryEvolutionImageView : Component
{
    public required Picture Normal { get; init; }

    public required Picture Glow { get; init; }

    public void SetSprite(Sprite sprite) => Normal.Sprite = sprite;

    public void SetActive(bool active, bool setGlow)
    {
        Element.Active = active;
        if (!active || !setGlow)
            return;
        Glow.Alpha = 1;
        Glow.Element.Active = true;
    }

    protected override void Created() => Glow.Element.Active = false;
}
