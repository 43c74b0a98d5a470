namespace Quorvel.Engine;

/// <summary>The pixels that a graphic copied last, so that it need not look for them.</summary>
struct SpriteShown
{
    Sprite? sprite;
    SpriteLook look;
    PixelCopy? copy;

    public Rest Rest;

    public PixelCopy? Find(PixelStore store, Sprite newSprite, in SpriteLook newLook)
    {
        if (copy is { Pixels: not null } && sprite == newSprite && look == newLook)
            return copy;
        (sprite, look) = (newSprite, newLook);
        return copy = store.Of(newSprite).At(newLook);
    }
}
