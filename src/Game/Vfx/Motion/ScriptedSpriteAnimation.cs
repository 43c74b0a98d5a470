namespace Quorvel.Pelliwick.Vfx;

/// <summary>Shows one picture after the other on its element.</summary>
public sealed class ScriptedSpriteAnimation : Component
{
    int currSpriteIndex;

    public required List<Sprite> Sprites { get; init; }

    /// <summary>All pictures in this many seconds.</summary>
    public Sequence GetShowSequence(float duration)
    {
        currSpriteIndex = 0;
        var sequence = new Sequence();
        for (var i = 0; i < Sprites.Count; i++)
            sequence.CallAt(duration / Sprites.Count * i, NextSprite);
        return sequence;
    }

    public void NextSprite() => Get<Picture>()!.Override = Sprites[currSpriteIndex++];
}
