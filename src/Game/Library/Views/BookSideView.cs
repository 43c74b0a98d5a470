namespace Quorvel.Pelliwick.View.BookLibrary;

using Quorvel.Pelliwick.Domain.Interface.BookLibrary;

/// <summary>A book seen from its back, or a free place on the shelf.</summary>
public sealed class BookSideView : GridLayoutElement
{
    public required Picture Top { get; init; }

    public required Picture Middle { get; init; }

    public required Picture Bottom { get; init; }

    public required Picture Background { get; init; }

    public required Element Available { get; init; }

    public required Element Unavailable { get; init; }

    public BookSideProperties BookSideProperties { get; init; } = BookSideProperties.Default;

    /// <param name="color">The number of the cloth among those of the rarity, from 0.</param>
    public void SetBook(BookRarity rarity, int color)
    {
        var (sprite, colour) = BookSideProperties.GetBookSide(rarity, color);
        Show(Background, sprite.BackgroundSprite);
        Show(Top, sprite.TopSprite);
        Show(Middle, sprite.MiddleSprite);
        Show(Bottom, sprite.BottomSprite);
        Background.Colour = colour;
        SetAvailable(true);
    }

    public void SetAvailable(bool isAvailable) => (Available.Active, Unavailable.Active) = (isAvailable, !isAvailable);

    static void Show(Picture layer, Sprite? sprite) => (layer.Element.Active, layer.Sprite) = (sprite is not null, sprite);
}
